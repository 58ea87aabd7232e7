namespace Tarnwel;

// A note that goes away by itself, or after a click.
public sealed partial class SettingsMenu
{
    /// <summary>Units beyond which a note's text is wrapped.</summary>
    const float TOAST_MAX_W = 520;

    /// <summary>Units that a note rises while it appears, and rises on while it disappears.</summary>
    const float TOAST_RISE = 8, TOAST_RISE_ON = 4;

    /// <summary>Seconds in which a note appears, disappears, and disappears after a click.</summary>
    const float TOAST_IN = 0.2f, TOAST_OUT = 0.4f, TOAST_CLICK_OUT = 0.14f;

    /// <summary>
    /// Units from the note's edges to its text: on the left, where the sign stands, on the right, and both above and below.
    /// </summary>
    const float TOAST_LEFT = 46, TOAST_RIGHT = 16, TOAST_ABOVE = 11;

    UiObject toastPlate;
    UiGroup toastGroup;
    bool toastLeaving;

    /// <summary>toastT: seconds since the note began to appear. toastHold: seconds for which it stays once it is there.</summary>
    float toastT, toastHold;

    /// <summary>
    /// The toast's way out. toastOutT, toastOutDur: seconds since it began and in all. toastOutFrom, toastYFrom: opacity and
    /// place at its beginning.
    /// </summary>
    float toastOutT, toastOutDur, toastOutFrom, toastYFrom;

    bool ToastUp => toastPlate.Lives() && !toastLeaving;

    /// <summary>Shows a note, in place of the last.</summary>
    public void Notify(string text, Tone tone)
    {
        if (string.IsNullOrEmpty(text)) return;
        toastPlate.Discard();
        Hint("");
        (toastT, toastHold, toastLeaving) = (0, Math.Clamp(0.04f * text.Length + 1.4f, 2, 6), false);

        Color color = ToneColor(tone);
        toastPlate = Panel(PopLayer, "toast", PANEL2);
        toastPlate.Add<Outline>().Color = color.WithAlpha(0.45f);
        toastGroup = toastPlate.Add<UiGroup>();
        toastGroup.Alpha = 0;
        Clickable(toastPlate, DismissToast);
        var stripe = Panel(toastPlate, "stripe", color);
        Fill(stripe, Vector2.Zero, new(0, 1), Vector2.Zero, new(2, 0));
        stripe.Get<Image>().CatchesPointer = false;
        At(Glyph(toastPlate, ToneIcon(tone), 16, color), new(0, 0.5f), new(0, 0.5f), new(16, 0), new(20, 22));

        var message = Label(toastPlate, text, 14, TEXT, TextAlign.Left);
        Vector2 size = SizeOf(message);
        Fill(message, Vector2.Zero, Vector2.One, new(TOAST_LEFT, TOAST_ABOVE), new(-TOAST_RIGHT, -TOAST_ABOVE));
        At(toastPlate, MIDDLE, MIDDLE, new(0, -TOAST_RISE),
            Even(size.X + (TOAST_LEFT + TOAST_RIGHT), size.Y + 2 * TOAST_ABOVE));
    }

    /// <summary>Returns the size of a message, and wraps a long one.</summary>
    static Vector2 SizeOf(Label message)
    {
        const float LINE_H = 20;
        float width = MathF.Ceiling(message.PreferredWidth);
        if (width <= TOAST_MAX_W) return new(width, LINE_H);
        (message.Wraps, message.Align) = (true, TextAlign.TopLeft);
        return new(TOAST_MAX_W, Math.Max(LINE_H, MathF.Ceiling(message.HeightOf(message.Text, TOAST_MAX_W)) + 2));
    }

    /// <summary>Lets the note go early, after a click or when the player closes the popups.</summary>
    void DismissToast()
    {
        if (ToastUp) LeaveToast(TOAST_CLICK_OUT);
    }

    /// <summary>Makes the note disappear within some seconds.</summary>
    void LeaveToast(float seconds)
    {
        (toastLeaving, toastOutT, toastOutDur) = (true, 0, seconds);
        (toastOutFrom, toastYFrom) = (toastGroup.Alpha, toastPlate.Place.Y);
        (toastGroup.Interactable, toastGroup.CatchesPointer) = (false, false);
    }

    void ToastTick(float dt)
    {
        if (toastLeaving)
        {
            toastOutT += dt;
            float gone = Ease.InQuad(toastOutT / toastOutDur);
            toastGroup.Alpha = (1 - gone) * toastOutFrom;
            toastPlate.Place = new(0, Maths.Round(toastYFrom + TOAST_RISE_ON * gone));
            if (gone >= 1) toastPlate.Discard();
            return;
        }
        toastT += dt;
        float here = toastGroup.Alpha = Ease.OutCubic(toastT / TOAST_IN);
        toastPlate.Place = new(0, Maths.Round(-TOAST_RISE * (1 - here)));
        if (toastT >= toastHold + TOAST_IN) LeaveToast(TOAST_OUT);
    }
}
