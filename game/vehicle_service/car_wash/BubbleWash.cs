/// <summary>A place on the truck: the hose covers it with foam, the wash brush turns the foam into water, the water brush takes that away.</summary>
public sealed class BubbleWash : Component
{
    public const float Radius = 0.45f;
    const float Grown = 1.5f;

    /// <summary>So often it must be rubbed before it changes: this is how long a wash takes.</summary>
    public const int Passes = 5;

    int passes;
    bool isBelowTool;

    public required Node _spriteBubble, _spriteWater;
    /// <summary>Lets foam and water wobble.</summary>
    public required Animator BuubleAnim;

    public bool isBubbleActive, isWaterActive;

    public readonly Signal OnBubbleActive = new(), OnBubbleDeActive = new(), OnWaterAcvive = new(), OnWaterDeActive = new();

    /// <summary>It is touched by something of this half size around a place.</summary>
    public bool IsTouched(Vector2 place, Vector2 half) => Vector2.Max(Vector2.Abs(Node.Place - place) - half, default).Length() < Radius;

    /// <summary>Answers whether a tool has just come over it: once, however long it stays.</summary>
    public bool IsMet(bool isTouched)
    {
        bool isNew = isTouched && !isBelowTool;
        isBelowTool = isTouched;
        return isNew;
    }

    /// <summary>Answers whether it was now rubbed often enough.</summary>
    /// <param name="look">Shows how far it is: the sprite gets larger, or smaller.</param>
    public bool Rub(Node look, bool grows)
    {
        if (++passes >= Passes)
        {
            passes = 0;
            return true;
        }
        float share = passes / (float)Passes;
        Grow(look, Grown * (grows ? share : 1 - 0.7f * share), 0.2f);
        return false;
    }

    /// <param name="longestWait">Many at once do not pop at once; the one under the nozzle does.</param>
    public void ActiveBubble(float longestWait = 0.5f)
    {
        if (isBubbleActive) return;
        (isBubbleActive, passes) = (true, 0);
        OnBubbleActive.Raise();
        float wait = Chance.Range(0, longestWait), growing = Chance.Range(0.1f, 0.5f);
        Grow(_spriteBubble, Grown, growing).After(wait).OnDone(() =>
        {
            if (!isBubbleActive) return;
            BuubleAnim.Play("BubbleAnim");
            AudioController.PlaySound("click4", volume_override: 0.3f);
        });
    }

    public void DeActiveBubble()
    {
        if (!isBubbleActive) return;
        (isBubbleActive, passes) = (false, 0);
        _spriteBubble.On = false;
        OnBubbleDeActive.Raise();
    }

    public void ActiveWater()
    {
        if (isWaterActive) return;
        isWaterActive = true;
        OnWaterAcvive.Raise();
        Grow(_spriteWater, Grown, Chance.Range(0.1f, 0.5f)).OnDone(() =>
        {
            if (isWaterActive) BuubleAnim.Play("WaterAnim");
        });
    }

    public void DeActiveWater()
    {
        if (!isWaterActive) return;
        isWaterActive = false;
        _spriteWater.On = false;
        OnWaterDeActive.Raise();
    }

    static Tween Grow(Node look, float size, float seconds)
    {
        Tween.Kill(look);
        if (!look.On) look.Size = 0;        // it was here before, and rinsed off
        look.On = true;
        return look.SizeTo(size, seconds).With(Eases.OutBack);
    }
}
