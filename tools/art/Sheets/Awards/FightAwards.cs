/*
 * Paints one still icon for each achievement and lists them in a table of sheets. Each entry gives
 * Award.Icon a ground and its painters from back to front; a painter that needs more than the
 * canvas is wrapped in a lambda, and Count builds one. Icon gives every painter a layer and an
 * outline of its own, so shapes in one method share an outline, while separate painters stand out
 * from each other. Coordinates count from the icon's middle, with y upwards, and within a painter
 * later shapes cover earlier ones.
 */
using static Tarnwel.Art.Award;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>Achievements won against the creatures. Many pictures play on the title, such as the anvil.</summary>
static class FightAwards
{
    /// <summary>
    /// The order of the painters matters: the two boards are separate so that an outline parts them
    /// where they cross, and Count comes last to lie over the picture.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Icon("rift_first", Purple, Rift, c => Board(c, V(-12, -8), V(12, 4)), c => Board(c, V(-11, 5), V(12, -8))),
        Icon("cave_early", Brown, Anvil, Hammer),
        Icon("eye_boss", Purple, Eye, Dazzle),
        Icon("salt_boss", Purple, Salt, Shaker),
        Icon("kills_1000", Purple, c => Skull(c, Ramp.Ivory), Count("1K", Ramp.Enamel)),
        Icon("kills_10000", DarkRed, Horns, c => Skull(c, Gold), Count("10K", Gold)),
        Icon("all_kinds", Purple, Album),
        Icon("titan_stomp", Purple, Splash, Foot),
        Icon("red_night_first", DarkRed, c => Crescent(c, V(-7, 7), r: 7), Sunrise),
        Icon("red_nights_10", DarkRed, FullMoon, Count("10", Gold)),
        Icon("no_death", Teal, Shield),
    ];

    /// <summary>
    /// Three nested slabs, which must go from wide to narrow, or the wider ones would hide the
    /// core.
    /// </summary>
    static void Rift(Canvas c)
    {
        c.Paint(Slab(V(-15, -14), V(-13, 0), V(-9, 7), V(-6, 6), V(-2, 14), V(3, 10), V(7, 11), V(12, 1), V(15, -14)),
            Ramp.Violet.Brighter(1));
        c.Paint(Slab(V(-7, -14), V(-6, -3), V(-3, 3), V(-1, 10), V(2, 4), V(6, -1), V(7, -14)), Ramp.Maw.Darker(1),
            Relief.Strong);
        c.Paint(Slab(V(-4, -14), V(-3, -4), V(-1, 6), V(3, -3), V(4, -14)), Ramp.Maw, Relief.None);
    }

    static void Board(Canvas c, Vector2 a, Vector2 b)
    {
        c.Paint(Bar(a, b, 4.4f), Ramp.Bark.Brighter(1));
        // The nails sit a tenth of the length from either end: at (−9.6, −6.8) and (9.6, 2.8) for
        // the board from (−12, −8) to (12, 4).
        foreach (float along in new[] { .1f, .9f })
            c.Dot(a.X + (b.X - a.X) * along, a.Y + (b.Y - a.Y) * along, Ramp.Rubber, Tone.Base);
    }

    static void Anvil(Canvas c)
    {
        c.Paint(Slab(V(-8, -14), V(-3, -10), V(-3, -6), V(7, -6), V(6, -10), V(11, -14)), Ramp.Steel);
        c.Paint(Slab(V(-15, -2), V(13, -2), V(13, -6), V(8, -7), V(-8, -7)), Ramp.SteelLight, Relief.Strong);
        // Hot iron, and its sparks.
        c.Paint(Box(-7, -2, 12, 3), Ramp.WindowLight.Brighter(1), Relief.None);
        c.ToneRows(V(-14, 2), Ramp.Amber, "...4....", "...3....", "4...2...", ".3......", "..2.....", "........", "43......");
    }

    static void Hammer(Canvas c)
    {
        c.Paint(Bar(V(0, 8), V(14, 13), 3), Ramp.Bark.Brighter(1));
        // The head covers the near end of the handle. Its lowest corner is at about y 1.8, just
        // above the hot iron, which ends at y 1.
        c.Paint(Bar(V(-3, 14), V(1, 3), 7), Ramp.SteelLight.Brighter(1), Relief.Strong);
    }

    static void Eye(Canvas c)
    {
        foreach (int x in new[] { -7, 0, 7 }) c.Paint(Capsule(V(x * .6f, -6), V(x * 1.4f, -13), 3, 1.2f), Ramp.Flesh);
        c.Paint(Ball(V(0, 2), 12), Ramp.Enamel, Relief.Strong);
        // The veins start where the iris ends, 7 from the middle, and slant because their outer
        // ends are turned by a further .2.
        foreach (float turn in new[] { .2f, 1.5f, 2.9f, 4.6f })
            c.Line(V(0, 2) + 7 * Toward(turn), V(0, 2) + 11 * Toward(turn + .2f), Pink, Tone.Lit);
        c.Paint(Ball(V(0, 2), 7), Pink, Relief.Soft);
        // A cross for a pupil: the eye is dead.
        c.ToneRows(V(-4, -2), Ramp.Rubber,
            "00....00", "000..000", ".000000.", "..0000..", "..0000..", ".000000.", "000..000", "00....00");
    }

    static void Dazzle(Canvas c)
    {
        Glint(c, -12, 12);
        Glint(c, 12, 11);
    }

    static void Salt(Canvas c)
    {
        c.Paint(Slab(V(-15, -15), V(-9, -9), V(-6, -8), V(3, -15)), Ramp.Enamel.Brighter(1));
        c.Paint(Slab(V(4, -15), V(4, -10), V(7, -6), V(9, -10), V(9, -15)), Ramp.Glass.Brighter(1), Relief.Strong);
        c.Paint(Slab(V(9, -15), V(11, -10), V(14, -9), V(14, -12), V(13, -15)), Ramp.Glass.Brighter(1), Relief.Strong);
        c.ToneRows(V(-11, -7), MenuRamps.Sign, "..2..2", "....2.", ".2....", "...2..", "2....2", "..2...");
    }

    static void Shaker(Canvas c)
    {
        // Every part is drawn upright and then tipped the same way, so they stay together. The
        // cap's top at (0, 10.5) lands near (−5, −1), right above the grains in Salt.
        Form Tipped(Form upright) => upright.Turned(V(0, 0), 2.25f).Moved(3, 6);
        c.Paint(Tipped(Slab(V(-6.5f, -9), V(-4, 5), V(4, 5), V(6.5f, -9))), Ramp.Glass.Brighter(1));
        c.Paint(Tipped(Slab(V(-4.4f, -3), V(-3, 5), V(3, 5), V(4, 1))), Ramp.Enamel.Brighter(1), Relief.None);
        c.Paint(Tipped(Pod(V(0, 5), 5, 5.5f, boxy: 2.5f).And(Box(-6, 5, 12, 7))), Ramp.SteelLight.Brighter(1), Relief.Strong);
    }

    /// <summary>
    /// The lowest row is at y −5, clear of Count's bar, whose nine rows from −15 end at −7.
    /// </summary>
    static void Skull(Canvas c, Ramp bone)
    {
        c.Paint(Pod(V(0, 5.5f), 10, 8.5f, boxy: 2.4f).Or(Box(-6, -5, 12, 6)), bone.Brighter(1));
        c.ToneRows(V(-8, 1), Ramp.Rubber, "00............00", "0000........0000", "000000....000000", ".000000..000000.",
            "..0000....0000..", ".......00.......");
        // Goes on after the sockets, inside which these spots lie.
        c.ToneRows(V(-5, 3), Ramp.Maw, "32......23", "22......22");
        c.ToneRows(V(-4, -5), bone, "0.0..0.0", "0.0..0.0", "00000000");
    }

    /// <summary>
    /// The two capsules of a horn meet at the same point with the same radius, 2.4, so the taper
    /// has no step. The skull, painted later, hides the roots.
    /// </summary>
    static void Horns(Canvas c)
    {
        foreach (int side in new[] { -1, 1 })
            c.Paint(Capsule(V(side * 7, 4), V(side * 12.4f, 7), 3.4f, 2.4f)
                .Or(Capsule(V(side * 12.4f, 7), V(side * 13, 14.5f), 2.4f, .7f)), Red);
    }

    static void Album(Canvas c)
    {
        // Cover, two pages and the fold between them.
        c.Paint(Box(-15, -12, 30, 22), Ramp.RedCloth);
        c.Paint(Slab(V(-14, -9), V(-14, 12), V(-4, 12), V(0, 10), V(0, -11), V(-4, -9)), Ramp.Ivory.Brighter(2));
        // The left page mirrored, one step darker so that the two differ at the fold.
        c.Paint(Slab(V(14, -9), V(14, 12), V(4, 12), V(0, 10), V(0, -11), V(4, -9)), Ramp.Ivory.Brighter(1));
        c.Line(V(0, 9), V(0, -10), Ramp.Ivory, Tone.Shadow);
        // Four creatures, then the pink eyes of two of them.
        c.ToneRows(V(-12, 2), Ramp.Violet,
            ".1......1.", "..122221..", ".12222221.", "1222222221", "1.122221.1", "..1....1..", ".1......1.");
        c.ToneRows(V(-11, -7), Ramp.Flesh, "....1221.", ".1..2222.", ".2..1221.", ".2122.1..", "..11.....");
        c.ToneRows(V(2, 3), Ramp.Flesh, "1........1", "21.1..1.12", "2222222222", "1.122221.1", "....11....");
        c.ToneRows(V(3, -7), Ramp.Violet, "..1221..", ".122221.", ".122221.", "..1221..", ".1.11.1.", "1.1..1.1");
        c.ToneRows(V(-9, 6), Ramp.Maw, "3..3");
        c.ToneRows(V(6, -4), Ramp.Maw, "33", "22");
        // The ribbon.
        c.Paint(Slab(V(3, -10), V(3, -15), V(5, -13), V(7, -15), V(7, -10)), Gold);
    }

    /// <summary>
    /// Lies behind Foot, whose sole at y −11 dips into the puddle, which reaches up to −10.4.
    /// </summary>
    static void Splash(Canvas c)
    {
        c.Paint(Ball(V(0, -13), 14, 2.6f), Pink);
        foreach (int side in new[] { -1, 1 })
        {
            c.Paint(Capsule(V(side * 9, -12), V(side * 13.6f, -6), .8f, 1.8f), Pink);
            c.Paint(Ball(V(side * 13, 0), 1.3f), Pink.Brighter(1));
        }
    }

    static void Foot(Canvas c)
    {
        c.Paint(Drum(-6, 0, 9, 16), Ramp.Steel.Brighter(1));
        c.Paint(Slab(V(-9, 16), V(6, 16), V(5, 8), V(-2, 6), V(-8, 8)), Ramp.Hazard, Relief.Strong);
        c.Paint(Slab(V(-10, -8), V(-9, 0), V(3, 1), V(10, -4), V(11, -8)), Ramp.Hazard, Relief.Strong);
        c.Paint(Box(-11, -11, 23, 3), Ramp.Steel, Relief.Strong);
        // The joint hides the line at y 0 where the leg meets the shoe.
        c.Paint(Ball(V(-2, 0), 3.4f), Ramp.SteelLight, Relief.Strong);
        c.Paint(Ball(V(-2, 0), 1.4f), Ramp.Cyan, Relief.None);
        c.Seam(V(5, -2), V(5, -7));
    }

    /// <summary>
    /// For r 7 the ball taken away reaches 4.7 + 5.6 = 10.3 from the middle, past the edge, so the
    /// crescent is open at the upper right.
    /// </summary>
    static void Crescent(Canvas c, Vector2 at, float r) =>
        c.Paint(Ball(at, r).Less(Ball(at + V(r * .6f, r * .3f), r * .8f)).Flat(), Red.Brighter(1));

    static void Sunrise(Canvas c)
    {
        var sun = V(4, -9);
        // Six rays, from .3 to 2.8, all above the horizon because they stay below π. They begin 2
        // pixels outside the sun.
        for (float turn = .3f; turn < 3; turn += .5f)
            c.Line(sun + 10 * Toward(turn), sun + 13.5f * Toward(turn), Ramp.Amber, Tone.Base);
        c.Paint(Ball(sun, 8), Ramp.Amber, Relief.None);
        c.Paint(Box(-16, -16, 32, 6), Ramp.Steel);
        // Five battlements of 4 pixels with gaps of 3 fill the 32 exactly: 5 × 4 + 4 × 3. They
        // start a pixel below the wall's top, so no gap shows.
        for (int x = -16; x < 16; x += 7) c.Paint(Box(x, -11, 4, 3), Ramp.Steel, Relief.None);
    }

    /// <summary>
    /// Each crater lies wholly within the disc; the one nearest the edge reaches 9.6 of 11.5.
    /// Count's bar covers the moon's lower edge.
    /// </summary>
    static void FullMoon(Canvas c)
    {
        c.Paint(Ball(V(0, 3), 11.5f), Red);
        foreach (var (at, r) in new[] { (V(-4, 7), 2.8f), (V(4, 2), 3.4f), (V(-5, -1), 1.8f), (V(4, 10), 1.5f) })
            c.Paint(Ball(at, r).Flat(), Red.Darker(1), Relief.None);
    }

    static void Shield(Canvas c)
    {
        // Scaled about the icon's middle, so .8 leaves a rim of gold, 2.4 pixels wide at the upper
        // corners.
        Form Shape(float k) => Slab([.. new[] { V(-12, 11), V(0, 14.5f), V(12, 11), V(11, -3), V(6, -10), V(0, -15), V(-6, -10),
            V(-11, -3) }.Select(p => p * k)]);
        c.Paint(Shape(1), Gold);
        c.Paint(Shape(.8f), Ramp.Enamel.Brighter(1));
        // Shades the right half, cut from the same shape so that it keeps to the rim.
        c.Paint(Shape(.8f).And(Box(0, -16, 16, 32)).Flat(), Ramp.Enamel, Relief.None);
        c.Paint(Heart(V(0, 1), 6.4f), Red);
        Glint(c, -10, 11);
    }
}
