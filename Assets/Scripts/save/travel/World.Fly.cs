namespace Tarnwel;

// A flight puts this biome into the atlas, which holds a record of each biome that the party has left, and raises the other one
// from its record. A biome that nobody has seen yet is first built as a world of its own, only to be written down.
public sealed partial class World
{
    const string FLY_KEY = "--flyto=";

    /// <summary>Largest seed from which the raids of a new biome can follow.</summary>
    const int FLIGHT_RAID_SEEDS = 99991;

    /// <summary>Number of flights in this run whose goal the launch key has chosen.</summary>
    [Lasting(Because.LAUNCH_KEY)] static int flyStep;

    /// <summary>
    /// The biome to which the next descent goes, chosen on the hologram or by a launch key; null to return to the present one.
    /// Each call takes the key's next biome.
    /// </summary>
    public BiomeCard DescentBiome()
    {
        if (!string.IsNullOrEmpty(NextBiome))
        {
            if (Biomes.ByKey(NextBiome) is { } chosen) return chosen;
            Log.Error($"Перелёт: биома «{NextBiome}» нет в Biomes.All — спуск сюда же");
            return null;
        }
        string[] keys = Tarnwel.LaunchKeys.OfWorld;
        if (Array.Find(keys, static arg => arg.StartsWith(FLY_KEY, StringComparison.Ordinal)) is not { } key) return null;
        string[] words = key[FLY_KEY.Length..].Split(',');
        if (BiomeArg(words[flyStep++ % words.Length]) is { } named) return named;
        Log.Error($"Ключ {key}: такого биома нет — ключ, имя или номер из Biomes.All");
        return null;
    }

    /// <summary>
    /// Flies to another biome. Returns false if the flight is called off; this world and its atlas are then as they were.
    /// </summary>
    /// <param name="towerGone">Whether this biome's rocket stays in space, so that its tower begins a new one.</param>
    public bool FlyTo(BiomeCard to, bool towerGone)
    {
        HoldTime(on: false);
        var from = Capture();
        var stored = Store(from, Biomes.Current.Key, BiomeVisit, towerGone);
        PetHall.Depart(this, from);
        var record = atlas.FindLast(left => left.key == to.Key);
        List<BiomeStoreSave> others = [.. atlas.Where(left => left.key != to.Key && left.key != stored.key), stored];
        Log.Info($"Перелёт: {Biomes.Current.Title} (посещение {BiomeVisit}) уходит в атлас, спуск на {to.Title}"
            + (record != null ? " — посещён, поднимается его запись" : " — новый, строится с нуля"));
        if (record != null) return Revisit(record, from, others);
        OrderFresh(to, from, others);
        return true;
    }

    /// <summary>Flies to a biome that the party has left before.</summary>
    bool Revisit(BiomeStoreSave record, SaveData from, List<BiomeStoreSave> others)
    {
        if (record.Read(out string fault) is not { } next)
        {
            Log.Error($"Перелёт: запись биома «{record.key}» не прочесть ({fault}) — биом не сменился");
            return false;
        }
        if (next.world.difficultyIndex < 1) next.world.difficultyIndex = Math.Max(next.world.day, 1);
        Carry(from, next);

        // An old record may keep the second player's planks and energy elsewhere.
        OldSecond.Into(record.json, next.secondSeat);
        (next.biome, next.biomeVisit, next.atlas) = (record.key, record.visit, others);
        return Raise(next, record.towerGone);
    }

    /// <summary>Builds a biome that nobody has seen yet; <see cref="FinishFresh"/> then writes it down.</summary>
    void OrderFresh(BiomeCard to, SaveData from, List<BiomeStoreSave> others)
    {
        // A seed of the new biome, from 1 to "count", that follows from one of the last biome.
        int Derived(int seed, int count) => Math.Abs(unchecked(to.Number * 7919 + seed * 31) % count) + 1;
        newBiome = new()
        {
            party = from, biome = to.Number, visit = Math.Max(others.Max(static left => left.visit), 1) + 1, atlas = others,
            seed = Derived(Seed, CLOCK_SEEDS), raidSeed = Derived(RaidSeed, FLIGHT_RAID_SEEDS), volume = Audio.Volume,
        };
        // The world that is built only for its record stays silent. Under a flight's cover the flight's own sounds play on.
        if (!FlightCover.Pending) Audio.Volume = 0;
        Lockstep.WorldReload();
        Scenes.Reload();
    }

    /// <summary>
    /// Ends the world that was built only to make a new biome. The party moves into its record, which is then loaded like that of
    /// a visited biome.
    /// </summary>
    public void FinishFresh()
    {
        var order = newBiome;
        (newBiome, Departing) = (null, true);
        var next = Capture();
        Carry(order.party, next);
        var ws = next.world;
        (ws.difficultyIndex, ws.blood, ws.raid) = (1, false, new() { seed = order.raidSeed });
        (next.biome, next.biomeVisit, next.atlas) = (Biomes.Current.Key, order.visit, order.atlas);

        // A new biome begins with one camel. It is made in the world in which the party lands, whose clock its timetable needs.
        next.caravan.camels.Clear();
        if (FlightCover.Active) FlightCover.Relay();
        else Audio.Volume = order.volume;

        // The world that the party came from is gone, so there is no way back: without a file it goes on from memory.
        if (!SaveGame.HandOver(next, InCache(FLIGHT_FILE))) SaveGame.HandOverInMemory(next);
        ReloadToDescend(resetTower: false);
    }

    /// <summary>Forgets a flight whose next world won't come.</summary>
    public static void DropFlight()
    {
        if (newBiome != null) Audio.Volume = newBiome.volume;
        (newBiome, coldDescent, missedHere) = (null, 0, default);
    }
}
