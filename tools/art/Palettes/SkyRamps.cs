using static Tarnwel.Art.Ramp;

namespace Tarnwel.Art;

/// <summary>Rain clouds, birds, and the broken planet.</summary>
static class SkyRamps
{
    /// <summary>Clouds at three distances: the nearer, the darker their shadows. Torn ones hang low in a storm.</summary>
    public static readonly Ramp
        FarCloud = new(0xA9B4C6, 0xBDC7D6, 0xD3DBE5, 0xE9EEF2), MidCloud = new(0x98A4BA, 0xB0BBCD, 0xCBD4E0, 0xE6EBF0),
        NearCloud = new(0x8491AA, 0x9FABC0, 0xBFC9D8, 0xE0E6EC),
        TornCloud = new(0x5C6478, 0x6C7588, 0x808A9C, 0x98A2B0) { Opacity = .88f };

    /// <summary>
    /// The layers of a closed cloud deck, back to front. Above the first one the game fills the sky with <see cref="Ceiling"/>'s
    /// main colour.
    /// </summary>
    public static readonly Ramp[] CloudDeck =
    [
        new(0x7F889A, 0x8E97A7, 0x9EA6B3, 0xB2B9C2), new(0x6F788C, 0x808A9C, 0x939CAC, 0xAAB2BE),
        new(0x626B82, 0x747E93, 0x8A94A6, 0xA6AEBC),
    ];

    /// <summary>
    /// Not dark to light, but the steps up from the first layer to the fill: Shadow, then Lit, then Base, the fill's own colour.
    /// </summary>
    public static readonly Ramp Ceiling = new(0x90979C, 0x969686, 0x939791, 0x969686);

    public static readonly Ramp
        Crow = new(0x242838, 0x343A4E, 0x4A5268, 0x6A7288), Gull = new(0x4A5268, 0x98A2B4, 0xDCE0E4, 0xFAFAF6),
        Kite = new(0x3A2C30, 0x5A4240, 0x84604E, 0xC8A078);

    /// <summary>The broken planet: its sunlit ground, the unlit side, the core that shows in the rift, and what grows there.</summary>
    public static readonly Ramp
        Crust = Lamp(0x2A1E3C, 0x463656, 0x74607C, 0xB49CA8), Night = Lamp(0x120A1E, 0x1C1230, 0x2A1E3C, 0x362848),
        Core = Lamp(0x7A1450, 0xC82878, 0xFF64AA, 0xFFD2E6), Growth = Lamp(0x4A1040, 0x8E1C62, 0xD8388A, 0xFF8CC4);

    /// <summary>Rose light, from none to full. The strongest is nearly white.</summary>
    public static Ramp Rose(float light) => roses[Math.Clamp((int)(light * (roses.Length - 1) + .5f), 0, roses.Length - 1)];

    static readonly Ramp[] roses = [.. Enumerable.Range(0, 24).Select(i =>
    {
        var (r, g, b) = Rgb.Hex(0xE0409A).Mix(Rgb.Hex(0xFFE4EE), i * i / (23f * 23));
        int colour = r << 16 | g << 8 | b;
        return new Ramp(colour, colour, colour, colour) { Opacity = i / 23f };
    })];
}
