namespace Tarnwel;

/// <summary>The widgets that all developer tools are made of.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>Stretches a thing between two anchors, the offsets measured from them.</summary>
    [Unbuilt]
    public static void Fill(UiObject c, Vector2 anchorMin, Vector2 anchorMax, Vector2 offsetMin, Vector2 offsetMax) { }
    [Unbuilt]
    public static void Fill(Component c, Vector2 anchorMin, Vector2 anchorMax, Vector2 offsetMin, Vector2 offsetMax) { }

    /// <summary>Pins a thing to one anchor point.</summary>
    [Unbuilt] public static void At(UiObject c, Vector2 anchor, Vector2 pivot, Vector2 pos, Vector2 size) { }
    [Unbuilt] public static void At(Component c, Vector2 anchor, Vector2 pivot, Vector2 pos, Vector2 size) { }

    /// <summary>A rectangle of one colour; clicks fall through it when it is fully clear.</summary>
    [Unbuilt] public static UiObject Panel(UiObject parent, string name, Color color) => null;

    /// <summary>A text in the interface font.</summary>
    [Unbuilt]
    public static Label PlainText(UiObject parent, string text, int size, Color color, TextAlign anchor, bool bold = false) =>
        null;
    public static Label Label(UiObject parent, string text, int size, Color color, TextAlign anchor, bool bold = false) =>
        PlainText(parent, text, size, color, anchor, bold);

    /// <summary>A text in the small pixel font, or in the menu's.</summary>
    [Unbuilt]
    public static Label Pixel(UiObject parent, string text, int size, Color color, TextAlign anchor, bool title = false) => null;

    /// <summary>Moves a text so that its capitals stand in the middle of its rectangle.</summary>
    [Unbuilt] public static void CenterCaps(Label text) { }

    [Unbuilt] public static UiObject PlainButton(UiObject parent, string text, Action onClick) => null;
    public static UiObject SmallButton(UiObject parent, string text, Action onClick) => PlainButton(parent, text, onClick);

    [Unbuilt] public static TextField TextInput(UiObject parent, string text, int size) => null;
    [Unbuilt] public static TextField NumberInput(UiObject parent, string text, int size) => null;
    [Unbuilt] public static TextField DecimalInput(UiObject parent, string text, int size) => null;

    /// <summary>Makes the interface answer the pointer, and lets a click elsewhere drop the focus.</summary>
    [Unbuilt] public static void EnsureEventSystem() { }
}
