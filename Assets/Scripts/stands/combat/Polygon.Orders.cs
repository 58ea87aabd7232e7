namespace Tarnwel;

// What both sides are told to do, what stands between them, and how it ends.
public sealed partial class Polygon
{
    /// <summary>What gunners do: stay where they are, or go to their post as in the game.</summary>
    public enum Duty { Hold, Post }

    Wall wall;
    Turret turret;

    /// <summary>What the gunners are told to do.</summary>
    public Duty Order { get; private set; } = Duty.Post;

    /// <summary>Whether the robots may not fire.</summary>
    public bool Ceasefire { get; private set; }

    /// <summary>What the creatures are told to do.</summary>
    public Enemy.Drill Mode { get; private set; }

    /// <summary>The wall's tier, 1 to 3; 0 without a wall.</summary>
    public int WallLevel => wall.Alive()?.Level ?? 0;

    /// <summary>X of the gunners' post: behind the wall, once there is one.</summary>
    public float Post => WallLevel < 1 ? UNIT_X : WALL_X - BEHIND_WALL;

    public void SetOrder(Duty order)
    {
        Order = order;
        TellCrew();
    }

    public void ToggleCeasefire()
    {
        Ceasefire = !Ceasefire;
        TellCrew();
    }

    void TellCrew()
    {
        foreach (var robot in roster.Robots)
            if (robot.Lives()) (robot.HoldGround, robot.HoldFire) = (Order == Duty.Hold, Ceasefire);
    }

    public void SetMode(Enemy.Drill mode)
    {
        Mode = mode;
        foreach (var foe in roster.Enemies)
            if (foe.Lives()) foe.Mode = mode;
    }

    /// <summary>Builds the first tier of the wall, then the next one; after the last one the wall is taken away.</summary>
    public void CycleWall()
    {
        if (!IsOpen) return;
        if (WallLevel >= Wall.TIERS)
        {
            roster.Walls.Remove(wall);
            wall.Object.Discard();
            wall = null;
        }
        else
        {
            if (!wall.Lives()) roster.Walls.Add(wall = w.New<Wall>(static wall => wall.Init(side: 1, slot: 0, WALL_X)));
            wall.Put(wall.Level + 1);
        }
    }

    public void AddTurret() => PlaceTurret(TURRET_X);

    /// <summary>Puts a turret in front of the wall, which is built if there is none.</summary>
    public void AddTurretAsInGame()
    {
        if (!IsOpen) return;
        if (WallLevel < 1) CycleWall();
        PlaceTurret(WALL_X + World.TURRET_AHEAD);
    }

    /// <summary>Puts up a finished turret with its orb, in place of the last one.</summary>
    void PlaceTurret(float x)
    {
        if (!IsOpen) return;
        if (turret.Lives())
        {
            foreach (var orb in roster.Orbs.FindAll(orb => orb.Lives() && (orb == turret.Orb || orb.Owner == turret)))
            {
                roster.Orbs.Remove(orb);
                orb.Object.Discard();
            }
            roster.Turrets.Remove(turret);
            turret.Object.Discard();
        }
        turret = w.New<Turret>(turret => turret.Init(x, side: 1));
        roster.Turrets.Add(turret);
        turret.Rooted = true;
        turret.DebugArm();
    }

    /// <summary>Sets a builder, a miner, a repairman and a squad of fighters against a crowd of creatures, at a wall.</summary>
    public void Brawl()
    {
        if (!IsOpen) return;
        SetOrder(Duty.Post);
        SetMode(Enemy.Drill.Free);
        if (WallLevel < 1)
            for (int tiers = SharedRandom.Range(1, 3); tiers > 0; tiers--) CycleWall();

        var units = RobotPicker.Units(hero: false, armedOnly: false);
        foreach (var trade in (ReadOnlySpan<Robot.Role>)[Robot.Role.Builder, Robot.Role.Miner, Robot.Role.Repairman])
            Muster(units.FindAll(unit => RobotParts.JobOf(unit.Head, unit.Body) == trade), 1);
        Muster(RobotPicker.Units(hero: false, armedOnly: true), SharedRandom.Range(5, 8));
        for (int foes = SharedRandom.Range(6, 10); foes > 0; foes--)
            ReleaseAt(SharedRandom.Pick(Bestiary.All).Number, AnyFoeSpot);
    }

    void Muster(List<RobotPicker.Unit> among, int count)
    {
        for (; count > 0 && among.Count > 0; count--) ReleaseUnitAt(SharedRandom.Pick(among), AnyCrewSpot);
    }

    public void KillCrew()
    {
        if (!IsOpen) return;
        RobotPicker.KillAll();
    }

    public void KillFoes()
    {
        if (!IsOpen) return;
        CreaturePicker.SlayAll();
    }

    /// <summary>Takes everything off the stand, and drops a running test without a verdict.</summary>
    public void Clear()
    {
        if (!IsOpen) return;
        StopTests();
        w.WipeStage();
        (wall, turret) = (null, null);
    }
}
