namespace Tarnwel;

/// <summary>Builds the rocket on its tower from three parts: 0 the engine, 1 the command module, 2 the nose.</summary>
public sealed partial class RocketAssembly
{
    public enum Phase { Waiting, Armed, Running, Ready }

    /// <summary>A workshop that makes one part.</summary>
    public sealed class Source
    {
        public string Name;

        /// <summary>The part is finished and waits.</summary>
        public Func<bool> Ready;

        /// <summary>Hands the part to the drone, which brings it to this place and then tells with what picture.</summary>
        public Func<HeavyDrone, float, float, Action<SpriteRenderer>, bool> Pickup;

        /// <summary>The part hangs on the drone.</summary>
        public Func<bool> Lifted;
    }

    /// <summary>How deep the command module sits in the engine.</summary>
    public const int CmdPlug = 12;

    /// <summary>Pixels that the rocket stands left of its tower's place.</summary>
    const float AXIS_LEFT = 20;

    [Unbuilt]
    public RocketAssembly(SceneObject parent, int rocketOrder, int clampOrder, int armsOrder, int armsBackOrder, HeavyDrone drone,
        Source[] sources, float towerX, float baseX, int cargoOrder) => AxisX = towerX - AXIS_LEFT;

    /// <summary>Time runs slowly because of it.</summary>
    [Unbuilt] public bool SlowOwn { get; private set; }
    [Unbuilt] public bool IsReady => false;

    /// <summary>The drone has begun to fetch.</summary>
    [Unbuilt] public bool Woke => false;

    /// <summary>How many parts stand on the tower.</summary>
    [Unbuilt] public int Placed => 0;

    /// <summary>The part that the drone carries, or -1.</summary>
    [Unbuilt] public int Carrying => -1;

    /// <summary>The middle of the rocket.</summary>
    public float AxisX { get; }

    /// <summary>The part has left its workshop.</summary>
    [Unbuilt] public bool Taken(int i) => false;
    [Unbuilt] public void Tick(float dt, Protagonist hero) { }
    [Unbuilt] public void Reset() { }

    /// <param name="hang">How far the part hangs below the drone.</param>
    [Unbuilt] public void Restore(int placed, bool woke, int carrying, float hang) { }

    /// <summary>Drops all three parts into place, to look at.</summary>
    [Unbuilt] public void Preview() { }
}
