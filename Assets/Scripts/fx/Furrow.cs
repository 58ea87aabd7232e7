namespace Tarnwel;

/// <summary>
/// Scratches in the ground where something was dragged. They fade in steps, so that neighbours are drawn together.
/// </summary>
public sealed class Furrow : Component
{
    [Knob("Сколько держится", 0.5f,  30, 0.5f, "с")]    static float LIFE = 7;
    [Knob("Ступеней таяния",  2,     64, 1)]            static int STEPS = 24;
    [Knob("Глубина тени",     0.05f, 1,  0.01f)]        static float DARK = 0.8f;
    [Knob("Цвет борозды",     0,     1,  0)]            static Color GROOVE = new(42 / 255f, 36 / 255f, 32 / 255f);
    [Knob("Толщина",          0.5f,  6,  0.5f, "пикс")] static float THICK = 1;

    /// <summary>Sorting order above the cut through the ground, which covers everything that is drawn earlier.</summary>
    const int ORDER = Entity.ORDER_UNDERGROUND;

    /// <summary>Depth of snow in pixels that keeps the ground from being scratched.</summary>
    const float SNOW = 1;

    /// <summary>Minimum seconds for which scratches stay, whatever the designer sets.</summary>
    const float LEAST_LIFE = 0.05f;

    /// <summary>Seconds between two clean-ups of faded scratches.</summary>
    const float SWEEP_EVERY = 1;

    static Furrow inst;

    /// <summary>For each scraped column of the ground, by its x, the time at which it was last scraped.</summary>
    readonly SortedList<int, float> born = [];

    /// <summary>Seconds until faded columns are forgotten.</summary>
    float sweep;

    /// <summary>Scratches the ground between two x, but not below snow: whatever is dragged there slides on that.</summary>
    public static void Scrape(float from, float to)
    {
        if (!World.I.Lives()) return;
        if (!inst.Lives()) inst = new SceneObject("Furrow", World.I.Object).Add<Furrow>();
        for (int x = Maths.FloorInt(Math.Min(from, to)); x < Math.Max(from, to); x++)
            if (SnowCore.Depth(x) < SNOW) inst.born[x] = Fx.Now;
    }

    /// <summary>Removes all scratches to the right of x.</summary>
    public static void Smooth(float x)
    {
        if (!inst.Lives()) return;
        while (inst.born.Count > 0 && inst.born.GetKeyAtIndex(inst.born.Count - 1) > x) inst.born.RemoveAt(inst.born.Count - 1);
    }

    /// <summary>Step of darkness of a column that is "age" seconds old; 0 when it has faded.</summary>
    public static int Step(float age)
    {
        float left = 1 - Maths.Clamp01(age / Math.Max(LEAST_LIFE, LIFE));
        return Maths.CeilInt(STEPS * left * (2 - left));
    }

    int StepAt(int index) => Step(Fx.Now - born.GetValueAtIndex(index));

    protected override void OnFrame()
    {
        if (Painter.I is not { } painter || born.Count == 0) return;
        sweep -= Fx.Dt;
        if (sweep <= 0) Forget();
        for (int i = 0, wide; i < born.Count; i += wide)
        {
            int x = born.GetKeyAtIndex(i), step = StepAt(i);
            wide = 1;
            while (i + wide < born.Count && born.GetKeyAtIndex(i + wide) == x + wide && StepAt(i + wide) == step) wide++;
            if (step == 0) continue;
            var shade = GROOVE.WithAlpha(DARK * step / Math.Max(1, STEPS));
            painter.Rect(new(x, -THICK), new(wide, THICK), shade, ORDER);
        }
    }

    void Forget()
    {
        sweep = SWEEP_EVERY;
        for (int i = born.Count - 1; i >= 0; i--)
            if (StepAt(i) == 0) born.RemoveAt(i);
    }
}
