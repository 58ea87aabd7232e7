namespace Tarnwel;

// How a frog chooses where to hop, and the hop itself.
public sealed partial class Frog
{
    /// <summary>Height of a hop in pixels.</summary>
    const float HOP_H = 33;

    /// <summary>Pixels per second of a hop, whose time stays between a least and a longest number of seconds.</summary>
    const float HOP_SPEED = 180, LEAST_HOP = 0.25f, LONGEST_HOP = 0.7f;

    /// <summary>
    /// In pixels: the highest wall that a frog hops over, the height of that hop, and how far behind the wall's middle it lands.
    /// </summary>
    const float HOP_OVER_TOP = 21, HOP_OVER_H = 45, HOP_OVER_PAST = 21;

    /// <summary>Pixels from the prey's middle: where a frog lands, and within which it hops away instead.</summary>
    const float SHORT_OF_PREY = 10.5f, AT_PREY = 13.5f;

    /// <summary>How far off prey is noticed, as a multiple of a hop's length.</summary>
    const float PREY_REACH = 1.3f;

    /// <summary>The hop: world x of its start and its end, and its height in pixels.</summary>
    float hopFrom, hopTo, hopH;

    /// <summary>Share of the hop that is over, and the seconds that the whole hop takes.</summary>
    float hopT, hopTime;

    /// <summary>Whether the next hop is a step back.</summary>
    bool retreat;

    /// <summary>The wall at which the hop ends, for the frog to claw; null for none.</summary>
    Wall targetWall;

    /// <summary>The energy dome off which the hop bounces; null for none. Never the tree's dome, which is real glass.</summary>
    EnergyDome glassHop;

    /// <summary>Seconds until the frog sheds the next grain of pollen.</summary>
    float pollenT;

    static float JumpLen => Cfg.frogJumpLen;

    void Plan(World w, bool patrol)
    {
        hopH = HOP_H;
        targetWall = null;
        if (State == St.Flee) hopTo = X + JumpLen * FleeDir(w);
        else if (patrol) hopTo = X + JumpLen * PatrolDir(w);
        else
        {
            PlanHunt(w);
            KeepOffHighWalls(w);
            StopAtTreeDome(w);
        }
        KeepOffDome();
        hopTime = Math.Clamp(Math.Abs(hopTo - X) / HOP_SPEED, LEAST_HOP, LONGEST_HOP);
    }

    void PlanHunt(World w)
    {
        if (retreat)
        {
            retreat = false;
            hopTo = X + JumpLen / 2 * Side;
        }
        else if (Prey(w, PREY_REACH * JumpLen) is { } prey)
        {
            int to = prey.X > X ? 1 : -1;
            hopTo = Math.Abs(prey.X - X) <= AT_PREY ? X - JumpLen / 2 * to : prey.X - SHORT_OF_PREY * to;
        }
        else if (WallAhead(w, JumpLen + Wall.HALF_W) is { } wall)
        {
            if (wall.TopY <= HOP_OVER_TOP) (hopH, hopTo) = (HOP_OVER_H, wall.X - HOP_OVER_PAST * Side);
            else (targetWall, hopTo) = (wall, wall.X + WallStop * Side);
        }
        else hopTo = X - JumpLen * Side;
    }

    Entity Prey(World w, float reach)
    {
        var hero = w.HeroInSightNear(X);
        float d = hero.Lives() ? Math.Abs(hero.X - X) : reach;
        if (d >= reach) hero = null;
        return w.NearestRobot(X, Math.Min(d, reach), keep: null) ?? (Entity)hero;
    }

    Wall WallAhead(World w, float reach)
    {
        Wall ahead = null;
        foreach (var wall in w.Walls)
        {
            if (!wall.Lives() || !wall.Solid || wall.Side != Side) continue;
            float d = (X - wall.X) * Side;
            if (d <= 0 || d >= reach) continue;
            ahead = wall;
            reach = d;
        }
        return ahead;
    }

    /// <summary>Ends the hop at the first high wall on its way. Low walls only make it go higher.</summary>
    void KeepOffHighWalls(World w)
    {
        Wall high = null;
        bool low = false;
        float lo = Math.Min(X, hopTo) - Wall.HALF_W, hi = Math.Max(X, hopTo) + Wall.HALF_W;
        foreach (var wall in w.Walls)
        {
            if (!wall.Lives() || !wall.Solid || wall.X < lo || wall.X > hi) continue;
            if (wall.TopY <= HOP_OVER_TOP) low = true;
            else if (high == null || Math.Abs(wall.X - X) < Math.Abs(high.X - X)) high = wall;
        }
        if (high != null)
        {
            (hopH, targetWall) = (HOP_H, high);
            hopTo = high.X + (X >= high.X ? WallStop : -WallStop);
        }
        else if (low) hopH = HOP_OVER_H;
    }

    /// <summary>Ends the hop in front of the tree's dome, from where the frog leaps at the glass.</summary>
    void StopAtTreeDome(World w)
    {
        if (w.Tree.Alive() is not { DomeStandsUp: true } tree) return;
        int side = Maths.Side(X - tree.X);
        float front = tree.X + side * (DOME_TOUCH + LeapLen);
        if (side * (X - front) > 0 && side * (hopTo - front) < 0) hopTo = front;
    }

    /// <summary>Ends the hop at an energy dome in its way, off which the frog bounces.</summary>
    void KeepOffDome()
    {
        glassHop = EnergyDome.Clip(X, ref hopTo, Front);
        if (glassHop.Lives()) (targetWall, hopH) = (null, HOP_H);
    }

    void TakeOff()
    {
        phase = Phase.Air;
        Sfx.At("frog_jump", X);
        (hopT, hopFrom) = (0, X);
    }

    void Fly(float dt, World w, bool patrol)
    {
        hopT += dt / hopTime;
        if (hopT < 1)
        {
            X = hopFrom + hopT * (hopTo - hopFrom);
            Y = HeightAt(hopT);
            ShedPollen(dt);
            return;
        }
        // A dome may have risen since the hop was planned.
        glassHop = EnergyDome.Clip(hopFrom, ref hopTo, Front) ?? glassHop;
        (X, Y) = (hopTo, 0);
        if (glassHop.Lives())
        {
            glassHop.Knock(X, AimHeight);
            (glassHop, targetWall, retreat) = (null, null, true);
        }
        if (!patrol && State != St.Flee) Land(w);
        Enter(Phase.Land, LAND_T);
    }

    float HeightAt(float k) => 4 * hopH * k * (1 - k);

    /// <summary>Comes down on the spot, while an energy dome drives the frog out or an aurora holds it.</summary>
    void FallInPlace(float dt)
    {
        hopFrom = hopTo = X;
        hopT += dt / hopTime;
        Y = hopT < 1 ? HeightAt(hopT) : 0;
        if (hopT >= 1) Enter(Phase.Land, LAND_T);
    }

    void ShedPollen(float dt)
    {
        float every = Cfg.frogPollenEvery;
        if (every <= 0) return;
        pollenT -= dt;
        if (pollenT > 0) return;
        pollenT = every * SharedRandom.Range(0.7f, 1.3f);
        Glider.PollenGrain(Pos + new Vector2(SharedRandom.Range(-4f, 4f), SharedRandom.Range(2f, 9f)), Band + L_MAIN + 1);
    }

    public override Vector2 Ahead(float t)
    {
        if (phase is Phase.Sit or Phase.Land) return new(X, 0);
        bool air = phase == Phase.Air;
        float lasts = Math.Max(0.01f, hopTime), from = air ? hopFrom : X;
        float k = air ? hopT + t / lasts : Math.Max(0, t - phaseT) / lasts;
        return k >= 1 ? new(hopTo, 0) : new(from + k * (hopTo - from), HeightAt(k));
    }
}
