namespace Tarnwel;

// The colours of sliders and scrollbars are values that this very window edits, so what stands on the screen follows them.
public sealed partial class SettingsMenu
{
    // Sliders of the page. When a page is built again, its old ones are destroyed but stay in these lists: check Lives().
    readonly List<UiSkin> trackSkins = [];
    readonly List<(HoverTint Tint, Image Art)> glows = [];
    readonly List<(Slider S, Func<bool> Changed)> knobMarks = [];
    UiSkin railSkin, thumbSkin;

    // The colours that were painted last.
    (float, float)? paintedKnob, paintedBar;
    (float, float, float)? paintedTrack;

    /// <param name="changed">Whether the slider's value isn't the usual one; its knob then has another colour.</param>
    public static void PaintKnob(Slider s, bool changed)
    {
        if (!s.Lives() || !s.Handle.Lives()) return;
        var game = GameConfig.I.game;
        var color = changed && game.knobChanged > 0.5f ? ColorField.ToColor(game.knobChangedColor) : TEXT;
        if (s.Handle.Get<UiSkin>() is { } skin) skin.Paint(color);
        else if (s.TintedGraphic.Lives()) s.TintedGraphic.Color = color;
    }

    /// <summary>
    /// Paints the knob, and again whenever the colours of knobs change. When the slider's value changes, its owner calls
    /// PaintKnob.
    /// </summary>
    public void MarkKnob(Slider s, Func<bool> changed)
    {
        Keep(knobMarks, (S: s, Changed: changed), static mark => !mark.S.Lives());
        PaintKnob(s, changed());
    }

    /// <summary>
    /// Repaints sliders and scrollbars when their colours have changed. Is called in every frame of the open window.
    /// </summary>
    void RepaintTracks()
    {
        var game = GameConfig.I.game;
        if (Differs(ref paintedKnob, (game.knobChanged, game.knobChangedColor))) RepaintKnobs();
        if (Differs(ref paintedBar, (game.scrollThumbColor, game.scrollRailColor))) RepaintBar();
        if (Differs(ref paintedTrack, (game.trackColor, game.glowColor, game.glowStrength))) RepaintTracksAndGlows();
    }

    /// <summary>Adds to a list. Before the list grows, entries of pages that no longer exist are removed.</summary>
    static void Keep<T>(List<T> list, T one, Predicate<T> gone)
    {
        if (list.Count == list.Capacity) list.RemoveAll(gone);
        list.Add(one);
    }

    static bool Differs<T>(ref T? painted, T now) where T : struct, IEquatable<T>
    {
        if (painted is { } known && known.Equals(now)) return false;
        painted = now;
        return true;
    }

    void RepaintKnobs()
    {
        foreach (var (slider, changed) in knobMarks)
            if (slider.Lives()) PaintKnob(slider, changed());
    }

    void RepaintBar()
    {
        if (railSkin.Lives()) railSkin.Paint(RAIL);
        if (thumbSkin.Lives()) thumbSkin.Paint(THUMB);
    }

    void RepaintTracksAndGlows()
    {
        foreach (var skin in trackSkins)
            if (skin.Lives()) skin.Paint(TRACK);
        foreach (var (tint, art) in glows)
            if (tint.Lives()) tint.Init([art], CLEAR, HOVER_TINT);
    }
}
