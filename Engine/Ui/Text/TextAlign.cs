namespace Tarnwel.Engine;

/// <summary>Where a text stands in its box. The order counts: TextLayout works out row and column from the number.</summary>
public enum TextAlign
{
    TopLeft, TopCenter, TopRight,
    Left, Center, Right,
    BottomLeft, BottomCenter, BottomRight,
}
