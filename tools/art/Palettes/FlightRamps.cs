namespace Tarnwel.Art;

/// <summary>Craft, launch sites, outposts, and plants on board. Shadows are mostly violet: hulls have a warm and a cool side.</summary>
static class FlightRamps
{
    public static readonly Ramp
        Enamel = new(0x585878, 0x9492A8, 0xD4CEC6, 0xFAF2DE), Red = new(0x5E2036, 0xA83430, 0xE05A38, 0xFFA068),
        BlueSteel = new(0x222838, 0x38445A, 0x5A6E84, 0x92A8B6), Bronze = new(0x42283A, 0x84503C, 0xC4844E, 0xF6D094),
        Soot = new(0x1E1A24, 0x382C34, 0x5A4444, 0x8A6858), Rust = new(0x40242A, 0x70402E, 0xA0643C, 0xC8925C),
        Foil = new(0x603A2C, 0xA87030, 0xE4AC48, 0xFFECA4), SolarCell = new(0x161E48, 0x223878, 0x3862A8, 0x7CB4E0);

    /// <summary>Plants behind lit windows, which shine as those do.</summary>
    public static readonly Ramp Greenery = Ramp.Lamp(0x16323C, 0x24564E, 0x5A8660, 0xC8BE7C);
}
