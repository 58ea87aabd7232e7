namespace Tarnwel;

/// <summary>The player's own settings, which outlive updates of the shipped configuration.</summary>
public static class UserPrefs
{
    /// <summary>Lays the player's settings over freshly read values.</summary>
    [Unbuilt]
    public static void Apply(GameConfig values) { }

    [Unbuilt]
    public static void Save() { }

    /// <summary>Saves when something changed since the last time.</summary>
    [Unbuilt]
    public static void Keep() { }
}
