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

    /// <summary>Seconds left of the flash.</summary>
    float flashT;

    void Flash(UiObject row)
    {
        StopFlash();
        (flashRow, flashTitle) = (row.Get<Image>(), row.GetAll<Label>().FirstOrDefault());
        (flashBase, flashTitleBase) = (flashRow?.Color ?? CLEAR, flashTitle?.Color ?? TEXT);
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
        float bright = since < BLINKING ? pulse * pulse : 1 - Ease.Smooth((since - BLINKING) / JUMP_TAIL);
        Tint(Color.Lerp(flashBase, ACCENT.WithAlpha(0.3f), bright), Color.Lerp(flashTitleBase, ACCENT, bright));
    }

    void StopFlash()
    {
        Tint(flashBase, flashTitleBase);
        (flashRow, flashTitle) = (null, null);
    }

    void Tint(Color row, Color title)
    {
        if (flashRow.Lives()) flashRow.Color = row;
        if (flashTitle.Lives()) flashTitle.Color = title;
    }
}
