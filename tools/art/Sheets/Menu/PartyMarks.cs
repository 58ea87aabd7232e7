using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// What a party has reached, in pictures of 14 pixels: a turret, oxygen, the titan, orbit, a destroyed cave, the dead boss (his eye)
/// and the dead boss of the desert (salt crystals). Then come a life, and the rocket that didn't pass the inspection clean.
/// The game knows the pictures by their places (StatsWindow.ACHIEVED).
/// </summary>
static class PartyMarks
{
    /// <summary>Number of pictures of what can be reached. The two after them have no outlined version.</summary>
    const int Reached = 7;

    public static readonly Sheet
        Icons = new("stats_icons", 14, 14, Reached + 2, foot: (7, 1), Paint),
        Lines = new("stats_icons_line", 16, 16, Reached, foot: (8, 2), Trace, outlined: false);

    static void Paint(Canvas c, int frame)
    {
        switch (frame)
        {
            case 0:   // a turret
                c.Paint(Slab(V(-5, 0), V(-3, 4), V(2, 4), V(4, 0)), Ramp.SteelLight, Relief.Strong);
                c.Paint(Box(2, 6, 4, 3), Ramp.SteelLight, Relief.Strong);
                c.Paint(Pod(V(-2, 7.5f), 4, 4.5f, boxy: 3), Ramp.Ivory.Brighter(1), Relief.Strong);
                c.Paint(Ball(V(-1, 7.5f), 2), Ramp.Cyan, Relief.None);
                break;
            case 1:   // oxygen
                c.Paint(Ball(V(-1, 5), 5), Ramp.Glass.Brighter(1), Relief.Strong);
                c.Paint(Ball(V(4.5f, 10.5f), 1.7f), Ramp.Glass.Brighter(1), Relief.Strong);
                c.Paint(Capsule(V(-4, 2.5f), V(.5f, 6.5f), .7f, 2.5f), Ramp.Leaf.Brighter(1), Relief.Soft);
                break;
            case 2:   // the titan
                c.Paint(Pod(V(-1, 5.5f), 5, 6, boxy: 2.6f), Ramp.Teal.Brighter(1), Relief.Strong);
                c.Paint(Box(-5, 0, 11, 3), Ramp.RedCloth, Relief.Strong);
                c.Paint(Pod(V(2, 6), 4, 4, boxy: 3), Ramp.Enamel, Relief.Strong);
                c.Paint(Box(1, 5, 4, 3), Ramp.Rubber, Relief.None);
                c.Paint(Box(3, 5, 1, 3), Ramp.Cyan, Relief.None);
                break;
            case 3: Rocket(c, Ramp.Ivory, Ramp.Red); break;
            case 4:   // a destroyed cave
                c.Paint(Slab(V(-6, 0), V(-5, 7), V(-2, 12), V(3, 11), V(5, 6), V(6, 0)), Ramp.Rock.Brighter(1), Relief.Strong);
                c.Paint(Slab(V(-3, 0), V(-3, 5), V(-1, 7), V(2, 7), V(3, 4), V(3, 0)), Ramp.Rubber.Darker(1), Relief.Strong);
                c.Paint(Box(-2, 3, 1, 2).Or(Box(1, 3, 1, 2)), Ramp.Maw, Relief.None);
                break;
            case 5:   // the dead boss's eye
                c.Paint(Ball(V(0, 6), 6), Ramp.Enamel, Relief.Strong);
                c.Paint(Ball(V(1, 6), 3.6f), Ramp.Maw, Relief.None);
                c.Paint(Ball(V(1.5f, 6), 1.6f), Ramp.Rubber.Darker(1), Relief.None);
                break;
            case 6:   // salt crystals
                c.Paint(Slab(V(-5, 0), V(-6, 5), V(-4, 8), V(-2, 4), V(-2, 0)), Ramp.Enamel, Relief.Strong);
                c.Paint(Slab(V(2, 0), V(2, 5), V(4, 9), V(6, 5), V(5, 0)), Ramp.Enamel.Darker(1), Relief.Strong);
                c.Paint(Slab(V(-3, 0), V(-3, 8), V(0, 12), V(3, 8), V(3, 0)), Ramp.Enamel, Relief.Strong);
                c.Paint(Slab(V(0, 0), V(0, 11), V(3, 8), V(3, 0)), Ramp.Glass.Brighter(1), Relief.None);
                break;
            case 7:   // a life
                var heart = Ball(V(-2.5f, 7.5f), 3.2f).Or(Ball(V(2.5f, 7.5f), 3.2f))
                    .Or(Slab(V(-5.5f, 6.5f), V(0, .5f), V(5.5f, 6.5f)));
                c.Paint(heart, Ramp.Red.Brighter(1), Relief.Strong);
                break;
            default: Rocket(c, Ramp.Flesh, Ramp.Violet); break;
        }
    }

    static void Rocket(Canvas c, Ramp hull, Ramp fins)
    {
        c.Paint(Slab(V(-6, 0), V(-5, 4), V(-2, 7), V(2, 7), V(5, 4), V(6, 0), V(2, 2), V(-2, 2)), fins, Relief.Strong);
        c.Paint(Pod(V(0, 6.5f), 3.5f, 5.7f, boxy: 2.2f), hull.Brighter(1), Relief.Strong);
        c.Paint(Ball(V(0, 8), 1.7f), Ramp.Cyan, Relief.None);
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
            if (bare.Cell(x, y, out _) == null && lined.Cell(x, y, out _) != null) c.Dot(x - 8, y - 2, MenuRamps.Sign, Tone.Base);
        }
    }
}
