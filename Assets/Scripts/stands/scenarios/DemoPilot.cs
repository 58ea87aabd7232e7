namespace Tarnwel;

/// <summary>What --demo shows: the hero plays by himself and follows a short script.</summary>
sealed class DemoPilot(World w)
{
    /// <summary>What the hero does: he waits or beams for a number of seconds, or drives to an x of the world.</summary>
    static readonly (string Verb, float Number)[] DEMO_SCRIPT =
    [
        ("wait",     1),
        ("drive", -225),
        ("drive",   45),
        ("beam",     4),
        ("drive",  345),
        ("beam",     6),
        ("drive", -630),
    ];

    /// <summary>Index of the script's present row, and seconds since that row began.</summary>
    int demoStep;
    float demoT;

    /// <summary>Presses the hero's buttons for this frame. After the script he stands still, or patrols in a soak run.</summary>
    public void DemoAutopilot(float delta)
    {
        if (demoStep >= DEMO_SCRIPT.Length)
        {
            if (Soak.On) Soak.I.Patrol(w, delta);
            else (GameInput.ForcedAxis, GameInput.ForcedBeam) = (0, false);
            return;
        }
        var (verb, number) = DEMO_SCRIPT[demoStep];
        GameInput.ForcedBeam = verb == "beam";
        if (verb == "drive")
        {
            if (w.hero.Lives() && DemoDrive(number)) DemoNext();
            return;
        }
        GameInput.ForcedAxis = 0;
        demoT += delta;
        if (demoT >= number) DemoNext();
    }

    void DemoNext()
    {
        demoStep++;
        demoT = 0;
        GameInput.ForcedBeam = false;
    }

    /// <summary>Drives the hero to an x and brakes in time; returns true once he stands there.</summary>
    public bool DemoDrive(float target)
    {
        // Pixels from the goal, and pixels per second, up to which he counts as standing there.
        const float NEAR = 4.5f, SLOW = 9;
        float way = target - w.hero.X, away = Math.Abs(way), speed = w.hero.Vx;
        bool there = away <= NEAR && Math.Abs(speed) <= SLOW;
        // Pixels that he takes to stop, at the deceleration of a walker that turns round.
        float brakingWay = speed * speed / (2 * Math.Max(w.hero.Kind.Move.Turn, 1));
        bool brakes = away <= brakingWay;
        GameInput.ForcedAxis = there ? 0 : brakes ? speed >= 0 ? -1 : 1 : way >= 0 ? 1 : -1;
        return there;
    }
}
