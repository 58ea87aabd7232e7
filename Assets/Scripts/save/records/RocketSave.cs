namespace Tarnwel;

/// <summary>How far the party has come with its rocket, and what goes on in orbit.</summary>
[Serializable]
public sealed class RocketSave
{
    /// <summary>The three workshops of the rocket: hive, carousel and smelter.</summary>
    public List<RocketFactorySave> factories = [];

    /// <summary>Number of parts put on the tower. They may still count while the finished rocket is away.</summary>
    public int placed;

    /// <summary>True once the drone has begun to fetch the parts.</summary>
    public bool woke;

    /// <summary>Place of the drone that brings the parts; droneX is NaN if there was none.</summary>
    public float droneX = float.NaN;
    public float droneY;

    /// <summary>The part that the drone carries, counted from the rocket's bottom; −1 for none.</summary>
    public int carry = -1;

    /// <summary>Pixels from the cargo's foot up to the drone.</summary>
    public float hang;

    /// <summary>True once the party has flown to the orbital platform. Waking up there after a death doesn't count.</summary>
    public bool platform;

    /// <summary>Number of spare bodies in which heroes can still wake up again; both players share them.</summary>
    [Within(0, Respawn.BODIES)] public int bodies = 3;

    /// <summary>
    /// introWall: mounds of earth keep a new hero near the base. respawnHold: time on the ground stands still until a hero who
    /// died comes down again.
    /// </summary>
    public bool introWall, respawnHold;

    /// <summary>
    /// True if two are to play over the network, here or in a friend's party, before a new hero has got out of his pod: it falls
    /// again.
    /// </summary>
    public bool introFall;

    /// <summary>warlordLeft: the platform's warlord has jumped after the shuttle. warlordFollows: he is still to land.</summary>
    public bool warlordLeft, warlordFollows;

    /// <summary>Where the warlord stands on the platform (x); NaN if he isn't there.</summary>
    public float warlordDeckX = float.NaN;

    /// <summary>Ribbons of pollen in orbit that still have to burn.</summary>
    public int ribbons = 4;

    /// <summary>True once the platform's inspection has found the rocket clean, so that it can fly again and again.</summary>
    public bool approved;

    /// <summary>Only counts for an approved rocket: the biome on whose tower it stands; empty while it is in orbit.</summary>
    public string rocketAt = "";

    /// <summary>The biome chosen on the hologram; null or empty for the one that the party is in.</summary>
    public string above;

    /// <summary>For each player whose hero died and who is still on the platform, the biome of his death; else empty.</summary>
    public List<string> deaths = [];

    /// <summary>Where the party is: 0 on the ground, 1 on the orbital platform with the rocket, 2 there without it.</summary>
    public int aloft;

    /// <summary>Where the first player stands on the platform (x); NaN if he isn't there.</summary>
    public float aloftX = float.NaN;
}
