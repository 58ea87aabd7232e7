namespace Tarnwel;

/// <summary>Stretches of the world that each have a sound of their own.</summary>
public static partial class BackgroundSounds
{
    /// <param name="key">Zones of one key are tuned together.</param>
    /// <param name="span">Left and right end, asked anew every time.</param>
    [Unbuilt] public static void Add(Mortal owner, string key, string sound, Func<(float lo, float hi)> span,
        bool varies = false) { }
    [Unbuilt] public static void Tick() { }

    /// <summary>The developers' editor of the zones.</summary>
    [Unbuilt] public static void Tool(World w) { }
}
