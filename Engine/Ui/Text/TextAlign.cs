namespace Tarnwel.Engine;

public enum TextAlign
{
    TopLeft, TopCenter, TopRight,
    Left, Center, Right,
    BottomLeft, BottomCenter, BottomRight,
}
