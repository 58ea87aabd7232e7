namespace Tarnwel;

// What a saved party knows of a robot.
public partial class Robot
{
    /// <summary>
    /// Values of RobotSave.gather. GATHERED: the robot was at the tree, or on its way there, to watch the release of oxygen. RUSHING:
    /// it hurried home from there.
    /// </summary>
    const int GATHERED = 1, RUSHING = 2;

    public RobotSave Capture()
    {
        var s = new RobotSave
        {
            head = HeadSheet, body = body.Sheet, chassis = chassis.Sheet, citizen = Job == Role.Citizen,
            side = Side, x = BoundX(X, CampX), camp = BoundX(CampX, home: 0),
            // Lightning takes more hit points than there are, and a fallen robot's record lives on in its wreck.
            hp = Math.Max(Hp, 0), speed = Cfg.speed, facing = facing,
            squad = Squad.Lives() ? Squad.Side : 0,
            rank = Squad.Lives() ? Squad.RankOf(this) : -1,
        };
        if (idles) s.stop = Math.Max(wanderT, 0);
        // Two players may see different pictures, but their records must be alike. And a wreck forgets what the robot was doing.
        if (!Lockstep.On && Hp > 0) s.pose = rig.Capture();
        if (gatherGo) (s.gather, s.gatherHome) = (GATHERED, gatherHome);
        // Restored from a save made during a gathering, the robot hasn't set off for it again yet.
        else if (GatherKept) (s.gather, s.gatherHome) = (GATHERED, keptHome);
        else if (homeRush > 1) (s.gather, s.gatherHome) = (RUSHING, homeTo);
        return s;
    }

    /// <summary>
    /// Takes over what was saved of a robot that has been made with its saved parts and side. Its speed comes from the settings.
    /// </summary>
    public void Restore(RobotSave s)
    {
        if (s.hp > 0) Hp = s.hp;
        CampX = BoundX(s.camp, home: 0);
        if (!InMap(X)) X = BoundX(s.x, CampX);
        facing = Maths.Side(s.facing);
        (wanderT, idles) = (s.stop, s.stop > 0);
        rig.Restore(s.pose, facing);
        keptHome = s.gather == GATHERED ? s.gatherHome : float.NaN;
        homeDue = s.gather == RUSHING ? s.gatherHome : float.NaN;
        (SquadSide, SquadRank) = (s.squad, s.rank);
    }

    /// <summary>Returns x, or home, or the middle of the world: the first that lies on the map.</summary>
    public static float BoundX(float x, float home) => InMap(x) ? x : InMap(home) ? home : 0;
    static bool InMap(float x) => x >= World.WorldLo && x <= World.WorldHi;
}
