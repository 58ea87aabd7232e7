namespace Tarnwel;

/// <summary>
/// Where the unit designer's edits go when they are baked: the values of joints that differ from what the catalogues say, by the
/// joint's key, such as <see cref="UnitFit.Key"/> makes. Joints of a single number have it in Y. UnitFit.TABLE repeats how the
/// table's declaration begins.
/// </summary>
public static class PartsBaked
{
    [Lasting(Because.CATALOG)]
    static readonly Dictionary<string, Vector2> All = new()
    {
        { "head_gardener/bob/chassis_garden_wheels+*", new Vector2(0f, 6f) },
        { "head_gardener/lamp/*+head_gardener", new Vector2(-7f, 20f) },
        { "head_soldier/bob/chassis_soldier_wheels+*", new Vector2(0f, 7f) },
        { "head_worker/bob/chassis_worker_wheels+*", new Vector2(0f, 8f) },
        { "head_worker/lamp/*+head_worker", new Vector2(1f, 18f) },
        { "head_worker/lamp/*+head_worker_miner", new Vector2(-2f, 17f) },
        { "head_worker/lamp/*+head_worker_repair", new Vector2(-4f, 18f) },
        { "new/head_gardener/lamp/*+head_gardener_harvester", new Vector2(-12f, 22f) },
        { "new/head_gardener/lamp/*+head_gardener_planter", new Vector2(-7f, 23f) },
        { "new/head_gardener/lamp/*+head_gardener_waterer", new Vector2(4f, 23f) },
        { "new/head_gardener/spark/*+body_garden_can", new Vector2(29f, 24f) },
        { "new/head_worker/lamp/*+head_worker", new Vector2(-1f, 20f) },
        { "new/head_worker/lamp/*+head_worker_miner", new Vector2(-3f, 19f) },
        { "new/head_worker/lamp/*+head_worker_repair", new Vector2(-4f, 19f) },
        { "new/head_worker/spark/*+body_worker_drill", new Vector2(28f, 6f) },
        { "new/head_worker/spark/*+body_worker_hammer", new Vector2(25f, 1f) },
        { "new/head_worker/spark/*+body_worker_welder", new Vector2(20f, 8f) },
        { "new/head_worker/spark1/*+body_worker_welder", new Vector2(1f, -1f) },
        { "new/head_worker/spark2/*+body_worker_welder", new Vector2(2f, -1f) },
        { "new/head_worker/spark3/*+body_worker_welder", new Vector2(3f, -2f) },
        { "new/head_worker/spark4/*+body_worker_welder", new Vector2(3f, -3f) },
        { "new/head_worker/spark5/*+body_worker_welder", new Vector2(2f, -3f) },
        { "new/head_worker/spark6/*+body_worker_welder", new Vector2(1f, -2f) },
        { "new/head_worker/spark7/*+body_worker_welder", new Vector2(0f, -1f) },
        { "robot/lookback", new Vector2(0f, 1.5f) },
        { "robot/lookstep", new Vector2(0f, 0.15f) },
    };

    /// <summary>The baked value of a joint, or what the catalogue says.</summary>
    public static Vector2 Or(string key, Vector2 code) => All.GetValueOrDefault(key, code);

    /// <summary>Returns a copy of the table, for the designer to change and write back into this file.</summary>
    public static Dictionary<string, Vector2> Snapshot() => new(All);
}
