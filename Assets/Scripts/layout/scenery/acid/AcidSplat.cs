namespace Tarnwel;

/// <summary>What a crushed fruit leaves: a flash, a ribbon of acid with its drops, some hisses, and a puddle.</summary>
[NotSaved("лужа кислоты: впитывается за секунды")]
public sealed partial class AcidSplat : Entity
{
    /// <summary>Seconds that the ribbon, the flash and the light last.</summary>
    const float RIBBON_TIME = 2.4f, FLASH_TIME = 0.28f, LIGHT_TIME = 0.6f;

    /// <summary>Radius of the flash in pixels, and power and size of its light.</summary>
    const float FLASH_R = 16, LIGHT_POWER = 1.6f, LIGHT_SCALE = 1.1f;

    /// <summary>Strength of the shake in pixels, and its seconds.</summary>
    const float SHAKE_AMP = 2, SHAKE_TIME = 0.16f;

    /// <summary>Number of drops, and of hisses after them.</summary>
    const int DROPS = 28, HISSES = 4;

    /// <summary>Number of sorting bands, from <see cref="Entity.BAND_PROP"/> on, that puddles take in turn.</summary>
    const int PROP_SLOTS = 80;

    /// <summary>Pixels per second squared at which drops fall.</summary>
    const float DROP_FALL = 280;

    /// <summary>Share of drops that fly backward.</summary>
    const float DROP_BACK = 0.25f;

    /// <summary>Range of seconds after the burst in which the later hisses come.</summary>
    const float HISS_FROM = 0.2f, HISS_TO = 0.9f;

    /// <summary>Relative time for which each frame of the ribbon is shown: it shoots out and settles slowly.</summary>
    static readonly float[] HOLD =
    [
        0.03f, 0.03f, 0.04f, 0.04f, 0.05f, 0.05f, 0.06f, 0.06f, 0.07f, 0.07f, 0.08f, 0.08f, 0.09f, 0.09f, 0.09f, 0.09f,
        0.09f, 0.09f, 0.1f,  0.1f,  0.11f, 0.11f, 0.13f, 0.13f, 0.16f, 0.16f, 0.2f,  0.2f,  0.26f, 0.26f, 0.34f, 0.34f,
    ];

    /// <summary>The share of the ribbon's time at which each frame ends.</summary>
    static readonly float[] EDGE = [.. HOLD.Select((_, i) => HOLD.Take(i + 1).Sum() / HOLD.Sum())];

    /// <summary>Frames of the ribbon that throw a spark.</summary>
    static readonly int[] POPS = [4, 7, 10];

    /// <summary>dir: side to which the acid flies, −1 or 1. shown: the ribbon's frame that is seen, −1 at first.</summary>
    int dir = 1, shown = -1;
    float age;
    LightCore.Lamps lamps;

    /// <summary>Height of the snow on which the fruit burst. Snow hides the puddle, but not what flies from it.</summary>
    float snow;
    Light2D light;

    /// <summary>hissAt: seconds after the burst at which each later hiss comes, 0 once it has. hissX: its world x.</summary>
    readonly float[] hissAt = new float[HISSES], hissX = new float[HISSES];

    public static void Spawn(Vector2 at, int dir)
    {
        if (World.I.Lives()) new SceneObject("AcidSplat", World.I.Stage).Add<AcidSplat>().Init(at, dir);
    }

    void Init(Vector2 at, int way)
    {
        (dir, Object.Position) = (Maths.Side(way), new(Maths.Round(at.X), 0));
        snow = Maths.Round(SnowCore.Depth(X));
        TakeBand(BAND_PROP, PROP_SLOTS);
        if (Tex.Maybe("acid_splat") is { } sheet)
        {
            MakeSprite(sheet, Band + L_MAIN).FlipX = dir < 0;
            Spr.Object.LocalPosition += new Vector2(0, snow);
            lamps = LightCore.Attach(Spr, offset: 1, "acid_splat");
        }
        light = World.MakeLight(Object, new(0, snow + 4), intensity: 0, JetFlame.ACID_GREEN, LIGHT_SCALE, managed: false);
        for (int i = 0; i < BLOBS; i++) (blobX[i], blobW[i]) = (Vary(-0.6f, 1) * dir * POOL_HALF, Vary(3, 8));
        for (int i = 0; i < HISSES; i++) (hissAt[i], hissX[i]) = (Vary(HISS_FROM, HISS_TO), X + Vary(-6, 44) * dir);
        Splash();
    }

    void Splash()
    {
        for (int i = 0; i < DROPS; i++) Drop();
        var w = World.I;
        w.AcidHiss(new(X, 2));
        w.DragDust(Pos, dir, strength: 0.8f);
        w.GroundPuff(new(X, 1));
        w.Shake(SHAKE_AMP, SHAKE_TIME, X, swell: false);
    }

    void Drop()
    {
        bool back = SharedRandom.Chance(DROP_BACK), glows = SharedRandom.Chance(0.35f);
        int side = back ? -dir : dir;
        var speed = new Vector2(side * (back ? Vary(15, 60) : Vary(30, 130)), Vary(35, 115));
        var color = Color.Lerp(JetFlame.ACID_HOT, JetFlame.Acid(Vary(0, 0.6f)), Vary(0.3f, 1)).WithAlpha(Vary(0.7f, 1));
        Motes.Emit(new(X + Vary(-2, 5) * side, snow + Vary(1, 4)), speed, life: Vary(0.55f, 1.2f), color,
            size: SharedRandom.Chance(0.3f) ? 2 : 1, glows ? Motes.Look.Glow : Motes.Look.Dot, accel: new(0, -DROP_FALL),
            drag: 0.6f, twinkle: glows ? 18 : 0, order: Band + L_GEAR, unlit: true, floor: snow + 0.5f);
    }

    protected override void OnFrame()
    {
        if (!World.I.Lives()) return;
        age += Time.Delta;
        Blaze();
        if (Spr.Lives() && Spr.Enabled) Ribbon();
        PlayHisses();
        if (age >= POOL_TIME) Object.Discard();
        else if (P != null) DrawPool(Time.Delta);
    }

    void Blaze()
    {
        float k = 1 - age / FLASH_TIME;
        if (k > 0) Flash.Burst(new(X, snow + 3), Maths.Lerp(0.7f, 1, k) * FLASH_R, JetFlame.ACID_YELLOW, ORDER_SHOT, k * k);
        light.Intensity = Ease.InQuad(1 - age / LIGHT_TIME) * LIGHT_POWER * LightCore.LightK(X);
        light.Enabled = light.Intensity > 0.002f;
    }

    /// <summary>Shows the ribbon's frame for its age; some frames throw up a spark.</summary>
    void Ribbon()
    {
        float u = age / RIBBON_TIME;
        int frame = FrameAt(u);
        Spr.Enabled = frame < Math.Min(Frames, EDGE.Length);
        if (!Spr.Enabled) return;
        if (lamps != null) lamps.Level = 1 - u * u;
        if (frame == shown) return;
        Frame = shown = frame;
        if (Array.IndexOf(POPS, frame) < 0) return;
        Motes.Emit(new(X + Vary(-2, 14) * dir, snow + Vary(2, 4)), vel: new(Vary(-8, 8), Vary(22, 40)), life: Vary(0.45f, 0.8f),
            JetFlame.ACID_HOT.WithAlpha(0.9f), size: 1.5f, Motes.Look.Glow, accel: new(0, -50), drag: 1.3f,
            order: Band + L_GEAR, unlit: true);
    }

    static int FrameAt(float share)
    {
        int frame = 0;
        while (frame < EDGE.Length && EDGE[frame] <= share) frame++;
        return frame;
    }

    void PlayHisses()
    {
        for (int i = 0; i < HISSES; i++)
        {
            if (hissAt[i] <= 0 || age < hissAt[i]) continue;
            hissAt[i] = 0;
            World.I.AcidHiss(new(MathF.Floor(hissX[i]) + 0.5f, 1));
        }
    }
}
