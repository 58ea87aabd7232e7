namespace Tarnwel;

public sealed partial class World
{
    /// <summary>The right edge of the charge station as it is drawn.</summary>
    [Unbuilt] public float StationRight() => 0;

    /// <summary>The ground for the trap of the biome's next pet, not a number without room.</summary>
    [Unbuilt] public float PetTrapSpot(int i) => float.NaN;
    [Unbuilt] public static DuneTrapSave SavedTrap(WorldSave saved, string key) => null;
}
