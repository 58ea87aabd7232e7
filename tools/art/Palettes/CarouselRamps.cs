namespace Tarnwel.Art;

/// <summary>Cobalt: the tent and the machines of the carousel workshop. Curtain: the dark cloth at the back of its stage.</summary>
static class CarouselRamps
{
    public static readonly Ramp
        Cobalt = new(0x242A56, 0x314C8E, 0x4E7ABC, 0x98C0E4), Curtain = new(0x13142A, 0x1D2140, 0x2C345C, 0x444F84);
}
