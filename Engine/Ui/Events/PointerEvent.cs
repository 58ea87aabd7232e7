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
    public Vector2 Delta { get; set; }
    public Vector2 Wheel { get; set; }
    public int Clicks { get; set; }

    public SceneObject? Over { get; set; }

    /// <summary>Who took the press and will get the release.</summary>
    public SceneObject? Pressed { get; set; }
    public SceneObject? Dragged { get; set; }
    public bool Dragging { get; set; }
    public bool MayClick { get; set; }

    /// <summary>Whether a drag waits until the pointer has moved five pixels.</summary>
    public bool UsesThreshold { get; set; } = true;
}
