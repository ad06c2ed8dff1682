namespace Airport.Classic.BagDrop;

/// <summary>The wooden board with the task: "x3", and three bags of the colour. It goes after a while, or with a tap.</summary>
public sealed class ShowBagToCollectHandler1 : Component, IPress
{
    const float shown = 5, fade = 1, step = 1.38f;

    public required Sprite wood;
    public required Sprite[] images;
    public required Label text;
    public required BagColorAndSizeInstaller1 task;
    public required DropBagSlot1 belt;
    public required FigureRenderer officer;
    public required Node loffa;
    /// <summary>Shows the board again; the youngest have none.</summary>
    public Node? question;
    float timer;
    bool isHiding;

    public void SetActive()
    {
        if (Node.On) return;
        belt.IsTouchable = false;
        (timer, isHiding, Node.On) = (0, false, true);
        if (question != null) question.On = false;
        AudioController.PlaySound("Bahaji2");
        int count = task.NumberOfBagsToCollect;
        // as they stand on the shelf; if any colour will do, as many colours as there are
        var wanted = task.bags.Where(task.IsRight).ToArray();
        wanted = [.. wanted.DistinctBy(b => b.currentCollor).Union(wanted)];
        text.Text = "x" + count;
        for (int i = 0; i < images.Length; i++)
        {
            images[i].Node.On = i < count;
            images[i].Node.LocalPosition = new(step * (i - (count - 1) / 2f), 0, 0);
            images[i].Picture = wanted[Math.Min(i, count - 1)].look.Picture;
        }
        Fade(1);
        LetAllLookAt(Node);
    }

    /// <summary>The child asks what was wanted.</summary>
    public void ShowAgain()
    {
        SoundManager1.Instanse?.SoundPlay("OtherButton");
        if (belt.IsOpen) SetActive();
    }

    void LetAllLookAt(Node? thing)
    {
        foreach (var person in Node.Scene.All<FigureRenderer>()) person.Watched = thing;
        officer.Watched ??= loffa;
    }

    public void OnPress(Touch touch)
    {
        if (belt.hall.Pause) return;
        SoundManager1.Instanse?.SoundPlay("OtherButton");
        Hide();
    }

    protected override void OnUpdate()
    {
        timer += Time.Delta;
        if (timer >= shown) Hide();
    }

    void Hide()
    {
        if (isHiding) return;
        isHiding = true;
        Fade(0);
        LetAllLookAt(null);
        After(fade, () =>
        {
            belt.IsTouchable = true;
            if (question != null) question.On = true;
            Node.On = false;
        });
    }

    void Fade(float alpha)
    {
        foreach (Renderer part in new Renderer[] { wood, text }.Concat(images))
        {
            Tween.Kill(part.Node);
            part.FadeTo(alpha, fade);
        }
    }
}
