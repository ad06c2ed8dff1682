using Game.FingerTutorials;

namespace Airport.VehicleService.Painting;

/// <summary>The tray of new pieces: those that the car needs, and four others.</summary>
public sealed class DetailsPanel : Component
{
    const int others = 4, gap = 20;

    public required PanelController panel;
    /// <summary>The pieces of all cars.</summary>
    public required ChooseDetail[] m_DetailsRT;
    public required NewDetail newDetail;
    public required SnapScrollRect m_ScrollRect;

    InitBrokenCar? car;
    ChooseDetail? held;

    protected override void OnWake()
    {
        foreach (var icon in m_DetailsRT)
        {
            icon.ButtonPress.Add(this, Take);
            icon.TouchUpEvent.Add(this, Drop);
        }
        newDetail.Belongs = () => car!.PlaceOf(newDetail.CurrentDetailName);
    }

    public void Show(InitBrokenCar car)
    {
        this.car = car;
        var icons = car.Missing.Select(piece => car.OwnIcon(m_DetailsRT, piece)).ToList();
        var more = m_DetailsRT.Except(icons).ToArray();
        Chance.Shuffle(more);
        var row = icons.Concat(more.Take(others)).ToArray();
        Chance.Shuffle(row);
        foreach (var icon in m_DetailsRT) icon.Node.On = row.Contains(icon);
        float width = row.Sum(i => i.Node.Frame!.Size.X + gap) - gap, x = -width / 2;
        foreach (var icon in row)
        {
            float own = icon.Node.Frame!.Size.X;
            icon.Node.Frame.Position = new(x + own / 2, 0);
            x += own + gap;
        }
        var content = m_ScrollRect.scroll.Content;
        content.Frame!.Size = content.Frame.Size with { X = width };
        m_ScrollRect.InitPoints((int)MathF.Ceiling(width * content.Size / m_ScrollRect.Node.Frame!.Size.X));
        panel.ShowPanel();
    }

    public void Hide() => panel.HidePanel();

    void Take(ChooseDetail icon)
    {
        if (held != null || car is not { Missing.Count: > 0 }) return;
        held = icon;
        m_ScrollRect.isCanScroll = false;
        icon.Node.Size = 0;
        newDetail.Take(icon);
    }

    void Drop()
    {
        if (held is not { } icon || newDetail.IsSent) return;
        held = null;
        m_ScrollRect.isCanScroll = true;
        newDetail.StopDrag();
        if (car!.ChekDetails(icon.DetailID, newDetail.Node.Place))
        {
            AudioController.PlaySound("detali");
            icon.Node.On = false;
            icon.Node.Size = 1;
            car.SetPartOfDetail(icon.DetailID);
            if (car.Missing.Count == 0) return;
        }
        else
        {
            AudioController.PlaySound("detali no");
            icon.Node.SizeTo(1, 0.2f);
        }
    }

    /// <summary>A piece that fits, and where.</summary>
    internal IEnumerator? ToItsPlace(FingerSkeleton hand) => held == null && car is { Missing: [var piece, ..] } && Array.Find(m_DetailsRT, i => i.Node.IsActive && i.DetailID == ObjectToPaint.Pieces[piece]) is { } icon
        ? hand.Drag(icon.Node, car.DetailsExampleGO[piece]) : null;
}
