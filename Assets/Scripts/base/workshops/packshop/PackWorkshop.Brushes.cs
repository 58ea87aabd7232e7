using static Tarnwel.PackWorkshopKit;

namespace Tarnwel;

// Colours, drawing orders and brushes of the workshop. Points are pixels from the middle of its foot.
public partial class PackWorkshop
{
    /// <summary>Drawing orders of the layers within the workshop's band, from back to front.</summary>
    const int L_BACK = 0, L_RAM = 1, L_BODY = 2, L_PARTS = 3, L_GLASS = 4, L_LAMPS = 5, L_OVER_LAMPS = 6, L_GLOWS = 7, L_PIXELS = 8,
        L_MOTES = 9, L_FRONT = 10;

    static readonly Color
        WORK = Rgb(0xD6802C), WORK_HI = Rgb(0xFFC460), SPARK = Rgb(0xFFF4C8), STEAM = Rgb(0xC4CCD6), INK = Rgb(0x191919),
        READY = Rgb(0x5CD678), READY_HI = Rgb(0xAAF0B4), SIGN = Rgb(0x6C968A), SAND = Rgb(0x968068), DUST = Rgb(0xFFE2AA),
        BULB = Rgb(0xFFCE78), BULB_OFF = Rgb(0x464A56), SOCKET = Rgb(0x222530), LED_OFF = Rgb(0x3A2C30), BEACON = Rgb(0xFF963C),
        ROD_LIT = Rgb(0x626878), ROD_DARK = Rgb(0x383E4C), ROD_TIP = Rgb(0x7C8290), INK_SURFACE = Rgb(0x303846).WithAlpha(0.9f),
        ENERGY_HI = Rgb(0xA0ECFF), ENERGY_GLOW = new(0, 0.76f, 1), SLEEP = new(0.7f, 0.7f, 0.73f),
        WARM_LIGHT = new(1, 0.8f, 0.55f), FLASK_LIGHT = new(0.35f, 0.8f, 1), READY_LIGHT = new(0.45f, 0.9f, 0.55f);

    static readonly Vector2 PIXEL_MIDDLE = new(0.5f);

    /// <summary>Seconds until the chimney's next puff.</summary>
    float smokeT;

    static Color Rgb(int rgb) => Color32.Of(rgb);

    /// <summary>Turns a point of the workshop into one of the world.</summary>
    Vector2 ToWorld(Vector2 v) => new(X + v.X, v.Y);

    /// <summary>A value that swings between 0 and 1, hz times per second.</summary>
    float Pulse(float hz) => Maths.Sin(clock * 2 * Maths.PI * hz) * 0.5f + 0.5f;

    // The brushes take points of the workshop; only Spark and SparkSpray take those of the world.
    void Glow(Vector2 at, float radius, Color color, float alpha)
    {
        if (seen && alpha > 0) P.Glow(ToWorld(at), radius, color.WithAlpha(alpha), Band + L_GLOWS);
    }

    /// <summary>Paints a rectangle that shines by itself.</summary>
    void BrightBox(Vector2 at, float w, float h, Color color, int layer = L_PIXELS)
    {
        if (seen && h > 0) P.Rect(ToWorld(at), new(w, h), color, Band + layer, unlit: true);
    }

    /// <summary>Paints a rectangle that is as bright as the light that falls on it.</summary>
    void Box(Vector2 at, float w, float h, Color color, int layer = L_PIXELS)
    {
        if (seen && h > 0) P.Rect(ToWorld(at), new(w, h), color, Band + layer);
    }

    void Pixel(Vector2 at, Color color) => BrightBox(at, 1, 1, color);

    /// <summary>
    /// Paints light that runs to the right along the cable on the floor: a few white pixels at its head, and a fading tail.
    /// </summary>
    void CablePulse(float head, int length, int white, float alpha = 1)
    {
        for (int i = 0; i < length; i++)
        {
            float x = Maths.Round(head) - i, fade = alpha * (1 - i / (float)length);
            if (x >= Cable.X && x <= CableEnd) Pixel(new(x, Cable.Y), (i < white ? ENERGY_HI : ENERGY_GLOW).WithAlpha(fade));
        }
    }

    /// <summary>Shakes the view. share: of the strongest jolt, with which the workshop wakes.</summary>
    void Quake(float share, float seconds, bool swell = false)
    {
        if (Cfg.workshopQuake > 0) World.I.Shake(Cfg.workshopQuake * share, seconds, X, swell);
    }

    /// <summary>Throws sparks from a point of the world. force: factor on their speed.</summary>
    void SparkSpray(Vector2 at, int count, float force)
    {
        for (int i = 0; i < count; i++)
            Spark(at, new Vector2(Vary(-40, 40), Vary(15, 60)) * force, life: Vary(0.35f, 0.6f), Band + L_MOTES);
    }

    static void Spark(Vector2 at, Vector2 speed, float life, int order) =>
        Motes.Emit(at, speed, life, SharedRandom.Chance(0.6f) ? SPARK : WORK_HI, size: 1,
            accel: new(0, -260), drag: 1, twinkle: 20, order: order, unlit: true);

    void EnergySpark(Vector2 at, Vector2 speed, float life, float gravity, float drag, float twinkle) =>
        Motes.Emit(ToWorld(at), speed, life, SharedRandom.Chance(0.5f) ? ENERGY_HI : ENERGY, size: 1,
            accel: new(0, -gravity), drag: drag, twinkle: twinkle, order: Band + L_MOTES, unlit: true);

    /// <summary>Lets the press's valve puff.</summary>
    void Steam(Vector2 speed, float life, float alpha, float size = 2) =>
        Motes.Emit(ToWorld(Valve), speed, life, STEAM.WithAlpha(alpha), size, Motes.Look.Puff,
            accel: new(0, 4), drag: 1, grow: size + 2, order: Band + L_MOTES);

    /// <summary>Lets the chimney puff about once every "period" seconds.</summary>
    void Smoke(float dt, float period)
    {
        if ((smokeT -= dt) > 0) return;
        smokeT = Vary(0.8f, 1.2f) * period;
        if (!seen) return;
        Motes.Emit(ToWorld(Exhaust + Up(2)), new(Vary(3, 8), Vary(14, 22)), life: Vary(2.2f, 3), STEAM.WithAlpha(0.45f), size: 2,
            Motes.Look.Puff, accel: new(0, 3), drag: 0.8f, grow: 3.5f, order: Band + L_MOTES);
    }
}
