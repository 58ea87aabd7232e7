namespace Tarnwel;

// How it sits on its carrier and feels its steps.
public sealed partial class Backpack
{
    [Unbuilt] public SceneObject Transform => null;

    /// <summary>The canvas' lower left corner in the world.</summary>
    [Unbuilt] public Vector2 Corner => default;

    /// <summary>Puts it on a seat that is given from the carrier's place.</summary>
    [Unbuilt] public void Ride(SceneObject carrier, Vector2 seat, int face, float lift) { }

    /// <summary>Lies over the carrier's body and fades with it.</summary>
    [Unbuilt] public void Follow(int bodyOrder, float alpha) { }

    /// <summary>Tells the grains where the carrier is now.</summary>
    [Unbuilt] public void Carry(float dt, Vector2 carrier, int face) { }

    /// <summary>Kicks all grains.</summary>
    [Unbuilt] public void Shake(Vector2 dv) { }

    /// <summary>Shakes because it is empty.</summary>
    [Unbuilt] public void Rattle() { }

    /// <summary>From the cavity to the canvas, and back.</summary>
    [Unbuilt] public Vector2 CanvasPoint(Vector2 p) => default;
    [Unbuilt] public Vector2 CavityPoint(Vector2 c) => default;
}
