namespace Tarnwel;

/// <summary>The peaceful animals of a world: a herd on the pasture by day, and lone ones with a lair.</summary>
public sealed partial class Fauna : Component
{
    public static Fauna I;

    /// <summary>Where a kind of animal is at home.</summary>
    public enum Haunt { Pasture, Woods, Dunes }

    /// <summary>All that are out. Some may be gone already.</summary>
    public readonly List<Grazer> Beasts = [];

    /// <summary>The den before which the herd is to be shown.</summary>
    public Den showDen;

    /// <summary>Only this kind of herd comes.</summary>
    [Unbuilt] public void Force(string key) { }
    [Unbuilt] public void Tick(float delta) { }

    /// <summary>The herd comes out in the morning and goes home at night.</summary>
    [Unbuilt] public void Dawn() { }
    [Unbuilt] public void Leave() { }

    /// <summary>A noise that all within a range hear.</summary>
    [Unbuilt] public void Spook(float atX, float range) { }

    [Unbuilt] public Grazer Spawn(Kind kind, int herdSide, float x, float fill) => null;
    [Unbuilt] public void Showcase(Den den) { }

    /// <summary>The animal of this lair comes out at once.</summary>
    [Unbuilt] public void ShowLair(Haunt home) { }

    [Unbuilt] public HerdSave Capture() => null;
    [Unbuilt] public void Restore(HerdSave s) { }

    [Unbuilt] public string Report() => "";
    [Unbuilt] public string WoodsReport() => "";
    [Unbuilt] public string DunesReport() => "";
}
