namespace Tarnwel;

/// <summary>Tells where in its rectangle the pointer is held, from 0 to 1 each way.</summary>
public sealed partial class ColorPad : Component
{
    public Action<Vector2> Moved;
    public Action Released;
}
