namespace Tarnwel;

// An invitation flies off as a paper plane, and the button rests until the next one may follow.
public sealed partial class ReleaseMenu
{
    /// <summary>Seconds that the paper plane flies, and menu pixels that it goes beyond the screen's edge.</summary>
    const float FLY = 1.5f, FLY_PAST = 20;

    /// <summary>Seconds in which the check mark appears on the button, and in which its icon returns at the end.</summary>
    const float CHECK_IN = 0.25f, OUT = 0.3f;

    /// <summary>
    /// Seconds after which the check mark appears: the plane is then halfway, since Fly moves it by the 4th power of time.
    /// </summary>
    static readonly float CHECK_AT = FLY * Maths.Pow(0.5f, 1 / 4f);

    /// <summary>Shows how long the button still rests after an invitation, and wakes it when that time is over.</summary>
    void PaintResend(bool chosen)
    {
        float cool = ResendCool, t = resendAt < 0 ? -1 : (float)(Time.RealNow - resendAt);
        if (t >= cool) resendAt = t = -1;
        bool asleep = t >= 0 && coopResend.Rect.Active;
        resendRing.Enabled = asleep;
        resendCheck.Enabled = asleep && t >= CHECK_AT;
        resendPlane.Enabled = asleep && t < FLY;
        if (!asleep) return;

        float iconShown = Maths.Clamp01((t - (cool - OUT)) / OUT);
        coopResend.Icon.Color = (chosen ? WHITE : DIM).WithAlpha(iconShown);
        Box(resendRing.Box, 0, 0, MAIN_W, MAIN_H);
        RingPaint(resendHold, t / cool);
        OnButton(resendCheck, iconShown > 0 ? 1 - iconShown : (t - CHECK_AT) / CHECK_IN);
        if (resendPlane.Enabled) Fly(t / FLY);
    }

    /// <summary>Shows a picture in the middle of the button, at this opacity.</summary>
    void OnButton(Image image, float alpha)
    {
        var size = Size(image);
        Box(image.Box, 0, 0, size.X, size.Y);
        image.Color = ACCENT.WithAlpha(Maths.Clamp01(alpha));
    }

    /// <summary>Moves the plane ever faster beyond the right edge of the screen.</summary>
    /// <param name="k">Share of the flight that is over, 0 to 1.</param>
    void Fly(float k)
    {
        var (size, from) = (Size(resendPlane), coopResend.Rect.Place);
        Box(resendPlane.Box, 0, 0, size.X, size.Y);
        float way = Display.Width / 2f - from.X + FLY_PAST * px;
        resendPlane.Box.Place = new(Maths.Round(from.X + k * k * k * k * way), from.Y);
        resendPlane.Color = WHITE;
    }
}
