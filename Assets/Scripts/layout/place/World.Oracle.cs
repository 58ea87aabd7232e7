namespace Tarnwel;

public sealed partial class World
{
    /// <summary>Builds the dunes and the oracle that sleeps in them.</summary>
    /// <param name="dunesX">World x of the dunes; NaN to look for a place.</param>
    /// <param name="saved">The oracle's saved state; null for a new one.</param>
    public void PlaceOracle(float dunesX, SandOracleSave saved)
    {
        if (float.IsNaN(dunesX)) dunesX = OracleDunesSpot();
        oracleDunes = Under<OracleDunes>(Stage);
        oracleDunes.Init(dunesX);
        dunesBulk = null;
        sandOracle = Under<SandOracle>(Stage);
        sandOracle.Init(oracleDunes.X);
        if (saved != null) sandOracle.Restore(saved);
        Keep(OracleSpan(oracleDunes.X), sandOracle);
        Log.Info($"Разметчик: Дюны оракула и Песочный оракул@{Whole(oracleDunes.X)}");
    }

    float OracleDunesSpot() => LandmarkSpot(AtBack(OracleDunes.Silhouette(), x: 0), best: null, at => DoorFree(OracleSpan(at)),
        elsewhere: "", "Дюнам оракула нет места с чистыми окнами — встали у края");

    /// <summary>Whether the ground at a landmark's entrance isn't reserved, and is clear of every wall and strait.</summary>
    public bool DoorFree((float lo, float hi) door) =>
        KeySpansFree((door.lo + door.hi) / 2, (door.hi - door.lo) / 2) && !TouchesWall(door.lo - CLEARANCE, door.hi + CLEARANCE);
}
