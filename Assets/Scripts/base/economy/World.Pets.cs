namespace Tarnwel;

public sealed partial class World
{
    public PetLab petLab;
    [Unbuilt] public SecretLab PetLabInside => null;

    /// <summary>The dunes that hold this biome's pets, in the order of its pets.</summary>
    public readonly List<DuneTrap> petTraps = [];
    [Unbuilt] public DuneTrap PetTrapOf(string key) => null;

    /// <summary>The right edge of the charge station as it is drawn.</summary>
    [Unbuilt] public float StationRight() => 0;

    /// <summary>The ground for the trap of the biome's next pet, not a number without room.</summary>
    [Unbuilt] public float PetTrapSpot(int i) => float.NaN;
    public const float PetTrapHalf = 80;
    [Unbuilt] public static DuneTrapSave SavedTrap(WorldSave saved, string key) => null;
}
