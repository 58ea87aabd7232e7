namespace Tarnwel;

/// <summary>Lets a dot that marks new settings blink a few times, fade and go, once they have been seen.</summary>
sealed class NewFade : Component
{
    const int BLINKS = 3;

    /// <summary>Seconds of a blink, and of fading after the last one.</summary>
    const float BLINK = 0.22f, NEW_FADE = 0.6f;

    float t;

    protected override void OnFrame()
    {
        t += Time.RealDelta;
        float fading = Maths.Clamp01((t - BLINKS * BLINK) / NEW_FADE);
        float alpha = fading > 0 ? 1 - Ease.Smooth(fading) : 0.5f + 0.5f * Maths.Cos(2 * MathF.PI * t / BLINK);
        var image = Object.Get<Image>();
        image.Color = image.Color.WithAlpha(alpha);
        if (fading >= 1) Object.Discard();
    }
}
