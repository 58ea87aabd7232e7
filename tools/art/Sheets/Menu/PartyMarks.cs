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
                c.Paint(Slab(V(-6, 0), V(-3, 5), V(2, 5), V(5, 0)), Ramp.Light, Join.Deep);
                c.Paint(Box(2, 7, 5, 4), Ramp.Light + .5f, Join.Deep);
                c.Paint(Pod(V(-2, 9), 5, 5, boxy: 3), Ramp.Ivory + 1.5f, Join.Deep);
                c.Paint(Ball(V(-.5f, 9), 2.5f), Ramp.Cyan, Join.None);
                break;
            case 1:
                c.Paint(Ball(V(-1, 6), 6), Ramp.Glass + 1, Join.Deep);
                c.Paint(Ball(V(5, 12), 2), Ramp.Glass + 1.5f, Join.Deep);
                c.Paint(Capsule(V(-4.5f, 3), V(.5f, 7.5f), .8f, 3), Ramp.Leaf + 1.5f, Join.Soft);
                break;
            case 2:
                c.Paint(Pod(V(-1, 6), 6.5f, 6.5f, boxy: 2.6f), Ramp.Teal + 1, Join.Deep);
                c.Paint(Box(-5, 0, 12, 4), Ramp.Cloth + .5f, Join.Deep);
                c.Paint(Pod(V(2, 7), 5, 4.5f, boxy: 3), Ramp.Face, Join.Deep);
                c.Paint(Box(1, 6, 5, 3), Ramp.Hose, Join.None);
                c.Paint(Box(3, 6, 2, 3), Ramp.Cyan, Join.None);
                break;
            case 3: Rocket(c, Ramp.Ivory, Ramp.Valve); break;
            case 4:
                c.Paint(Slab(V(-7, 0), V(-6, 8), V(-2, 13), V(3, 12), V(6, 7), V(7, 0)), Ramp.Rock + 1, Join.Deep);
                c.Paint(Slab(V(-4, 0), V(-4, 5), V(-1, 8), V(2, 8), V(4, 4), V(4, 0)), Ramp.Hose - 1, Join.Deep);
                c.Paint(Box(-2, 3, 2, 2).Or(Box(1, 3, 2, 2)), Ramp.Maw, Join.None);
                break;
            case 5:
                c.Paint(Ball(V(0, 6.5f), 6.5f), Ramp.Face, Join.Deep);
                c.Paint(Ball(V(1, 6.5f), 4), Ramp.Maw, Join.None);
                c.Paint(Ball(V(1.5f, 6.5f), 1.8f), Ramp.Hose - 1, Join.None);
                break;
            case 6:
                c.Paint(Slab(V(-6, 0), V(-7, 6), V(-4, 9), V(-2, 5), V(-2, 0)), Ramp.Face - .5f, Join.Deep);
                c.Paint(Slab(V(2, 0), V(2, 6), V(5, 10), V(7, 6), V(6, 0)), Ramp.Face - 1, Join.Deep);
                c.Paint(Slab(V(-3, 0), V(-3, 10), V(0, 14), V(3, 10), V(3, 0)), Ramp.Face, Join.Deep);
                c.Paint(Slab(V(0, 0), V(0, 12), V(3, 10), V(3, 0)), Ramp.Glass + 1.5f, Join.None);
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
        c.Paint(Slab(V(-7, 0), V(-6, 5), V(-2, 8), V(2, 8), V(6, 5), V(7, 0), V(2, 2), V(-2, 2)), fins + .5f, Join.Deep);
        c.Paint(Pod(V(0, 7.5f), 4, 6.5f, boxy: 2.2f), hull + 1.5f, Join.Deep);
        c.Paint(Ball(V(0, 9), 2), Ramp.Cyan, Join.None);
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
