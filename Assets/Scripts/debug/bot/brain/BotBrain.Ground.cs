namespace Tarnwel;

// Knows where home and the walls are, and where it is safe.
public sealed partial class BotBrain
{
    /// <summary>Pixels behind the outer wall from which on a place is inside.</summary>
    const float INSIDE_BY = 30;

    /// <summary>Pixels behind any wall at which the bot is safe.</summary>
    const float SAFE_IN = 40;

    /// <summary>Seconds that a wall must be ready before the night for the bot to count on it.</summary>
    const float UPGRADE_SPARE = 40;

    /// <summary>Pixels around a creature that count as dangerous.</summary>
    const float FOES_NEAR = 260;

    /// <summary>Pixels within which creatures decide where the bot flees.</summary>
    const float FLEE_SEE = 420;

    /// <summary>Pixels that the bot flees: away from creatures, and past the nearest one if it must go by them.</summary>
    const float FLEE_RUN = 380, FLEE_PAST = 220;

    /// <summary>Pixels between two creatures from which the bot can stay between them.</summary>
    const float FLEE_GAP = 180;

    /// <summary>Pixels from the map's edge that the bot keeps when it flees.</summary>
    const float FLEE_EDGE = 150;

    /// <summary>Pixels of free way without which the bot doesn't flee to a side, but past the creatures.</summary>
    const float FLEE_ROOM = 40;

    /// <summary>Points that a plan's score loses for each pixel of its way.</summary>
    const float PIXEL_COST = 0.012f;

    static float HomeX => W.Hq.Lives() ? W.Hq.X : W.HomeX;

    /// <summary>Seconds until dusk. Wrong at night, when CycleT counts from dusk.</summary>
    static float DayLeft => World.DayLength - W.CycleT;

    /// <summary>Whether the bot came home early and waits there for the night.</summary>
    public bool WaitsAtHome => plan?.Act == Act.Home && FromHero(HomeX) < 40;

    static int SideOf(float x) => Maths.Side(x - HomeX);

    /// <summary>Pixels from x to the bot's home, and to the hero.</summary>
    static float FromHome(float x) => Math.Abs(x - HomeX);
    static float FromHero(float x) => Math.Abs(x - Hero.X);

    /// <summary>Points that a plan's score loses for the hero's way to x; not a distance.</summary>
    static float Dist(float x) => FromHero(x) * PIXEL_COST;

    static bool Stands(Wall wall, int side) => wall.Lives() && wall.Solid && SideOf(wall.X) == side;
    static bool InsideWalls(float x) => FromHome(x) < OuterWall(SideOf(x)) - INSIDE_BY;
    static bool SideHasWall(int side) => OuterWall(side) > 0;
    static bool WallsHurt() => W.Walls.Exists(wall => wall.Lives() && (wall.Damaged || wall.Ruined));

    /// <summary>Pixels from home to the outermost wall of a side that is nearer than the limit; 0 without one.</summary>
    static float OuterWall(int side, float limit = float.MaxValue)
    {
        float outer = 0;
        foreach (var wall in W.Walls)
            if (Stands(wall, side) && FromHome(wall.X) < limit) outer = Math.Max(outer, FromHome(wall.X));
        return outer;
    }

    /// <summary>X just behind the first wall on the way home, or home itself.</summary>
    static float SafeX(float from) => HomeX + SideOf(from) * Math.Max(OuterWall(SideOf(from), FromHome(from)) - SAFE_IN, 0);

    /// <summary>
    /// Returns the x nearest to the given one at which a body that reaches "margin" pixels outwards is wholly inside the walls.
    /// </summary>
    static float InsideX(float x, float margin)
    {
        const int STEP = 20, MOST_STEPS = 200;
        int side = SideOf(x);
        float at = x;
        for (int i = 0; i < MOST_STEPS && !InsideWalls(at + side * margin); i++) at -= side * STEP;
        return FromHome(at) < FromHome(x) ? at : x;
    }

    /// <summary>Whether a wall is the first of a side on which none stands. Such a wall is worth building at any hour.</summary>
    static bool IsFirstWall(Wall wall) => wall.Level == 0 && wall.Slot < 1 && !SideHasWall(wall.Side);

    static bool UpgradeInTime(Wall wall) =>
        IsFirstWall(wall) || !W.IsNight && DayLeft > wall.BuildTime + RobotWalkTime(wall.X) + UPGRADE_SPARE;

    /// <summary>Seconds that a robot needs to walk there from home.</summary>
    static float RobotWalkTime(float x) => FromHome(x) / Math.Max(GameConfig.I.robots.speed, 10);

    /// <summary>Seconds that the hero needs for a way, which is given in pixels.</summary>
    static float RideTime(float way) => way / Math.Max(Drive.Cruise, 40);

    /// <summary>X up to which the hero can drive on a side. The tutorial's pile of sand or a strait may close the way.</summary>
    static float WayEnd(int side) =>
        W.PenWalls[side < 0 ? 0 : 1].Alive() is { } wall && Blockade.Behind(wall) is { Open: false }
            ? wall.X : Water.Hold(Hero.X, side * float.MaxValue, Hero.Kind.Flies, Water.ROBOT_SHORE_KEEP);

    /// <summary>Whether x lies beyond a pile or water that closes the hero's way: what is there may be seen, but not reached.</summary>
    static bool OutOfReach(float x) => x < WayEnd(side: -1) - World.PILE_AT || x > WayEnd(side: 1) + World.PILE_AT;

    /// <summary>Creatures in view that can't simply be run over.</summary>
    IEnumerable<Enemy> Threats => eyes.EnemiesInView.Where(e => e.Lives() && !e.Squashable);

    /// <summary>Whether creatures are dangerously near to x; always false inside the walls.</summary>
    bool Hot(float x) => !InsideWalls(x) && Threats.Any(e => Math.Abs(e.X - x) < FOES_NEAR);

    /// <summary>Whether any creature in view is on a side of home, even one that can be run over.</summary>
    bool FoesAt(int side)
    {
        foreach (var e in eyes.EnemiesInView)
            if (e.Lives() && SideOf(e.X) == side) return true;
        return false;
    }

    /// <summary>
    /// Chooses where to flee: behind a wall if the way there is free, or else away from the creatures, between them, or past the
    /// smaller group.
    /// </summary>
    float FleeX(Protagonist hero)
    {
        float at = hero.X, left = float.MinValue, right = float.MaxValue;
        int onLeft = 0, onRight = 0;
        foreach (var e in Threats)
        {
            if (FromHero(e.X) > FLEE_SEE) continue;
            if (e.X >= at) (onRight, right) = (onRight + 1, Math.Min(right, e.X));
            else (onLeft, left) = (onLeft + 1, Math.Max(left, e.X));
        }
        float safe = SafeX(at);
        if (!InsideWalls(at) && !Maths.Near(safe, HomeX) && safe > left && safe < right) return safe;

        float lo = FLEE_EDGE - World.HalfOf(side: -1), hi = World.HalfOf(side: 1) - FLEE_EDGE;
        if (onLeft > 0 && onRight > 0)
            return Clip(right - left > FLEE_GAP ? (left + right) / 2 : onLeft > onRight ? right + FLEE_PAST : left - FLEE_PAST);
        if (onLeft > 0) return Clip(hi - at > FLEE_ROOM ? at + FLEE_RUN : left - FLEE_PAST);
        if (onRight > 0) return Clip(at - lo > FLEE_ROOM ? at - FLEE_RUN : right + FLEE_PAST);
        return at;

        float Clip(float x) => Math.Max(Math.Min(x, hi), lo);
    }

    /// <summary>Returns the known source of energy that is the least trouble to reach.</summary>
    /// <param name="insideOnly">Leaves out what lies outside the walls, except the charging station.</param>
    BotEyes.Seen NearestSource(float now, bool insideOnly) => eyes.Memory
        .Where(s => s.Supplies && !Shunned(s.Thing, now) && !InLair(s.X) && !OutOfReach(s.X))
        .Where(s => !insideOnly || s.Kind == "station" || InsideWalls(s.X))
        .MinBy(s => FromHero(s.X) + Detour(s));

    /// <summary>Pixels added to a source's distance: above 0 to spare it, as the tree above all, below 0 to prefer it.</summary>
    static float Detour(BotEyes.Seen s) => s.Kind switch
    {
        "plinth_out" => 800,
        "beast" => 150,
        "station" => -200,
        "reactor_out" => -300,
        "rock" when FromHome(s.X) < World.CAVE_X => -300,
        _ => 0,
    };
}
