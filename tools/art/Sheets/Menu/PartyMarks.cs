using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// What a party has reached, in pictures of 16 pixels: turret, air, titan, rocket, cave, eye, salt; then a life and the stained
/// rocket.
/// </summary>
static class PartyMarks
{
    const int Reached = 7;

    public static readonly Sheet
        Icons = new("stats_icons", 16, 16, Reached + 2, foot: (8, 1), Paint),
        Lines = new("stats_icons_line", 18, 18, Reached, foot: (9, 2), Trace, outlined: false);

    static void Paint(Canvas c, int frame)
    {
        switch (frame)
        {
            case 0:
                c.Paint(Slab(V(-5, 0), V(-2, 5), V(2, 5), V(5, 0)), Ramp.Steel, Join.Deep);
                c.Paint(Pod(V(-1, 8), 5, 4, boxy: 3), Ramp.Ivory + 1, Join.Deep);
                c.Paint(Box(3, 7, 4, 3), Ramp.Steel, Join.Deep);
                c.Paint(Ball(V(0, 8.5f), 2), Ramp.Cyan, Join.None);
                break;
            case 1:
                c.Paint(Ball(V(-1, 6), 6), Ramp.Glass, Join.Deep);
                c.Paint(Ball(V(5, 11), 2.2f), Ramp.Glass + 1, Join.Deep);
                c.Paint(Capsule(V(-4, 4), V(1, 8), 1, 2.4f), Ramp.Leaf + 1, Join.Soft);
                break;
            case 2:
                c.Paint(Box(-6, 0, 4, 5), Ramp.SteelDark + 1, Join.Deep);
                c.Paint(Box(2, 0, 4, 5), Ramp.SteelDark + 1, Join.Deep);
                c.Paint(Pod(V(0, 8), 6.5f, 5, boxy: 4), Ramp.Hazard, Join.Deep);
                c.Paint(Box(-3, 7, 7, 3), Ramp.Cyan, Join.None);
                break;
            case 3: Rocket(c, Ramp.Ivory, Ramp.Valve); break;
            case 4:
                c.Paint(Pod(V(0, 6), 6.5f, 6.5f, boxy: 2.4f), Ramp.Hide, Join.Deep);
                c.Paint(Slab(V(-3, 1), V(-1, 6), V(-2, 10), V(1, 12), V(1, 7), V(3, 4), V(1, 1)), Ramp.Maw, Join.None);
                break;
            case 5:
                c.Paint(Ball(V(0, 6.5f), 6.5f), Ramp.Face, Join.Deep);
                c.Paint(Ball(V(1, 6.5f), 3.6f), Ramp.Maw, Join.None);
                c.Paint(Ball(V(1.5f, 6.5f), 1.6f), Ramp.Hose - 1, Join.None);
                break;
            case 6:
                c.Paint(Slab(V(-5, 0), V(-6, 5), V(-4, 8), V(-2, 5), V(-2, 0)), Ramp.Glass + 1, Join.Deep);
                c.Paint(Slab(V(2, 0), V(2, 6), V(4, 10), V(6, 6), V(5, 0)), Ramp.Glass, Join.Deep);
                c.Paint(Slab(V(-3, 0), V(-3, 9), V(0, 13), V(3, 9), V(3, 0)), Ramp.Glass + 1, Join.Deep);
                break;
            case 7:
                var heart = Ball(V(-3, 8.5f), 3.7f).Or(Ball(V(3, 8.5f), 3.7f)).Or(Slab(V(-6.5f, 7.5f), V(0, .5f), V(6.5f, 7.5f)));
                c.Paint(heart, Ramp.Valve + 1, Join.Deep);
                break;
            default: Rocket(c, Ramp.Flesh, Ramp.Hide); break;
        }
    }

    static void Rocket(Canvas c, Ramp hull, Ramp fins)
    {
        c.Paint(Slab(V(-6, 0), V(-5, 5), V(-2, 7), V(2, 7), V(5, 5), V(6, 0), V(2, 2), V(-2, 2)), fins, Join.Deep);
        c.Paint(Pod(V(0, 7), 3.6f, 6.5f, boxy: 2.2f), hull + 1, Join.Deep);
        c.Paint(Ball(V(0, 8.5f), 1.6f), Ramp.Cyan, Join.None);
    }

    /// <summary>The outline alone, for what a party has yet to reach.</summary>
    static void Trace(Canvas c, int frame)
    {
        Canvas bare = c.Layer(), lined = c.Layer();
        Paint(bare, frame);
        Paint(lined, frame);
        lined.Outline();
        for (int i = 0; i < c.Width * c.Height; i++)
        {
            int x = i % c.Width, y = i / c.Width;
            if (bare.Cell(x, y, out _) == null && lined.Cell(x, y, out _) != null) c.Dot(x - 9, y - 2, MenuRamps.Sign, Ramp.Base);
        }
    }
}
