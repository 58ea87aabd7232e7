namespace Tarnwel;

// Short lights: a ring of dots that spreads, rays that shoot out, smaller bursts that follow (pops), and electric arcs.
public sealed partial class Boom
{
    /// <summary>Seconds for which a pop is seen.</summary>
    const float POP_TIME = 0.14f;

    /// <summary>Points of an electric arc.</summary>
    const int ARC_POINTS = 6;

    /// <summary>Seconds for which the ring, the rays and the arcs are seen; 0 for a burst without them.</summary>
    float ringTime, rayTime, arcTime;

    /// <summary>Radius of the ring in pixels when it has spread.</summary>
    float ringR;

    /// <summary>Height of the ring as a share of its width.</summary>
    float ringSquash;

    /// <summary>Turn of the ring's dots, as a share of the way from one to the next.</summary>
    float ringTwist;
    int ringDots;

    /// <summary>The rays: angles in radians, lengths in pixels.</summary>
    (float Angle, float Length)[] rays;
    PopInfo[] pops = [];

    /// <summary>The points of all arcs, one arc after the other.</summary>
    Vector2[] arcs;

    /// <summary>Number of arcs that are seen now.</summary>
    int arcCount;

    /// <summary>Seconds until the arcs take another shape.</summary>
    float arcClock;

    /// <summary>A small burst that follows the large one.</summary>
    struct PopInfo
    {
        /// <summary>Seconds after the large burst at which the pop flashes.</summary>
        public float At;

        /// <summary>Radius of the pop's flash in pixels.</summary>
        public float Radius;
        public Vector2 Pos;

        /// <summary>Whether its particles have been thrown.</summary>
        public bool Fired;
    }

    void BeginRing()
    {
        ringTime = Vary(0.3f, 0.5f);
        LastUntil(ringTime);
        ringR = Vary(16, 32) * scale * power;
        ringSquash = Vary(0.55f, 1);
        ringDots = Math.Clamp(Maths.RoundInt(0.8f * ringR), 10, 28);
        ringTwist = SharedRandom.Value;
    }

    void BeginRays()
    {
        rayTime = Vary(0.18f, 0.3f);
        LastUntil(rayTime);
        rays = new (float, float)[SharedRandom.Range(5, 10)];
        foreach (ref var ray in rays.AsSpan()) ray = (Angle(), Vary(10, 22) * scale * power);
    }

    void BeginPops()
    {
        pops = new PopInfo[SharedRandom.Range(1, 4)];
        foreach (ref var pop in pops.AsSpan())
        {
            var place = at + SharedRandom.InCircle * Vary(6, 14) * scale;
            place.Y = Math.Max(place.Y, floor);
            pop = new() { At = Vary(0.08f, 0.45f), Radius = Vary(8, 14) * scale, Pos = SnowCore.OnTop(place) };
            LastUntil(pop.At + POP_TIME);
        }
    }

    /// <param name="gone">Share of the ring's time that is over.</param>
    void DrawRing(Painter painter, float gone)
    {
        float left = 1 - gone, r = ringR * (1 - left * left * left);
        var color = Color.Lerp(Machine ? HOT : PALE, Machine ? FIRE : tint, gone).WithAlpha(left * left);
        for (int i = 0; i < ringDots; i++)
        {
            var way = Maths.Direction((ringTwist + i) / ringDots * 2 * Maths.PI);
            var dot = Maths.Round(at + new Vector2(1, ringSquash) * r * way);
            if (dot.Y >= floor) painter.Rect(dot, new(gone < 0.4f ? 1.5f : 1), color, HIGH, unlit: true);
        }
    }

    /// <summary>Draws rays that shoot out until their tails catch up.</summary>
    /// <param name="gone">Share of their time that is over.</param>
    void DrawRays(Painter painter, float gone)
    {
        // Pixels from the middle at which rays begin.
        const float START = 3;
        float left = 1 - gone, head = 1 - left * left, tail = Maths.Clamp01(1.3f * gone * gone);
        var color = (Machine ? HOT : PALE).WithAlpha(0.9f * left);
        foreach (var (angle, length) in rays)
        {
            var way = Maths.Direction(angle);
            var outer = at + way * (START * scale + head * length);
            var inner = at + way * (START * scale + tail * length);
            if (outer.Y < floor || Vector2.DistanceSquared(outer, inner) < 0.5f) continue;
            painter.PixelLine(inner, outer, color, HIGH, unlit: true);
        }
    }

    /// <summary>Sets off the pops that are due, and draws them.</summary>
    void Pop()
    {
        foreach (ref var pop in pops.AsSpan())
        {
            float since = t - pop.At;
            if (since < 0) continue;
            if (!pop.Fired) FirePop(pop.Pos);
            pop.Fired = true;
            if (since < POP_TIME) Flash.Burst(pop.Pos, pop.Radius, Machine ? FIRE : tint2, MID, 1 - since / POP_TIME);
        }
    }

    /// <summary>Throws a pop's particles: hot sparks and a puff of smoke, or drops.</summary>
    void FirePop(Vector2 pos)
    {
        if (Machine)
        {
            World.I.HotSparks(pos);
            Motes.Emit(pos, new(wind, 12), life: Vary(0.8f, 1.2f), SMOKE.WithAlpha(0.5f), size: 2.5f * scale, Motes.Look.Puff,
                drag: 1, grow: 1.8f, order: SMOKE_ORDER);
            return;
        }
        for (int i = SharedRandom.Range(4, 8); i > 0; i--)
            Motes.Emit(pos, Maths.Direction(Angle()) * Vary(20, 45), life: Vary(0.3f, 0.6f), tint.WithAlpha(0.95f), size: 1,
                accel: new(0, -120), drag: 1, order: LOW, unlit: true);
    }

    /// <param name="left">Share of the arcs' time that is left.</param>
    void DrawArcs(Painter painter, float dt, float left)
    {
        arcClock -= dt;
        if (arcClock <= 0) BendArcs();
        for (int i = 0; i < arcCount; i++)
        {
            var arc = arcs.AsSpan(i * ARC_POINTS, ARC_POINTS);
            for (int j = 1; j < ARC_POINTS; j++)
                painter.PixelLine(arc[j - 1], arc[j], Entity.ENERGY.WithAlpha(0.95f * left), HIGH, unlit: true);
            painter.Glow(arc[^1], 5, Entity.ENERGY.WithAlpha(0.4f * left), MID);
        }
    }

    /// <summary>Gives the arcs another shape, or hides them for a moment.</summary>
    void BendArcs()
    {
        arcClock = Vary(0.04f, 0.08f);
        arcCount = SharedRandom.Chance(0.25f) ? 0 : SharedRandom.Range(1, 3);
        arcs ??= new Vector2[2 * ARC_POINTS];
        for (int i = 0; i < arcCount; i++)
        {
            var from = at + SharedRandom.InCircle * 3 * scale;
            var to = at + Maths.Direction(Angle()) * Vary(8, 18) * scale;
            to.Y = Math.Max(to.Y, floor);
            var along = to - from;
            var aside = along == default ? Vector2.UnitY : Vector2.Normalize(new(-along.Y, along.X));
            for (int j = 0; j < ARC_POINTS; j++)
            {
                bool end = j is 0 or ARC_POINTS - 1;
                var kink = end ? default : aside * Vary(-3, 3) * scale;
                arcs[i * ARC_POINTS + j] = from + along * j / (ARC_POINTS - 1) + kink;
            }
        }
    }
}
