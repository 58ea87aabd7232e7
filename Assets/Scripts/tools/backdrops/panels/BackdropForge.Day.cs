using static Tarnwel.ForgeUi;

namespace Tarnwel;

// A strip with a day and its night. Its knob is the world's clock.
public sealed partial class BackdropForge
{
    /// <summary>Key under which the panel's place is stored once it has been dragged.</summary>
    const string POS_DAY = "backdropforge.day";

    /// <summary>
    /// DAY_MARGIN: space on the panel's left and right together. DAY_H: its height. STRIP_INSET: margin around the strip in it.
    /// </summary>
    const float DAY_MARGIN = 36, DAY_H = 34, STRIP_INSET = 6;

    /// <summary>Place of the sun and the moon in the day's and in the night's upper left corner, and their size.</summary>
    const float SIGN_X = 12, SIGN_Y = -11;
    const int SIGN_SIZE = 13;

    /// <summary>Greatest share of the strip that can be chosen, just before the next day begins.</summary>
    const float STRIP_END = 0.9995f;

    /// <summary>Notches of the wheel for the whole strip.</summary>
    const float STRIP_NOTCHES = 96;

    /// <summary>Share of the strip by which something must change to be painted again.</summary>
    const float SEEN_CHANGE = 0.0005f;

    /// <summary>Width of the strip's picture in its own pixels.</summary>
    const int SKY_TEXELS = 512;

    UiObject day;
    RawImage strip;
    Texture dayTexture;
    Image knob;
    Label moon;

    /// <summary>Shares of the strip's width: the knob's place, and how much of it is day; −1 before they are painted.</summary>
    float stripAt = -1, shareShown = -1;

    /// <summary>Place of the panel until it is dragged: at the screen's lower edge.</summary>
    static Vector2 DayHome => new(DAY_MARGIN / 2, -(ScreenSize.Y - DAY_H - 8));

    void BuildDay()
    {
        day = Glass(root, "day", new(ScreenSize.X - DAY_MARGIN, DAY_H), r: 10);
        Draggable(day, POS_DAY, DayHome);
        KeepOnScreen(day);
        strip = new UiObject("strip", day).Add<RawImage>();
        (strip.Box.AnchorMin, strip.Box.AnchorMax, strip.Box.Pivot) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        (strip.Box.OffsetMin, strip.Box.OffsetMax) = (new(STRIP_INSET), new(-STRIP_INSET));
        strip.Object.Add<StripPointer>().Owner = this;
        GlyphAt(strip.Box, G_SUN, SIGN_X, SIGN_Y, SIGN_SIZE, new(0.24f, 0.16f, 0.04f, 0.9f));
        moon = GlyphAt(strip.Box, G_MOON, SIGN_X, SIGN_Y, SIGN_SIZE, new(0.78f, 0.82f, 1, 0.9f));
        knob = Rounded(strip.Box, "knob", 2, AMBER);
        knob.Object.Add<Outline>().Color = Color.Black.WithAlpha(0.8f);
        PaintStrip();
    }

    static float DayShare
    {
        get
        {
            var world = GameConfig.I.world;
            return world.dayLength / Math.Max(world.dayLength + world.nightLength, 1);
        }
    }

    /// <summary>Turns the sky's phase, which runs from 0 to 1 by day and on to 2 by night, into a share of the strip.</summary>
    public static float PhaseToStrip(float p) => p < 1 ? DayShare * p : DayShare + (p - 1) * (1 - DayShare);

    public static float StripToPhase(float f) =>
        f < DayShare ? f / Math.Max(DayShare, 0.001f) : (f - DayShare) / Math.Max(1 - DayShare, 0.001f) + 1;

    /// <summary>Moves the knob to the time, and paints the strip again if the day's share of it has changed.</summary>
    void PaintStrip()
    {
        float share = DayShare, at = PhaseToStrip(w.SkyPhase);
        if (Math.Abs(share - shareShown) > SEEN_CHANGE)
        {
            shareShown = share;
            dayTexture.Discard();
            strip.Texture = dayTexture = DayTexture(share);
            PlaceMoon();
            stripAt = -1;
        }
        if (Math.Abs(at - stripAt) < SEEN_CHANGE) return;
        stripAt = at;
        SettingsMenu.At(knob, new(at, 0.5f), new(0.5f), Vector2.Zero, new(4, 30));
    }

    void PlaceMoon() => moon.Box.Place = new((day.Size.X - 2 * STRIP_INSET) * DayShare + SIGN_X, SIGN_Y);

    /// <summary>
    /// Paints the strip: orange at dawn and dusk, blue at noon, and darkest at midnight. share: how much of it is day.
    /// </summary>
    static Texture DayTexture(float share) => Texture.Painted("day", SKY_TEXELS, 1, (x, _) =>
    {
        float at = x / (SKY_TEXELS - 1f);
        if (at < share)
        {
            float noon = Bell(at, share, 2.2f);
            return new Color(0.95f - 0.4f * noon, 0.62f + 0.16f * noon, 0.38f + 0.57f * noon, 0.92f);
        }
        float deep = Bell(at - share, 1 - share, 2);
        return new Color(0.1f - 0.06f * deep, 0.12f - 0.07f * deep, 0.28f - 0.14f * deep, 0.92f);
    }, Filtering.Smooth);

    /// <summary>Rises from 0 at both ends of a span to 1 in its middle; the steeper, the wider the top.</summary>
    static float Bell(float at, float span, float steepness)
    {
        float share = at / Math.Max(span, 0.001f);
        return Ease.Smooth(Math.Min(share, 1 - share) * 2 * steepness);
    }

    /// <summary>Moves the clock by a notch of the wheel, forward if dir is 1. After the strip's end its beginning follows.</summary>
    void StripWheel(int dir) => SetClock(Maths.Repeat(PhaseToStrip(w.SkyPhase) + dir / STRIP_NOTCHES, 1));

    /// <summary>Sets the clock to the time that the strip has at a point of the screen.</summary>
    void StripAt(Vector2 screen)
    {
        if (!strip.Box.TryLocal(screen, out Vector2 at)) return;
        SetClock(Maths.Clamp01(at.X / Math.Max(strip.Box.Rect.W, 1) + strip.Box.Pivot.X));
    }

    /// <param name="share">The time, as a share of the strip's width.</param>
    void SetClock(float share)
    {
        w.SkyClock(StripToPhase(Math.Min(share, STRIP_END)));
        PaintStrip();
    }

    void TogglePause()
    {
        Halt.Paused = !Halt.Paused;
        FlashTip(Halt.Paused ? "Пауза" : "Play");
    }

    public sealed class StripPointer : Component, IPointerDown, IDrag, IScroll
    {
        public BackdropForge Owner;

        public void OnPointerDown(PointerEvent e)
        {
            if (e.Button == PointerButton.Right) Owner.TogglePause();
            else OnDrag(e);
        }

        public void OnDrag(PointerEvent e)
        {
            if (e.Button == PointerButton.Left) Owner.StripAt(e.Position);
        }

        public void OnScroll(PointerEvent e) => Owner.StripWheel(Math.Sign(e.Wheel.Y));
    }
}
