namespace Tarnwel;

public partial class HeavyDrone
{
    /// <summary>Flies there and lands.</summary>
    [Unbuilt] public void FlyTo(Vector2 to) { }

    /// <summary>Flies there and stays in the air.</summary>
    [Unbuilt] public void HoverAt(Vector2 at) { }
    [Unbuilt] public void HoldAt(Vector2 at) { }
    [Unbuilt] public void HoldHere() { }

    /// <summary>Its owner moves it in this frame.</summary>
    [Unbuilt] public void Manual(Vector2 at, float power, float dt) { }

    /// <summary>It may stand on a roof.</summary>
    [Unbuilt] public void Perch(float x, float top) { }
    [Unbuilt] public void Unperch() { }

    /// <summary>Something that it must fly over.</summary>
    [Unbuilt] public void Obstacle(float from, float to, float top) { }
    [Unbuilt] public void ClearObstacles() { }

    /// <summary>Free ground beside a thing, on the side of its home.</summary>
    [Unbuilt] public Vector2 SpotBeside(float x, float half, float gap) => default;
    [Unbuilt] public Vector2 GroundSpot(int side) => default;
}
