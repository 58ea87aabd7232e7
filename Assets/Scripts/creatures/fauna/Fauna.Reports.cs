namespace Tarnwel;

// One line for each haunt, for the log of a simulated run.
public sealed partial class Fauna
{
    /// <summary>Reports on the pasture only. Woods and dunes have reports of their own.</summary>
    public string Report() => HerdReport(Haunt.Pasture);
    public string WoodsReport() => LairReport(woods);
    public string DunesReport() => LairReport(dunes);

    /// <summary>The animals of a haunt that are in the world now.</summary>
    List<Grazer> Out(Haunt home) => Beasts.FindAll(beast => beast.Lives() && beast.kind.Home == home);

    /// <summary>
    /// Returns how many animals are out, the first one's x, their kinds, how many still wait in the lair, and whether all kinds
    /// may come (mix) or how often the player has met each.
    /// </summary>
    string HerdReport(Haunt home)
    {
        int queued = due.Count(d => d.Kind.Home == home);
        string waiting = queued > 0 ? $" в норе {queued}" : "";
        var live = Out(home);
        if (live.Count == 0) return "0" + waiting;
        var kinds = Kinds.Where(kind => kind.Home == home).ToList();
        string counts = string.Join(",", kinds.Where(kind => CountOf(kind) > 0).Select(kind => $"{kind.Key}:{CountOf(kind)}"));
        string met = MixingOf(home) ? " mix" : " met:" + string.Join(",", kinds.Select(kind => $"{kind.Key}{Met(kind)}"));
        return $"{live.Count}@{Maths.RoundInt(live[0].X)}({counts}){waiting}{met}";
    }

    /// <summary>Like HerdReport, for a lair with one animal at a time: adds what that does, or when the next one comes.</summary>
    string LairReport(Lair lair)
    {
        if (!World.I.Lives() || !World.I.LairDen(lair.Home).Lives()) return "-";
        string storm = Weather.Sheltering ? " storm" : "", walk = $" walk {Math.Max(0, Maths.RoundInt(lair.Left))}s";
        string state;
        if (lair.Beast != null) state = walk + (lair.Left <= 0 ? " home" : storm);
        else if (lair.Hidden != null) state = $" hide:{lair.Hidden.Key}{walk}";
        else state = $" next {Maths.RoundInt(lair.Next)}s{storm}";
        int still = Out(lair.Home).Count(static beast => beast.Still);
        return HerdReport(lair.Home) + state + (still > 0 ? $" still:{still}" : "");
    }
}
