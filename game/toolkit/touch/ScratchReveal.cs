/// <summary>
/// A cover that a finger rubs away: dust, or the silver of a card. When enough of it is gone the rest fades, and what
/// lies below is seen. Its game calls <see cref="InputManager.Process"/> and <see cref="Process"/> in every frame.
/// </summary>
public abstract class ScratchReveal : InputBase
{
    /// <summary>The rest of the cover is this thin when it begins to fade.</summary>
    const float Thin = 0.5f;
    /// <summary>Each stroke is heard, and a long one more than once.</summary>
    const float WayOfSound = 1.2f;

    public required RubAway dust;
    /// <summary>Half the width of a stroke, in units.</summary>
    public float brush = 0.6f;
    public float percent_to_show = 0.1f;
    /// <summary>Seconds in which the rest fades.</summary>
    public float showing_time = 1;
    /// <summary>What flies up where the finger rubs.</summary>
    public Particles? grains;
    public bool image_shown, image_showing, isCleared;
    float cur_time, silentWay;

    public bool IsImageShown => image_shown;

    /// <summary>The cover is whole again.</summary>
    public void Init()
    {
        Release();
        dust.Reset();
        dust.Node.On = true;
        dust.Node.Need<Sprite>().Alpha = 1;
    }

    public void Release() => image_shown = image_showing = false;
    public void SetPercentToShow(float share) => percent_to_show = share;

    public void Process()
    {
        if (image_showing) Fade();
        // a finger on a button, or on the pause card, rubs nothing below it
        else if (!image_shown && World.Current.Input is { IsDown: true, IsOverControl: false } && InputManager.Instance is { } finger) Rub(finger);
    }

    void Rub(InputManager finger)
    {
        var (now, way) = (finger.GetTouchPosition(), finger.GetDeltaPosition());
        float before = dust.Share;
        dust.Stroke(now - way, now, brush);
        if (dust.Share == before) return;
        silentWay += way.Length();
        if (silentWay >= WayOfSound)
        {
            silentWay = 0;
            AudioController.PlaySound("rub");
            if (grains != null) Fly(grains, now);
        }
        if (dust.Share >= percent_to_show) Cleared();
    }

    static void Fly(Particles grains, Vector2 place)
    {
        grains.Node.Place = place;
        grains.Play();
    }

    /// <summary>Enough is gone.</summary>
    protected virtual void Cleared() => Finish();

    public void Finish()
    {
        isCleared = true;
        ShowImage();
    }

    public void ShowImage() => (image_shown, image_showing, cur_time) = (false, true, 0);

    void Fade()
    {
        cur_time += Time.Delta;
        dust.Node.Need<Sprite>().Alpha = Thin * (1 - cur_time / showing_time);
        if (cur_time >= showing_time) (image_shown, image_showing) = (true, false);
    }
}
