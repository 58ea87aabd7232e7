using static Tarnwel.SettingsMenu;

namespace Tarnwel;

/// <summary>
/// The settings window's page on which units are put together and their joints are moved. At the left are the unit's parts and
/// joints, at the right the film: the live picture of a small stage of its own, on which it walks and works.
/// </summary>
public sealed partial class UnitForge
{
    static readonly Vector2
        LEFT = new(0, 0.5f), RIGHT = new(1, 0.5f), MIDDLE = new(0.5f), TOP_LEFT = new(0, 1), TOP_RIGHT = new(1, 1),
        BOTTOM_LEFT = new(0, 0), BOTTOM_RIGHT = new(1, 0);

    readonly SettingsMenu menu;
    readonly Canvas canvas;
    readonly UiObject host;

    /// <summary>True while the page is shown.</summary>
    bool on;

    /// <summary>Whether there were edits when the page was last marked in the side list.</summary>
    bool marked;

    /// <summary>Index of the chosen unit in UnitFit.Kits.</summary>
    int kitIndex;

    public UnitForge(SettingsMenu menu, UiObject main)
    {
        (this.menu, canvas) = (menu, main.Canvas);
        RecallFilm();
        Recall();
        host = Panel(main, "forge", CLEAR);
        Fill(host, Vector2.Zero, Vector2.One, new(20, 16), new(-20, -12));
        BuildPicks();
        BuildSlots();
        BuildFilm();
        BuildButtons();
        BuildList();
        host.Active = false;
    }

    UnitFit.Kit Kit => UnitFit.Kits[Math.Clamp(kitIndex, 0, UnitFit.Kits.Count - 1)];

    /// <summary>Shows or hides the page. Hiding it undoes edits that weren't saved.</summary>
    public void Show(bool value)
    {
        if (!value) UnitFit.Forget();
        (on, host.Active) = (value, value);
        if (value)
        {
            MakeStage();
            FillList();
            Refresh();
        }
        else
        {
            ShowList(false);
            MarkPage();
        }
        if (eye.Lives()) eye.Enabled = value;
    }

    /// <summary>Has the settings' side list show whether there are edits, when that has changed.</summary>
    void MarkPage()
    {
        if (marked == UnitFit.Changed) return;
        marked = !marked;
        menu.RefreshSectionMarks();
    }

    /// <summary>Saves the tuned values, if any has changed.</summary>
    void Flush()
    {
        if (!UnitFit.Fresh) return;
        UnitFit.Save();
        Refresh();
    }

    /// <summary>Frees the stage and its picture. Edits that weren't saved are taken back, as when the page is left.</summary>
    public void Drop()
    {
        if (on) UnitFit.Forget();
        if (eye.Lives()) eye.Target = null;
        if (film.Lives()) film.DiscardNow();
        if (stage.Lives()) stage.Discard();
        (film, stage, eye) = (null, null, null);
        ForgetStage();
    }

    /// <summary>Makes a button with a sign in its middle.</summary>
    /// <param name="size">Font size of the sign.</param>
    /// <param name="icon">Whether the sign is a glyph of the icon font.</param>
    /// <param name="corner">The button's point that is placed; x and y count from the same point of the parent, upwards.</param>
    static UiObject SignKey(
        UiObject parent, string sign, int size, bool icon, Action act, Vector2 corner, float x, float y, float w, float h)
    {
        var key = Put(SmallButton(parent, sign, act), corner, x, y, w, h);
        var caption = Caption(key);
        caption.FontSize = size;
        if (icon) caption.Font = Fonts.Icons;
        if (sign != "") SoundForge.CenterInk(caption);
        return key;
    }

    /// <summary>Has a hint shown on the film while the pointer is over a control.</summary>
    void Tip(UiObject control, string tip)
    {
        if (tip != "") control.Add<HoverTip>().Init(tip, ShowFilmTip);
    }
}
