namespace Tarnwel.Engine;

/// <summary>A character of a laid-out text: where the cursor stands in front of it, and how far it moves the cursor.</summary>
public record struct LaidCharacter(float X, float Width);

/// <summary>A line of a laid-out text: its first character, upper edge and height.</summary>
public record struct LaidLine(int First, float Top, float Height);
