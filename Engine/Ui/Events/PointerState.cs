namespace Tarnwel.Engine;

/// <summary>The pointer in this frame: a finger that touches the screen, else the mouse.</summary>
/// <param name="Present">False if there is neither.</param>
/// <param name="DownBits">Buttons pressed in this frame. Bit 0 is the left one or the finger, 1 the right, 2 the middle one.</param>
/// <param name="HeldBits">Buttons that are held, in the same order.</param>
readonly record struct PointerState(bool Present, Vector2 Position, Vector2 Wheel, int DownBits, int HeldBits)
{
    public bool Down(int button) => (DownBits >> button & 1) != 0;
    public bool Held(int button) => (HeldBits >> button & 1) != 0;

    /// <param name="last">Where the pointer was; it stays there while there is none.</param>
    public static PointerState Read(Vector2 last)
    {
        if (Touchscreen.Current?.Primary is { } touch && (touch.Held || touch.Up))
            return new(Present: true, touch.Position, Wheel: default, touch.Down ? 1 : 0, touch.Held ? 1 : 0);
        if (Mouse.Current is not { } mouse) return new(Present: false, last, Wheel: default, DownBits: 0, HeldBits: 0);
        int down = Bits(mouse.Left.Down, mouse.Right.Down, mouse.Middle.Down);
        int held = Bits(mouse.Left.Held, mouse.Right.Held, mouse.Middle.Held);
        return new(Present: true, mouse.Position, mouse.Wheel, down, held);
    }

    static int Bits(bool left, bool right, bool middle) => (left ? 1 : 0) | (right ? 2 : 0) | (middle ? 4 : 0);
}
