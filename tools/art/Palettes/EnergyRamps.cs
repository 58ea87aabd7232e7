namespace Tarnwel.Art;

/// <summary>What holds energy: the power bank, cocoons, and what falls from orbit.</summary>
static class EnergyRamps
{
    // Plum, Well: the power bank's cells, and the dark behind its window. Sepal: a cocoon's leaves. BlueGlow: the energy in it and in
    // the bank. Foil: a satellite's hull. Ember: what glows in the bank's rods and in a satellite's wreck.
    public static readonly Ramp
        Plum = new(0x33264E, 0x5A4486, 0x8870B6, 0xC4B0E2), Well = new(0x13142A, 0x1D2140, 0x2C345C, 0x444F84),
        Sepal = new(0x341A48, 0x662E80, 0x9C50B0, 0xDC9CE0), Foil = new(0x5E4028, 0x9C7234, 0xD2A850, 0xF8E6A0),
        BlueGlow = Ramp.Lamp(0x1C2C78, 0x2058B0, 0x30A0E8, 0xB8F0FF), Ember = Ramp.Lamp(0x8C2814, 0xE85C20, 0xFFA040, 0xFFE8A8);
}
