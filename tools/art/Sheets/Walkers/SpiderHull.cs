using static Tarnwel.Art.Form;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>The hull of the spider: a diving bell with one great porthole, whose glass is the lid.</summary>
static class SpiderHull
{
    /// <summary>The middle of the pilot's helmet, the seat of the pack (see LegsHull), and the middle of the porthole.</summary>
    public static readonly Vector2 Helmet = V(8, 33), PackSeat = V(-5, 46), Port = V(9, 31);
    static readonly Vector2 lamp = V(14, 13), flagFoot = V(-16, 52);

    static readonly Lazy<Piece> whole = new(() => Build());

    /// <summary>The porthole's glass, larger by "more" pixels on each side.</summary>
    public static Form Glass(float more) => Ball(Port, 11.2f + more);

    /// <summary>Paints the hull under way, like <see cref="LegsHull.Driven"/>.</summary>
    public static void Driven(Canvas c, Vector2 rise, float swing, int beat)
    {
        Pennant(c, flagFoot + rise, swing, beat);
        Manned(c, whole.Value, Glass(more: 0), Helmet, lamp, rise, beat);
    }

    public static void Parked(Canvas c)
    {
        Pennant(c, flagFoot, swing: 0, beat: 0);
        whole.Value.Put(c, relief: 0);
        Cabin.Dark(c, Glass(more: 0), Helmet);
        Cabin.Streaks(c, Glass(more: 0));
        Headlamp(c, lamp, lit: false);
    }

    public static void Lid(Canvas c) => Cabin.Canopy(c, Glass(more: 1.6f), Glass(more: 0), Ramp.Copper, swung: form => form);

    /// <summary>
    /// Two rods that carry the lid, which the game moves: out of the porthole's rim, then up along the bell. They bend away
    /// from the porthole, through which the pilot climbs.
    /// </summary>
    /// <param name="way">The lid's way, from 0 for shut to 1 for open.</param>
    public static void Arm(Canvas c, float way)
    {
        // At (6, 12) from its own foot the arm holds the shut lid.
        var end = V(6, 12) + SpiderCabinData.LidAt(way);
        var elbow = Bend(default, end, end.Length() * .6f, way: -1);
        c.Paint(Capsule(default, elbow, 1.6f), Ramp.Steel.Brighter(1));
        c.Paint(Capsule(elbow, end, 1.2f), Ramp.SteelLight.Brighter(1));
        c.Paint(Ball(elbow, 2), Ramp.Hazard);
    }

    /// <summary>A new piece each time, because a wreck breaks its own.</summary>
    public static Piece Build()
    {
        var p = new Piece(-30, 4, 60, 62);
        Jet(p, V(-18, 34));
        Valve(p);
        p.Add(Pod(V(1, 16), 15, 7, boxy: 2.4f), Ramp.SteelDark.Brighter(.5f));
        var bell = p.Add(Pod(V(1.5f, 33), 21.5f, 20.5f, boxy: 2.3f).And(Rows(17, 60)), WalkerRamps.Hull.Brighter(1), relief: 2);
        p.Coat(bell.And(Rows(17, 20)), Ramp.Hazard.Brighter(1));
        Badge(p, -14, 24);
        Cradle(p, PackSeat, WalkerRamps.Hull);
        Porthole(p);
        return p;
    }

    static void Valve(Piece p)
    {
        p.Mark(Drum(7, 53, 2, 6), Ramp.Steel);
        p.Mark(Drum(4, 58, 8, 2), Ramp.Hazard.Brighter(.5f));
        p.Add(Pod(V(8, 51), 6.5f, 5, boxy: 2.4f), Ramp.Ivory.Brighter(1));
    }

    static void Porthole(Piece p)
    {
        const int Bolts = 8;
        Edged(p, Ring(Port, 14, 10.4f), Ramp.Copper.Brighter(1));
        for (int i = 0; i < Bolts; i++)
        {
            var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / Bolts);
            p.Dot(Port.X + cos * 12.6f, Port.Y + sin * 12.6f, Ramp.Ivory, Tone.High);
        }
    }
}
