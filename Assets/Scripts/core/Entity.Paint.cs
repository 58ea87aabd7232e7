namespace Tarnwel;

// Signs that buildings share: pips of energy, dots along a pipe, a gate, an arrow that invites in.
public partial class Entity
{
    public static readonly Color PIP_EMPTY = new(0.22f, 0.27f, 0.36f);

    /// <summary>Pips of what is being paid, and of a store. They look alike.</summary>
    public static readonly Color PIP_TAKE = ENERGY, PIP_GIVE = ENERGY;

    /// <summary>Pixels: side of a pip, and distance from one pip to the next.</summary>
    public const float PIP_SIZE = 3;
    public const float PIP_STEP = 4.5f;

    // Pixels: thickness of the gate's lowest bar, distance from one slat to the next, and the groove between them.
    const int GATE_BAR = 3;
    const int GATE_PITCH = 6;
    const int GATE_GROOVE = 1;

    /// <summary>Lamps on each side of the gate.</summary>
    const int GATE_LAMPS = 5;

    /// <summary>Seconds for which each lamp of an open gate shines in turn. After the last one all stay dark as long.</summary>
    const double GATE_LAMP_TIME = 0.3;

    /// <summary>Width and height of a lamp in pixels.</summary>
    static readonly Vector2 GATE_LAMP_SIZE = new(7.5f, 4.5f);

    /// <summary>Pixels: gap between the gate and its lamps, and from its foot and its top to the nearest lamp's foot.</summary>
    const float GATE_LAMP_GAP = 6, GATE_LAMP_INSET = 7.5f;
    static readonly Color GATE_DARK = new(0.13f, 0.15f, 0.2f);
    static readonly Color GATE_LIGHT = new(0.2f, 0.23f, 0.29f);
    static readonly Color GATE_LAMP = new(0.35f, 1, 0.45f);

    /// <summary>Draws a row of pips: one for each gram that a thing can hold or costs, the filled ones bright.</summary>
    /// <param name="origin">The place over whose x the row is centred.</param>
    /// <param name="total">Number of pips.</param>
    /// <param name="filled">Grams; the last pip may be filled in part.</param>
    /// <param name="y">Pixels from the origin up to the row's lower edge.</param>
    public static void PaintPips(Vector2 origin, int total, float filled, float y, Color fill, int order,
        float size = PIP_SIZE, float step = PIP_STEP, bool glow = false, float alpha = 1)
    {
        float left = origin.X - (total * step - (step - size)) / 2;
        float breath = Maths.Sin(WorldTime.Now * 1.6f) * 0.45f + 0.55f;
        for (int i = 0; i < total; i++)
        {
            var at = new Vector2(left + i * step, origin.Y + y);
            P.Rect(at, new(size, size), PIP_EMPTY.WithAlpha(PIP_EMPTY.A * alpha), order, unlit: true);
            float part = Maths.Clamp01(filled - i);
            if (part <= 0) continue;
            if (glow)
            {
                var shine = fill.WithAlpha((breath * 0.2f + 0.18f) * alpha);
                P.Glow(at + new Vector2(size, size) / 2, (breath * 1.6f + 2.2f) * size, shine, order);
            }
            P.Rect(at, new(part * size, size), fill.WithAlpha(fill.A * alpha), order + 1, unlit: true);
        }
    }

    /// <summary>Draws dots that run along a path. Its points are relative to this thing's place.</summary>
    /// <param name="phase">How far the dots have run; 1 is the whole path.</param>
    protected void DrawFlow(Vector2[] path, float phase, int dots, Color col)
    {
        if (path.Length < 2) return;
        float length = Polyline.Length(path);
        if (length <= 0) return;
        for (int i = 0; i < dots; i++)
        {
            var at = Pos + Polyline.At(path, Maths.Repeat(i / (float)dots + phase, 1) * length);
            P.Rect(at - new Vector2(1.5f, 1.5f), new(3, 3), col, Band + L_LIGHT, unlit: true);
        }
    }

    /// <param name="open">How far the gate is open, from 0 to 1.</param>
    protected void DrawGate(float halfWidth, float height, float open)
    {
        float closed = Maths.Clamp01(1 - open);
        if (closed > 0.01f) DrawGateBars(halfWidth, height, Maths.Round((1 - closed) * height));
        if (open > 0.01f) DrawGateLamps(halfWidth, height, open);
    }

    void DrawGateBars(float halfWidth, float height, float from)
    {
        void Bar(float y, float thick, Color color)
        {
            if (y >= height) return;
            var size = new Vector2(2 * halfWidth, Math.Min(thick, height - y));
            P.Rect(Pos + new Vector2(-halfWidth, y), size, color, Band + L_GEAR);
        }

        Bar(from, GATE_BAR + GATE_GROOVE, GATE_DARK);
        for (float y = from + GATE_BAR + GATE_GROOVE; y < height; y += GATE_PITCH)
        {
            Bar(y, GATE_PITCH - GATE_GROOVE, GATE_LIGHT);
            Bar(y + GATE_PITCH - GATE_GROOVE, GATE_GROOVE, GATE_DARK);
        }
    }

    void DrawGateLamps(float halfWidth, float height, float open)
    {
        int running = (int)(Time.RealNow / GATE_LAMP_TIME % (GATE_LAMPS + 1));
        for (int i = 0; i < GATE_LAMPS; i++)
        {
            float y = GATE_LAMP_INSET + (height - 2 * GATE_LAMP_INSET) * i / (GATE_LAMPS - 1);
            DrawGateLamp(Pos + new Vector2(-halfWidth - (GATE_LAMP_GAP + GATE_LAMP_SIZE.X), y), i == running, open);
            DrawGateLamp(Pos + new Vector2(halfWidth + GATE_LAMP_GAP, y), i == running, open);
        }
    }

    void DrawGateLamp(Vector2 at, bool lit, float open)
    {
        var middle = at + GATE_LAMP_SIZE / 2;
        if (lit)
        {
            P.Glow(middle, 33, GATE_LAMP.WithAlpha(open * 0.45f), Band + L_LIGHT);
            P.Glow(middle, 18, GATE_LAMP.WithAlpha(open * 0.95f), Band + L_LIGHT);
        }
        else P.Glow(middle, 9, GATE_LAMP.WithAlpha(open * 0.2f), Band + L_LIGHT);
        P.Rect(at, GATE_LAMP_SIZE, GATE_LAMP.WithAlpha(lit ? open : 0.35f * open), Band + L_OVER, unlit: true);
    }

    /// <param name="height">Pixels from this thing's place up to the arrow.</param>
    /// <param name="stop">From 0, green and blinking where one may enter, to 1, red and steady.</param>
    /// <param name="fade">Opacity, from 0 to 1.</param>
    protected void DrawEnterArrow(float height, float stop = 0, float fade = 1) =>
        EnterArrow.Draw(Pos + new Vector2(0, height), stop, fade);
}
