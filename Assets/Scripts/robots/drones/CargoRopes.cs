namespace Tarnwel;

/// <summary>The ropes on which a flying machine hangs its cargo. Hooks are given from the cargo's place.</summary>
public sealed partial class CargoRopes
{
    /// <summary>Which of four ropes are drawn before the cargo.</summary>
    public static readonly bool[] FRONT = [true, false, false, true];

    /// <summary>The names of its sounds; reeling in may be silent.</summary>
    public readonly record struct Voice(string Shot, string Latch, string Release, string Reel);

    [Unbuilt] public CargoRopes() { }

    /// <summary>One rope for each anchor, which is given from the machine's feet.</summary>
    [Unbuilt] public CargoRopes(float[] anchorX, float anchorY) { }
    [Unbuilt] public CargoRopes(float[] anchorX, float anchorY, Voice voice) { }

    /// <summary>Every rope holds the cargo.</summary>
    [Unbuilt] public bool Set => false;
    [Unbuilt] public bool Stowed => true;

    /// <summary>Every rope is out and hangs.</summary>
    [Unbuilt] public bool Dangling => false;

    /// <summary>Four points on top of a picture, from the middle of its foot.</summary>
    [Unbuilt] public static Vector2[] Hooks(Color32[] px, int w, int h) => [];

    [Unbuilt] public void Aim(Vector2[] hooks, bool[] front, int cargoOrder) { }
    [Unbuilt] public void SetHook(int i, Vector2 hook) { }
    [Unbuilt] public void Reorder(int cargoOrder) { }

    /// <summary>Shoots the ropes down one after another.</summary>
    [Unbuilt] public void Fire() { }

    /// <summary>Lets them down instead, so that an arm can take their ends.</summary>
    [Unbuilt] public void Lower(float len) { }
    [Unbuilt] public void SetAll() { }
    [Unbuilt] public void Release() { }

    [Unbuilt] public Vector2 End(int i) => default;
    [Unbuilt] public void Grab(int i, Vector2 at) { }
    [Unbuilt] public void Latch(int i) { }

    [Unbuilt] public void Tick(float dt, Vector2 feet, Vector2 cargo) { }
    [Unbuilt] public void Draw() { }
}
