using static Tarnwel.Art.Ramp;

namespace Tarnwel.Art;

/// <summary>What winter is made of. DarkSnow: the ridge in the foreground, and what stands on it.</summary>
static class WinterRamps
{
    // What a thaw brings to light: wet earth and the first grass, and both in the dark of the ridge.
    public static readonly Ramp
        Mud = new(0x33292A, 0x4E3E38, 0x705A48, 0x96805E), Sprout = new(0x34462E, 0x56703A, 0x84A046, 0xBCCC66),
        Dusk = new(0x13120F, 0x1E1C16, 0x3A3A26, 0x767A48);

    // Materials that are lit by the scene. Ice: icicles.
    public static readonly Ramp
        Snow = new(0x7486B4, 0xA4B8DA, 0xD2E0F0, 0xF6FBFF) { Melts = true },
        Ice = new(0x2A5A88, 0x4E94C0, 0x94D0E8, 0xE2FAFF) { Melts = true },
        Glacier = new(0x2C4868, 0x46708E, 0x74A2B8, 0xB4D6E0), Permafrost = new(0x262A3A, 0x383E52, 0x525A70, 0x7C869C),
        Needle = new(0x1C3038, 0x2C4A4C, 0x466A62, 0x7C9C8A), Concrete = new(0x343C54, 0x505A76, 0x78849E, 0xA8B4C8),
        Timber = new(0x4A2E2C, 0x744838, 0xA06A4A, 0xCE9A6C), Fur = new(0x46343C, 0x765650, 0xAC846A, 0xE2C69E),
        SignalOrange = new(0x80301E, 0xC85A2A, 0xF28C44, 0xFFC684),
        DarkSnow = new(0x10141F, 0x182030, 0x34465E, 0x7890AC) { Melts = true, Below = Dusk };

    /// <summary>Snow that lies on bare ground, or is heaped up on it.</summary>
    public static readonly Ramp Drift = Snow.On(Mud);

    // Lights in the sky, which shine by themselves.
    public static readonly Ramp
        PolarLight = Lamp(0x3A3C9C, 0x2CBE9A, 0x8CF6BE, 0xF2FFEC),
        Veil = new(0x24207C, 0x20508C, 0x1E9870, 0x60E8A4) { Kind = Kind.Aura };

    // Breath in cold air.
    public static readonly Ramp Steam = new(0x8C9CBC, 0xB8C6DC, 0xDCE6F2, 0xFFFFFF) { Opacity = .6f };
}
