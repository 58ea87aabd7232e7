namespace Tarnwel.Art;

/// <summary>Writes which columns of each picture of the colossus's legs rest on the ground.</summary>
static class ColossusTables
{
    public static void Write() => new TableText("ColossusData")
        .Keyed("int", "SoleTables",
            "First and last column of the sole on the ground: a pair for each frame of a leg's sheet, −1 for a lifted foot.",
            OwnMoves().Select(move => ($"{ColossusData.Prefix}_{move.Name}", Soles(move))), group: 2)
        .Save("machines/colossus/ColossusData.Frames.cs");

    /// <summary>The far legs walk like the near ones, and have no tables of their own for it.</summary>
    static IEnumerable<ColossusLegMove> OwnMoves() =>
        ColossusGait.LegMoves.Where(move => !move.Name.EndsWith("_far", StringComparison.Ordinal));

    static IEnumerable<float> Soles(ColossusLegMove move) => move.Poses.SelectMany(pose => Sole(pose.Foot, move.HipColumn));
    static float[] Sole(WarFoot foot, int hip) => !ColossusLegs.Leg.Planted(foot) ? [-1, -1]
        : [hip + foot.Ankle.X - ColossusLegs.HeelBack, hip + foot.Ankle.X + ColossusLegs.ToeAhead - 1];
}
