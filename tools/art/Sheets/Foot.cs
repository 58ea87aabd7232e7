namespace Tarnwel.Art;

/// <summary>
/// Where one foot is. X: pixels ahead of the hips. Lift: pixels above the ground. Tip: how far it is tipped; below 0 with its
/// heel up.
/// </summary>
readonly record struct Foot(float X, float Lift = 0, float Tip = 0);
