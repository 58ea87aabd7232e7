namespace Tarnwel.Engine;

public sealed class Mouse : InputDevice
{
    internal Mouse(string name) : base(name)
    {
        Left = new("Left", this);
        Right = new("Right", this);
        Middle = new("Middle", this);
        Back = new("Back", this);
        Forward = new("Forward", this);
        Buttons = [Left, Right, Middle, Back, Forward];
    }

    public static Mouse? Current => null;

    /// <summary>Screen pixels from the lower left.</summary>
    public Vector2 Position { get; internal set; }
    public Vector2 Delta { get; internal set; }

    /// <summary>One notch is 1; up and right are positive.</summary>
    public Vector2 Wheel { get; internal set; }

    public ButtonControl Left { get; }
    public ButtonControl Right { get; }
    public ButtonControl Middle { get; }
    public ButtonControl Back { get; }
    public ButtonControl Forward { get; }
    public override IReadOnlyList<ButtonControl> Buttons { get; }

    public static bool CursorVisible { get; set; } = true;

    /// <summary>A picture as the cursor, its hot spot from the top left; null for the plain arrow.</summary>
    public static void SetCursor(Texture? picture, Vector2 hotSpot = default) { }

    public void Queue(Vector2 position, Vector2 wheel = default, bool left = false, bool right = false, bool middle = false) { }
}
