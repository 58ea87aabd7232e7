namespace Tarnwel;

/// <summary>Takes the riders up into the rocket and starts it.</summary>
[NotSaved("посадка в ракету: пока кто-то едет лифтом, партия не пишется")]
public sealed partial class RocketDock : Component, World.ICamTarget
{
    public static RocketDock I;

    public static bool HeroAboard => SeatAboard(0);
    public static bool HeroUp => SeatUp(0);
    [Unbuilt] public static bool SeatAboard(int seat) => false;

    /// <summary>Aboard or on the way.</summary>
    [Unbuilt] public static bool SeatUp(int seat) => false;

    /// <summary>The launch can't be stopped any more.</summary>
    [Unbuilt] public static bool Committed => false;
    [Unbuilt] public static bool RocketAway => false;

    [Unbuilt] public float CamX => 0;
    public float CamVx => 0;
    public int CamFace => 0;
    public float CamTop => 1;

    [Unbuilt] public static void Create(World w, RocketAssembly asm) { }
    [Unbuilt] public static void Demo() { }
    [Unbuilt] public void TakeAboard(int seat) { }

    /// <summary>An empty walker on the lift goes home through this gate.</summary>
    [Unbuilt] public static bool SendHome(Protagonist h, Hq gate) => false;

    /// <summary>Its player is back.</summary>
    [Unbuilt] public static bool Reclaim(Protagonist h) => false;

    /// <summary>The first rider is back on the ground.</summary>
    [Unbuilt] public void ShuttleLanded(float x, bool resetTower) { }
    [Unbuilt] public void ShuttleLandedSecond(float x) { }
}
