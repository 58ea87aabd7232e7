namespace Tarnwel;

/// <summary>How high the views fly, and what sky they see up there.</summary>
public partial class World
{
    /// <summary>How much of the far land can be seen, and how far it has sunk.</summary>
    [Party] public static float LandSeen = 1;
    [Party] public static float LandDrop;

    [Unbuilt] public float ViewLift => 0;
    [Unbuilt] public static float LiftNow => 0;
    [Unbuilt] public static float SkyLiftNow => 0;
    [Unbuilt] public float LiftOf(int seat) => 0;
    [Unbuilt] public float SkyOf(int seat) => 0;
    [Unbuilt] public void SetLift(int seat, float v) { }

    /// <summary>The lift that puts a height into the middle of the seat's view.</summary>
    [Unbuilt] public float LiftFor(int seat, float floor, float mid) => 0;
    [Unbuilt] public float TopOverLift(int seat) => 0;
    [Unbuilt] public float ViewHeight(int seat) => 0;
    [Unbuilt] public void SetSkyLevel(int seat, float skyLift, float space, float limb, float rayAir) { }
    [Unbuilt] public static bool FirstAloft => false;
    [Unbuilt] public bool SecondAloft => false;

    /// <summary>The second player sits in what the first one flies.</summary>
    [Unbuilt] public bool SecondRides => false;
    [Unbuilt] public float ViewOffY => 0;
    [Unbuilt] public float OffYOf(int i) => 0;
    [Unbuilt] public float SkyOffYOf(int i) => 0;

    /// <summary>The sky and its birds keep to this x.</summary>
    [Unbuilt] public float SkyAnchorX => 0;

    /// <summary>What lies below stays visible in half a screen.</summary>
    [Unbuilt] public static float SafeZoneTop => 170;
    [Unbuilt] public float RainShareHeard() => 0;
    [Unbuilt] public static void SkyBodyFrom(Material body, Material sky) { }

    [Unbuilt] void CatchUpLiftView() { }

    /// <summary>Puts the land's planes behind the current view.</summary>
    [Unbuilt] public void PlaceLayers() { }
}
