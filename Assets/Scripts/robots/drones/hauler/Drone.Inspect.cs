namespace Tarnwel;

// What the hauling drone does, in words: for the inspector, the report and the trace.
public partial class Drone
{
    readonly bool TRACE = App.Args.Contains("--dronetrace");
    float traceT;

    /// <summary>What the drone is to fetch, or what its load was taken from; null for none, and for a load from a saved party.</summary>
    IHaul Load => carrying ? cargo : target;

    public Component InspectLoad => (Load as Component).Alive();

    /// <summary>The belt or the turret to which the load goes; null without a load.</summary>
    public Component InspectDrop => !carrying ? null : toBelt ? belt : Addressee;

    /// <summary>True while the drone flies to the tree's dome, or hangs there, because the base's robots gather there.</summary>
    public bool InspectGather => gatherGo && !scared && World.I.Alive()?.Tree.Alive() is { Gathering: true };

    /// <summary>True while the drone takes a load or sets it down.</summary>
    public bool InspectAtWork => !scared && !InspectGather && (SettingDown || state is St.DownNode or St.Grab);

    /// <summary>World x of the place to which the drone is on its way.</summary>
    public float InspectAimX => state is St.Sleep or St.Home ? belt.PadAt().X : carrying ? CarryPoint.X : GrabPoint.X;

    public string InspectDoing
    {
        get
        {
            if (scared) return "уходит от летуна";
            if (InspectGather) return "висит у колбы на сборе";
            bool part = Load is TurretPart;
            string whither = toBelt ? " на ленту" : ironFor != null ? " в принтер турели" : " к турели";
            return state switch
            {
                St.ToNode or St.AimNode => part ? "летит за деталью принтера" : "летит за железом",
                St.DownNode or St.Grab => part ? "берёт деталь принтера" : "берёт железо",
                St.ToBelt or St.AimBelt => TextPool.Of($"{(part ? "везёт деталь" : "везёт железо")}{whither}"),
                St.DownBelt or St.Drop => TextPool.Of($"{(part ? "ставит деталь" : "кладёт железо")}{whither}"),
                St.Home => "летит на пятак",
                _ => "",
            };
        }
    }

    public string Report()
    {
        string errand = carrying ? $"+груз →{CarryPoint.X:F0}/{CarryPoint.Y:F0}"
            : target.Lives() ? $" →за {target.HaulX:F0}" : "";
        return $"{(scared ? "shy" : state)}@{pos.X:F0}/{pos.Y:F0}{errand}";
    }

    void Trace(World w, float dt)
    {
        traceT -= dt;
        if (traceT > 0) return;
        traceT = 1;
        var best = FindLoad(w, belt.CanAccept() || w.HasIronRequest);
        var parts = TurretPart.All.Select(p => $" | part@{p.X:0} ready={p.HaulReady} hidden={p.Hidden} res={p.Reserved} " +
            $"owner={(p.Owner.Lives() ? p.Owner.State : "—")} same={InMyStage(p)}");
        Log.Info($"DRONE t={WorldTime.Now:0.0} st={state} pos=({pos.X:0},{pos.Y:0}) carry={carrying} toBelt={toBelt} " +
            $"free={belt.FreeSlot()} accept={belt.CanAccept()} ironReq={w.HasIronRequest} " +
            $"gather={w.Tree.Lives() && w.Tree.Gathering} scare={scare != null} target={Named(target)} " +
            $"best={Named(best)}{(best == null ? "" : best.HaulToBelt ? "/лента" : "/адрес")}{string.Concat(parts)}");
    }

    static string Named(IHaul thing) => thing is Component c && c.Lives() ? $"{c.Object.Name}@{thing.HaulX:0}" : "—";
}
