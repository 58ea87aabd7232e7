namespace Tarnwel.Engine;

/// <summary>What the pointer is inside of: the object under it and all of its parents.</summary>
sealed class Hover
{
    readonly PointerEvent e = new();

    /// <summary>The object under the pointer and its parents, the innermost first.</summary>
    readonly List<SceneObject> inside = [];

    /// <summary>The foremost element under the pointer; null if there is none.</summary>
    public SceneObject? Over { get; private set; }

    public void Move(Vector2 at, Vector2 delta, SceneObject? over)
    {
        (e.Position, e.Delta, e.Over) = (at, delta, over);
        if (over != Over) Change(over);
        if (delta != default) PointerCalls.Give(PointerCalls.Handler<IPointerMove>(over), e, PointerCalls.Move);
    }

    public void Scroll(Vector2 wheel)
    {
        e.Wheel = wheel;
        if (wheel != default) PointerCalls.Give(PointerCalls.Handler<IScroll>(Over), e, PointerCalls.Scroll);
        e.Wheel = default;
    }

    void Change(SceneObject? over)
    {
        Over = over;
        // What the pointer has left is told so from the inside out.
        while (inside.Count > 0 && !IsWithin(over, inside[0]))
        {
            SceneObject left = inside[0];
            inside.RemoveAt(0);
            PointerCalls.Give(left, e, PointerCalls.Exit);
        }
        SceneObject? stays = inside.Count > 0 ? inside[0] : null;
        int entered = 0;
        for (SceneObject? o = over; o != null && o != stays; o = o.Parent) inside.Insert(entered++, o);
        for (int i = 0; i < entered && i < inside.Count; i++) PointerCalls.Give(inside[i], e, PointerCalls.Enter);
    }

    static bool IsWithin(SceneObject? o, SceneObject above)
    {
        for (; o != null; o = o.Parent)
            if (o == above) return true;
        return false;
    }
}
