namespace Tarnwel;

/// <summary>How walkers and robots slip on ice.</summary>
public static class Ice
{
    /// <summary>What share of speeding up and braking still works; 1 off the ice.</summary>
    [Unbuilt] public static float Grip(string gait, float cruise, float brake) => 1;

    /// <summary>How fast legs or wheels turn while the body slides.</summary>
    [Unbuilt] public static float Spin(float grip, float vx, float goal, float cruise) => vx;
    [Unbuilt] public static void Spray(ref float due, float dt, float x, float halfW, float spin, float vx, int back,
        int order) { }
}
