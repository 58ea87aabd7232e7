namespace Tarnwel.Art;

/// <summary>The pets wear the grazers' coats; these are their lights.</summary>
static class PetRamps
{
    /// <summary>
    /// Northern lights. Veil: the green of a curtain. Dusk: the blue and raspberry of its ends. Spent: grey, for lights that have
    /// lost their colour.
    /// </summary>
    public static readonly Ramp
        Veil = Ramp.Lamp(0x2C9C98, 0x48D8A8, 0x98F4C0, 0xE4FFE4), Dusk = Ramp.Lamp(0x5C78C8, 0x58B4D8, 0xD62C6C, 0xFF68A0),
        Spent = Ramp.Lamp(0x687088, 0x8890A4, 0xA8B0C0, 0xC8CCD8);

    /// <summary>The medicine of the pet that heals.</summary>
    public static readonly Ramp Salve = Ramp.Lamp(0xC83C80, 0xFF5AAA, 0xFFB4DC, 0xFFF4FA);
}
