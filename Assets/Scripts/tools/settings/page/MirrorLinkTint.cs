namespace Tarnwel;

/// <summary>
/// Colours the link from a value's row to its row on another page: the icon and the text together, whichever the pointer is on.
/// </summary>
public sealed class MirrorLinkTint : Component, IHover, IPointerDown, IPointerUp
{
    static readonly Color PRESSED = new(SettingsMenu.ACCENT.R * 0.6f, SettingsMenu.ACCENT.G * 0.6f, SettingsMenu.ACCENT.B * 0.6f);

    public Graphic[] Parts = [];
    bool over;

    public void OnEnter(PointerEvent e) => Show(over = true);
    public void OnExit(PointerEvent e) => Show(over = false);
    public void OnPointerDown(PointerEvent e) => Paint(PRESSED);
    public void OnPointerUp(PointerEvent e) => Show(over);

    void Show(bool lit) => Paint(lit ? Color.White : SettingsMenu.ACCENT);

    void Paint(Color color)
    {
        foreach (var part in Parts)
            if (part.Lives()) part.Color = color;
    }
}
