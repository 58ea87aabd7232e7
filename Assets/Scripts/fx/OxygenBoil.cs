namespace Tarnwel;

/// <summary>Creatures boil in air that can be breathed.</summary>
public sealed partial class OxygenBoil : Component
{
    public enum Kind { Steam, Spit, Bubble }

    public static OxygenBoil I;

    [Unbuilt] public static void Create(SceneObject parent) { }
    [Unbuilt] public void EmitAt(Vector2 at, Kind kind, int order) { }
}
