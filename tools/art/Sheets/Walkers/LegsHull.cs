using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>The hull of the walker on legs: a round-nosed cabin held high, and the pack in a cradle behind it.</summary>
static class LegsHull
{
    /// <summary>
    /// The middle of the pilot's helmet, and the seat of the pack. The game draws the pack; after a change to its seat, run
    /// "dotnet run --project tools/art -- tables".
    /// </summary>
    public static readonly Vector2 Helmet = V(15, 55), PackSeat = V(-5, 51);

    /// <summary>Hinge of the canopy, headlamp, foot of the flagstaff, and the hook from which a lantern hangs.</summary>
    static readonly Vector2 hinge = V(8, 65), lamp = V(23, 38), flagFoot = V(-18, 60), hook = V(16, 34);

    /// <summary>Radians by which the canopy swings up.</summary>
    const float Swings = 1.75f;

    static readonly Lazy<Piece> whole = new(() => Build());

    // The cabin's outline, smaller by "less" pixels on each side; and that of its glass, larger by "more".
    static Form Shell(float less) => Pod(V(11, 51), 19.3f - less, 16.8f - less, boxy: 2.6f);
    public static Form Glass(float more) => Shell(1.3f - more).And(Pod(V(24, 54), 17 + more, 11 + more, boxy: 6));

    /// <summary>
    /// Paints the hull under way. rise: how far it has moved from its rest. swing and beat: see <see cref="LegsPose"/>.
    /// </summary>
    public static void Driven(Canvas c, Vector2 rise, float swing, int beat)
    {
        Pennant(c, flagFoot + rise, swing, beat);
        Lantern(c, hook + rise, swing);
        Manned(c, whole.Value, Glass(more: 0), Helmet, lamp, rise, beat);
    }

    /// <summary>Paints the empty hull, with its canopy open by a share.</summary>
    public static void Parked(Canvas c, float open)
    {
        Pennant(c, flagFoot, swing: 0, beat: 0);
        Lantern(c, hook, swing: 0);
        whole.Value.Put(c, relief: 0);
        if (open > 0) c.Paint(Glass(more: 1.3f).Flat(), Ramp.Steel, Relief.None);
        Cabin.Dark(c, Glass(more: 0), Helmet);
        if (open == 0) Cabin.Streaks(c, Glass(more: 0));
        else Cabin.Canopy(c, Glass(more: 1.5f), Glass(more: 0), Ramp.Ivory,
            form => form.Turned(hinge, Noise.Ease(open) * Swings));
        Headlamp(c, lamp, lit: false);
    }

    /// <summary>A new piece each time, because a wreck breaks its own.</summary>
    public static Piece Build(bool luggage = true)
    {
        var p = new Piece(-30, 26, 64, 50);
        if (luggage) Bedroll(p, V(-11, 64));
        Jet(p, V(-17, 44));
        Cradle(p, PackSeat, Ramp.Copper);
        // The cabin's underside, with three dark slots.
        p.Add(Poly(-4, 39, 25, 39, 21, 34, 14, 32, -1, 32), Ramp.SteelDark);
        for (int x = 10; x < 17; x += 3) p.Brighten(Box(x, 34, 1, 3), -1.5f);
        Cab(p);
        Badge(p, -2, 46);
        return p;
    }

    static void Bedroll(Piece p, Vector2 at)
    {
        var roll = p.AddSmooth(Pod(at, 8, 3.6f, boxy: 3.4f), Ramp.Olive.Brighter(.5f));
        foreach (int x in (int[])[-4, 3]) p.Coat(roll.And(Box(at.X + x, at.Y - 4, 2, 8)), Ramp.Hazard.Darker(.5f));
        p.Brighten(Box(at.X - 8, at.Y - 1, 3, 1), -1.5f);
    }

    static void Cab(Piece p)
    {
        var cab = Edged(p, Shell(0).And(Box(-3, 38, 40, 40)), WalkerRamps.Hull.Brighter(.5f), bevel: 1);
        // A stripe, a seam, the frame of the glass, and four rivets.
        p.Coat(cab.And(Rows(38, 40)), Ramp.Hazard.Brighter(1));
        p.Brighten(cab.And(Box(-3, 58, 9, 1)), -1);
        p.AddSmooth(Glass(more: 1.3f).Flat(), Ramp.Ivory.Brighter(.5f));
        foreach (int x in (int[])[-1, 3]) p.Brighten(Box(x, 42, 1, 1).Or(Box(x, 56, 1, 1)), 1.5f);
    }

    static void Lantern(Canvas c, Vector2 from, float swing)
    {
        var at = from + V(MathF.Round(swing), -6);
        c.Line(from, at, Ramp.Rubber.NoOutline, Tone.Base);
        c.ToneRows(at + V(-1, 1), Ramp.Copper, "332");
        c.ToneRows(at + V(-1, -2), Ramp.Amber, "232", "343", "232");
        c.Lamps.Add(new(at, Ramp.Amber[Tone.Base], Scale: .5f, Power: .8f, Halo: 8));
    }
}
