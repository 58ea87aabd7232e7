namespace Tarnwel;

// Where the orb looks. The pupil is also the muzzle and the point that range is measured from, so the gaze is part of play: it
// turns in every frame, seen or not.
public partial class TurretOrb
{
    /// <summary>Angle of a gaze straight down and of a whole turn, in radians.</summary>
    const float DOWN = -Maths.PI / 2, ROUND = 2 * Maths.PI;

    /// <summary>Pixels from the orb's middle to its pupil.</summary>
    const float PUPIL_R = 9;

    /// <summary>Seconds until a new eye is awake.</summary>
    const float WAKE_EYE = 1.7f;

    /// <summary>Seconds until a new eye shines fully.</summary>
    const float EYE_LIGHT = 1.1f;

    /// <summary>Seconds in which the eye turns grey when a recharge begins.</summary>
    const float EYE_TURN_GRAY = 0.3f;

    /// <summary>
    /// On a mast: radians per second at which the eye turns to its target. In flight: rate per second at which it closes the angle
    /// to what it looks at.
    /// </summary>
    const float EYE_TURN = 6;

    /// <summary>Like EYE_TURN in flight, but while a new eye isn't awake yet.</summary>
    const float EYE_TURN_WAKE = 1.1f;

    /// <summary>In flight: seconds from the start of one glance to the side to the next, and seconds of each.</summary>
    const float GLANCE_EVERY = 3.5f, GLANCE_HOLD = 1.1f;

    /// <summary>
    /// On watch the eye sweeps up and down in a sine wave. SPEED: the wave's radians per second. SWING: radians to each side. DOWN:
    /// radians by which the middle lies below the horizon. TURN: maximum radians per second at which the eye turns.
    /// </summary>
    const float WATCH_SPEED = 0.55f, WATCH_SWING = 0.3f, WATCH_DOWN = 0.14f, WATCH_TURN = 2.2f;

    /// <summary>The eye and its grey form, each drawn in all directions of the gaze.</summary>
    Sprite[] eyeF, grayF;
    SpriteRenderer eyeSr, graySr;

    /// <summary>
    /// lookAng: radians, 0 to the right. eyeT: seconds since the eye opened, at most WAKE_EYE. glanceT: seconds on the clock of its
    /// glances. grayK: how grey the eye is, 0 to 1.
    /// </summary>
    float lookAng, eyeT, glanceT, grayK;

    public static Material GlowMaterial => Painter.I.UnlitMaterial;

    public Vector2 EyeAt => Middle + PUPIL_R * Maths.Direction(lookAng);

    bool Awake => eyeT >= WAKE_EYE;

    /// <summary>Angle of a gaze away from the base.</summary>
    float Outward => Owner.Side < 0 ? Maths.PI : 0;

    /// <summary>Turns the eye towards a world place as far as it gets in one frame, unless the orb is broken.</summary>
    public void AimAt(Vector2 at)
    {
        if (!Broken) SetEye(TurnTo(lookAng, Bearing(EyeAt, at), EYE_TURN * Time.Delta));
    }

    /// <summary>Shows the flash of a shot in front of the eye.</summary>
    public void Flash() => new SceneObject("muzzle", Object.Parent).Add<TurretMuzzle>().Init(EyeAt);

    /// <summary>
    /// Returns the eye's angle after a step towards another one, the long way round if the short one leads across the mast below.
    /// </summary>
    public static float TurnTo(float cur, float want, float step)
    {
        float delta = Shortest(cur, want);
        if (PassesDown(cur, delta)) delta -= Maths.Side(delta) * ROUND;
        return cur + Math.Clamp(delta, -step, step);
    }

    /// <summary>Whether a turn from an angle by diff radians leads across the mast.</summary>
    static bool PassesDown(float from, float diff)
    {
        float past = Maths.Repeat(from - DOWN, ROUND);
        return diff > 0 ? ROUND - past < diff : past < -diff;
    }

    static float Shortest(float from, float to)
    {
        float d = Maths.Repeat(to - from, ROUND);
        return d > Maths.PI ? d - ROUND : d;
    }

    static float Bearing(Vector2 from, Vector2 to) => Maths.Atan2(to.Y - from.Y, to.X - from.X);

    /// <summary>Off its mast: turns the eye towards a place, and now and then to the side for a glance.</summary>
    void LookAt(Vector2 at, float dt)
    {
        // Radians by which even the widest glance to a side stays below the horizon.
        const float BELOW = 0.15f;
        glanceT += dt;
        float want = Awake && glanceT % GLANCE_EVERY < GLANCE_HOLD
            ? Maths.Lerp(-BELOW, BELOW - Maths.PI, (Maths.Sin(0.9f * glanceT) + 1) / 2)
            : Bearing(Pos, at);
        SetEye(lookAng + Shortest(lookAng, want) * Maths.Clamp01((Awake ? EYE_TURN : EYE_TURN_WAKE) * dt));
    }

    /// <summary>On its mast without a target: lets the eye sweep over the ground away from the base.</summary>
    void Watch(float dt)
    {
        float sweep = WATCH_SWING * Maths.Sin(WATCH_SPEED * WorldTime.Now) - WATCH_DOWN;
        SetEye(TurnTo(lookAng, Outward + sweep * Maths.Side(Owner.Side), WATCH_TURN * dt));
    }

    /// <summary>Turns the eye to an angle. Its frames go clockwise from looking left.</summary>
    void SetEye(float ang)
    {
        lookAng = ang;
        if (eyeSr == null || Broken || eyeF.Length == 0) return;
        int frame = Maths.Repeat(Maths.RoundInt((Maths.PI - ang) / ROUND * eyeF.Length), eyeF.Length);
        eyeSr.Sprite = eyeF[frame];
        if (grayF.Length == eyeF.Length) graySr.Sprite = grayF[frame];
    }

    void SpawnEye()
    {
        if (eyeSr != null) return;
        eyeSr = Object.AddSprite("eye", GlowMaterial, Band + EYE_LAYER);
        graySr = Object.AddSprite("eye_gray", GlowMaterial, Band + GRAY_LAYER, shown: false);
        (eyeSr.Color, eyeT, glanceT) = (Color.White.WithAlpha(0), 0, GLANCE_HOLD);
        SetEye(DOWN);
    }

    void StepEye(float dt)
    {
        if (eyeSr == null) return;
        if (!Awake)
        {
            eyeSr.Color = Color.White.WithAlpha(Maths.Clamp01((eyeT += dt) / EYE_LIGHT));
            return;
        }
        grayK = Maths.Toward(grayK, Charging ? 1 : 0, dt / EYE_TURN_GRAY);
        (graySr.Color, graySr.Enabled) = (Color.White.WithAlpha(grayK), grayK > 0.01f);
        if (grayK > 0.3f) DrawThirst(dt);
    }
}
