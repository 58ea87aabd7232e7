namespace Tarnwel;

// A builder ties a rope to a piece of the titan and leans into it.
public partial class Robot
{
    /// <summary>Seconds in which a rope is tied.</summary>
    const float HOOK_TIME = 8 / 7f;

    /// <summary>Pixels from the end of the piece at which the robot ties the rope.</summary>
    const float HOOK_GAP = 10;

    /// <summary>The start after a jerk: seconds to full speed, and the share of it at the beginning.</summary>
    const float HAUL_RAMP = 1.2f, HAUL_FROM = 0.15f;

    /// <summary>Pixels by which the rope is stretched when it jerks a stuck piece free.</summary>
    const float HAUL_STRAIN = 2;

    /// <summary>Pixels that the robot goes on beyond the rope's length, so that the piece comes all the way.</summary>
    const float HAUL_BEYOND = 4;

    /// <summary>Seconds for which the robot kicks up dust after it has jerked a piece free.</summary>
    const float HAUL_GRUNT = 0.5f;

    /// <summary>
    /// SHAFT_QUEUE: pixels from the shaft at which pieces wait while it is closed; nearer ones stay where they are. QUEUE_NEAR:
    /// pixels from there within which a piece counts as having arrived.
    /// </summary>
    const float SHAFT_QUEUE = 110, QUEUE_NEAR = 8;

    /// <summary>True once the rope is tied to the piece.</summary>
    bool haulHooked;

    /// <summary>
    /// hookT: seconds of tying. haulRamp: progress of the start, 0 to 1. gruntT: seconds for which the robot still kicks up dust
    /// after a jerk. shiverT: seconds until the next puff of it.
    /// </summary>
    float hookT, haulRamp, gruntT, shiverT;

    /// <summary>Returns the place to which a piece of the titan is pulled.</summary>
    public static float HaulDest(World w, float from)
    {
        if (TitanShaft.I.Alive() is not { } shaft) return w.HomeX;
        if (shaft.Accepts) return shaft.X;
        return Math.Abs(from - shaft.X) <= SHAFT_QUEUE ? from : shaft.X + (from < shaft.X ? -SHAFT_QUEUE : SHAFT_QUEUE);
    }

    public void DropHaul()
    {
        haul = null;
        (haulHooked, hookT) = (false, 0);
    }

    /// <summary>Unties the rope, so that the piece stays where it is when the robot goes elsewhere.</summary>
    void Unhook()
    {
        if (haulHooked) siteStarted = false;
        (haulHooked, hookT) = (false, 0);
    }

    bool HaulJob(float dt, World w)
    {
        if (haul == null) return false;
        if (!haul.Lives() || haul.Falling || !haul.Ordered)
        {
            Drop(Claim.Haul);
            return false;
        }
        var part = haul;
        var shaft = TitanShaft.I.Alive();
        float dest = HaulDest(w, part.X);
        int dir = (shaft?.X ?? dest) >= part.X ? 1 : -1;
        if (Afraid(w, part.X))
        {
            Unhook();
            Retreat(dt, w);
            return true;
        }
        if (!haulHooked)
        {
            Hook(dt, part, dir);
            return true;
        }
        if (shaft is not { State: TitanShaft.Stage.Collect })
        {
            Drop(Claim.Haul);
            return false;
        }
        if (shaft.Accepts && Math.Abs(part.X - shaft.X) <= TitanShaft.MOUTH_HALF)
        {
            if (GameTrace.On) GameTrace.Ev("волок", TraceState + " — обломок переваливается в шахту");
            part.Tip(shaft.X + (part.X < shaft.X ? -TitanShaft.MOUTH_HALF : TitanShaft.MOUTH_HALF), shaft);
            Drop(Claim.Haul);
        }
        // The piece lies ready beside the closed shaft, and the robot waits with it.
        else if (!shaft.Accepts && Math.Abs(part.X - dest) <= QUEUE_NEAR) facing = dir;
        else Pull(dt, part, dest, dir);
        return true;
    }

    void Hook(float dt, TitanWreckPart part, int dir)
    {
        if (!MoveTo(part.X + (part.Half + HOOK_GAP) * dir, dt)) return;
        working = true;
        facing = -dir;
        if (hookT <= 0) Sfx.At("haul_hook", X);
        hookT += dt;
        if (hookT < HOOK_TIME) return;
        haulHooked = siteStarted = true;
        (haulRamp, gruntT) = (1, 0);
        if (GameTrace.On) GameTrace.Ev("волок", TraceState + " зацепил трос");
    }

    /// <summary>Pulls a piece towards the shaft.</summary>
    void Pull(float dt, TitanWreckPart part, float dest, int dir)
    {
        if (part.Stuck && part.Stretch >= HAUL_STRAIN)
        {
            part.Unstick(dir);
            (haulRamp, gruntT) = (0, HAUL_GRUNT);
            Sfx.At("haul_strain", X);
        }
        if (gruntT > 0)
        {
            gruntT -= dt;
            Shiver(dt);
        }
        haulRamp = Math.Min(1, haulRamp + dt / HAUL_RAMP);
        var cfg = GameConfig.I.titan;
        float unladen = speed;
        speed *= (HAUL_FROM + (1 - HAUL_FROM) * Ease.Smooth(haulRamp)) * Math.Clamp(cfg.haulSpeed, 0.05f, 1);
        MoveTo(dest + (part.Half + cfg.haulRope + HAUL_BEYOND) * dir, dt);
        speed = unladen;
    }

    /// <summary>Kicks up a little dust, over and over, after a jerk that has freed a piece.</summary>
    void Shiver(float dt)
    {
        shiverT -= dt;
        if (shiverT > 0) return;
        shiverT = SharedRandom.Range(0.12f, 0.22f);
        World.I.Alive()?.DragDust(new(X - 4 * facing, 1), -facing, strength: 0.45f);
    }
}
