namespace Tarnwel.Art;

/// <summary>The carousel wears the repairmen's blue; the curtain behind its show is a dark of the same family.</summary>
static class CarouselRamps
{
    public static readonly Ramp
        Cobalt = new(0x242A56, 0x314C8E, 0x4E7ABC, 0x98C0E4), Curtain = new(0x13142A, 0x1D2140, 0x2C345C, 0x444F84);
}
