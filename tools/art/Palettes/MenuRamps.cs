using static Tarnwel.Art.Ramp;

namespace Tarnwel.Art;

static class MenuRamps
{
    /// <summary>The interface's signs: the game gives them their colour.</summary>
    public static readonly Ramp Sign = Lamp(0x9A9AA2, 0xFFFFFF, 0xFFFFFF, 0xFFFFFF);
}
