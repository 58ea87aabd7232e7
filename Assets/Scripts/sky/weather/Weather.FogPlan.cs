namespace Tarnwel;

// When fog comes this sol, and what it will be like.
public partial class Weather
{
    /// <summary>
    /// The plan for one sol's fog. Its look also holds for the red fog of a blood night and for fog that comes with a lull, even
    /// when no fog is planned.
    /// </summary>
    /// <param name="Day">The sol that the plan is for; −1 before the first.</param>
    /// <param name="At">Seconds from dawn until the fog comes; −1 for none.</param>
    /// <param name="Life">Seconds that it lasts.</param>
    /// <param name="Height">Pixels.</param>
    /// <param name="Density">Opacity.</param>
    /// <param name="Seed">Number from 0 to 100 by which its shape is chosen.</param>
    public record struct FogLook(int Day, float At, float Life, float Height, float Density, float Seed);

    /// <summary>The plan for the current sol, also for one without fog.</summary>
    public FogLook FogSol = new() { Day = -1 };

    void PlanFog(World world)
    {
        if (FogSol.Day == world.Day) return;
        var cfg = GameConfig.I.fog;
        float clock = world.IsNight ? World.DayLength + world.CycleT : world.CycleT;
        bool mayCome = !Fog.Off && Maths.RoundInt(cfg.quietDays) < world.Day && cfg.everyDays > 0;
        bool comes = mayCome && Dice.value < 1 / Math.Max(1, cfg.everyDays);
        FogSol = new()
        {
            Day = world.Day,
            At = comes ? FogTime(cfg, clock) : -1,
            Life = Dice.Range(Math.Min(cfg.lastMin, cfg.lastMax), Math.Max(cfg.lastMin, cfg.lastMax)),
            Height = FogHeight(cfg),
            Density = Maths.Clamp01(cfg.density + Dice.Range(-cfg.densitySpread, cfg.densitySpread)),
            Seed = Dice.Range(0f, 100f),
        };
    }

    /// <summary>Returns a random height for the next fog; now and then it is a tall one.</summary>
    static float FogHeight(FogCfg cfg)
    {
        float usual = Math.Max(1, cfg.height);
        if (Dice.value >= cfg.tallChance) return usual * Dice.Range(1 - cfg.heightSpread, 1 + cfg.heightSpread);
        return Dice.Range(Math.Min(2 * usual, cfg.tallMax), Math.Max(2 * usual, cfg.tallMax));
    }

    /// <summary>
    /// A random moment that is still ahead, in those parts of the sol that may have fog; −1 if none is left. Counts from dawn, like
    /// clock, which is now.
    /// </summary>
    static float FogTime(FogCfg cfg, float clock)
    {
        float day = World.DayLength, morningEnd = Fog.MORNING * day, noFog = -1;
        // On is a switch from the settings: below 0.5 no fog may begin between these two times.
        ReadOnlySpan<(float On, float From, float To)> windows =
        [
            (cfg.morning, 0, morningEnd),
            (cfg.day, morningEnd, day),
            (cfg.night, day, day + World.NightLength),
        ];
        float total = 0;
        foreach (var window in windows) total += Left(window);
        if (total <= 0.01f) return noFog;

        float at = Dice.Range(0, total);
        foreach (var window in windows)
        {
            float left = Left(window);
            if (at < left) return Math.Max(clock, window.From) + at;
            at -= left;
        }
        return noFog;

        float Left((float On, float From, float To) w) => w.On < 0.5f ? 0 : Math.Max(0, w.To - Math.Max(clock, w.From));
    }
}
