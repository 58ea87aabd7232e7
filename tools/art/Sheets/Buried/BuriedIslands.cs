using static Tarnwel.Art.BuriedKit;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.IslandsRamps;

namespace Tarnwel.Art;

/// <summary>
/// What the low bank of the islands shows between its turf and the water, which stands 22 pixels below the ground line.
/// </summary>
static class BuriedIslands
{
    /// <summary>Shells and stones, iron, and wood: the slate has stained them all.</summary>
    static readonly Ramp Stone = Sand.Stained(Slate), Iron = Ramp.Copper.Stained(Slate), Wood = Ramp.Bark.Stained(Slate);

    public static readonly Sheet Finds = Finds("islands",
        new(Opacity: 1, Crumbled: 0, Shells),
        new(Opacity: 1, Crumbled: 0, Log),
        new(Opacity: 1, Crumbled: 0, Mooring),
        new(Opacity: 1, Crumbled: 0, Drain),
        new(Opacity: .9f, Crumbled: 0, Mussels),
        new(Opacity: 1, Crumbled: 0, Steps),
        new(Opacity: 1, Crumbled: 0, Skiff),
        new(Opacity: 1, Crumbled: 0, Hideout),
        new(Opacity: .9f, Crumbled: 0, c => FishBones(c, V(0, -16), length: 30, Stone)),
        new(Opacity: 1, Crumbled: 0, Ferns));

    static void Shells(Canvas c)
    {
        foreach (int x in (int[])[-34, -20, 6, 21])
            c.ToneRows(V(x, -21), Stone, "..343..", ".34343.", "3434343", "2323232", ".12121.", "..111..");
    }

    /// <summary>A log that has drifted a long way.</summary>
    static void Log(Canvas c)
    {
        c.Paint(Capsule(V(-34, -20), V(30, -17), 3.6f, 2.8f), Wood.Brighter(1), Relief.Strong);
        c.Paint(Capsule(V(8, -16), V(17, -9), 1.4f, .8f), Wood.Brighter(1));
        c.Paint(Ball(V(-35, -20), 3.2f), Sand.Darker(1));
        c.Line(V(-26, -18), V(18, -16), Wood, Tone.Shadow);
    }

    /// <summary>Two iron rings to which ships were tied, and the end of a rope.</summary>
    static void Mooring(Canvas c)
    {
        c.Paint(Ring(V(0, -17), 4.6f, 2.8f), Iron, Relief.Strong);
        c.Paint(Box(-2, -13, 5, 3), Iron);
        c.Line(V(3, -20), V(34, -22), Rope, Tone.Lit, sag: 2);
        c.Paint(Ring(V(-38, -17), 4.6f, 2.8f), Iron, Relief.Strong);
        c.Paint(Box(-40, -13, 5, 3), Iron);
    }

    static void Drain(Canvas c)
    {
        c.Paint(Ball(V(0, -16), 5.4f), Stone, Relief.Strong);
        c.Paint(Ball(V(0, -16), 3.6f).Flat(), DeepSlate.Darker(2), Relief.None);
        for (int y = -24; y < -17; y++) c.Dot(y % 2 == 0 ? 0 : 1, y, Foam, Tone.Lit);
        for (int x = -3; x < 5; x++) c.Dot(x, -22, Foam, Tone.Base);
    }

    static void Mussels(Canvas c)
    {
        for (int i = 0; i < 26; i++)
        {
            float x = (Noise.Roll(i, 1, seed: 331) + Noise.Roll(i, 2, seed: 331) - 1) * 34;
            c.Paint(Pod(V(x, -21 + Noise.Roll(i, 3, seed: 331) * 6), 2, 1.5f, boxy: 2), DeepSlate.Brighter(1 + i % 2));
        }
    }

    /// <summary>Stone steps down to the water, with a post beside them.</summary>
    static void Steps(Canvas c)
    {
        for (int i = 0; i < 4; i++)
        {
            c.Paint(Box(-15 + i * 2, -11 - i * 4, 28 + i * 4, 4), Stone, Relief.Strong);
            c.Line(V(-15 + i * 2, -8 - i * 4), V(12 + i * 2, -8 - i * 4), Stone, Tone.Lit);
        }
        c.Paint(Capsule(V(-20, -22), V(-20, -3), 1.3f), Wood.Brighter(1));
    }

    /// <summary>A sunken rowing boat with one oar.</summary>
    static void Skiff(Canvas c)
    {
        c.Paint(Slab(V(-34, -12), V(-24, -24), V(22, -24), V(30, -13), V(20, -15), V(-22, -15)), Wood.Brighter(1), Relief.Strong);
        c.Line(V(-33, -13), V(-22, -16), Sand, Tone.Lit);
        c.Line(V(-22, -16), V(20, -16), Sand, Tone.Lit);
        c.Line(V(20, -16), V(29, -14), Sand, Tone.Lit);
        c.Line(V(-27, -19), V(25, -19), Wood, Tone.Shadow);
        c.Paint(Capsule(V(2, -17), V(40, -9), 1), Wood.Brighter(2));
    }

    /// <summary>A hole between stones, from which two eyes look out.</summary>
    static void Hideout(Canvas c)
    {
        c.Paint(Pod(V(0, -18), 10, 5, boxy: 2.4f).Flat(), DeepSlate.Darker(2), Relief.None);
        foreach (int x in (int[])[-3, 2]) c.ToneRows(V(x, -18), Sand, "44", "40");
        foreach (var (x, r) in ((int, float)[])[(-12, 3), (13, 3.6f), (18, 2)])
            c.Paint(Pod(V(x, -20), r * 1.6f, r, boxy: 2.6f), Slate);
    }

    static void Ferns(Canvas c)
    {
        for (int i = 0; i < 7; i++)
        {
            float x = -32 + i * 11 + Noise.Roll(i, 1, seed: 332) * 6;
            for (int k = -2; k <= 2; k++)
                c.Paint(Horn(V(x, -11), V(x + k * 2, -12), V(x + k * 3, -20 + Math.Abs(k) * 2), 1, .5f),
                    Turf.Brighter(k > 0 ? 0 : 1));
        }
    }
}
