namespace Tarnwel;

/// <summary>How burrowing creatures look under the ground.</summary>
public static partial class UnderLook
{
    [Unbuilt] public static void Apply(SpriteRenderer renderer) { }

    /// <summary>Once in every frame in which somebody is under the ground.</summary>
    [Unbuilt] public static void Tick() { }
}
