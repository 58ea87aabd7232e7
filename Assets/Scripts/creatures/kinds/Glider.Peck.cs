namespace Tarnwel;

// How a glider pecks at a turret's orb, once: up to it, back, a jab, a bounce, and away.
public sealed partial class Glider
{
    /// <summary>What the glider does now, in this order. In Wind it draws back for the jab.</summary>
    enum PeckStage { Approach, Wind, Jab, Bounce, Leave }

    /// <summary>Pixels from the glider's middle ahead to its nose.</summary>
    const float NOSE_X = 22;

    /// <summary>Radius in pixels of the orb.</summary>
    const float ORB_R = 15;

    /// <summary>
    /// Pixels from the orb's middle line to the place that is pecked: upwards, or aside for a glider that pecks from above.
    /// </summary>
    const float PECK_UP = 3;

    /// <summary>
    /// Pixels between nose and orb before the jab, pixels that the nose then draws back, and pixels that it sinks in.
    /// </summary>
    const float PECK_GAP = 9, PECK_WIND = 4, PECK_SINK = 1;

    /// <summary>Seconds of each stage.</summary>
    const float WIND_T = 0.32f, JAB_T = 0.12f, BOUNCE_T = 0.5f, LEAVE_T = 0.6f;

    /// <summary>Strength of the bounce's overshoot, as a factor of its curve and not in pixels; 0 for none.</summary>
    const float BOUNCE_OVER = 3;

    /// <summary>
    /// IN_PLACE: pixels from its goal at which the glider has arrived. SNAP: pixels from the goal's height at which it is put
    /// exactly there.
    /// </summary>
    const float IN_PLACE = 0.75f, SNAP = 0.3f;

    /// <summary>Pixels from the orb's middle to its edge, measured at the height of the pecked place.</summary>
    static readonly float PECK_IN = MathF.Sqrt(ORB_R * ORB_R - PECK_UP * PECK_UP);

    TurretOrb orbPrey;
    PeckStage peckStage;

    /// <summary>Seconds that the stage has lasted.</summary>
    float peckT;

    /// <summary>Side of the orb on which the glider is, −1 or 1.</summary>
    int peckSide;

    /// <summary>The place on the orb that is pecked.</summary>
    Vector2 peckAt;

    /// <summary>Whether this glider hangs from a bladder of gas and pecks from above.</summary>
    bool Dangles => Gear?.Key == "bladder";

    /// <summary>Pixels from the glider's place up to its nose.</summary>
    float NoseUp => Dangles ? 1 : 12;

    /// <summary>Direction from the orb towards the glider, in which it draws back.</summary>
    Vector2 Outward => Dangles ? new(0, 1) : new(peckSide, 0);

    /// <summary>Whether the glider is in front of the orb and pecks. False while it approaches and while it leaves.</summary>
    bool Pecking => orbPrey is not null && peckStage is PeckStage.Wind or PeckStage.Jab or PeckStage.Bounce;

    void StartPeck(TurretOrb orb)
    {
        (orbPrey, peckStage, peckT) = (orb, PeckStage.Approach, 0);
        peckSide = X > orb.Middle.X ? 1 : X < orb.Middle.X ? -1 : Side;
    }

    void DropPeck() => (orbPrey, peckStage) = (null, PeckStage.Approach);

    Vector2 PeckPoint => orbPrey.Middle + (Dangles ? new(PECK_UP * peckSide, PECK_IN) : new Vector2(PECK_IN * peckSide, PECK_UP));

    /// <summary>Returns the glider's place when its nose is "off" pixels away from the point "at".</summary>
    Vector2 StandFor(Vector2 at, float off) => at + Outward * off + new Vector2(peckSide * NOSE_X, -NoseUp);

    /// <summary>Puts the glider where its nose is "off" pixels away from the pecked place; below 0 it sinks in.</summary>
    void NoseAt(float off) => Object.Position = StandFor(peckAt, off);

    void Peck(float dt)
    {
        if (orbPrey.Alive() is not { Exposed: true })
        {
            DropPeck();
            return;
        }
        Pollen(dt);
        peckT += dt;
        switch (peckStage)
        {
            case PeckStage.Approach: Approach(dt); break;
            case PeckStage.Wind: Wind(Maths.Clamp01(peckT / WIND_T)); break;
            case PeckStage.Jab: Jab(Maths.Clamp01(peckT / JAB_T)); break;
            case PeckStage.Bounce: Bounce(Maths.Clamp01(peckT / BOUNCE_T)); break;
            default: Leave(Maths.Clamp01(peckT / LEAVE_T), dt); break;
        }
    }

    void Next(PeckStage stage) => (peckStage, peckT) = (stage, 0);

    void Approach(float dt)
    {
        var stand = StandFor(PeckPoint, PECK_GAP);
        X = Maths.Toward(X, stand.X, Math.Min(speed, Math.Abs(stand.X - X) * 3 + 4) * dt);
        Y += Math.Clamp((stand.Y - Y) * 4, -CLIMB, CLIMB) * dt;
        if (Math.Abs(stand.Y - Y) < SNAP) Y = stand.Y;
        if (Math.Abs(stand.X - X) >= IN_PLACE || Math.Abs(stand.Y - Y) >= IN_PLACE) return;
        peckAt = PeckPoint;
        FaceMove(-peckSide);
        Next(PeckStage.Wind);
        NoseAt(PECK_GAP);
    }

    void Wind(float k)
    {
        NoseAt(PECK_GAP + PECK_WIND * Ease.Smooth(k));
        if (k >= 1) Next(PeckStage.Jab);
    }

    void Jab(float k)
    {
        NoseAt(PECK_GAP + PECK_WIND - (PECK_GAP + PECK_WIND + PECK_SINK) * k * k);
        if (k < 1) return;
        orbPrey.Pecked(peckAt - Outward * PECK_SINK, HitDamage);
        Next(PeckStage.Bounce);
    }

    /// <summary>Springs back from the orb, a little too far, and settles.</summary>
    void Bounce(float k)
    {
        float c = k - 1;
        NoseAt((PECK_GAP + PECK_SINK) * (1 + (BOUNCE_OVER + 1) * c * c * c + BOUNCE_OVER * c * c) - PECK_SINK);
        if (k >= 1) Next(PeckStage.Leave);
    }

    void Leave(float k, float dt)
    {
        X += k * k * speed * Cfg.fleeMultiplier * Side * dt;
        ClimbTo(CRUISE, dt, k);
        if (k < 1) return;
        DropPeck();
        Flee();
    }
}
