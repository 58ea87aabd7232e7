namespace Tarnwel.Engine;

/// <summary>Turns what the pointer does into events of the interface, while the scene has this component.</summary>
[RunOrder(-1000)]
public sealed class UiEvents : Component
{
    static readonly Hover hover = new();
    static readonly Gesture[] gestures = [new(PointerButton.Left), new(PointerButton.Right), new(PointerButton.Middle)];
    static readonly List<Graphic> found = [];

    /// <summary>Where the pointer was in the last frame.</summary>
    static Vector2 last;

    public static UiEvents? Current { get; private set; }

    /// <summary>The Selectable pressed or focused last; null once it is deselected. A text field gets what is typed.</summary>
    public static SceneObject? Selected
    {
        get => field.Alive();
        set
        {
            SceneObject? old = field;
            if (old == value) return;
            field = value;
            if (old.Lives()) old.Get<Selectable>()?.SelectionChanged(selected: false);
            if (field == value && value.Lives()) value.Get<Selectable>()?.SelectionChanged(selected: true);
        }
    }

    /// <summary>True while a text field gets what is typed.</summary>
    public static bool Typing => Selected?.Get<TextField>() is { Focused: true };

    /// <summary>The foremost element under the pointer; null if there is none.</summary>
    public static SceneObject? Over => hover.Over.Alive();

    /// <summary>True if an element or a tool's window (see <see cref="Overlay"/>) lies under the pointer.</summary>
    public static bool PointerOverUi => Over != null || Overlay.HasPointer;

    /// <summary>Collects the graphics that catch the pointer at a point of the screen, front to back.</summary>
    public static void CollectHits(Vector2 screen, List<Graphic> hits)
    {
        hits.Clear();
        Collect(screen, hits, onlyFirst: false);
    }

    /// <summary>Gives an event to the nearest handler at or above an object; returns who took it, or null.</summary>
    public static SceneObject? Send<T>(SceneObject target, PointerEvent e, Action<T, PointerEvent> call) where T : class
    {
        SceneObject? taker = PointerCalls.Handler<T>(target.Alive());
        return PointerCalls.Give(taker, e, call) ? taker : null;
    }

    /// <summary>
    /// Handles the pointer. This is an ordinary frame callback, so that the game's clocks, which are called earlier, have moved
    /// already, and a frame without scripts has no clicks.
    /// </summary>
    protected internal override void OnFrame()
    {
        if (Current == this) Frame();
    }

    static void Frame()
    {
        TintFades.Frame();
        PointerState now = PointerState.Read(last);
        SceneObject? over = now.Present ? Topmost(now.Position) : null;
        hover.Move(now.Position, now.Position - last, over);
        for (int i = 0; i < gestures.Length; i++) Run(gestures[i], now, i, over);
        if (now.Wheel != default) hover.Scroll(now.Wheel);
        last = now.Position;
        if (Selected?.Get<TextField>() is { Focused: true } field) field.Type();
    }

    static void Run(Gesture gesture, in PointerState now, int button, SceneObject? over)
    {
        if (!gesture.Starts(now.Down(button), now.Held(button))) gesture.Move(now.Position, now.Position - last, over);
        else if (!gesture.Running) gesture.Press(now.Position, over);
        else
        {
            // The button was released and pressed again within one long frame. The first click may have changed what lies here.
            gesture.ReleaseThere();
            gesture.Press(now.Position, Topmost(now.Position));
        }
        if (gesture.Running && !now.Held(button)) gesture.Release(now.Position, over);
    }

    static SceneObject? Topmost(Vector2 screen)
    {
        found.Clear();
        Collect(screen, found, onlyFirst: true);
        SceneObject? top = found.Count > 0 ? found[0].Object : null;
        found.Clear();
        return top;
    }

    static void Collect(Vector2 screen, List<Graphic> hits, bool onlyFirst)
    {
        List<Canvas> canvases = Canvas.Sorted;
        for (int i = canvases.Count - 1; i >= 0; i--)
        {
            if (!canvases[i].CatchesPointer || !canvases[i].Visible) continue;
            canvases[i].Plan.CollectHits(screen, hits, onlyFirst);
            if (onlyFirst && hits.Count > 0) return;
        }
    }

    /// <summary>A text field gives up the keyboard when something else is pressed; other selections stay.</summary>
    internal static void PressedOn(SceneObject? over)
    {
        if (Selected is not { } selected || selected.Get<TextField>() is null) return;
        for (SceneObject? o = over; o != null; o = o.Parent)
            if (o == selected) return;
        Selected = null;
    }

    protected internal override void OnWake() => Current = this;

    protected internal override void OnGone()
    {
        if (Current == this) Current = null;
    }
}
