namespace Tarnwel;

// The prey that a gimlet is after, and where the prey will be in a moment.
public sealed partial class Gimlet
{
    /// <summary>Pixels from the gimlet's middle to the tip of the drill.</summary>
    const float NOSE = 29;

    /// <summary>Pixels behind the gimlet beyond which prey makes it turn round.</summary>
    const float TURN = 10;

    /// <summary>Seconds over which the speed of the prey is smoothed.</summary>
    const float PREY_V_TIME = 0.15f;

    /// <summary>Pixels to which a gimlet without prey looks for walls.</summary>
    const float FAR = 10000;

    /// <summary>Direction of the hunt, −1 or 1; 0 before the first frame.</summary>
    int heading;

    /// <summary>The prey in the last frame, its world x then, and its speed in pixels per second.</summary>
    object preyKey;
    float preyLastX, preyV;

    /// <summary>Measures how fast the prey moves; begins again when it is another one.</summary>
    void Track(Quarry? prey, float dt)
    {
        if (prey is not { } target || target.Who != preyKey) (preyKey, preyV, preyLastX) = (prey?.Who, 0, prey?.X ?? 0);
        else if (dt > 0)
        {
            preyV += Ease.Approach(dt / PREY_V_TIME) * ((target.X - preyLastX) / dt - preyV);
            preyLastX = target.X;
        }
    }

    /// <summary>Turns the hunt towards the prey, or without one towards the base; returns its direction.</summary>
    int Heading(Quarry? prey)
    {
        float want = prey is { } target ? target.X - X : -Side * FAR;
        if (heading == 0 || Math.Abs(want) > TURN) heading = want >= 0 ? 1 : -1;
        return heading;
    }

    /// <summary>Pixels between the tip of the drill and the prey.</summary>
    float Gap(Quarry target) => (target.X - X) * dir - target.Half - NOSE;

    /// <summary>Like Gap, but after the prey has gone on for some seconds at its present speed.</summary>
    float GapIn(Quarry target, float seconds) => Gap(target) + preyV * seconds * dir;

    Wall WallOnWay(World w, Quarry? prey)
    {
        Wall nearest = null;
        float best = prey is { } target ? (target.X - X) * dir : FAR;
        foreach (var wall in w.Walls)
            if (wall.Lives() && wall.Solid && (wall.X - X) * dir is > 0 and var d && d < best) (nearest, best) = (wall, d);
        return nearest;
    }
}
