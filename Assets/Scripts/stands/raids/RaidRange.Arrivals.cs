using System.Globalization;

namespace Tarnwel;

// Estimates when each creature reaches the wall or the headquarters that it heads for.
public sealed partial class RaidRange
{
    /// <summary>Pixels per second up to which a creature counts as standing still, and never arrives.</summary>
    const float STANDS_STILL = 0.01f;

    /// <param name="Dist">Pixels from the creature to its goal.</param>
    /// <param name="Time">Seconds from now until it arrives; infinite if it never does.</param>
    /// <param name="At">Seconds from nightfall until it arrives.</param>
    /// <param name="Ok">Whether it arrives before the night ends.</param>
    /// <param name="Wall">Whether the goal is a wall.</param>
    readonly record struct Eta(float Dist, float Time, float At, bool Ok, bool Wall);

    /// <summary>Returns what a creature at this x meets first: a place, and whether it is a wall.</summary>
    (float X, bool Wall) GoalAt(float from)
    {
        int s = Maths.Side(from);
        var goal = (X: w.HqX + s * Hq.HALF_W, Wall: false);
        if (toBase) return goal;
        float near = float.PositiveInfinity;
        foreach (var wall in w.Walls)
        {
            float off = Math.Abs(from - wall.X);
            if (!wall.Lives() || wall.Side != s || !wall.Solid || Math.Abs(from) <= Math.Abs(wall.X) || off >= near) continue;
            (near, goal) = (off, (wall.X + s * Wall.HALF_W, true));
        }
        return goal;
    }

    /// <summary>Estimates the arrival of a creature that is out.</summary>
    Eta Estimate(Enemy creature)
    {
        var (x, wall) = GoalAt(creature.X);
        bool moves = creature.speed > STANDS_STILL && creature.State != Enemy.St.Flee;
        float dist = Math.Abs(x - creature.X), time = moves ? dist / creature.speed : float.PositiveInfinity;
        float at = w.RaidClock + time;
        return new(dist, time, at, at <= World.NightLength, wall);
    }

    /// <summary>Estimates the arrival of a creature that is still to come.</summary>
    Eta Predict(RaidPlan.Exit exit)
    {
        float from = (Lair(exit.Side) - exit.Spread) * exit.Side, speed = RaidPlan.SpeedOf(exit);
        var (x, wall) = GoalAt(from);
        float dist = Math.Abs(x - from), walk = speed > STANDS_STILL ? dist / speed : float.PositiveInfinity, at = exit.At + walk;
        return new(dist, walk + Math.Max(0, exit.At - w.RaidClock), at, at <= World.NightLength, wall);
    }

    /// <summary>
    /// Estimates the arrival of a creature in the film, the strip with the night's creatures; returns false if it is dead or
    /// flees.
    /// </summary>
    /// <param name="place">The creature's index in ribbonList.</param>
    /// <param name="live">The creature itself; null until it is out.</param>
    bool EtaOf(int place, out Eta eta, out Enemy live)
    {
        eta = default;
        if (!bornBy.TryGetValue(ribbonList[place].Order, out live)) eta = Predict(ribbonList[place]);
        else if (!live.Lives() || live.Hp <= 0 || live.State == Enemy.St.Flee) return false;
        else eta = Estimate(live);
        return true;
    }

    /// <summary>Writes seconds, with tenths below ten.</summary>
    internal static string Secs(float s) => s.ToString(s < 10 ? "0.0" : "0", CultureInfo.InvariantCulture).Replace('.', ',');

    /// <summary>Writes seconds as minutes and seconds.</summary>
    internal static string Clock(float s)
    {
        int whole = Math.Abs(Maths.RoundInt(s));
        return $"{(s < -0.5f ? "−" : "")}{whole / 60}:{whole % 60:00}";
    }
}
