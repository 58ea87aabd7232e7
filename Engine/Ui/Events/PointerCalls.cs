namespace Tarnwel.Engine;

/// <summary>Finds who handles a kind of event, and hands it over.</summary>
static class PointerCalls
{
    public static readonly Action<IPointerDown, PointerEvent> Down = (h, e) => h.OnPointerDown(e);
    public static readonly Action<IPointerUp, PointerEvent> Up = (h, e) => h.OnPointerUp(e);
    public static readonly Action<IClick, PointerEvent> Click = (h, e) => h.OnClick(e);
    public static readonly Action<IMayDrag, PointerEvent> MayDrag = (h, e) => h.OnMayDrag(e);
    public static readonly Action<IBeginDrag, PointerEvent> BeginDrag = (h, e) => h.OnBeginDrag(e);
    public static readonly Action<IDrag, PointerEvent> Drag = (h, e) => h.OnDrag(e);
    public static readonly Action<IEndDrag, PointerEvent> EndDrag = (h, e) => h.OnEndDrag(e);
    public static readonly Action<IScroll, PointerEvent> Scroll = (h, e) => h.OnScroll(e);
    public static readonly Action<IPointerMove, PointerEvent> Move = (h, e) => h.OnPointerMove(e);
    public static readonly Action<IHover, PointerEvent> Enter = (h, e) => h.OnEnter(e);
    public static readonly Action<IHover, PointerEvent> Exit = (h, e) => h.OnExit(e);

    /// <summary>The nearest object from here up that handles a kind.</summary>
    public static SceneObject? Handler<T>(SceneObject? from) where T : class
    {
        for (SceneObject? o = from; o != null; o = o.Parent)
            if (Handles<T>(o)) return o;
        return null;
    }

    /// <summary>All drag events go to one object: the nearest that handles any of them.</summary>
    public static SceneObject? DragHandler(SceneObject? from)
    {
        for (SceneObject? o = from; o != null; o = o.Parent)
            if (Handles<IDrag>(o) || Handles<IBeginDrag>(o) || Handles<IEndDrag>(o) || Handles<IMayDrag>(o)) return o;
        return null;
    }

    /// <summary>
    /// Gives an event to every handler on the object itself; returns whether there was one. If one fails, that is logged, and the
    /// others still get the event.
    /// </summary>
    public static bool Give<T>(SceneObject? to, PointerEvent e, Action<T, PointerEvent> call) where T : class
    {
        if (!to.Lives()) return false;
        bool taken = false;
        for (int i = 0; i < to.components.Count; i++)
        {
            if (to.components[i] is not T handler || !to.components[i].Enabled) continue;
            taken = true;
            try
            {
                call(handler, e);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
        return taken;
    }

    static bool Handles<T>(SceneObject o) where T : class
    {
        foreach (Component c in o.components)
            if (c is T && c.Enabled) return true;
        return false;
    }
}
