namespace Tarnwel.Engine;

public enum TouchPhase { Began, Moved, Ended }

/// <summary>
/// What one finger does. The screen has a fixed list of these; a free one takes the next finger that comes down.
/// </summary>
public sealed class Touch
{
    // What the screen has reported. The game sees it by the properties below, from the next frame on.
    bool held, wentDown, wentUp;
    int finger;
    Vector2 place, downAt;

    /// <summary>Number of the finger until the frame in which it is lifted, that one included; 0 if there is none.</summary>
    public int Finger { get; private set; }
    public bool Held { get; private set; }
    public bool Down { get; private set; }
    public bool Up { get; private set; }

    /// <summary>
    /// Screen pixels from the lower left. In the frame of Down it is where the finger came down, even if it has moved on since, and
    /// it stays where the finger was lifted.
    /// </summary>
    public Vector2 Position { get; private set; }

    internal bool Holds(int number) => held && finger == number;
    internal bool Free => !held;

    internal void Set(int number, bool pressed, Vector2 position)
    {
        (finger, place) = (number, position);
        if (pressed && !held) (wentDown, downAt) = (true, position);
        if (!pressed && held) wentUp = true;
        held = pressed;
    }

    internal void LetGo() => Set(finger, pressed: false, place);

    internal void BeginFrame()
    {
        // A finger that came and went since the last frame is held for this one, and lifted in the next.
        bool tapped = wentDown && !held;
        (Held, Down, Up, Position) = (held || tapped, wentDown, wentUp && !tapped, wentDown ? downAt : place);
        Finger = Held || Up ? finger : 0;
        (wentDown, wentUp) = (false, tapped);
    }
}

public sealed class Touchscreen : InputDeviceKind<Touchscreen>
{
    const int FINGERS = 10;

    readonly Touch[] touches = new Touch[FINGERS];

    internal Touchscreen(string name) : base(name)
    {
        for (int i = 0; i < FINGERS; i++) touches[i] = new();
    }

    public IReadOnlyList<Touch> Touches => touches;

    /// <summary>
    /// The first of the list: usually the only finger. Once that is lifted, the next one to come takes its place, not one that is
    /// held already.
    /// </summary>
    public Touch Primary => touches[0];

    /// <summary>Reports what a finger does, from the next frame on. Fingers are told apart by numbers above 0.</summary>
    public void SetTouch(int finger, TouchPhase phase, Vector2 position)
    {
        var touch = Array.Find(touches, t => t.Holds(finger));
        if (phase == TouchPhase.Began) touch ??= Array.Find(touches, t => t.Free);
        if (touch is null) return;
        touch.Set(finger, phase != TouchPhase.Ended, position);
        MakeCurrent();
    }

    internal override void BeginFrame()
    {
        foreach (var touch in touches) touch.BeginFrame();
    }

    internal override void LetGo()
    {
        foreach (var touch in touches) touch.LetGo();
    }
}
