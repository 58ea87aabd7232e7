using static Tarnwel.Art.BossTones;

namespace Tarnwel.Art;

/// <summary>
/// The salt den: crystals behind (DarkCrystal) and in front (Brine), mouth and flesh. The game's shaders have Brine and Throat
/// too, in Salt.part.
/// </summary>
static class SaltRamps
{
    public static readonly BossTones
        DarkCrystal = Steps(Kind.Lit, 0x16102A, 0x261C42, 0x382C5C, 0x504478, 0x6C6498, 0x9090B8, 0xB8C0D8, 0xE4EEF4),
        Brine = Steps(Kind.Lit, 0x30244A, 0x504674, 0x746C98, 0x9890B4, 0xB8B4CC, 0xD4D1E1, 0xE9E7F1, 0xFFFFFF),
        Throat = Steps(Kind.Lamp, 0x10040E, 0x2C0820, 0x500C38, 0x8C1454, 0xD02C78, 0xFF6C9C, 0xFFD8D8),
        Jelly = Steps(Kind.Lit, 0x702450, 0x96366C, 0xBC548C, 0xDC7AAA, 0xF0A2C6, 0xFCCEE2);
}
