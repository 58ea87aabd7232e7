namespace Tarnwel;

/// <summary>
/// The icons of the developer tools. Each paints itself into a slot in a colour; an owner who wants another colour empties
/// the slot and paints again.
/// </summary>
public static partial class CheatIcons
{
    /// <summary>An icon that shows a frame of a sheet.</summary>
    [Unbuilt] public static Action<UiObject, Color> Frame(string sheet, int frame) => (_, _) => { };

    /// <summary>
    /// A square button. It is lit while isOn, and looks different again while deep; a family is repainted together, so that
    /// one button goes out as another is lit.
    /// </summary>
    [Unbuilt]
    public static UiObject Button(UiObject parent, Vector2 pos, float size, Action<UiObject, Color> icon, Action toggle,
        Func<bool> isOn, string tip, Action<string> showTip = null, List<Action> family = null, Action twice = null,
        Func<bool> deep = null, Color? tint = null) => null;

    /// <summary>A hidden tip that follows the pointer while it is shown; answers its text.</summary>
    [Unbuilt] public static Label TipLabel(UiObject parent, float width, Font font = null, int size = 16) => null;
}
