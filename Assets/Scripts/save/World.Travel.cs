namespace Tarnwel;

// A party flies from biome to biome. Each biome that it leaves is kept as a party of its own.
public sealed partial class World
{
    /// <summary>A biome that is being made while the party is on its way there.</summary>
    public sealed class FreshBiome
    {
        /// <summary>As it left the last one.</summary>
        public SaveData party;
        public int biome, visit, seed, raidSeed;
        public List<BiomeStoreSave> atlas;

        /// <summary>How loud it was before the flight.</summary>
        public float volume;
    }

    [Lasting("перелёт: передаёт партию в следующую сцену")] public static FreshBiome fresh;
    public static bool FreshPass => fresh != null;
    [Party] public static bool Departing;

    /// <summary>The biomes that the party has left.</summary>
    public readonly List<BiomeStoreSave> atlas = [];

    /// <summary>Where the next descent goes, none for back down.</summary>
    public string NextBiome;

    /// <summary>Everybody is up there and may choose where to go.</summary>
    [Unbuilt] public static bool BiomeChoice => false;

    [Unbuilt] public int BiomesVisited => 1;
    [Unbuilt] public int VisitCount => 1;
    [Unbuilt] public BiomeCard VisitedAt(int visit) => null;
    [Unbuilt] public bool Visited(BiomeCard card) => false;
    [Unbuilt] public List<BiomeCard> VisitOrder() => [];

    /// <summary>How blue its sky is.</summary>
    [Unbuilt] public float AirBlueOf(BiomeCard card) => 0;

    /// <summary>A biome by its key, title or number.</summary>
    [Unbuilt] public static BiomeCard BiomeArg(string word) => null;
    [Unbuilt] public static void ApplyBiome() { }

    [Unbuilt] public BiomeCard DescentBiome() => null;
    [Unbuilt] public bool FlyTo(BiomeCard to, bool towerGone) => false;
    [Unbuilt] public void FinishFresh() { }

    /// <summary>Time stands still below while everybody is on the platform.</summary>
    [Unbuilt] public void HoldTime(bool on) { }

    /// <summary>Forgets the launch keys that have played their part before a flight.</summary>
    [Unbuilt] public void DropReplayKeys() { }
}
