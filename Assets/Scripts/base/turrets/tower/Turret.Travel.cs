namespace Tarnwel;

// How a turret moves: when a wall is built farther out, the tower folds into a tank, drives beyond it, and unfolds.
public partial class Turret
{
    /// <summary>Number of frames of the folding in which the mast comes down; the others turn its foot into a tank.</summary>
    const float FOLD_MAST_FRAMES = 20;

    /// <summary>Shortest trip in pixels that is worth folding for.</summary>
    const float WORTH_A_TRIP = 8;

    /// <summary>Height in pixels of the orb's seat on the tank.</summary>
    const float TANK_SEAT = 33;

    /// <summary>lookT: seconds for which a better place has been known. driveTo: world x to which the turret drives.</summary>
    float lookT, driveTo;

    /// <summary>How far the turret is folded: 0 is a tower, 1 a tank.</summary>
    float foldT;

    /// <summary>True while a turret that was unfolding folds again to drive on: its engine then needs no cranking.</summary>
    bool warm;

    /// <summary>Value of foldT at which the mast is down; from then on its foot turns into a tank.</summary>
    float MastDown => FOLD_MAST_FRAMES / Math.Max(foldF.Length, 1);

    /// <summary>How far the turret stands on its wheels, 0 to 1.</summary>
    internal float OnWheels => !Travelling ? 0 : State == Phase.Driving ? 1 : Maths.Share(MastDown, 1, foldT);

    static float FoldTime => Math.Max(Cfg.foldTime, DigSite.LEAST_TIME);

    /// <summary>The turret's place beyond the outermost wall of its side; NaN while no wall stands there.</summary>
    float WantedX
    {
        get
        {
            float far = -1;
            foreach (var wall in World.I.Walls)
                if (wall.Lives() && wall.Side == Side && wall.Level > 0) far = Math.Max(far, Math.Abs(wall.X));
            return far < 0 ? float.NaN : (far + Cfg.wallAhead) * Side;
        }
    }

    /// <summary>Whether a better place is worth a trip. A broken orb rides along like a whole one.</summary>
    bool ShouldMove => MastDone && !Rooted && Orb is { Seated: true } && Math.Abs(WantedX) > Math.Abs(X) + WORTH_A_TRIP;

    /// <summary>Moves driveTo farther out, if a wall has been built there meanwhile. Returns whether it did.</summary>
    bool Retarget()
    {
        bool farther = Math.Abs(WantedX) > Math.Abs(driveTo) + 0.5f;
        if (farther) driveTo = WantedX;
        return farther;
    }

    void Travel(float dt)
    {
        switch (State)
        {
            case Phase.Ready: LookAhead(dt); break;
            case Phase.Folding: Fold(dt); break;
            case Phase.Driving: DriveOn(dt); break;
            case Phase.Unfolding: Unfold(dt); break;
        }
        // The fold's pictures show the orb; the real one rides along unseen.
        if (Travelling) Orb?.Park(new(X, Maths.Lerp(OrbSeat.Y, TANK_SEAT, Maths.Clamp01(foldT / MastDown))));
    }

    void LookAhead(float dt)
    {
        if (!ShouldMove) lookT = 0;
        else if ((lookT += dt) >= Cfg.foldLook)
        {
            (lookT, driveTo, State, foldT) = (0, WantedX, Phase.Folding, 0);
            ShowMast(false);
            ShowFold();
        }
    }

    void Fold(float dt)
    {
        Retarget();
        bool mastWasUp = foldT < MastDown;
        foldT += dt / FoldTime;
        ShowFold();
        if (foldT < MastDown) Sfx.Hold(this, "turret_folding", X);
        else if (mastWasUp) Sfx.At("turret_to_tank", X);
        if (foldT >= 1) StartEngine();
    }

    void Unfold(float dt)
    {
        if (Retarget())
        {
            (State, warm) = (Phase.Folding, true);
            return;
        }
        foldT -= dt / FoldTime;
        ShowFold();
        if (foldT < MastDown) Sfx.Hold(this, "turret_unfolding", X);
        if (foldT > 0) return;
        State = Phase.Ready;
        ShowMast(true);
    }

    void ShowFold()
    {
        SetSheet(foldF);
        Frame = Maths.FloorInt(foldT * Frames);
    }

    /// <summary>Shows the tower with its orb, or in their place the pictures of the folding.</summary>
    void ShowMast(bool on)
    {
        // The machine that prints the tower's tiers may still be on it.
        if (!on) RemovePrinter();
        (Spr.Enabled, Spr.FlipX) = (!on, !on && Side < 0);
        // No snow lies on the tower, so none may appear as it folds.
        Spr.Material = World.LitMaterial;
        foreach (var tier in tierSr) tier.Object.Active = on;
        Orb?.Show(on);
        if (on) Orb?.Park(OrbSeat);
    }
}
