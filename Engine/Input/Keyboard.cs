namespace Tarnwel.Engine;

public sealed class Keyboard : InputDeviceKind<Keyboard>
{
    readonly ButtonControl[] keys;

    internal Keyboard(string name) : base(name)
    {
        keys = [.. Enum.GetValues<Key>().Select(_ => new ButtonControl())];
        buttons = keys[1..];
    }

    public ButtonControl this[Key key] => keys[(int)key];

    /// <summary>True in a frame in which any key was pressed.</summary>
    public bool AnyDown
    {
        get
        {
            foreach (var key in buttons)
                if (key.Down) return true;
            return false;
        }
    }

    // Whether the left or the right one was held in this frame. In a long frame it may have been let go again, together with the key
    // that it was held for.
    public bool Ctrl => WasHeld(Key.LeftCtrl) || WasHeld(Key.RightCtrl);
    public bool Shift => WasHeld(Key.LeftShift) || WasHeld(Key.RightShift);
    public bool Alt => WasHeld(Key.LeftAlt) || WasHeld(Key.RightAlt);
    public bool Meta => WasHeld(Key.LeftMeta) || WasHeld(Key.RightMeta);

    bool WasHeld(Key key) => this[key] is { Held: true } or { Up: true };

    internal void Set(Key key, bool held)
    {
        if (key != Key.None && keys[(int)key].Set(held)) MakeCurrent();
    }

    /// <summary>Sets which keys of a virtual keyboard are held from the next frame on.</summary>
    public void SetState(params ReadOnlySpan<Key> held)
    {
        for (int i = 1; i < keys.Length; i++) Set((Key)i, held.Contains((Key)i));
    }
}
