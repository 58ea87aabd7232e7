namespace Tarnwel;

/// <summary>Flames on a burning creature.</summary>
public sealed partial class Burning : Component
{
    [Unbuilt] public static void Attach(Enemy e) { }
}
