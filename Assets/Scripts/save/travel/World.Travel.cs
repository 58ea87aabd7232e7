using System.Globalization;

namespace Tarnwel;

// A party flies from biome to biome. Each biome that it leaves is kept as a party of its own.
public sealed partial class World
{
    /// <summary>A biome that is being made while the party is on its way there.</summary>
    public sealed class FreshBiome
    {
        /// <summary>The party as it left the last biome.</summary>
        public SaveData party;

        /// <summary>
        /// The biome's number; which biome of the party's journey it is, from 1; and the seeds of its map and of its raids.
        /// </summary>
        public int biome, visit, seed, raidSeed;

        /// <summary>The biomes that the party has left, the last one too.</summary>
        public List<BiomeStoreSave> atlas;

        /// <summary>Volume of all sound before it was muted for the making of the biome.</summary>
        public float volume;
    }

    /// <summary>The biome that is being made now; null for none.</summary>
    [Lasting(Because.HANDOVER)] public static FreshBiome newBiome;

    /// <summary>What is known of the party for which this world is built; null for a new party.</summary>
    SaveData PartyRecord => newBiome?.party ?? resume;

    /// <summary>Whether this world is only built to be written down as a new biome.</summary>
    public static bool FreshPass => newBiome != null;

    /// <summary>Whether the party is about to leave this world for the next one.</summary>
    [Party] public static bool Departing;

    /// <summary>The biomes that the party has left.</summary>
    public readonly List<BiomeStoreSave> atlas = [];

    /// <summary>
    /// Key of the biome to which the party next comes down; null or empty if it comes back down to this one.
    /// </summary>
    public string NextBiome;

    /// <summary>How far freed oxygen has turned the sky of a biome blue, 0 to 1.</summary>
    public float AirBlueOf(BiomeCard card)
    {
        if (card?.Number == Biome) return AirBlue;
        if (atlas.Find(left => left.key == card?.Key)?.Read(out _)?.world.air is not { } air) return 0;
        return AirBlueBy(air.forced, air.forcedOn, air.freed, air.level);
    }

    /// <summary>Minimum and maximum pixels from one cave to the next, without a strait, whatever the settings say.</summary>
    const float NEAREST_CAVES = 3000, FARTHEST_CAVES = 6000;

    /// <summary>Sets how many caves each side has and how far apart they lie, and clears what was planned for another biome.</summary>
    public static void ApplyBiome()
    {
        const string CAVES = "--caves=";
        var cfg = GameConfig.I;
        CaveCount = RaidRange.InArgs() ? MAX_CAVES : cfg.progress.CavesAt(BiomeVisit);
        foreach (string key in Tarnwel.LaunchKeys.OfWorld)
            if (key.StartsWith(CAVES, StringComparison.Ordinal) &&
                int.TryParse(key.AsSpan(CAVES.Length), CultureInfo.InvariantCulture, out int caves))
                CaveCount = Math.Clamp(caves, 1, MAX_CAVES);
        CAVE_STEP = Math.Clamp(cfg.layout.constant, NEAREST_CAVES, FARTHEST_CAVES) + StraitRoom;
        ApplyYardRoom();
        slotsLeft = slotsRight = null;
        var card = Biomes.Current;
        Log.Info($"Биом: {card.Title} ({card.Key}), посещение {BiomeVisit}, пещер на сторону {CaveCount}");
    }
}
