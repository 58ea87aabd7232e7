namespace Tarnwel;

/// <summary>The large cargo drone, with four ropes under it. Whoever owns it ticks it.</summary>
public partial class HeavyDrone : Component
{
    public Vector2 Pos { get; private set; }
    public Vector2 Vel { get; private set; }

    /// <summary>Of the jets, from 0 to 1.</summary>
    public float Power { get; private set; }

    [Unbuilt] public DroneJet Jet => null;

    /// <summary>Over its home.</summary>
    [Unbuilt] public Vector2 PadSpot => default;

    [Unbuilt] public bool Parked => true;

    /// <summary>It stands, even if its engines still run.</summary>
    [Unbuilt] public bool Landed => true;
    [Unbuilt] public bool Hovering => false;

    /// <summary>Flies by itself.</summary>
    [Unbuilt] public bool Busy => false;

    /// <summary>No cargo, and the ropes are in.</summary>
    [Unbuilt] public bool Free => false;

    /// <summary>Seconds until the engines are up to speed.</summary>
    [Unbuilt] public float SpoolLeft => 0;

    [Unbuilt] public static HeavyDrone Create(SceneObject parent, float homeX, float groundY, int order, int jetOrder) => null;
    [Unbuilt] public void Tick(float dt) { }

    /// <summary>Back at a saved place.</summary>
    [Unbuilt] public void Resume(Vector2 at) { }
}
