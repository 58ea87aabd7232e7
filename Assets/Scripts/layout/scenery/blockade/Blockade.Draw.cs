namespace Tarnwel;

// What is drawn over a pile's picture, and the picture of one that falls.
public sealed partial class Blockade
{
    static readonly Color
        DUST = new(0.55f, 0.51f, 0.45f), DUST_LIGHT = new(0.61f, 0.57f, 0.5f),
        VISOR_ON = new(0.55f, 0.88f, 1), VISOR_DIM = new(0.27f, 0.67f, 0.82f), LAMP_ON = new(1, 0.59f, 0.24f),
        SPARK = new(1, 0.94f, 0.78f), SPARK_HOT = new(1, 0.75f, 0.35f), BEAM = new(1, 0.84f, 0.35f),
        WIRE = new Color32(33, 36, 50), NUT = new Color32(118, 129, 158), NUT_DARK = new Color32(58, 65, 87),
        BUG = new Color32(64, 70, 84), BUG_BACK = new Color32(110, 120, 140), BUG_EYE = new Color32(255, 120, 80),
        SHARD = new Color32(156, 168, 196), SHARD_DARK = new Color32(66, 72, 92);

    /// <summary>Seconds of one round of the visors, the lamp and the wire.</summary>
    const float VISOR_ROUND = 3.7f, LAMP_ROUND = 1.6f, WIRE_ROUND = 2.4f;
    const int WIRE_LENGTH = 6;

    static Painter P => Painter.I;

    /// <summary>Draws a dot over the pile. x and y: pixels from the upper left corner of its picture.</summary>
    void Dot(float x, float y, Color color, bool unlit = false, int size = 1) =>
        P.Rect(new(left + x, height - y - size), new(size, size), color, ORDER + 1, unlit);

    void DrawStanding()
    {
        if (P == null) return;
        DrawVisors();
        // The lamp is dark for half of each round.
        float glow = Maths.Share(0.55f, 1, 0.5f + 0.5f * Maths.Sin(2 * Maths.PI * liveT / LAMP_ROUND));
        if (lamp is { } at && glow > 0) Dot(at.X, at.Y, LAMP_ON.WithAlpha(glow), unlit: true);
        if (hang is { } hook) DrawWire(hook);
        foreach (var bit in bits)
            if (bit.Life >= bit.Delay) Dot(bit.X, bit.Y, ColorOf(bit), unlit: bit.Kind == BitKind.Spark, bit.Size);
        DrawBug();
        DrawPuffs();
    }

    /// <summary>Draws the light of the buried robots' visors: two quick bright blinks, and later a dim flicker.</summary>
    void DrawVisors()
    {
        float t = (liveT + visorPhase) % VISOR_ROUND;
        bool blinks = t is < 0.08f or > 0.18f and < 0.24f, flickers = t is > 1.6f and < 2.3f && (int)(14 * liveT) % 3 != 0;
        if (!blinks && !flickers) return;
        foreach (var cell in visors) Dot(cell.X, cell.Y, blinks ? VISOR_ON : VISOR_DIM, unlit: true);
    }

    void DrawWire(Vector2 hook)
    {
        float angle = 0.12f * wind + 0.28f * Maths.Sin(2 * Maths.PI * liveT / WIRE_ROUND);
        float sin = Maths.Sin(angle), cos = Maths.Cos(angle);
        for (int i = 1; i < WIRE_LENGTH; i++) Dot(hook.X + i * sin, hook.Y + i * cos, WIRE);
        float x = hook.X + WIRE_LENGTH * sin - 0.5f, y = hook.Y + WIRE_LENGTH * cos;
        Dot(x, y, NUT);
        Dot(x + 1, y, NUT_DARK);
        Dot(x, y + 1, NUT_DARK);
    }

    static Color ColorOf(in Bit bit)
    {
        const float YOUNG = 0.4f;
        float age = bit.Span > 0 ? (bit.Life - bit.Delay) / bit.Span : 0, opacity = 1 - Maths.Clamp01(bit.Rest / bit.FadeTime);
        return bit.Kind switch
        {
            BitKind.Shard when (int)bit.Spin % 2 == 1 => SHARD_DARK.WithAlpha(opacity),
            BitKind.Clod or BitKind.Shard => bit.C.WithAlpha(opacity),
            BitKind.Mote => (age < YOUNG ? DUST_LIGHT : DUST).WithAlpha(bit.A * Maths.Sin(Maths.PI * age)),
            BitKind.Spark => (age < YOUNG ? SPARK : SPARK_HOT).WithAlpha(1 - age),
            BitKind.Slide => bit.C.WithAlpha(1 - age * age),
            _ => bit.C,
        };
    }

    void DrawBug()
    {
        float x = bug.X + 1, y = bug.Y, ahead = bug.D;
        Dot(x - 1, y, BUG);
        Dot(x, y, BUG_BACK);
        Dot(x + 1, y, BUG);
        Dot(x - ahead, y - 1, BUG_BACK);
        Dot(x, y - 1, BUG);
        Dot(x + 2 * ahead, y, BUG_EYE, unlit: true);
        int legsApart = (int)(3 * bug.Steps) % 2 == 0 ? 1 : 0;
        Dot(x - legsApart, y + 1, WIRE);
        Dot(x + legsApart, y + 1, WIRE);
    }

    void DrawPuffs()
    {
        foreach (var puff in puffs)
        {
            float age = puff.Life / puff.Span, alpha = 0.45f * Maths.Sin(Maths.PI * age);
            P.PixelSoft(Middle(puff.X, puff.Y), puff.R * (0.7f + 0.8f * age), DUST.WithAlpha(alpha), ORDER + 2);
        }
    }

    /// <summary>Paints the falling pile: the material, the pieces over it, and the grains over those.</summary>
    void PaintFall()
    {
        for (int y = 0; y < height; y++) col.AsSpan(y * width, width).CopyTo(tex.Pixels[((height - 1 - y) * width)..]);
        foreach (var part in parts)
            foreach (var px in part.Px) Show(part.X + px.X, part.Y + px.Y, px.C);
        foreach (var grain in flying) Show(Maths.RoundInt(grain.X), Maths.RoundInt(grain.Y), grain.C);
        tex.Apply();
    }

    void Show(int x, int y, Color32 color)
    {
        if (Inside(x, y)) tex[x, height - 1 - y] = color;
    }

    /// <summary>Draws what surrounds the falling pile: dust, and the spot of light that a builder robot's beam makes.</summary>
    void DrawFall()
    {
        if (P == null) return;
        DrawPuffs();
        if (BeamAim is not { } spot) return;
        P.PixelSoft(spot, 2, BEAM.WithAlpha(0.6f), ORDER + 2, unlit: true);
        P.Rect(spot - new Vector2(0.5f, 0.5f), Vector2.One, SPARK, ORDER + 3, unlit: true);
    }
}
