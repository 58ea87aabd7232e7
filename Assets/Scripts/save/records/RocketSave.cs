namespace Tarnwel;

/// <summary>How far the party has come with its rocket, and what goes on in orbit.</summary>
[Serializable]
public sealed class RocketSave
{
    /// <summary>The three workshops of the rocket: hive, carousel and smelter.</summary>
    public List<RocketFactorySave> factories = [];

    public int placed;
    public bool woke;
    public float droneX = float.NaN;
    public float droneY;

    /// <summary>The part that the drone carries, −1 for none.</summary>
    public int carry = -1;

    public float hang;
    public bool platform;

    /// <summary>Number of spare bodies in which the hero can wake up again.</summary>
    public int bodies = 3;

    public bool introWall, respawnHold, warlordLeft, warlordFollows;
    public float warlordDeckX = float.NaN;
    public int ribbons = 4;
    public bool approved;

    /// <summary>The biome where the rocket stands.</summary>
    public string rocketAt = "";

    /// <summary>The biome chosen on the hologram.</summary>
    public string above;

    public List<string> deaths = [];

    /// <summary>Where the party is: 0 on the ground, 1 on the orbital platform with the rocket, 2 there without it.</summary>
    public int aloft;

    public float aloftX = float.NaN;
}
