namespace Tarnwel;

/// <summary>Fireworks.</summary>
public sealed partial class Fireworks : Component
{
    public static Fireworks I;

    /// <summary>How many are still in the air.</summary>
    [Unbuilt] public int Live => 0;

    /// <summary>One of a salute.</summary>
    [Unbuilt] public static void Launch(Vector2 from, bool last) { }

    /// <summary>One of a show.</summary>
    [Unbuilt] public static void LaunchShow(Vector2 from) { }
}
