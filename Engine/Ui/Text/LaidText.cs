namespace Tarnwel.Engine;

/// <summary>
/// A character of a laid-out text, in pixels: where the cursor stands in front of it, to the right of the label's pivot, and how far it
/// moves the cursor.
/// </summary>
public record struct LaidCharacter(float X, float Width);

/// <summary>
/// A line of a laid-out text: index of its first character; its upper edge, in pixels upwards from the label's pivot; its height.
/// </summary>
public record struct LaidLine(int First, float Top, float Height);
