namespace Tarnwel.Art;

/// <summary>What grows and lies at the water's edge.</summary>
static class ShoreRamps
{
    /// <summary>
    /// Their opacity is below 1 so that thin stalks and leaves get no outline. Velvet: the brown heads of cattails and bulrushes.
    /// Bell: blue flowers. Pad: the leaves of water lilies.
    /// </summary>
    public static readonly Ramp
        Rush = new(0x24463C, 0x3C7050, 0x6CA45C, 0xB4D884) { Opacity = .98f },
        Horsetail = new(0x2C4C48, 0x4C8470, 0x84BC94, 0xC8E8BC) { Opacity = .98f },
        Plume = new(0x8C6C58, 0xC0A078, 0xE8D4A4, 0xFFF6D8) { Opacity = .98f },
        Velvet = new(0x3C2420, 0x643824, 0x945830, 0xC08448) { Opacity = .98f },
        Bell = new(0x48489C, 0x7078D0, 0xA8B4F4, 0xE4ECFF) { Opacity = .98f },
        Lily = new(0xB8A8A0, 0xE4DCD0, 0xFCF8EC, 0xFFFFFF) { Opacity = .98f },
        Pollen = new(0xA86820, 0xE09C28, 0xFFD050, 0xFFF0A0) { Opacity = .98f },
        Pad = new(0x1C4440, 0x347450, 0x60AC60, 0xA8DC84) { Opacity = .98f };

    /// <summary>Crown: the leaves of a mangrove.</summary>
    public static readonly Ramp
        Root = new(0x3C2C2C, 0x684838, 0x98704C, 0xC8A070), Driftwood = new(0x585054, 0x8C8078, 0xBCB09C, 0xE8DEC4),
        Crown = new(0x204840, 0x387450, 0x64A458, 0xB0D878);
}
