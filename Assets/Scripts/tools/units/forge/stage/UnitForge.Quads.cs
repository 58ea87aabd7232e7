namespace Tarnwel;

// What the effects on the stage are drawn with: rectangles for one frame, and sparks that fall.
public sealed partial class UnitForge
{
    /// <summary>The most rectangles in a frame, the most motes, and the most pixels of a line.</summary>
    const int QUADS = 320, MOTES = 48, LINE_MOST = 256;

    struct Mote
    {
        public Vector2 At, Vel;

        /// <summary>Seconds since the mote began, and that it lasts. Life is 0 for a place that is free.</summary>
        public float Age, Life;

        /// <summary>
        /// Fall: pixels per second². Drag: share of its speed that it loses per second. Twinkle: flashes per second.
        /// </summary>
        public float Fall, Drag, Twinkle;
        public Color Color;

        /// <summary>Whether the mote is drawn behind the unit.</summary>
        public bool Behind;
    }

    readonly SpriteRenderer[] quads = new SpriteRenderer[QUADS];
    readonly Mote[] motes = new Mote[MOTES];
    int quadsUsed, moteNext;

    [Lasting(Because.ASSET)] static Sprite soft;

    static Sprite Soft => soft = soft.Alive() ?? Sprite.Whole(Texture.Painted("soft", 32, 32, static (x, y) =>
    {
        float r = new Vector2((x + 0.5f) / 16 - 1, (y + 0.5f) / 16 - 1).Length(), faint = Maths.Clamp01(1 - r);
        return Color.White.WithAlpha(faint * faint);
    }, Filtering.Smooth), new(0.5f), pixelsPerUnit: 32);

    /// <summary>Adds a mote in place of the oldest.</summary>
    void AddMote(Mote mote)
    {
        motes[moteNext] = mote;
        moteNext = (moteNext + 1) % MOTES;
    }

    void TickMote(ref Mote mote, float dt)
    {
        if (mote.Life <= 0) return;
        mote.Age += dt;
        if (mote.Age >= mote.Life)
        {
            mote.Life = 0;
            return;
        }
        mote.Vel = (mote.Vel - new Vector2(0, mote.Fall * dt)) * Math.Max(0, 1 - mote.Drag * dt);
        mote.At += mote.Vel * dt;
        if (mote.At.Y < 0.5f) (mote.At.Y, mote.Vel) = (0.5f, default);
        float bright = mote.Twinkle > 0 ? 0.6f + 0.4f * Maths.Sin(mote.Age * mote.Twinkle * MathF.Tau) : 1;
        Quad(Maths.Floor(mote.At), Vector2.One,
            mote.Color.WithAlpha(bright * (1 - mote.Age / mote.Life) * mote.Color.A), mote.Behind ? -2 : 2);
    }

    /// <summary>Draws a rectangle in this frame, by its lower left corner; returns null if all are in use.</summary>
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
        // Unlike a plain rectangle, the soft disc is placed by its middle.
        if (Quad(at, new(2 * radius), color, -4) is { } quad) quad.Sprite = Soft;
    }

    /// <summary>Draws every pixel between two points, both included.</summary>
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
