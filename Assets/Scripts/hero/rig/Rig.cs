namespace Tarnwel;

/// <summary>
/// The drawn body of a walking machine: chassis, body and head, or one whole picture. Its owner dresses it once and
/// tells it every frame what the machine does.
/// </summary>
public sealed partial class Rig
{
    /// <summary>How a machine works with its tool.</summary>
    public enum Tool { Swing, Push, Circle, Hold }

    /// <summary>The direction to face; the rig may still be turning.</summary>
    public int Facing = 1;

    /// <summary>The layers take this order and the two above it.</summary>
    [Unbuilt] public Rig(SceneObject parent, Material material, int order) { }

    /// <summary>Puts on three sheets at once, with the places of body and head.</summary>
    [Unbuilt]
    public void Assemble(string headSheet, string bodySheet, string chassisSheet, Vector2 bodyMount, Vector2 headMount) { }

    /// <summary>Puts on three sheets; body and head glide to their places unless they are to snap there.</summary>
    [Unbuilt]
    public void Restyle(string headSheet, string bodySheet, string chassisSheet, Vector2 bodyMount, Vector2 headMount,
        bool snapBody, bool snapHead) { }

    /// <summary>Becomes the whole picture of a walker.</summary>
    [Unbuilt] public void AssembleWhole(WalkerSheet sheet) { }

    /// <summary>The parts slide in one after another, on real time when the clock is unscaled.</summary>
    [Unbuilt] public void Arrive(bool unscaledClock) { }
    [Unbuilt] public bool Arriving => false;

    /// <summary>The head's sheet that goes with the tool of a body.</summary>
    [Unbuilt] public static string VisorSheet(string headSheet, string bodySheet) => headSheet;

    /// <summary>Machines turn round in frames instead of at once.</summary>
    [Unbuilt] public static bool SmoothTurn { get => false; set { } }
}
