namespace Tarnwel;

// Sliders and the scrollbar, in the pixel look of all tools.
public sealed partial class SettingsMenu
{
    /// <summary>
    /// Heights in pixels. TRACK_H: a slider's knob, not its track. KNOB_H: the strip around the knob that takes the mouse.
    /// </summary>
    const float TRACK_H = 16, KNOB_H = 32;

    /// <summary>Makes a slider; the caller places it.</summary>
    /// <param name="tall">Height of the knob, and of the strip that takes the mouse, as a multiple of the usual ones.</param>
    public Slider MakeSlider(UiObject parent, float min, float max, float value, float tall = 1)
    {
        const float HALF_BAR = 2, KNOB_W = 10;
        Vector2 left = new(0, 0.5f), right = new(1, 0.5f);
        var box = new UiObject("slider", parent);

        var hit = Panel(box, "hit", CLEAR);
        Fill(hit, left, right, new(0, -KNOB_H / 2 * tall), new(0, KNOB_H / 2 * tall));
        var strip = hit.Get<Image>();
        strip.CatchesPointer = true;

        var track = Panel(box, "bg", TRACK);
        Fill(track, left, right, new(0, -HALF_BAR), new(0, HALF_BAR));
        Keep(trackSkins, UiSkin.Dress(track, UiSkin.Shape.Track, TRACK), static skin => !skin.Lives());

        var fillArea = new UiObject("fillArea", box);
        Fill(fillArea, left, right, new(0, -HALF_BAR), new(0, HALF_BAR));
        var fill = Panel(fillArea, "fill", ACCENT);
        fill.Stretch();
        UiSkin.Dress(fill, UiSkin.Shape.Fill, ACCENT);

        var knobArea = new UiObject("handleArea", box);
        Fill(knobArea, Vector2.Zero, Vector2.One, new(KNOB_W / 2, 0), new(-KNOB_W / 2, 0));
        var knob = Panel(knobArea, "handle", TEXT);
        At(knob, left, MIDDLE, Vector2.Zero, new(KNOB_W, TRACK_H * tall));
        UiSkin.Dress(knob, UiSkin.Shape.Knob, TEXT);

        var glow = box.Add<HoverTint>();
        glow.Init([strip], CLEAR, HOVER_TINT);
        Keep(glows, (Tint: glow, Art: strip), static glow => !glow.Tint.Lives());

        var revert = box.Add<SliderRevert>();
        var slider = revert.Slider = box.Add<Slider>();
        (slider.Min, slider.Max) = (min, max);
        (slider.Fill, slider.Handle, slider.TintedGraphic) = (fill, knob, knob.Get<Image>());
        slider.SetSilently(value);
        return slider;
    }

    /// <summary>Makes a slider of whole numbers for windows over the game; the caller places it.</summary>
    public static Slider PlainSlider(UiObject parent, float min, float max, float value)
    {
        const float HALF_BAR = 2, HALF_KNOB = 5;
        Vector2 left = new(0, 0.5f), right = new(1, 0.5f);
        var box = new UiObject("slider", parent);
        Fill(Panel(box, "bg", LINE), left, right, new(0, -HALF_BAR), new(0, HALF_BAR));
        var fillArea = new UiObject("fillArea", box);
        Fill(fillArea, left, right, new(0, -HALF_BAR), new(0, HALF_BAR));
        var fill = Panel(fillArea, "fill", ACCENT);
        fill.Stretch();
        var handleArea = new UiObject("handleArea", box);
        Fill(handleArea, Vector2.Zero, Vector2.One, new(HALF_KNOB, 0), new(-HALF_KNOB, 0));
        var handle = Panel(handleArea, "handle", TEXT);
        At(handle, left, MIDDLE, Vector2.Zero, new(2 * HALF_KNOB, 18));

        var slider = box.Add<Slider>();
        (slider.Min, slider.Max, slider.WholeNumbers) = (min, max, true);
        (slider.Fill, slider.Handle, slider.TintedGraphic) = (fill, handle, handle.Get<Image>());
        slider.SetSilently(value);
        return slider;
    }

    /// <summary>Makes the page's scrollbar, which is repainted when its colours change.</summary>
    Scrollbar MakeScrollbar(UiObject parent)
    {
        var bar = ScrollRail(parent, new(-30, 16), new(-20, -62));
        (railSkin, thumbSkin) = (bar.Object.Get<UiSkin>(), bar.Handle.Get<UiSkin>());
        return bar;
    }

    /// <summary>Makes a scrollbar along the parent's right side. low and high are measured from the parent's two right corners.</summary>
    public static Scrollbar ScrollRail(UiObject parent, Vector2 low, Vector2 high)
    {
        var rail = Panel(parent, "scrollbar", RAIL);
        Fill(rail, new(1, 0), Vector2.One, low, high);
        UiSkin.Dress(rail, UiSkin.Shape.Rail, RAIL);
        var area = new UiObject("area", rail);
        area.Stretch();
        var thumb = Panel(area, "handle", THUMB);
        thumb.Stretch();
        UiSkin.Dress(thumb, UiSkin.Shape.Thumb, THUMB);
        var bar = rail.Add<Scrollbar>();
        (bar.Handle, bar.TintedGraphic) = (thumb, thumb.Get<Image>());
        return bar;
    }

    /// <summary>Sets how far below the top of the page the rows and their scrollbar begin.</summary>
    void SetListTop(float top)
    {
        if (!scroll.Lives()) return;
        LowerTop(scroll.Viewport, top);
        LowerTop(scroll.Bar.Alive()?.Box, top);
    }

    static void LowerTop(UiObject box, float top)
    {
        if (box.Lives()) box.OffsetMax = box.OffsetMax with { Y = -top };
    }

    /// <summary>Sets what a left double click on a slider does.</summary>
    public static void ResetOnDoubleClick(Slider s, Action reset)
    {
        if (s.Lives()) s.Object.GetOrAdd<DoubleClickReset>().Reset = reset;
    }
}
