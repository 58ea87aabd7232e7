namespace Tarnwel;

// Every page is found again where it was left.
public sealed partial class SettingsMenu
{
    const string PAGE_SCROLL_KEY = "settings.scrollOf.";

    /// <summary>Seconds after the list has moved until its new place is kept.</summary>
    const float SCROLL_KEEP_GAP = 0.4f;

    /// <summary>Frames in which a list that still grows is brought to the place where it was left.</summary>
    const int RESTORE_FRAMES = 4;

    /// <summary>Units per second under a gamepad's full stick.</summary>
    const float STICK_SCROLL = 1400;

    /// <summary>For each page that was shown, by its index: the offset at which its list was left.</summary>
    [Lasting(Because.TOOL)] static readonly Dictionary<int, float> scrollAt = [];

    SmoothScroll scroll;

    /// <summary>The column that a page's rows stand in.</summary>
    UiObject scrollContent;

    /// <summary>The offset that the list was last brought to or kept at; −1 before the first page.</summary>
    float keptAt = -1;

    /// <summary>Whether the page's kept place isn't in the file yet.</summary>
    bool placeUnsaved;

    /// <summary>Seconds for which the list has been away from keptAt, whether it stands still there or moves on.</summary>
    float stillT;

    /// <summary>
    /// restoreWant: offset at which the page was left. restoreAt: offset that the list got for that, less while it is too short.
    /// </summary>
    float restoreWant, restoreAt;

    /// <summary>Frames in which the list is still brought to the place at which the page was left.</summary>
    int restoreFrames;

    float MostScroll => Math.Max(0, scroll.ContentHeight - scroll.ViewHeight);

    /// <summary>Remembers how far the page is scrolled that is built now.</summary>
    void KeepScroll()
    {
        if (builtSection < 0 || !scrollContent.Lives()) return;
        float y = scrollAt[builtSection] = keptAt = Math.Max(0, scroll.Offset);
        string key = PAGE_SCROLL_KEY + PageId(builtSection);
        if (Prefs.Float(key, -1) == y) return;
        Prefs.Set(key, y);
        placeUnsaved = true;
    }

    /// <summary>
    /// Writes the pages' places to the file if one has changed. That waits for the disk, so a page that was just opened is shown
    /// first, and this follows in the next frame.
    /// </summary>
    void SavePlace()
    {
        if (!placeUnsaved) return;
        placeUnsaved = false;
        Prefs.Save();
    }

    /// <summary>Called when a page has been built: scrolls to where it was left.</summary>
    void RestoreScroll()
    {
        builtSection = sectionIndex;
        restoreWant = scrollAt.TryGetValue(builtSection, out float y) ? y : Prefs.Float(PAGE_SCROLL_KEY + PageId(builtSection));
        MoveToWanted();
        restoreFrames = RESTORE_FRAMES;
    }

    void MoveToWanted()
    {
        scroll.Velocity = 0;
        scroll.Offset = restoreAt = Math.Clamp(restoreWant, 0, MostScroll);
        keptAt = restoreAt;
        stillT = 0;
    }

    /// <summary>
    /// Brings a growing list to where it was left; returns false once that is over, or if the developer has scrolled himself.
    /// </summary>
    bool SettleRestore()
    {
        if (restoreFrames <= 0) return false;
        restoreFrames--;
        if (Math.Abs(scroll.Offset - restoreAt) > 0.5f)
        {
            restoreFrames = 0;
            return false;
        }
        MoveToWanted();
        return true;
    }

    void WatchScroll()
    {
        if (!IsOpen || builtSection < 0 || SettleRestore()) return;
        if (Math.Abs(Math.Max(0, scroll.Offset) - keptAt) < 0.5f)
        {
            stillT = 0;
            return;
        }
        stillT += Time.RealDelta;
        if (stillT < SCROLL_KEEP_GAP) return;
        stillT = 0;
        KeepScroll();
    }

    void StickScroll()
    {
        if (Asking) return;
        float push = GameInput.MenuStickY();
        if (push == 0) return;
        scroll.Velocity = 0;
        scroll.Offset -= STICK_SCROLL * push * Time.RealDelta;
    }
}
