namespace Tarnwel.Engine;

// Each event goes to one object: the foremost under the pointer, or else its nearest parent that has a component with the event's
// interface; a drag's events all go to the nearest that has any of their four. PointerEvent.Button tells which button it was.

public interface IPointerDown { void OnPointerDown(PointerEvent e); }

/// <summary>
/// Called when the button is released, wherever the pointer is by now, for the object that took the press, or else for the one
/// that may be clicked. If another object is dragged, it is called as soon as that drag begins, and not at the release.
/// </summary>
public interface IPointerUp { void OnPointerUp(PointerEvent e); }

/// <summary>
/// Called when a button is released over the object on which it was pressed, also after that object itself was dragged.
/// </summary>
public interface IClick { void OnClick(PointerEvent e); }

/// <summary>Called at the press, when nobody knows yet whether the pointer will move.</summary>
public interface IMayDrag { void OnMayDrag(PointerEvent e); }

/// <summary>Called when the pointer has moved far enough: see <see cref="PointerEvent.UsesThreshold"/>.</summary>
public interface IBeginDrag { void OnBeginDrag(PointerEvent e); }

/// <summary>Called in each frame of a drag in which the pointer has moved, wherever it is.</summary>
public interface IDrag { void OnDrag(PointerEvent e); }
public interface IEndDrag { void OnEndDrag(PointerEvent e); }
public interface IScroll { void OnScroll(PointerEvent e); }

/// <summary>
/// Enter and exit. Unlike other events they go to all parents too: whatever is inside a child is inside its parents.
/// </summary>
public interface IHover
{
    void OnEnter(PointerEvent e);
    void OnExit(PointerEvent e);
}

/// <summary>Called in each frame in which the pointer has moved over the object, whether a button is held or not.</summary>
public interface IPointerMove { void OnPointerMove(PointerEvent e); }
