using static Tarnwel.Art.Ramp;

namespace Tarnwel.Art;

/// <summary>What the megapolis is made of. Haze: its farthest towers, which look pale.</summary>
static class MegapolisRamps
{
    public static readonly Ramp
        Concrete = new(0x3C404E, 0x5C6270, 0x868C96, 0xB4B8BC), Facade = new(0x262E3C, 0x3A4656, 0x586878, 0x8496A4),
        Asphalt = new(0x1E2029, 0x2F333E, 0x4A505C, 0x78808C), Brick = new(0x44302F, 0x6A463E, 0x946654, 0xBE9276),
        Water = new(0x14263A, 0x213E56, 0x3A6480, 0x8EBCCA),
        Haze = new(0x3E5A74, 0x587890, 0x7896AA, 0x98B2C2);

    // Shines by itself: the heart below the city.
    public static readonly Ramp Ember = Lamp(0x6A1A1C, 0xD8431F, 0xFF9440, 0xFFF0B0);

    // Steam, and light in the air. Pulse: the glow with which the heart beats.
    public static readonly Ramp
        Steam = new(0x8A98A8, 0xB2BECA, 0xD4DCE2, 0xF4F8FA) { Opacity = .42f },
        Pulse = new(0x1E0C02, 0x422006, 0x74380C, 0xB4641C) { Kind = Kind.Aura },
        LampLight = new(0x24180A, 0x402A14, 0x5E4220, 0x8A6432) { Kind = Kind.Aura };
}
