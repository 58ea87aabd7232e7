namespace Tarnwel;

// Dots of light run along the mast, up if its owner would give something and down if it would take it, and glint as they arrive.
public static partial class EnergyMast
{
    /// <summary>Seconds that a dot takes along the mast.</summary>
    const float DOT_RUN = 0.5f;

    /// <summary>Seconds from one dot's start to the next one's.</summary>
    const float DOT_GAP = 0.2f;

    /// <summary>Seconds for which a dot glints at the end of its way.</summary>
    const float GLINT = 0.18f;

    /// <summary>Seconds without dots before the first one starts again.</summary>
    const float FLOW_REST = 0.6f;
    const int DOTS = 3;
    const float FLOW_CYCLE = DOT_GAP * (DOTS - 1) + DOT_RUN + GLINT + FLOW_REST;

    /// <summary>Opacity of the dots.</summary>
    const float FLOW_ALPHA = 0.55f;
    static readonly Color FLOW_WHITE = new(0.92f, 0.98f, 1);

    /// <summary>Draws the dots that run along a mast now.</summary>
    /// <param name="shown">Pixels of the mast that are out.</param>
    /// <param name="dir">1 is up, −1 is down.</param>
    /// <param name="age">Seconds for which dots have run this way.</param>
    /// <param name="layer">Sorting order of the dots' glow. The dots themselves are one in front.</param>
    public static void Flow(Painter p, Vector2 foot, float shown, int dir, float age, int layer)
    {
        if (shown < 4 || dir == 0) return;
        float begun = Maths.Repeat(age, FLOW_CYCLE);
        float start = dir > 0 ? 0 : shown - 1, end = shown - 1 - start;
        for (int k = 0; k < DOTS; k++)
        {
            float a = begun - DOT_GAP * k;
            if (a < 0) break;
            if (a < DOT_RUN) Dot(p, foot, start, end, a / DOT_RUN, layer);
            else if (a < DOT_RUN + GLINT) Glint(p, foot + new Vector2(0, MathF.Floor(end) + 0.5f), (a - DOT_RUN) / GLINT, layer);
        }
    }

    static void Dot(Painter p, Vector2 foot, float start, float end, float progress, int layer)
    {
        float alpha = Maths.Clamp01(progress / 0.15f) * FLOW_ALPHA;
        float y = foot.Y + MathF.Floor(start + (end - start) * Math.Min(progress * progress, 1));
        var color = Color.Lerp(Entity.ENERGY, FLOW_WHITE, 0.75f + 0.25f * progress);
        Cell(p, foot.X - 0.5f, y, color.WithAlpha(alpha), layer + 1);
        p.Circle(new(foot.X, y + 0.5f), 1.6f, FLOW_WHITE.WithAlpha(alpha * 0.12f), layer);
    }

    static void Glint(Painter p, Vector2 at, float progress, int layer) =>
        p.Circle(at, 2 * progress + 1.5f, FLOW_WHITE.WithAlpha((1 - progress) * (1 - progress) * FLOW_ALPHA * 0.3f), layer);

    /// <summary>
    /// Measures for how many seconds dots have run one way. Begins again when the way changes, and when nobody has asked for a
    /// while.
    /// </summary>
    public struct FlowClock
    {
        /// <summary>Seconds without a question after which the clock begins again.</summary>
        const float FORGET = 0.2f;

        /// <summary>The world's time when the dots began to run this way, and when somebody last asked.</summary>
        float since, seen;

        /// <summary>The last direction: 1 up, −1 down, 0 for no dots.</summary>
        int was;

        /// <summary>Returns the seconds for which dots have run in this direction: 1 up, −1 down, 0 for no dots.</summary>
        public float Tick(int dir)
        {
            float now = WorldTime.Now;
            if (dir != was || now - seen > FORGET) since = now;
            (was, seen) = (dir, now);
            return now - since;
        }

        /// <summary>Whether dots run, and the world's time at which they began to. Nothing asks for it so far.</summary>
        public readonly bool Running(out float from)
        {
            from = since;
            return was != 0 && WorldTime.Now - seen <= FORGET;
        }
    }
}
