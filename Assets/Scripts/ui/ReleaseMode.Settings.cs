namespace Tarnwel;

/// <summary>What a player may set in the pause menu.</summary>
public static partial class ReleaseMode
{
    public const int SCALE_STEPS = 4;

    /// <summary>The smallest scale of the view, and the difference from one choice to the next.</summary>
    const float SCALE_LEAST = 0.7f, SCALE_STEP = 0.1f;

    public static float Sfx
    {
        get => GameConfig.I?.sounds.sfx ?? 1;
        set
        {
            if (GameConfig.I is { } config) config.sounds.sfx = Maths.Clamp01(value);
        }
    }

    public static float Music
    {
        get => GameConfig.I?.music.volume ?? 0.7f;
        set
        {
            if (GameConfig.I is { } config) config.music.volume = Maths.Clamp01(value);
        }
    }

    public static bool Full
    {
        get => ScreenSetup.Full;
        set
        {
            if (value != ScreenSetup.Full) CheatBar.ToggleFullscreen();
        }
    }

    public static bool VSync
    {
        get => GameConfig.I is null or { game.vsync: > 0.5f };
        set
        {
            if (GameConfig.I is { } config) config.game.vsync = value ? 1 : 0;
        }
    }

    /// <summary>Number of the chosen view, from the smallest part of the world (0) to the largest.</summary>
    public static int Scale
    {
        get => GameConfig.I is { } config ? StepOf(config.game.viewScale) : SCALE_STEPS - 1;
        set
        {
            if (GameConfig.I is { } config)
                config.game.viewScale = Math.Clamp(value, 0, SCALE_STEPS - 1) * SCALE_STEP + SCALE_LEAST;
        }
    }

    static int StepOf(float scale) => Math.Clamp(Maths.RoundInt((scale - SCALE_LEAST) / SCALE_STEP), 0, SCALE_STEPS - 1);

    /// <summary>
    /// Difficulty: 0 easy, 1 normal, 2 hard. In network play the host decides; the menu shows his choice even before it takes
    /// effect.
    /// </summary>
    public static int Difficulty
    {
        get
        {
            if (Lockstep.DifficultyDue >= 0) return Lockstep.DifficultyDue;
            return GameConfig.I is { } config ? Math.Clamp(Maths.RoundInt(config.hardness.difficultyLevel), 0, 2) : 1;
        }
        set
        {
            if (GameConfig.I is not { } config) return;
            int level = Math.Clamp(value, 0, 2);
            if (Lockstep.Running) Lockstep.QueueDifficulty(level);
            else config.hardness.difficultyLevel = level;
        }
    }
}
