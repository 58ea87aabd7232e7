namespace Tarnwel;

public partial class World
{
    /// <summary>The hero plays by himself. The numbers are seconds for "wait" and "beam", and world x for "drive".</summary>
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

    int demoStep;

    /// <summary>Seconds into the row that runs.</summary>
    float demoT;

    public void DemoAutopilot(float delta)
    {
        if (demoStep >= DEMO_SCRIPT.Length)
        {
            if (Soak.On) Soak.I.Patrol(this, delta);
            else (GameInput.ForcedAxis, GameInput.ForcedBeam) = (0, false);
            return;
        }
        var (verb, number) = DEMO_SCRIPT[demoStep];
        GameInput.ForcedBeam = verb == "beam";
        if (verb == "drive")
        {
            if (hero.Lives() && DemoDrive(number)) DemoNext();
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

    /// <summary>Brakes in time; true once the hero stands there.</summary>
    internal bool DemoDrive(float target)
    {
        const float NEAR = 4.5f, SLOW = 9;
        float way = target - hero.X, away = Math.Abs(way), speed = hero.Vx;
        bool there = away <= NEAR && Math.Abs(speed) <= SLOW;
        bool brakes = away <= speed * speed / (2 * Math.Max(hero.Kind.Move.Turn, 1));
        GameInput.ForcedAxis = there ? 0 : brakes ? speed >= 0 ? -1 : 1 : way >= 0 ? 1 : -1;
        return there;
    }
}
