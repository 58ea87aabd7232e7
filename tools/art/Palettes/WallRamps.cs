namespace Tarnwel.Art;

/// <summary>Walls are of dull colours: strong ones would count as lamps, which never crack.</summary>
static class WallRamps
{
    public static readonly Ramp
        WallPanel = new(0x28424E, 0x3C646E, 0x5E8E8E, 0x9CC6B4), CastStone = new(0x6A646C, 0xA09890, 0xCCC2B0, 0xEEE6D2),
        Sacking = new(0x54463E, 0x84705A, 0xAC9876, 0xD2C29C);

    /// <summary>The plan of a wall, drawn in the air: its blocks, and the less transparent lines between them.</summary>
    public static readonly Ramp
        Plan = new(0x1C6E90, 0x2CA0D0, 0x56C8EC, 0xA4EEFC) { Kind = Kind.Lamp, Opacity = .8f },
        PlanLine = new(0x1C6E90, 0x2CA0D0, 0x56C8EC, 0xA4EEFC) { Kind = Kind.Lamp, Opacity = .85f };
}
