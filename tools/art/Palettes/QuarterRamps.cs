namespace Tarnwel.Art;

/// <summary>
/// The ruined quarters, bleached by the sun. The game dims them, and dark actors walk before them: nothing here is black.
/// </summary>
static class QuarterRamps
{
    public static readonly Ramp
        Plaster = new(0xA8928C, 0xD8C4AC, 0xEEDFC2, 0xFCF4DE), Precast = new(0x908E9C, 0xBEBAB8, 0xDCD8CE, 0xF4F0E4),
        Terracotta = new(0x966462, 0xC48A74, 0xE0AA88, 0xF2CCA6), Ochre = new(0xA07C5C, 0xCEA86C, 0xE8C886, 0xF8E4AC),
        Denim = new(0x5E6C8C, 0x8094B0, 0xA4B8C8, 0xCCDCDE), Mirror = new(0x6A829C, 0x8CAABC, 0xB4D0D4, 0xE2F0EA),
        Indoors = new(0x5E586C, 0x787082, 0x928892, 0xAEA0A2), Iron = new(0x5C5460, 0x807478, 0xA49490, 0xC8B8AC),
        Lumber = new(0x7C6460, 0xA48872, 0xC4A888, 0xE0C8A4), Creeper = new(0x5C7064, 0x7E9468, 0xA8B478, 0xD0D49C),
        Drift = new(0x8C7A70, 0xB09A84, 0xD0B898, 0xE8D4B2);
}
