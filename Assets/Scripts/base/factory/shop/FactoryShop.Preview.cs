namespace Tarnwel;

// The robot that stands on the lift while it is chosen.
public partial class FactoryShop
{
    const float RISE = 0.22f, RISE_LAG = 0.09f;

    SceneObject preview;
    Rig previewRig;

    /// <summary>Seconds since the parts began to rise: all three, or only what follows a new head.</summary>
    float riseT = RISE + 2 * RISE_LAG;
    bool riseAll;

    /// <summary>Offset by which the whole robot is lifted, in pixels.</summary>
    Vector2 raise;

    /// <summary>Place of each row's part, relative to the lift's foot: now, and before the last change.</summary>
    Vector2[] fitAt = new Vector2[ROWS], fitWas = new Vector2[ROWS];

    /// <summary>Returns the brightness of a row's parts. The selected row is brighter than the others.</summary>
    static Color Glow(bool active)
    {
        float v = active ? Cfg.shopLitActive : Cfg.shopLitIdle;
        return new(v, v, v);
    }

    void MakePreview()
    {
        preview = new("assembly", World.I.Stage);
        previewRig = new(preview, World.UnlitMaterial, ORDER_ABOVE_VEIL)
            { SlideDist = RACK_STEP, Unscaled = true, StillChassis = true };
        (riseAll, riseT) = (true, 0);
        Rebuild(ROW_HEAD);
    }

    void DropPreview()
    {
        foreach (var part in rack) part.Object.Discard();
        rack.Clear();
        locks.Clear();
        preview.Discard();
        (preview, previewRig) = (null, null);
        Rest();
    }

    protected override void Privates(List<SceneObject> into)
    {
        if (preview.Lives()) into.Add(preview);
        foreach (var part in rack) into.Add(part.Object);
    }

    protected override void PlaceLift(Vector2 at)
    {
        if (!preview.Lives()) return;
        float dt = RealClock.Dt * rush;
        riseT = Math.Min(riseT + dt, RISE + (riseAll ? 2 : 1) * RISE_LAG);
        preview.Position = new(at.X, 0);
        previewRig.Raise = raise;
        previewRig.Idle(true);
        TickSlides(dt);
        SettleDrag();
        FillRack();
        DrawLocks();
    }

    /// <summary>Dresses the robot again. After a change of body or chassis its parts glide to their new places.</summary>
    void Rebuild(int changed)
    {
        if (previewRig == null) return;
        bool glide = changed != ROW_HEAD;
        var (head, body, chassis) = (SelectedHead, SelectedBody, SelectedChassis);
        Vector2 Fit(string slot, int side, int height) => UnitFit.Fit(head.Sheet, slot, chassis.Sheet, body.Sheet, new(side, height));
        var bodyAt = Fit("body", chassis.Side, body.Sit >= 0 ? body.Sit : chassis.Mount);
        var headAt = bodyAt + Fit("head", body.Side, body.Mount);
        var was = raise;
        raise = Fit("lift", 0, chassis.Lift);

        if (glide) previewRig.Restyle(head.Sheet, body.Sheet, chassis.Sheet, bodyAt, headAt, snapBody: changed == ROW_BODY, snapHead: false);
        else previewRig.Assemble(head.Sheet, body.Sheet, chassis.Sheet, bodyAt, headAt);
        previewRig.Tint(Glow(true) * PartTone);
        previewRig.Raise = raise;
        if (glide && Vector2.DistanceSquared(raise, was) > 0.0001f) previewRig.NudgeShown(was - raise);
        previewRig.Idle(true);

        (fitWas, fitAt) = (fitAt, fitWas);
        (fitAt[ROW_HEAD], fitAt[ROW_BODY], fitAt[ROW_CHASSIS]) = (headAt + raise, bodyAt + raise, raise);
        FillRack();
    }

    /// <summary>Returns how far a row's part has come up, 0 to 1: the chassis first, the head last.</summary>
    float RiseAt(int row)
    {
        if (!riseAll && row == ROW_HEAD) return 1;
        int turn = riseAll ? ROW_CHASSIS - row : row - ROW_BODY;
        return Ease.Smooth((riseT - turn * RISE_LAG) / RISE);
    }
}
