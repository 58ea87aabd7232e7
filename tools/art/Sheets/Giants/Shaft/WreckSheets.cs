using static Tarnwel.Art.Form;
using static Tarnwel.Art.TitanArms;
using static Tarnwel.Art.TitanLegs;

namespace Tarnwel.Art;

/// <summary>
/// The six parts of a wrecked titan: its own parts, dead, and torn off at the sheet's edges. Their widths are part of the map's
/// layout, and the game stands a mast on each (TitanWreckPart.MAST).
/// </summary>
static class WreckSheets
{
    const Finish Dead = Finish.Unlit;

    public static readonly Sheet[] All =
    [
        Part("head", 44, 38, c => TitanHead.Paint(c, V(-38, -124), open: 0, Dead)),
        Part("torso", 84, 46, Torso),
        Part("larm", 64, 26, NearArm),
        Part("rarm", 74, 40, FarArmWithShoulder),
        Part("lleg", 90, 44, BentLeg),
        Part("rleg", 96, 48, LegOnItsKnee),
    ];

    static Sheet Part(string name, int wide, int high, Action<Canvas> mount) =>
        new("titan_wreck_" + name, wide, high, frames: 1, foot: (wide / 2, 0), (c, _) =>
        {
            mount(c);
            Tear(c, wide / 2, high, seed: wide);
        }, outlined: false);

    static void Torso(Canvas c)
    {
        TitanTrunk.Torso.PaintMoved(c, V(0, -127), turn: 0, Dead);
    }

    static void NearArm(Canvas c)
    {
        Forearm.PaintAt(c, V(-22, 10), turn: .06f, Dead);
        Fist.PaintAt(c, V(-25, 14), turn: .1f, Dead, shadow: 0);
    }

    static void FarArmWithShoulder(Canvas c)
    {
        FarHand.PaintAt(c, V(-17, 6), MathF.PI, Dead);
        // The fingers turn about the near arm's elbow, which is far away from them.
        FarFingers.PaintAt(c, V(-122, 17), turn: 0, Dead, shadow: 0);
        FarForearm.PaintAt(c, V(8, 9), MathF.PI, Dead);
        Pauldron.PaintAt(c, V(12, 7), turn: 0, Dead);
    }

    static void BentLeg(Canvas c)
    {
        Vector2 hip = V(-34, 10), knee = V(-1, 25), ankle = V(36, 7);
        Thigh.PaintAt(c, hip, WarLeg.AngleBetween(Leg.Knee - Leg.Hip, knee - hip), Dead);
        Shin.PaintAt(c, knee, WarLeg.AngleBetween(Leg.Ankle - Leg.Knee, ankle - knee), Dead);
    }

    /// <summary>The far leg, whose shin is a spare.</summary>
    static void LegOnItsKnee(Canvas c)
    {
        Vector2 ankle = V(-30, 19), knee = V(12, 13), hip = V(38, 10);
        Heel.PaintAt(c, ankle, turn: -MathF.PI / 2, Dead);
        Toe.PaintAt(c, V(-43, 2), turn: 0, Dead, shadow: 1);
        Thigh.PaintAt(c, hip, WarLeg.AngleBetween(Leg.Knee - Leg.Hip, knee - hip), Dead);
        SpareShin.PaintAt(c, knee, WarLeg.AngleBetween(Leg.Ankle - Leg.Knee, ankle - knee), Dead);
    }

    /// <summary>Where a part leaves the sheet it ends in a ragged, scorched edge, so that it can fly and turn over.</summary>
    static void Tear(Canvas c, int half, int high, int seed)
    {
        // Pixels from the ragged edge inwards; below 0 outside of it.
        float Inside(int x, int y) => Math.Min(Math.Min(y + .5f, high - y) - 5 * MathF.Max(0, Noise.At(x * .3f, 0, seed) - .5f),
            half - Math.Abs(x + .5f) - 5 * MathF.Max(0, Noise.At(y * .35f, 9, seed) - .45f));
        bool Scorched(int x, int y) =>
            Noise.At(x * .13f, y * .2f, seed + 1) + .25f * Noise.At(x * .7f, y * .7f, seed) > .56f + y * .008f;

        c.Repaint((x, y, ramp) => Inside(x, y) switch
        {
            < 0 => null,
            < 1 => Ramp.Rubber.HalfDarker.HalfDarker,
            _ => ramp.Kind == Kind.Lit && Scorched(x, y) ? ramp.Stained(Ramp.Rubber).HalfDarker : ramp,
        });
    }
}
