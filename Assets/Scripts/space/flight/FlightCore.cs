namespace Tarnwel;

/// <summary>What all flights share: an altitude, and the view, the sky and the sounds that follow from it.</summary>
public sealed partial class FlightCore
{
    /// <summary>The air that the sun's rays have in flight; negative on the ground.</summary>
    [Party] public static float RayAir = -1;

    const int VEIL_ORDER = 19;

    /// <summary>From 0 on the ground to 9000 at the top of the sky, and how fast it changes.</summary>
    public float Alt, Rate;

    /// <summary>The planet's edge isn't shown.</summary>
    public bool HideLimb;

    /// <summary>The seat follows this target and can't give commands until the end.</summary>
    [Unbuilt] public FlightCore(World w, World.ICamTarget target, int order, int seat) { }

    [Unbuilt] public void Sky() { }
    [Unbuilt] public void Streaks(float dt, bool on) { }

    /// <param name="settle">A height that draws the view, and how strongly.</param>
    [Unbuilt] public void Camera(float dt, float y, float h, float zoom, float settle = 0, float settleK = 0) { }
    [Unbuilt] public void SnapCamera(float x, float y, float h, float zoom) { }

    /// <summary>Goes on from where another view was.</summary>
    [Unbuilt] public void Adopt(float lift, float v, float zoom) { }
    [Unbuilt] public void Retarget(World.ICamTarget t) { }
    [Unbuilt] public void End() { }

    /// <summary>How much of the rain falls at this height.</summary>
    [Unbuilt] public static float RainShare(float alt) => 1;
    [Unbuilt] public static void LoopSound(object owner, string id, float gain, int seat) { }

    /// <summary>Who holds the sound of a seat's fall.</summary>
    [Unbuilt] public static Component FallOwner(int seat) => null;

    /// <summary>Black over the whole screen, clear at first.</summary>
    public static Image Veil(SceneObject parent)
    {
        var canvas = Canvas.Make("flight_veil", VEIL_ORDER, parent);
        var black = new UiObject("black", canvas.Object);
        black.Stretch();
        var veil = black.Add<Image>();
        veil.Color = Color.Black.WithAlpha(0);
        veil.CatchesPointer = false;
        return veil;
    }
}
