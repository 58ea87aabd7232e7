namespace Tarnwel.Art;

/// <summary>Writes which columns of each picture of the colossus's legs rest on the ground.</summary>
static class ColossusTables
{
    /// <summary>The far legs walk like the near ones, and have no tables of their own for it.</summary>
    public static void Work() => new TableText("ColossusData")
        .Keyed("int", "SoleTables", ColossusGait.Lanes.Where(lane => !lane.Name.EndsWith("_far", StringComparison.Ordinal))
            .Select(lane => ($"{ColossusData.Prefix}_{lane.Name}", lane.Poses.SelectMany(p => Sole(p.Foot, lane.HipColumn)))))
        .Save("machines/colossus/ColossusData.Frames.cs");

    static float[] Sole(WarFoot foot, int hip) => !ColossusLegs.Leg.Planted(foot) ? [-1, -1]
        : [hip + foot.Ankle.X - ColossusLegs.HeelBack, hip + foot.Ankle.X + ColossusLegs.ToeAhead - 1];
}
