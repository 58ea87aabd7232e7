namespace Tarnwel;

/// <summary>
/// Something heavy falls from the sky: a warlord, or a guest. It leaves cracks and piles of earth, which close again once the
/// warlord stands or the guest is gone.
/// </summary>
public sealed partial class WarlordLanding : Component
{
    /// <summary>A thing that falls instead of a warlord.</summary>
    public sealed class Guest
    {
        /// <summary>Picture of the thing while it falls.</summary>
        public Sprite Fall;

        /// <summary>Sfx: beginning of the names of its sounds. Slow: name of its slow motion.</summary>
        public string Sfx, Slow;

        /// <summary>Called at the impact, to put the guest there: unlike a warlord, it doesn't dig itself out.</summary>
        public Action<WarlordLanding> Hit;

        /// <summary>Whether the streak of light above the thing is heard as it sinks into the ground.</summary>
        public bool TrailIn = true;
    }

    /// <summary>Frames per second of the landing.</summary>
    const float FPS = 24;

    /// <summary>Frame of the impact.</summary>
    const int HIT = 8;

    /// <summary>Frame in which the streak sinks into the ground.</summary>
    const int TRAIL_IN = 10;

    /// <summary>Frame from which on wisps of smoke rise.</summary>
    const int WISPS = 19;

    /// <summary>Frame in which the earth begins to stir.</summary>
    const int STIR = 40;

    /// <summary>Frame in which the warlord begins to dig himself out.</summary>
    const int EMERGE = 54;

    /// <summary>Frames from one wisp of smoke to the next.</summary>
    const int WISP_EVERY = 3;

    /// <summary>Seconds in which the world slows down, and in which it picks up again.</summary>
    const float SLOW_IN = 0.15f, SLOW_OUT = 1.2f;

    /// <summary>Shaking of the view: pixels and seconds.</summary>
    const float SHAKE = 7, SHAKE_TIME = 0.8f;

    /// <summary>Pixels that things right beside the impact hop, and pixels from it at which nothing is felt any more.</summary>
    const float JOLT = 6, JOLT_REACH = 200;

    /// <summary>Radius in pixels of the crater that the impact leaves in snow and pollen.</summary>
    const float CRATER = 80;

    /// <summary>Size in pixels of the smoke's picture, and its lower edge.</summary>
    const int SMOKE_W = 460, SMOKE_H = 180, SMOKE_FOOT = -4;

    /// <summary>Sorting orders of what the landing shows, from the back to the front.</summary>
    const int ORDER_PILES = 4704, ORDER_TAIL = 4797, ORDER_HEAD = 4798, ORDER_CRACKS = 7051, ORDER_BITS = 7513, ORDER_GLOW = 7514,
        ORDER_SMOKE = 7515, ORDER_AIR = 7516, ORDER_FLASH = 7640;

    /// <summary>Sorting order of lights that shine through the smoke.</summary>
    public const int ORDER_SHINE = ORDER_SMOKE + 1;

    /// <summary>True if the warlord runs to his post once he stands.</summary>
    public bool RunToPost;

    /// <summary>What falls instead of a warlord; null for a warlord.</summary>
    Guest guest;

    /// <summary>The warlord, once he digs himself out; null before that, and for a guest.</summary>
    Warlord lord;
    WarlordSmoke smoke;

    /// <summary>Seconds since the landing began.</summary>
    float t;

    /// <summary>Last frame of the landing that has happened.</summary>
    int frame = -1;

    /// <summary>Random numbers that only decide looks.</summary>
    Random rnd;

    /// <summary>Side of the base on which it comes down, −1 or 1. A warlord stays to guard that side.</summary>
    public int Side { get; private set; }
    public float X { get; private set; }

    public static WarlordLanding Begin(int side, float x, Guest guest = null)
    {
        var landing = new SceneObject("WarlordLanding", World.I.Stage).Add<WarlordLanding>();
        landing.guest = guest;
        landing.Init(side, x);
        return landing;
    }

    void Init(int side, float x)
    {
        (Side, X) = (side, Maths.Round(x));
        rnd = new((int)X * 7 + 3);
        Object.Position = new(X, 0);
        Tex.Warm(Tex.WARLORD);
        MakeFall();
        MakeTraces();
        smoke = new SceneObject("smoke", Object).Add<WarlordSmoke>();
        smoke.Init(X, SMOKE_FOOT, SMOKE_W, SMOKE_H, ORDER_SMOKE, seed: (int)Math.Abs(X));
        if (World.I.OnScreen(X, 0))
            SlowMotion.Begin(guest?.Slow ?? WarlordData.Prefix, Warlord.Cfg.landSlow, SLOW_IN, Warlord.Cfg.landSlowHold,
                SLOW_OUT);
        Snd("fall");
    }

    /// <summary>Plays the landing. Until EMERGE it keeps its own pace, however slow the world is.</summary>
    protected override void OnFrame()
    {
        if (!World.I.Lives()) return;
        float dt = frame < EMERGE ? SlowMotion.Unslowed(Time.Delta) : Time.Delta;
        t += dt;
        while (frame < (int)(t * FPS)) Happen(++frame);
        DrawFall();
        StepBits(dt);
        DrawBits();
        DrawTraces(Time.Delta);
    }

    void Happen(int f)
    {
        if (f == HIT) Impact();
        else if (f == TRAIL_IN && (guest?.TrailIn ?? true)) Snd("trail_in");
        else if (f is >= WISPS and < EMERGE && f % WISP_EVERY == 0) smoke.Wisp(X, 0);

        if (guest != null) return;
        if (f == STIR) Snd("stir");
        else if (f is > STIR and < EMERGE && f % 2 == 0) Throw(STIRRED, grains: 1, new(X, 1));
        else if (f == EMERGE) Hand(Warlord.Arrive(this, Side, X));
    }

    void Impact()
    {
        if (guest == null && World.I.StatsHere) GameStats.Mark("warlord_landed");
        Snd("impact");
        Snd("debris");
        Snd("dust");
        World.I.Shake(SHAKE, SHAKE_TIME, X, swell: false);
        GroundJolt.Hit(X, JOLT, JOLT_REACH, push: 0, heroPush: 0, dir: 0);
        MonsterPollen.Blow(new(X, 0), CRATER, power: 2);
        SnowCore.Blow(new(X, 0), CRATER, power: 2);
        ThrowDebris();
        smoke.Impact(X, 0);
        guest?.Hit?.Invoke(this);
    }

    /// <summary>Hands over to the warlord: from now on the piles lie in front of him.</summary>
    void Hand(Warlord w)
    {
        (lord, w.RunToPost) = (w, RunToPost);
        foreach (var pile in piles) pile.Order = w.Band + Entity.L_MAIN + 2;
    }

    /// <summary>Plays a sound of the landing: the guest's own, or the warlord's.</summary>
    void Snd(string what) => Sfx.At($"{guest?.Sfx ?? WarlordData.Prefix}_{what}", X);

    /// <summary>Returns a random number from this thing's own sequence, which only decides looks.</summary>
    float Vary(float from, float to) => rnd.Vary(from, to);
    float Vary(Vector2 range) => Vary(range.X, range.Y);
}
