namespace Tarnwel;

public sealed partial class UiSkin
{
    /// <summary>A rectangle of a shape.</summary>
    /// <param name="From">Anchor of its lower left corner, as a share of the shape; "To" is that of the upper right one.</param>
    /// <param name="Low">Offset of the lower left corner from its anchor; "High" is that of the upper right one.</param>
    /// <param name="Tone">How much lighter than the shape's colour it is, up to 1 for white; down to −1 for black.</param>
    readonly record struct Piece(Shape Shape, string Name, Vector2 From, Vector2 To, Vector2 Low, Vector2 High, float Tone);

    static readonly Piece[] PIECES =
    [
        new(Shape.Track, "cap",   new(0, 0), new(1, 1), new(1, -1), new(-1, 1),  0),

        new(Shape.Fill,  "cap",   new(0, 0), new(1, 1), new(1, -1), new(-1, 1),  0),
        new(Shape.Fill,  "lit",   new(0, 1), new(1, 1), new(1, 0),  new(-1, 1),  0.45f),

        new(Shape.Knob,  "core",  new(0, 0), new(1, 1), new(1, 1),  new(-1, -1), 0),
        new(Shape.Knob,  "tall",  new(0, 0), new(1, 1), new(2, 0),  new(-2, 0),  0),
        new(Shape.Knob,  "wide",  new(0, 0), new(1, 1), new(0, 2),  new(0, -2),  0),
        new(Shape.Knob,  "lit",   new(0, 0), new(0, 1), new(2, 1),  new(3, -1),  0.5f),
        new(Shape.Knob,  "shade", new(1, 0), new(1, 1), new(-3, 1), new(-2, -1), -0.4f),

        new(Shape.Rail,  "tall",  new(0, 0), new(1, 1), new(1, 0),  new(-1, 0),  0),
        new(Shape.Rail,  "wide",  new(0, 0), new(1, 1), new(0, 1),  new(0, -1),  0),

        new(Shape.Thumb, "tall",  new(0, 0), new(1, 1), new(1, 0),  new(-1, 0),  0),
        new(Shape.Thumb, "wide",  new(0, 0), new(1, 1), new(0, 1),  new(0, -1),  0),
        new(Shape.Thumb, "lit",   new(0, 0), new(0, 1), new(1, 1),  new(2, -1),  0.5f),
        new(Shape.Thumb, "shade", new(1, 0), new(1, 1), new(-2, 1), new(-1, -1), -0.4f),
        Notch(4), Notch(0), Notch(-4),
    ];

    /// <summary>Returns a line across the middle of the thumb, for the fingers to hold.</summary>
    static Piece Notch(float y) =>
        new(Shape.Thumb, "notch", new(0.5f, 0.5f), new(0.5f, 0.5f), new(-2, y - 0.5f), new(2, y + 0.5f), -0.4f);
}
