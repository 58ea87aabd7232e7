namespace Tarnwel.Art;

/// <summary>What glows at an outpost, in the pink of the destroyed cave on which it stands.</summary>
static class PortalRamps
{
    /// <summary>Rift: what glows inside tanks. Shine: the portal's lamps, and the arc between its horns.</summary>
    public static readonly Ramp Rift = Ramp.Lamp(0x28061C, 0x640E3A, 0xBC225C, 0xFC74A2),
        Shine = Ramp.Lamp(0x8E144A, 0xE43E76, 0xFC74A2, 0xFFBED8);

    /// <summary>The lamps' glass while they are out.</summary>
    public static readonly Ramp Unlit = new(0x1E0A1C, 0x3C1230, 0x642046, 0x8C3860);
}
