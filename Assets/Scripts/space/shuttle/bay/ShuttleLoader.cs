namespace Tarnwel;

/// <summary>
/// The small screen beside the shaft that shows how far loading has come. Its show takes the same time even if its pictures are
/// missing, because the pod waits for the end of it.
/// </summary>
public sealed partial class ShuttleLoader
{
    /// <summary>The screen's box in the platform's picture, in pixels from the left and the top.</summary>
    public const int X = 558, Y = 132, W = 40, H = 20;

    /// <summary>Number of the frames that show progress.</summary>
    public const int PROG = DONE - OPEN;

    /// <summary>Numbers of glyphs and of dots that are typed before the bar fills.</summary>
    const int GLYPHS = 11, DOTS = 16;

    /// <summary>Shares of the progress: from P1 on dots are typed, and from P2 on the bar fills.</summary>
    const float P1 = 0.34f, P2 = 0.66f;

    /// <summary>Minimum seconds of the whole show.</summary>
    const float LEAST_TIME = 0.25f;

    /// <summary>Seconds in which the lamp comes on, and of one step of its flicker.</summary>
    const float LAMP_FADE = 0.2f, LAMP_STEP = 0.07f;

    /// <summary>The lamp's least brightness while it flickers.</summary>
    const float LAMP_DIM = 0.15f;
    static readonly Vector2 LAMP_AT = new(16.5f, 16.5f);
    static readonly Color LAMP_C = new(1, 0.27f, 0.22f);

    /// <summary>How far the progress may go; at 1 the show runs to its end.</summary>
    public float Target = 1;

    /// <summary>Whether the show plays no sounds.</summary>
    public bool Silent;

    /// <summary>
    /// Whether another biome is really being loaded: then the lamp beside the screen burns. The show runs without that, too.
    /// </summary>
    public bool Busy;

    readonly Sprite[] frames;
    readonly FlatVoice voice;
    readonly SpriteRenderer lamp;

    /// <summary>Frame up to which the sounds have been played.</summary>
    int shown = -1;

    /// <param name="voice">Plays the screen's sounds; null plays them at its place in the world.</param>
    public ShuttleLoader(SpriteRenderer sr, FlatVoice voice, Sprite[] sheet = null)
    {
        frames = sheet ?? Tex.Frames("shuttle_loader");
        (Renderer, this.voice, sr.Enabled) = (sr, voice, false);
        lamp = sr.Object.AddSprite("loader_lamp", sprite: Sprite.Whole(Texture.White, new(0.5f)), at: LAMP_AT, shown: false);
        OwnedAssets.Hold(lamp.Object, lamp.Sprite);
    }

    /// <summary>The frame that is shown; −1 before the show.</summary>
    public float At { get; private set; } = -1;

    /// <summary>Whether the show has run to its end; false before it starts.</summary>
    public bool Done => At >= ALL;
    public bool Running => At is >= 0 and < ALL;

    /// <summary>How far the lamp beside the screen is on, 0 to 1.</summary>
    public float LampK { get; set => field = Maths.Clamp01(value); }

    public SpriteRenderer Renderer { get; }

    int Frame => Math.Min((int)At, ALL - 1);

    /// <summary>Starts the show, or goes on with one that another screen has shown up to a frame.</summary>
    /// <param name="from">That frame; 0 for a new show.</param>
    public void Start(float from)
    {
        (Target, At) = (1, Math.Max(from, 0));
        if (from <= 0) LampK = 0;
        shown = from > 0 ? Frame : -1;
        bar = Lines(Frame).Bar ? 1 : 0;
        Show();
    }

    public void Tick(float dt)
    {
        if (Running) Advance(dt);
        Show();
    }

    /// <summary>Returns what a frame shows: the number of glyphs and of dots, and whether the bar fills.</summary>
    public static (int Glyphs, int Dots, bool Bar) Lines(int frame)
    {
        // Keeps a whole number that came out a hair too small from being rounded down.
        const float HAIR = 0.0001f;
        if (frame is < OPEN or >= OPEN + PROG) return default;
        float share = (frame - OPEN) / (PROG - 1f);
        return ((int)(Maths.Share(0, P1, share) * GLYPHS + HAIR), (int)(Maths.Share(P1, P2, share) * DOTS + HAIR), share > P2);
    }

    void Advance(float dt)
    {
        float was = At, limit = Target >= 1 ? ALL : OPEN + (PROG - 1) * Math.Max(Target, 0);
        At = Math.Min(At + ALL / Math.Max(GameConfig.I.space.loaderTime, LEAST_TIME) * dt, Math.Max(At, limit));
        if (!Silent) PlaySounds(shown, (int)At, At > was, dt);
        shown = Frame;
        LampK = Maths.Toward(LampK, Busy && shown is >= OPEN and < OFF ? 1 : 0, dt / LAMP_FADE);
    }

    void Show()
    {
        Renderer.Enabled = Running && frames.Length >= ALL;
        lamp.Enabled = Renderer.Enabled && LampK > 0.001f;
        if (Renderer.Enabled) Renderer.Sprite = frames[Frame];
        if (!lamp.Enabled) return;
        (lamp.Object.Layer, lamp.Material) = (Renderer.Object.Layer, Renderer.Material);
        (lamp.SortingLayer, lamp.Order) = (Renderer.SortingLayer, Renderer.Order + 1);
        float steps = (float)(Time.RealNow / LAMP_STEP);
        float bright = Maths.Smooth(Flicker((int)steps), Flicker((int)steps + 1), steps % 1);
        lamp.Color = (LAMP_C * bright).WithAlpha(Ease.Smooth(LampK)) * Renderer.Color;
    }

    /// <summary>Returns the lamp's brightness in a step: full in nearly half of them, and dimmer at random in the others.</summary>
    static float Flicker(int step)
    {
        uint h = unchecked((uint)step * 0x9e3779b1);
        h = unchecked((h ^ h >> 13) * 15834977);
        float roll = (h >> 8 & 0xFFFF) / 65535f;
        return Maths.Lerp(LAMP_DIM, 1, roll * roll < 0.3f ? roll : 1);
    }
}
