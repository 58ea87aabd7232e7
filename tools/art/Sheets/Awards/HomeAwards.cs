/*
 * Turns small painter methods into icon sheets: each entry gives Icon a name, a colour and its
 * painters, listed from back to front. The painters share only the canvas, so what a later call
 * paints covers what lies below it, and the order of calls decides what is seen. Coordinates run
 * from the middle of the picture, with y pointing up. ToneRows sets single pixels from a lower
 * left corner, its first string being the top row, and a dot leaves the pixel below as it was.
 */
using static Tarnwel.Art.Award;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>Pictures of the achievements for the base, its machines, finds, pets and partners.</summary>
static class HomeAwards
{
    /// <summary>
    /// Painters that need more than the canvas are wrapped in lambdas which fix their colour or
    /// place. The three planks go down by 7 while each is 12 high, so every plank covers the lowest
    /// 5 rows of the one behind: the first has its chips from y 5 to 10, and the second ends at 5,
    /// so the chips stay in view.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Icon("oxygen_first", Green, Sprout, Bubbles),
        Icon("kilogram", Teal, Weight),
        Icon("titan_first", Teal, Titan),
        Icon("colossus", Brown, Colossus),
        Icon("turret_first", Teal, Turret),
        Icon("robots_50", Teal, c => Robot(c, Ramp.SteelLight), Count("50", Ramp.Enamel)),
        Icon("robots_100", Brown, c => Robot(c, Gold), Count("100", Gold)),
        Icon("all_planks", Teal, c => Plank(c, V(-2, 6)), c => Plank(c, V(0, -1)), c => Plank(c, V(2, -8))),
        Icon("first_pet", Green, Pet, c => c.Paint(Heart(V(10, 11), 4.4f), Pink.Brighter(1))),
        Icon("save_partner", Teal, c => Helmet(c, V(0, 0), 7.4f, Pink), LifeBelt),
    ];

    static void Sprout(Canvas c)
    {
        c.Paint(Ball(V(-2, -17), 13, 6), Ramp.Soil.Brighter(1));
        c.Paint(Capsule(V(-2, -12), V(-3, -1), 1.4f), Ramp.Leaf.Brighter(1));
        // Each leaf is built at the origin, so that it turns about its own middle before it moves
        // into place. The turn of -.6 brings this leaf's right end to about (-3.5, -2.4), where it
        // meets the stem; the other leaf's left end meets it near (-2, -6.3).
        c.Paint(Ball(V(0, 0), 6, 3).Turned(V(0, 0), -.6f).Moved(-8.5f, 1), Ramp.Leaf.Brighter(1));
        c.Paint(Ball(V(0, 0), 6, 3).Turned(V(0, 0), .4f).Moved(3.5f, -4), Ramp.Leaf.Brighter(1));
    }

    static void Bubbles(Canvas c)
    {
        c.Paint(Ball(V(7, 8), 7.2f), Ramp.Glass.Brighter(1));
        c.Paint(Ball(V(-5, 10), 2.6f), Ramp.Glass.Brighter(1));
        c.Paint(Ball(V(12, -4), 1.8f), Ramp.Glass.Brighter(1));
        // O₂ in the large bubble.
        c.ToneRows(V(2, 4), Ramp.Glass,
            ".000......", "00.00.....", "00.00.....", "00.00.00..", "00.00...0.", ".000...0..", "......000.");
    }

    static void Weight(Canvas c)
    {
        // The ring reaches down to y 3.4 and the body up to 6. Painting the body second hides the
        // ring's lower part, which leaves a handle.
        c.Paint(Ring(V(0, 9), 5.6f, 2.8f), Ramp.SteelLight.Brighter(1));
        c.Paint(Slab(V(-14, -13), V(-9, 6), V(9, 6), V(14, -13)), Ramp.Steel.Brighter(1), Relief.Strong);
        c.Paint(Slab(V(-11, -10), V(-7.5f, 3), V(7.5f, 3), V(11, -10)).Flat(), Ramp.Energy.Darker(1), Relief.Soft);
        // "1 кг", one kilogram.
        c.ToneRows(V(-7, -8), Ramp.Energy,
            ".44...........", "444...........", ".44...........", ".44..4..4.4444", ".44..4.4..4...", ".44..44...4...",
            ".44..4.4..4...", "4444.4..4.4...");
    }

    static void Titan(Canvas c)
    {
        // Legs, feet, arms and fists; then the hull, the shoulders, the cabin's window and a grille.
        foreach (int side in new[] { -1, 1 })
        {
            // Drum and Box take their left edge, so half the width is subtracted from the mirrored
            // middle: 5 - 2.5 and -5 - 2.5 give legs from 2.5 to 7.5 and from -7.5 to -2.5.
            // Whoever changes a width must change this offset too.
            c.Paint(Drum(side * 5 - 2.5f, -13, 5, 10), Ramp.Steel.Brighter(1));
            c.Paint(Box(side * 6 - 4, -15, 8, 4), Ramp.Hazard, Relief.Strong);
            c.Paint(Drum(side * 12 - 2, -4, 4, 10), Ramp.Steel.Brighter(1));
            c.Paint(Pod(V(side * 12, -4), 3, 3, boxy: 3), Ramp.SteelLight, Relief.Strong);
        }
        c.Paint(Slab(V(-5, -5), V(-9, 4), V(-7, 13), V(7, 13), V(9, 4), V(5, -5)), Ramp.Hazard, Relief.Strong);
        // A second loop, because the shoulders must cover both the hull and the arms' upper ends,
        // which reach y 6.
        foreach (int side in new[] { -1, 1 })
            c.Paint(Pod(V(side * 11, 8), 4, 4.4f, boxy: 3), Ramp.Hazard.Brighter(1), Relief.Strong);
        c.Paint(Pod(V(0, 7), 5, 3.6f, boxy: 3).Flat(), Ramp.Cyan.Darker(1), Relief.Strong);
        c.Paint(Ball(V(0, 6), 2.2f), Ramp.Enamel.Brighter(1), Relief.None);
        c.ToneRows(V(-3, -2), Ramp.Rubber, "111111", "......", "111111");
    }

    static void Colossus(Canvas c)
    {
        // Two chimneys, the body and a face like a skull; then shoulders, eyes and nostrils, and a ball of energy.
        foreach (int side in new[] { -1, 1 })
        {
            c.Paint(Drum(side * 11 - 2, 2, 4, 13), Ramp.SteelLight);
            c.Paint(Box(side * 11 - 3, 12, 6, 3), Ramp.Steel, Relief.Strong);
        }
        c.Paint(Slab(V(-9, -16), V(-11, 0), V(11, 0), V(9, -16)), Ramp.Steel, Relief.Strong);
        c.Paint(Slab(V(-4, -3), V(-7, 3), V(-6, 9), V(0, 12), V(6, 9), V(7, 3), V(4, -3)), Ramp.Ivory.Brighter(1), Relief.Strong);
        foreach (int side in new[] { -1, 1 })
        {
            c.Paint(Slab(V(side * 7, -8), V(side * 8, 1), V(side * 16, 4), V(side * 16, -10)), Ramp.Teal.Brighter(1),
                Relief.Strong);
            // The inner corners lie at x 1 and -1, which keeps a bridge 2 pixels wide between the
            // eyes.
            c.Paint(Slab(V(side, 3), V(side, 5), V(side * 5.5f, 7.5f), V(side * 5, 3)).Flat(), Ramp.Cyan.Darker(1), Relief.Soft);
        }
        c.ToneRows(V(-2, -2), Ramp.Rubber, "1..1", "1..1");
        c.Paint(Ball(V(0, -10), 4.2f), Ramp.Energy, Relief.Strong);
    }

    /// <summary>A turret's orb, which is a large eye with a gun, on its stand.</summary>
    static void Turret(Canvas c)
    {
        c.Paint(Drum(-6, -11, 6, 9), Ramp.Steel.Brighter(1));
        c.Paint(Slab(V(-13, -15), V(-9, -9), V(3, -9), V(7, -15)), Ramp.Teal.Brighter(1), Relief.Strong);
        c.Paint(Bar(V(2, 5), V(13, 9), 4.4f), Ramp.SteelLight, Relief.Strong);
        // The muzzle's two points lie on the barrel's axis drawn further: at x 11 that axis is at
        // about 8.3, at 14.4 about 9.5. If the barrel is tilted, these must follow.
        c.Paint(Bar(V(11, 8.3f), V(14.4f, 9.5f), 6.4f), Ramp.Steel, Relief.Strong);
        // Painted after the gun, so that the orb, which reaches x 6.6, hides the barrel's rear end
        // at x 2.
        c.Paint(Ball(V(-3, 4), 9.6f), Ramp.Ivory.Brighter(1), Relief.Strong);
        c.Paint(Ball(V(-2, 4), 5.8f), Ramp.SteelDark, Relief.Soft);
        c.Paint(Ball(V(-2, 4), 4.2f), Ramp.Cyan.Darker(1), Relief.None);
        // Two by four pixels from (-3, 2) put the pupil's middle at (-2, 4), the centre of both
        // circles of the eye.
        c.ToneRows(V(-3, 2), Ramp.Rubber, "00", "00", "00", "00");
        c.Dot(-5, 6, Ramp.Cyan, Tone.High);
    }

    /// <summary>
    /// Only the shell and the mouth take the given ramp, so one drawing serves for both robot
    /// icons; the face and the fittings keep their colours.
    /// </summary>
    static void Robot(Canvas c, Ramp shell)
    {
        c.Paint(Box(-1, 9, 2, 4), Ramp.Steel.Brighter(1));
        c.Paint(Ball(V(0, 13), 2), Red.Brighter(1));
        // The box is 26 wide and the shell painted over it 21, so 2.5 pixels stick out on either
        // side as ears.
        c.Paint(Box(-13, -1, 26, 6), Ramp.Steel.Brighter(1));
        c.Paint(Pod(V(0, 2), 10.5f, 8.4f, boxy: 4), shell.Brighter(1), Relief.Strong);
        c.Paint(Pod(V(0, 3), 8, 4, boxy: 4).Flat(), Ramp.Rubber.Darker(1), Relief.None);
        c.ToneRows(V(-5, 1), Ramp.Cyan, "433....433", "333....333", "333....333", "222....222");
        c.ToneRows(V(-3, -4), shell, "0.00.0", "0.00.0");
    }

    /// <summary>A memory plank, drawn as a circuit board with chips and gold contacts.</summary>
    static void Plank(Canvas c, Vector2 at)
    {
        c.Paint(Box(at.X - 12, at.Y - 6, 24, 12), Ramp.Leaf);
        // Four chips, at x -10, -5, 0 and 5. Each is 4 wide with a gap of 1, and the extra .5
        // centres the row, from -9.5 to 9.5, on the board.
        for (int x = -10; x < 10; x += 5) c.Paint(Box(at.X + x + .5f, at.Y - 1, 4, 5), Ramp.Rubber, Relief.None);
        c.ToneRows(at + V(-11, -6), Gold, "4.4.4.4.4.4..4.4.4.4.4", "3.3.3.3.3.3..3.3.3.3.3", "2.2.2.2.2.2..2.2.2.2.2");
    }

    /// <summary>A robot cat.</summary>
    static void Pet(Canvas c)
    {
        c.Paint(Capsule(V(6, -9), V(13, -3), 1.2f), Ramp.Steel.Brighter(1));
        c.Paint(Ball(V(13, -2), 2), Orange.Brighter(1));
        c.Paint(Pod(V(-1, -9), 8, 5.4f, boxy: 2.6f), Orange, Relief.Strong);
        // The head's middle is at x -3, not 0, hence the -3 after each mirrored value: the ears'
        // tips come to 6 and -12. The body has its own middle at -1.
        foreach (int side in new[] { -1, 1 })
        {
            c.Paint(Slab(V(side * 2 - 3, 7), V(side * 9 - 3, 13), V(side * 9.4f - 3, 3)), Orange.Brighter(1));
            c.Paint(Pod(V(side * 4 - 3, -13), 2.8f, 2, boxy: 3), Ramp.Ivory.Brighter(1), Relief.Strong);
        }
        c.Paint(Pod(V(-3, 1), 10, 7.4f, boxy: 2.8f), Ramp.Ivory.Brighter(1), Relief.Strong);
        c.Paint(Pod(V(-3, 1), 7.6f, 4.6f, boxy: 3).Flat(), Ramp.Rubber.Darker(1), Relief.None);
        c.ToneRows(V(-9, -2), Ramp.Cyan, ".33......33.", "3..3....3..3", "............", "....2..2....", ".....22.....");
    }

    static void LifeBelt(Canvas c)
    {
        // The hole's radius of 8.4 leaves the partner's helmet, painted before, in view.
        var ring = Ring(V(0, 0), 14.4f, 8.4f);
        c.Paint(ring, Red.Brighter(1));
        // Each bar runs diagonally through the middle and crosses the belt twice, so two bars give
        // four bands. And keeps the paint on the belt and out of the hole.
        foreach (int side in new[] { -1, 1 })
            c.Paint(ring.And(Bar(V(-16, -16 * side), V(16, 16 * side), 7)), Ramp.Enamel.Brighter(1), Relief.None);
    }
}
