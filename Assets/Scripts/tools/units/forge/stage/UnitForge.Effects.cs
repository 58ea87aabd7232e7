namespace Tarnwel;

// Wrecks on the stage: crawlers crawl and crackle, a drill and a torch go on, and sparks fall.
public sealed partial class UnitForge
{
    const int QUADS = 320, MOTES = 48, LINE_MOST = 256;

    struct Mote
    {
        public Vector2 At, Vel;

        /// <summary>Seconds; a mote without a life is none.</summary>
        public float Age, Life;
        public float Fall, Drag, Twinkle;
        public Color Color;

        /// <summary>Drawn behind the unit.</summary>
        public bool Glow;
    }

    readonly SpriteRenderer[] quads = new SpriteRenderer[QUADS];
    readonly Mote[] motes = new Mote[MOTES];
    int quadsUsed, moteNext;

    Crawler.Demo demo;
    CrawlerAura aura;

    /// <summary>The sheets that the two were made for.</summary>
    string demoOf, auraOf;
    SpriteRenderer demoBody, demoArm, demoDrill;

    /// <summary>Seconds until the torch throws its next spark.</summary>
    float torchT;

    [Lasting(Because.ASSET)] static Sprite soft;

    static Sprite Soft => soft = soft.Alive() ?? Sprite.Whole(Texture.Painted("soft", 32, 32, static (x, y) =>
    {
        float r = new Vector2((x + 0.5f) / 16 - 1, (y + 0.5f) / 16 - 1).Length(), faint = Maths.Clamp01(1 - r);
        return Color.White.WithAlpha(faint * faint);
    }, Filtering.Smooth), new(0.5f), 32);

    void CrawlDemo(float dt)
    {
        if (demo == null || demoOf != shape.Aura) (demoOf, demo) = (shape.Aura, new(shape.AuraWeapon));
        demoBody = demoBody.Alive() ?? StagePart("crawler");
        demoArm = demoArm.Alive() ?? StagePart("crawler arm");
        whole.Enabled = false;
        demo.Tick(dt, mode == Mode.Walk);
        (demoBody.Enabled, demoBody.Sprite, demoBody.Color) = (true, demo.Body, demo.Tint);
        demoBody.Object.LocalPosition = new(demo.Shift, 0);
        (demoArm.Enabled, demoArm.Sprite, demoArm.Color, demoArm.Order) = (demo.Arm != null, demo.Arm, demo.Tint, demo.ArmFront ? 1 : -1);
        demoArm.Object.LocalPosition = demo.ArmAt;
    }

    void DrawEffects(float dt)
    {
        quadsUsed = 0;
        if (!string.IsNullOrEmpty(shape.Aura)) Crackle(dt);
        else if (demo != null)
        {
            demo = null;
            demoBody.Enabled = demoArm.Enabled = false;
        }
        Drill();
        if (shape.Torch) Torch(dt);
        for (int i = 0; i < MOTES; i++) TickMote(ref motes[i], dt);
        for (int i = quadsUsed; i < QUADS && quads[i].Lives(); i++) quads[i].Enabled = false;
    }

    void Crackle(float dt)
    {
        if (aura == null || auraOf != shape.Aura)
        {
            auraOf = shape.Aura;
            aura = new(shape.AuraWeapon)
            {
                Cell = p => new(p.X + demo.Shift - 0.5f, p.Y - 0.5f),
                Px = (at, color, layer) => Quad(at, Vector2.One, color, layer + 1),
                Line = (a, b, color, layer) => PixLine(a, b, color, layer + 1),
                Spark = (at, speed, life, color) => AddMote(new()
                {
                    At = at, Vel = speed, Life = life, Color = color,
                    Fall = CrawlerAura.SPARK_FALL, Drag = CrawlerAura.SPARK_DRAG, Twinkle = CrawlerAura.SPARK_TWINKLE,
                }),
            };
            aura.Build(demo.Body);
        }
        aura.Tick(dt, (float)Time.RealNow, 1);
    }

    void Drill()
    {
        bool drills = shape.Drill && whole.Enabled;
        if (drills)
        {
            demoDrill = demoDrill.Alive() ?? StagePart("wreck drill");
            demoDrill.Sprite = Wreck.DrillSprite();
            demoDrill.Object.LocalPosition = whole.Object.LocalPosition + Wreck.DRILL_AT;
        }
        if (demoDrill.Lives()) demoDrill.Enabled = drills;
    }

    void Torch(float dt)
    {
        var flame = Wreck.NOZZLE + new Vector2(0, 2);
        float now = (float)Time.RealNow, flicker = 0.55f + 0.25f * Maths.Sin(17 * now) + 0.2f * Maths.Sin(5.3f * now);
        Blob(flame, 9, Wreck.TORCH_GLOW.WithAlpha(0.28f * flicker));
        Blob(flame, 4, new(0.9f, 0.98f, 1, 0.35f * flicker));
        torchT -= dt;
        if (torchT > 0) return;
        torchT = Vary(0.25f, 1.1f);
        AddMote(new()
        {
            At = flame, Vel = new(Vary(-14, 14), Vary(10, 26)), Life = Vary(0.35f, 0.7f),
            Color = new(0.8f, 0.96f, 1, 0.9f), Fall = 60, Drag = 0.9f, Glow = true,
        });
    }

    /// <summary>The oldest makes room.</summary>
    void AddMote(Mote mote)
    {
        motes[moteNext] = mote;
        moteNext = (moteNext + 1) % MOTES;
    }

    void TickMote(ref Mote m, float dt)
    {
        if (m.Life <= 0) return;
        m.Age += dt;
        if (m.Age >= m.Life)
        {
            m.Life = 0;
            return;
        }
        m.Vel = (m.Vel - new Vector2(0, m.Fall * dt)) * Math.Max(0, 1 - m.Drag * dt);
        m.At += m.Vel * dt;
        if (m.At.Y < 0.5f) (m.At.Y, m.Vel) = (0.5f, default);
        float bright = m.Twinkle > 0 ? 0.6f + 0.4f * Maths.Sin(m.Age * m.Twinkle * MathF.Tau) : 1;
        Quad(new(MathF.Floor(m.At.X), MathF.Floor(m.At.Y)), Vector2.One,
            m.Color.WithAlpha(bright * (1 - m.Age / m.Life) * m.Color.A), m.Glow ? -2 : 2);
    }

    /// <summary>A rectangle for this frame, by its lower left corner; none when all are in use.</summary>
    SpriteRenderer Quad(Vector2 at, Vector2 size, Color color, int order)
    {
        if (quadsUsed == QUADS) return null;
        ref var quad = ref quads[quadsUsed++];
        if (!quad.Lives()) quad = StagePart("jet");
        (quad.Enabled, quad.Sprite, quad.Color, quad.Order) = (true, PixelDots.Pixel(), color, order);
        (quad.Object.Scale, quad.Object.LocalPosition) = (size, at);
        return quad;
    }

    void Blob(Vector2 at, float radius, Color color)
    {
        // The soft disc hangs by its middle.
        if (Quad(at, new(2 * radius), color, -4) is { } quad) quad.Sprite = Soft;
    }

    /// <summary>Every pixel between two points, both included.</summary>
    void PixLine(Vector2 from, Vector2 to, Color color, int order)
    {
        int x = Maths.FloorInt(from.X), y = Maths.FloorInt(from.Y), endX = Maths.FloorInt(to.X), endY = Maths.FloorInt(to.Y);
        int dx = Math.Abs(endX - x), dy = -Math.Abs(endY - y), error = dx + dy;
        for (int i = 0; i < LINE_MOST; i++)
        {
            Quad(new(x, y), Vector2.One, color, order);
            if (x == endX && y == endY) return;
            int twice = 2 * error;
            if (twice >= dy)
            {
                error += dy;
                x += Math.Sign(endX - x);
            }
            if (twice > dx) continue;
            error += dx;
            y += Math.Sign(endY - y);
        }
    }
}
