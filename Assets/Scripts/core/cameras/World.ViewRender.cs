namespace Tarnwel;

// There is one sky, one land and one weather for all cameras. Before any camera but the first draws, everything that moves with
// a camera is put in front of that one, and afterwards it goes back.
public partial class World
{
    /// <summary>
    /// Raised with a view's index once everything that moves with a camera stands in front of that view's camera. For the first
    /// view it isn't raised in each frame, but only when all this comes back to it after another one was drawn.
    /// </summary>
    public event Action<int> ViewPlaced;

    /// <summary>
    /// The place of the camera that draws now, as the game knows it: Steady moves the camera a little while it draws.
    /// </summary>
    Vector2 eyeWas;

    readonly SpaceShading spaceShading = new();

    void HookViews()
    {
        Camera.Before += OnBeginView;
        Camera.After += OnEndView;
    }

    void UnhookViews()
    {
        Camera.Before -= OnBeginView;
        Camera.After -= OnEndView;
    }

    void OnBeginView(Camera camera)
    {
        if (camera == views[1].Cam)
        {
            Steady(camera, seat: 1);
            PlaceFor(1);
        }
        else if (camera == views[0].Cam)
        {
            Steady(camera, seat: 0);
            PlaceLayers();
            clouds?.Place();
            birds?.Place();
        }
    }

    void OnEndView(Camera camera)
    {
        if (camera != views[0].Cam && camera != views[1].Cam) return;
        camera.Object.Position = eyeWas;
        if (camera == views[1].Cam) PlaceFor(0);
    }

    /// <summary>
    /// While it draws, a camera stands a whole number of screen pixels from what it follows. So the hero doesn't tremble on the
    /// screen as the view moves, nor against the ground as it comes to rest. The game itself never sees this place: it depends on
    /// the window.
    /// </summary>
    void Steady(Camera camera, int seat)
    {
        eyeWas = camera.Object.Position;
        float pixel = 2 * camera.HalfHeight / Math.Max(camera.PixelHeight * camera.Viewport.H, 1);
        var walker = seat == 0 ? hero : Seat.Second.Hero;
        var followed = new Vector2(ViewTargetOf(seat).Alive()?.CamX ?? walker.Alive()?.X ?? 0, LiftOf(seat));
        camera.Object.Position = followed + Maths.Round((eyeWas - followed) / pixel) * pixel;
    }

    /// <summary>
    /// Places everything for a view, for code that draws the view itself and then calls PlaceView(0). 0 and 1 are the players'
    /// views, 2 and 3 those of WallCams.
    /// </summary>
    public void PlaceView(int i)
    {
        if (i != 1 || views[1].Cam.Lives()) PlaceFor(i);
    }

    void PlaceFor(int i)
    {
        vi = i;
        if (V.Cam.Lives() && sky.Lives())
        {
            if (i != 0) spaceShading.Hold(V);
            else spaceShading.GiveBack();
            PlaceSkyThings();
            ViewPlaced?.Invoke(i);
        }
        vi = 0;
    }

    void PlaceSkyThings()
    {
        var eye = V.Cam.Object;
        PutInFront(eye, sky);
        PutInFront(eye, planet);
        PutInFront(eye, saturn);
        SkyReal.Show(vi);
        PlaceSky();
        PlaceLayers();
        SkyView();
        StarSky.PlaceFor(this);
        SkyViewProps();
        SkyNumbers.Front.Show();
        PlaceEclipse(step: false);
        clouds?.Place();
        birds?.Place();
        Fog.PlaceFor(this);
        Duststorm.I.Alive()?.ViewShift(V.camX);
        SnowCore.I.Alive()?.ForView();
        Rain.I.Alive()?.PlaceFor(V.Cam);
        Aurora.I.Alive()?.PlaceFor(V.Cam);
        SunShafts.I.Alive()?.View(vi);
        FlightSky.ForView(vi, views[1].Cam.Lives());
    }

    static void PutInFront(SceneObject eye, SceneObject thing)
    {
        if (thing.Lives() && thing.Parent != eye) thing.SetParent(eye, keepWorld: false);
    }
}
