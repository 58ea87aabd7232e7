using System.Runtime.InteropServices;

namespace Tarnwel;

public sealed partial class Fireworks
{
    /// <summary>Colours of a spark: just after the burst, in flight, and as it cools.</summary>
    readonly record struct Palette(Color Hot, Color Main, Color Deep);

    /// <summary>Maximum number of dots of light that are drawn in a frame.</summary>
    const int MAX_DOTS = 4000;

    /// <summary>Maximum number of shells that light up the ground at once.</summary>
    const int MAX_LIGHTS = 10;

    /// <summary>Sorting order of the sparks.</summary>
    const int ORDER = Entity.ORDER_SHOT;

    /// <summary>Radius in pixels of the star at a burst without its rays, and of the haze that glows around it.</summary>
    const float FLASH_R = 7, HAZE_R = 70;

    /// <summary>Greatest opacity of the haze around a burst.</summary>
    const float HAZE_A = 0.22f;

    /// <summary>Share of its life after which a spark's head covers 2 × 2 pixels instead of 3 × 3.</summary>
    const float SMALL_FROM = 0.4f;

    /// <summary>
    /// Shares of its life at which a spark stops being white-hot, turns towards WILLOW_TAIL, begins to fade, and has its
    /// last colour.
    /// </summary>
    const float HOT_TO = 0.08f, WILLOW_FROM = 0.55f, FADE_FROM = 0.62f, COOL_AT = 0.65f;

    static readonly Palette[] COLORS =
    [
        new(C(0xFFFBE0), C(0xFFC21F), C(0xB8641A)),
        new(C(0xE8FFFF), C(0x2EE0FF), C(0x1670C0)),
        new(C(0xEEFFE6), C(0x4CF03C), C(0x1E8A2E)),
        new(C(0xFFF2E6), C(0xFF7424), C(0xB83A16)),
        new(C(0xFFFFFF), C(0xF2F6FF), C(0x8C9CC8)),
        new(C(0xFFEDE8), C(0xFF3E30), C(0xA01C1C)),
    ];

    /// <summary>WILLOW_TAIL: the last colour of every spark. HEAD: that of a shell that still climbs.</summary>
    static readonly Color WILLOW_TAIL = C(0xDD7820), HEAD = new(1, 1, 0.92f);
    static readonly Color EMBER_HOT = new(1, 0.86f, 0.5f), EMBER_COLD = new(0.85f, 0.36f, 0.1f);

    /// <summary>All lights made so far. Those that are switched off are free.</summary>
    readonly List<Light2D> lights = [];
    DotBatch trails, heads;

    /// <summary>Dots drawn in this frame.</summary>
    int used;

    static Color C(int rgb) => Color32.Of(rgb);

    /// <summary>Switches on a light that is free; returns null when all are taken.</summary>
    Light2D TakeLight()
    {
        var light = lights.Find(static l => !l.Enabled);
        if (light == null && lights.Count < MAX_LIGHTS) light = MakeLight();
        if (light != null) light.Enabled = true;
        return light;
    }

    Light2D MakeLight()
    {
        var light = World.MakeLight(Object, default, intensity: 0, Color.White, scale: 1, managed: false);
        lights.Add(light);
        return light;
    }

    /// <summary>Makes the two batches of dots, with memory for as many as are ever drawn.</summary>
    void MakeBatches()
    {
        (trails = new(Object, "trails", ORDER, room: MAX_DOTS)).Reserve();
        (heads = new(Object, "sparks", ORDER + 1, room: MAX_DOTS)).Reserve();
    }

    /// <summary>Draws all shells. When dots run short, trails get shorter first, and then sparks are left out.</summary>
    void Draw()
    {
        if (trails == null) MakeBatches();
        trails.Begin();
        heads.Begin();
        used = 0;
        // room: dots that embers and climbing shells leave for the sparks.
        int sparks = 0, room = MAX_DOTS;
        foreach (var shot in shots)
            (sparks, room) = (sparks + shot.Sparks.Count, room - shot.Embers.Count - (shot.Burst ? 0 : 1));
        int trailDots = sparks > 0 ? Math.Clamp(room / sparks - 1, 0, TRAIL) : TRAIL;
        int stride = room > 0 && room < sparks ? (sparks + room - 1) / room : 1;
        foreach (var shot in shots)
        {
            foreach (var e in shot.Embers)
                Put(trails, e.P, e.T < e.Life / 2 ? 2 : 1, Maths.ToLinear(Color.Lerp(EMBER_HOT, EMBER_COLD, e.T / e.Life)));
            if (shot.Burst) Shine(shot);
            else Put(heads, shot.P, 3, HEAD);
            var all = CollectionsMarshal.AsSpan(shot.Sparks);
            for (int i = 0; i < all.Length; i += stride) DrawSpark(all[i], shot.Col, trailDots);
        }
        trails.End();
        heads.End();
    }

    /// <summary>Draws the flash and the haze of a burst, and lights up the ground.</summary>
    static void Shine(Shot shot)
    {
        float seen = Maths.Lerp(LightCore.Dark(shot.P.X), 1, Cfg.saluteGlowDay) * World.MostAir * shot.Glow;
        if (shot.Flash > 0 && Painter.I is { } painter) Star(painter, shot.P, shot.Col, Maths.RoundInt(shot.Flash * FLASH_R));
        if (shot.Glow > 0.02f) Painter.I?.Glow(shot.P, HAZE_R, shot.Col.Main.WithAlpha(seen * HAZE_A), ORDER - 1);
        if (!shot.Light.Lives()) return;
        (shot.Light.Object.Position, shot.Light.Color) = (shot.P, shot.Col.Main);
        (shot.Light.Intensity, shot.Light.OuterRadius) = (seen * Math.Max(0, Cfg.saluteGlow), Math.Max(1, Cfg.saluteGlowRadius));
    }

    /// <summary>Draws the flash of a burst: a star with four rays.</summary>
    static void Star(Painter painter, Vector2 at, in Palette palette, int r)
    {
        at = Maths.Floor(at);
        void Box(int w, int h, Color color) =>
            painter.Rect(at - new Vector2(w, h), 2 * new Vector2(w, h), color, ORDER + 2, unlit: true);
        Box(r, r / 2, palette.Main);
        Box(r / 2, r, palette.Main);
        Box(2 * r, 1, palette.Hot);
        Box(1, 2 * r, palette.Hot);
        Box(r / 2, r / 2, palette.Hot);
    }

    /// <summary>Draws a spark and its trail, which gets shorter as the spark burns out.</summary>
    void DrawSpark(in Spark s, in Palette palette, int trailDots)
    {
        float age = s.T / s.Life, left = Maths.Share(1, FADE_FROM, age);
        var color = SparkColor(palette, age);
        // A batch takes its colours in linear light.
        Color head = Maths.ToLinear(color), tail = Maths.ToLinear(Color.Lerp(color, palette.Deep, 0.5f));
        int dots = Maths.CeilInt(Math.Min(trailDots, s.Count) * left);
        for (int back = dots; back > 0; back--)
            Put(trails, s.Hist[(s.Head - back + TRAIL) % TRAIL], 2 * back > dots + 1 ? 1 : 2, back < 3 ? head : tail);
        Put(heads, s.P, age < SMALL_FROM ? 3 : 2, head);
    }

    static Color SparkColor(in Palette p, float age)
    {
        if (age < HOT_TO) return Color.Lerp(p.Hot, p.Main, age / HOT_TO);
        var (from, to) = age > WILLOW_FROM ? (Color.Lerp(p.Main, WILLOW_TAIL, 0.5f), WILLOW_TAIL) : (p.Main, p.Deep);
        return Color.Lerp(from, to, Maths.Pow(Maths.Share(HOT_TO, COOL_AT, age), 1.5f));
    }

    /// <summary>Draws a square of whole pixels.</summary>
    void Put(DotBatch batch, Vector2 at, int size, Color color)
    {
        if (used >= MAX_DOTS) return;
        used++;
        float low = (size - 1) / 2f;
        batch.Put(MathF.Floor(at.X - low), MathF.Floor(at.Y - low), size, size, color);
    }
}
