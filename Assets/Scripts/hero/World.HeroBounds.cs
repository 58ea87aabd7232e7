namespace Tarnwel;

public sealed partial class World
{
    /// <summary>
    /// Returns the nearest place where a hero may be: within the map and its barriers, or on the test stand that he is on.
    /// </summary>
    public float HoldX(float x)
    {
        bool onStand = TurretYardOpen || SandboxOpen || (GardenOpen || PolygonOpen || ParadeOpen) && !HeroOffStand;
        return onStand ? ClampToStage(x) : Blockade.HoldHero(IntroClamp(ClampMap(x)));
    }

    /// <summary>Returns the camera of a view; the first view's while there is no second one.</summary>
    public Camera ViewCamera(int i) => (i == 1 && views[1].Cam.Lives() ? views[1] : views[0]).Cam;

    /// <summary>Whether two players share one screen.</summary>
    public static bool LocalViews => I.Lives() && !NetSolo && Seat.Two && I.views[1].Cam.Lives();

    /// <summary>Whether the view of this seat has begun to show space instead of the sky.</summary>
    public static bool SeatInSpace(int seat) => SpaceOf(seat) > 0.01f;

    /// <summary>Share of outer space that a player sees, 0 to 1.</summary>
    public static float SpaceOf(int seat) => seat < 1 ? LightCore.SpaceK : I.Lives() ? I.views[1].spaceK : 0;
}
