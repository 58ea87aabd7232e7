namespace Tarnwel;

// Where the beetle goes: to the base with a ball, and away without one. "face" is the side on which the ball lies: the beetle
// pushes the ball there tail first, and runs the other way head first.
public sealed partial class Roller
{
    /// <summary>
    /// Pixels from the target within which the ball touches it, and from which the stride is fitted to the way that is left.
    /// </summary>
    const float TOUCH = 0.5f, FIT_FROM = 1.5f * ROLL_STRIDE;

    /// <summary>Share of a running stride, from its start, in which the beetle can stop.</summary>
    const float BETWEEN_STRIDES = 0.1f;

    /// <summary>Pixels run without a ball since the beetle last began to run.</summary>
    float fled;

    protected override void Think(float dt, World w)
    {
        switch (act)
        {
            case Act.Roll when HasBall:
                Push(dt, w);
                break;
            case Act.Roll:
                Begin(Act.Run);
                break;
            case Act.Ram when !struck && FrameIn(RAM_TIME) >= HIT_FRAME:
                struck = true;
                Strike(w);
                break;
            case Act.Run:
                Flee(dt, -face, Cfg.rollerRunSpeed);
                if (fled >= Cfg.rollerFlee && runPhase < BETWEEN_STRIDES) Begin(Act.Mount);
                break;
            case Act.Mount:
                MoveX(Maths.Lerp(-Cfg.rollerRunSpeed, speed, Ease.Smooth(Progress(MOUNT_TIME))) * face * dt);
                break;
        }
    }

    /// <summary>
    /// Lets the beetle get a new ball before the northern lights hold it. It strolls tail first, as it pushes a ball, and without one
    /// that looks wrong.
    /// </summary>
    protected override void Awed(float dt, World w, float was)
    {
        if (HasBall) base.Awed(dt, w, was);
        else Think(dt, w);
    }

    void Push(float dt, World w)
    {
        gaitScale = 1;
        cool = Math.Max(0, cool - dt);
        if (Ahead(w) is not { } target)
        {
            // With nothing to ram it rolls to the middle of the map, and waits there.
            MoveX(Math.Min(speed * dt, Math.Max(0, -X * face)) * face);
            return;
        }
        float gap = Gap(target);
        if (gap > TOUCH)
        {
            if (gap < FIT_FROM) FitStride(gap);
            MoveX(Math.Min(speed * dt, gap) * face);
        }
        if (cool <= 0 && Gap(target) <= TOUCH) WindUp(target);
    }

    /// <summary>Lets the legs go a little faster or slower, so that a stride ends just at the target.</summary>
    void FitStride(float gap)
    {
        // Pixels that the legs usually carry it until this stride ends, or the next one if that comes nearer to the gap.
        float rest = (1 - rollPhase) * ROLL_STRIDE;
        if (Math.Abs(rest + ROLL_STRIDE - gap) < Math.Abs(rest - gap)) rest += ROLL_STRIDE;
        gaitScale = Math.Clamp(rest / gap, 0.5f, 2);
    }

    /// <summary>Runs to a side, −1 or 1, at a pace in pixels per second, and counts the way.</summary>
    void Flee(float dt, int dir, float pace)
    {
        float step = Weather.Slow * pace * dt;
        MoveX(step * dir);
        fled += step;
    }

    /// <summary>
    /// Moves the beetle on a test stand: it rolls to one end, breaks its ball there, and runs back to the other for a new one.
    /// </summary>
    protected override void Patrol(float dt, World w)
    {
        bool Past(int side) => w.PolygonOpen && (side > 0 ? X >= Polygon.PatrolMax : X <= Polygon.PatrolMin);
        if (act == Act.Run)
        {
            Flee(dt, -face, Cfg.rollerRunSpeed);
            if (Past(-face) && runPhase < BETWEEN_STRIDES) Begin(Act.Mount);
        }
        else if (act == Act.Roll && HasBall)
        {
            if (Past(face)) BreakBall();
            else MoveX(speed * face * dt);
        }
        else if (act != Act.Ram) Think(dt, w);
    }

    protected override void FleeStep(float dt, World w)
    {
        if (act == Act.Tumble) return;
        if (HasBall)
        {
            BreakBall();
            return;
        }
        if (act != Act.Run) Begin(Act.Run);
        face = FleeDir(w) > 0 ? -1 : 1;
        Flee(dt, -face, Cfg.rollerRunSpeed * Cfg.fleeMultiplier);
    }
}
