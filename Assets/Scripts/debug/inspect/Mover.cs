namespace Tarnwel;

/// <summary>Moves what is dragged, and tells its new coordinates.</summary>
public sealed partial class Mover : Component
{
    [Unbuilt] public void Init() { }
    [Unbuilt] public void Tick(Camera cam) { }

    /// <summary>A part that can be dragged in this frame; its owner offers it anew each frame.</summary>
    [Unbuilt] public static void Offer(Pin p) { }
}
