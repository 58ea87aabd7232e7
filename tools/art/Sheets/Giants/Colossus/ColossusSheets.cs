using static Tarnwel.Art.Form;
using static Tarnwel.ColossusData;

namespace Tarnwel.Art;

/// <summary>The colossus's body, and a sheet of a leg for each <see cref="ColossusLegMove"/>.</summary>
static class ColossusSheets
{
    /// <summary>Upper edge of the legs' frames: pixels above the ground.</summary>
    const int LegTop = 220;

    /// <summary>Right edge of the body's frame: pixels from the middle of the colossus.</summary>
    const int BodyRight = 295;

    public static readonly Sheet Body = WarSheet.Centred("colossus_body", 1, (BodyLeft, BodyBottom, BodyRight, Height), (c, _) =>
    {
        ColossusHead.FarTusk.PaintMoved(c, default, finish: Finish.Far);
        Banner(c);
        ColossusHull.Trunk.PaintMoved(c, default);
        ColossusHead.Skull.PaintMoved(c, default, shadow: 6);
        // The lift's deck has a sheet of its own, so the hull has a gap in its place.
        c.Repaint((x, y, ramp) => x >= DeckLeft && x < DeckLeft + 2 * ColossusData.Half && y < Recess ? null : ramp);
    });

    public static readonly Sheet[] LegSheets = [.. ColossusGait.LegMoves.Select(move => WarSheet.Centred(
        $"{Prefix}_{move.Name}", move.Poses.Length, (-move.HipColumn, 0, Reach(move), LegTop),
        (c, f) => ColossusLegs.Paint(c, move.Joints(f), move.Near ? Finish.Plain : Finish.Far)))];

    /// <summary>
    /// Pixels from the hip to the right edge of a leg's frames, in which the foremost toes and knee fit. It makes the frames an
    /// even number of pixels wide.
    /// </summary>
    static int Reach(ColossusLegMove move)
    {
        // Pixels that the foot extends ahead of the ankle's joint, and the leg ahead of the knee's.
        const int Foot = 64, Knee = 42;
        int reach = (int)Enumerable.Range(0, move.Poses.Length).Select(move.Joints)
            .Max(l => Math.Max(l.Ankle.X + Foot, l.Knee.X + Knee));
        return reach + (reach + move.HipColumn) % 2;
    }

    static void Banner(Canvas c)
    {
        var layer = c.Layer();
        WarFittings.Flag(layer, V(-140, 324), length: 44, high: 16, phase: 0);
        layer.Outline();
        c.Lay(layer);
    }
}
