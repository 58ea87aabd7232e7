namespace Tarnwel.Engine;

public enum PointerButton { Left, Right, Middle }

/// <summary>
/// One gesture from press to release, or the pointer's way over things. Clearing a gesture's targets cancels what is to come.
/// </summary>
public sealed class PointerEvent
{
    public PointerButton Button { get; set; }

    /// <summary>Screen pixels from the lower left.</summary>
    public Vector2 Position { get; set; }
    public Vector2 PressPosition { get; set; }

    /// <summary>Screen pixels that the pointer has moved since the last frame.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>Notches by which the wheel was turned; up and right are positive. Only set for OnScroll.</summary>
    public Vector2 Wheel { get; set; }

    /// <summary>Number of quick presses in a row on one object: 2 for a double click.</summary>
    public int Clicks { get; set; }

    /// <summary>The foremost element under the pointer; null if there is none.</summary>
    public SceneObject? Over { get; set; }

    /// <summary>Who gets the release: the one that took the press, or else the one that would get the click.</summary>
    public SceneObject? PressTarget { get; set; }

    /// <summary>Who gets the drag if one begins: known from the press on, null if nothing there can be dragged.</summary>
    public SceneObject? DragTarget { get; set; }
    public bool Dragging { get; set; }

    /// <summary>Whether the release may still count as a click.</summary>
    public bool MayClick { get; set; }

    /// <summary>Whether a drag begins only after five pixels. A handler of OnMayDrag may set it to false.</summary>
    public bool UsesThreshold { get; set; } = true;
}
