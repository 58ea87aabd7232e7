namespace Tarnwel.Art;

/// <summary>A launch tower and a titan in one picture each, which stand faintly on the developers' sheet of graph paper.</summary>
static class ScaleSheets
{
    public static readonly Sheet
        Gantry = new("scale_g", LaunchGantry.Tower.Width, LaunchGantry.Tower.Height, frames: 1, LaunchGantry.Tower.Foot,
            (c, _) => c.CopyFrom(LaunchGantry.Tower[0]), outlined: false),
        Titan = WarSheet.Of("titan", frames: 1, (Left: -81, Low: 0, Right: 124, Top: 208), pivot: (0, 0),
            (c, _) => Stand(c, TitanPose.Standing));

    static void Stand(Canvas c, TitanPose pose)
    {
        TitanPainter.FarArmAndHand(c, pose);
        TitanLegs.Paint(c, pose.FarLeg, Finish.Far);
        TitanPainter.Trunk(c, pose);
        TitanPainter.Mortar(c, pose, TitanSheets.Stowed);
        TitanPainter.Head(c, pose);
        TitanLegs.Paint(c, pose.NearLeg, Finish.Plain);
        TitanPainter.Cannon(c, pose);
        TitanPainter.NearArm(c, pose);
        TitanPainter.Hand(c, pose);
    }
}
