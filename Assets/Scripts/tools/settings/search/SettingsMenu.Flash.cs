namespace Tarnwel;

// A row that a search or a link has jumped to flashes JUMP_BLINKS times, then once more, fading slowly.
public sealed partial class SettingsMenu
{
    const int JUMP_BLINKS = 2;

    /// <summary>Seconds of one flash, of the last, slow one, and of all together.</summary>
    const float JUMP_BLINK = 0.6f, JUMP_TAIL = 1.6f, JUMP_FLASH = JUMP_BLINKS * JUMP_BLINK + JUMP_TAIL;

    Image flashRow;
    Label flashTitle;

    /// <summary>Usual colours of the flashing row and of its title.</summary>
    Color flashBase, flashTitleBase;

    /// <summary>Colours that the flash last gave them.</summary>
    Color flashShown, flashTitleShown;

    /// <summary>Seconds left of the flash.</summary>
    float flashT;

    void Flash(UiObject row)
    {
        StopFlash();
        (flashRow, flashTitle) = (row.Get<Image>(), row.GetAll<Label>().FirstOrDefault());
        flashBase = flashShown = flashRow?.Color ?? CLEAR;
        flashTitleBase = flashTitleShown = flashTitle?.Color ?? TEXT;
        flashT = JUMP_FLASH;
    }

    void FlashTick()
    {
        if (flashRow == null && flashTitle == null) return;
        flashT -= Time.RealDelta;
        if (flashT <= 0)
        {
            StopFlash();
            return;
        }
        const float BLINKING = JUMP_BLINKS * JUMP_BLINK;
        float since = JUMP_FLASH - flashT, pulse = 1 - since % JUMP_BLINK / JUMP_BLINK;
        Tint(since < BLINKING ? pulse * pulse : 1 - Ease.Smooth((since - BLINKING) / JUMP_TAIL));
    }

    void StopFlash()
    {
        Tint(bright: 0);
        (flashRow, flashTitle) = (null, null);
    }

    /// <param name="bright">From 0, for the usual colours, to 1.</param>
    void Tint(float bright)
    {
        Tint(flashRow, ref flashBase, ref flashShown, ACCENT.WithAlpha(0.3f), bright);
        Tint(flashTitle, ref flashTitleBase, ref flashTitleShown, ACCENT, bright);
    }

    static void Tint(Graphic part, ref Color usual, ref Color shown, Color lit, float bright)
    {
        if (!part.Lives()) return;
        // The row has recoloured it, because its value was edited.
        if (part.Color != shown) usual = part.Color;
        part.Color = shown = Color.Lerp(usual, lit, bright);
    }
}
