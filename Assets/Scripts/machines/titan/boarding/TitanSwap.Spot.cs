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

    /// <summary>Returns the places between which the empty walker follows the titan; null lets it follow everywhere.</summary>
    public Func<(float Lo, float Hi)> AutoBounds;

    /// <summary>
    /// Place at which the walker must stand so that its pilot, once he has climbed out, is where the scene's run begins.
    /// </summary>
    float SpotX => TitanX + (PoseX(BoardingData.Board, bRun) + cabin.ExitForward) * side;

    void BeginChange(Phase next, float soundX)
    {
        (phase, settle) = (next, 0);
        FaceSpot();
        Dress();
        Sfx.At("swap_start", soundX);
    }

    void FaceSpot()
    {
        side = Maths.Side(rig.Facing);
        QuenchInvite();
    }

    void BeginHeroToSpot()
    {
        BeginChange(Phase.HeroToSpot, heroX);
        ext?.BeginCutscene(SpotX, -side);
        Log.Info("Пересадка: шагоход идёт на место");
    }

    void BeginWalkerToSpot()
    {
        BeginChange(Phase.WalkerToSpot, TitanX);
        if (doll != null)
        {
            ShowWalker(body: true);
            doll.PilotShown = false;
        }
        Log.Info("Пересадка: Титан стоит, шагоход идёт на место");
    }

    float HeroToSpot(float dt)
    {
        FollowWalker();
        if (ext != null && !(ext.IsWhole && ext.InCutscene)) Vacate();
        else if (Settled(ext?.CutsceneArrived ?? DollToSpot(dt), dt))
        {
            ext?.EndCutscene();
            ext?.Hold(true);
            BeginPlay(leave: false);
        }
        return heroX;
    }

    float WalkerToSpot(float dt)
    {
        Move(0, dt);

        // A walker that is broken on its way would be waited for without end.
        if (ext is { IsWhole: false }) phase = Phase.Free;
        else if (Settled((ext != null ? EmptyToSpot() : DollToSpot(dt)) && rig.Standing, dt))
        {
            rig.Park();
            if (ext != null) ext.AutoTo = float.NaN;
            else doll.PilotShown = true;
            ShowWalker(body: false);
            BeginPlay(leave: true);
        }
        return TitanX;
    }

    bool Settled(bool calm, float dt) => (settle = calm ? settle + dt : 0) >= SETTLE;

    bool EmptyToSpot()
    {
        ext.AutoTo = SpotX;
        bool there = Math.Abs(ext.X - SpotX) < AT_SPOT && Math.Abs(ext.Vx) < AT_REST;
        if (there) ext.Facing = -side;
        return there;
    }

    /// <summary>Lets the empty walker go by itself while the pilot sits in the titan.</summary>
    void Autopilot()
    {
        if (ext == null) return;
        ext.PilotAway = active == Who.Titan && astroPart == OnFoot.No;
        if (active == Who.Titan && phase is Phase.Free or Phase.WalkerToSpot)
        {
            if (!autoOn)
            {
                (autoOn, heroBoard.Enabled) = (true, false);
                ext.ShowEmpty();
            }
            if (phase == Phase.Free) ext.AutoTo = TrailX();
            FollowWalker();
        }
        else if (autoOn)
        {
            (autoOn, ext.AutoTo) = (false, float.NaN);
            FollowWalker();
        }
    }

    /// <summary>
    /// Returns the place to which the empty walker goes: it stays while the titan is near, and trails it when it goes off.
    /// </summary>
    float TrailX()
    {
        var (least, most) = AutoBounds?.Invoke() ?? (lo, hi);
        float gap = Math.Max(0, Cfg.walkerFollowGap);
        return least > most ? (least + most) / 2 : Math.Clamp(Math.Clamp(ext.X, TitanX - gap, TitanX + gap), least, most);
    }
}
