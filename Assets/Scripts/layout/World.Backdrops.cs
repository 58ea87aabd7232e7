namespace Tarnwel;

// Ruined houses, and far pictures on the horizon.
public sealed partial class World
{
    public readonly List<Backdrop> Backdrops = [];

    /// <summary>The far pictures that stand on the horizon.</summary>
    public readonly List<(SpriteRenderer Sr, float X, string Kind)> scenery = [];

    /// <summary>Keeps ground for houses before small things take it, and builds them when those stand.</summary>
    [Unbuilt] public void ReserveLots() { }
    [Unbuilt] public void BuildLots() { }
    [Unbuilt] public void PlaceBackdrops() { }
    [Unbuilt] public Backdrop MakeBackdrop(string kind, float x, int seed, int depth, List<Layout.Window> keys = null) => null;

    /// <summary>Houses that stand together, each group with its first one.</summary>
    [Unbuilt] public List<(float lo, float hi, int count, Backdrop first)> Quarters() => [];

    /// <summary>It is darker between houses.</summary>
    [Unbuilt] public void BackdropGloom() { }

    [Lasting("отладочный ключ или переключатель: живёт всю сессию")] public static bool HideScenery;

    /// <summary>The sheets of the biome's far pictures.</summary>
    [Unbuilt] public static string[] Scenery => [];
    [Unbuilt] public void PlaceScenery(List<string> savedKinds, List<float> savedXs) { }
    [Unbuilt] public void RebuildScenery() { }

    /// <summary>Puts them where a camera sees them.</summary>
    [Unbuilt] public void PlaceScenery(float camX) { }
}
