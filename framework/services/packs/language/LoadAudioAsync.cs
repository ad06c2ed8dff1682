namespace ZUB.AssetBundles;

/// <summary>Measures the sounds of a pack in the background. The next change of scene waits for it.</summary>
/// <param name="whenOver">Hears once whether they could be read. Who waits for a language must go on either way.</param>
sealed class LoadAudioAsync(Bundle bundle, Action<bool> whenOver) : LoadableObject("sounds of " + bundle)
{
    bool isOver;

    public override float progress => isDone ? 1 : 0;

    protected override IEnumerator GetInstruction()
    {
        yield return bundle.Measure();
        End(bundle.IsMeasured);
    }

    /// <summary>Given up by a curtain that was closed for too long.</summary>
    public override void Dispose()
    {
        base.Dispose();
        End(false);
    }

    void End(bool couldBeRead)
    {
        if (isOver) return;
        isOver = true;
        whenOver(couldBeRead);
    }
}
