namespace Tarnwel;

/// <summary>Shows the dark plate of an entry in a list only while the pointer is over the entry.</summary>
public sealed class HoverPlate : Component, IHover
{
    static readonly Color LIT = new(25 / 255f, 31 / 255f, 34 / 255f);

    Image plate;

    public void Init(Image p)
    {
        plate = p;
        Paint(SettingsMenu.CLEAR);
    }

    /// <summary>Returns a white square with round corners that can be stretched.</summary>
    public static Sprite Rounded() => SettingsMenu.RoundFill;

    public void OnEnter(PointerEvent e) => Paint(LIT);
    public void OnExit(PointerEvent e) => Paint(SettingsMenu.CLEAR);
    protected override void OnHide() => Paint(SettingsMenu.CLEAR);

    void Paint(Color color)
    {
        if (plate.Lives()) plate.Color = color;
    }
}
