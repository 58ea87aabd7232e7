using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.RocketGearData;

namespace Tarnwel.Art;

/// <summary>
/// What unfolds from the rocket's hangar: a gangway, the winch at its far end, the mast that the winch lets down, and the lift
/// on the mast. All but the winch are painted in pixels from the rocket's axis.
/// </summary>
static class BoardingGear
{
    /// <summary>Heights of the pictures of gangway and lift.</summary>
    const int BridgeH = 24, LiftH = 30;

    /// <summary>Height of the rail on the gangway.</summary>
    const int Rail = 13;

    /// <summary>Pixels from the rocket's axis to the hull's left side, and to the mast.</summary>
    const int Hull = -30, MastX = MastLeft + MastW / 2;

    public static readonly Sheet[] Sheets =
    [
        new("rocket_gangway", BridgeW, BridgeH, BridgeFrames, foot: (BridgeW / 2, 0),
            (c, i) => Gangway(Nose[i]).Put(c, V(-BridgeLeft - BridgeW / 2, -BridgeBottom)), midPixel: true),
        new("rocket_knob", KnobW, KnobH, KnobFrames, foot: (KnobW / 2, 0), (c, i) => Knob(i / (KnobFrames - 1f)).Put(c)),
        new("rocket_mast", MastW, Floor, MastFrames, foot: (MastW / 2, 0),
            (c, i) => Mast(Noise.Ease(i / (MastFrames - 1f))).Put(c, V(-MastX, 0)), midPixel: true),
        new("rocket_lift", LiftW, LiftH, LiftFrames, foot: (LiftW / 2, 0),
            (c, i) => Lift(i / (LiftFrames - 1f)).Put(c, V(-LiftLeft - LiftW / 2, LiftDeckRow + 1)), midPixel: true),
    ];

    /// <summary>A deck that has come out of the hull up to column "nose". Its rail stands up as it leaves the gate.</summary>
    static Piece Gangway(int nose)
    {
        var (p, tip) = (new Piece(BridgeLeft, BridgeBottom, Hull - BridgeLeft, BridgeH), nose - 1);
        for (int x = tip + 6; x < Hull - 4; x += 12)
        {
            float tall = MathF.Round(Rail * Math.Min(1, (Hull - x) / 12f));
            p.Mark(Box(x, Floor, 1, tall), Ramp.SteelLight.NoOutline.Brighter(.5f));
            p.Wire(V(x, Floor + tall), V(x + 12, Floor + Rail * Math.Clamp((Hull - x - 12) / 12f, 0, 1)), Ramp.Hazard, Tone.Lit);
            if (tall == Rail) p.Wire(V(x, Floor + 6), V(x + 12, Floor + 6), Ramp.SteelLight, Tone.Base);
        }
        p.Add(Box(tip, Floor - 5, 100, 5), BlueSteel.Brighter(.5f));
        for (int x = tip + 10; x < Hull; x += 6) p.Mark(Box(x, Floor - 4, 3, 2), BlueSteel.Darker(1.5f));
        p.Mark(Box(tip, Floor - 1, 100, 1), Enamel.Brighter(1));
        return p;
    }

    /// <summary>The winch, or knob: a red case with a lamp on top, whose cheeks part and show the drum.</summary>
    static Piece Knob(float open)
    {
        var p = new Piece(-KnobW / 2, 0, KnobW, KnobH);
        p.Ribs(p.Mark(Rod(V(-5, 6), V(5, 6), 4), Bronze.Brighter(.5f)), every: 2);
        foreach (int side in (int[])[-1, 1])
        {
            float inner = MathF.Round(4 * open), outer = 5 + MathF.Round(2 * open);
            p.Add(SeedPod.Sided(side, inner, 1, inner, 11, outer, 11, outer, 3, outer - 2, 1), Red.Brighter(side < 0 ? .5f : 0));
        }
        p.Add(Box(-6, 10, 12, KnobFull - 10), Enamel.Brighter(1));
        p.Mark(Box(-2, KnobFull, 4, KnobLamp), Ramp.Amber.Brighter(.5f));
        return p;
    }

    /// <summary>Three racks that slide out of each other, and a foot.</summary>
    static Piece Mast(float down)
    {
        const int Head = Floor - 6, Packed = 76, Racks = 3;
        var p = new Piece(MastLeft, 0, MastW, Floor);
        float foot = MathF.Round(float.Lerp(Packed, 1, down));
        for (int rack = Racks - 1; rack >= 0; rack--)
        {
            float low = MathF.Round(float.Lerp(Head, foot, (rack + 1f) / Racks)), half = 4.5f - rack;
            p.Add(Box(MastX + .5f - half, low, 2 * half, Head - low), Enamel.Brighter(1));
            for (float y = low + 4; y < Head; y += 3) p.Mark(Box(MastX - 1, y, 3, 1), BlueSteel);
            p.Add(Box(MastX - .5f - half, low, 2 * half + 2, 3), Red.Brighter(.5f));
        }
        p.Add(Chamfer(MastLeft + 1, foot, MastW - 2, 3, cut: 2), BlueSteel.Brighter(1));
        return p;
    }

    /// <summary>
    /// The lift, with its floor at height 0. The floor slides out of the carriage; then the rail and the ramp unfold.
    /// </summary>
    static Piece Lift(float outward)
    {
        var p = new Piece(LiftLeft, -LiftDeckRow - 1, LiftW, LiftH);
        float slid = Noise.Ease(Math.Min(1, outward / .6f)), raised = Noise.Ease(Math.Clamp((outward - .5f) * 2, 0, 1));
        float right = LiftX + LiftHalf, left = MathF.Round(right - 2 * LiftHalf * slid), tall = MathF.Round(Rail * raised);
        if (tall > 1)
        {
            foreach (int x in (int[])[LiftX - 28, LiftX + 24]) p.Mark(Box(x, 0, 2, tall), Ramp.Hazard.Brighter(.5f));
            p.Mark(Box(LiftX - 28, tall - 1, 54, 1), Ramp.Hazard.NoOutline.Brighter(1));
            p.Add(Poly(0, 0, 0, -3, -13, -3).Turned(default, -1.4f * (1 - raised)).Moved(left, 0), Ramp.SteelLight.Brighter(.5f),
                relief: 0);
        }
        p.Add(Poly(right, -4, right, -8, float.Lerp(right, left, .6f), -4), BlueSteel);
        p.Add(Box(left, -4, right - left, 4), BlueSteel);
        p.Mark(Box(left, -1, right - left, 1), Enamel.Brighter(1));
        p.HazardStripes(p.Add(Chamfer(MastLeft + 1, -8, MastW - 2, 8, cut: 0, cutBelow: 2), BlueSteel.Brighter(1)), every: 4);
        return p;
    }
}
