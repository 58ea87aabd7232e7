namespace Tarnwel.Art;

/// <summary>
/// The ruined houses, bleached by the sun. The game dims them, and dark actors walk in front of them: nothing here is black,
/// and no two materials are far apart, so that a fight in front of them stands out.
/// </summary>
static class QuarterRamps
{
    /// <summary>How far the sun has bleached each colour toward FADED, 0 to 1.</summary>
    const float SHARE = 0.42f;

    /// <summary>The colours that all would have in the end, from the darkest of a ramp's tones to the lightest.</summary>
    static readonly Rgb[] FADED = [Rgb.Hex(0xA3938E), Rgb.Hex(0xBBA898), Rgb.Hex(0xCCBAA6), Rgb.Hex(0xDDCCB4)];

    public static readonly Ramp
        Plaster = Bleached(0xA8928C, 0xD8C4AC, 0xEEDFC2, 0xFCF4DE), Precast = Bleached(0x908E9C, 0xBEBAB8, 0xDCD8CE, 0xF4F0E4),
        Terracotta = Bleached(0x966462, 0xC48A74, 0xE0AA88, 0xF2CCA6), Ochre = Bleached(0xA07C5C, 0xCEA86C, 0xE8C886, 0xF8E4AC),
        Denim = Bleached(0x5E6C8C, 0x8094B0, 0xA4B8C8, 0xCCDCDE), Mirror = Bleached(0x6A829C, 0x8CAABC, 0xB4D0D4, 0xE2F0EA),
        Indoors = Bleached(0x5E586C, 0x787082, 0x928892, 0xAEA0A2), Iron = Bleached(0x5C5460, 0x807478, 0xA49490, 0xC8B8AC),
        Lumber = Bleached(0x7C6460, 0xA48872, 0xC4A888, 0xE0C8A4), Creeper = Bleached(0x5C7064, 0x7E9468, 0xA8B478, 0xD0D49C),
        DriftSand = Bleached(0x8C7A70, 0xB09A84, 0xD0B898, 0xE8D4B2);

    /// <summary>A lamp behind an old curtain. It shines by day too, so it is faint.</summary>
    public static readonly Ramp Hearth = Ramp.Lamp(0x8A6654, 0xB08458, 0xCCA06A, 0xE2C08A);

    static Ramp Bleached(params int[] tones)
    {
        int[] pale = [.. tones.Select((tone, i) => Rgb.Hex(tone).Mix(FADED[i], SHARE)).Select(c => c.R << 16 | c.G << 8 | c.B)];
        return new(pale[0], pale[1], pale[2], pale[3]);
    }
}
