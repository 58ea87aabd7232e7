namespace Tarnwel;

/// <summary>
/// The ooze that comes out of the broken den: a heap of pink flesh with a maw, feelers and wounds. It stands there under a crust
/// of salt, which only the titan's rockets and cannon knock off, and which grows back; it can't be hurt before all of that is off.
/// What is hit is always its shape at rest: its wobbling is only shown. Places are counted from the den's front edge into the den,
/// or, on the body, from <see cref="OozeBodyData.BASE"/>.
/// </summary>
public sealed partial class SaltOozeOut : Component
{
    /// <summary>Pixels from the den's front edge back to the gap through which the ooze squeezes.</summary>
    public const float GAP_X = 233;

    /// <summary>Seconds in which the ooze rises.</summary>
    const float RISE_TIME = 2;

    /// <summary>Age at which the ooze begins to straighten, and seconds that this takes.</summary>
    const float BEND_FROM = 1, BEND_TIME = 1.8f;

    /// <summary>Seconds in which the pool in the den fades.</summary>
    const float POOL_FADE = 1.2f;

    /// <summary>Ages in seconds at which the ooze stands, and at which it no longer sways from its rise.</summary>
    const float STANDS = BEND_FROM + BEND_TIME, SETTLED = STANDS + 5;

    /// <summary>Seconds for which the ooze rages after a hit.</summary>
    const float RAGE_TIME = 1.2f;

    /// <summary>How many times faster than time the clocks run that move the body and its rage.</summary>
    const float SWAY_TEMPO = 1.6f, RAGE_TEMPO = 6;

    /// <summary>Share of its hit points that the boss has lost. The den writes it.</summary>
    public float Damage;

    SaltRock rock;

    /// <summary>Whether the den is on the left of the base.</summary>
    bool left;

    /// <summary>World x of the den's left edge, whichever way it faces.</summary>
    float rockX;

    /// <summary>Seconds since the ooze began to come out; below 0 until then.</summary>
    float age = -1;

    /// <summary>Seconds on the clocks that move the body and its rage.</summary>
    float clock, rageClock;

    /// <summary>How much the ooze rages after a hit, 0 to 1.</summary>
    float rage;

    /// <summary>World time of the last hit, and its place in the world, not in the den.</summary>
    float lastHit = float.NegativeInfinity;
    Vector2 hitAt;

    static GameConfig.BossCfg B => GameConfig.I.bosses;

    /// <summary>
    /// Whether the ooze has begun to come out of the den, and whether it has risen all the way (Standing). Both stay true once it is
    /// dead.
    /// </summary>
    public bool Started => age >= 0;
    public bool Standing => age >= STANDS;

    /// <summary>Whether all of its crust is off, so that it can be hurt.</summary>
    public bool Naked => Standing && !Killed && Bare();

    /// <summary>How much of the pool in the den is still seen, 0 to 1.</summary>
    public float InnerFade => 1 - Ease.Smooth(age / POOL_FADE);

    /// <summary>World x at which the ooze's sounds are heard.</summary>
    float Voice => rock.VoiceX;

    /// <summary>Returns world x of a depth in the den. A left den is mirrored.</summary>
    float W(float x) => left ? rockX + SaltRockKit.Mirror - x : rockX + x;
    Vector2 W(Vector2 p) => new(W(p.X), p.Y);

    /// <summary>Returns the place in the den of a point of the world.</summary>
    Vector2 ToDen(Vector2 at) => new(rock.ToRight(at.X), at.Y);

    public static SaltOozeOut Make(SaltRock rock, float rockX, bool left, int order)
    {
        var ooze = new SceneObject("SaltOozeOut", rock.Object).Add<SaltOozeOut>();
        (ooze.rock, ooze.rockX, ooze.left) = (rock, rockX, left);
        ooze.BuildCanvas(order);
        ooze.MeasureRest();
        return ooze;
    }

    public void Emerge()
    {
        if (Started) return;
        (age, sr.Enabled) = (0, true);
        Sfx.At("salt_ooze_emerge", Voice);
    }

    /// <summary>Shows an ooze that has been standing for a while, with this crust.</summary>
    public void SetOut(float[] crustWas)
    {
        const float LONG_AGO = 10;
        (age, sr.Enabled) = (Math.Max(age, SETTLED), true);
        for (int k = 0; k < HOLES_MAX; k++)
            if (Growth(k) > 0) openAt[k] = WorldTime.Now - LONG_AGO;
        RestoreCrust(crustWas);
    }

    protected override void OnFrame()
    {
        if (!Started || gone) return;
        float dt = Time.Delta, now = WorldTime.Now, sinceDeath = Killed ? now - dieAt : -1, blue = Blue();
        age += dt;
        bool moves = sinceDeath < DIE_FREEZE;
        if (moves) clock += SWAY_TEMPO * dt;
        DemoTick();
        GrowCrust(dt, now, blue);
        if (Killed)
        {
            Petrify(sinceDeath);
            DeathSounds(sinceDeath);
        }
        rage = moves ? Ease.Smooth(1 - (now - lastHit) / RAGE_TIME) : 0;
        rageClock += RAGE_TEMPO * rage * dt;
        FogTick(dt, now);
        if (sinceDeath >= DIE_BOOM) Boom(now, sinceDeath);
        else if (sr.Seen) Show(dt, now, sinceDeath, blue);
    }

    /// <param name="sinceDeath">Seconds since the ooze's death; below 0 while it lives.</param>
    /// <param name="blue">How far freed oxygen has turned the biome's sky blue, from 0 to 1.</param>
    void Show(float dt, float now, float sinceDeath, float blue)
    {
        PoseBody(now, sinceDeath);
        PlaceHoles(now);
        FeedShader(now, sinceDeath);
        Paint(now, blue, sinceDeath);
        if (blue <= FAINT) return;
        Boil(dt, blue);
        HoleLife(dt, now, blue);
    }
}
