namespace Tarnwel.Art;

/// <summary>
/// The hero's walkers. The game finds their glass by its hue, from cyan to sky blue (180 to 212 degrees), and gives it the
/// colour that the player has chosen; so nothing else on them may have such a hue. Hull's hues end just below 180.
/// </summary>
static class WalkerRamps
{
    public static readonly Ramp
        Hull = new(0x1F4645, 0x2E6766, 0x4F918F, 0x93C6AE),

        // Panes and lamps without light, also those of the giants.
        Unlit = new(0x1E2238, 0x2B3352, 0x3C4668, 0x566284),

        // Glass, and the clear glass of an open canopy.
        Pane = new(0x1C5674, 0x2C8AB2, 0x62BADA, 0xD2F6FE), Tint = new(0x2C8AB2, 0x2C8AB2, 0x62BADA, 0x62BADA) { Opacity = .22f };
}
