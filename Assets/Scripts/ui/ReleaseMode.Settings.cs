namespace Tarnwel;

// What a player may set in the pause menu.
public static partial class ReleaseMode
{
    /// <summary>Number of views to choose from; see <see cref="Scale"/>.</summary>
    public const int SCALE_STEPS = 4;

    /// <summary>The smallest scale of the view, and the difference from one choice to the next.</summary>
    const float SCALE_LEAST = 0.7f, SCALE_STEP = 0.1f;

    /// <summary>Volume of the sounds, from 0 to 1; Music is that of the music.</summary>
    public static float Sfx
    {
        get => GameConfig.I.sounds.sfx;
        set => GameConfig.I.sounds.sfx = Maths.Clamp01(value);
    }

    public static float Music
    {
        get => GameConfig.I.music.volume;
        set => GameConfig.I.music.volume = Maths.Clamp01(value);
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
        get => GameConfig.I.game.vsync > 0.5f;
        set => GameConfig.I.game.vsync = value ? 1 : 0;
    }

    /// <summary>Number of the chosen view, from the smallest part of the world (0) to the largest.</summary>
    public static int Scale
    {
        get => Math.Clamp(Maths.RoundInt((GameConfig.I.game.viewScale - SCALE_LEAST) / SCALE_STEP), 0, SCALE_STEPS - 1);
        set => GameConfig.I.game.viewScale = Math.Clamp(value, 0, SCALE_STEPS - 1) * SCALE_STEP + SCALE_LEAST;
    }

    /// <summary>
    /// Difficulty: 0 easy, 1 normal, 2 hard. In network play the host decides; his menu shows the choice even before it takes
    /// effect.
    /// </summary>
    public static int Difficulty
    {
        get => Lockstep.DifficultyDue >= 0
            ? Lockstep.DifficultyDue
            : Math.Clamp(Maths.RoundInt(GameConfig.I.hardness.difficultyLevel), 0, 2);
        set
        {
            int level = Math.Clamp(value, 0, 2);
            if (Lockstep.Running) Lockstep.QueueDifficulty(level);
            else GameConfig.I.hardness.difficultyLevel = level;
        }
    }
}
