namespace Tarnwel.Art;

/// <summary>
/// Where one foot is. X: pixels ahead of the place where it rests. Lift: pixels above the ground.
/// </summary>
readonly record struct Foot(float X, float Lift = 0);
