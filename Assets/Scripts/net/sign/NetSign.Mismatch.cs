namespace Tarnwel;

// The sign for another version of the game: a sad robot blinks, steps aside, and an arrow falls into a tray to say "update".
public sealed partial class NetSign
{
    /// <summary>Seconds and pixels in which the robot rises into place.</summary>
    const float SAD_IN = 0.6f, SAD_RISE = 4;

    /// <summary>Seconds: until the first blink, from one to the next, with eyes half shut, and with eyes shut.</summary>
    const float BLINK_AT = 0.85f, BLINK_EVERY = 0.45f, BLINK_HALF = 0.05f, BLINK_SHUT = 0.07f;

    /// <summary>Number of blinks, and how often the arrow falls.</summary>
    const int BLINKS = 3, DROPS = 3;

    /// <summary>Seconds after which the robot steps aside, the tray comes, and the arrow first falls.</summary>
    const float SHIFT_AT = 2.3f, TRAY_AT = SHIFT_AT + WIDEN / 2, DROP_AT = 2.7f;

    /// <summary>Seconds in which the tray comes into sight.</summary>
    const float TRAY_IN = 0.2f;

    /// <summary>Seconds for which the sign stays after the arrow's last fall.</summary>
    const float SAD_HANG = 1.5f;

    /// <summary>Seconds in which the arrow falls, lands, rests and leaves.</summary>
    const float DROP_FALL = 0.3f, DROP_LAND = 0.14f, DROP_REST = 0.22f, DROP_LEAVE = 0.14f;

    /// <summary>Seconds in which the arrow comes into sight as it begins to fall.</summary>
    const float DROP_IN = 0.12f;
    const float DROP_LASTS = DROP_FALL + DROP_LAND + DROP_REST + DROP_LEAVE;

    /// <summary>Pixels by which the arrow falls, overshoots, and sinks as it goes.</summary>
    const float DROP_FROM = 7, DROP_OVER = 1.2f, DROP_SINK = 2;
    const float MISMATCH_LIFE = DROP_AT + DROPS * DROP_LASTS - DROP_LEAVE + SAD_HANG + FADE;

    float PaintMismatch(float t)
    {
        float fade = Fading(t, MISMATCH_LIFE), alpha = Ease.Smooth(t / SAD_IN) * fade;
        float low = SAD_RISE * (1 - Ease.OutCubic(t / SAD_IN)), height = SlotOf(sad).Y;
        Centre(sad, RED, alpha, low);
        if (SadEyes(t - BLINK_AT) is { } look) Centre(look, RED, alpha, low);
        Place(tray, Inset, height, RED, Ease.Smooth((t - TRAY_AT) / TRAY_IN) * fade);
        var (down, seen) = Drop(t - DROP_AT);
        Place(arrow, Inset, height, RED, seen * fade, down);
        return alpha;
    }

    /// <summary>Returns the robot's eyes, t seconds after its first blink begins; null while they are shut.</summary>
    Image SadEyes(float t) => t is < 0 or >= BLINKS * BLINK_EVERY ? sadEyes : (t % BLINK_EVERY) switch
    {
        < BLINK_HALF => sadHalf,
        < BLINK_HALF + BLINK_SHUT => null,
        < 2 * BLINK_HALF + BLINK_SHUT => sadHalf,
        _ => sadEyes,
    };

    /// <summary>
    /// Returns by how many pixels the arrow is below its place in the tray, negative above it, and its alpha. After its last fall
    /// it stays there.
    /// </summary>
    static (float Down, float Alpha) Drop(float t)
    {
        if (t < 0) return default;
        int n = Math.Min((int)(t / DROP_LASTS), DROPS - 1);
        float d = t - n * DROP_LASTS;
        if (d < DROP_FALL) return (-DROP_FROM * (1 - Ease.InQuad(d / DROP_FALL)), Ease.Smooth(d / DROP_IN));
        if (d < DROP_FALL + DROP_LAND) return (DROP_OVER * Maths.Sin(MathF.PI * (d - DROP_FALL) / DROP_LAND), 1);
        float gone = n == DROPS - 1 ? 0 : Ease.Smooth((d - (DROP_LASTS - DROP_LEAVE)) / DROP_LEAVE);
        return (DROP_SINK * gone, 1 - gone);
    }
}
