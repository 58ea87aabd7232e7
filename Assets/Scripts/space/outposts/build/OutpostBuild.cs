namespace Tarnwel;

/// <summary>
/// The drones at work on a new outpost, from the beacon's fall to the last seam. The work itself is not saved: if the game
/// is saved once the beacon is on its way down, the outpost is finished when it loads.
/// </summary>
public sealed partial class OutpostBuild : Component
{
    public enum Phase { Wait, Beacon, Build, Seams, Inspect, Leave }

    /// <summary>Seconds for which the seams glow, and for which the drones look the work over.</summary>
    const float SEAMS = 1.8f, INSPECT = 3;

    /// <summary>Seconds within which all drones set off, and from a drone's start until it is out of sight.</summary>
    const float LEAVE_SPREAD = 0.9f, LEAVE_AFTER = 4;

    /// <summary>The outpost that is being built, and the fallen cave on which it will stand.</summary>
    Outpost op;
    Cave cave;
    OutpostDepot depot;

    /// <summary>The beacon's fall from the sky.</summary>
    WarlordLanding landing;
    bool depotHeld, portalShown;

    /// <summary>Whether the beacon drops at once, however new the ruin is and however far the players are.</summary>
    bool now;

    /// <summary>Seconds since the outpost was ordered; after a load, since the load.</summary>
    float t;

    /// <summary>Seconds since the current phase began.</summary>
    float phaseT;

    public Phase Doing { get; private set; }

    static GameConfig.OutpostCfg Cfg => GameConfig.I.outpost;

    bool BeaconDue => now || World.I.SolNow >= op.PendingSol + Cfg.beaconSols &&
        World.I.PlayerNear(op.X) is { } player && Math.Abs(player.X - op.X) <= Cfg.beaconNear;

    /// <summary>Orders an outpost for a cave that fell at this time, in sols. With "now" the beacon drops at once.</summary>
    public static OutpostBuild Begin(Outpost op, Cave cave, OutpostDepot depot, float fellSol, bool now)
    {
        var build = new SceneObject("OutpostBuild", op.Object.Parent).Add<OutpostBuild>();
        (build.op, build.cave, build.depot, build.now) = (op, cave, depot, now);
        op.PendingSol = fellSol;
        Log.Info(op.Line("стройка — маяк " + (now ? "сразу" : $"с сола {fellSol + Cfg.beaconSols:0.00}, когда игрок подъедет")));
        GameTrace.Ev("аванпост", $"стройка {Maths.RoundInt(op.X)}");
        return build;
    }

    protected override void OnFrame()
    {
        if (!World.I.Lives() || !op.Lives())
        {
            Object.Discard();
            return;
        }
        float dt = Time.Delta;
        (t, phaseT) = (t + dt, phaseT + dt);
        // The clock may have gone back while the hero was in space: the ruin would wait until that hour comes again.
        if (Doing == Phase.Wait) op.PendingSol = Math.Min(op.PendingSol, World.I.SolNow);
        switch (Doing)
        {
            case Phase.Wait when BeaconDue: DropBeacon(); break;
            case Phase.Beacon when drones.Count > 0: StartWork(); break;
            case Phase.Build: Build(dt); break;
            case Phase.Seams: Sew(dt); break;
            case Phase.Inspect: Inspect(dt); break;
            case Phase.Leave: Leave(dt); break;
        }
        if (drones.Count == 0) return;
        DrawDrones(dt);
        Sounds();
    }

    protected override void OnGone()
    {
        foreach (var job in jobs)
        {
            if (job is { Taken: true, Grabbed: false }) depot.Alive()?.Claim(job.Piece.Frame, on: false);
            job.Hold.Alive()?.Discard();
        }
        LetDepot();
        jets?.Destroy();
        foreach (var print in prints) print.Discard();
        landing.Alive()?.Stood();
    }

    void Go(Phase next)
    {
        (Doing, phaseT) = (next, 0);
        if (next == Phase.Seams) Sfx.At("outpost_seams", op.X);
        if (next == Phase.Leave) Sfx.At("outpost_swarm_away", op.X);
        Log.Info(op.Line($"стройка — {next} на {t:0.0} с, дронов {drones.Count}"));
        GameTrace.Ev("аванпост", $"стройка {next}");
    }

    void DropBeacon()
    {
        op.PendingSol = -1;
        if (!Carriable(out string why))
        {
            Log.Error(op.Line(why + " — аванпост встаёт без стройки"));
            Finish();
            return;
        }
        depot.Hold();
        depotHeld = true;
        landing = WarlordLanding.Begin(op.Side, op.X, new()
        {
            Fall = Tex.One("outpost_beacon_dark"), Sfx = "outpost_beacon", Slow = "outpost_beacon", Hit = BeaconHit,
            TrailIn = false,
        });
        Go(Phase.Beacon);
    }

    /// <summary>
    /// Makes the beacon that has hit the ground. It brings a pair of carriers for every part, and the builders.
    /// </summary>
    void BeaconHit(WarlordLanding at)
    {
        if (!this.Lives() || !op.Lives()) return;
        carrierN = 2 * Carried().Count();
        OutpostBeacon.Make(Object, op.X, op.Side, carrierN + Cfg.Builders, op.Band + Outpost.O_FX, cave, at).Launch = Launch;
    }

    void StartWork()
    {
        PlanJobs();
        StartPrints();
        Go(Phase.Build);
    }

    void Build(float dt)
    {
        Carry(dt);
        Works(dt);
        if (!portalShown && portalParts.TrueForAll(static part => part.Placed)) ShowPortal();
        if (!portalShown || !jobs.TrueForAll(static job => job.Placed) || !prints.TrueForAll(static print => print.Done)) return;
        if (!pairs.TrueForAll(static pair => pair.Job == null && pair.Stowed)) return;
        PlanSeams();
        Go(Phase.Seams);
    }

    void ShowPortal()
    {
        portalShown = true;
        op.ShowPortal();
        foreach (var part in portalParts) part.Hold.Discard();
        Log.Info(op.Line($"стройка — портал собран на {t:0.0} с"));
    }

    void Finish()
    {
        op.Finish();
        Object.Discard();
    }

    /// <summary>Gives back the depot from which this site has fetched pieces.</summary>
    void LetDepot()
    {
        if (depotHeld) depot.Alive()?.Release();
        depotHeld = false;
    }
}
