namespace Tarnwel;

// Idle robots come to watch when a rocket starts or comes home.
public partial class Robot
{
    /// <summary>Half the pixels that two watching robots keep between them, if there is room.</summary>
    const float LAUNCH_GAP = 22;

    /// <summary>Places that are tried for a robot until one has enough room.</summary>
    const int LAUNCH_TRIES = 8;

    /// <summary>Robots with a place to watch the rocket from. One that is called away keeps it until it is idle again.</summary>
    [Party] static readonly List<Robot> launchCrowd = [];

    /// <summary>
    /// launchSpot: world x from which the robot watches; NaN while it doesn't. launchOff: pixels by which it stands beside that.
    /// The others: seconds until it next looks aside or back, takes a step, and walks.
    /// </summary>
    float launchSpot = float.NaN, launchOff, launchLook, launchShuffle, launchStroll;

    /// <summary>True while the robot looks aside.</summary>
    bool launchGlance;

    /// <summary>Tick in which the robot was last free to watch a rocket.</summary>
    int launchFrame = -10;

    /// <summary>Goes to a rocket that starts or lands and watches it; returns false if there is none near.</summary>
    bool LaunchWatch(float dt)
    {
        int before = launchFrame;
        launchFrame = Dice.Tick;
        float reach = GameConfig.I.space.paradeReach;
        if (!RocketFlight.LaunchShow(out float axis) || reach <= 0)
        {
            LeaveLaunch();
            return false;
        }
        int side = X < axis ? -1 : 1;
        // A robot that did something else in between picks a new place.
        if (before < Dice.Tick - 1 || float.IsNaN(launchSpot))
        {
            LeaveLaunch();
            if (Math.Abs(X - axis) > reach) return false;
            launchSpot = LaunchPick(axis, side);
            launchCrowd.Add(this);
            launchLook = Dice.Range(1.5f, 4f);
            launchShuffle = Dice.Range(2f, 5f);
            launchStroll = Dice.Range(6f, 14f);
            (launchOff, launchGlance) = (0, false);
        }
        if (!MoveTo(launchSpot + launchOff, dt)) return true;
        Halt(dt);
        LookOn(dt, axis, ref launchLook, ref launchShuffle, ref launchOff, ref launchGlance);
        launchStroll -= dt;
        if (launchStroll > 0) return true;
        launchStroll = Dice.Range(8f, 16f);
        (launchSpot, launchOff) = (LaunchPick(axis, side), 0);
        return true;
    }

    /// <summary>Returns a place with room around it, or the best of a few. axis: place of the rocket.</summary>
    float LaunchPick(float axis, int side)
    {
        float best = RandomLaunchSpot(axis, side), room = float.NegativeInfinity;
        for (int i = 0; i < LAUNCH_TRIES && room < 2 * LAUNCH_GAP; i++)
        {
            float at = RandomLaunchSpot(axis, side), gap = float.PositiveInfinity;
            foreach (var robot in launchCrowd)
                if (robot != this && !float.IsNaN(robot.launchSpot)) gap = Math.Min(gap, Math.Abs(robot.launchSpot - at));
            if (gap > room) (best, room) = (at, gap);
        }
        return best;
    }

    static float RandomLaunchSpot(float axis, int side)
    {
        var cfg = GameConfig.I.space;
        return axis + side * (Math.Max(0, cfg.paradeNear) + Dice.Range(0, Math.Max(0, cfg.paradeSpread)));
    }

    void LeaveLaunch()
    {
        launchSpot = float.NaN;
        launchCrowd.Remove(this);
    }
}
