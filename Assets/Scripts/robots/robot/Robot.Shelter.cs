namespace Tarnwel;

// In a dust storm everybody but the gunners goes under cover. A few repairmen stay by the dome.
public partial class Robot
{
    /// <summary>Thickness of the dust, 0 to 1, from which on it is a storm.</summary>
    const float DUST_SHELTER = 0.5f;

    /// <summary>Factor on a robot's own offset (postOff) from the middle of the building at which it shelters.</summary>
    const float SHELTER_SPREAD = 3;

    /// <summary>Repairmen that stay at the dome during the storm.</summary>
    [Party] static readonly List<Robot> stormMenders = [];

    /// <summary>Tick in which these repairmen were last chosen.</summary>
    [Party] static int stormPicked = -1;

    /// <summary>
    /// shelterX: place where the robot sits out the storm, NaN for none yet. shelterWall: the wall behind which that is, or null.
    /// </summary>
    float shelterX = float.NaN;
    Wall shelterWall;

    /// <summary>Whether a dust storm sends the robot under cover. Once the storm is over, this also forgets its place there.</summary>
    bool Sheltering(World w)
    {
        if (Weather.I.Alive() is not { Dust: > DUST_SHELTER })
        {
            (shelterX, shelterWall) = (float.NaN, null);
            stormMenders.Clear();
            return false;
        }
        return !World.IsSandbox && !w.PolygonOpen && !w.TurretYardOpen && !w.GardenOpen;
    }

    float ShelterX(World w)
    {
        if (shelterWall != null && !(shelterWall.Lives() && shelterWall.Solid && w.Walls.Contains(shelterWall)))
            (shelterX, shelterWall) = (float.NaN, null);
        if (float.IsNaN(shelterX)) PickShelter(w);
        return shelterX;
    }

    void PickShelter(World w)
    {
        float near = Math.Abs(World.FACTORY_X - X);
        shelterX = World.FACTORY_X + SHELTER_SPREAD * postOff;
        if (w.Hq.Lives() && Math.Abs(w.Hq.X - X) < near)
        {
            near = Math.Abs(w.Hq.X - X);
            shelterX = w.Hq.X + SHELTER_SPREAD * postOff;
        }
        foreach (var wall in w.Walls)
            if (wall.Lives() && wall.Solid && Math.Abs(wall.X - X) < near) (shelterWall, near) = (wall, Math.Abs(wall.X - X));
        if (shelterWall == null) return;
        float toHome = w.HomeX - shelterWall.X;
        int dir = Math.Abs(toHome) <= 0.5f ? -shelterWall.Side : Math.Sign(toHome);
        shelterX = shelterWall.X + dir * (Cfg.shelterWallGap + Dice.Range(0, Cfg.shelterWallSpread));
    }

    /// <summary>Whether the robot is one of the repairmen that stay at the dome.</summary>
    bool StormMender(World w)
    {
        if (Job != Role.Repairman) return false;
        if (stormPicked != Dice.Tick)
        {
            stormPicked = Dice.Tick;
            PickStormMenders(w);
        }
        return stormMenders.Contains(this);
    }

    /// <summary>Mends the dome, or waits beside it.</summary>
    void StormWatch(float dt, World w)
    {
        if (DomeJob(dt, w) || w.Tree.Alive() is not { } tree) return;
        if (Afraid(w, tree.X)) Retreat(dt, w);
        else if (MoveTo(tree.WeldStandX(X < tree.X ? -1 : 1), dt)) FaceTo(tree.X);
    }

    /// <summary>Chooses the repairmen nearest to the tree. Those who were chosen before remain.</summary>
    static void PickStormMenders(World w)
    {
        for (int i = stormMenders.Count - 1; i >= 0; i--)
            if (stormMenders[i] is not { Job: Role.Repairman } mender || !mender.Lives() || !w.Robots.Contains(mender))
                stormMenders.RemoveAt(i);
        int n = w.Tree.Alive() is { } tree && (tree.DomeStandsUp || tree.DomeCracked)
            ? Math.Max(0, Maths.RoundInt(GameConfig.I.weather.hurricaneMenders))
            : 0;
        if (stormMenders.Count > n) stormMenders.RemoveRange(n, stormMenders.Count - n);
        while (stormMenders.Count < n && NearestMender(w) is { } next) stormMenders.Add(next);
    }

    static Robot NearestMender(World w)
    {
        Robot best = null;
        float near = float.PositiveInfinity;
        foreach (var robot in w.Robots)
        {
            if (!robot.Lives() || robot.Job != Role.Repairman || robot.Grabbed || stormMenders.Contains(robot)) continue;
            float d = Math.Abs(robot.X - w.Tree.X);
            if (d < near) (best, near) = (robot, d);
        }
        return best;
    }
}
