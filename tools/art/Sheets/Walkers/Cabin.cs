using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>What is seen through the glass of a walker, and the glass. All is placed from the middle of the pilot's helmet.</summary>
static class Cabin
{
    /// <summary>A warm room, brightest at the controls.</summary>
    public static void Room(Canvas c, Form glass, Vector2 head, int beat, bool empty = false)
    {
        for (int ring = 0; ring < 4; ring++) c.Paint(glass.And(Ball(head + V(11, -4), 48 >> ring, 44 >> ring)).Flat(), Ramp.Cabin, ring - 1, Join.None);
        Inside(c, glass, head, beat, empty);
    }

    /// <summary>Seat and controls, and the pilot's trunk and arm.</summary>
    public static void Inside(Canvas c, Form glass, Vector2 head, int beat, bool empty)
    {
        c.Paint(glass.And(Capsule(head + V(-6, -11), head + V(-7, -1), 2.2f)), Ramp.Bark);
        c.Paint(glass.And(Slab(head + V(8, -13), head + V(8.5f, -6), head + V(12.5f, -4), head + V(19, -13))), Ramp.SteelDark);
        c.Stamp(head + V(9.5f, -7), Ramp.Green, (beat & 2) == 0 ? "3.2" : "2.4");
        if (empty) return;
        c.Paint(glass.And(Capsule(head + V(-.5f, -12), head + V(-.5f, -6), 4.6f, 3.8f)), Ramp.Cloth, 0, Join.None);
        c.Paint(glass.And(Capsule(head + V(1, -8), head + V(8, -7), 1.3f)), Ramp.Cloth, 1);
    }

    /// <summary>Glass with nobody behind it: it only mirrors the sky, in two slanting streaks.</summary>
    public static void Pane(Canvas c, Form glass, Func<Form, Form>? swung = null)
    {
        swung ??= f => f;
        c.Paint(swung(glass.Flat()), WalkerRamps.Pane, 0, Join.None);
        var at = (glass.Min + glass.Max) / 2;
        foreach (var (x, wide) in ((int, int)[])[(-8, 5), (0, 2)])
            c.Paint(swung(glass.And(Slab(at + V(x - 12, -20), at + V(x + 12, 20), at + V(x + wide + 12, 20), at + V(x + wide - 12, -20)))), WalkerRamps.Pane, 1, Join.None);
    }

    /// <summary>What the glass mirrors of the sky: a broad band above the nose. The game gives it the colour of the seat.</summary>
    public static void Shine(Canvas c, Form glass, Func<Form, Form>? swung = null)
    {
        void Band(float from, float to, int shift) =>
            c.Paint((swung ?? (f => f))(glass.Moved(-from, -from).And(glass).Less(glass.Moved(-to, -to)).Flat()), WalkerRamps.Pane, shift, Join.None);
        Band(0, 4.2f, 0);
        Band(1, 2.9f, 1);
        Band(1.4f, 2, 2);
    }

    /// <summary>The mouth of a jet, which points back.</summary>
    public static void Jet(Canvas c, Vector2 at)
    {
        c.Paint(Slab(at + V(-5, -4), at + V(-5, 4), at + V(1, 2.5f), at + V(1, -2.5f)), Ramp.Steel, 0, Join.Deep);
        c.Paint(Box(at.X - 6, at.Y - 4, 2, 8), Ramp.Copper);
    }
}
