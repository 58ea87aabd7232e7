namespace Tarnwel.Engine;

/// <summary>
/// A character of a laid-out text: where the cursor stands in front of it, and how far it moves the cursor, in pixels.
/// </summary>
public record struct LaidCharacter(float X, float Width);

/// <summary>
/// A line of a laid-out text: index of its first character; its upper edge, in pixels upwards from the label's pivot; its height.
/// </summary>
public record struct LaidLine(int First, float Top, float Height);
