namespace Tarnwel.Engine;

/// <summary>
/// A character of a laid-out text. X: where the cursor stands before it, in pixels to the right from the label's pivot. Width:
/// pixels by which it moves the cursor.
/// </summary>
public record struct LaidCharacter(float X, float Width);

/// <summary>
/// A line of a laid-out text: index of its first character; its upper edge, in pixels upwards from the label's pivot; its height.
/// </summary>
public record struct LaidLine(int First, float Top, float Height);
