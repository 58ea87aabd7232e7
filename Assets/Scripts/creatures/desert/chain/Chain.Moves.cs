using static Tarnwel.ChainData;

namespace Tarnwel;

// Crawling, and the two paths that its sheets show whole: over a wall, and round into the other direction.
public sealed partial class Chain
{
    /// <summary>Seconds for which a chain must have wanted to go the other way before it turns.</summary>
    const float TURN_AFTER = 0.6f;

    /// <summary>Pixels from a place at which a chain is there.</summary>
    const float ARRIVED = 0.5f;

    /// <summary>Pixels covered of a climb or turn, and the world x at which its picture stands.</summary>
    float pathU, anchorX;

    /// <summary>Seconds for which the chain has wanted to go the other way.</summary>
    float behindT;

    /// <summary>Pixels that a chain of this length crawls in one round of its sheet: 16 for a whole one, 21 for a skull.</summary>
    float Stride => 9.6f / (0.6f - 0.15f * Short);

    protected override void Think(float dt, World w)
    {
        if (act is (Act.Crawl or Act.Bite or Act.Rest) && TurnBack(dt, w)) return;
        if (act == Act.Crawl) Crawl(dt, w);
        else if (act == Act.Bite) Bite(w);
        else if (act == Act.Rest) Keep(dt, w);
        else FollowPath(dt);
    }

    /// <summary>Finishes a climb or turn first: a chain doesn't stay on a wall for an aurora.</summary>
    protected override void Awed(float dt, World w, float was)
    {
        if (Straight) base.Awed(dt, w, was);
        else FollowPath(dt);
    }

    protected override void Patrol(float dt, World w) => Head(PatrolDir(w), speed, dt);

    protected override void FleeStep(float dt, World w)
    {
        if (act == Act.Bite) Begin(Act.Crawl);
        else Head(FleeDir(w), speed * Cfg.fleeMultiplier, dt);
    }

    /// <summary>
    /// Crawls to one side, whatever stands there, or begins to turn round to it. A climb or turn is finished first, and a
    /// chain that bites or rests stays where it is.
    /// </summary>
    void Head(float way, float pace, float dt)
    {
        if (act != Act.Crawl) FollowPath(dt);
        else if ((way > 0 ? 1 : -1) == face) MoveX(face * pace * dt);
        else StartTurn();
    }

    /// <summary>Begins to turn round once the way has led backwards for long enough; returns whether it does.</summary>
    bool TurnBack(float dt, World w)
    {
        behindT = Heading(w) * face >= 0 ? 0 : behindT + dt;
        if (behindT < TURN_AFTER || act == Act.Bite || TurnsPastPrey || TurnsIntoWall(w)) return false;
        behindT = 0;
        StartTurn();
        return true;
    }

    /// <summary>
    /// Whether the prey is so close behind that a turn would end beyond it. The chain then crawls on first, or it would turn to
    /// and fro for ever. PreyX is the prey's middle, and the titan is the widest prey. Only asked about prey behind: any that is
    /// ahead would count as close.
    /// </summary>
    bool TurnsPastPrey => (X - PreyX) * face < TITAN_HALF - TURN_TO[n];

    /// <summary>
    /// Whether a wall is so close behind that a turn would bring the skull into it or even past it. The chain then crawls on
    /// first, too.
    /// </summary>
    bool TurnsIntoWall(World w)
    {
        float room = JAWS - TURN_TO[n] + Wall.HALF_W;
        foreach (var wall in w.Walls)
            if (wall.Lives() && wall.Solid && wall.X * Side > 0 && (X - wall.X) * face is > 0 and var behind && behind < room)
                return true;
        return false;
    }

    void StartTurn()
    {
        anchorX = X;
        Begin(Act.Turn);
    }

    void Crawl(float dt, World w)
    {
        if (Ahead(w) is not { } target) MoveX(face * speed * dt);
        else if (target.Wall is { Level: 1 } && n >= Maths.RoundInt(Cfg.chainClimbMin)) ToClimb(dt, target.Wall);
        else
        {
            // Prey that walks on is farther away again in the next frame, so the jaws snap in the frame in which they reach it.
            Approach(dt, target);
            if (Gap(target) > ARRIVED) return;
            biting = target.What;
            Begin(Act.Bite);
        }
    }

    /// <summary>Keeps the jaws at the prey between two bites.</summary>
    void Keep(float dt, World w)
    {
        if (Ahead(w) is { } target) Approach(dt, target);
    }

    void Approach(float dt, FoeAhead target) => MoveX(face * Math.Clamp(Gap(target), 0, speed * dt));

    /// <summary>Crawls to the wall. In its last stride the chain falls into the step with which the climb sheet begins.</summary>
    void ToClimb(float dt, Wall wall)
    {
        float start = wall.X + CLIMB_FROM * face, left = (start - X) * face;
        if (left <= ARRIVED)
        {
            anchorX = wall.X;
            lastX = X = start;
            Begin(Act.Climb);
            Draw();
            return;
        }
        float step = Math.Min(speed * dt, left), strides = (left - step) / Stride;
        MoveX(face * step);
        if (strides >= 1) return;

        // off: strides by which the chain is behind the step that is wanted; below 0 if it is ahead.
        float wanted = CLIMB_PHASE[n] / (float)FRAMES - strides, coming = phase + step / Stride;
        float off = Maths.Repeat(wanted - coming + 0.5f, 1) - 0.5f;
        phase = Maths.Repeat(phase + (1 - strides) * off, 1);
    }

    void FollowPath(float dt)
    {
        if (Straight) return;
        var (frames, from, to) = act == Act.Climb ? (CLIMB_FRAMES[n], CLIMB_FROM, CLIMB_TO[n]) : (TURN_FRAMES[n], 0, TURN_TO[n]);
        pathU += speed * dt;
        float share = pathU / ((frames - 1) * PATH_STEP);
        X = anchorX + Maths.Lerp(from, to, share) * face;
        PlacePicture();
        if (share < 1) return;
        if (act == Act.Turn) face = -face;
        (phase, lastX) = (0, X);
        Begin(Act.Crawl);
        Draw();
    }
}
