namespace Tarnwel.NetSoak;

/// <summary>The long matches that together see every biome, both bosses, flights, and trips through a portal.</summary>
static class Plan
{
    public static readonly Dictionary<string, Scenario> SCENARIOS = new()
    {
        // Flights through all five biomes, with 210 seconds on the ground of each, and no blow now and then that wrecks a walker.
        ["biomes"] = new() { Seconds = 1800, BiomeCount = 5, Stay = 210, BlowEvery = 0, Armed = true },
        ["rift"]   = new() { Seconds = 600, Keys = ["--titanboss"] },
        ["salt"]   = new() { Seconds = 600, Keys = ["--biome=desert", "--titanbossoxygen", "--saltrise"] },
        ["claws"]  = new() { Seconds = 600, Keys = ["--saltrock"] },
        ["portal"] = new() { Seconds = 600, Keys = ["--outpost"] },
    };
}
