namespace Tarnwel;

/// <summary>A short fizz of acid: a cloud that winds upward, and two sparks.</summary>
public sealed class AcidHiss : Component
{
    [Knob("Сколько живёт", 0.2f, 5, 0.05f, "с")] static float LIFE = 1.5f;
    [Knob("Цвет пара",     0,    1, 0)]          public static Color VAPOR = new(0.62f, 0.94f, 0.42f);
    [Knob("Цвет искры",    0,    1, 0)]          public static Color SPARK = new(0.86f, 1, 0.56f);

    const int ORDER = Entity.ORDER_OVERLAY;

    /// <summary>The share of the hiss for which its sparks fly.</summary>
    const float SPARKS_UNTIL = 0.55f;

    /// <summary>Where the acid fizzes.</summary>
    Vector2 at;

    /// <summary>Direction in which the larger spark is thrown. It flies FLIGHT times the length of this, in pixels.</summary>
    Vector2 fling;

    /// <summary>Share of the hiss that is over, 0 to 1.</summary>
    float t;

    /// <summary>Seconds that the hiss lasts.</summary>
    float life;

    /// <summary>How many times the cloud swings aside.</summary>
    float wobble;

    public void Init(Vector2 pos) =>
        (at, life, fling, wobble) =
            (SnowCore.OnTop(pos), LIFE * Vary(0.8f, 1.25f), new(Vary(-18, 18), Vary(6, 22)), Vary(1.2f, 2.6f));

    protected override void OnFrame()
    {
        t += Fx.Dt / life;
        if (t >= 1) Object.Discard();
        else if (Painter.I is { } p)
        {
            float x = at.X + 6 * Maths.Sin(Maths.PI * wobble * t), left = 1 - t, thick = MathF.Sqrt(left);
            p.Haze(new(x, at.Y + 34 * t), radiusX: 6 + 24 * t, radiusY: 5 + 16 * t, VAPOR.WithAlpha(0.85f * thick), ORDER);
            p.Haze(new(x, at.Y + 40 * t), radiusX: 12 + 34 * t, radiusY: 8 + 22 * t, VAPOR.WithAlpha(0.4f * thick), ORDER);
            p.Glow(at, radius: 5 + 6 * left, VAPOR.WithAlpha(0.55f * left * left), ORDER);
            if (t >= SPARKS_UNTIL) return;
            Spark(p, fling, size: 2);
            Spark(p, fling * new Vector2(-0.7f, 0.8f), size: 1);
        }
    }

    void Spark(Painter p, Vector2 thrown, float size)
    {
        // DROP: pixels by which a spark falls on its way.
        const float FLIGHT = 0.45f, DROP = 26;
        float f = t / SPARKS_UNTIL;
        var pos = at + FLIGHT * f * thrown;
        p.Rect(Maths.Round(pos.X, pos.Y - DROP * f * f), new(size, size), SPARK.WithAlpha(1 - f), ORDER, unlit: true);
    }
}
