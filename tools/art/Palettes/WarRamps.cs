namespace Tarnwel.Art;

/// <summary>
/// Colours of the titan, the colossus and their buildings: the walker's paint, long weathered, spare parts that never got more
/// than primer, and the sprout that has taken root on the titan's collar.
/// </summary>
static class WarRamps
{
    public static readonly Ramp Hull = WalkerRamps.Hull, Pale = Ramp.Ivory, Iron = Ramp.Gunmetal, Rust = HeartRamps.Rust,
        Primer = Ramp.Copper.Stained(Ramp.Red).Stained(HeartRamps.Rust),
        Sprout = Ramp.Lamp(0x1E6E38, 0x50AA64, 0x7CE096, 0xC4FFD2);
}
