namespace Tarnwel;

/// <summary>
/// The big explosion on the ground: a white blink, a cloud that rises, light on everything near, dust running off along the
/// ground, sparks, and bits that bounce and cool. This is only the look: whoever sets it off does the harm.
/// </summary>
public sealed partial class Blast : Component
{
    /// <summary>Sorting orders of the dust, the cloud, the flash, and the blink that covers a whole view.</summary>
    const int WAVE = Entity.ORDER_OVERLAY + 1, CLOUD = WAVE + 1, FLASH = CLOUD + 1, BLINK_ORDER = FLASH + 2;

    /// <summary>Seconds between two bursts of sparks.</summary>
    const float SPARK_GAP = 0.04f;

    /// <summary>Downward pull on the bits, in pixels per second squared.</summary>
    const float GRAVITY = 170;

    /// <summary>Factors on a bit's speed, sideways and downwards, when it bounces.</summary>
    static readonly Vector2 BOUNCE = new(0.6f, -0.35f);

    /// <summary>Pixels around a blast of size 1 from which pollen and snow are blown away.</summary>
    const float BLOWN = 44;

    static readonly Color
        BLINK = new(1, 0.96f, 0.86f), HOT = new(1, 0.82f, 0.42f), COLD = new(0.3f, 0.27f, 0.31f), DUST = new(0.62f, 0.56f, 0.52f),
        GLOW = new(1, 0.78f, 0.45f);

    Caliber cal;
    Vector2 at;

    /// <summary>Seconds since the blast began.</summary>
    float t;

    /// <summary>Seconds until the next burst of sparks.</summary>
    float sparkT;
    SpriteRenderer cloud;
    Sprite[] frames;
    Light2D glow;

    // The flying bits: each has one index into all these arrays. life counts the seconds that are left.
    Vector2[] pos, vel;
    float[] life, size;

    public void Init(Vector2 ground, bool nuke = false)
    {
        (at, cal) = (ground, nuke ? NUKE : BLAST);
        float s = cal.Size;
        Object.Position = ground;
        frames = Tex.Frames(cal.Sheet);
        cloud = Object.AddSprite("cloud", World.UnlitMaterial, CLOUD);
        cloud.Sprite = frames is [var first, ..] ? first : null;
        glow = World.MakeLight(Object, new(0, 30 * s), intensity: 0, GLOW, cal.LightScale, managed: false);
        ThrowDebris(s);

        World.I.Shake(cal.ShakeAmp, cal.ShakeTime, ground.X, swell: false);
        MonsterPollen.Blow(ground, BLOWN * s, power: 1.5f);
        SnowCore.Blow(ground, BLOWN * s, power: 1.5f);
        for (int side = -1; side <= 1; side += 2)
        {
            World.I.GroundPuff(ground + new Vector2(10 * side, 2));
            if (nuke) World.I.GroundPuff(ground + new Vector2(24 * side, 2));
        }
    }

    void ThrowDebris(float s)
    {
        (pos, vel) = (new Vector2[cal.Debris], new Vector2[cal.Debris]);
        (life, size) = (new float[cal.Debris], new float[cal.Debris]);
        float root = MathF.Sqrt(s);
        for (int i = 0; i < cal.Debris; i++)
        {
            pos[i] = at + new Vector2(Vary(-6, 6), Vary(8, 22)) * s;
            vel[i] = new Vector2(Vary(-95, 95), Vary(55, 170)) * root;
            life[i] = Vary(1.2f, 2.1f) * root;
            size[i] = Vary(1.5f, 3);
        }
    }

    protected override void OnFrame()
    {
        float dt = Fx.Dt;
        int frame = (int)(t / cal.Cloud * frames.Length);
        if (frame < frames.Length) cloud.Sprite = frames[frame];
        else cloud.Enabled = false;

        // The light: a blink at first, then fire that dies down, then embers while the cloud is seen.
        float blink = t < cal.BlinkTime ? (1 - t / cal.BlinkTime) * (1 - t / cal.BlinkTime) : 0;
        float burning = 3.4f * Maths.Exp(-3.2f * t / cal.Size), embers = 0.7f * Maths.Clamp01(1 - t / cal.Cloud);
        if (glow.Lives()) glow.Intensity = cal.Light * (blink * cal.BlinkLight + burning + embers);
        ThrowSparks(dt);
        MoveDebris(dt);
        if (Painter.I is { } painter) Draw(painter, blink);
        // Only now, so that its beginning is seen: the blink may be shorter than two frames.
        t += dt;
        if (t >= cal.Life) Object.Discard();
    }

    void ThrowSparks(float dt)
    {
        if (t >= cal.SparkTime) return;
        for (sparkT -= dt; sparkT <= 0; sparkT += SPARK_GAP)
            World.I.HotSparks(at + new Vector2(Vary(-22, 22), Vary(4, 48)) * cal.Size);
    }

    /// <summary>Height of the ground at x. It is lower where the blast is on a bank and x is in the strait.</summary>
    float GroundAt(float x) => at.Y + Water.Floor(x);

    void MoveDebris(float dt)
    {
        for (int i = 0; i < pos.Length; i++)
        {
            if (life[i] <= 0) continue;
            life[i] -= dt;
            vel[i].Y -= GRAVITY * dt;
            var from = pos[i];
            pos[i] += vel[i] * dt;
            float floor = SnowCore.Landing(from, pos[i].X, GroundAt(pos[i].X) + 1);
            if (pos[i].Y >= floor || vel[i].Y >= 0) continue;

            // The bit has landed, and bounces.
            pos[i].Y = floor;
            vel[i] *= BOUNCE;
        }
    }
}
