namespace Tarnwel;

/// <summary>The colours of the sky around the clock: eight states for each biome, each with three moods of the air.</summary>
public static partial class SkyGradients
{
    /// <summary>One hour of the sky.</summary>
    public sealed partial class State
    {
        public string Id;
        public string Title;

        /// <summary>When it comes: 0 is dawn, 1 dusk, 2 dawn again.</summary>
        [Unbuilt] public float At { get; set; }
    }

    [Unbuilt] public static IReadOnlyList<State> States => [];

    /// <summary>Colours of this frame: sunlight, haze, and the sky's bands from the top down.</summary>
    [Party] public static Color LightNow, HazeNow;
    [Party] public static Vector4 TopNow, MidNow, BotNow;

    /// <summary>Shows this mood whatever the air is like; none when negative.</summary>
    [Lasting("отладочный ключ или переключатель: живёт всю сессию")] public static int ForceVariant = -1;

    [Unbuilt] public static Color RedHorizonNow => default;

    [Unbuilt] public static void Tick(World w, float blue, float red, float redLight) { }
    [Unbuilt] public static void Feed(Material sky, World w, float oxygen) { }

    /// <summary>The current biome's colours at an hour.</summary>
    /// <param name="pal">0 air that can be breathed, 1 air that can't, 2 a blood night.</param>
    [Unbuilt] public static void Eval(float p, int pal, Color[] into) { }
    [Unbuilt] public static Color NoonAir(int biome, int pal) => new(0.5f, 0.5f, 0.5f, 1);

    [Unbuilt] public static void Load() { }
    [Unbuilt] public static bool Save() => false;

    /// <summary>Writes the palettes into the game's source.</summary>
    [Unbuilt]
    public static bool BakeToSource(out string trouble)
    {
        trouble = "";
        return false;
    }
}
