namespace Tarnwel;

// The prey of small creatures on the ground: the nearest of a player, a robot and a titan.
public abstract partial class Enemy
{
    /// <summary>Pixels from the middle of a player, a robot and a titan to the edge at which they are attacked.</summary>
    protected const float HERO_HALF = 22, ROBOT_HALF = 9, TITAN_HALF = 46;

    /// <summary>
    /// A prey, and the place to go for. Half: pixels from there to its edge; 0 for a titan and a dome, whose edge is that place.
    /// </summary>
    protected readonly record struct Quarry(
        float X, float Half = 0, Entity Body = null, ITitanBody Titan = null, TreeCore Dome = null)
    {
        public object Who => Body ?? Titan ?? (object)Dome;
    }

    /// <summary>
    /// Pixels by which a body has moved on since the end of the present step, to the left below 0. Creatures live through a long
    /// frame in steps, and their prey has already moved for the whole frame.
    /// </summary>
    protected float MovedOn(Entity body) =>
        frameLeft * body switch { PlayerBody player => player.Vx, Robot robot => robot.Vx, _ => 0 };

    /// <summary>The nearest prey, or null. A titan is wide, so its nearest point counts, not its middle.</summary>
    protected Quarry? NearestPrey(World w)
    {
        Quarry? prey = w.HeroInSightNear(X).Alive() is { } hero ? new(hero.X - MovedOn(hero), HERO_HALF, hero) : null;
        chaseBot = w.NearestRobot(X, Distance(prey), chaseBot);
        if (chaseBot.Lives()) prey = new(chaseBot.X - MovedOn(chaseBot), ROBOT_HALF, chaseBot);
        if (TitanBody.Nearest(X) is not { } titan) return prey;
        float edge = Math.Clamp(X, titan.BodyX - TITAN_HALF, titan.BodyX + TITAN_HALF);
        return Math.Abs(edge - X) < Distance(prey) ? new(edge, Titan: titan) : prey;
    }

    protected float Distance(Quarry? prey) => prey is { } near ? Math.Abs(near.X - X) : float.PositiveInfinity;
}
