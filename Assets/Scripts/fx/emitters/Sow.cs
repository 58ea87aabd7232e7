namespace Tarnwel;

/// <summary>
/// A planter robot's ray: a spiral of light winds down to the ground, turns to earth on its way, and throws up sparks there.
/// </summary>
public sealed class Sow : BriefFx
{
    // LIFE: seconds that the ray lasts. LIFE_LIT and LIFE_COL: colours of its living light, which turns to earth.
    [Knob("Сколько живёт",     0.15f, 3,  0.05f, "с")]    public static float LIFE = 0.55f;
    [Knob("Искр в горсти",     2,     48, 1)]             public static int BURST = 16;
    [Knob("Радиус винта",      1,     24, 0.5f,  "пикс")] public static float SPIN_R = 7;
    [Knob("Оборотов до земли", 0.5f,  10, 0.1f)]          public static float SPIN_TURNS = 3.6f;
    [Knob("Жизнь: ядро",       0,     1,  0)]             public static Color LIFE_LIT = new(0.72f, 1, 0.66f);
    [Knob("Жизнь: цвет",       0,     1,  0)]             public static Color LIFE_COL = new(0.36f, 0.88f, 0.42f);
    [Knob("Грунт: цвет",       0,     1,  0)]             public static Color SOIL = new(0.45f, 0.33f, 0.22f);
    [Knob("Грунт: светлее",    0,     1,  0)]             public static Color SOIL_LIT = new(0.62f, 0.47f, 0.31f);

    /// <summary>Half the downward pull on the sparks, in pixels per second squared.</summary>
    const float FALL = 150;

    /// <summary>Length of the spiral, as a share of the way down.</summary>
    const float SPIRAL = 0.55f;

    /// <summary>Ways down to the ground that the spiral's head would cover in the ray's life. It stops after the first.</summary>
    const float HEAD_PACE = 2.6f;

    /// <summary>Share of the ray's life after which the ground glows, a little before the spiral gets there.</summary>
    const float GROUND_GLOWS = 0.25f;

    /// <param name="Born">Share of the ray's life after which the spark is thrown.</param>
    record struct Spark(Vector2 Speed, bool Green, float Born);

    /// <summary>Upper end of the ray.</summary>
    Vector2 at;

    /// <summary>Height of the ground, and the angle in radians at which the spiral begins.</summary>
    float groundY, spin;
    Spark[] burst;

    /// <summary>Sorting order of all that is drawn.</summary>
    int layer;

    public void Init(Vector2 pos, float ground, int order)
    {
        (at, groundY, layer) = (pos, ground, order);
        life = Math.Max(LIFE, 0.05f) * Vary(0.85f, 1.2f);
        spin = Vary(0, 2 * Maths.PI);
        burst = new Spark[Math.Max(BURST, 0)];
        foreach (ref var spark in burst.AsSpan())
        {
            float angle = Vary(-0.95f, 0.95f), speed = Vary(46, 128);
            spark = new(new Vector2(Maths.Sin(angle), Maths.Cos(angle)) * speed, SharedRandom.Value < 0.5f, Vary(0.1f, 0.34f));
        }
    }

    protected override void Draw(Painter painter)
    {
        DrawSpiral(painter);
        painter.Glow(at, 6 + 4 * Maths.Sin(Maths.PI * t), LIFE_LIT.WithAlpha(0.34f * (1 - t)), layer);
        if (t > GROUND_GLOWS)
        {
            float radius = 8 + 7 * Maths.Sin(Maths.PI * (t - GROUND_GLOWS));
            painter.Glow(new(at.X, groundY), radius, SOIL_LIT.WithAlpha(0.4f * (1 - t)), layer);
        }
        DrawSparks(painter);
    }

    void DrawSpiral(Painter painter)
    {
        float height = Math.Max(at.Y - groundY, 1), head = Maths.Clamp01(HEAD_PACE * t), tail = Math.Max(head - SPIRAL, 0);
        int steps = Maths.CeilInt(height);
        for (int i = Maths.CeilInt(tail * steps); i <= steps && i <= head * steps; i++)
        {
            // near: 1 on the front side of the spiral, 0 on its back.
            float down = i / (float)steps, angle = spin + down * 2 * Maths.PI * SPIN_TURNS, near = 0.5f + 0.5f * Maths.Sin(angle);
            var place = Maths.Round(new Vector2(at.X + (1 - 0.7f * down) * SPIN_R * Maths.Cos(angle), at.Y - height * down));
            var color = (i / 2 & 1) == 1 ? Color.Lerp(LIFE_COL, SOIL_LIT, down) : Color.Lerp(LIFE_LIT, SOIL, down);
            float alpha = (0.6f + 0.4f * Maths.Clamp01(1 - (head - down) / SPIRAL)) * (1 - t) * (0.55f + 0.45f * near);
            painter.Rect(place, new(near > 0.5f ? 2 : 1), color.WithAlpha(alpha), layer);
        }
    }

    void DrawSparks(Painter painter)
    {
        for (int i = 0; i < burst.Length; i++)
        {
            var spark = burst[i];
            float time = (t - spark.Born) * life;
            var offset = spark.Speed * time - new Vector2(0, FALL * time * time);
            if (time <= 0 || offset.Y < 0) continue;
            float alpha = Maths.Clamp01(1 - (t - spark.Born) / (1 - spark.Born));
            painter.Rect(Maths.Round(new Vector2(at.X, groundY) + offset), new(i % 3 == 0 ? 2 : 1),
                (spark.Green ? LIFE_COL : SOIL_LIT).WithAlpha(alpha), layer);
        }
    }
}
