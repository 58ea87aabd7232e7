namespace Tarnwel;

// The stick: a finger that is pulled sideways walks, one that lies still acts.
public static partial class TouchPad
{
    /// <summary>Seconds after which a finger that isn't pulled presses Action.</summary>
    const float JOY_STILL = 0.15f;

    /// <summary>Minimum way that a finger is pulled to walk, in percent of the screen's height.</summary>
    const float LEAST_WALK = 0.5f;

    /// <summary>
    /// joyOn: a finger is shown as the stick. joyAct: that finger lies still and so presses Action. joyBoost: it is pulled far
    /// enough to boost.
    /// </summary>
    [Lasting(Because.INPUT)] static bool joyOn, joyAct, joyBoost;

    /// <summary>Side to which the stick walks: −1 or 1, and 0 while it isn't pulled far enough.</summary>
    [Lasting(Because.INPUT)] static int joyDir;

    /// <summary>Place on the screen at which the shown finger came down.</summary>
    [Lasting(Because.INPUT)] static Vector2 joyFrom;

    static void Stick(Span<Finger> used)
    {
        float unit = PERCENT * Display.Height;
        float walk = Math.Max(Cfg.touchJoyWalk, LEAST_WALK) * unit, run = Math.Max(Cfg.touchJoyRun, Cfg.touchJoyWalk) * unit;
        int stick = FindStick(used, walk);
        if (stick < 0)
        {
            LieStill(used);
            return;
        }
        (joyOn, joyFrom) = (true, used[stick].from);
        // A finger on the other half of the screen presses Action.
        foreach (var other in used) action |= other.alive && OnLeftHalf(other.from) != OnLeftHalf(joyFrom);

        float pull = used[stick].shift.X;
        if (Math.Abs(pull) <= walk) return;
        joyDir = Maths.Side(pull);
        (left, right) = (joyDir < 0, joyDir > 0);
        boost = joyBoost = Math.Abs(pull) > run;
    }

    static bool OnLeftHalf(Vector2 at) => at.X < Display.Width / 2f;

    /// <summary>
    /// Returns the index of the finger that is the stick, or −1. The finger that has been the stick stays it; else the first that
    /// is pulled becomes it.
    /// </summary>
    static int FindStick(Span<Finger> used, float walk)
    {
        int stick = -1, pulled = -1;
        for (int i = 0; i < used.Length; i++)
        {
            if (!used[i].alive) continue;
            if (used[i].joy && stick < 0) stick = i;
            else used[i].joy = false;
            if (pulled < 0 && Math.Abs(used[i].shift.X) > walk) pulled = i;
        }
        if (stick >= 0 || pulled < 0) return stick;
        used[pulled].joy = true;
        return pulled;
    }

    /// <summary>Gives Action for any finger that has lain still for a moment, and shows the first finger.</summary>
    static void LieStill(Span<Finger> used)
    {
        foreach (var finger in used)
        {
            if (!finger.alive) continue;
            bool acts = finger.Age > JOY_STILL;
            action |= acts;
            if (!joyOn) (joyOn, joyFrom, joyAct) = (true, finger.from, acts);
        }
    }
}
