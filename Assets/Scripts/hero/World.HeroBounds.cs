namespace Tarnwel;

public sealed partial class World
{
    /// <summary>Where a hero may be: within the map, the pen and the intro's mounds, or the test stand that he is on.</summary>
    public float HoldX(float x)
    {
        bool onStand = YardOpen || SandboxOpen || (GardenOpen || PolygonOpen || ParadeOpen) && !HeroOffStand;
        return onStand ? ClampToStage(x) : Blockade.HoldHero(IntroClamp(ClampMap(x)));
    }

    /// <summary>The camera of a view, or the first one.</summary>
    public Camera ViewCamera(int i) => (i == 1 && views[1].Cam.Lives() ? views[1] : views[0]).Cam;

    /// <summary>Two play before one screen.</summary>
    [Unbuilt] public static bool LocalViews => false;
    [Unbuilt] public static bool SeatInSpace(int seat) => false;
}
