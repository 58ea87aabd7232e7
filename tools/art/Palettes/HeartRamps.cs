namespace Tarnwel.Art;

/// <summary>The old tree's stump, the dome's glass and gas, straw, rust, and glass that no longer shines.</summary>
static class HeartRamps
{
    public static readonly Ramp
        Straw = new(0x5C4A2C, 0x8E7434, 0xC8A848, 0xF0DC82),
        Rust = new(0x3A2A2A, 0x5E4238, 0x86604A, 0xB08A68), Unlit = new(0x262830, 0x3A3E48, 0x565C68, 0x7C8290),
        Gas = new(0x2274D2, 0x3A90E4, 0x62B2F4, 0xA0DCFF) { Opacity = .68f },
        Cloud = new(0x80A4DC, 0xB4D4F8, 0xDCF0FF, 0xFFFFFF) { Opacity = .92f },
        Crack = new(0x9CC8DC, 0xC4E6F2, 0xE4F8FF, 0xFFFFFF) { Opacity = .9f },
        Shard = new(0x3C7898, 0x74B4D0, 0xB4E4F4, 0xF4FEFF),
        Wood = new(0x8A5C46, 0xC08C5E, 0xE8C08C, 0xFCE8BC), Shoot = new(0x1F6A40, 0x45A646, 0x8EDC50, 0xE0FA88);

    /// <summary>The lit dome, from its heart to the last ring around it; then the glass's edge, and what it mirrors.</summary>
    public static readonly Ramp
        Core = Film(0x8CF0A8, opacity: .8f), Bright = Film(0x70F0AA, opacity: .4f), Filled = Film(0x78E8B0, opacity: .21f),
        Near = Film(0x60D8C8, opacity: .12f), Faint = Film(0x98C8F0, opacity: .06f),
        Edge = new(0x58B890, 0x84D6A1, 0x94E8C4, 0xB0F4C4) { Opacity = .85f },
        Mirror = new(0x70D8A0, 0x8CE8B8, 0x90ECB0, 0xB0F8C8) { Opacity = .6f };

    static Ramp Film(int colour, float opacity) => new(colour, colour, colour, colour) { Opacity = opacity };
}
