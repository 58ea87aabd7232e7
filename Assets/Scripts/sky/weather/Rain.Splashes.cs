namespace Tarnwel;

// Where drops end: crowns on the ground, on old snow and on water, and later the glints of puddles.
public partial class Rain
{
    /// <summary>Maximum number of splashes at once.</summary>
    const int SPLASH_MAX = 96;

    /// <summary>Splashes per second in a view in full rain.</summary>
    const float SPLASH_RATE = 120;

    /// <summary>Seconds of a splash.</summary>
    const float SPLASH_LIFE = 0.26f;

    /// <summary>Glints of puddles per second in a view on soaked ground.</summary>
    const float GLINT_RATE = 5;

    /// <summary>Wetness of the ground above which puddles glint.</summary>
    const float GLINT_WET = 0.5f;

    /// <summary>Sorting order of glints, which is that of the houses in the background.</summary>
    const int GLINT_ORDER = -9;

    static readonly Color GLINT = new(0.66f, 0.72f, 0.78f, 0.7f);

    /// <summary>A splash on the ground or on water. Life is 0 while the slot is free.</summary>
    struct Crown
    {
        public SpriteRenderer Sr;
        public float Age, Life;
    }

    readonly Crown[] crowns = new Crown[SPLASH_MAX];
    Sprite[] splashFrames;
    SceneObject splashRoot;

    /// <summary>Index in crowns of the slot that the next splash takes, even if an older one is still shown there.</summary>
    int splashNext;

    /// <summary>Numbers of splashes and glints that are due; a fraction waits for the next frame.</summary>
    float splashAcc, glintAcc;

    void BuildSplashes()
    {
        splashRoot = new("splashes", Object);
        splashFrames = Tex.Frames("splash");
    }

    /// <param name="force">Strength of the rain, 0 to 1.</param>
    void DrawSplashes(Weather weather, in Sight view, float force, float dt)
    {
        foreach (ref var crown in crowns.AsSpan())
            if (crown.Life > 0) Age(ref crown, dt);

        if (force <= 0.02f) splashAcc = 0;
        else
            for (int n = CountDue(ref splashAcc, view.ViewWidths * Rise(force) * SPLASH_RATE * dt, SPLASH_BURST); n > 0; n--)
            {
                float x = view.RandomX();
                Splash(weather, new(x, Water.Over(x) ? Water.Level : SnowCore.Depth(x)));
            }
    }

    void Age(ref Crown crown, float dt)
    {
        crown.Age += dt;
        if (crown.Age < crown.Life)
        {
            int frame = (int)(crown.Age / crown.Life * splashFrames.Length);
            crown.Sr.Sprite = splashFrames[Math.Min(frame, splashFrames.Length - 1)];
        }
        else
        {
            crown.Life = 0;
            crown.Sr.Enabled = false;
        }
    }

    void Splash(Weather weather, Vector2 at)
    {
        if (splashFrames.Length == 0) return;
        // Splashes on water are drawn in front of everything, so they must not show where a room lies over the street.
        bool onWater = at.Y < 0, hidden = false;
        int layer = onWater ? Secrets.ScreenFront(out hidden) : 0;
        if (hidden) return;

        ref var crown = ref crowns[splashNext];
        splashNext = (splashNext + 1) % SPLASH_MAX;
        if (!crown.Sr.Lives()) crown.Sr = splashRoot.AddSprite("splash", World.LitMaterial, Entity.ORDER_SHOT);
        float bright = weather.Kind == Weather.RainKind.Blood ? 0.6f : 0.82f;
        var color = (weather.RainColor * bright).WithAlpha(1);
        (crown.Age, crown.Life) = (0, SharedRandom.Range(0.85f, 1.2f) * SPLASH_LIFE);
        (crown.Sr.Sprite, crown.Sr.Color, crown.Sr.Enabled) = (splashFrames[0], color, true);
        crown.Sr.SortingLayer = onWater ? HeatHaze.FRONT : HeatHaze.WORLD;
        crown.Sr.Object.Layer = layer;
        crown.Sr.Object.Position = Maths.Floor(at);
        if (onWater) return;

        for (int n = SharedRandom.Value >= 0.5f ? 2 : 1; n > 0; n--)
            Drop(at + Vector2.UnitY, new(SharedRandom.Range(-18f, 18f), SharedRandom.Range(22f, 52f)),
                life: SharedRandom.Range(0.22f, 0.4f), color, floor: at.Y);
    }

    static void Drop(Vector2 at, Vector2 speed, float life, Color color, float floor, float size = 1,
        int order = Entity.ORDER_SHOT) =>
        Motes.Emit(at, speed, life, color, size, accel: new(0, -GRAVITY), order: order, floor: floor);

    void AddGlints(Weather weather, in Sight view, float dt)
    {
        float wet = Maths.Clamp01(weather.Wet);
        if (wet <= GLINT_WET)
        {
            glintAcc = 0;
            return;
        }
        float rate = Maths.Share(GLINT_WET, 1, wet) * GLINT_RATE;
        for (int n = CountDue(ref glintAcc, rate * view.ViewWidths * dt, GLINT_BURST); n > 0; n--)
        {
            float x = MathF.Floor(view.RandomX());
            if (Water.Over(x)) continue;
            Motes.Emit(new(x, SharedRandom.Range(0f, 2f)), default, life: SharedRandom.Range(1.4f, 3f), GLINT, size: 1,
                twinkle: SharedRandom.Range(1.2f, 2.4f), order: GLINT_ORDER);
        }
    }
}
