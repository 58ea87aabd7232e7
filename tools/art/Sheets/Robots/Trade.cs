namespace Tarnwel.Art;

/// <summary>
/// The colours of a robot's trade. A robot is put together from a chassis, a body on it and a head on that; a part's foot point is
/// where it sits on the one below, in the middle of the lower edge of its sheet, and the game knows how high each part is.
/// </summary>
sealed record Trade(Ramp Coat, Ramp Plate, Ramp Eye)
{
    public static readonly Trade
        Worker = new(Ramp.Hazard, Ramp.Copper, Ramp.Cyan),
        Miner = new(RobotRamps.Miner, Ramp.Copper, Ramp.Amber),
        Repairman = new(RobotRamps.Repair, Ramp.Steel, Ramp.Cyan),
        Soldier = new(Ramp.Cloth, Ramp.SteelDark, Ramp.Cyan),
        Gardener = new(Ramp.Leaf, Ramp.Teal, Ramp.Amber);
}
