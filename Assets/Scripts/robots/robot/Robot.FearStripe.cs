namespace Tarnwel;

// The red stripe that pulses on a frightened robot's face.
public partial class Robot
{
    public static readonly Color FEAR_RED = new(1, 44 / 255f, 44 / 255f);

    /// <summary>Seconds from one beat of the stripe's light to the next.</summary>
    const float FEAR_BEAT = 0.4f;

    /// <summary>Seconds in which a beat becomes bright.</summary>
    const float FEAR_RISE = 0.1f;

    /// <summary>Seconds in which the stripe comes and goes.</summary>
    const float FEAR_FADE = 0.25f;

    /// <summary>Radius in pixels of the glow around the stripe.</summary>
    const float FEAR_GLOW_R = 10;

    /// <summary>Strength below which the stripe isn't drawn.</summary>
    const float FEAR_FAINT = 0.01f;

    /// <summary>How far the stripe has faded in, 0 to 1.</summary>
    float fearFade;

    /// <summary>Returns the red of a frightened robot at a moment, in seconds; k is its strength, 0 to 1.</summary>
    public static Color FearPulse(float t, out float k)
    {
        float p = Maths.Repeat(t, FEAR_BEAT) / FEAR_BEAT, rise = FEAR_RISE / FEAR_BEAT;
        float fall = 1 - (p - rise) / (1 - rise);
        k = p < rise ? (1 - Maths.Cos(Maths.PI * p / rise)) / 2 : fall * fall;
        return FEAR_RED.WithAlpha(k);
    }

    /// <summary>Colour of the glow around the stripe.</summary>
    public static Color FearCloud(float k) => FEAR_RED.WithAlpha(k);

    void FearStripe()
    {
        var face = Face;
        bool shows = scared && !Sheltered && (face.FearW >= 1 || face.FearPix != null);
        fearFade = Maths.Toward(fearFade, shows ? 1 : 0, Time.Delta / FEAR_FADE);
        if (fearFade <= FEAR_FAINT || P is not { } p) return;

        var color = FearPulse(WorldTime.Now + Blinker.Seed(this), out float k);
        k *= fearFade;
        color = color.WithAlpha(k);
        var head = Pos + new Vector2(headJoint.X * facing + rig.Raise.X, headJoint.Y + rig.Raise.Y + rig.Bobbed);
        float x = face.Fear.X, y = face.Fear.Y, width = face.FearW;
        if (face.FearPix is { Length: > 0 } pixels)
        {
            (x, y, width) = Span(pixels);
            foreach (var pixel in pixels)
                p.Rect(head + new Vector2(Mirrored(pixel.X, 1), pixel.Y), Vector2.One, color, Band + L_LIGHT, unlit: true);
        }
        else p.Rect(head + new Vector2(Mirrored(x, width), y), new(width, 1), color, Band + L_LIGHT, unlit: true);

        var left = head + new Vector2(Mirrored(x, width), y + 0.5f);
        for (int i = 0; i < 3; i++)
            p.Glow(left + new Vector2(width * (0.2f + 0.3f * i), 0), FEAR_GLOW_R, FearCloud(k), Band + L_OVER);
    }

    /// <summary>Returns the left edge of a part of the face, relative to the head, as the robot looks now.</summary>
    /// <param name="x">Its left edge while the robot looks to the right.</param>
    float Mirrored(float x, float width) => facing < 0 ? -x - width : x;

    static (float X, float Y, float Width) Span(Vector2[] pixels)
    {
        float lo = float.MaxValue, hi = float.MinValue, y = 0;
        foreach (var pixel in pixels)
        {
            lo = Math.Min(lo, pixel.X);
            hi = Math.Max(hi, pixel.X + 1);
            y += pixel.Y;
        }
        return (lo, y / pixels.Length, hi - lo);
    }
}
