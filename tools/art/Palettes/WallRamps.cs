using static Tarnwel.Art.Ramp;

namespace Tarnwel.Art;

static class WallRamps
{
    /// <summary>Teal that the sun has bleached. Strong colours would count as lamps, which never crack.</summary>
    public static readonly Ramp WallPanel = new(0x28424E, 0x3C646E, 0x5E8E8E, 0x9CC6B4);
}
