namespace Tarnwel.Art;

/// <summary>The dead forest. It is gloomy there by day too, so the bare wood is pale.</summary>
static class WoodRamps
{
    public static readonly Ramp
        Rind = new(0x483840, 0x745A50, 0xA28062, 0xCCAA80), Heartwood = new(0x6C6068, 0xA29288, 0xCCBCA4, 0xECE0C6),
        Birch = new(0x787484, 0xB4B0AC, 0xDCD8C8, 0xF6F2E2), Ash = new(0x403C4A, 0x645E66, 0x8E8682, 0xB8AE9E),
        Lichen = new(0x38484C, 0x5C7060, 0x8C9C74, 0xBCC498), Hollow = new(0x1C1620, 0x302428, 0x84502C, 0xC88840),
        MushroomCap = new(0x84402C, 0xC46C34, 0xEC9848, 0xFFC880), MushroomGills = new(0xA88470, 0xDCC09C, 0xF8E8C4, 0xFFFCEC),
        Litter = new(0x221E24, 0x342A2E, 0x4A3A38, 0x6A5244);

    /// <summary>Grass and the finest twigs. They look solid, but whatever isn't quite opaque gets no outline.</summary>
    public static readonly Ramp
        Sprig = new(0x2C222C, 0x40303A, 0x6A4E46, 0x987456) { Opacity = .98f },
        Hay = new(0x6C4434, 0xA47048, 0xCC9C64, 0xECC890) { Opacity = .98f };
}
