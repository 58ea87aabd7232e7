namespace Tarnwel.Engine;

// A component that has one of these gets the event and keeps it from everything above and behind.

public interface IPointerDown { void OnPointerDown(PointerEvent e); }
public interface IPointerUp { void OnPointerUp(PointerEvent e); }
public interface IClick { void OnClick(PointerEvent e); }

/// <summary>Called at the press, when nobody knows yet whether the pointer will move.</summary>
public interface IMayDrag { void OnMayDrag(PointerEvent e); }

public interface IBeginDrag { void OnBeginDrag(PointerEvent e); }
public interface IDrag { void OnDrag(PointerEvent e); }
public interface IEndDrag { void OnEndDrag(PointerEvent e); }
public interface IScroll { void OnScroll(PointerEvent e); }

/// <summary>
/// Enter and exit. Unlike other events they also go to everything above, since what lies below an object counts as inside it.
/// </summary>
public interface IHover
{
    void OnEnter(PointerEvent e);
    void OnExit(PointerEvent e);
}

public interface IPointerMove { void OnPointerMove(PointerEvent e); }
