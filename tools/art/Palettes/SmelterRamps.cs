namespace Tarnwel.Art;

/// <summary>The smelter: bricks in the miners' orange, pale stones around its fires, and the black of its back wall.</summary>
static class SmelterRamps
{
    public static readonly Ramp
        Kiln = new(0x56282A, 0x96462E, 0xC66C3A, 0xEAA468), Soot = new(0x19141A, 0x2A1E22, 0x422A2A, 0x643A30),
        Firebrick = new(0x765A50, 0xB0906E, 0xDCC094, 0xF6E6BE), Lining = new(0x3A3036, 0x584A4C, 0x74645E, 0x948274);

    /// <summary>No colours but amounts: the game reads from their red how much heat falls on a pixel.</summary>
    public static readonly Ramp[] Heat =
        [.. Enumerable.Range(0, 64).Select(i => i * 4 << 16).Select(red => Ramp.Lamp(red, red, red, red))];
}
