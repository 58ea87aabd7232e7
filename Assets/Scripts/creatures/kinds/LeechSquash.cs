namespace Tarnwel;

/// <summary>What is left of a leech that was run over: a smear, and a stain that dries within half a minute.</summary>
[NotSaved("чистый эффект: высыхает за полминуты")]
public sealed class LeechSquash : Entity
{
    /// <summary>Half the stain's length in pixels.</summary>
    const float STAIN_HALF = 19;

    /// <summary>Seconds until the stain has dried.</summary>
    const float STAIN_TIME = 30;

    /// <summary>Shift of the stain to the side to which the leech was squashed, as a share of half its length.</summary>
    const float STAIN_SHIFT = 0.35f;
    const int DROPS = 16;

    /// <summary>Gravity of the drops, in pixels per second squared.</summary>
    const float DROP_FALL = 260;

    /// <summary>The shake: strength and seconds.</summary>
    const float SHAKE_AMP = 1.6f, SHAKE_TIME = 0.14f;

    /// <summary>Minimum seconds of the smear.</summary>
    const float LEAST_SMEAR = 0.2f;

    /// <summary>
    /// How long each of the smear's pictures is held, in proportion to the others: the smear comes to rest slowly.
    /// </summary>
    static readonly HeldFrames SMEAR =
        new(0.05f, 0.05f, 0.06f, 0.07f, 0.08f, 0.09f, 0.09f, 0.09f, 0.09f, 0.09f, 0.1f, 0.13f, 0.16f, 0.2f, 0.26f, 0.34f);

    /// <summary>Numbers of the smear's pictures at which a bubble of light bursts.</summary>
    static readonly int[] POPS = [5, 8, 11];

    static readonly Color STAIN = new Color32(34, 20, 38, 255);
    static readonly Color SLIME = new(0.56f, 0.74f, 0.43f), POP_GLOW = new(0.92f, 0.5f, 0.85f);

    /// <summary>Height of the snow on which the leech was squashed. Snow hides the stain, but not the smear.</summary>
    float snow;

    /// <summary>Side to which the leech was squashed, −1 or 1.</summary>
    int dir;

    /// <summary>Seconds since the leech was run over.</summary>
    float age;

    /// <summary>Seconds in which the smear's pictures play. The stain lasts longer.</summary>
    float life;

    /// <summary>The smear's picture that is shown; −1 before the first one.</summary>
    int shown = -1;

    public static void Spawn(Vector2 at, int dir)
    {
        if (World.I.Lives()) new SceneObject("LeechSquash", World.I.Stage).Add<LeechSquash>().Init(at, dir);
    }

    void Init(Vector2 at, int side)
    {
        dir = Maths.Side(side);
        Object.Position = new(at.X, 0);
        TakeBand(BAND_ENEMY, ENEMY_SLOTS);
        MakeSprite(Tex.Frames("leech_squash"), Band + L_MAIN).FlipX = dir < 0;
        snow = Maths.Round(SnowCore.Depth(X));
        Spr.Object.LocalPosition += new Vector2(0, snow);
        life = Math.Max(LEAST_SMEAR, GameConfig.I.enemies.leechSquashTime);
        Splash();
        var w = World.I;
        w.DragDust(Pos, dir, strength: 0.85f);
        w.GroundPuff(Pos);
        w.Shake(SHAKE_AMP, SHAKE_TIME, X, swell: false);
    }

    void Splash()
    {
        for (int i = 0; i < DROPS; i++)
            Motes.Emit(new(X + Vary(-3, 5) * dir, snow + Vary(0.5f, 3)), new(Vary(20, 105) * dir, Vary(28, 96)), Vary(0.5f, 1.15f),
                SLIME.WithAlpha(Vary(0.55f, 0.95f)), size: SharedRandom.Value < 0.3f ? 2 : 1, accel: new(0, -DROP_FALL),
                drag: 0.7f, order: Band + L_GEAR, floor: snow);
    }

    protected override void OnFrame()
    {
        age += Time.Delta;
        if (Spr.Enabled) Smear();
        if (P != null) DrawStain(age / STAIN_TIME);
        if (age >= STAIN_TIME) Object.Discard();
    }

    void Smear()
    {
        int frame = FrameAt(age / life);
        if (frame >= Frames) Spr.Enabled = false;
        else if (frame != shown)
        {
            Frame = shown = frame;
            if (POPS.Contains(frame)) Pop();
        }
    }

    internal static int FrameAt(float t) => SMEAR.At(t);

    void Pop()
    {
        Motes.Emit(new(X + Vary(1, 13) * dir, snow + Vary(2, 4)), new(Vary(-7, 7), Vary(20, 36)), Vary(0.5f, 0.85f),
            POP_GLOW.WithAlpha(0.85f), size: 1.5f, Motes.Look.Glow, accel: new(0, -46), drag: 1.4f,
            order: Band + L_GEAR, unlit: true);
    }

    /// <summary>Draws the stain as three strips in each other, darker towards the middle, where it is two pixels deep.</summary>
    void DrawStain(float dried)
    {
        if (dried >= 1) return;
        float wet = (1 - dried) * (1 - dried);
        for (int i = 0; i < 3; i++)
        {
            GroundMark.Strip(P, X + dir * STAIN_HALF * STAIN_SHIFT, STAIN_HALF * (1 - 0.3f * i), deep: i < 2 ? 1 : 2,
                STAIN.WithAlpha(wet * (0.3f + 0.2f * i)));
        }
    }
}
