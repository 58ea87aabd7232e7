namespace Tarnwel.Art;

/// <summary>A hologram's picture is grey: the game gives it its colour, and reads opacity as the strength of its light.</summary>
static class HintRamps
{
    public static readonly Ramp
        Line = Ramp.Lamp(0xFFFFFF, 0xFFFFFF, 0xFFFFFF, 0xFFFFFF),
        Side = Flat(0xA0A0A0, opacity: 1),
        Cap = Flat(0x3A4458, opacity: 1),
        Ink = Flat(0x0C1018, opacity: 1),
        Body = new(0x707070, 0xB4B4B4, 0xE4E4E4, 0xFFFFFF);

    static Ramp Flat(int grey, float opacity) => new(grey, grey, grey, grey) { Kind = Kind.Lamp, Opacity = opacity };
}
