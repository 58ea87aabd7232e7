namespace Tarnwel;

/// <summary>Dust and pebbles where something scrapes or hits the ground.</summary>
public sealed class ScrapeDust : BriefFx
{
    [Knob("Сколько живёт",    0.15f, 2.5f, 0.05f, "с")]       public static float LIFE = 0.75f;
    [Knob("Тяжесть камешков", 0,     400,  5,     "пикс/с²")] public static float GRAVITY = 110;
    [Knob("Клубов",           1,     8,    1)]                public static int CLOUDS = 3;
    [Knob("Камешков",         0,     8,    1)]                public static int STONES = 3;
    [Knob("Разлёт клубов",    0.2f,  3,    0.05f)]            public static float CLOUD_REACH = 1;
    [Knob("Размер клуба",     0.3f,  4,    0.05f)]            public static float CLOUD_SIZE = 1;
    [Knob("Густота клуба",    0.05f, 1,    0.01f)]            public static float CLOUD_INK = 0.42f;
    [Knob("Разлёт камешков",  0.2f,  3,    0.05f)]            public static float STONE_REACH = 1;
    [Knob("Камешек",          0.5f,  6,    0.5f,  "пикс")]    public static float STONE_SIZE = 1.5f;
    [Knob("Цвет пыли",        0,     1,    0)]                public static Color DUST = new(0.59f, 0.56f, 0.54f);
    [Knob("Цвет камешков",    0,     1,    0)]                public static Color STONE = new(0.41f, 0.38f, 0.36f);

    const int ORDER = Entity.ORDER_OVERLAY;

    Vector2 at;

    /// <summary>Strength of the scrape, 0 to 1: the stronger, the farther the dust flies and the thicker it is.</summary>
    float power;

    /// <summary>Pixels by which each cloud drifts in its life, and velocity of each pebble.</summary>
    Vector2[] clouds = [], stones = [];

    /// <summary>
    /// Effects that are over and wait to be used again. Every step of a robot raises dust, so making new ones would be costly.
    /// </summary>
    [Party] static readonly Stack<ScrapeDust> settled = [];

    /// <param name="dir">Direction in which the dust blows, −1 or 1.</param>
    public static void Rise(SceneObject stage, Vector2 pos, int dir, float strength)
    {
        while (settled.TryPop(out var dust))
            if (dust.Lives())
            {
                // The dust may have settled on a test stand, whose things don't show in the world.
                dust.Object.SetParent(stage, keepWorld: false);
                dust.Object.Active = true;
                dust.Init(pos, dir, strength);
                return;
            }
        new SceneObject("ScrapeDust", stage).Add<ScrapeDust>().Init(pos, dir, strength);
    }

    protected override void End()
    {
        Object.Active = false;
        settled.Push(this);
    }

    void Init(Vector2 pos, int dir, float strength)
    {
        (t, at, power) = (0, SnowCore.OnTop(pos), Maths.Clamp01(strength));
        life = Vary(0.8f, 1.2f) * Math.Max(LIFE, 0.05f);
        Array.Resize(ref clouds, Math.Max(CLOUDS, 1));
        Array.Resize(ref stones, Math.Max(STONES, 0));
        float k = 0.45f + 0.55f * power;
        foreach (ref var offset in clouds.AsSpan()) offset = new Vector2(Vary(6, 20) * dir, Vary(2, 8)) * (k * CLOUD_REACH);
        foreach (ref var speed in stones.AsSpan()) speed = new Vector2(Vary(12, 40) * dir, Vary(14, 34)) * (k * STONE_REACH);
    }

    protected override void Draw(Painter painter)
    {
        for (int i = 0; i < clouds.Length; i++)
        {
            // Share of this cloud's life that is over: each cloud starts a little after the one before it.
            float gone = Maths.Clamp01(1.15f * t - 0.07f * i);
            Cloud.Draw(painter, at + clouds[i] * Ease.OutQuad(gone) + new Vector2(0, 4 * gone + 1.5f),
                (5 * gone + 1.5f) * (0.6f + 0.4f * power) * CLOUD_SIZE,
                Biomes.TintSoil(DUST).WithAlpha(CLOUD_INK * (0.45f + 0.55f * power)), 1 - gone, ORDER);
        }
        float time = t * life;
        foreach (var speed in stones)
        {
            // There is no ½ in this formula, so pebbles accelerate at twice GRAVITY.
            var offset = speed * time - new Vector2(0, GRAVITY * time * time);
            if (offset.Y >= 0) painter.Rect(at + offset, new(STONE_SIZE), Biomes.TintSoil(STONE).WithAlpha(1 - t), ORDER);
        }
    }
}
