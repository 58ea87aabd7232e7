namespace Tarnwel.Art;

/// <summary>
/// What stands among the distant hills. By day the game mixes it more than half with the colour of the air, so it is painted deep
/// and strong. Indoors is the dark in windows and gates.
/// </summary>
static class FarRamps
{
    public static readonly Ramp
        Slab = new(0x38323C, 0x5A4E54, 0x86746E, 0xB89E86), HazySlab = new(0x6C5E62, 0x82726E, 0x9A887E, 0xB6A08E),
        Plaster = new(0x6A5650, 0x947C6C, 0xBCA48A, 0xDCC8A8), Precast = new(0x55525E, 0x7C7876, 0xA29C92, 0xC8C0B0),
        Terracotta = new(0x5E3C3E, 0x8A5A4C, 0xB07C60, 0xD0A482), Ochre = new(0x6A4C38, 0x96744A, 0xBC965C, 0xDCBC80),
        Denim = new(0x3A4660, 0x56688A, 0x7C90A6, 0xA8BCC4), Mirror = new(0x44586E, 0x64829A, 0x90B0BC, 0xC4DCDC),
        Indoors = new(0x2E2A34, 0x403A46, 0x564C56, 0x706468), Iron = new(0x34303A, 0x504850, 0x766A68, 0x9C8E84),
        Lumber = new(0x4A3A38, 0x6E5646, 0x967656, 0xBC9E76), DriftSand = new(0x7A6A62, 0x9A8672, 0xBCA486, 0xD8C2A0),
        Sandstone = new(0x6E403C, 0x9C604A, 0xCC9064, 0xF0C892), FallingSand = new(0x9A7250, 0xCC9E66, 0xF0CE90, 0xFFEEC4);
}
