namespace Tarnwel;

/// <summary>What is left of a flea that was run over: a pancake, its plates, its horn in the sand, and a stain.</summary>
[NotSaved("чистый эффект: высыхает за двадцать секунд")]
public sealed class SandFleaSquash : Entity
{
    const int DROPS = 14;

    /// <summary>Index of the frame in which the flea's plates land, and of that in which its horn hits the sand.</summary>
    const int PLATES_LAND = 8, HORN_STICK = 10;

    /// <summary>Pixels from the middle at which the plates land, and at which the horn sticks.</summary>
    const float PLATES_AT = 9, HORN_AT = 18;

    /// <summary>Gravity of the drops, in pixels per second squared.</summary>
    const float DROP_FALL = 240;

    /// <summary>Half the width of the stain in pixels, and the seconds after which everything is gone.</summary>
    const float STAIN_HALF = 9, STAIN_TIME = 20;

    /// <summary>Strength of the shake in pixels, and its seconds.</summary>
    const float SHAKE_AMP = 1.1f, SHAKE_TIME = 0.1f;

    /// <summary>Minimum seconds for which the pancake is shown.</summary>
    const float LEAST_LIFE = 0.2f;

    /// <summary>The pancake's frames: for how long each is shown, in proportion to the others.</summary>
    static readonly HeldFrames PANCAKE =
        new([0.05f, .. Enumerable.Repeat(0.04f, 9), 0.06f, 0.06f, 0.07f, 0.09f, 0.11f, 0.12f, 0.13f, 0.14f, 0.15f, 0.17f]);

    static readonly Color GUTS = new(0.93f, 0.38f, 0.77f), GUTS_HOT = new(1, 0.84f, 0.96f);
    static readonly Color SAND = new Color32(222, 196, 148, 255), STAIN = new Color32(42, 20, 42, 255);

    int dir = 1;

    /// <summary>The last frame whose sand has been thrown up.</summary>
    int shown = -1;

    /// <summary>Seconds since the flea was squashed, and those for which the pancake is shown. The stain lasts longer.</summary>
    float age, life;

    /// <param name="dir">Side to which the flea was squashed, −1 or 1.</param>
    public static void Spawn(Vector2 at, int dir)
    {
        if (World.I.Lives()) new SceneObject("SandFleaSquash", World.I.Stage).Add<SandFleaSquash>().Init(at, dir);
    }

    void Init(Vector2 at, int to)
    {
        dir = to < 0 ? -1 : 1;
        Object.Position = new(at.X, 0);
        TakeBand(BAND_ENEMY, ENEMY_SLOTS);
        MakeSprite(Tex.Frames("sandflea_squash"), Band + L_MAIN).FlipX = dir < 0;
        life = Math.Max(LEAST_LIFE, GameConfig.I.enemies.sandFleaSquashTime);
        for (int i = 0; i < DROPS; i++) Drop(hot: SharedRandom.Chance(0.25f));
        World.I.DragDust(Pos, dir, strength: 0.5f);
        World.I.Shake(SHAKE_AMP, SHAKE_TIME, X, swell: false);
    }

    void Drop(bool hot) => Motes.Emit(
        new(X + Vary(-3, 3), Vary(1, 2.5f)), new(Vary(-25, 80) * dir, Vary(30, 95)), life: Vary(0.45f, 0.95f),
        (hot ? GUTS_HOT : GUTS).WithAlpha(Vary(0.7f, 1)), size: hot ? 1.5f : 1, hot ? Motes.Look.Glow : Motes.Look.Dot,
        accel: new(0, -DROP_FALL), drag: 0.6f, order: Band + L_GEAR, unlit: true);

    protected override void OnFrame()
    {
        age += Time.Delta;
        if (Spr.Enabled) Ribbon();
        if (age >= STAIN_TIME) Object.Discard();
        else if (P != null) DrawStain(1 - age / STAIN_TIME);
    }

    /// <summary>Plays the pancake's frames, and hides it after the last.</summary>
    void Ribbon()
    {
        int frame = FrameAt(age / life);
        if (frame >= Frames)
        {
            Spr.Enabled = false;
            return;
        }
        while (shown < frame) Beat(++shown);
        Frame = frame;
    }

    static int FrameAt(float t) => PANCAKE.At(t);

    /// <summary>Throws up sand in the frames in which the plates and the horn hit the ground.</summary>
    void Beat(int frame)
    {
        if (frame == PLATES_LAND)
            for (int side = -1; side <= 1; side += 2) Grain(new(X + side * PLATES_AT, 0.5f), new(side * 8, 10), 0.3f, fall: 150);
        if (frame != HORN_STICK) return;
        for (int i = 0; i < 5; i++)
            Grain(new(X + dir * HORN_AT, 1), new(Vary(-22, 22), Vary(14, 34)), Vary(0.25f, 0.45f), fall: 180);
    }

    void Grain(Vector2 at, Vector2 vel, float seconds, float fall) =>
        Motes.Emit(at, vel, seconds, SAND, size: 1, accel: new(0, -fall), order: Band + L_GEAR);

    /// <summary>Draws the stain as two strips in each other, so that the middle is darker.</summary>
    /// <param name="wet">1 for a fresh stain, down to 0 for one that has dried up.</param>
    void DrawStain(float wet)
    {
        Strip(STAIN_HALF, wet * wet * 0.35f);
        Strip(STAIN_HALF * 0.65f, wet * wet * 0.6f);
    }

    void Strip(float half, float alpha) => GroundMark.Strip(P, X, half, deep: 1, STAIN.WithAlpha(alpha));
}
