namespace Tarnwel;

/// <summary>Shells in the air, so that creatures can dodge them.</summary>
public static partial class Incoming
{
    /// <summary>A shell lands there in so many seconds.</summary>
    [Unbuilt] public static void Add(float x, float secs) { }
    [Unbuilt] public static bool Near(float x, float radius, float within) => false;
}
