namespace Tarnwel;

// Achievements for events that the game reports, and for what is looked up in the world once a second.
public static partial class Achievements
{
    /// <summary>Seconds for which a player must stand at the very end of the orbital platform.</summary>
    public const float BRINK_TIME = 3;

    /// <summary>The last of the party's sols (days), in whatever biome, on which a destroyed cave counts as early.</summary>
    const int CAVE_BY_SOL = 20;

    /// <summary>Seconds between two looks at the world.</summary>
    const float TICK = 1;

    [Lasting(Because.PROGRAM)] static float tickT;

    /// <summary>Grants what belongs to an event of the statistics.</summary>
    public static void Stat(string id)
    {
        if (id == "red_night") RedNight();
        else if (EarnedBy(id) is { } earned) Grant(earned, ANYBODY);
    }

    static string EarnedBy(string stat) => stat switch
    {
        "titan_in"                  => "titan_first",
        "cave_left" or "cave_right" => "rift_first", // The cave nearest the base on a side has fallen.
        "rocket_launch"             => "liftoff_first",
        "boss_dead"                 => "eye_boss",
        "bench"                     => "bench",
        "salt_dead"                 => "salt_boss",
        "oxygen"                    => "oxygen_first",
        _                           => null,
    };

    /// <summary>Called when a creature has been killed, by whomever.</summary>
    public static void Kill()
    {
        if (Live is not { } party) return;
        party.kills++;
        Reach("kills_1000", party.kills);
        Reach("kills_10000", party.kills);
    }

    /// <summary>Called with the grams that a player's beam has just put into a thing.</summary>
    public static void Invested(float grams)
    {
        if (grams <= 0 || Live is not { } party) return;
        party.grams += grams;
        Reach("kilogram", party.WholeGrams);
    }

    /// <summary>Called when a plank of memory has been taken.</summary>
    public static void Plank()
    {
        if (Live is { } party) Reach("all_planks", ++party.planks);
    }

    /// <summary>Called when a robot is lost: this night no longer counts as one without losses.</summary>
    public static void RobotLost() => Live?.robotLost = true;

    /// <summary>Called when a night begins: only robots that are lost from now on count.</summary>
    public static void Dusk() => Live?.robotLost = false;

    /// <summary>Called when the party has lived through a blood night.</summary>
    static void RedNight()
    {
        if (Live is not { } party) return;
        if (!party.robotLost) Grant("red_night_first", ANYBODY);
        Reach("red_nights_10", ++party.redNights);
    }

    /// <summary>Called when a cave has fallen. An early one earns an achievement.</summary>
    public static void CaveFell(int sol)
    {
        if (sol <= CAVE_BY_SOL) Grant("cave_early", ANYBODY);
    }

    /// <summary>Called with the number of creatures that one stomp of the Titan, a huge machine, has crushed.</summary>
    public static void Stomped(int count) => Reach("titan_stomp", count);

    /// <summary>
    /// Called when players have sat down in the colossus. A party can get no further, so this is also where a party without a
    /// death is rewarded.
    /// </summary>
    internal static void Boarded()
    {
        if (!Here || Has("colossus")) return;
        Grant("colossus", ANYBODY);
        bool died = GameStats.Spent(GameStats.Current) > 0 || World.I.SpareBodies < Respawn.BODIES;
        if (!died) Grant("no_death", ANYBODY);
    }

    /// <summary>Looks for achievements that no event tells of.</summary>
    public static void Tick(float dt)
    {
        tickT += dt;
        if (tickT < TICK) return;
        tickT = 0;
        if (Live is not { } party) return;
        var world = World.I;
        Reach("robots_50", world.Robots.Count);
        Reach("robots_100", world.Robots.Count);

        // Some parties found all planks while the goal was still higher.
        Reach("all_planks", party.planks);

        Note(party.biomes, Biomes.Current.Key);
        if (world.Breathable) Note(party.oxygen, Biomes.Current.Key);
        if (party.biomes.Count >= Biomes.All.Length) Grant("all_biomes", ANYBODY);
        if (party.oxygen.Count >= Biomes.All.Length) Grant("all_oxygen", ANYBODY);

        foreach (var enemy in world.Enemies)
            if (enemy.Lives() && enemy.KindNumber is >= 1 and var number) Note(party.kinds, number);
        if (party.kinds.Count >= Bestiary.All.Count) Grant("all_kinds", ANYBODY);
    }

    static void Note<T>(List<T> seen, T one)
    {
        if (!seen.Contains(one)) seen.Add(one);
    }
}
