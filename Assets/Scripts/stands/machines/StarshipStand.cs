namespace Tarnwel;

/// <summary>The starship's parts in a row, and its launch tower.</summary>
public sealed partial class StarshipStand : Component
{
    [Unbuilt] public static void Spawn(World world, float fromX) { }
}
