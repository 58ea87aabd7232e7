namespace Tarnwel;

// What the effects on the stage are drawn with: rectangles for one frame, and sparks that fall.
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

    [Lasting(Because.ASSET)] static Sprite soft;

    static Sprite Soft => soft = soft.Alive() ?? Sprite.Whole(Texture.Painted("soft", 32, 32, static (x, y) =>
    {
        float r = new Vector2((x + 0.5f) / 16 - 1, (y + 0.5f) / 16 - 1).Length(), faint = Maths.Clamp01(1 - r);
        return Color.White.WithAlpha(faint * faint);
    }, Filtering.Smooth), new(0.5f), 32);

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
        Quad(Maths.Floor(m.At), Vector2.One,
            m.Color.WithAlpha(bright * (1 - m.Age / m.Life) * m.Color.A), m.Glow ? -2 : 2);
    }

    /// <summary>A rectangle for this frame, by its lower left corner; null if all are in use.</summary>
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
