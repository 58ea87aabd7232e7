namespace Tarnwel;

// Tests that a launch key starts. They log what they find; most then end the program, with code 1 when something is wrong.
public sealed partial class Polygon
{
    /// <summary>Hit points that last for a whole test, and damage that breaks an orb at once; another hit finishes it off.</summary>
    const float STURDY = 100_000, BREAK_ORB = 1_000_000;

    /// <summary>Runs a frame of the present test; null while there is none. Takes the frame's seconds.</summary>
    Action<float> test;

    static RobotParts.Head GunnerHead =>
        RobotParts.Heads.FirstOrDefault(static head => head.Job == Robot.Role.Gunner) ?? RobotParts.Heads[0];

    void StopTests()
    {
        test = null;
        frogs.Clear();
    }

    /// <summary>Ends the test and the whole program: with code 0 if it has passed, else 1.</summary>
    void End(bool passed)
    {
        StopTests();
        App.Quit(passed ? 0 : 1);
    }

    /// <summary>Puts up a new turret in front of the wall, and returns its orb as OrbOrFail does.</summary>
    TurretOrb NewOrb(string title)
    {
        AddTurretAsInGame();
        return OrbOrFail(title);
    }

    /// <summary>Returns the turret's orb. Without one it ends the test as failed, and returns null.</summary>
    /// <param name="title">Begins the log's line: the test's name, a colon and a space.</param>
    TurretOrb OrbOrFail(string title)
    {
        if (turret.Orb is { } orb) return orb;
        Log.Error(title + "шара в ложе нет");
        End(passed: false);
        return null;
    }

    /// <summary>Puts a creature at x that outlives a test: it has far more hit points than usual.</summary>
    T PutSturdy<T>(T foe, float x, Enemy.Drill mode, float hp = STURDY) where T : Enemy
    {
        Put(foe, x);
        (foe.Mode, foe.Hp) = (mode, hp);
        return foe;
    }

    /// <summary>Releases a glider of each build: two have wings, one hangs from a gasbag.</summary>
    List<Enemy> ReleaseGliders()
    {
        const float APART = 30, HP = 10_000;
        var kind = BeastParts.Glider;
        return [.. kind.Gears.Select((gear, i) =>
        {
            var glider = (Glider)kind.Make();
            glider.Forced = gear;
            return (Enemy)PutSturdy(glider, PatrolMax + APART * (i - 1), Enemy.Drill.Free, HP);
        })];
    }

    /// <summary>Puts a gunner at x.</summary>
    Robot Gunner(float x, RobotParts.Part body = null) =>
        Crew(GunnerHead, body ?? GunnerHead.Bodies[0], GunnerHead.Chassis[0], x);
}
