namespace Tarnwel;

/// <summary>Stretches of the map that are darker than the sky, like forests and wrecks.</summary>
public static class Gloom
{
    /// <param name="zone">Left edge, right edge and strength, asked anew every time.</param>
    [Unbuilt] public static void Add(Mortal owner, Func<Vector3> zone) { }
}
