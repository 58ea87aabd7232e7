namespace Tarnwel.Art;

/// <summary>
/// The camel's coat and gear, the survivors and the oases: pale, with warm shadows. Coal is for eyes: black, with the brown of an
/// iris in its lit tones.
/// </summary>
static class CaravanRamps
{
    public static readonly Ramp
        Fawn = new(0xA06C4C, 0xD8A46C, 0xF4CC90, 0xFFECC0), Hazel = new(0x6C4434, 0xA47048, 0xCC9C64, 0xECC890),
        Cream = new(0xA88470, 0xDCC09C, 0xF8E8C4, 0xFFFCEC), Cocoa = new(0x442C2C, 0x6C4638, 0x966848, 0xC09468),
        Brass = new(0x9C5834, 0xD8923C, 0xF4BE54, 0xFFE490), Poppy = new(0x8C342C, 0xD0502E, 0xF47C40, 0xFFB070),
        Coal = new(0x1C1620, 0x302428, 0x84502C, 0xC88840), Palm = new(0x24504A, 0x3C8050, 0x74B058, 0xC0DC78),
        Water = new(0x246C8C, 0x3CA4B8, 0x7CD8D8, 0xE0FCF4);

    /// <summary>The translucent inside of the camel's hump, which is made of glass and holds sand.</summary>
    public static readonly Ramp Hollow = new(0x183C5C, 0x24507C, 0x34749C, 0x549CBC) { Opacity = .8f };
}
