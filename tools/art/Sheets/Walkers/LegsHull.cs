using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The cabin of the walker on legs: a round teal bowl, and on it a dome of glass from the pilot's back to the nose.</summary>
static class LegsHull
{
    static readonly Vector2 head = V(3.5f, 51), hinge = V(-5, 45);

    /// <summary>By how much the hull is raised, how the lantern swings, the time for what blinks, how far the dome is open, and whether nobody is in.</summary>
    public static void Paint(Canvas c, Vector2 rise, float swing, int beat, float open = 0, bool empty = false)
    {
        Vector2 At(float x, float y) => V(x, y) + rise;
        Form Rows(float low, float high) => Box(rise.X - 40, rise.Y + low, 80, high - low);

        if (open > 0) Cabin.Inside(c, Rows(30, 90), head + rise, beat, empty);
        else Dome(c, rise, 0, empty, beat);

        Cabin.Jet(c, At(-12, 44));

        // A bowl with a dark belly and a yellow line between them.
        var bowl = Pod(At(8.5f, 43), 21, 14.2f, 2.5f).And(Rows(20, 43).Or(Box(rise.X - 20, rise.Y + 20, 16, 36)));
        c.Paint(bowl, WalkerRamps.Hull, 0, Join.Deep);
        c.Paint(bowl.And(Rows(20, 34)), Ramp.SteelDark);
        c.Paint(bowl.And(Rows(34, 36)), Ramp.Hazard, 0, Join.None);
        c.Paint(Box(rise.X + 5, rise.Y + 37, 8, 5), Ramp.Ivory);
        c.Stamp(At(7, 38), Ramp.Cloth, "2222", ".22.", "2222");
        c.Seam(At(15, 42), At(15, 36));

        if (open > 0) Dome(c, rise, open, empty, beat);

        // A headlight on the chin, a lantern that swings below it.
        c.Line(At(23, 33), At(23, 31), Ramp.Hose, 2);
        c.Light(At(23.5f + MathF.Round(swing), 29), 1.8f, Ramp.Amber, .6f, .8f);
        c.Paint(Ball(At(22, 41), 3.8f), Ramp.Steel, 0, Join.Deep);
        c.Light(At(23, 41), 2.4f, Ramp.Amber, .8f);
    }

    static Form Shell(Vector2 rise, float less) => Pod(V(12, 46) + rise, 16.8f - less, 15.4f - less, 2.2f).And(Box(rise.X - 20, rise.Y + 41 + less, 60, 40));

    static void Dome(Canvas c, Vector2 rise, float open, bool empty, int beat)
    {
        Form Swung(Form form) => form.Turned(hinge + rise, open * 1.25f);
        c.Paint(Swung(Shell(rise, 0)), Ramp.Light, 0, Join.Deep);
        if (empty) Cabin.Pane(c, Shell(rise, 1.5f), Swung);
        else Cabin.Room(c, Shell(rise, 1.5f), head + rise, beat);
        Cabin.Shine(c, Shell(rise, 1.5f), Swung);
    }
}
