namespace Tarnwel.Art;

/// <summary>A hologram's picture is grey: the game gives it its colour, and reads opacity as the strength of its light.</summary>
static class HintRamps
{
    public static readonly Ramp
        Line = Ramp.Lamp(0xFFFFFF, 0xFFFFFF, 0xFFFFFF, 0xFFFFFF),
        Side = Flat(0xB0B0B0, .8f),
        Cap = Flat(0x303848, .75f),
        Ink = Flat(0x101420, .7f),
        Body = new(0x707070, 0xB4B4B4, 0xE4E4E4, 0xFFFFFF);

    static Ramp Flat(int grey, float opacity) => new(grey, grey, grey, grey) { Kind = Kind.Lamp, Opacity = opacity };
}
