namespace Tarnwel;

// The station shakes the riders out of a rocket that carries blight; they fly in an arc and land on their jets.
public sealed partial class PlatformVisit
{
    enum Landing { Flying, Braking, Hovering }

    /// <summary>Pixels per second squared by which a thrown visitor falls.</summary>
    const float THROW_G = 240;

    /// <summary>Pixels to the left of the rocket's flank between which a thrown visitor lands.</summary>
    const float LAND_OUT0 = 18, LAND_OUT1 = 40;

    /// <summary>Pixels from the first player's landing place, left or right, to the second's if both fly at once.</summary>
    const float APART_LAND = 22;

    /// <summary>Maximum pixels that a thrown visitor may have risen at the hangar's mouth.</summary>
    const float CLEAR_H = 38;

    /// <summary>
    /// Sideways speeds that are tried for a throw, in pixels per second: the first, the step to the next, and the last.
    /// </summary>
    const float SLOWEST = 30, FASTER = 4, FASTEST = 400;

    /// <summary>How far the gate is open when the shaking begins.</summary>
    const float SHAKE_AT_GATE = 0.5f;

    /// <summary>Seconds of rattling before the first throw, between two throws, and after the last.</summary>
    const float SHAKE_BEFORE_THROW = 1.2f, SECOND_AFTER = 0.45f, SHAKE_AFTER_THROW = 0.5f;

    /// <summary>Heights above the floor between which a falling visitor brakes.</summary>
    const float BRAKE_H = 20, HOVER_H = 4;

    /// <summary>Pixels per second at which the visitor sinks after braking.</summary>
    const float HOVER_V = 10;

    /// <summary>Shortest way in pixels over which the visitor brakes.</summary>
    const float LEAST_BRAKE_WAY = 2;

    /// <summary>
    /// How the visitor loses his speed sideways: a share per second while braking, pixels per second squared while hovering.
    /// </summary>
    const float BRAKE_DRAG = 6, HOVER_DRAG = 200;

    /// <summary>
    /// A thrown visitor within APART_X and APART_Y of the other player drifts away from him, at APART_A pixels per second squared.
    /// </summary>
    const float APART_X = 14, APART_Y = 18, APART_A = 70;

    /// <summary>
    /// Whether the rocket carries blight. It then puts out no gangway, but is shaken until the visitors fall out. Always false in
    /// the second player's visit, which asks the first one's.
    /// </summary>
    public bool Sealed;

    Landing landStep;

    /// <summary>Upward speed, and the acceleration of braking, in pixels and seconds.</summary>
    float vy, brakeA;

    /// <summary>Seconds since the top of the arc; negative before.</summary>
    float apexT = -1;

    /// <summary>World x at which a thrown visitor should land.</summary>
    public float LandX { get; private set; }

    void BeShaken(float dt)
    {
        var station = platform.Station;
        (x, y, gear.Gate) = (InsideX, HangarFloor, Maths.Toward(gear.Gate, 1, dt / GATE_TIME));
        if (gear.Gate >= SHAKE_AT_GATE && !station.Shaking)
        {
            station.Shake(body);
            Log.Info("Станция досмотра: тряска заражённой");
        }
        if (gear.Gate >= 1 && station.RattleTime >= SHAKE_BEFORE_THROW) Throw();
    }

    /// <summary>Keeps the second player in the hangar until SECOND_AFTER has passed since the first was thrown; then throws him.</summary>
    void WaitForThrow()
    {
        (x, y) = (InsideX, HangarFloor);
        ResetThrowCamera();
        if (lead.state is State.Opening or State.Shaken || lead.state == State.Thrown && lead.stepT < SECOND_AFTER) return;
        Throw();
    }

    void Throw()
    {
        AppearInHangar();
        ResetThrowCamera();
        (apexT, flareT, jetAcc, landStep) = (-1, -1, 0, Landing.Flying);
        Launch();
        Go(State.Thrown, "космонавта вытряхнуло из ангара");
        if (Follower is null or { Out: true }) platform.Station.Settle(SHAKE_AFTER_THROW);
    }

    /// <summary>Sets the speeds for the highest arc that still passes below the top of the hangar's mouth.</summary>
    void Launch()
    {
        float land = body.X - RocketBody.W / 2f - Dice.Range(LAND_OUT0, LAND_OUT1);
        if (Follows && lead.state == State.Thrown) land = lead.LandX + (Dice.value < 0.5f ? APART_LAND : -APART_LAND);
        LandX = Math.Clamp(land, MinX, MaxX);
        float drop = HangarFloor - FloorAt(LandX), way = Math.Max(1, x - LandX);
        for (float speed = SLOWEST; ; speed += FASTER)
        {
            float time = way / speed, toMouth = (x - OutX) / speed;
            (vx, vy) = (-speed, THROW_G / 2 * time - drop / time);
            if ((vy - THROW_G / 2 * toMouth) * toMouth <= CLEAR_H || speed > FASTEST) return;
        }
    }

    void FlyThrown(float dt)
    {
        if (x <= OutX) gear?.Unclip(sr);
        if (landStep == Landing.Flying) FireJet(y - FloorAt(x));
        if (apexT >= 0) apexT += dt;
        Accelerate(dt);
        (x, y) = (Math.Clamp(x + vx * dt, MinX, MaxX), y + vy * dt);
        ShowJet(dt);
        if (y > FloorAt(x) || vy > 0) return;
        (y, vx, vy) = (FloorAt(x), 0, 0);
        gear?.Unclip(sr);

        // The second player may have left the game before it was his turn to be thrown.
        if (Follower is null or { Out: true }) platform.Station.Settle(after: 0);
        Go(State.Free, "космонавт сел на джетпаке");
    }

    /// <summary>
    /// Fires a burst at the top of the arc, which turns the visitor round, and one near the floor, which begins the braking.
    /// </summary>
    void FireJet(float height)
    {
        if (vy < 0 && height < BRAKE_H)
        {
            landStep = Landing.Braking;
            brakeA = (vy * vy - HOVER_V * HOVER_V) / (2 * Math.Max(LEAST_BRAKE_WAY, height - HOVER_H));
            StartJet(onDeck: true);
        }
        else if (apexT < 0 && vy <= 0)
        {
            (apexT, face) = (0, 1);
            StartJet(onDeck: false);
        }
    }

    void Accelerate(float dt)
    {
        if (landStep == Landing.Flying) vy -= THROW_G * dt;
        else if (landStep == Landing.Hovering) vx = Maths.Toward(vx, 0, HOVER_DRAG * dt);
        else
        {
            (vx, vy) = (Maths.Toward(vx, 0, BRAKE_DRAG * Math.Abs(vx) * dt), vy + brakeA * dt);
            if (vy >= -HOVER_V) (vy, landStep) = (-HOVER_V, Landing.Hovering);
        }
        if (Other is not { state: State.Free or State.Thrown } other) return;
        if (Math.Abs(other.x - x) < APART_X && Math.Abs(other.y - y) < APART_Y) vx += (other.x <= x ? APART_A : -APART_A) * dt;
    }
}
