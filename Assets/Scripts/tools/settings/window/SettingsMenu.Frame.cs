namespace Tarnwel;

// What happens in every frame. It all goes by real time: the game stands still behind the window.
public sealed partial class SettingsMenu
{
    /// <summary>Shares of the screen that a centred window would take, and its greatest height in units.</summary>
    const float WIN_WIDTH_SHARE = 0.96f, WIN_HEIGHT_SHARE = 0.88f, WIN_MOST_H = 634;

    /// <summary>Pixels of the screen by which the window reaches higher than a centred one.</summary>
    const float WIN_EXTRA_TOP_PX = 30;

    /// <summary>Units below the window.</summary>
    const float WIN_BOTTOM = 12;

    /// <summary>Maximum of <see cref="Bigger"/>.</summary>
    const float MOST_BIGGER = 3;

    /// <summary>Usual size of the screen in the window's units.</summary>
    static readonly Vector2 REFERENCE = new(1280, 720);

    /// <summary>Factor by which the window is larger than usual. Above 1 on phones only.</summary>
    public static float Bigger =>
        App.Android && GameConfig.Loaded ? Math.Clamp(GameConfig.I.mobile.settingsScale, 1, MOST_BIGGER) : 1;

    protected override void OnFrame()
    {
        if (!root.Lives()) return;
        FollowSwitches();
        SavePlace();
        if (IsOpen) RepaintTracks();
        FitWindow();
        FollowLook();
        if (dirty && Time.RealNow - savedAt >= SAVE_GAP) Save();

        if (IsOpen && OnForge) forge.Tick();
        if (IsOpen && OnEffects) effects.Tick();
        if (IsOpen) sounds.Tick();
        else sounds.Background();

        SearchTick();
        PadHeaderTick();
        WatchScroll();
        if (IsOpen)
        {
            ArrangeTick();
            StickScroll();
        }
        PopupTick(Time.RealDelta);
    }

    /// <summary>
    /// Places the window: from a little above the screen's bottom to a little higher than a centred one would reach, or up to the
    /// cheat bar.
    /// </summary>
    void FitWindow()
    {
        var reference = REFERENCE / Bigger;
        if (Vector2.DistanceSquared(canvas.ReferenceSize, reference) >= 1e-10f) canvas.ReferenceSize = reference;
        // A screen less wide than usual shows the whole width, smaller.
        float match = Display.Width * reference.Y < Display.Height * reference.X ? 0 : 1;
        if (canvas.Match != match) canvas.Match = match;

        float scale = Math.Max(root.WorldScale.X, 0.01f);
        var (width, height) = (root.Rect.W, root.Rect.H);
        // Units from the screen's top down to the window's.
        float top = (height - Math.Min(WIN_HEIGHT_SHARE * height, WIN_MOST_H)) / 2 - WIN_EXTRA_TOP_PX / scale;
        top = Math.Max(top, CheatBar.ButtonsBottom + 1);
        var size = new Vector2(WIN_WIDTH_SHARE * width, Maths.Round(height - top - WIN_BOTTOM));
        if (size.X <= 1 || size.Y <= 1) return;
        bool otherWidth = size.X != winRect.Size.X;
        (winRect.Size, winRect.Place) = (size, new(0, Maths.Round((WIN_BOTTOM - top) / 2)));
        // Rows are laid out for the width that the page has when they are built.
        if (otherWidth && IsOpen) Rebuild();
    }

    /// <summary>Shows a painted icon button in another icon or colour.</summary>
    public static void Redraw(Component button, Action<UiObject, Color> icon, Color color)
    {
        if (!button.Lives() || button.Object.Find("icon") is not UiObject slot) return;
        Clear(slot);
        icon(slot, color);
    }

    /// <summary>Removes all children of an object at once, not only at the frame's end.</summary>
    public static void Clear(UiObject parent)
    {
        for (int i = parent.Children.Count - 1; i >= 0; i--)
        {
            var child = parent.Children[i];
            child.SetParent(null, keepWorld: false);
            child.Discard();
        }
    }
}
