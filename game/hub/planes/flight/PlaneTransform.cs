namespace Airport;

/// <summary>How a plane looks in the air and on the ground, how it changes from one to the other, and what its take-off pays.</summary>
public sealed class PlaneTransform : Component
{
    static readonly Vector2 groundMiddle = new(0.66f, -0.86f);

    PlaneMap plane = null!;
    /// <summary>It looks as on the ground.</summary>
    bool landingAllowed;
    // as it was made, for each new flight
    Vector2 flyingSkin, flyingShadow;
    Vector3 flyingShadowPlace;

    Node Skin => plane.Skin.Node;
    Node Shadow => plane.SkinShadowPlane.Node;
    PlaneEntity Model => plane.PlaneEntity;

    internal string PaidKey => "AdsCoinsOff_" + Model.Id;

    protected override void OnWake() => plane = Node.Need<PlaneMap>();

    internal void KeepFlyingLook() => (flyingSkin, flyingShadow, flyingShadowPlace) = (Skin.Scale, Shadow.Scale, Shadow.LocalPosition);

    internal void FlyingLook()
    {
        StopChanges();
        (Skin.Scale, Shadow.Scale, Shadow.LocalPosition) = (flyingSkin, flyingShadow, flyingShadowPlace);
        Skin.LocalPosition = default;
        plane.SkinShadowPlane.Alpha = 0.5f;
    }

    // ---- down

    (Vector2 Scale, float Y) ShadowOnGround =>
        Model.IsLarge ? (new(Model.ScaleFactor - 0.6f, Model.ScaleFactor - 0.75f), -0.65f) : (new(Model.ScaleFactor - 0.65f, Model.ScaleFactor - 0.85f), -0.4f);

    /// <summary>Called every frame of a landing; the first one does it all.</summary>
    public void ReductionPlane()
    {
        if (landingAllowed) return;
        landingAllowed = true;
        var (scale, y) = ShadowOnGround;
        plane.SkinShadowPlane.FadeTo(1, 3);
        Shadow.ScaleTo(scale, 4);
        Shadow.LocalMoveYTo(y, 5);
        float seconds = Vector2.Distance(Node.Place, groundMiddle) / Model.FlightSpeed * 0.7f;
        Skin.SizeTo(Model.ScaleFactor - 0.35f, seconds).With(Eases.Linear);
        Skin.LocalMoveYTo(0.3f, seconds).With(Eases.Linear);
        plane.SetOrders(12, 100);
    }

    /// <summary>The same at once, for a plane that already stands there.</summary>
    public void ReductionPlaneSave(PlaneMap plane)
    {
        if (landingAllowed) return;
        landingAllowed = true;
        var (scale, y) = ShadowOnGround;
        plane.SkinShadowPlane.Alpha = 1;
        Shadow.Scale = scale;
        Shadow.LocalPosition = Shadow.LocalPosition with { Y = y };
        Skin.Size = Model.ScaleFactor - 0.35f;
        Skin.LocalPosition = new(0, 0.3f, 0);
        plane.SetOrders(12, 100);
    }

    // ---- up

    /// <summary>Called every frame of a take-off; the first one does it all.</summary>
    public void ClimbPlane()
    {
        if (!landingAllowed) return;
        landingAllowed = false;
        Pay();
        StopChanges();
        AudioController.PlaySound("plane_take_off", volume_override: 0.7f);
        Skin.SizeTo(Model.ScaleFactor + 0.05f, 3).OnDone(plane.SetLayerSkinPlaneAfterSit);
        Skin.LocalMoveYTo(0.76f, 3).With(Eases.InOutSine);
        plane.SkinShadowPlane.FadeTo(0.5f, 3);
        Shadow.SizeTo(Model.ScaleFactor - (Model.IsLarge ? 1.21f : 1.11f), 3).With(Eases.InOutSine);
        Shadow.LocalMoveYTo(Model.IsLarge ? -1.45f : -1.37f, 3).With(Eases.InOutSine);
        plane.SetOrders(14, 100);
    }

    void Pay()
    {
        var saved = World.Current.Saved;
        if (saved.GetInt("AwardTakeOff") != 1 || saved.GetInt(PaidKey) != 0) return;
        CoinsController.Instance?.AddCoins(PlaneManager.IsOnline() ? RemoteSettings.GetInt("RefuelingReward_" + Model.Id, Model.reward) : Model.reward);
        saved.Set(PaidKey, 1);
    }

    void StopChanges()
    {
        Tween.Kill(Skin);
        Tween.Kill(Shadow);
    }
}
