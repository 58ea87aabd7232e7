namespace Tarnwel;

// The things that are handed from one world to the next.
public sealed partial class FlightCover
{
    /// <summary>
    /// Who flew on this machine. Two: whether there were two players. Then for each player: Dev, the device; Pad, the gamepad of
    /// his own (Seat.OwnPad); Glass, the number of his colour (Seat.Glass).
    /// </summary>
    public readonly record struct Crew(
        bool Two, Seat.Device Dev0, Seat.Device Dev1, Gamepad Pad0, Gamepad Pad1, int Glass0, int Glass1);

    /// <summary>The deck as it was photographed.</summary>
    sealed record Deck(float DeckY, float Left, float PadX) : PollenRibbons.IDeck
    {
        public float RoomShown => 0;
    }

    /// <summary>Where the photo was taken from, and half the height of what it shows.</summary>
    sealed record View(Vector2 Pos, float Z, float Size);

    /// <summary>What the old world leaves to the cover: the photo, the sounds, and the state of what goes on moving.</summary>
    sealed class Pass
    {
        public RenderTexture photo;

        /// <summary>The view before the load; null if there was no camera.</summary>
        public View view;

        /// <summary>The small screen: its place, sorting order, frame, lamp (0 to 1), and the light on it.</summary>
        public Vector2 loaderPos;
        public int loaderOrder;
        public float loaderAt, loaderLamp;
        public Color loaderTint;

        public Deck deck;

        /// <summary>Number of ribbons of pollen.</summary>
        public int ribbons;

        /// <summary>How the ribbons hung.</summary>
        public PollenRibbons.Snapshot rib;

        /// <summary>Pixels by which air and stars had moved past the planet.</summary>
        public float airShift, starShift;

        /// <summary>Pixels by which the view was lifted, and its speed upwards.</summary>
        public float lift, liftV;

        public Crew crew;

        /// <summary>Shares of the whole progress: what earlier loads have done, and what this load does.</summary>
        public float from, span;

        /// <summary>Seconds since the program's start at which the photo was taken.</summary>
        public double shotAt;

        /// <summary>The overlays of the old world's screen. They stay as they were until the new world shows its own.</summary>
        public readonly List<SceneObject> overlays = [];

        /// <summary>The ribbons' sound.</summary>
        public AudioSource hum;

        /// <summary>voice plays the small screen's sounds; voiceHost is the object that holds them.</summary>
        public SceneObject voiceHost;
        public FlatVoice voice;

        public void DropOverlays()
        {
            overlays.ForEach(static overlay => overlay.Discard());
            overlays.Clear();
        }

        public void Free()
        {
            DropOverlays();
            photo.Discard();
            hum.Alive()?.Object.Discard();
            voiceHost.Discard();
        }
    }

    [Lasting(Because.HANDOVER)] static Pass pass;

    /// <summary>Whether a photo waits for the next world.</summary>
    public static bool Pending => pass != null;

    /// <summary>Called when the world is about to go: keeps the music, and the overlays on the screen.</summary>
    public static void Depart()
    {
        if (!Pending) return;
        Soundtrack.KeepAcross();
        if (pass.overlays.Count > 0) return;
        foreach (var canvas in SceneOverlays()) Carry(canvas);
    }

    /// <summary>Called when the world stays after all: drops what was kept.</summary>
    public static void Cancel()
    {
        pass?.Free();
        pass = null;
        if (Active) Abandon();
    }

    /// <summary>Hands the cover on, to cover one more load.</summary>
    public static void Relay()
    {
        if (I.Alive() is not { p: { } next } cover) return;
        (next.loaderAt, next.loaderLamp, next.rib) = (cover.loader.At, cover.loader.LampK, cover.ribbons.Save());
        next.from += next.span;
        next.span = Math.Max(0, 1 - next.from);
        (pass, cover.p, cover.loader.Silent) = (next, null, true);
        Soundtrack.KeepAcross();
    }

    static Canvas[] SceneOverlays() => Array.FindAll(Scenes.All<Canvas>(), static c => c.Root && c.Enabled && !c.Object.Kept);

    /// <summary>
    /// Keeps an overlay for the next world. It keeps its pictures and texts, but none of the game's code runs on it any more.
    /// </summary>
    static void Carry(Canvas canvas)
    {
        try
        {
            foreach (var script in canvas.Object.GetAll<Component>(inactiveToo: true))
                if (script is not OwnedAssets && script.GetType().Assembly != typeof(Canvas).Assembly) script.DiscardNow();
            if (!canvas.Lives()) return;
            canvas.Object.Keep();
            pass.overlays.Add(canvas.Object);
        }
        catch (Exception error)
        {
            Log.Warn($"Перелёт: надписи «{canvas.Object.Name}» не переехали — {error.Message}");
        }
    }
}
