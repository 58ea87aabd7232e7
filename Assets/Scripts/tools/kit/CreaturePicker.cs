namespace Tarnwel;

/// <summary>Chooses creatures, by biome, whole or part by part.</summary>
public static partial class CreaturePicker
{
    /// <summary>
    /// Creatures go by their number. None offers nobody as well, taken ones can't be chosen, built is given the option
    /// of each step. Destroying the answered shade closes it.
    /// </summary>
    [Unbuilt]
    public static UiObject Open(UiObject overlay, UiObject under, int current, bool none, HashSet<int> taken, Action<int> pick,
        bool stay = false, Action<int, Vector2> drop = null, bool cover = false, Action closed = null,
        Action<int, int[]> built = null, float top = float.NaN, Action reap = null) => null;

    /// <summary>The choices that make up a creature of this kind.</summary>
    [Unbuilt] public static List<AssemblyMenu.Step> Steps(Bestiary.Card card) => [];

    /// <summary>A row with an icon for each biome; answers its width.</summary>
    [Unbuilt]
    public static float BiomeTabs(UiObject parent, int current, Vector2 anchor, float x, float y, Action<int> pick,
        float size) => 0;
}
