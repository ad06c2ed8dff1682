/// <summary>How somebody speaks: a row of casting.tsv.</summary>
record Voice(string Lang, double Formants, double Pitch, double Speed, double Lively, string Effect);
