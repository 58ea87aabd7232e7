namespace Tarnwel.NetSoak;

public enum Side { None, Host, Guest, Both }

/// <summary>What two copies of the game are to play together, and under what conditions.</summary>
public sealed record Scenario
{
    /// <summary>Seconds of game time, over all the worlds of the match.</summary>
    public double Seconds { get; init; } = 60;

    /// <summary>
    /// Seed of the host's map, of both players' whims and of the relay. The guest comes from a world of its own.
    /// </summary>
    public int Seed { get; init; } = 1;

    /// <summary>Launch keys for the host. The guest's copy has none of them, and takes over from the party what it needs.</summary>
    public string[] Keys { get; init; } = [];

    /// <summary>Who plays in a window.</summary>
    public Side Window { get; init; }

    /// <summary>
    /// Ticks from one drawn picture of a window to the next. Without a graphics card, most of a match's time goes into drawing.
    /// </summary>
    public int DrawEvery { get; init; } = 1;

    /// <summary>The relay loses, doubles and delays nothing, so the match runs as fast as the processor allows.</summary>
    public bool GoodNet { get; init; }

    /// <summary>Seconds from one blow that fells a walker to the next; the seats take turns. 0 for none.</summary>
    public double BlowEvery { get; init; } = 90;

    /// <summary>Every world begins with both turrets built and armed.</summary>
    public bool Armed { get; init; }

    /// <summary>
    /// How many of the biomes the players fly through, from each to the next and from the last back to the first. 0 for staying
    /// at home.
    /// </summary>
    public int BiomeCount { get; init; }

    /// <summary>Seconds that travellers play on the ground until they are put on the platform again.</summary>
    public int Stay { get; init; }

    /// <summary>The second at which the guest's process ends without a word; 0 for never.</summary>
    public int GuestVanishesAt { get; init; }

    /// <summary>Ticks between two records of the whole world, which both copies write to find where they part; 0 for none.</summary>
    public int DumpEvery { get; init; }

    public bool InWindow(int seat) => Window == Side.Both || Window == (seat == 0 ? Side.Host : Side.Guest);
}
