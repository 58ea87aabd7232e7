namespace Tarnwel.Art;

/// <summary>The colours by which the trade of a wreck or a piece of scrap is known.</summary>
sealed record Trade(Ramp Coat, Ramp Eye)
{
    public static readonly Trade
        Worker = new(Ramp.Hazard, Ramp.Cyan),
        Miner = new(RobotRamps.Miner, Ramp.Amber),
        Repairman = new(RobotRamps.Repair, Ramp.Cyan),
        Soldier = new(Ramp.RedCloth, Ramp.Cyan);
}
