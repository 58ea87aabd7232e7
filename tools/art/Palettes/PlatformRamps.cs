namespace Tarnwel.Art;

/// <summary>
/// The orbital platform, and the spare body that wakes there. Brine: the liquid in which that body sleeps. Air, Water: what the
/// garden's globe holds. Dusk: the sky above the garden, seen from within.
/// </summary>
static class PlatformRamps
{
    public static readonly Ramp
        BareSkin = new(0x8A4A44, 0xC88462, 0xEEB48A, 0xFFDCB4), Hair = new(0x2E1C24, 0x5A3026, 0x8A4E2C, 0xB87838),
        Shorts = new(0x201C48, 0x34327A, 0x5054A8, 0x8088D0), Padding = new(0x1C2438, 0x2E3C56, 0x465A78, 0x6C86A0);

    public static readonly Ramp
        Water = Ramp.Lamp(0x12405C, 0x207C88, 0x58BCAC, 0xB8F0D0), Brine = Ramp.Lamp(0x123458, 0x1E6490, 0x4CA8CC, 0xD0F4FF),
        Dusk = Ramp.Lamp(0x101C34, 0x1A3C4C, 0x34665E, 0x7C9462);

    public static readonly Ramp Air = new(0x1C5C84, 0x3C9498, 0xA8C888, 0xFFD890) { Opacity = .72f };
}
