namespace Tarnwel;

/// <summary>
/// Two mounds of earth that the first landing throws up. They show where the world holds the astronaut, and sink once he or a
/// partner sits in a walker.
/// </summary>
[NotSaved("холмы интро: стоят ли они, пишет запись ракеты")]
public sealed class IntroMounds : Component
{
    /// <summary>Seconds of rising, of sinking, and for the last dust to settle.</summary>
    const float RISE_TIME = 0.9f, FALL_TIME = 10, DUST_AFTER = 2.5f;

    /// <summary>Pixels from the middle of the left and of the right mound to its inner foot.</summary>
    const float FOOT_L = 17, FOOT_R = 18;

    /// <summary>
    /// Pixels by which a mound's inner foot lies beyond the invisible wall that holds the astronaut; negative if it lies inside.
    /// </summary>
    const float ASTRO_HALF = -2;

    /// <summary>Strength of the dust when the mounds begin to sink. The burst of their rising has 1.</summary>
    const float SINK_DUST = 0.35f;

    const int ORDER = 4806;

    /// <summary>Width and height of the dust's picture, in pixels.</summary>
    const int DUST_W = 140, DUST_H = 70;

    /// <summary>Random seed of the left mound's dust; the right one's is higher by 1.</summary>
    const int DUST_SEED = 41;

    /// <summary>What the names of the left and of the right mound's sheets contain.</summary>
    static readonly string[] SIDE = ["l", "r"];

    [Party] public static IntroMounds I;

    readonly SpriteRenderer[] mound = new SpriteRenderer[2];
    readonly Sprite[][] rise = new Sprite[2][], fall = new Sprite[2][];
    readonly WarlordSmoke[] dust = new WarlordSmoke[2];

    /// <summary>World x of each mound's middle.</summary>
    readonly float[] xs = new float[2];
    World w;

    /// <summary>Seconds into the rise and into the sinking; −1 outside them.</summary>
    float riseT = -1, fallT = -1;

    /// <summary>Seconds until the next dust.</summary>
    float puffT;

    /// <summary>Whether the mounds are built but hidden until the pod has come down.</summary>
    bool waiting;

    /// <summary>Puts the mounds up at once, for a saved party.</summary>
    public static void Stand(World w) => Make(w, wait: false);

    /// <summary>Makes the mounds, hidden until they rise.</summary>
    public static void Prepare(World w) => Make(w, wait: true);

    /// <summary>Lets the mounds break out of the ground.</summary>
    public static void Rise(World w)
    {
        Prepare(w);
        if (I.Alive() is not { waiting: true } mounds) return;
        (mounds.waiting, mounds.riseT) = (false, 0);
        mounds.Burst(q: 1);
        mounds.Show();
    }

    /// <param name="wait">Whether the mounds stay hidden until they rise.</param>
    static void Make(World w, bool wait)
    {
        if (I.Lives() || !w.Lives() || !w.IntroWall || !w.Hq.Lives()) return;
        I = new SceneObject("IntroMounds", w.Stage).Add<IntroMounds>();
        (I.w, I.waiting) = (w, wait);
        float foot = Math.Max(GameConfig.I.game.introWall, 0) + ASTRO_HALF;
        I.Build(0, w.Hq.X - foot - FOOT_L);
        I.Build(1, w.Hq.X + foot + FOOT_R);
        I.Show();
    }

    /// <param name="k">0 is the left mound, 1 the right.</param>
    void Build(int k, float x)
    {
        string name = "intro_mound_" + SIDE[k];
        xs[k] = Maths.Round(x);
        (rise[k], fall[k]) = (Tex.Frames(name + "_rise"), Tex.Frames(name + "_fall"));
        mound[k] = Object.AddSprite(name, World.LitMaterial, ORDER, at: new(xs[k], 0));
        string dustName = "intro_mound_dust_" + SIDE[k];
        dust[k] = RocketFlight.Smoke(w, dustName, xs[k], y: 0, DUST_W, DUST_H, ORDER + 1, palette: null, DUST_SEED + k);
    }

    protected override void OnFrame()
    {
        if (!w.Lives()) return;
        if (waiting)
        {
            if (!w.IntroWall) Object.Discard();
            return;
        }
        float dt = Time.Delta;
        if (riseT >= 0) riseT = riseT + dt < RISE_TIME ? riseT + dt : -1;
        if (fallT < 0 && !w.IntroWall) (riseT, fallT, puffT) = (-1, 0, 0);
        if (fallT >= 0) Sink(dt);
        Show();
    }

    protected override void OnGone()
    {
        foreach (var field in dust) field.Alive()?.Object.Discard();
        if (I == this) I = null;
    }

    void Sink(float dt)
    {
        fallT += dt;
        puffT -= dt;
        if (fallT >= FALL_TIME + DUST_AFTER) Object.Discard();
        if (fallT >= FALL_TIME || puffT > 0) return;
        puffT = Vary(0.25f, 0.5f);
        Burst((1 - fallT / FALL_TIME) * SINK_DUST);
    }

    void Show()
    {
        for (int k = 0; k < mound.Length; k++)
        {
            bool sinks = fallT >= 0 && fall[k].Length > 0;
            var frames = sinks ? fall[k] : rise[k];
            float share = sinks ? fallT / FALL_TIME : riseT >= 0 ? riseT / RISE_TIME : 1;
            mound[k].Enabled = !waiting;
            if (frames.Length > 0) mound[k].Sprite = frames[Math.Min((int)(share * frames.Length), frames.Length - 1)];
        }
    }

    /// <param name="q">Strength of the dust, up to 1.</param>
    void Burst(float q)
    {
        if (q <= 0.01f) return;
        for (int k = 0; k < dust.Length; k++)
            for (int n = Maths.RoundInt(q * 22 + 3); n > 0 && dust[k].Lives(); n--)
            {
                int side = SharedRandom.Side;
                Vector2 at = new(xs[k] + side * Vary(4, 22), Vary(0, 6) * q), v = new(side * Vary(6, 40) * q, Vary(4, 18));
                dust[k].Add(at, v, life: Vary(0.8f, 1.6f), size: (q + 0.6f) * Vary(1.5f, 3.2f), drag: 2.5f, rise: 5, jit: 8,
                    amt: 1);
            }
    }
}
