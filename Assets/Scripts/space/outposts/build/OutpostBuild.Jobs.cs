namespace Tarnwel;

// Which parts come from the depot, who fetches which, and in what order they may go in.
public partial class OutpostBuild
{
    const string BASE = "outpost_base", PIPE = "outpost_pipe";

    /// <summary>The parts that sit on a printed building, each with that building.</summary>
    static readonly (string Sheet, string On)[] FITTED =
    [
        (PIPE, "outpost_tower"), ("outpost_lantern", "outpost_tower"), ("outpost_dish", "outpost_mast"), (DepotPile.RECEIVER, BASE),
    ];

    /// <summary>All parts that drones carry from the depot, and those among them that make up the portal.</summary>
    readonly List<Cargo> jobs = [], portalParts = [];

    /// <summary>Measures the parts during the boot, so that the first building site doesn't stall the game.</summary>
    public static void Warm()
    {
        foreach (var (sheet, frame) in Carried())
            if (Tex.Pick(Tex.Frames(sheet), frame) is { } part) Cargo.Shape(part);
        foreach (string sheet in GROWN)
        {
            Tex.Pixels(Tex.One(sheet), out _, out _);
            Tex.Pixels(Tex.One(sheet + "_frame"), out _, out _);
        }
    }

    static IEnumerable<(string Sheet, int Frame)> Carried()
    {
        for (int i = 0; i < Tex.Frames(DepotPile.PORTAL).Length; i++) yield return (DepotPile.PORTAL, i);
        foreach (var (sheet, _) in FITTED) yield return (sheet, 0);
    }

    /// <summary>Returns whether the depot has a piece for every part; "why" tells what is missing.</summary>
    bool Carriable(out string why)
    {
        why = depot.Lives() ? null : "склада нет";
        foreach (var (sheet, frame) in Carried())
        {
            if (why != null) break;
            if (DepotPile.Find(sheet, frame) is >= 0 and var row && DepotPile.All[row].Frame < depot.Frames) continue;
            string what =
                sheet == DepotPile.PORTAL ? $"части портала {frame}" : sheet == DepotPile.RECEIVER ? "приёмника" : sheet;
            why = what + " нет в горке склада (DepotPile)";
        }
        return why == null;
    }

    void PlanJobs()
    {
        foreach (var (sheet, frame) in Carried())
        {
            var origin = sheet == DepotPile.RECEIVER ? op.Receiver.Pos : op.Pos;
            var job = new Cargo(DepotPile.All[DepotPile.Find(sheet, frame)], origin)
            {
                On = Array.Find(FITTED, fitted => fitted.Sheet == sheet).On,
            };
            jobs.Add(job);
            if (job.Chain) portalParts.Add(job);
        }

        // Each horn is stacked from its foot: every part waits for the last one before it on its side. The first two parts are
        // the feet. They wait for nothing, like the last part, the grate. The two before that are the horns' tips, which don't
        // wait for each other.
        for (int i = 2, tip = portalParts.Count - 2; i <= tip; i++)
            for (int k = i == tip ? i - 2 : i - 1; k >= 0 && portalParts[i].After == null; k--)
                if (SideOf(portalParts[k]) == SideOf(portalParts[i])) portalParts[i].After = portalParts[k];
    }

    int SideOf(Cargo c) => c.Target.X < op.X ? -1 : 1;

    /// <summary>
    /// Whether a part may be put in its place. Parts of the portal (Chain) wait for the part below them, all others until
    /// their building is printed. The pipe also waits for the whole portal.
    /// </summary>
    bool CanPlace(Cargo c) => c.Chain ? c.After?.Placed ?? true : (portalShown || c.Piece.Sheet != PIPE) && Grown(c.On);

    /// <summary>Gives each idle pair of drones a part to fetch, and moves the pairs that have one.</summary>
    void Carry(float dt)
    {
        if (!depot.Lives()) DoWithoutDepot();
        foreach (var pair in pairs)
        {
            if (pair.Job == null && Settled(pair.A) && Settled(pair.B) && NextJob() is { } job) Take(pair, job);
            if (pair.Job != null) PairTick(pair, dt);
        }
        // The site keeps the depot's crane from restocking, except while it finds no piece to fetch.
        if (depotHeld && NextJob() == null && jobs.Exists(static job => !job.Taken)) depot.Hungry();
    }

    /// <summary>Returns the highest piece of the pile that is free to be fetched, or null.</summary>
    Cargo NextJob()
    {
        Cargo best = null;
        foreach (var job in jobs)
            if (!job.Taken && depot.Free(job.Piece.Frame) && (best == null || job.Piece.Center.Y > best.Piece.Center.Y))
                best = job;
        return best;
    }

    void Take(Pair pair, Cargo job)
    {
        depot.Claim(job.Piece.Frame, on: true);
        (job.Taken, pair.Job, pair.Tripped) = (true, job, true);
        pair.Go(Step.ToDepot);
    }

    /// <summary>
    /// Goes on when the depot is gone: what is in the air is still brought, the rest is placed at once, and its carriers come
    /// back.
    /// </summary>
    void DoWithoutDepot()
    {
        foreach (var pair in pairs)
            if (pair.Step is Step.ToDepot or Step.Grab or Step.Lift) pair.LetGo();
        foreach (var job in jobs)
        {
            if (job.Lifted) continue;
            job.Taken = job.Grabbed = job.Lifted = true;
            job.MakeHold(Object);
            job.Pose(1, shown: true);
            Place(job);
        }
    }

    void Place(Cargo c)
    {
        c.Placed = true;
        Log.Info(op.Line($"поставлено {jobs.IndexOf(c) + 1} из {jobs.Count} на {t:0.0} с"));
        if (c.Chain)
        {
            c.P = c.Target;
            c.Follow();
            c.AttachTo(Object, op.Band + Outpost.O_PORTAL);
            return;
        }
        if (c.Piece.Sheet == DepotPile.RECEIVER) op.Receiver.Shown = true;
        else op.ShowLayer(c.Piece.Sheet);
        c.Hold.Discard();
    }
}
