namespace Tarnwel.Art;

/// <summary>
/// Where one foot is, from below the hips: along the ground, above it, and how it is tipped (heel up is negative).
/// </summary>
readonly record struct Foot(float X, float Lift = 0, float Tip = 0);
