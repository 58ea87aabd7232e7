namespace Tarnwel;

/// <summary>
/// A photo that covers the screen while one world goes and the next one comes. Over it the pod's small screen shows how far
/// the loading is, and the ribbons of pollen go on swaying.
/// </summary>
[NotSaved("обложка перелёта: живёт, пока мир грузится")]
public sealed partial class FlightCover : Component
{
    /// <summary>Scene layers of what moves over the photo, and of the photo itself.</summary>
    const int LAYER = 23, PHOTO0 = 22;

    /// <summary>Sorting order of the photo, behind everything.</summary>
    const int PHOTO_ORDER = short.MinValue;

    /// <summary>The cover's camera is drawn after those with a lower number.</summary>
    const float EYE_DEPTH = 100;

    /// <summary>The greatest progress that the small screen shows before the new platform stands.</summary>
    const float HOLD_AT = 0.999f;

    /// <summary>Longest time step in seconds. After a longer pause in the loading things don't jump further.</summary>
    const float LONGEST_STEP = 0.25f;

    public static FlightCover I;

    /// <summary>The new world's overlays, which are hidden until the old ones go.</summary>
    readonly List<Canvas> hushed = [];

    /// <summary>What the old world has left to the cover; null once it has been handed on to the next load.</summary>
    Pass p;

    /// <summary>The cover's own camera, and the listener for sounds that it has while the world has none.</summary>
    Camera eye;
    AudioListener ear;

    SpriteRenderer photo;
    ShuttleLoader loader;
    PollenRibbons ribbons;

    /// <summary>How much of this load has been shown, 0 to 1.</summary>
    float share;

    public static bool Active => I.Lives();

    /// <summary>The frame of the small screen; −1 without a cover.</summary>
    public static float HeldAt => I.Alive()?.loader?.At ?? -1;

    /// <summary>Who played before the load, and with which devices and colours.</summary>
    public Crew Seats => p?.crew ?? default;

    /// <summary>Returns the whole milliseconds since a time.</summary>
    public static int Ms(double since) => (int)Math.Round((Time.SinceStart - since) * 1000);

    /// <summary>Puts up the photo that waits; returns false when there is none.</summary>
    public static bool Raise(SceneObject parent)
    {
        if (!Pending) return false;
        I = new SceneObject("FlightCover", parent).Add<FlightCover>();
        (I.p, pass) = (pass, null);
        I.Build();
        return true;
    }

    /// <summary>Moves the cover on while the world loads.</summary>
    /// <param name="k">The share of the loading that is done.</param>
    public void Step(float k, float dt)
    {
        if (p == null || Fading) return;
        share = Math.Max(share, Maths.Clamp01(k));
        loader.Target = Maths.Clamp01(p.from + share * p.span) * HOLD_AT;
        HushNew();

        // The world is being laid out with the same random numbers: give back those that this frame took.
        var chance = SharedRandom.State;
        Live(Math.Min(dt, LONGEST_STEP), loading: true);
        SharedRandom.State = chance;
    }

    /// <summary>
    /// Returns what the new platform goes on with. Over the network both machines go on from the screen that is further.
    /// </summary>
    /// <param name="loaderAt">Frame of the small screen.</param>
    /// <param name="left">World x of the old platform's left end.</param>
    public void Take(out float loaderAt, out PollenRibbons.Snapshot rib, out float left)
    {
        loaderAt = Lockstep.On ? Math.Max(loader.At, Lockstep.PeerFlightAt) : loader.At;
        (rib, left) = (ribbons.Save(), p?.deck.Left ?? 0);
    }

    /// <summary>Returns the view's lift in the photo, and its speed upwards.</summary>
    public void Lift(out float lift, out float v) => (lift, v) = (p?.lift ?? 0, p?.liftV ?? 0);

    void Build()
    {
        (PlanetGlobe.AirShift, PlanetGlobe.StarShift) = (p.airShift, p.starShift);
        var unlit = World.UnlitMaterial;
        if (p.view != null) HangPhoto(unlit);

        var screen = Object.AddSprite("FlightCoverLoader", unlit, p.loaderOrder);
        (screen.Object.Position, screen.Object.Layer, screen.Color) = (p.loaderPos, LAYER, p.loaderTint);
        loader = new(screen, p.voice) { Busy = true };
        loader.Start(p.loaderAt);
        (loader.LampK, loader.Target) = (p.loaderLamp, p.from * HOLD_AT);

        ribbons = new(Object, p.deck, p.ribbons) { Eyes = eye == null ? [] : [eye] };
        ribbons.Load(p.rib);
        OrbitView.Leave(ribbons.Root, LAYER);
        Log.Info($"Перелёт: обложка встала через {Ms(p.shotAt)} мс после снимка (доля хода с {p.from:0.00}"
            + $", экранчик на кадре {p.loaderAt:0.0})");
    }

    void HangPhoto(Material unlit)
    {
        eye = new SceneObject("FlightCoverEye 0", Object) { Position = p.view.Pos, Z = p.view.Z }.Add<Camera>();
        (eye.HalfHeight, eye.Depth, eye.Mask) = (p.view.Size, EYE_DEPTH, 1 << PHOTO0 | 1 << LAYER);
        if (Scenes.First<AudioListener>() == null) ear = eye.Object.Add<AudioListener>();
        photo = Object.AddSprite("FlightCoverPhoto 0", unlit, PHOTO_ORDER, Sprite.Whole(p.photo, new(0.5f)));
        photo.Object.Layer = PHOTO0;
        OwnedAssets.Hold(Object, photo.Sprite);
        PlacePhoto(eye);
    }

    /// <summary>Lets the photo fill a camera's view from top to bottom; if the window has become wider, the sides stay black.</summary>
    void PlacePhoto(Camera camera)
    {
        if (photo == null || camera == null) return;
        photo.Object.Position = camera.Object.Position;
        photo.Object.Scale = new(2 * camera.HalfHeight / photo.Sprite.Rect.H);
    }

    /// <summary>
    /// Moves screen and ribbons. Over the network the screen waits after the loading, because the other machine has been told its
    /// frame.
    /// </summary>
    void Live(float dt, bool loading)
    {
        if (loading || leaving || !Lockstep.On) loader.Tick(dt);
        using (World.Orbit(p.deck.DeckY)) ribbons.Tick(dt);
        if (World.I.Alive()?.ViewCamera(0).Lives() == true) ear.Discard();
    }

    /// <summary>Hides the new world's overlays while the old ones are on the screen.</summary>
    void HushNew()
    {
        if (p is not { overlays.Count: > 0 }) return;
        foreach (var canvas in SceneOverlays())
        {
            canvas.Enabled = false;
            hushed.Add(canvas);
        }
    }

    protected override void OnFrame()
    {
        if (Fading) Fade();
        else if (p != null) Live(Time.Delta, loading: false);
    }

    protected override void OnGone()
    {
        DropOverlays();
        p?.Free();
        ribbons?.Destroy();
    }
}
