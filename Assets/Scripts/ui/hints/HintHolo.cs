namespace Tarnwel;

/// <summary>A small hologram in the world that shows what to do. It is painted again, pixel by pixel, while it is seen.</summary>
public sealed partial class HintHolo : Component
{
    /// <summary>Pixels of a picture's side, and of the free columns on each side of it, into which a row may slip.</summary>
    const int SIDE = 40, PAD = 2;

    /// <summary>Pictures of an animation.</summary>
    const int FRAMES = 4;

    /// <summary>Seconds that a picture stays, that the hologram appears and goes out, and between two repaintings.</summary>
    const float FRAME_T = 0.3f, SHOW_TIME = 0.9f, HIDE_TIME = 0.6f, REDRAW = 1 / 24f;

    /// <summary>
    /// Speed of the bright band that runs down the picture, in rows per second, and rows to either side of its middle.
    /// </summary>
    const float BAND_SPEED = 22, BAND_H = 3;

    /// <summary>Brightness between which the hologram pulses, and the seconds of a pulse.</summary>
    const float BEAT_LOW = 0.7f, BEAT_HIGH = 1, BEAT_T = 1.6f;

    /// <summary>Brightness by which the hologram flickers.</summary>
    const float FLICKER = 0.06f;

    /// <summary>Pixels by which the hologram bobs up and down, and the seconds of one bob.</summary>
    const float BOB = 1, BOB_T = 2.4f;

    /// <summary>Pixels from the hologram's place up to the highest point of its picture.</summary>
    public const float REACH = SIDE + BOB;

    /// <summary>Seconds from one short jump to the side to the next, and seconds that a jump lasts.</summary>
    const float JUMP_EVERY = 1.3f, JUMP_LEN = 0.07f;

    /// <summary>Rows over which the upper edge of an appearing picture fades.</summary>
    const float EDGE = 4;

    /// <summary>Pixels cut off the corners of the dark plate that sets the picture off from any wall behind it.</summary>
    const int CUT = 3;

    const string SHOW_SFX = "hint_holo_show";

    static readonly Color PLATE = new(0.05f, 0.07f, 0.12f), PLATE_RIM = new(0.2f, 0.32f, 0.48f);

    /// <summary>Pixels of the animation's pictures, one picture after the other, each from its bottom row up.</summary>
    Color32[] frames;
    Texture tex;
    SpriteRenderer sr;
    Color color;
    Kind kind;

    /// <summary>Whether the hologram is to be shown.</summary>
    bool want;

    /// <summary>Seconds of the animation, until the next repainting, and until another row may slip.</summary>
    float animT, redrawT, glitchT;

    /// <summary>Rows that the bright band has run down in all.</summary>
    float scroll;

    /// <summary>Number of the picture that is shown.</summary>
    int frame;

    /// <summary>The row that has slipped aside (−1 for none), and the pixels by which it has.</summary>
    int glitchRow = -1, glitchShift;

    /// <summary>How far the hologram has appeared, 0 to 1.</summary>
    public float Shown { get; private set; }
    public bool Visible => Shown > 0;
    public Kind Shows => kind;

    /// <summary>Colour of the cone of light in which the hologram stands.</summary>
    public Color Tint => LightOf(kind);

    /// <summary>Makes a hidden hologram with the middle of its lower edge at a point; null if its pictures are missing.</summary>
    public static HintHolo Make(SceneObject parent, Kind kind, Color color, Vector2 at, int order)
    {
        if (ReadFrames(kind) is not { } frames)
        {
            Log.Error("Тайные подсказки: нет листа Sprites/hint_holo");
            return null;
        }
        var holo = new SceneObject("HintHolo_" + kind, parent) { Position = at }.Add<HintHolo>();
        (holo.frames, holo.kind, holo.color, holo.tex) = (frames, kind, color, new(SIDE + 2 * PAD, SIDE));
        var sprite = Sprite.Whole(holo.tex, new(0.5f, 0));
        holo.sr = holo.Object.AddSprite("img", World.UnlitMaterial, order, sprite, shown: false);
        // Sun shafts shine through it.
        SunShafts.Clear(holo.sr.Object);
        OwnedAssets.Hold(holo.Object, holo.tex, sprite);
        return holo;
    }

    /// <summary>Tells the hologram to appear or to go out.</summary>
    public void Want(bool on)
    {
        if (on && !want && !Visible) Sfx.At(SHOW_SFX, Object.Position.X, Object.Position.Y);
        want = on;
    }

    public void SetKind(Kind other)
    {
        if (other != kind && ReadFrames(other) is { } read) (frames, kind, color) = (read, other, ColorOf(other));
    }

    public void Order(int order) => sr.Order = order;

    protected override void OnFrame()
    {
        float dt = Time.Delta, now = (float)Time.Now;
        Shown = want ? Maths.Toward(Shown, 1, dt / SHOW_TIME) : Maths.Toward(Shown, 0, dt / HIDE_TIME);
        sr.Enabled = Visible;
        if (!Visible) return;
        scroll += BAND_SPEED * dt;
        Glitch(dt);
        float aside = HoloJump.Offset(now, JUMP_EVERY, JUMP_LEN, Object.Id * 0.01f);
        sr.Object.LocalPosition = Maths.Round(aside, BOB * Maths.Sin(2 * Maths.PI * now / BOB_T));

        animT += dt;
        redrawT -= dt;
        int due = (int)(animT / FRAME_T) % FRAMES;
        if (due == frame && redrawT > 0) return;
        (frame, redrawT) = (due, REDRAW);
        Draw(now);
    }

    void Glitch(float dt)
    {
        glitchT -= dt;
        if (glitchT > 0) return;
        glitchRow = SharedRandom.Chance(0.5f) ? SharedRandom.Range(0, SIDE) : -1;
        (glitchShift, glitchT) = (SharedRandom.Side, Vary(0.08f, 0.5f));
    }

    static float Scanline(int line) => line % 2 == 1 ? 0.75f : 1;

    void Draw(float now)
    {
        float reveal = Ease.Smooth(Shown) * (SIDE + EDGE), swell = Maths.Sin(Maths.PI * now / BEAT_T);
        float beat = Maths.Clamp01(Maths.Lerp(BEAT_LOW, BEAT_HIGH, swell * swell) + FLICKER * Maths.Sin(41 * now));
        float band = scroll % (SIDE + 4 * BAND_H) - 2 * BAND_H, white = WhiteOf(kind);
        var buf = tex.Pixels;
        buf.Clear();
        for (int row = 0; row < SIDE && row < reveal; row++)
        {
            float seen = Maths.Clamp01((reveal - row) / EDGE);
            DrawPlate(buf.Slice(row * tex.Width, tex.Width), row, seen);
            int line = SIDE - 1 - row, to = row * tex.Width + PAD + (row == glitchRow ? glitchShift : 0);
            float inBand = Math.Max(0, 1 - Math.Abs(line - band) / BAND_H);
            float strength = beat * seen * Scanline((int)scroll + line) * (1 + 0.45f * inBand);
            for (int x = 0; x < SIDE; x++)
                if (frames[(frame * SIDE + row) * SIDE + x] is { A: > 0 } px)
                {
                    var lit = Shade(px, color, strength * px.A / 255, white);
                    buf[to + x] = Color.Lerp(PLATE, lit, lit.A).WithAlpha(seen);
                }
        }
        tex.Apply();
    }

    static void DrawPlate(Span<Color32> pixels, int row, float seen)
    {
        int cut = Math.Max(0, CUT - Math.Min(row, SIDE - 1 - row));
        for (int x = cut; x < pixels.Length - cut; x++)
        {
            bool rim = row is 0 or SIDE - 1 || x <= cut || x >= pixels.Length - 1 - cut;
            pixels[x] = (rim ? PLATE_RIM : PLATE).WithAlpha(seen);
        }
    }
}
