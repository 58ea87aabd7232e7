namespace Tarnwel;

// How high the views fly, and what sky they see up there. The first view's values are statics, the second's its own.
public partial class World
{
    /// <summary>Pixels above the ground from which a view counts as being in the air.</summary>
    const float ALOFT = 0.5f;

    /// <summary>Share of outer space in the picture from which a view counts as being in the air too.</summary>
    const float SPACE = 0.01f;

    /// <summary>
    /// Pixels by which the first view is raised above the ground (negative: lowered into it), and the height whose sky it shows.
    /// </summary>
    [Party] public static float CamLift, SkyLift;

    static readonly int SpaceGlobalId = Shaders.Id("_Space"), LimbGlobalId = Shaders.Id("_Limb");

    // Values of the view that is placed or drawn now; without a world, of the first one.
    public float ViewLift => vi != 0 ? V.lift : CamLift;
    public static float LiftNow => I.Lives() ? I.ViewLift : CamLift;
    public static float SkyLiftNow => I.Lives() ? I.ViewSkyLift : SkyLift;

    /// <summary>Whether the first player's view, or the second one's, has left the ground.</summary>
    public static bool FirstAloft => CamLift > ALOFT || LightCore.SpaceK > SPACE;
    public bool SecondAloft => views[1].lift > ALOFT || views[1].spaceK > SPACE;

    /// <summary>
    /// The least share of outer space that either player sees, 0 to 1: lamps shine for the one who is still on the dark ground.
    /// </summary>
    public static float LeastSpace => Seat.Two ? Math.Min(SpaceOf(seat: 0), SpaceOf(seat: 1)) : SpaceOf(seat: 0);

    /// <summary>
    /// The largest share of air in the views that this machine shows, 0 to 1: the weather goes on for the player who is still on
    /// the ground.
    /// </summary>
    public static float MostAir => 1 - Maths.Clamp01(NetSolo ? SpaceOf(OwnSeat) : LeastSpace);

    /// <summary>
    /// Pixels by which a player's view is raised above its usual place, where it shows the ground; negative if lowered.
    /// </summary>
    public float LiftOf(int seat) => seat < 1 ? CamLift : views[1].lift;

    /// <summary>Height in pixels whose sky a player's view shows: at least the view's lift.</summary>
    public float SkyOf(int seat) => Math.Max(seat < 1 ? SkyLift : views[1].skyLift, LiftOf(seat));

    public void SetLift(int seat, float v)
    {
        if (seat < 1) CamLift = v;
        else if (!views[1].gone) views[1].lift = v;
    }

    /// <param name="space">Share of outer space in the picture, 0 to 1.</param>
    /// <param name="limb">How high the planet's edge stands in a flight's view, as a share of its height; −1 for none.</param>
    /// <param name="rayAir">How much air there is for sunbeams to show in, 0 to 1; −1 on the ground.</param>
    public void SetSkyLevel(int seat, float skyLift, float space, float limb, float rayAir)
    {
        if (seat < 1)
        {
            SkyLift = skyLift;
            LightCore.SpaceK = space;
            FlightCore.RayAir = rayAir;
            Shaders.Values.Set(SpaceGlobalId, space);
            Shaders.Values.Set(LimbGlobalId, limb);
        }
        else if (!views[1].gone) SetSecondSky(skyLift, space, limb, rayAir);
    }

    void SetSecondSky(float skyLift, float space, float limb, float rayAir) =>
        (views[1].skyLift, views[1].spaceK, views[1].limb, views[1].rayAir) = (skyLift, space, limb, rayAir);

    /// <summary>The lift at which the height "mid" is in the middle of the seat's view, but at least "floor".</summary>
    public float LiftFor(int seat, float floor, float mid)
    {
        var view = SeatView(seat);
        return Math.Max(floor, mid - (CAMERA_Y - view.camDrop + view.partDy));
    }

    /// <summary>Pixels from a view's lift to the top edge of what its player sees.</summary>
    public float TopOverLift(int seat)
    {
        var view = ShownView(seat);
        if (!view.Cam.Lives()) return 0;
        // Whoever has the lower half of the screen sees his picture from its middle down.
        float top = cut.Shown ? 1 + Math.Min(cut.SideOf(seat).Y, 0) : 1;
        return view.Cam.Object.Position.Y + top * view.Cam.HalfHeight - view.camLiftShown;
    }

    /// <summary>Pixels from a view's lift up to the bottom edge of what its player sees; negative if that lies lower.</summary>
    public float BottomOverLift(int seat)
    {
        var view = ShownView(seat);
        if (!view.Cam.Lives()) return 0;
        // Whoever has the upper half of the screen sees his picture from its middle up.
        float bottom = cut.Shown ? Math.Max(cut.SideOf(seat).Y, 0) - 1 : -1;
        return view.Cam.Object.Position.Y + bottom * view.Cam.HalfHeight - view.camLiftShown;
    }

    /// <summary>
    /// Returns the middle and half the height of what a seat's player sees, in the world. Of two at one screen, each may see only
    /// the upper or lower part of his camera's picture.
    /// </summary>
    public (float Middle, float Half) SeenHeights(int seat)
    {
        float top = TopOverLift(seat), bottom = BottomOverLift(seat);
        return (ShownView(seat).camLiftShown + (top + bottom) / 2, (top - bottom) / 2);
    }

    /// <summary>Pixels of the world from the lower to the upper edge of what a seat's camera shows; 0 without a camera.</summary>
    public float ViewHeight(int seat)
    {
        var view = ShownView(seat);
        return view.Cam.Lives() ? 2 * view.Cam.HalfHeight : 0;
    }

    /// <summary>Half the width in pixels of the ground that a seat's camera shows; 0 without a camera.</summary>
    public float ViewHalfOf(int seat) => ShownView(seat).Cam.Alive()?.HalfWidth ?? 0;

    /// <summary>The view that a seat looks at. Without a view of his own, the second player looks at the first one's.</summary>
    CamView ShownView(int seat) => views[seat > 0 && views[1].Cam.Lives() ? 1 : 0];

    // Pixels by which the split screen raises a view's camera; i is the view's index, and 0 is returned for one that doesn't exist.
    // SkyOffYOf: only the part that centres what the view follows. Nothing asks for OffYOf.
    public float ViewOffY => V.offY;
    public float OffYOf(int i) => i is 0 or 1 ? views[i].offY : 0;
    public float SkyOffYOf(int i) => i is 0 or 1 ? views[i].skyOffY : 0;

    /// <summary>World x from which all views place clouds and passing birds: that of this machine's own camera.</summary>
    public float SkyAnchorX => ShownView(OwnSeat).Cam.Alive()?.Object.Position.X ?? V.camX;

    /// <summary>Height up to which things stay visible in half a screen, in whole tens of pixels.</summary>
    public static float SafeZoneTop
    {
        get
        {
            float height = SCREEN_H / RuleZoom * Math.Max(GameConfig.I.coop.coopZoom, 0.05f);
            return MathF.Floor((height * 0.5f + CAMERA_Y) / 10) * 10;
        }
    }

    /// <summary>
    /// Share of rain, snow and sand that is seen and heard at the height of the views, 0 to 1: a flight leaves them below. Of two
    /// views the one that has more counts.
    /// </summary>
    public float RainShareHeard()
    {
        if (NetSolo) return FlightCore.RainShare(SkyOf(OwnSeat));
        float heard = FlightCore.RainShare(SkyLift);
        return ViewsSplit ? Math.Max(heard, FlightCore.RainShare(views[1].skyLift)) : heard;
    }

    /// <summary>Share of a storm that is seen in the view which is placed now, 0 to 1: a flight leaves storms below.</summary>
    public static float StormSeen => LightCore.Air * FlightCore.RainShare(SkyLiftNow);

    /// <summary>Moves the camera to the view's lift at once, for a flight that lifts the view after the camera's step.</summary>
    void CatchUpLiftView()
    {
        if (!V.Cam.Lives() || V.camLiftShown == ViewLift) return;
        V.camLiftShown = ViewLift;
        PutCamera(V.Cam, V.Cam.Object.Position.X, V.camBaseY + ViewLift + V.offY);
        Painter.I?.Refocus();
        PlaceLayers();
    }
}
