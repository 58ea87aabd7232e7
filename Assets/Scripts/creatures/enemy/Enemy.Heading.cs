namespace Tarnwel;

// Whom a creature goes after. It notices prey from near by and then follows it farther.
public abstract partial class Enemy
{
    /// <summary>Pixels from a hero and from a robot at which a creature stops.</summary>
    const float AT_HERO = 11, AT_ROBOT = 4.5f;

    /// <summary>Whether the creature was after prey in the last frame.</summary>
    bool chasing;

    /// <summary>World x of the prey that <see cref="Heading"/> found last; NaN when it found none.</summary>
    protected float PreyX { get; private set; } = float.NaN;

    /// <summary>World x to which the creature first walks outward; NaN if it goes straight to the base.</summary>
    public float OutboundTo = float.NaN;

    /// <summary>World x of the besieged lair whose defender the creature is; NaN for none.</summary>
    public float GuardedX = float.NaN;

    /// <summary>Chooses the prey anew, and returns the direction to walk in now: −1, 0 or 1.</summary>
    protected float Heading(World w)
    {
        PreyX = float.NaN;
        // Without HuntsRobots it chases no heroes either.
        if (!HuntsRobots || !w.Lives()) return -Side;
        // "best" is the distance of the nearest prey so far, and at first that at which a creature notices any.
        // Giving up nearer than it notices, it would notice and give up in turns, and get nowhere.
        float best = chasing ? Math.Max(Cfg.chaseLose, Cfg.chaseSee) : Cfg.chaseSee, heading = 0;
        bool found = SeesHero(w, ref best, ref heading);
        chaseBot = SeesRobot(w, ref best, ref heading);
        found |= chaseBot != null;

        var titan = TitanBody.Nearest(X);
        if (titan != null)
        {
            float gap = Math.Max(0, Math.Abs(titan.BodyX - X) - TITAN_HALF);
            if (best > gap)
            {
                chasing = true;
                PreyX = titan.BodyX;
                return gap <= 0 ? 0 : Math.Sign(titan.BodyX - X);
            }
        }
        chasing = found;
        return found ? heading : HeadingWithoutPrey();
    }

    /// <summary>
    /// Whether the creature now walks away from the base: after prey, or first outward. Chooses the prey anew, as Heading does.
    /// </summary>
    protected bool LuredOut(World w) => Heading(w) * Side > 0;

    /// <summary>
    /// Whether a hero is a better prey than the one found so far, which is "best" pixels away; he then takes its place.
    /// </summary>
    bool SeesHero(World w, ref float best, ref float heading)
    {
        if (w.HeroBodyNear(X, CanBeChased) is not { } hero) return false;
        float d = Math.Abs(hero.X - X);
        // In the backyard, behind a cave, a creature notices a hero there at any distance.
        bool yard = (hero.X < 0) == (X < 0) && w.Backyard(X) && w.Backyard(hero.X);
        if (d >= best && !yard) return false;
        (best, PreyX) = (d, hero.X);
        heading = d < AT_HERO ? 0 : Math.Sign(hero.X - X);
        return true;
    }

    /// <summary>Whether creatures and their shots can hit this hero.</summary>
    public static bool InTheOpen(PlayerBody hero) => !hero.Concealed;

    /// <summary>Whether creatures go for this hero. One who has just landed among them can be hit, but isn't noticed yet.</summary>
    protected static bool Notices(PlayerBody hero) => InTheOpen(hero) && hero is not Astronaut { Unnoticed: true };

    static bool CanBeChased(PlayerBody hero) =>
        hero.IsWhole && Notices(hero) && !(hero is Astronaut pilot && AstroEscape.SeatDead(pilot.SeatIndex));

    /// <summary>
    /// Returns the nearest robot if it is a better prey than the one found so far, and lets it take its place; null without one.
    /// </summary>
    Robot SeesRobot(World w, ref float best, ref float heading)
    {
        Robot prey = null;
        bool yard = w.Backyard(X);
        foreach (var robot in w.Robots)
        {
            if (!robot.Lives() || robot.Sheltered) continue;
            float d = Math.Abs(robot.X - X);
            if (d >= best || !yard && robot != chaseBot && w.Backyard(robot.X)) continue;
            prey = robot;
            (best, PreyX) = (d, robot.X);
            heading = d < AT_ROBOT ? 0 : Math.Sign(robot.X - X);
        }
        return prey;
    }

    /// <summary>
    /// Returns the side to walk to: towards the base, but first outward to <see cref="OutboundTo"/>, which is then forgotten.
    /// </summary>
    float HeadingWithoutPrey()
    {
        if (float.IsNaN(OutboundTo)) return -Side;
        if (Math.Abs(X) < Math.Abs(OutboundTo)) return Side;
        OutboundTo = float.NaN;
        return -Side;
    }
}
