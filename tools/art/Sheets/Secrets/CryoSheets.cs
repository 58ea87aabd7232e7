using static Tarnwel.Art.ChestSheets;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.Timing;
using static Tarnwel.PlankCryoKit;

namespace Tarnwel.Art;

/// <summary>
/// A capsule with a memory plank comes up through a hatch in the floor, white with frost. It thaws from the top and lowers its
/// glass.
/// </summary>
static class CryoSheets
{
    /// <summary>Height in pixels of the glass around the plank.</summary>
    const int TubeHigh = 25;

    /// <summary>Frames in which the empty capsule shuts its glass and sinks a third of its height, where it stays.</summary>
    const int SpentFrames = 36;

    /// <summary>Height of the plank's lower end when the capsule is up.</summary>
    static int RaisedPlankY => PlankBottom[^1];

    static readonly Ramp Mist = new(0xC4ECF8, 0xC4ECF8, 0xE4F8FF, 0xFFFFFF) { Opacity = .3f };

    public static readonly Sheet
        Rising = new("plank_cryo", 56, 72, PlankBottom.Length, foot: (28, 0), (c, f) =>
        {
            var lamp = f < THAW ? ColdLight : f < OPEN ? Ramp.Amber : Ramp.Green;
            Capsule(c, PlankBottom[f], 1 - Eased(f, THAW, OPEN - 3), Eased(f, OPEN, PlankBottom.Length - 2), lamp);
            Hatch(c, Eased(f, HATCH, RISE - 2), lit: true);
            if (f is > HATCH and < THAW) Vapour(c, (f - HATCH) / (float)(THAW - HATCH), y: 4);
            if (f > OPEN) Vapour(c, (f - OPEN) / (PlankBottom.Length - 1f - OPEN), RaisedPlankY - 2);
        }),
        Spent = new("plank_cryo_spent", 56, 72, SpentFrames, foot: (28, 0), (c, f) =>
        {
            int plankAt = (int)(RaisedPlankY - 20 * Eased(f, 12, SpentFrames - 1));
            Capsule(c, plankAt, frost: 0, open: 1 - Eased(f, 0, 12), f < 8 ? Ramp.Green : BlackTile);
            Hatch(c, open: 1, lit: false);
        });

    /// <param name="plankAt">Height of the plank's lower end.</param>
    /// <param name="frost">Share of the glass that is still white. The ramp Frost is something else: the colour of metal.</param>
    /// <param name="open">How far the glass has sunk, from 0 to 1.</param>
    /// <param name="lamp">Colour of the three lamps; BlackTile while the capsule is off.</param>
    static void Capsule(Canvas c, int plankAt, float frost, float open, Ramp lamp)
    {
        var layer = c.Layer();
        var p = new Piece(-16, -34, 32, 68, seed: 4);
        // Two rods, the stem, the base with a stripe and its lamps, the glass's lower rim with a light, the lid, and the frost.
        foreach (int x in (int[])[-13, 11]) p.Add(Drum(x, -3, 2, TubeHigh + 3), Ramp.SteelLight, relief: 0);
        p.Ribs(p.Add(Drum(-9, -34, 18, 16), Frost.Brighter(.5f)), every: 3, lying: true);
        p.Add(Drum(-12, -20, 24, 14), Hull.Brighter(1), relief: 2);
        p.Coat(Box(-12, -19, 24, 2), RedPaint.Darker(.5f));
        p.Recess(Box(-6, -14, 12, 5), BlackTile.Darker(1), deep: 1);
        for (int i = 0; i < 3; i++) p.Mark(Box(-5 + i * 4, -13, 2, 2), lamp.Brighter(.5f));
        p.Add(Drum(-14, -7, 28, 5), Frost.Brighter(1), relief: 2);
        p.Mark(Drum(-6, -2, 12, 2), (lamp == BlackTile ? BlackTile : ColdLight).Brighter(1));
        p.Add(Ball(V(0, TubeHigh), 12, 7).Only(q => q.Y > TubeHigh), Hull.Brighter(1), relief: 0);
        p.Add(Drum(-14, TubeHigh - 2, 28, 3), Frost.Brighter(1));
        SetTones(p, Box(-11, -2, 22, TubeHigh).Only(q => q.Y + 2 < frost * (TubeHigh + 9) - 9 * Noise.At(q.X * .45f)), ColdLight,
            (q, _) => 3.4f - MathF.Abs(q.X + 3) / 9 + (Noise.At((q.X + q.Y) * .5f, (q.X - q.Y) * .15f) > .6f ? .6f : 0));
        p.Put(layer, V(0, plankAt));
        if (open < .97f) ClearGlass(layer, Box(-11, plankAt - 2, 22, TubeHigh * (1 - open)), at => at.X is > -8 and < -6);
        c.Take(layer, (_, y) => y >= 0);
    }

    static void Hatch(Canvas c, float open, bool lit)
    {
        foreach (int side in (int[])[-1, 1])
            c.Paint(Poly(0, 4, 0, 8, side * 12, 7, side * 16, 4).Turned(V(side * 16, 4), -side * 1.75f * open),
                Hull.Brighter(1), Relief.Strong);
        c.Paint(Chamfer(-19, 0, 38, 5, cut: 2), Frost.Brighter(1), Relief.Strong);
        c.HazardStripes(-14, 1, 28, 3);
        foreach (int x in (int[])[-17, 15]) c.ToneRows(V(x, 1), lit ? ColdLight : BlackTile, "43", "33");
    }

    /// <summary>Cold air rolls out to both sides and thins.</summary>
    static void Vapour(Canvas c, float age, float y)
    {
        for (int i = 0; i < 10; i++)
        {
            float side = i % 2 * 2 - 1, r = MathF.Sin(age * MathF.PI) * (1.5f + 2.5f * Noise.Roll(i, 1));
            var at = V(side * (9 + age * (5 + 10 * Noise.Roll(i))), y + age * (Noise.Roll(i, 2) * 16 - 4));
            if (r > .8f) c.Paint(Ball(at, r + 2, r * .8f).Flat(), Mist, Relief.None);
        }
    }
}
