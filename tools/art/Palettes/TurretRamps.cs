namespace Tarnwel.Art;

/// <summary>Turrets (Armour), sleeping printers (Faded), coils that wake them (Gold), dead orbs (Burnt), labs (Plaster, Tiles).</summary>
static class TurretRamps
{
    public static readonly Ramp
        Armour = new(0x4C1C2A, 0x8E2A30, 0xC44A3C, 0xF08C68), Faded = new(0x5A4636, 0x86704A, 0xAE9660, 0xD0BC88),
        Gold = new(0x7A4420, 0xC07C2C, 0xF0B444, 0xFFF0B0), Burnt = new(0x2C2A36, 0x4A4654, 0x6E6872, 0x969094),
        Plaster = new(0x565664, 0x8A8890, 0xB8B4B0, 0xE2DED2), Tiles = new(0x182228, 0x24363C, 0x345054, 0x4C6E6C);

    /// <summary>Spent: a turret's lens while it recharges. Iris: the rim around a lens, and a printer's red lamp between flashes.</summary>
    public static readonly Ramp
        Spent = Ramp.Lamp(0x34343E, 0x5C5C68, 0x84848E, 0xB4B0B4), Iris = Ramp.Lamp(0x1A1218, 0x3C1820, 0x6E222A, 0xA03432);

    /// <summary>What things lie buried in, by the ending of their sheets' names.</summary>
    public static (string BiomeSuffix, Ramp Soil)[] Grounds =>
        [
            ("", Ramp.Dust), ("_desert", DesertRamps.Sand), ("_winter", WinterRamps.Drift),
            ("_islands", IslandsRamps.Turf), ("_megapolis", MegapolisRamps.Concrete),
        ];
}
