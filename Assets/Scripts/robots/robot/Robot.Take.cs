namespace Tarnwel;

// Taking a task that the dispatcher gives.
public partial class Robot
{
    /// <summary>Seconds that a repairman works at one spot of a ruin.</summary>
    const float RUIN_SPOT_MIN = 10, RUIN_SPOT_MAX = 15;

    /// <summary>Makes a task the robot's own. If its crew has no free seat any more, the robot stays without a task.</summary>
    void Take(in WorkTask t)
    {
        siteStarted = false;
        switch (t.Kind)
        {
            case Work.Build:
                var wall = (Wall)t.Thing;
                if (FindSeat(wall.Builders, ref jobSlot)) JobWall = wall;
                break;
            case Work.Dome:
                var dome = (TreeCore)t.Thing;
                if (FindSeat(dome.DomeCrew(), ref domeBuildSlot)) domeBuild = dome;
                break;
            case Work.Haul: TakeHaul((TitanWreckPart)t.Thing); break;
            case Work.Call: JobCall = (FactoryCall)t.Thing; break;
            case Work.Ore:
                var ore = (OreNode)t.Thing;
                if (FindSeat(ore.Diggers, ref mineSlot)) JobOre = ore;
                break;
            case Work.Rock:
                var rock = (Rock)t.Thing;
                if (FindSeat(rock.Diggers, ref mineSlot)) JobRock = rock;
                break;
            case Work.Pile:
                var pile = (IronPile)t.Thing;
                if (FindSeat(pile.Diggers, ref mineSlot)) JobPile = pile;
                break;
            case Work.Repair: JobRepair = (Wall)t.Thing; break;
            case Work.DomeCrack: TakeCracks((TreeCore)t.Thing); break;
            case Work.Titan:
                jobTitan = (TitanField)t.Thing;
                titanSide = X < jobTitan.X ? -1 : 1;
                titanJitter = Dice.Range(-1f, 1f);
                break;
            case Work.Sweep: (jobSweep, sweepBegun) = ((TreeCore)t.Thing, false); break;
            case Work.Plinth:
                var plinth = (Plinth)t.Thing;
                if (FindSeat(plinth.FixCrew, ref plinthSlot)) jobPlinth = plinth;
                break;
            case Work.OrbFix: JobOrbFix = (TurretOrb)t.Thing; break;
            case Work.Lab: JobLab = (TurretLab)t.Thing; break;
            case Work.Heap: JobHeap = (Turret)t.Thing; break;
            case Work.OrbDig: JobOrbDig = (TurretOrb)t.Thing; break;
            case Work.Ruin: TakeRuin((Decay)t.Thing); break;
            // A blockade is cleared from one place, so Lo is also Hi.
            case Work.Blockade: (blockadeStand, jobBlockade) = (t.Lo, (Blockade)t.Thing); break;
            case Work.Garden: gardenDuty = (TreeCore)t.Thing; break;
            case Work.Weed: (weedDuty, weedLeg) = ((Weed)t.Thing, WeedLeg.ToWeed); break;
        }
    }

    /// <summary>Finds a free seat in a crew; returns false if there is none any more.</summary>
    static bool FindSeat(in Crew crew, ref int seat)
    {
        int free = crew.Free;
        if (free < 0) return false;
        seat = free;
        return true;
    }

    void TakeHaul(TitanWreckPart part)
    {
        (haul, haulHooked, hookT) = (part, false, 0);
        if (GameTrace.On) GameTrace.Ev("волок", $"{TraceState} взял обломок {part.Object.Name} x={Maths.RoundInt(part.X)}");
    }

    /// <summary>Takes on the cracks of a tree's dome, on the side where the robot is.</summary>
    void TakeCracks(TreeCore tree) => (jobDome, domeSide) = (tree, X < tree.X ? -1 : 1);

    void TakeRuin(Decay ruin)
    {
        JobRuin = ruin;
        ruinSpot = ruin.NearestSpot(X);
        ruinSpotT = Dice.Range(RUIN_SPOT_MIN, RUIN_SPOT_MAX);
    }
}
