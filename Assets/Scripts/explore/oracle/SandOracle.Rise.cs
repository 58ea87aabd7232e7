using static Tarnwel.SandOracleKit;

namespace Tarnwel;

// The oracle rises in three surges, sheds its sand and opens its eye. When it is spent, it shuts the eye and turns grey.
public sealed partial class SandOracle
{
    /// <summary>Seconds for which the ground trembles, and for which the oracle then rises.</summary>
    const float TREMOR = 1, RISE = 4.8f;

    /// <summary>Seconds for which the mound crumbles, and in which the heap at the foot then fades.</summary>
    const float CRUMBLE = 7, APRON_FADE = 1.6f;

    /// <summary>Seconds from the waking until the oracle stands, and until the mound begins to crumble.</summary>
    const float RISEN = TREMOR + RISE, CRUMBLE_AT = TREMOR + 0.04f * RISE;

    /// <summary>Seconds from the waking until the mound has crumbled, and until the heap at the foot is gone too.</summary>
    const float CRUMBLED = CRUMBLE_AT + CRUMBLE, END = CRUMBLED + APRON_FADE;

    /// <summary>Seconds in which the eye opens.</summary>
    const float EYE_OPEN = 1.1f;

    /// <summary>Share of its way that the oracle creeps between the surges.</summary>
    const float CREEP = 0.06f;

    /// <summary>Pixels by which the rising oracle overshoots, and the share of the rise from which it does.</summary>
    const float OVERSHOOT = 3, OVERSHOOT_FROM = 0.86f;

    /// <summary>
    /// Strength in pixels of the ground's shaking: before the rise, during it, at its last thump, and afterwards.
    /// </summary>
    const float QUAKE_TREMOR = 1.1f, QUAKE_RISE = 1.5f, QUAKE_THUMP = 1.8f, QUAKE_TAIL = 0.8f;

    /// <summary>Seconds of the rise's last thump.</summary>
    const float THUMP = 0.6f;

    /// <summary>Seconds for which the rise is still heard after its end.</summary>
    const float RISE_SOUND_TAIL = 2;

    /// <summary>Pixels by which the apex, the stone above the eye, bobs up and down, and seconds of one bob.</summary>
    const float APEX_BOB = 1.5f, APEX_BOB_T = 3.2f;

    /// <summary>Pixels by which the apex sinks in the end.</summary>
    const float APEX_DROP = 5;

    /// <summary>Pixels from the oracle at which a hero makes its eye look fully aside.</summary>
    const float PUPIL_LOOK = 220;

    /// <summary>Seconds after which the eye still has 41% of its way to go.</summary>
    const float PUPIL_SMOOTH = 0.35f;

    /// <summary>
    /// Factor on the direction to a sand glass or a backpack that the eye watches: at 2 it looks fully aside from 30° off the
    /// vertical.
    /// </summary>
    const float PUPIL_AIM = 2;

    /// <summary>Seconds in which the spent oracle cools, and in which its lids close.</summary>
    const float COOL = 4.8f, LIDS_SHUT = 2;

    /// <summary>Seconds of cooling after which the apex sinks, and seconds that it takes to sink.</summary>
    const float SINK_AT = 1.6f, SINK = 1.4f;

    /// <summary>The surges in which the oracle rises: shares of the time from which and to which, and share of its way.</summary>
    static readonly (float From, float To, float Weight)[] SURGES =
        [(0, 0.27f, 0.32f), (0.36f, 0.63f, 0.34f), (0.72f, 0.97f, 0.34f)];
    static readonly Color COOL_TINT = new(0.76f, 0.76f, 0.8f);

    /// <summary>Number of the last of the four shakes that has played, 1 to 4; 0 for none.</summary>
    int quake;

    /// <summary>Whether the eye has begun to open.</summary>
    bool eyeOpened;

    /// <summary>Where the eye looks, from −1 (left) to 1, and how fast that changes.</summary>
    float look, lookV;

    /// <summary>World time at which the oracle began to cool; −1 before, and for an oracle that was saved spent.</summary>
    float coolT0 = -1;

    public Vector2 Eye => body.Position + new Vector2(0, EyeY);
    public Vector2 Pupil => pupilSr.Sprite == null ? Eye : pupilSr.Object.Position + new Vector2(0, pupilSr.Sprite.Rect.H / 2);

    /// <summary>Seconds for which the oracle has cooled. One that was saved spent has cooled down.</summary>
    float Cooled => State != Phase.Spent ? 0 : coolT0 < 0 ? COOL : WorldTime.Now - coolT0;

    /// <summary>How far the apex has sunk, from 0 to 1.</summary>
    float Sunk => Ease.Smooth((Cooled - SINK_AT) / SINK);

    void Wake()
    {
        (State, wokeAt) = (Phase.Rising, WorldTime.Now);
        StartCount();
        rise.Schedule(TREMOR, RISE, CRUMBLE_AT, CRUMBLE, Lift, Erosion);
        Sfx.At("oracle_rise_start", X);
        Log.Info($"Песочный оракул: узнал героя, выезжает из-под земли (сол {World.I.Day})");
    }

    /// <summary>Returns how far the oracle has risen at a time: 0 is buried, 1 standing, more while it overshoots.</summary>
    float Lift(float t)
    {
        float u = Maths.Clamp01((t - TREMOR) / RISE), lift = CREEP * u;
        foreach (var (from, to, weight) in SURGES) lift += (1 - CREEP) * weight * Ease.Smooth(Maths.Share(from, to, u));
        return lift + Maths.Sin(Maths.Share(OVERSHOOT_FROM, 1, u) * Maths.PI) * OVERSHOOT / rise.Height;
    }

    /// <summary>Returns how far the mound has crumbled at a time, from 0 to 1.</summary>
    static float Erosion(float t) => Ease.Smooth((t - CRUMBLE_AT) / CRUMBLE);

    /// <summary>Plays the quakes and sounds of the rise, and ends it once the eye is open.</summary>
    /// <param name="t">Seconds since the waking.</param>
    void Rise(float t)
    {
        Quake(t < TREMOR ? 1 : t < RISEN ? 2 : t < RISEN + THUMP ? 3 : 4);
        if (t < RISEN + RISE_SOUND_TAIL) Sfx.Hold(this, "oracle_rise", X, RiseGain(t));
        if (t >= END && !eyeOpened) Sfx.At("oracle_eye_open", X);
        eyeOpened = t >= END;
        if (t >= END + EYE_OPEN) State = Phase.Awake;
    }

    /// <summary>
    /// Lets the ground shake, once for each stage: 1 before the rise, 2 during it, 3 at its last thump, 4 afterwards.
    /// </summary>
    void Quake(int stage)
    {
        if (stage <= quake) return;
        quake = stage;
        if (stage == 1) World.I.Rumble(QUAKE_TREMOR, time: 1.4f, peak: 0.85f, freq: 2.4f, vert: 0.6f, X);
        else if (stage == 2) World.I.Rumble(QUAKE_RISE, RISE, peak: 0.5f, freq: 1.5f, vert: 0.9f, X);
        else if (stage == 3) World.I.Shake(QUAKE_THUMP, time: 0.55f, X, swell: false);
        else World.I.Rumble(QUAKE_TAIL, CRUMBLED - RISEN - THUMP, peak: 0.15f, freq: 1.8f, vert: 0.6f, X);
    }

    /// <summary>Returns the volume of the rise, which grows with its speed.</summary>
    float RiseGain(float t)
    {
        // Seconds over which the speed is measured; the volumes at rest and right after the rise.
        const float AHEAD = 0.05f, QUIET = 0.35f, SETTLING = 0.6f;
        if (t >= RISEN) return Maths.Smooth(SETTLING, 0, (t - RISEN) / RISE_SOUND_TAIL);
        return Maths.Lerp(QUIET, 1, (Lift(t + AHEAD) - Lift(t)) / AHEAD * RISE / SURGES.Length);
    }

    /// <summary>Places all parts as they are now.</summary>
    void Pose()
    {
        float t = State == Phase.Asleep ? 0 : WorldTime.Now - wokeAt, lift = Standing ? 1 : Lift(t), erosion = Erosion(t);
        body.LocalPosition = new(0, (lift - 1) * (rise.Height + 2));
        body.Active = lift > 0;

        // How much of the heap at the foot is seen, and how strongly sand crumbles, from 0 to 1.
        float apron = (1 - Ease.Smooth((t - CRUMBLED) / APRON_FADE)) * erosion;
        float crumble = Maths.Clamp01(Math.Min(2 * (t - CRUMBLE_AT), (CRUMBLED - t) / 0.8f));
        rise.Show(State == Phase.Rising && t < END, t, erosion, apron, crumble);

        float bob = APEX_BOB * Maths.Sin(WorldTime.Now * 2 * Maths.PI / APEX_BOB_T);
        apexSr.Object.LocalPosition = new(ApexX, ApexY + Maths.Lerp(bob, -APEX_DROP, Sunk));
        float open = Ease.Smooth(Standing ? 1 - Ease.Smooth(Cooled / LIDS_SHUT) : (t - END) / EYE_OPEN);
        lidsSr.Sprite = Tex.PickShare(lidFrames, open);
        lamps?.Level = open;
        apexLamps?.Level = open;

        var tint = Color.Lerp(Color.White, COOL_TINT, Ease.Smooth(Cooled / COOL));
        if (tint == baseSr.Color) return;
        baseSr.Color = apexSr.Color = lidsSr.Color = pupilSr.Color = tint;
        foreach (var tablo in tabloSr) tablo.Color = tint;
    }

    /// <summary>Lets the eye look at what the show is about, else at the hero.</summary>
    void MovePupil(Protagonist hero, float dt)
    {
        float goal = 0;
        if (HandoutAim - Eye is { } way) goal = way.X / Math.Max(1, way.Length()) * PUPIL_AIM;
        else if (hero != null) goal = (hero.X - X) / PUPIL_LOOK;
        look = Maths.Damp(look, Math.Clamp(goal, -1, 1), ref lookV, PUPIL_SMOOTH, dt);
        float high = EyeY + look * look * PupilArc - 0.5f;
        pupilSr.Object.LocalPosition = new(look * PupilTravel, high - (pupilSr.Sprite?.Rect.H ?? 0) / 2);
    }
}
