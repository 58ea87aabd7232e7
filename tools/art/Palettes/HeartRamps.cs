namespace Tarnwel.Art;

/// <summary>The old tree's stump, the dome's glass and gas, straw, rust, and glass that no longer shines.</summary>
static class HeartRamps
{
    public static readonly Ramp
        Straw = new(0x5C4A2C, 0x8E7434, 0xC8A848, 0xF0DC82),
        Rust = new(0x3A2A2A, 0x5E4238, 0x86604A, 0xB08A68), Unlit = new(0x262830, 0x3A3E48, 0x565C68, 0x7C8290),
        Gas = new(0x4C90E0, 0x74B4F2, 0xACDCFC, 0xE0F6FF) { Opacity = .86f },
        GasFar = new(0x5AA4EA, 0x70B6F2, 0x8ECCF8, 0xB4E2FC) { Opacity = .86f },
        GasAir = new(0x2C78D4, 0x4496E4, 0x66B2F0, 0x90D0F8) { Opacity = .86f },
        Crack = new(0x9CC8DC, 0xC4E6F2, 0xE4F8FF, 0xFFFFFF) { Opacity = .9f },
        Gap = new(0x0C1C3C, 0x16305C, 0x24487C, 0x3C6CA4) { Opacity = .85f },
        Shard = new(0x3C7898, 0x74B4D0, 0xB4E4F4, 0xF4FEFF),
        Wood = new(0x8A5C46, 0xC08C5E, 0xE8C08C, 0xFCE8BC), Shoot = new(0x1F6A40, 0x45A646, 0x8EDC50, 0xE0FA88);

    /// <summary>The tree's light in the dome, from its last shimmer to its heart.</summary>
    public static readonly Ramp[] Light =
    [
        Film(0x6CC8E0, opacity: .03f), Film(0x6CCCDC, .07f), Film(0x6CD0D8, .11f), Film(0x70D8CC, .16f), Film(0x74E0C0, .22f),
        Film(0x7CE8B4, .28f), Film(0x88F0AC, .35f), Film(0x98F4A8, .43f), Film(0xACF6AC, .52f), Film(0xC0F8B0, .62f),
    ];

    /// <summary>The lit dome's edge, and what its glass mirrors.</summary>
    public static readonly Ramp
        Edge = new(0x58B890, 0x84D6A1, 0x94E8C4, 0xB0F4C4) { Opacity = .85f },
        Mirror = new(0x70D8A0, 0x8CE8B8, 0x90ECB0, 0xB0F8C8) { Opacity = .6f };

    static Ramp Film(int colour, float opacity) => new(colour, colour, colour, colour) { Opacity = opacity };
}
