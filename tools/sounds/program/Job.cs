using System.Security.Cryptography;
using System.Text;

/// <summary>A sound to make. Kind: v is a voice, m music, f an effect.</summary>
record Job(string Path, char Kind, string Lang, string Text, Voice? Voice, string Hash)
{
    const string Version = "3";   // a change of this program that changes sounds: count up, and everything is made anew
    public static string Stamp(string s) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Version + s)))[..16];
    public static Job Speak(string path, string lang, string text, Voice v) => new(path, 'v', lang, text, v, Stamp($"{lang}|{text}|{v}"));
}
