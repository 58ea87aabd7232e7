namespace Tarnwel.Art;

/// <summary>What the desert is made of. GreenGlass is melted sand. Dusk: the nearly black dunes in the foreground.</summary>
static class DesertRamps
{
    public static readonly Ramp
        Sand = Grains(1), Clay = new(0x5E3236, 0x8C4C3E, 0xB87048, 0xE0A268),
        Umber = new(0x2A1A22, 0x422832, 0x5E3A3A, 0x86584C), Bone = new(0x8C7468, 0xC4A88C, 0xE8D6B4, 0xFFF8E2),
        Salt = new(0x9C9CA8, 0xD0CCC8, 0xEEE8DC, 0xFFFFF8), GreenGlass = new(0x2A6470, 0x4EA4A4, 0x96DCC8, 0xE6FFF0),
        CamelWool = new(0x5E3432, 0x905A42, 0xC08A5C, 0xEABE8A), Dusk = new(0x1A1218, 0x241820, 0x30212A, 0x74503E);

    /// <summary>Films: sand in the air, and hot air that shows what is far away.</summary>
    public static readonly Ramp
        Grain = Grains(.9f),
        Mirage = new(0x4C8CA4, 0x78B4BC, 0xB4DAD0, 0xF8FAE8) { Opacity = .7f };

    static Ramp Grains(float opacity) => new(0xA4624C, 0xDC9866, 0xF6C08A, 0xFFE4BA) { Opacity = opacity };
}
