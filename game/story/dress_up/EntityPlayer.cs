/// <summary>Somebody who tries on clothes, and remembers them until the next visit.</summary>
public sealed class EntityPlayer : Component
{
    const float putsOn = 0.7f;
    /// <summary>What everybody wears below: the first new piece brings it along.</summary>
    const string below = "plain";

    public required PlayerController player;
    /// <summary>All pieces that there are for this one.</summary>
    public required string[] known;

    readonly Dictionary<EntityPart, string> worn = [];
    string costume = "";

    public List<Entity> list_MyWantedEntities { get; } = [];
    public Entity? currentWantedEntity { get; private set; }

    FigureRenderer Figure => Node.Need<FigureRenderer>();

    protected override void OnWake() => costume = Figure.Figure.Costume;

    protected override void OnUpdate()
    {
        if (World.Current.Input.Pressed(Key.A)) LoadPlayerEntity(true, true, true, true);
    }

    // ---- wishes

    public void AddWantedEntedEntity(Entity en) => list_MyWantedEntities.Add(en);
    public bool CheckAmIWanThisEntity(Entity ent) => ent == currentWantedEntity;
    public Entity? WhatIsNextEntity() => list_MyWantedEntities.Find(e => !e.isWantedEntityGotten);

    /// <summary>The present wish has come true; on to the next.</summary>
    public void SetNextEntity()
    {
        if (currentWantedEntity != null) currentWantedEntity.isWantedEntityGotten = true;
        currentWantedEntity = WhatIsNextEntity();
    }

    public void SetCloud()
    {
        if (WhatIsNextEntity() is { } wish) EntityController.instance?.CloudSetWantedEntity(wish);
    }

    /// <summary>Says what the cloud shows.</summary>
    public void NameWish() => Run(player.Says($"{costume} {currentWantedEntity!.Node.Name}", pause: 0));

    // ---- clothes

    /// <summary>Puts a piece on, for the next visit, too.</summary>
    public IEnumerator PlaceCorrectEntity(Entity entity)
    {
        SaveEntity(entity);
        yield return PlaceCorrectEntityWithoutSave(entity);
    }

    /// <summary>The piece glides to its wearer and grows to the right size: there it fits, and becomes part of the costume.</summary>
    public IEnumerator PlaceCorrectEntityWithoutSave(Entity entity)
    {
        var piece = entity.Node;
        var look = piece.Need<Sprite>();
        look.Order = 200;
        var middle = Middle();
        piece.Turn = Node.Turn;
        piece.Place += middle - Middle();       // it turns round where it is
        piece.ScaleTo(Node.Scale, putsOn);
        yield return piece.MoveTo(Node.Place, putsOn);
        piece.On = false;
        Wear(entity.currentPart, piece.Name);

        Vector2 Middle() => piece.ToWorld(look.Bounds!.Value.Centre);
    }

    void Wear(EntityPart part, string piece)
    {
        worn[part] = piece;
        Figure.Figure.Costume = string.Join('+', [costume, below, .. worn.Values]);
    }

    string KeyOf(EntityPart part) => $"{player.playerType}{part}";
    public void SaveEntity(Entity entity) => World.Current.Saved.Set(KeyOf(entity.currentPart), entity.Node.Name);
    public bool BoughtLastTime(Entity entity) => World.Current.Saved.GetString(KeyOf(entity.currentPart)) == entity.Node.Name;

    /// <summary>Puts on what was worn at the last visit. Hats stay in the shop.</summary>
    public void LoadPlayerEntity(bool body, bool head, bool hands, bool legs)
    {
        foreach (var (asked, part) in new[] { (body, EntityPart.Body), (hands, EntityPart.Hand), (legs, EntityPart.Leg) })
            // the name becomes a part of a file's path: only pieces that there are
            if (asked && World.Current.Saved.GetString(KeyOf(part)) is var piece && known.Contains(piece)) Wear(part, piece);
    }
}
