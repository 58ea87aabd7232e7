namespace Tarnwel;

// Before a scene the walker comes to its spot, facing the titan, and both stand still for a moment.
public sealed partial class TitanSwap
{
    /// <summary>Seconds of calm before a scene.</summary>
    const float SETTLE = 0.45f;

    /// <summary>Pixels from its place, and pixels per second, below which the empty walker has arrived.</summary>
    const float AT_SPOT = 1.5f, AT_REST = 1;

    /// <summary>Seconds that both machines have stood still.</summary>
    float settle;

    /// <summary>True while the empty walker goes by itself.</summary>
    bool autoOn;

    /// <summary>
    /// Returns the ends (world x) of the range in which the empty walker follows the titan. While no function is set, that is the
    /// titan's own range.
    /// </summary>
    public Func<(float Lo, float Hi)> AutoBounds;

    /// <summary>
    /// Place at which the walker must stand so that its pilot, once he has climbed out, is where the scene's run begins.
    /// </summary>
    float SpotX => TitanX + (PoseX(BoardingData.Board, bRun) + cabin.ExitForward) * side;

    void BeginChange(Phase next, float soundX)
    {
        (phase, settle) = (next, 0);
        ChooseSide();
        Dress();
        Sfx.At("swap_start", soundX);
    }

    /// <summary>Puts the walker's spot on the side to which the titan looks now, and puts out the lights that invite to climb in.</summary>
    void ChooseSide()
    {
        side = Maths.Side(rig.Facing);
        QuenchInvite();
    }

    /// <summary>Turns the titan round if the walker's spot in front of it lies beyond the end of the map.</summary>
    void TurnFromEnd()
    {
        if (Walker == null || World.I.HoldX(SpotX) == SpotX) return;
        rig.Turn(-side);
        side = -side;
        // A turn shifts the titan's axis, on which SpotX depends. This moves it at once.
        Move(axis: 0, dt: 0);
    }

    /// <summary>The player wants to change from the walker to the titan: the walker with him goes to its spot.</summary>
    void BeginHeroToSpot()
    {
        BeginChange(Phase.HeroToSpot, heroX);
        TurnFromEnd();
        Walker?.BeginCutscene(SpotX, -side);
        Log.Info("Пересадка: шагоход идёт на место");
    }

    /// <summary>The player wants to change from the titan to the walker: the empty walker is called to its spot.</summary>
    void BeginWalkerToSpot()
    {
        BeginChange(Phase.WalkerToSpot, TitanX);
        TurnFromEnd();
        if (doll != null)
        {
            ShowWalker(body: true);
            doll.PilotShown = false;
        }
        Log.Info("Пересадка: Титан стоит, шагоход идёт на место");
    }

    /// <summary>
    /// Waits for the walker to stand at the spot, and then lets the pilot climb over. Returns the x that the view follows.
    /// </summary>
    float HeroToSpot(float dt)
    {
        FollowWalker();
        if (Walker != null && !(Walker.IsWhole && Walker.InCutscene)) Vacate();
        else if (Settled(Walker?.CutsceneArrived ?? DollToSpot(dt), dt))
        {
            Walker?.EndCutscene();
            Walker?.Hold(true);
            BeginPlay(leave: false);
        }
        return heroX;
    }

    /// <summary>
    /// Waits for the empty walker to stand at the spot, and then lets the pilot climb out. Returns the x that the view follows.
    /// </summary>
    float WalkerToSpot(float dt)
    {
        Move(axis: 0, dt);

        // A walker that is broken on its way would be waited for without end.
        if (Walker is { IsWhole: false }) phase = Phase.Free;
        else if (Settled((Walker != null ? SendWalkerToSpot() : DollToSpot(dt)) && rig.Standing, dt))
        {
            rig.Park();
            if (Walker != null) Walker.AutoTo = float.NaN;
            else doll.PilotShown = true;
            ShowWalker(body: false);
            BeginPlay(leave: true);
        }
        return TitanX;
    }

    /// <summary>Counts the seconds without movement; returns whether they are enough to go on.</summary>
    bool Settled(bool calm, float dt) => (settle = calm ? settle + dt : 0) >= SETTLE;

    /// <summary>Sends the empty walker to the spot; returns whether it stands there.</summary>
    bool SendWalkerToSpot()
    {
        Walker.AutoTo = SpotX;
        bool there = !Walker.Grabbed && Math.Abs(Walker.X - SpotX) < AT_SPOT && Math.Abs(Walker.Vx) < AT_REST;
        if (there) Walker.Facing = -side;
        return there;
    }

    /// <summary>Lets the empty walker go by itself while the pilot sits in the titan.</summary>
    void Autopilot()
    {
        if (Walker == null) return;
        Walker.PilotAway = active == Who.Titan && astroPart == OnFoot.No;
        if (PilotInside)
        {
            if (!autoOn)
            {
                (autoOn, heroBoard.Enabled) = (true, false);
                Walker.ShowEmpty();
            }
            // A walker that is called goes to the spot instead.
            if (phase == Phase.Free) Walker.AutoTo = TrailX();
            FollowWalker();
        }
        else if (autoOn)
        {
            (autoOn, Walker.AutoTo) = (false, float.NaN);
            FollowWalker();
        }
    }

    /// <summary>
    /// Returns the x to which the empty walker goes: it stays where it is while the titan is within walkerFollowGap pixels, and
    /// otherwise comes as near as that.
    /// </summary>
    float TrailX()
    {
        var (least, most) = AutoBounds?.Invoke() ?? (lo, hi);
        float gap = Math.Max(0, Cfg.walkerFollowGap);
        return least > most ? (least + most) / 2 : Math.Clamp(Math.Clamp(Walker.X, TitanX - gap, TitanX + gap), least, most);
    }
}
