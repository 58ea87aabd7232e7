namespace Tarnwel;

// Where the swarm goes, and how it passes under walls.
public sealed partial class SandFleas
{
    /// <summary>Pixels added to the range at which builders flee: to begin a hunt, and again to keep it up.</summary>
    const float HUNT_LEAD = 24, HUNT_SLACK = 60;

    /// <summary>Pixels behind the swarm beyond which prey makes it turn round.</summary>
    const float TURN = 10;

    /// <summary>Pixels from a wall's middle at which a flea dives, and at which it may come up again.</summary>
    const float WALL_DIVE = Wall.HALF_W + 7, WALL_CLEAR = Wall.HALF_W + 7;

    /// <summary>Direction in which the swarm goes, −1 or 1; 0 before the first frame.</summary>
    int heading;
    bool hunting;

    protected override void Think(float dt, World w)
    {
        if (Alive() == 0) return;
        var prey = NearestPrey(w);
        int dir = Heading(prey);
        float range = GameConfig.I.robots.builderFleeRange + HUNT_LEAD + (hunting ? HUNT_SLACK : 0);
        hunting = prey != null && Math.Abs(prey.Value.X - X) < range;
        if (hunting)
        {
            Hunt(dt, w, prey.Value, dir, speed * Scurry());
            return;
        }
        (close, upT) = (false, 0);
        StandUp();
        March(dt, w, dir, speed * Scurry());
    }

    /// <summary>Returns the factor for the swarm's speed. It runs in pulses, between 0.55 and 1.2.</summary>
    float Scurry() => Math.Max(0, Maths.Sin(5.3f * Now + Side)) * 0.65f + 0.55f;

    int Heading(Quarry? prey)
    {
        if (prey is not { } near) return heading = -Side;
        if (heading == 0 || Math.Abs(near.X - X) > TURN) heading = near.X >= X ? 1 : -1;
        return heading;
    }

    void March(float dt, World w, int dir, float pace)
    {
        Turn(dir);
        WallDives(w);
        MoveX(dir * pace * dt);
    }

    protected override void Patrol(float dt, World w) => March(dt, w, Maths.Side(PatrolDir(w)), speed);

    protected override void FleeStep(float dt, World w)
    {
        close = false;
        StandUp();
        March(dt, w, Maths.Side(FleeDir(w)), speed * Cfg.fleeMultiplier);
    }

    /// <summary>Called instead of Think while an energy dome drives the creature out or an aurora holds it.</summary>
    protected override void Evicted(float dt)
    {
        foreach (var flea in fleas) flea.Biting = false;
        StandUp();
    }

    void StandUp()
    {
        foreach (var flea in fleas)
            if (flea.Act == Act.Crouch) flea.Begin(Act.Walk);
    }

    /// <summary>Lets each flea that comes up to a wall dive under it.</summary>
    void WallDives(World w)
    {
        foreach (var flea in fleas)
            if (flea.Walks && WallInFront(w, WorldX(flea), flea.Dir)) Dive(flea, under: 0);
    }

    /// <summary>Returns the way out for fleas that wait under a wall to come up, −1 or 1; 0 when none does.</summary>
    int StuckUnderWall(Quarry prey)
    {
        foreach (var flea in fleas)
            if (flea is { Alive: true, Act: Act.Under, Under: <= 0 } && WallOver(WorldX(flea)) is { } wall)
                return Math.Abs(prey.X - wall.X) > 1 ? Maths.Side(prey.X - wall.X) : heading;
        return 0;
    }

    static bool WallInFront(World w, float x, int dir)
    {
        foreach (var wall in w.Walls)
            if (wall.Lives() && wall.Solid && (wall.X - x) * dir is > -Wall.HALF_W and < WALL_DIVE) return true;
        return false;
    }

    static Wall WallOver(float x) => World.I.Lives() ? WallBetween(World.I, x - WALL_CLEAR, x + WALL_CLEAR) : null;

    static Wall WallBetween(World w, float a, float b)
    {
        foreach (var wall in w.Walls)
            if (wall.Lives() && wall.Solid && wall.X > Math.Min(a, b) && wall.X < Math.Max(a, b)) return wall;
        return null;
    }
}
