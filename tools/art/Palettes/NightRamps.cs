namespace Tarnwel.Art;

/// <summary>Colours of the caves that creatures come out of, and of what grows around them.</summary>
static class NightRamps
{
    public static readonly Ramp
        Shell = new(0x241C34, 0x3E3252, 0x66587E, 0xA89CC0),
        Root = new(0x1E1622, 0x3A2A3C, 0x5E4458, 0x8E6C80),
        Gore = new(0x3C1430, 0x6C2448, 0xA04060, 0xDC8090);
}
