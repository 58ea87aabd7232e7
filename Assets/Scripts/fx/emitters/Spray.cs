namespace Tarnwel;

/// <summary>Water poured out in an arc, and the mist around it.</summary>
public sealed class Spray : BriefFx
{
    // GRAVITY: half the acceleration with which drops fall.
    [Knob("Сколько живёт",  0.2f, 4,   0.05f, "с")]       public static float LIFE = 1.15f;
    [Knob("Тяжесть капель", 0,    300, 2,     "пикс/с²")] public static float GRAVITY = 78;
    [Knob("Капель",         2,    80,  1)]                public static int DROPS = 28;
    [Knob("Клубов дымки",   0,    20,  1)]                public static int HAZE = 5;

    public static readonly Color WATER = new(0.47f, 0.84f, 1), WATER_LIT = new(0.78f, 0.96f, 1);

    /// <summary>Pixels below its start at which a drop is removed.</summary>
    const float DEPTH = 26;

    /// <param name="Born">Share of the spray's life after which the drop leaves.</param>
    record struct Drop(Vector2 Speed, float Born, bool Big);

    Vector2 at;
    float power;
    Drop[] drops;

    /// <summary>Pixels by which each cloud of mist drifts in its life.</summary>
    Vector2[] haze;

    /// <summary>Sorting order of all that is drawn.</summary>
    int layer;

    /// <param name="dir">Direction in which the water is poured, −1 or 1.</param>
    public void Init(Vector2 pos, int dir, float strength, int order)
    {
        (at, power, layer) = (pos, Maths.Clamp01(strength), order);
        life = Math.Max(LIFE, 0.05f) * Vary(0.85f, 1.15f);
        drops = new Drop[Math.Max(DROPS, 0)];
        haze = new Vector2[Math.Max(HAZE, 0)];
        foreach (ref var drop in drops.AsSpan())
        {
            float angle = Vary(-0.6f, 1.15f) * Maths.PI, speed = Vary(28, 96) * (0.55f + 0.45f * power);
            var thrown = new Vector2(Vary(0.7f, 1.4f) * Maths.Cos(angle) * dir, Vary(0.8f, 1.3f) * Math.Abs(Maths.Sin(angle)));
            drop = new(thrown * speed, Vary(0, 0.3f), SharedRandom.Value > 0.7f);
        }
        foreach (ref var offset in haze.AsSpan()) offset = new(Vary(-6, 30) * dir, Vary(4, 22));
    }

    protected override void Draw(Painter painter)
    {
        for (int i = 0; i < haze.Length; i++)
        {
            float gone = Maths.Clamp01(1.2f * t - 0.12f * i);
            if (gone > 0)
                Cloud.Draw(painter, at + haze[i] * Ease.OutQuad(gone) + new Vector2(0, 5 * gone + 2), 13 * gone + 3,
                    WATER.WithAlpha(0.26f * (0.5f + 0.5f * power)), 1 - gone, layer);
        }
        foreach (var drop in drops)
        {
            float time = (t - drop.Born) * life;
            var offset = drop.Speed * time - new Vector2(0, GRAVITY * time * time);
            if (time <= 0 || offset.Y < -DEPTH) continue;
            float alpha = Maths.Clamp01(1 - (t - drop.Born) / (1 - drop.Born));
            painter.Rect(at + offset, new(drop.Big ? 1.5f : 1), (drop.Big ? WATER_LIT : WATER).WithAlpha(alpha), layer);
        }
    }
}
