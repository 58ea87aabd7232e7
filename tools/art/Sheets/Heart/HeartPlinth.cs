using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The machine that carries the tree: 200 wide, its deck 28 above the ground. The game writes on it: prices and stores on the
/// two long displays, levels on the plate above the heart, the wait for the tree's oxygen along the deck's edge (Plinth.Panel).
/// </summary>
static class HeartPlinth
{
    /// <summary>Height of the deck; the game has it as Plinth.DECK.</summary>
    public const int Deck = 28;
    const int Wide = 200, High = 40;

    public static readonly Sheet
        Whole = new("plinth_whole", Wide, High, frames: 1, foot: (Wide / 2, 0), (c, _) => Paint(c)),
        Lamps = new("plinth_lamps", Wide, High, frames: 1, foot: (Wide / 2, 0), (c, _) =>
        {
            Paint(c);
            c.Repaint((_, _, ramp) => ramp.Kind == Kind.Lamp ? ramp : null);
        }, outlined: false),
        Ruin = new("plinth_ruin", Wide, High, frames: 1, foot: (Wide / 2, 0), (c, _) => HeartRuin.Paint(c)),
        Fix = new("plinth_fix", Wide, High, HeartRuin.MendFrames, foot: (Wide / 2, 0), HeartRuin.Mend);

    public static void Paint(Canvas c)
    {
        Mound(c);
        foreach (int x in (int[])[-92, -44, 24, 72])
            c.Paint(Slab(V(x, 0), V(x + 3, 6), V(x + 17, 6), V(x + 20, 0)), Ramp.Steel, Relief.Strong);
        c.Paint(Slab(V(-93, 3), V(-97, 22), V(97, 22), V(93, 3)), Ramp.SteelDark, Relief.Strong);
        Left(c);
        Right(c);
        Core(c, V(0, 9));
        Rim(c);
    }

    /// <summary>The bed of earth that the tree grows from.</summary>
    static void Mound(Canvas c)
    {
        c.Paint(Ball(V(0, Deck - 3), 52, 8).And(Box(-60, Deck - 2, 120, 12)), Ramp.Soil);
        for (int i = 0; i < 22; i++)
            c.Brighten((int)((Noise.Roll(i, 0, seed: 71) - .5f) * 84), Deck + (int)(Noise.Roll(i, 1, seed: 71) * 4),
                i % 2 * 2 - 1);
    }

    /// <summary>The left part of the front. The price is shown here, so all of its lower half is a dark display.</summary>
    static void Left(Canvas c)
    {
        c.Paint(Box(-92, 5, 24, 16), Ramp.Teal, Relief.Strong);
        for (int i = 0; i < 2; i++) c.Paint(Box(-88, 16 + i * 2, 15, 1), Ramp.Rubber.Darker(1), Relief.None);
        c.Paint(Box(-66, 5, 46, 16), Ramp.Ivory, Relief.Strong);
        c.Paint(Box(-60, 5, 4, 16), Ramp.RedCloth, Relief.None);
        c.Rivets(V(-64, 18), V(-22, 18));
        Display(c, left: -85, w: 62);
    }

    /// <summary>The right part of the front: the display of the tree's stores, two warm windows, and a valve.</summary>
    static void Right(Canvas c)
    {
        c.Paint(Box(20, 5, 46, 16), Ramp.Ivory, Relief.Strong);
        c.Rivets(V(22, 18), V(63, 18));
        foreach (int x in (int[])[29, 44])
        {
            c.Paint(Box(x, 16, 11, 4), Ramp.SteelDark);
            c.Paint(Box(x + 1, 17, 9, 2), Ramp.Amber, Relief.None);
        }
        Display(c, left: 36, w: 32);
        c.Paint(Box(68, 5, 24, 16), Ramp.Olive, Relief.Strong);
        c.Rivets(V(70, 18), V(89, 18), V(70, 7), V(89, 7));
        c.Paint(Ring(V(80, 13), 6, 3.4f), Ramp.Red, Relief.Strong);
        c.Line(V(75, 13), V(85, 13), Ramp.Red, Tone.Base);
    }

    static void Display(Canvas c, int left, int w)
    {
        c.Paint(Box(left, 8, w, 7), Ramp.SteelDark.Darker(1), Relief.Strong);
        c.Paint(Box(left + 1, 9, w - 2, 5), Ramp.Rubber.Darker(1), Relief.None);
    }

    /// <summary>The blue heart, a round window into the machine, and the plate above it.</summary>
    static void Core(Canvas c, Vector2 at)
    {
        c.Paint(Box(-18, 4, 36, 18), Ramp.Gunmetal, Relief.Strong);
        for (int side = -1; side <= 1; side += 2)
            for (int i = 0; i < 3; i++)
            {
                var pipe = Capsule(at + V(side * 17, 5 - i * 5), at + V(side * 8, 3 - i * 3), 1.2f);
                c.Paint(pipe, i == 1 ? Ramp.Copper : Ramp.Steel);
            }
        c.Paint(Ball(at, 9), Ramp.SteelLight, Relief.Strong);
        c.Paint(Ball(at, 6.6f), Ramp.Energy, Relief.None);
        c.Paint(Ball(at + V(-.5f, .5f), 3.4f), Ramp.Energy.Brighter(2), Relief.None);
        c.Paint(Box(-11, 17, 22, 5), Ramp.SteelDark, Relief.Strong);
        c.Paint(Box(-10, 18, 20, 3), Ramp.Rubber.Darker(1), Relief.None);
        c.ToneRows(V(3, 19), Ramp.Cyan, "2.3.2");   // three small lamps
    }

    /// <summary>
    /// The deck's edge: a steel plate with a dark groove, small lamps and striped ends, and the clamps that hold the glass.
    /// </summary>
    static void Rim(Canvas c)
    {
        c.Paint(Box(-99, 22, 198, 6), Ramp.SteelLight, Relief.Strong);
        c.HazardStripes(-98, 23, 13, 4);
        c.HazardStripes(85, 23, 13, 4);
        for (int x = -82; x < 82; x++) c.Dot(x, 25, Ramp.SteelDark, Tone.Outline);
        for (int x = -76; x <= 76; x += 19) c.Dot(x, 23, Ramp.Cyan, Tone.Lit);
        foreach (int x in (int[])[-91, 86]) c.Paint(Box(x, 27, 5, 4), Ramp.Steel, Relief.Strong);
    }
}
