using static Tarnwel.PixCanvas;

namespace Tarnwel;

// Paints the arms, the hook's fingers, and the light at the arms' tools. A link that must reach farther than its sleeve pushes
// out a tube.
public sealed partial class Smelter
{
    static readonly Color32 CLAW_PAD = C(90, 40, 20);

    void DrawArms(bool running)
    {
        for (int a = 0; a < ARMS; a++) TeleArm(fcv, ArmBase(a), elbows[a], arms[a]);
        if (!running) return;
        foreach (var print in pl.Prints)
            for (int a = 0; a < ARMS && Within(t, print.T0, print.T1); a++)
                if (Prints(a)) PrintGlint(arms[a], a + Beat);
        foreach (var tap in pl.Touches)
        {
            if (!Within(t, tap.T - 0.05f, tap.T + 0.3f)) continue;
            fcv.Arc(arms[tap.Arm], tap.At, tap.Arm + Beat);
            fcv.Dot(tap.At.X, tap.At.Y, WHITE);
            fcv.Dot(tap.At.X + 1, tap.At.Y, WHITE);
        }
        foreach (var sweep in pl.Sweeps)
            foreach (int a in Plan.INNER)
                if (Within(t, sweep.T0, sweep.T1 + 0.25f)) SeamGlint(arms[a].X, sweep.Piece.Bottom0, a + Beat);
    }

    void PrintGlint(Vector2 at, int beat)
    {
        fcv.Dot(at.X, at.Y, WHITE);
        if (beat % 2 == 0) return;
        fcv.Dot(at.X + (beat % 4 == 1 ? 1 : -1), at.Y, CYAN);
        fcv.Dot(at.X, at.Y + 1, LAVA[7]);
    }

    void SeamGlint(float x, float y, int beat)
    {
        fcv.Dot(x, y, WHITE);
        fcv.Dot(x, y + 1, WHITE);
        if (beat % 2 == 0) return;
        fcv.Dot(x - 1, y + 1, CYAN);
        fcv.Dot(x + 1, y, LAVA[8]);
    }

    /// <summary>Paints one of the yard's four arms.</summary>
    static void TeleArm(PixCanvas c, Vector2 mount, Vector2 elbow, Vector2 tip)
    {
        Link(c, mount, elbow, LINK, width: 3, tube: 2);
        Link(c, elbow, tip, LINK, width: 2, tube: 1);
        Wrist(c, mount, elbow, tip);
        c.Ellipse(mount.X, mount.Y - 1, 3, 2);
        c.Shade(STEEL_D, round: false);
    }

    /// <summary>Paints a finger of the hook while that has no piece of the engine.</summary>
    static void StretchArm(PixCanvas c, Vector2 mount, Vector2 tip, int side)
    {
        const float SLEEVE = 6;
        var elbow = Knuckle(mount, tip, SLEEVE, slack: 1.08f, hint: mount + new Vector2(9 * side, -6));
        Link(c, mount, elbow, SLEEVE, width: 3, tube: 2);
        Link(c, elbow, tip, SLEEVE, width: 2, tube: 1);
        Wrist(c, mount, elbow, tip);
    }

    /// <summary>Paints a finger that holds a piece of the engine.</summary>
    static void ClawArm(PixCanvas c, Vector2 mount, Vector2 tip, int side)
    {
        // Length in pixels of the sleeve, and of each of the three prongs at its end.
        const float SLEEVE = 8;
        const int NAIL = 4;

        // Radians from one prong to the next, where they begin: they bend together.
        const float SPREAD = 0.7f;
        var elbow = Knuckle(mount, tip, SLEEVE, slack: 1.06f, hint: mount + new Vector2(10 * side, 2));
        Bar(c, mount, elbow, ARM, 4);
        Link(c, elbow, tip, SLEEVE, width: 3, tube: 3);
        c.Joint(mount.X, mount.Y, 2);
        c.Joint(elbow.X, elbow.Y, 2);
        float ahead = Maths.Atan2(tip.Y - elbow.Y, tip.X - elbow.X);
        for (int prong = -1; prong <= 1; prong++)
            for (int far = 1; far <= NAIL; far++)
                Dot(c, tip + far * Maths.Direction(ahead + prong * SPREAD * (1 - far / 6f)), far == NAIL ? STEEL[3] : STEEL_D[0]);
        Dot(c, tip + 3 * Maths.Direction(ahead), CLAW_PAD);
    }

    /// <summary>Returns the place of a finger's middle joint.</summary>
    /// <param name="sleeve">Minimum length of either link in pixels.</param>
    /// <param name="slack">Least length of both links together, as a multiple of the distance; above 1 they stay bent.</param>
    /// <param name="hint">Point to which the joint bends.</param>
    static Vector2 Knuckle(Vector2 mount, Vector2 tip, float sleeve, float slack, Vector2 hint)
    {
        var (one, other) = Elbows(mount, tip, Math.Max(sleeve, slack * Vector2.Distance(mount, tip) / 2));
        return Vector2.Distance(one, hint) <= Vector2.Distance(other, hint) ? one : other;
    }

    /// <summary>Paints a link: its sleeve and, if it is longer than that, the tube that has slid out.</summary>
    /// <param name="sleeve">Length of the sleeve in pixels.</param>
    /// <param name="width">Width of the sleeve.</param>
    /// <param name="tube">Width of the tube.</param>
    static void Link(PixCanvas c, Vector2 from, Vector2 to, float sleeve, int width, int tube)
    {
        var end = Vector2.Distance(from, to) > sleeve + 0.5f ? Maths.Toward(from, to, sleeve) : to;
        Bar(c, from, end, ARM, width);
        if (end != to) Bar(c, end, to, LIGHT, tube);
    }

    /// <summary>Paints the joints at the mount and the elbow of an arm or finger, and its tool of two prongs.</summary>
    static void Wrist(PixCanvas c, Vector2 mount, Vector2 elbow, Vector2 tip)
    {
        // Radians between each prong and the arm's direction.
        const float SPREAD = 0.6f;
        c.Joint(mount.X, mount.Y, 1);
        c.Joint(elbow.X, elbow.Y, 1);
        float ahead = Maths.Atan2(tip.Y - elbow.Y, tip.X - elbow.X);
        for (int prong = -1; prong <= 1; prong += 2)
            for (int far = 1; far <= 3; far++) Dot(c, tip + far * Maths.Direction(ahead + prong * SPREAD), STEEL_D[0]);
        Dot(c, tip, AMBER);
    }

    static void Bar(PixCanvas c, Vector2 from, Vector2 to, Color32[] ramp, int width) =>
        c.Seg(from.X, from.Y, to.X, to.Y, ramp, width);

    static void Dot(PixCanvas c, Vector2 at, Color32 color) => c.Dot(at.X, at.Y, color);

    /// <summary>Paints a shaded box. chamfer: pixels by which its corners are cut off.</summary>
    static void Block(PixCanvas c, float x0, float y0, float x1, float y1, Color32[] ramp, float chamfer = 0, bool round = false)
    {
        c.Box(x0, y0, x1, y1, chamfer);
        c.Shade(ramp, round);
    }

    static void PaintOval(PixCanvas c, Vector2 at, float rx, float ry, Color32[] ramp, bool round = false)
    {
        c.Ellipse(at.X, at.Y, rx, ry);
        c.Shade(ramp, round);
    }
}
