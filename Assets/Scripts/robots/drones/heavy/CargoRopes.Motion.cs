namespace Tarnwel;

// The ropes go out one after another, and their ends move on springs.
public partial class CargoRopes
{
    /// <summary>Seconds until the next rope: after one that was shot has latched, and after one was let down.</summary>
    const float SHOT_PAUSE = 0.5f, LOWER_PAUSE = 0.55f;

    /// <summary>Pixels per second at which a rope's end sets out downward when it is shot, and when it is let down.</summary>
    const float SHOT_KICK = 140, LOWER_KICK = 50;

    /// <summary>
    /// Springs that pull a rope's end while it is shot, dangles or is reeled in: W in radians per second, Z is the damping ratio.
    /// </summary>
    const float SHOT_W = 17, SHOT_Z = 0.5f, DANGLE_W = 3.2f, DANGLE_Z = 0.14f, REEL_W = 3.6f, REEL_Z = 1;

    /// <summary>Seconds after which a shot rope latches if its end is in place, and after which it latches in any case.</summary>
    const float LATCH_FROM = 0.3f, LATCH_BY = 1.2f;

    /// <summary>Pixels per second below which a rope's end counts as in place.</summary>
    const float LATCH_SPEED = 30;

    /// <summary>Pixels that the middle of a rope sags: shot, reeled in or dangling, held by an arm, and hooked.</summary>
    const float SAG_FLY = 2, SAG_REEL = 1.2f, SAG_HELD = 0.6f, SAG_SET = 0.3f;

    /// <summary>How quickly the sag changes, per second.</summary>
    const float SAG_RATE = 6;

    /// <summary>
    /// Swaying of a dangling end. SWAY: pixels to either side. SWAY_RATE: radians per second. SWAY_LEAD: radians by which it is
    /// ahead of another one for each pixel that its anchor lies further to the right.
    /// </summary>
    const float SWAY = 1.5f, SWAY_RATE = 1.7f, SWAY_LEAD = 0.1f;

    /// <summary>The longest step of a spring in seconds.</summary>
    const float SUBSTEP = 0.01f;

    /// <summary>Squared pixels from its anchor at which a rope's end counts as reeled in.</summary>
    const float REELED_IN = 2;

    /// <summary>State that ropes get as they are sent out, Flying or Dangle; Stowed while none are sent out.</summary>
    State going;

    /// <summary>Index of the next rope to send out.</summary>
    int fireNext;

    /// <summary>Seconds of SHOT_PAUSE or LOWER_PAUSE that have passed.</summary>
    float fireWait;

    /// <summary>Pixels that a lowered rope hangs down.</summary>
    float lowerLen;

    /// <summary>Shoots the ropes down one after another.</summary>
    public void Fire() => (going, fireNext, fireWait) = (State.Flying, 0, 0);

    /// <summary>Lets the ropes down to this length, so that an arm can take their ends.</summary>
    public void Lower(float len) => (going, fireNext, fireWait, lowerLen) = (State.Dangle, 0, 0, len);

    public static int Substeps(float dt) => Math.Max(1, Maths.CeilInt(dt / SUBSTEP));

    /// <summary>Moves a point by one step of a damped spring. w: radians per second. z: damping ratio. h: seconds.</summary>
    public static void SpringTo(ref Vector2 x, ref Vector2 v, Vector2 to, float w, float z, float h)
    {
        v += ((to - x) * (w * w) - 2 * z * w * v) * h;
        x += v * h;
    }

    /// <param name="feet">Place of the flying machine's feet.</param>
    /// <param name="cargo">Place of the cargo's foot, from which the hooks are measured.</param>
    public void Tick(float dt, Vector2 feet, Vector2 cargo)
    {
        if (going != State.Stowed) SendNext(dt, feet);
        foreach (var rope in ropes)
        {
            rope.From = feet + new Vector2(rope.AnchorX, anchorY);
            if (rope.Is != State.Stowed) Move(rope, cargo + rope.Hook, dt);
        }
        MoveSparks(dt);
    }

    void SendNext(float dt, Vector2 feet)
    {
        bool shot = going == State.Flying;
        if (fireNext > 0)
        {
            var before = ropes[fireNext - 1].Is;
            if (shot ? before == State.Set : before != State.Stowed) fireWait += dt;
            if (fireWait < (shot ? SHOT_PAUSE : LOWER_PAUSE)) return;
        }
        var rope = ropes[fireNext++];
        fireWait = 0;
        if (rope.Is == State.Stowed)
        {
            (rope.Is, rope.T, rope.Sag) = (going, 0, 0);
            (rope.End, rope.EndV) = (feet + new Vector2(rope.AnchorX, anchorY), new(0, shot ? -SHOT_KICK : -LOWER_KICK));
            Sfx.At(voice.Shot, feet.X);
        }
        if (fireNext == ropes.Length) going = State.Stowed;
    }

    void Move(Rope rope, Vector2 hook, float dt)
    {
        rope.T += dt;
        switch (rope.Is)
        {
            case State.Dangle:
                float sway = SWAY * Maths.Sin(SWAY_RATE * rope.T + SWAY_LEAD * rope.AnchorX);
                Pull(rope, rope.From + new Vector2(sway, -lowerLen), DANGLE_W, DANGLE_Z, dt);
                break;
            case State.Reeling:
                Pull(rope, rope.From, REEL_W, REEL_Z, dt);
                if (Vector2.DistanceSquared(rope.End, rope.From) < REELED_IN) rope.Is = State.Stowed;
                break;
            case State.Flying:
                Pull(rope, hook, SHOT_W, SHOT_Z, dt);
                bool there = Vector2.Distance(rope.End, hook) < 1 && rope.EndV.Length() < LATCH_SPEED;
                if (rope.T <= (there ? LATCH_FROM : LATCH_BY)) break;
                rope.End = hook;
                Latch(rope);
                break;
            case State.Set:
                rope.End = hook;
                break;
        }
        float sag = rope.Is switch { State.Flying => SAG_FLY, State.Set => SAG_SET, State.Held => SAG_HELD, _ => SAG_REEL };
        rope.Sag = Maths.Lerp(rope.Sag, sag, Ease.Approach(SAG_RATE * dt));
    }

    static void Pull(Rope rope, Vector2 to, float w, float z, float dt)
    {
        for (int i = 0, steps = Substeps(dt); i < steps; i++) SpringTo(ref rope.End, ref rope.EndV, to, w, z, dt / steps);
    }
}
