namespace Tarnwel;

// What paying into a thing is worth, in the points that all plans are scored in: about 100 for what can't wait, 0 for "not now".
public sealed partial class BotBrain
{
    /// <summary>Points that a trip loses if the night would come before its end.</summary>
    const float NIGHT_RISK = 60;

    /// <summary>
    /// Points for paying into a thing. "plinth_in" and "reactor_in" are the sides of plinth and power bank that take energy, and
    /// "hive" is the pay mast of any workshop.
    /// </summary>
    /// <param name="wantRobots">Whether the base needs more robots, and thus iron.</param>
    float Worth(BotEyes.Seen seen, bool wantRobots)
    {
        bool inside = InsideWalls(seen.X), near = FromHome(seen.X) < World.CAVE_X;
        return seen.Kind switch
        {
            "crawler" => 97,
            "wreck" => !inside && FromHome(seen.X) >= FAR ? 78 : 98,
            "plinth_in" => W.OxygenFreed ? 40 : TurretsReady() ? 84 : 0,
            "pile" when DayLeft >= PileTime(seen.X) => (wantRobots ? 80 : 66) + (inside ? 15 : 0),
            "rock" => inside ? 86 : near ? 70 : 48,
            "ore" => (wantRobots ? 64 : 52) + (inside ? 25 : near ? 15 : 0),
            "reactor_in" when EveningIsQuiet && Money >= 0.75f * Cap => 30,
            "annex" when wantRobots => 72,
            "titanpart" => 56,
            "hive" => GateWorth(seen.Thing),
            "warlord" => WarlordWorth((Warlord)seen.Thing),
            "wall" => WallWorth((Wall)seen.Thing),
            "turret" or "lab" or "part" or "orb" => TurretWorth(seen),
            _ => 0,
        };
    }

    /// <summary>Seconds that robots need to walk to a pile, dig it and come back, with some to spare.</summary>
    static float PileTime(float x) => 2 * RobotWalkTime(x) + GameConfig.I.resources.pileDig + 30;

    static bool EveningIsQuiet => DayLeft < 0.3f * World.DayLength && SideHasWall(-1) && SideHasWall(1) && !WallsHurt();

    /// <summary>
    /// Points for paying a workshop's mast. Its robots will be away for long, so that is begun early in the day, and only if
    /// others remain.
    /// </summary>
    float GateWorth(Entity gate)
    {
        if (GateRole(gate) is not { } role) return 0;
        int paid = GatesPaid(gate);
        if (FreeRobots(role) < Math.Max(RosterWant(role) - paid + WORKSHOP_CREW, 1)) return 0;
        return paid == 0 && DayLeft < 0.4f * World.DayLength ? 0 : 86 + 10 * paid;
    }

    float WarlordWorth(Warlord warlord)
    {
        bool manned = GunnersOnSide(warlord.Side) >= SquadSize && FreeGunners() >= SquadSize + HOME_GUARD;
        if (RedSoon || !manned || DayLeft < 0.55f * World.DayLength) return 0;
        return CavesInWay() ? 88 : 74;
    }

    /// <summary>
    /// Points for paying a wall. The order is a wall on each side, then the turrets, and only then more and higher walls.
    /// </summary>
    float WallWorth(Wall wall)
    {
        if (!UpgradeInTime(wall)) return 0;
        bool walled = SideHasWall(wall.Side);
        float bonus = SideCleared(wall.Side) ? 18 : 0;
        if (wall.Slot == 0) return wall.Level > 0 ? 0 : bonus + (walled ? 100 : 125);
        // Walls of the tutorial's pen have the slot −1.
        if (wall.Slot < 0 && IsFirstWall(wall)) return bonus + 125;
        if (wall.Slot > 0 && walled && !TurretsReady()) return wall.Slot == 1 && wall.Level == 0 ? 24 : 0;
        if (wall.Level > 0) return 1.5f * W.Day + 30 - 4 * wall.Slot - 6 * wall.Level;
        return bonus + W.Day + wall.Slot switch { 1 => 62, 2 => 44, _ => 34 };
    }

    /// <summary>Points for paying for a turret. The side that needs one next gets more, but the other isn't refused.</summary>
    static float TurretWorth(BotEyes.Seen seen)
    {
        int side = SideOf(seen.X), focus = TurretFocus();
        var unarmed = ArmedOn(side) == 0 ? seen.Thing as Turret : null;
        if (focus != 0 && side != focus && seen.Kind != "orb") return unarmed != null ? 80 : 76;
        if (unarmed != null) return unarmed.State == Turret.Phase.Idle ? 95 : 88;
        if (seen.Kind == "lab" && TurretWaitsPart()) return 93;
        if (seen.Kind != "turret" && ArmedOn(side: -1) + ArmedOn(side: 1) < 2) return 82;
        return (W.Day <= 2 ? 40 : 58) + Math.Min(2 * W.Day, 14);
    }

    /// <summary>Points that a trip to x loses if the bot wouldn't be home again by nightfall.</summary>
    static float Risk(float x)
    {
        if (InsideWalls(x)) return 0;
        float spare = 20 + (RedSoon ? 30 : 0) + (FromHome(x) > World.CAVE_X ? 40 : 0);
        return RideTime(FromHero(x) + FromHome(x)) + spare > DayLeft ? NIGHT_RISK : 0;
    }
}
