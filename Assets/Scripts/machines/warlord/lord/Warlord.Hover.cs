namespace Tarnwel;

// The warlord as a flying jellyfish: how he rises, hangs in the air, flies, and comes down on his legs again.
public partial class Warlord
{
    const float TRANSFORM_FPS = 24, JELLY_FPS = 16;

    /// <summary>Seconds in which his tentacles swing back or come to hang, and in which he sinks.</summary>
    const float TRAIL_TIME = 1.2f;

    /// <summary>Bobbing in the air: pixels, and radians per second.</summary>
    const float BOB = 2, BOB_RATE = 1.3f;

    /// <summary>Seconds until the bobbing has its full strength.</summary>
    const float BOB_IN = 1.5f;

    /// <summary>Pixels that he drifts homeward while he sinks after his squad has died.</summary>
    const float RETREAT_DRIFT = 30;

    /// <summary>On the way to the parade: pixels per second squared at which he gains or loses speed.</summary>
    const float FLY_ACCEL = 160;

    /// <summary>Pixels per second from which on his tentacles trail.</summary>
    const float FLY_TRAILS = 8;

    /// <summary>Minimum full speed of the flight, whatever the settings say.</summary>
    const float FLY_LEAST = 10;

    /// <summary>Pixels from its goal at which a flight is over.</summary>
    const float ARRIVED = 1;

    /// <summary>Pixels by which the warlord is above the ground.</summary>
    float lift;

    /// <summary>jp: frame of the jellyfish's pulse. jt: how far the tentacles trail, 0 to 1.</summary>
    float jp, jt;

    /// <summary>marchT: seconds for which he has bobbed in the air. flyV: speed on the way to the parade.</summary>
    float marchT, flyV;

    /// <summary>
    /// settleT: seconds since he began to sink. settleFrom, retreatFrom: the height and the place where he did.
    /// </summary>
    float settleT, settleFrom, retreatFrom;

    /// <summary>Speed of the flight in pixels per second, above 0 to the right.</summary>
    public float Vx { get; private set; }

    float Bob => BOB * Maths.Sin(BOB_RATE * marchT) * Ease.Smooth(marchT / BOB_IN);

    void BeginHover()
    {
        if (strip != sJelly) (jp, jt) = (0, 0);
        Strip(sJelly, WarlordData.RimJelly);
        if (mode == Mode.March) marchT = 0;
        (flyV, Vx, settleT, settleFrom, retreatFrom) = (0, 0, 0, lift, X);
    }

    /// <summary>Turns the spider into a jellyfish that rises.</summary>
    void Gather(float dt)
    {
        bool more = Advance(dt, TRANSFORM_FPS);
        // He rises in the second half of the transformation.
        lift = Ease.Smooth(2 * ft / strip.Length - 1) * Cfg.hover;
        if (!more) Begin(Mode.March);
    }

    void Hover(float dt)
    {
        marchT += dt;
        (lift, Face, Vx) = (Cfg.hover + Bob, Side, 0);
    }

    /// <summary>Plays the jellyfish's pulse, with trailing tentacles if it moves.</summary>
    void Breathe(float dt, bool moving)
    {
        jp = (jp + JELLY_FPS * dt) % WarlordData.JellyPhase;
        jt = Maths.Toward(jt, moving ? 1 : 0, dt / TRAIL_TIME);
    }

    void Drift(float to, float speed, float dt)
    {
        float from = X;
        X = Maths.Toward(X, to, speed * dt);
        Vx = dt > 0 ? (X - from) / dt : 0;
    }

    void Fly(float dt, World w)
    {
        marchT += dt;
        lift = Cfg.hover + Bob;
        float place = ParadeX(w), away = Math.Abs(place - X);
        float top = Math.Min(Math.Max(FLY_LEAST, Cfg.saluteFly), MathF.Sqrt(2 * FLY_ACCEL * away));
        flyV = Maths.Toward(flyV, top, FLY_ACCEL * dt);
        if (away > ARRIVED / 2) Face = Maths.Side(place - X);
        Drift(place, flyV, dt);
        Breathe(dt, flyV > FLY_TRAILS);
        if (Math.Abs(place - X) > ARRIVED) return;
        Begin(Mode.Settle);
        Note("долетел до стены — садится, «смирно»");
    }

    void Settle(float dt, World w)
    {
        settleT += dt;
        if (strip == sJelly) Sink(dt);
        else if (Advance(dt, TRANSFORM_FPS)) return;
        else if (mode == Mode.Retreat) Go(Mode.Run, Scared(w) ? HideX(w) : PostX(w));
        else Go(Mode.Return, HomeX(w));
    }

    /// <summary>
    /// Lets the jellyfish sink. It turns back into a spider at the start of a pulse, where it looks as the transformation ends.
    /// </summary>
    void Sink(float dt)
    {
        bool beaten = mode == Mode.Retreat, down = settleT >= TRAIL_TIME;
        float sunk = Ease.Smooth(settleT / TRAIL_TIME), lastFrame = jp;
        lift = (1 - sunk) * settleFrom;
        if (beaten) (Face, X) = (-Side, retreatFrom - RETREAT_DRIFT * Side * sunk);
        Breathe(dt, beaten && !down);
        bool newPulse = jp < lastFrame;
        if (!down || jt > 0 || !newPulse) return;
        Strip(sTransform, WarlordData.RimTransform);
        reverse = true;
        if (beaten) Sfx.At("warlord_defeat", X);
    }
}
