namespace Tarnwel.Art;

/// <summary>Honey: the hive's golden shell. Wax: the dark comb inside. Resin: the nearly clear panes of its gates.</summary>
static class HiveRamps
{
    public static readonly Ramp
        Honey = new(0x74402C, 0xB8782E, 0xE4AC42, 0xFCDE8E), Wax = new(0x1C1518, 0x2E2120, 0x483226, 0x6E4A2A),
        Resin = new(0x74402C, 0xE4AC42, 0xFCDE8E, 0xFFF4D0) { Opacity = .07f };
}
