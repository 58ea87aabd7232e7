namespace Tarnwel.Engine;

/// <summary>Brings the pointer to the interface. Made by the game's scene.</summary>
[RunOrder(-1000)]
public sealed class UiEvents : Component
{
    public static UiEvents? Current => null;

    /// <summary>The element that the keyboard speaks to.</summary>
    public static SceneObject? Selected { get; set; }
    public static bool Typing => false;

    /// <summary>Once a frame, as a callback like any other: the clocks that stand before it run first, and a frame without scripts has no clicks.</summary>
    protected internal override void OnFrame() => Frame();
    internal static void Frame() { }

    public static bool PointerOverUi => false;

    /// <summary>All that lies under a point of the screen, front to back.</summary>
    public static void Hits(Vector2 screen, List<Graphic> hits) { }

    /// <summary>Gives an event to the nearest handler at or above an object; answers who took it.</summary>
    public static SceneObject? Send<T>(SceneObject target, PointerEvent e, Action<T, PointerEvent> call, bool above = true) where T : class => null;
}
