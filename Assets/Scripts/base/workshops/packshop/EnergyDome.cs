namespace Tarnwel;

/// <summary>A dome that keeps everybody out while a hero is being fitted.</summary>
public sealed partial class EnergyDome : Component
{
    [Unbuilt] public float Half => 0;
    public float X => Object.Position.X;

    /// <summary>A mover whose front reaches this far is under a dome; gives the way out and the place just outside.</summary>
    [Unbuilt]
    public static bool Under(float x, float front, int side, out int dir, out float outX)
    {
        dir = 0;
        outX = x;
        return false;
    }

    /// <summary>Where a mover may be that was elsewhere before; it knocks at the glass when it is held.</summary>
    [Unbuilt] public static float Hold(float x, float was, float front, int side, float bumpY) => x;

    /// <summary>Shortens a leap that would end under a dome, and answers the dome.</summary>
    [Unbuilt] public static EnergyDome Clip(float from, ref float to, float front) => null;

    /// <summary>A dome is in the way to x; gives the place before it.</summary>
    [Unbuilt]
    public static bool Outside(float x, float at, float front, out float outX)
    {
        outX = x;
        return false;
    }

    /// <summary>The dome that stops a shot at this point.</summary>
    [Unbuilt] public static EnergyDome Stops(Vector2 p) => null;
    [Unbuilt] public bool Inside(Vector2 p) => false;

    /// <summary>A ripple on the side from which somebody comes.</summary>
    [Unbuilt] public void Knock(float from, float y) { }

    /// <summary>A ripple where something hits.</summary>
    [Unbuilt] public void Bump(Vector2 at) { }
}
