namespace Tarnwel;

// A gamepad walks along the buttons in the window's head, and confirms questions.
public sealed partial class SettingsMenu
{
    /// <summary>Seconds until a held direction steps again, and between later steps.</summary>
    const float PAD_REPEAT_AT = 0.35f, PAD_REPEAT = 0.1f;

    /// <summary>The button that the gamepad stands on; null before its first step.</summary>
    UiObject padHead;

    /// <summary>Direction that was held last: −1, 0 or 1.</summary>
    int padSide;

    /// <summary>Real time at which a held direction steps again.</summary>
    double padNext;

    void PadHeaderTick()
    {
        if (!IsOpen || LauncherMenu.IsOpen) return;
        int step = PadStep(GameInput.PadSideHeld());
        bool press = GameInput.PadSouthPressed();
        if (Asking)
        {
            if (press && !ToastUp) ConfirmAsk();
            return;
        }
        if (step == 0 && !press) return;

        var row = headButtons.Where(b => b.Lives() && b.ActiveInTree).OrderBy(b => b.Position.X).ToArray();
        int at = Array.IndexOf(row, padHead);
        if (step != 0 && row.Length > 0)
        {
            int first = step > 0 ? 0 : row.Length - 1;
            PadHeadPaint(row[at < 0 ? first : Math.Clamp(at + step, 0, row.Length - 1)]);
        }
        else if (press && at >= 0) padHead.Get<Button>()?.Click();
    }

    /// <summary>Returns the pad's direction in frames in which it makes a step, else 0. Held, it steps again and again.</summary>
    int PadStep(int side)
    {
        double now = Time.RealNow;
        if (side == padSide && (side == 0 || now < padNext)) return 0;
        padNext = now + (side == padSide ? PAD_REPEAT : PAD_REPEAT_AT);
        return padSide = side;
    }

    /// <summary>Moves the gamepad to a button, which lights up.</summary>
    void PadHeadPaint(UiObject to)
    {
        if (padHead.Lives()) padHead.Get<Image>().Color = PANEL2;
        padHead = to;
        if (to.Lives()) to.Get<Image>().Color = ACCENT.WithAlpha(0.45f);
    }
}
