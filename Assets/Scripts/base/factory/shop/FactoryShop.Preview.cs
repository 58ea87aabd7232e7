namespace Tarnwel;

// The robot that stands on the lift while its parts are chosen.
public partial class FactoryShop
{
    /// <summary>Seconds in which a part rises to its place, and seconds from one part to the next.</summary>
    const float RISE = 0.22f, RISE_LAG = 0.09f;

    SceneObject preview;
    Rig previewRig;

    /// <summary>Seconds since the parts began to rise.</summary>
    float riseT = RISE + 2 * RISE_LAG;

    /// <summary>Whether all three parts rise; after a change of the head only body and chassis do.</summary>
    bool riseAll;

    /// <summary>Pixels by which the whole robot is lifted.</summary>
    Vector2 raise;

    /// <summary>Place of each row's part on the robot, from the lift's foot: now, and before the last change.</summary>
    Vector2[] fitAt = new Vector2[ROWS], fitWas = new Vector2[ROWS];

    /// <summary>Brightness of a row's parts, higher in the selected row.</summary>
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
        previewRig.Idle(live: true);
        TickSlides(dt);
        SettleDrag();
        FillRack();
        DrawLocks();
    }

    /// <summary>
    /// Gives the robot the chosen parts. After a change of body or chassis, the parts glide to their new places.
    /// </summary>
    /// <param name="changed">The row whose part has changed.</param>
    void Rebuild(int changed)
    {
        if (previewRig == null) return;
        bool glide = changed != ROW_HEAD;
        var (head, body, chassis) = (SelectedHead, SelectedBody, SelectedChassis);
        Vector2 Fit(string slot, int side, int height) =>
            UnitFit.Fit(head.Sheet, slot, chassis.Sheet, body.Sheet, new(side, height));
        var bodyAt = Fit("body", chassis.Side, body.Sit >= 0 ? body.Sit : chassis.Mount);
        var headAt = bodyAt + Fit("head", body.Side, body.Mount);
        var was = raise;
        raise = Fit("lift", side: 0, chassis.Lift);

        if (glide)
        {
            bool snapBody = changed == ROW_BODY;
            previewRig.Restyle(head.Sheet, body.Sheet, chassis.Sheet, bodyAt, headAt, snapBody);
        }
        else previewRig.Assemble(head.Sheet, body.Sheet, chassis.Sheet, bodyAt, headAt);
        previewRig.Tint(Glow(active: true) * PartTone);
        previewRig.Raise = raise;
        if (glide && Vector2.DistanceSquared(raise, was) > 0.0001f) previewRig.NudgeShown(was - raise);
        previewRig.Idle(live: true);

        (fitWas, fitAt) = (fitAt, fitWas);
        (fitAt[ROW_HEAD], fitAt[ROW_BODY], fitAt[ROW_CHASSIS]) = (headAt + raise, bodyAt + raise, raise);
        FillRack();
    }

    /// <summary>
    /// How far a row's part has risen, from 0 to 1. If all rise, the chassis comes first; after a change of the head, the body.
    /// </summary>
    float RiseAt(int row)
    {
        if (!riseAll && row == ROW_HEAD) return 1;
        int turn = riseAll ? ROW_CHASSIS - row : row - ROW_BODY;
        return Ease.Smooth((riseT - turn * RISE_LAG) / RISE);
    }
}
