namespace Tarnwel.Engine;

/// <summary>Where the cursor stands in front of a character, and how far it moves it.</summary>
public record struct LaidCharacter(float X, float Width);

/// <summary>First character, upper edge and height.</summary>
public record struct LaidLine(int First, float Top, float Height);
