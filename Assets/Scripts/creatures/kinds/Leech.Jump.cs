namespace Tarnwel;

// The leech's jumps: a hop on its way, a lunge at its prey, and the bounce off it.
public sealed partial class Leech
{
    /// <summary>Pixels per second squared.</summary>
    const float GRAVITY = 225;

    /// <summary>Height in pixels up to which the leech counts as on the ground.</summary>
    const float GROUND = 0.001f;

    /// <summary>Pixels per second of a hop, up and forward, and of a lunge at prey, up and at most forward.</summary>
    const float JUMP_UP = 102, JUMP_FORWARD = 63, LUNGE_UP = 105, LUNGE_SPEED_MAX = 195;

    /// <summary>Pixels from prey within which the leech lunges.</summary>
    const float LUNGE_RANGE = 45;

    /// <summary>Pixels per second of the bounce after a bite, back and up.</summary>
    const float RECOIL = 39, RECOIL_UP = 60;

    /// <summary>Seconds for which the leech must crawl after a bite before it lunges again.</summary>
    const float RECOVER = 0.35f;

    /// <summary>Pixels from prey up to which the leech still lunges, if a shield has shoved it away during the crouch.</summary>
    const float LUNGE_LATE = 1.5f * LUNGE_RANGE;

    /// <summary>Heights in pixels: of a lunge, and of the leech when it reaches a pilot on foot.</summary>
    const float LUNGE_TOP = LUNGE_UP * LUNGE_UP / (2 * GRAVITY), PILOT_AIM = 2;

    /// <summary>Pixels above the ground.</summary>
    float height;

    /// <summary>Pixels per second in the air: upwards now, upwards at the start of this flight, and forward.</summary>
    float vy, launchV, airSpeed;

    /// <summary>lunging: this flight is a lunge at prey. bouncing: it is the bounce after a bite. A hop is neither.</summary>
    bool lunging, bouncing;

    /// <summary>
    /// The prey for which the leech crouches, null before a hop on its way. It lunges at where the prey was then: who runs on
    /// gets away.
    /// </summary>
    Quarry? crouchPrey;

    public bool InAir => height > GROUND;

    void Crouch(Quarry? prey) => (crouchT, crouchPrey) = (CROUCH_TIME, prey);

    void Launch(World w)
    {
        var prey = crouchPrey;
        crouchPrey = null;
        if (prey is { } near && Math.Abs(near.X - X) <= LUNGE_LATE) Lunge(near);
        else Hop(Target(w));
    }

    void Lunge(Quarry prey)
    {
        Sfx.At("leech_hop", X);
        // Seconds until the next hop, which comes sooner after a lunge, and in Hop near prey.
        jumpT = 0.25f * Dice.Range(Cfg.leechJumpMin, Cfg.leechJumpMax);
        lunging = true;
        Rise(LUNGE_UP, Math.Min(LUNGE_SPEED_MAX, Math.Abs(prey.X - X) / TimeTo(prey)));
    }

    /// <summary>
    /// Seconds of a lunge until it reaches its prey, at the top of the flight. There it would pass over a pilot on foot, to and
    /// fro for ever, so it reaches him on the way down.
    /// </summary>
    static float TimeTo(Quarry prey)
    {
        float fall = prey.Body is Astronaut ? LUNGE_TOP - PILOT_AIM : 0;
        return LUNGE_UP / GRAVITY + MathF.Sqrt(2 * fall / GRAVITY);
    }

    void Hop(Quarry? prey)
    {
        bool close = prey is { } p && Math.Abs(p.X - X) <= 4 * Cfg.leechBiteRadius;
        jumpT = (close ? 0.4f : 1) * Dice.Range(Cfg.leechJumpMin, Cfg.leechJumpMax);
        Rise(JUMP_UP, JUMP_FORWARD);
    }

    void Rise(float up, float forward)
    {
        launchV = vy = up;
        airSpeed = forward;
        SetHeight(Math.Max(height, 1));
    }

    /// <summary>Throws the leech back after its bite.</summary>
    void Bounce()
    {
        (bouncing, lunging) = (true, false);
        dir = -dir;
        X += 3 * dir;
        recoverT = RECOVER;
        Rise(RECOIL_UP, RECOIL);
    }

    void Fly(float dt, bool onward = true)
    {
        vy -= GRAVITY * dt;
        if (onward) X += dir * airSpeed * dt;
        SetHeight(Math.Max(0, height + vy * dt));
        if (!InAir) landT = LAND_TIME;
    }

    void Land(float dt)
    {
        lunging = bouncing = false;
        landT -= dt;
    }

    void SetHeight(float h) => Y = height = h;

    /// <summary>Goes on with a flight or a landing for one frame; false when the leech is on the ground already.</summary>
    bool FinishFlight(float dt)
    {
        if (InAir) Fly(dt);
        else if (landT > 0) Land(dt);
        else return false;
        return true;
    }

    /// <summary>Called instead of Think while an energy dome drives the creature out or an aurora holds it.</summary>
    protected override void Evicted(float dt)
    {
        crouchPrey = null;
        if (crouchT > 0) (crouchT, landT) = (0, LAND_TIME);
        if (InAir) Fly(dt, onward: false);
        else if (landT > 0) Land(dt);
    }

    public override Vector2 Ahead(float t)
    {
        if (!InAir) return crouchT > 0 || landT > 0 ? new(X, 0) : base.Ahead(t);
        // Seconds until it lands, if that is sooner.
        t = Math.Min(t, (vy + MathF.Sqrt(2 * GRAVITY * height + vy * vy)) / GRAVITY);
        return new(X + dir * airSpeed * t, Math.Max(0, height + vy * t - GRAVITY / 2 * t * t));
    }
}
