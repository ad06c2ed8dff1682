namespace ZUB.AssetBundles;

/// <summary>Measures the sounds of a pack in the background. The next change of scene waits for it.</summary>
sealed class LoadAudioAsync(Bundle bundle, Action whenReady) : LoadableObject("sounds of " + bundle)
{
    public override float progress => isDone ? 1 : 0;

    protected override IEnumerator GetInstruction()
    {
        yield return bundle.Measure();
        if (!isDone) whenReady();
    }
}
