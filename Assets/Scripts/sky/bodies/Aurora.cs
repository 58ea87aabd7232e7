namespace Tarnwel;

/// <summary>The northern lights, which hold creatures in awe.</summary>
public sealed partial class Aurora : Component
{
    public static Aurora I;

    public bool On;

    /// <summary>It is on or about to be, and needs an open sky.</summary>
    [Unbuilt] public bool WantsClear => false;

    /// <summary>Creatures stand and look.</summary>
    [Unbuilt] public static bool Awe => false;

    /// <summary>It draws the glow on a creature, so it is no part of a body.</summary>
    [Unbuilt] public static bool IsGlow(SpriteRenderer sr) => false;
    [Unbuilt] public static void Create(Camera cam) { }

    /// <summary>The world's light with the curtains' colour in it.</summary>
    [Unbuilt] public Color Light(Color lit) => lit;
    [Unbuilt] public void Begin() { }
    [Unbuilt] public void End() { }
    [Unbuilt] public void PlaceFor(Camera eye) { }
}
