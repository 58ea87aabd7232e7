namespace Tarnwel;

/// <summary>A seat's pod falls from orbit to the base.</summary>
[NotSaved("падение капсулы: пока она летит, партия не пишется")]
public sealed partial class ShuttleDrop : Component, World.ICamTarget
{
    /// <summary>A new party's first landing, which can be skipped.</summary>
    public bool IntroFall;

    /// <summary>The first seat's pod.</summary>
    public static ShuttleDrop I => Of(0);
    [Unbuilt] public static ShuttleDrop Of(int seat) => null;

    /// <summary>Any seat's pod is under way.</summary>
    [Unbuilt] public static bool Active => false;

    /// <summary>It takes the second player along and still falls.</summary>
    [Unbuilt] public bool Carries => false;
    [Unbuilt] public bool CanTakeSecond => false;

    /// <summary>The second player is still inside.</summary>
    [Unbuilt] public bool HasSecond => false;
    [Unbuilt] public void TakeSecond() { }

    [Unbuilt] public float CamX => 0;
    public float CamVx => 0;
    public int CamFace => 0;
    public float CamTop => 1;

    /// <param name="resetTower">No rocket stays behind, so the tower is empty again.</param>
    [Unbuilt] public static void FromSpace(World w, float alt, bool resetTower, int seat = 0) { }

    /// <summary>Takes over a pod that already falls, with the flight's view.</summary>
    [Unbuilt]
    public static void Continue(float x, float v, float camLift, float camLiftV, int order, bool resetTower, int seat,
        float alt, FlightCore flight) { }
}
