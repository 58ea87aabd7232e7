using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The cabin of the walker on legs: a round teal bowl, and on it a dome of glass from the pilot's back to the nose.</summary>
static class LegsHull
{
    static readonly Vector2 head = V(3.5f, 51), hinge = V(-5, 45);

    /// <summary>By how much the hull is raised, how what hangs on it swings, how far the dome is open, and whether nobody is in.</summary>
    public static void Paint(Canvas c, Vector2 rise, float swing, int beat, float open = 0, bool empty = false)
    {
        Vector2 At(float x, float y) => V(x, y) + rise;
        Form Rows(float low, float high) => Box(rise.X - 40, rise.Y + low, 80, high - low);

        if (open > 0) Room(c, rise, empty, default);
        else Dome(c, rise, 0);

        // A bowl with a dark belly and a yellow line between them.
        var bowl = Pod(At(7.5f, 43), 19.5f, 13.4f, 2.8f).And(Rows(20, 44).Or(Box(rise.X - 20, rise.Y + 20, 16, 36)));
        c.Paint(bowl, Ramp.Walker.Hull, 0, Join.Deep);
        c.Paint(bowl.And(Rows(20, 34)), Ramp.SteelDark);
        c.Paint(bowl.And(Rows(34, 36)), Ramp.Hazard, 0, Join.None);
        c.Seam(At(9, 43), At(9, 36));
        c.Rivets(At(-1, 41), At(6, 41), At(12, 41));

        if (open > 0) Dome(c, rise, open);

        // A headlight on the chin, a lantern that swings below it.
        c.Paint(Ball(At(21, 40.5f), 3.6f), Ramp.Steel, 0, Join.Deep);
        c.Light(At(22, 40.5f), 2.2f, Ramp.Amber, .8f);
    }

    static Form Shell(Vector2 rise, float less) => Pod(V(10.5f, 46) + rise, 16 - less, 13.6f - less, 2.3f).And(Box(rise.X - 20, rise.Y + 42 + less, 60, 40));

    static void Dome(Canvas c, Vector2 rise, float open)
    {
        float angle = open * 1.25f;
        var at = hinge + rise;
        Form Whole(Form form) => form.Turned(at, angle);
        var glass = Shell(rise, 1.6f);
        c.Paint(Whole(Shell(rise, 0)), Ramp.Light, 0, Join.Deep);
        for (int ring = 0; ring < 4; ring++) c.Paint(Whole(glass.And(Ball(V(17, 43) + rise, 44 >> ring, 36 >> ring)).Flat()), Ramp.Walker.Pane, ring - 1, Join.None);
        if (open == 0) Room(c, rise, false, glass);
    }

    static void Room(Canvas c, Vector2 rise, bool empty, Form? room)
    {
        Vector2 At(float x, float y) => V(x, y) + rise;
        room ??= Box(rise.X - 40, rise.Y + 30, 80, 40);
        Pilot.Sit(c, room, head + rise, empty);
        c.Paint(room.And(Slab(At(12, 40), At(12, 46), At(16, 48), At(24, 40))), Ramp.SteelDark);
        c.Stamp(At(13, 45), Ramp.Amber, "3.2");
    }
}
