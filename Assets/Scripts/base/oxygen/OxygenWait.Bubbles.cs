namespace Tarnwel;

// Bubbles rise from the bottom of the dome and pop on the way or under the glass.
public partial class OxygenWait
{
    /// <summary>Maximum number of bubbles that rise at a time, and of those that pop.</summary>
    const int BUBBLES = 96, POPS = 32;

    /// <summary>Maximum number of bubbles that begin in one frame.</summary>
    const int MOST_AT_ONCE = 16;

    /// <summary>Bubbles per second that the surge at the beginning of a wait adds at its height.</summary>
    const float KICK_BUBBLES = 7;

    /// <summary>Seconds in which a new bubble appears.</summary>
    const float BUBBLE_IN = 0.15f;

    /// <summary>
    /// Pixels per second at which a bubble starts, and by which it gets faster in each second. Both double towards the release.
    /// </summary>
    const float RISE_V = 11, RISE_A = 18;

    /// <summary>Minimum pixels between a bubble and the glass.</summary>
    const float GLASS_GAP = 4;

    /// <summary>Pixels from the dome's foot to the lowest pop, and from the highest one to the dome's top.</summary>
    const float LOWEST_POP = 12, POP_BELOW_TOP = 22;

    /// <summary>Share of the bubbles that rise in front of the tree.</summary>
    const float FRONT_SHARE = 0.3f;

    /// <summary>Seconds of a pop's ring, and of its splashes.</summary>
    const float POP_RING = 0.16f, POP_LIFE = 0.42f;

    /// <summary>Pixels per second squared by which splashes fall.</summary>
    const float SPLASH_FALL = 70;

    struct Bubble
    {
        public bool Live;

        /// <summary>Whether the bubble rises in front of the tree.</summary>
        public bool Front;

        /// <summary>Place, seen from the dome's foot, and the height at which it pops.</summary>
        public float X, Y, Top;

        /// <summary>Speed and acceleration upwards.</summary>
        public float V, A;

        /// <summary>Pixels by which the bubble sways, and how fast, in radians per second; and the phase of that.</summary>
        public float Sway, Wob, Phase;
        public float Age;

        /// <summary>Width in pixels, 1 to 3. Higher up, a bubble is drawn one pixel wider, but never wider than 3.</summary>
        public int Size;
    }

    /// <summary>A bubble that has popped: a ring, and a splash to either side.</summary>
    struct Burst
    {
        public bool Live, Front;
        public Vector2 At;

        /// <summary>Speeds of the splashes.</summary>
        public Vector2 Left, Right;
        public float Age;
        public int Size;
    }

    readonly Bubble[] bubbles = new Bubble[BUBBLES];
    readonly Burst[] bursts = new Burst[POPS];

    /// <summary>Number of bubbles, with a fraction, that are still to appear.</summary>
    float spawn;

    /// <summary>Stops everything at once, so that the next wait begins afresh.</summary>
    void Settle()
    {
        Array.Clear(bubbles);
        Array.Clear(bursts);
        StopValves();
        spawn = joltT = 0;
        joltAgain = -1;
        Jolt = default;
    }

    /// <param name="heat">0 long before the oxygen's release, 1 right at it.</param>
    /// <param name="swell">Strength of the surge with which a wait begins, 0 to 1.</param>
    void Boil(bool waiting, float heat, float swell, float dt)
    {
        float few = Math.Max(0, Cfg.oxyBoilFrom), many = Math.Max(0, Cfg.oxyBoilTo);
        spawn = waiting ? spawn + (KICK_BUBBLES * swell + Ease.Smooth(show) * (few + heat * (many - few))) * dt : 0;
        for (int i = 0; i < MOST_AT_ONCE && spawn >= 1; i++, spawn--) Spawn(heat);
        spawn = Math.Min(spawn, 1);
        foreach (ref var bubble in bubbles.AsSpan())
            if (bubble.Live) Rise(ref bubble, dt);
        foreach (ref var burst in bursts.AsSpan())
            if (burst.Live) Splash(ref burst, dt);
    }

    void Spawn(float heat)
    {
        int slot = Array.FindIndex(bubbles, static b => !b.Live);
        if (slot < 0) return;
        float x = (halfWidth - 8) * Vary(-1, 1);
        int size = Math.Clamp((int)(SharedRandom.Value * (1.9f * heat + 1.6f)) + 1, 1, 3);
        float climb = Math.Min(TopAt(x) - GLASS_GAP - size, height - POP_BELOW_TOP);
        // Share of the way up at which the bubble pops. The nearer the release, the more of them get to the top.
        float part = SharedRandom.Chance(0.35f * heat + 0.35f) ? 1 : Vary(0.3f, 0.9f);
        bubbles[slot] = new()
        {
            Live = true, X = x, Size = size, Top = Math.Max(LOWEST_POP, climb * part), Y = Vary(2, 5),
            V = Vary(0.7f, 1.3f) * RISE_V * (1 + heat), A = Vary(0.7f, 1.3f) * RISE_A * (1 + heat),
            Sway = Vary(0.5f, 1.6f), Wob = Vary(4, 9), Phase = Vary(0, 2 * Maths.PI),
            Front = SharedRandom.Chance(FRONT_SHARE),
        };
    }

    void Rise(ref Bubble b, float dt)
    {
        b.Age += dt;
        b.Y += (b.V + b.A * dt) * dt;
        b.V += b.A * dt;
        int size = b.Y > 0.6f * b.Top ? Math.Min(b.Size + 1, 3) : b.Size;
        float room = Math.Max(0, HalfAt(b.Y) - GLASS_GAP - size);
        float x = Math.Clamp(b.X + b.Sway * Maths.Sin(b.Age * b.Wob + b.Phase), -room, room);
        if (b.Y >= b.Top)
        {
            b.Live = false;
            Pop(new(x, b.Y), size, b.Front);
            return;
        }
        float alpha = Maths.Clamp01(b.Age / BUBBLE_IN) * opacity * (b.Front ? 0.9f : 0.75f);
        if (alpha > 0.02f) PixelRing.Bubble(foot + new Vector2(x, b.Y), size, SKY_PALE, FOAM, alpha, b.Front ? front : back);
    }

    void Pop(Vector2 at, int size, bool inFront)
    {
        int slot = Array.FindIndex(bursts, static b => !b.Live);
        if (slot < 0) return;
        bursts[slot] = new()
        {
            Live = true, At = at, Size = size, Front = inFront,
            Left = new(Vary(-22, -8), Vary(10, 26)),
            Right = new(Vary(8, 22), Vary(10, 26)),
        };
    }

    void Splash(ref Burst b, float dt)
    {
        b.Age += dt;
        b.Live = b.Age < POP_LIFE;
        if (!b.Live) return;
        int order = b.Front ? front : back;
        if (b.Age < POP_RING)
        {
            float grown = b.Age / POP_RING, alpha = Maths.Clamp01((1 - grown * grown) * opacity * 0.9f);
            P.Glow(foot + b.At, 3 * grown + b.Size + 3, SKY_PALE.WithAlpha(0.3f * alpha), order);
            PixelRing.Draw(foot + b.At, b.Size + (grown < 0.5f ? 2 : 4), FOAM.WithAlpha(alpha), order);
        }
        float gone = b.Age / POP_LIFE;
        var tint = Color.Lerp(FOAM, SKY, gone).WithAlpha(Maths.Clamp01((1 - gone * gone) * opacity));
        Drop(b, b.Left, tint, order);
        Drop(b, b.Right, tint, order);
    }

    void Drop(in Burst b, Vector2 speed, Color tint, int order)
    {
        float x = b.At.X + b.Age * speed.X, y = b.At.Y + b.Age * speed.Y - SPLASH_FALL / 2 * b.Age * b.Age;
        P.Rect(Maths.Round(foot.X + x, foot.Y + Math.Min(y, TopAt(x) - 3)), Vector2.One, tint, order, unlit: true);
    }
}
