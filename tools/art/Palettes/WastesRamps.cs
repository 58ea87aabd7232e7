namespace Tarnwel.Art;

/// <summary>
/// The ground of the wastes has the colours of its evening sky the other way round: warm dust above, violet below. The tones of a
/// layer lie close together, so that it looks calm. Dusk is for the ridge in the foreground, whose rims are lit.
/// </summary>
static class WastesRamps
{
    public static readonly Ramp
        Loess = new(0x66483F, 0x7C5A4C, 0x8A6757, 0xA0806E), Clay = new(0x4E3438, 0x5F4143, 0x6C4C4C, 0x7C5C58),
        Ochre = new(0x4E302E, 0x603D37, 0x6E473D, 0x86584A), Marl = new(0x382A38, 0x433343, 0x4D3C4E, 0x5C4A5C),
        Deep = new(0x27212F, 0x2F2838, 0x383042, 0x463D50), Tar = new(0x372E38, 0x4A4048, 0x5C5156, 0x7E7070),
        Dusk = new(0x211B28, 0x292130, 0x382E3C, 0x786460);
}
