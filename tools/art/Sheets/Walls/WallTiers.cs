using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// What keeps the wastes out, 24 wide: the mark of an empty place, three tiers, and the scaffold of each. What can grow
/// has a strip left of the middle, on which the game writes the price in pips.
/// </summary>
static class WallTiers
{
    public const int Wide = 30, High = 64, Foot = Wide / 2;

    public static readonly Sheet Sheet = new("wall", Wide, High, 7, (Foot, 0), (c, frame) =>
    {
        if (frame == 0) Mark(c);
        else if (frame <= 3) Tier(c, frame);
        else Scaffold(c, frame switch { 4 => 19, 5 => 35, _ => 59 });
        if (frame == 0) c.Outline();
        else if (frame <= 3) SoftOutline(c);
    }, outlined: false);

    /// <summary>The game bites chips out of a damaged wall, but spares the darkest pixels; so its edge is a tone paler.</summary>
    static void SoftOutline(Canvas c)
    {
        var body = c.Layer();
        body.Lay(c);
        c.Outline();
        for (int i = 0; i < Wide * High; i++)
            if (body.Cell(i % Wide, i / Wide, out _) == null) c.Tone(i % Wide - Foot, i / Wide, 1);
    }

    public static void Tier(Canvas c, int tier)
    {
        if (tier == 1) Low(c);
        else if (tier == 2) Middle(c);
        else Full(c);
    }

    /// <summary>Two chains of lights, dark by day, and a lantern between them: the game lights them one after the other.</summary>
    static void Mark(Canvas c)
    {
        c.Paint(Slab(V(-13, 0), V(-11, 3), V(11, 3), V(13, 0)), Ramp.SteelDark, 0, Join.Deep);
        c.Stripes(-10, 1, 21, 1);
        foreach (int x in (int[])[-9, 6])
        {
            c.Paint(Box(x, 2, 3, 19), Ramp.Steel, 0, Join.Deep);
            for (int y = 3; y < 20; y += 3) c.Dot(x + 1, y, Ramp.Hose, 1);
        }
        c.Paint(Box(-10, 19, 20, 2), Ramp.Hazard, 0, Join.Deep);
        c.Line(V(0, 17), V(0, 19), Ramp.Hose, 2);
        c.Stamp(V(-2, 14), Ramp.SteelDark, "2222", "2002", "2002", "2222");
        Gauge(c, 15);
    }

    /// <summary>A barricade that a hero can look over.</summary>
    static void Low(Canvas c)
    {
        Plinth(c);
        c.Paint(Box(-10, 7, 21, 11), Ramp.Steel, 0, Join.Deep);
        c.Paint(Box(-2, 8, 11, 6), WallRamps.WallPanel, 0, Join.Deep);
        c.Rivets(V(-1, 12), V(7, 12), V(-9, 15), V(9, 15));
        c.Paint(Box(-12, 17, 24, 3), Ramp.Light, 0, Join.Deep);
        Gauge(c, 14);
    }

    static void Middle(Canvas c)
    {
        Plinth(c);
        c.Paint(Box(-10, 6, 21, 26), Ramp.Steel, 0, Join.Deep);
        c.Paint(Box(-2, 11, 11, 13), WallRamps.WallPanel, 0, Join.Deep);
        c.Rivets(V(-1, 22), V(7, 22), V(-1, 13), V(7, 13), V(-9, 28), V(9, 28));
        c.Paint(Box(-7, 25, 16, 3), Ramp.Ivory, 0, Join.Deep);
        c.Stripes(-10, 29, 21, 4);
        c.Paint(Box(-12, 33, 24, 3), Ramp.Light, 0, Join.Deep);
        Gauge(c, 18);
    }

    /// <summary>The same with an upper floor, and a light that tells from afar where the wall stands.</summary>
    static void Full(Canvas c)
    {
        Plinth(c);
        c.Paint(Box(-10, 6, 21, 45), Ramp.Steel, 0, Join.Deep);
        c.Paint(Box(-7, 11, 15, 15), WallRamps.WallPanel, 0, Join.Deep);
        c.Paint(Box(-7, 30, 15, 11), Ramp.Ivory, 0, Join.Deep);
        c.Rivets(V(-6, 24), V(5, 24), V(-6, 13), V(5, 13), V(-6, 39), V(5, 39), V(-6, 32), V(5, 32));
        c.Seam(V(-2, 39), V(3, 33));   // claw marks
        c.Seam(V(1, 39), V(5, 35));
        c.Paint(Box(-3, 43, 5, 5), Ramp.SteelDark, 0, Join.Soft);
        c.Stripes(-10, 48, 21, 3);
        c.Paint(Box(-12, 51, 24, 4), Ramp.Light, 0, Join.Deep);
        c.Paint(Box(-4, 55, 9, 2), Ramp.SteelDark);
        c.Paint(Box(-3, 55, 7, 4), Ramp.Cyan, 1, Join.None);
        c.Stamp(V(-2, 56), Ramp.Cyan, "444", "444");
        c.Lamps.Add(new(V(0, 57), Ramp.Cyan[Ramp.Base], .8f, .9f, 16));
    }

    static void Plinth(Canvas c) =>
        c.Paint(Slab(V(-12, 0), V(-12, 5), V(-10, 7), V(10, 7), V(12, 5), V(12, 0)), Ramp.SteelDark, 0, Join.Deep);

    /// <summary>The strip behind the pips: what is missing of a price shows dark on it, what is paid blue.</summary>
    static void Gauge(Canvas c, int high) => c.Paint(Box(-6, 4, 3, high), Ramp.Light, 0, Join.Deep);

    /// <summary>Poles, planks every eight pixels, and braces. The new tier is seen through it.</summary>
    static void Scaffold(Canvas c, int top)
    {
        var braces = c.Layer();
        for (int y = 0, way = 1; y + 8 <= top; y += 8, way = -way) braces.Line(V(-10 * way + .5f, y + .5f), V(10 * way + .5f, y + 8.5f), Ramp.Copper, 1);
        foreach (int x in (int[])[-12, 10]) c.Paint(Box(x, 0, 2, top), Ramp.Hazard, -1, Join.None);
        for (int y = 7; y < top - 2; y += 8) c.Paint(Box(-13, y, 26, 1), Ramp.Bark, 1, Join.None);
        c.Paint(Box(-13, top - 2, 26, 2), Ramp.Bark, 1, Join.None);
        c.Outline();
        c.Take(braces, (x, y) => c.Cell(x + Foot, y, out _) == null);
    }
}
