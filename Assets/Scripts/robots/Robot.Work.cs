/*
 * Numbers the task kinds upward from None at 0, so a Work field that nothing has set yet reads as
 * None.
 */
namespace Tarnwel;

public partial class Robot
{
    /// <summary>The kinds of task that the dispatcher offers.</summary>
    public enum Work
    {
        None,
        Build,
        Dome,
        Haul,
        Call,
        Ore,
        Rock,
        Pile,
        Repair,
        DomeCrack,
        Titan,
        Sweep,
        Plinth,
        OrbFix,
        Lab,
        Heap,
        OrbDig,
        Ruin,
        Blockade,
        Garden,
        Weed,
    }
}
