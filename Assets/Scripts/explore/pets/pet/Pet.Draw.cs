namespace Tarnwel;

// A pet's frames, and what all kinds share of their drawing.
public abstract partial class Pet
{
    /// <summary>In walking speeds: above the first it begins to run, and at the second it walks again.</summary>
    const float RUN_ON = 1.6f, RUN_OFF = 1.3f;
    const float BREATH_REST_MIN = 1.2f, BREATH_REST_MAX = 3.2f;

    /// <summary>Seconds in which the drift leaves its picture for a jump, and comes back.</summary>
    const float BOB_BACK = 0.5f;

    static readonly int SHIM_T = Shaders.Id("_ShimT");

    /// <summary>Frames played of a fidget or of its joy; seconds in a job.</summary>
    float playT;
    int fidget;

    /// <summary>How far its gait's cycle is, 0 to 1.</summary>
    float phase;
    bool onRun;
    float breathT, breathRest, bobK = 1;

    public bool Shown => Spr.Lives() && Spr.Enabled;
    public bool Heard => Shown;

    /// <summary>Doors and rooms fade it.</summary>
    protected float Alpha { get; private set; } = 1;

    /// <summary>More there than faded.</summary>
    protected bool Plain => Alpha > 0.5f;

    /// <summary>Place of the pet's body as it is drawn; for effects only.</summary>
    protected Vector2 Drawn => Stand + Bob;

    void Draw(float dt)
    {
        bool moving = Math.Abs(vx) >= AT_REST;
        Spr.Sprite = State switch
        {
            Mode.Fidget when !moving => PlayOnce(look.Fidget[fidget], look.FidgetFps[fidget] * dt),
            Mode.Joy when !moving => PlayOnce(look.Joy, look.JoyFps * dt),
            Mode.Work when !moving || look.WalkStride <= 0 => Working(dt),
            _ => moving ? Stride(dt) : Breathe(dt),
        };
        if (moving || !Jumping && State > Mode.Follow) breathT = 0;

        Spr.FlipX = face < 0;
        bobK = Maths.Toward(bobK, Jumping ? 0 : 1, dt / BOB_BACK);
        Spr.Object.LocalPosition = Bob * Ease.Smooth(bobK) + new Vector2(look.BodyShift * face, lift + hoverNow);
    }

    Sprite AtEase => Cycle(look.Idle, 0);

    static Sprite Cycle(Sprite[] sheet, float frame) => sheet is { Length: > 0 } ? sheet[(int)frame % sheet.Length] : null;

    Sprite PlayOnce(Sprite[] sheet, float frames)
    {
        playT += frames;
        if ((int)playT < sheet?.Length) return sheet[(int)playT];
        Go(Mode.Stand);
        return AtEase;
    }

    Sprite Working(float dt)
    {
        playT += dt;
        if (look.WorkSound != null && Heard) Sfx.Hold(this, look.WorkSound, X);
        return WorkFrame(playT);
    }

    Sprite Stride(float dt)
    {
        float speed = Math.Abs(vx);
        bool run = speed > WalkSpeed * (onRun ? RUN_OFF : RUN_ON);
        if (run != onRun) phase = run ? phase / 2 : phase * 2 % 1;
        onRun = run;

        var (sheet, frames, stride, fps, steps) = run
            ? (look.Run, look.RunFrames, look.RunStride, look.RunFps, look.StepsPerWalk * 2)
            : (look.Walk, look.WalkFrames, look.WalkStride, look.WalkFps, look.StepsPerWalk);
        if (stride > 0) fps = World.CapStepFps(speed * frames / stride, frames);
        float was = phase;
        phase = (phase + fps * dt / frames) % 1;
        if ((int)(was * steps) != (int)(phase * steps)) Say(look.StepSound);
        return Cycle(sheet, phase * frames);
    }

    Sprite Breathe(float dt)
    {
        (phase, onRun) = (0, false);
        if (look.Breath is not { Length: > 0 }) return AtEase;
        if (breathRest > 0) breathRest -= dt;
        else if ((int)(breathT += look.BreathFps * dt) < look.Breath.Length) return look.Breath[(int)breathT];
        else (breathT, breathRest) = (0, Vary(BREATH_REST_MIN, BREATH_REST_MAX));
        return AtEase;
    }

    /// <summary>The frame of a flyer on its way during a job. The last frame of its walk is no part of the cycle.</summary>
    protected Sprite FlyingFrame(float t) => Math.Abs(vx) > WalkSpeed * RUN_ON
        ? Cycle(look.Run, look.RunFps * t)
        : Cycle(look.Walk, look.WalkFps * t % look.WalkFrames);

    /// <summary>A hidden layer that moves with its picture.</summary>
    protected SpriteRenderer Overlay(string name, int order, Material material = null) =>
        Spr.Object.AddSprite(name, material, order, shown: false);

    /// <summary>Lays a picture over its own, with this opacity; null hides the layer.</summary>
    protected void Lay(SpriteRenderer overlay, Sprite sprite, float strength)
    {
        overlay.Enabled = Shown && sprite != null;
        if (!overlay.Enabled) return;
        (overlay.Sprite, overlay.FlipX, overlay.Color) = (sprite, Spr.FlipX, Color.White.WithAlpha(Alpha * strength));
    }

    /// <summary>Like Lay, for a layer with the shimmer's material, which needs a clock.</summary>
    protected void Shimmer(SpriteRenderer overlay, bool on, float strength)
    {
        if (overlay == null) return;
        Lay(overlay, on ? Spr.Sprite : null, strength);
        if (overlay.Enabled) overlay.Values.Set(SHIM_T, (float)WorldTime.Now);
    }

    /// <summary>Enters each frame of a sheet into a map, with what a table says of it.</summary>
    protected static void Chart<T>(Dictionary<Sprite, T> map, string sheet, Func<string, int, T> table)
    {
        var frames = Tex.Frames(sheet) ?? [];
        for (int i = 0; i < frames.Length; i++) map[frames[i]] = table(sheet, i);
    }

    /// <summary>What such a map says of the frame that is shown.</summary>
    protected bool Charted<T>(Dictionary<Sprite, T> map, out T row)
    {
        row = default;
        return Spr.Sprite != null && map.TryGetValue(Spr.Sprite, out row);
    }
}
