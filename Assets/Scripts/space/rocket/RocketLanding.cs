namespace Tarnwel;

/// <summary>The rocket comes down on its tower: with the players from space, or alone from another biome.</summary>
[NotSaved("посадка ракеты: пока она идёт, партия не пишется")]
public sealed partial class RocketLanding : Component, World.ICamTarget
{
    [Unbuilt] public static bool Active => false;
    [Unbuilt] public static bool HomeActive => false;

    [Unbuilt] public float CamX => 0;
    public float CamVx => 0;
    public int CamFace => 0;
    public float CamTop => 1;

    [Unbuilt] public static void Launch() { }
    [Unbuilt] public static void Home(World w) { }
    [Unbuilt] public static void HomeTick(float dt) { }
    [Unbuilt] public static void PrewarmSmoke() { }
}
