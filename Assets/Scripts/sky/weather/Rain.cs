namespace Tarnwel;

/// <summary>Draws the rain and makes it heard.</summary>
public sealed partial class Rain : Component
{
    public static Rain I;

    [Unbuilt] public void Tick(float dt) { }
    [Unbuilt] public void PlaceFor(Camera c) { }

    /// <summary>How thick rain looks: slow at first, then ever faster.</summary>
    [Unbuilt] public static float Rise(float k) => 0;

    /// <summary>Water sprays where a robot drills wet stone.</summary>
    [Unbuilt] public static void Drill(Vector2 at) { }
}
