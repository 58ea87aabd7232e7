namespace Tarnwel;

// A pet's frames, and what all kinds share of their drawing.
public abstract partial class Pet
{
    /// <summary>Multiples of the walking speed: above RUN_ON a pet begins to run, and at RUN_OFF it walks again.</summary>
    const float RUN_ON = 1.6f, RUN_OFF = 1.3f;

    /// <summary>Seconds from one breath to the next, at least and at most.</summary>
    const float BREATH_REST_MIN = 1.2f, BREATH_REST_MAX = 3.2f;

    /// <summary>Seconds in which a flying pet's bobbing dies away for a jump, and comes back after it.</summary>
    const float BOB_BACK = 0.5f;

    /// <summary>Pixels by which a pet on its feet sinks into snow.</summary>
    const float SNOWED_IN = 2;

    /// <summary>Pixels per second at which a pet on its feet climbs a snowdrift.</summary>
    const float CLIMB = 120;

    /// <summary>The clock of the shimmer's shader.</summary>
    static readonly int SHIM_T = Shaders.Id("_ShimT");

    /// <summary>Frames that have been played of a fidget or of the joy; during a job, its seconds.</summary>
    float playT;

    /// <summary>Index of the fidget that is played, in the look's lists.</summary>
    int fidget;

    /// <summary>Progress of the gait's cycle, 0 to 1.</summary>
    float phase;

    /// <summary>Whether that is the cycle of the run, and not of the walk.</summary>
    bool onRun;

    /// <summary>Frames that have been played of a breath, and seconds until the next one.</summary>
    float breathT, breathRest;

    /// <summary>Share of the bobbing that is shown.</summary>
    float bobK = 1;

    /// <summary>Height at which snow carries a pet on its feet.</summary>
    float snow;

    public bool Shown => Spr.Lives() && Spr.Enabled;
    public bool Heard => Shown;

    /// <summary>Opacity of the pet, which doors and rooms fade.</summary>
    protected float Alpha { get; private set; } = 1;

    /// <summary>Whether the pet is more visible than not.</summary>
    protected bool Visible => Alpha > 0.5f;

    /// <summary>Place at which a flying pet's body is drawn; for effects only.</summary>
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
        // A pet breathes only while it stands idle or jumps; anything else ends the breath.
        if (moving || !Jumping && State is not (Mode.Stand or Mode.Follow)) breathT = 0;

        Spr.FlipX = face < 0;
        bobK = Maths.Toward(bobK, Jumping ? 0 : 1, dt / BOB_BACK);
        snow = InRoom ? 0 : Maths.Toward(snow, SnowCore.Carry(X, SNOWED_IN), CLIMB * dt);
        // A pet on its feet wades through a strait, but only its picture is lowered.
        float ground = look.Hover > 0 ? 0 : Water.Floor(X) + Maths.Round(snow);
        Spr.Object.LocalPosition = Bob * Ease.Smooth(bobK) + new Vector2(look.BodyShift * face, ground + lift + hoverNow);
    }

    Sprite AtEase => Cycle(look.Idle, frame: 0);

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
        // One cycle of the run holds the steps of two cycles of the walk.
        if (run != onRun) phase = run ? phase / 2 : phase * 2 % 1;
        onRun = run;

        var (sheet, frames, stride, fps, steps) = run
            ? (look.Run, look.RunFrames, look.RunStride, look.RunFps, look.StepsPerWalk * 2)
            : (look.Walk, look.WalkFrames, look.WalkStride, look.WalkFps, look.StepsPerWalk);
        if (stride > 0) fps = World.CapStepFps(speed * frames / stride, frames);
        float was = phase;
        phase = (phase + fps * dt / frames) % 1;
        if ((int)(was * steps) != (int)(phase * steps)) PlaySound(look.StepSound);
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

    /// <summary>
    /// Returns the frame of a flying pet at work while it neither beams nor puffs. The last frame of its walk is no part of the
    /// cycle.
    /// </summary>
    /// <param name="t">Seconds since the pet's work began.</param>
    protected Sprite FlyingFrame(float t) => Math.Abs(vx) > WalkSpeed * RUN_ON
        ? Cycle(look.Run, look.RunFps * t)
        : Cycle(look.Walk, look.WalkFps * t % look.WalkFrames);

    /// <summary>Adds a hidden layer that moves with the pet's picture.</summary>
    protected SpriteRenderer Overlay(string name, int order, Material material = null) =>
        Spr.Object.AddSprite(name, material, order, shown: false);

    /// <summary>Shows a picture over the pet's own, with this opacity; null hides the layer.</summary>
    protected void ShowLayer(SpriteRenderer overlay, Sprite sprite, float strength)
    {
        overlay.Enabled = Shown && sprite != null;
        if (!overlay.Enabled) return;
        (overlay.Sprite, overlay.FlipX, overlay.Color) = (sprite, Spr.FlipX, Color.White.WithAlpha(Alpha * strength));
    }

    /// <summary>Like ShowLayer, for a layer with the shimmer's material, which needs a clock.</summary>
    protected void Shimmer(SpriteRenderer overlay, bool on, float strength)
    {
        if (overlay == null) return;
        ShowLayer(overlay, on ? Spr.Sprite : null, strength);
        if (overlay.Enabled) overlay.Values.Set(SHIM_T, WorldTime.Now);
    }

    /// <summary>Enters each frame of a sheet into a map, with what a table says of it.</summary>
    protected static void AddFrames<T>(Dictionary<Sprite, T> map, string sheet, Func<string, int, T> table)
    {
        var frames = Tex.Frames(sheet);
        for (int i = 0; i < frames.Length; i++) map[frames[i]] = table(sheet, i);
    }

    /// <summary>Looks up the shown frame in a map that AddFrames has filled; returns false if the map doesn't have it.</summary>
    protected bool FindFrame<T>(Dictionary<Sprite, T> map, out T row)
    {
        row = default;
        return Spr.Sprite != null && map.TryGetValue(Spr.Sprite, out row);
    }
}
