namespace Tarnwel;

public sealed partial class World
{
    public PetLab petLab;
    public SecretLab PetLabInside => petLab.Alive()?.Inside;

    /// <summary>The dunes in which this biome's pets are or were stuck, in the order of its pets.</summary>
    public readonly List<DuneTrap> petTraps = [];
    public DuneTrap PetTrapOf(string key) => petTraps.Find(trap => trap.Lives() && trap.Kind?.Key == key);

    /// <summary>Pixels to each side of a trap's middle in which nothing else is placed.</summary>
    public const float PetTrapHalf = 80;

    /// <summary>Returns a pet's trap from a save; null if there is none. Older parties had only the miner's.</summary>
    public static DuneTrapSave SavedTrap(WorldSave saved, string key) =>
        saved?.petTraps.Find(trap => trap.pet == key) ?? (key == "miner" ? saved?.minerTrap : null);
}
