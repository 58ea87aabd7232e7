namespace Tarnwel;

/// <summary>Gives a button, a switch, a row or a card of the music board its clicks, and its look under the pointer.</summary>
public sealed class RowFeel : Component, IHover, IPointerDown, IPointerUp, IClick
{
    /// <summary>Seconds in which the flash of a click fades.</summary>
    const float FADE = 0.35f;

    Image image;
    Color rest;
    Action click;

    /// <summary>Whether this component colours the body.</summary>
    bool self;

    public bool Over { get; private set; }

    /// <summary>True from a press of the left button on the body until it is let go or the pointer leaves.</summary>
    public bool Down { get; private set; }

    /// <summary>Strength of the flash after a click, which fades from 1 to 0.</summary>
    public float Flash { get; private set; }

    /// <summary>Called on a right click.</summary>
    public Action Right;

    /// <param name="paintSelf">Whether this component colours the body; otherwise its owner does.</param>
    public void Init(Image body, Action onClick, bool paintSelf) =>
        (image, rest, click, self) = (body, body.Color, onClick, paintSelf);

    public void OnEnter(PointerEvent e) => Over = true;
    public void OnExit(PointerEvent e) => Over = Down = false;
    public void OnPointerDown(PointerEvent e) => Down |= e.Button == PointerButton.Left;
    public void OnPointerUp(PointerEvent e) => Down = false;

    public void OnClick(PointerEvent e)
    {
        var act = e.Button == PointerButton.Left ? click : e.Button == PointerButton.Right ? Right : null;
        if (act == null) return;
        Flash = 1;
        act();
    }

    protected override void OnFrame()
    {
        Flash = Math.Max(0, Flash - Time.RealDelta / FADE);
        if (self && image.Lives()) image.Color = Over_(rest);
    }

    /// <summary>
    /// Returns the body's colour for the moment, given the one that it has at rest. Press and flash lie over that. The hover tone
    /// lies over it on a button, but under it on a row or card, whose tint must remain visible.
    /// </summary>
    public Color Over_(Color still)
    {
        var color = still;
        if (Over) color = self ? Blend(still, MusicBoard.HOVER) : Blend(MusicBoard.ROW_HOVER, still);
        float press = Math.Max(Down ? 1 : 0, Flash);
        return press > 0 ? Blend(color, MusicBoard.PRESS.WithAlpha(MusicBoard.PRESS.A * press)) : color;
    }

    /// <summary>Returns what one colour looks like on top of another.</summary>
    public static Color Blend(Color under, Color top)
    {
        float below = under.A * (1 - top.A), all = top.A + below;
        if (all < 0.001f) return MusicBoard.CLEAR;
        return Color.Lerp(under with { A = 1 }, top with { A = 1 }, top.A / all).WithAlpha(all);
    }
}
