using System.Diagnostics;
using System.Text;

/// <summary>Festival turns the words of a line into sounds, which <see cref="Speech"/> lets somebody speak.</summary>
static class Labels
{
    const string Scheme = """
        (define (segments text fd)
          (let ((u (eval (list 'Utterance 'Text text))))
            (Initialize u)(Text u)(Token_POS u)(Token u)(POS u)(Phrasify u)(Word u)(Pauses u)(PostLex u)
            (mapcar (lambda (s) (format fd "%s %s %s %s\n" (item.name s)
                (item.feat s "R:SylStructure.parent.parent.id") (item.feat s "R:SylStructure.parent.id")
                (item.feat s "R:SylStructure.parent.parent.R:Token.parent.punc")))
              (utt.relation.items u 'Segment))))
        """;
    // English: a pause at every mark and nowhere else.
    const string Breaks = """
        (Parameter.set 'Phrase_Method 'cart_tree)
        (set! phrase_cart_tree '((lisp_token_end_punc in ("?" "." ":" "!")) ((BB)) ((lisp_token_end_punc in ("," ";")) ((B)) ((n.name is 0) ((BB)) ((NB))))))
        """;
    public static void Make(List<Job> jobs, string tmp)
    {
        var batches = jobs.DistinctBy(j => j.Hash).GroupBy(j => j.Lang).SelectMany(g => g.Chunk(Math.Max(8, g.Count() / Environment.ProcessorCount + 1)).Select(c => (g.Key, c)));
        Parallel.ForEach(batches, b =>
        {
            var s = new StringBuilder(b.Key == "en" ? "(voice_cmu_us_slt_arctic_hts)\n" + Breaks + "\n" : "(voice_msu_ru_nsh_clunits)\n" + Scheme + "\n");
            foreach (var j in b.c)
                s.Append(b.Key == "en" ? $"(hts_dump_feats (utt.synth (Utterance Text \"{j.Text}\")) hts_feats_list \"{tmp}/{j.Hash}.lab\")\n"
                    : $"(set! fd (fopen \"{tmp}/{j.Hash}.seg\" \"w\"))(segments \"{j.Text}\" fd)(fclose fd)\n");
            string f = Path.Combine(tmp, Guid.NewGuid() + ".scm");
            File.WriteAllText(f, s.ToString());
            Tools.Run("festival", "-b", f);
            if (b.Key == "ru") foreach (var j in b.c) File.WriteAllLines($"{tmp}/{j.Hash}.lab", Russian(File.ReadAllLines($"{tmp}/{j.Hash}.seg")));
        });
    }

    // The Russian voice knows each sound by its neighbours and its place in syllable, word and phrase.
    // The same rules are in voices/train/ctx.py: change both or neither.
    static readonly HashSet<string> Stressed = ["ii", "yy", "uu", "ee", "oo", "aa"];
    static IEnumerable<string> Russian(string[] lines)
    {
        var seg = lines.Where(l => l.Trim() != "").Select(l => l.Split(' ')).ToList();
        if (seg[^1][0] != "pau") seg.Add(["pau", "0", "0", "0"]);
        var place = new string[seg.Count];
        for (int a = 0; a < seg.Count;)
        {
            if (seg[a][0] == "pau") { place[a++] = "/A:0_0/B:0_0/C:0/D:x/E:0/F:0_0/"; continue; }
            int b = a; while (b < seg.Count && seg[b][0] != "pau") b++;
            string punc = seg[b - 1][3], end = punc.Contains('?') ? "q" : punc.Contains('!') ? "e" : punc.Contains('.') ? "p" : "c";
            var syl = new List<(int From, int To)>();
            for (int k = a; k < b; k++)
                if (k == a || seg[k][2] != seg[k - 1][2]) syl.Add((k, k)); else syl[^1] = (syl[^1].From, k);
            int w0 = 0;
            for (int i = 0; i < syl.Count; i++)
            {
                string word = seg[syl[i].From][1];
                if (i == 0 || word != seg[syl[i - 1].From][1]) w0 = i;
                int w1 = w0; while (w1 + 1 < syl.Count && seg[syl[w1 + 1].From][1] == word) w1++;
                int stress = -1;
                for (int q = w0; q <= w1; q++) for (int k = syl[q].From; k <= syl[q].To; k++) if (Stressed.Contains(seg[k][0])) stress = q;
                int e = stress < 0 ? 8 : Math.Clamp(i - stress, -3, 3) + 4;
                for (int k = syl[i].From; k <= syl[i].To; k++)
                    place[k] = $"/A:{Math.Min(i - w0 + 1, 6)}_{Math.Min(w1 - i + 1, 6)}/B:{Math.Min(i + 1, 12)}_{Math.Min(syl.Count - i, 12)}/C:{Math.Min(w1 - w0 + 1, 6)}/D:{end}/E:{e}/F:{Math.Min(k - syl[w0].From + 1, 4)}_{Math.Min(syl[w1].To - k + 1, 4)}/";
            }
            a = b;
        }
        string P(int i) => i >= 0 && i < seg.Count ? seg[i][0] : "x";
        return seg.Select((_, i) => $"{P(i - 2)}^{P(i - 1)}-{P(i)}+{P(i + 1)}={P(i + 2)}{place[i]}");
    }
}
