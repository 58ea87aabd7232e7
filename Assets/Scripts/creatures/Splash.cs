namespace Tarnwel;

/// <summary>The harm that a shot does around the place where it comes down: to walls, robots, and the nearest hero.</summary>
/// <param name="X">World x of that place.</param>
/// <param name="Reach">Pixels to each side within which things are hurt.</param>
/// <param name="Damage">Hit points that walls and robots lose.</param>
/// <param name="Theft">Grams that are knocked out of a hero.</param>
/// <param name="WallSparks">Pixels above the ground at which a wall that is hit gives off sparks.</param>
readonly record struct Splash(float X, float Reach, float Damage, float Theft, float WallSparks)
{
    /// <param name="spared">A robot that isn't hurt, because the shot has hit it already.</param>
    /// <returns>Whether a robot has lost its last hit points.</returns>
    public bool Strike(World w, Robot spared = null)
    {
        if (w.HeroBodyNear(X, Enemy.InTheOpen) is { } hero && Reaches(hero)) hero.HitByEnemy(Theft);
        foreach (var wall in w.Walls)
        {
            if (!wall.Lives() || !wall.Solid || !Reaches(wall)) continue;
            wall.Damage(Damage);
            w.Sparks(new(wall.X, WallSparks));
        }
        bool broke = false;
        // Goes backwards, because a robot that breaks leaves the list.
        for (int i = w.Robots.Count - 1; i >= 0; i--)
        {
            var robot = w.Robots[i];
            if (robot == spared || !robot.Lives() || !Reaches(robot)) continue;
            robot.Damage(Damage);
            broke |= robot.Hp <= 0;
        }
        return broke;
    }

    bool Reaches(Entity e) => Math.Abs(e.X - X) < Reach;
}
