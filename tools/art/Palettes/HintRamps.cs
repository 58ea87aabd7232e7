namespace Tarnwel.Art;

/// <summary>
/// A hologram is painted in greys, since the game gives it its colour. Only the rocket has colours of its own.
/// Cap, Side: top and side of a key. Line: its edge and sign, and the top of a pressed one. Ink: the sign on a pressed key, and the
/// rim around every hologram. Body: tools and plants.
/// </summary>
static class HintRamps
{
    public static readonly Ramp
        Line = Ramp.Lamp(0xFFFFFF, 0xFFFFFF, 0xFFFFFF, 0xFFFFFF),
        Side = Flat(0xA0A0A0),
        Cap = Flat(0x3A4458),
        Ink = Flat(0x0C1018),
        Body = new(0x707070, 0xB4B4B4, 0xE4E4E4, 0xFFFFFF);

    static Ramp Flat(int rgb) => Ramp.Lamp(rgb, rgb, rgb, rgb);
}
