using System.Diagnostics.CodeAnalysis;
using SkiaSharp;

namespace ZUB;

/// <summary>Pictures from files, and the small store of icons that were downloaded once.</summary>
public static class Texture2DUtils
{
    public static bool TryLoad(string path, [NotNullWhen(true)] out SKImage? texture)
    {
        texture = null;
        if (!File.Exists(path)) return false;
        try { texture = Create(File.ReadAllBytes(path)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Utils.LogException(e, "Read texture"); }
        return texture != null;
    }

    /// <summary>From the bytes of a PNG or JPEG; null if they are none.</summary>
    public static SKImage? Create(byte[] bytes) => SKImage.FromEncodedData(bytes);
    public static byte[] EncodeToPNG(SKImage texture) => texture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    public static byte[] EncodeToJPG(SKImage texture) => texture.Encode(SKEncodedImageFormat.Jpeg, 75).ToArray();

    public static void CacheLikeIconFor(string alias, SKImage icon)
    {
        if (ConstSettings.GetStorageIconPath(alias) is not { } path) return;
        try { File.WriteAllBytes(path, EncodeToPNG(icon)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Utils.LogException(e, "Save Icon."); }
    }

    /// <summary>A kept icon that is no picture is taken away, so that it can be downloaded anew.</summary>
    public static bool TryLoadSprite(string path, [NotNullWhen(true)] out SKImage? sprite)
    {
        if (TryLoad(path, out sprite)) return true;
        if (!File.Exists(path)) return false;
        Engine.Log.Error("Can't read content at " + path);
        if (Path.GetDirectoryName(Path.GetFullPath(path)) != ConstSettings.IconFolder) return false;      // somebody else's file
        try { File.Delete(path); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Utils.LogException(e, "Delete corrupted cache"); }
        return false;
    }

    public static bool TryLoadIconFor(string alias, [NotNullWhen(true)] out SKImage? sprite)
    {
        sprite = null;
        return ConstSettings.GetStorageIconPath(alias) is { } path && TryLoadSprite(path, out sprite);
    }
}
