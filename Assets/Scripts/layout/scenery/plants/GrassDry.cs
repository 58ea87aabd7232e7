namespace Tarnwel;

/// <summary>The material of grass, as dry as the biome makes it.</summary>
public static partial class GrassDry
{
    [Unbuilt] public static Material Material => World.LitMaterial;
    [Unbuilt] public static void Tick() { }
}
