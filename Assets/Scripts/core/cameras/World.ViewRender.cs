namespace Tarnwel;

/// <summary>
/// There is one sky, one land and one weather for all cameras. Before any camera but the first draws, everything that moves with
/// a camera is put in front of that one, and afterwards it goes back.
/// </summary>
public partial class World
{
    /// <summary>Raised when everything that moves with a camera was put in front of a view's.</summary>
    public event Action<int> ViewPlaced;

    bool viewHooks;

    /// <summary>
    /// The place of the camera that draws now, as the game knows it: Steady moves the camera a little while it draws.
    /// </summary>
    Vector2 eyeWas;

    readonly ViewSpace viewSpace = new();

    void HookViews()
    {
        if (viewHooks) return;
        viewHooks = true;
        Camera.Before += OnBeginView;
        Camera.After += OnEndView;
    }

    void UnhookViews()
    {
        if (!viewHooks) return;
        viewHooks = false;
        Camera.Before -= OnBeginView;
        Camera.After -= OnEndView;
    }

    void OnBeginView(Camera camera)
    {
        if (camera == views[1].Cam)
        {
            Steady(camera, Seat.Second.Hero);
            PlaceFor(1);
        }
        else if (camera == views[0].Cam)
        {
            Steady(camera, hero);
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
    /// While it draws, a camera stands a whole number of screen pixels from its hero. So he doesn't tremble on the screen as it
    /// follows him, nor against the ground as it comes to rest. The game itself never sees this place: it depends on the window.
    /// </summary>
    void Steady(Camera camera, Protagonist followed)
    {
        eyeWas = camera.Object.Position;
        float pixel = 2 * camera.HalfHeight / Math.Max(camera.PixelHeight * camera.Viewport.H, 1);
        float from = followed.Lives() ? followed.X : 0;
        float x = from + Maths.Round((eyeWas.X - from) / pixel) * pixel;
        camera.Object.Position = new(x, Maths.Round(eyeWas.Y / pixel) * pixel);
    }

    /// <summary>Places everything for a view, for code that draws the view itself.</summary>
    public void PlaceView(int i)
    {
        if (i != 1 || views[1].Cam.Lives()) PlaceFor(i);
    }

    void PlaceFor(int i)
    {
        vi = i;
        if (V.Cam.Lives() && sky.Lives())
        {
            if (i != 0) viewSpace.Hold(V);
            else viewSpace.GiveBack();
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
        SkyViewProps();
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
