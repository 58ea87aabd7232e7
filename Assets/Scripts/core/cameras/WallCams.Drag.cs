namespace Tarnwel;

// Where the two windows with views of the gunners' posts lie on the screen, and how they are dragged.
public sealed partial class WallCams
{
    /// <summary>Pixels between a window and the screen's corner, until it is dragged.</summary>
    const int WATCH_PAD = 12;

    /// <summary>Minimum width of a window in pixels.</summary>
    const float WATCH_LEAST = 64;

    /// <summary>The windows' lower left corners, in screen pixels. They are stored as fractions of the screen.</summary>
    readonly Vector2[] watchAt = new Vector2[2];

    /// <summary>Index of the window that is being dragged; −1 for none.</summary>
    int watchDrag = -1;

    /// <summary>The point at which the mouse holds the dragged window, from its lower left corner.</summary>
    Vector2 watchGrab;

    static string WatchKey(int window) => window == 0 ? "WallCamL" : "WallCamR";

    static Vector2 WatchSize()
    {
        float width = Maths.Round(Math.Max(WATCH_LEAST, GameConfig.I.camera.watchSize / 100 * Display.Width));
        return new(width, Maths.Round(width / World.PLAIN_ASPECT));
    }

    static Vector2 ClampWatch(float x, float y, float w, float h) =>
        new(Math.Clamp(x, 0, Math.Max(0, Display.Width - w)), Math.Clamp(y, 0, Math.Max(0, Display.Height - h)));

    static Vector2 LoadWatchAt(int window)
    {
        string key = WatchKey(window);
        if (Prefs.Has(key + "X") && Prefs.Has(key + "Y"))
            return new Vector2(Prefs.Float(key + "X"), Prefs.Float(key + "Y")) * Display.Size;
        return new(window == 0 ? WATCH_PAD : Display.Width - WatchSize().X - WATCH_PAD, WATCH_PAD);
    }

    void SaveWatchAt(int window)
    {
        Prefs.Set(WatchKey(window) + "X", watchAt[window].X / Math.Max(Display.Width, 1));
        Prefs.Set(WatchKey(window) + "Y", watchAt[window].Y / Math.Max(Display.Height, 1));
        Prefs.Save();
    }

    void DragWatch()
    {
        if (GameInput.DebugMouse is not { } mouse) return;
        var size = WatchSize();
        if (watchDrag >= 0)
        {
            var at = mouse.Position - watchGrab;
            watchBox[watchDrag].Place = watchAt[watchDrag] = ClampWatch(at.X, at.Y, size.X, size.Y);
            if (!mouse.Left.Held) DropWatch();
        }
        else if (mouse.Left.Down) GrabWatch(mouse.Position, size);
    }

    /// <summary>Takes hold of the window under the mouse. The right one lies on top.</summary>
    void GrabWatch(Vector2 mouse, Vector2 size)
    {
        for (int i = 1; i >= 0 && watchDrag < 0; i--)
        {
            var inside = mouse - watchAt[i];
            if (inside.X >= 0 && inside.Y >= 0 && inside.X < size.X && inside.Y < size.Y) (watchDrag, watchGrab) = (i, inside);
        }
    }

    /// <summary>Lets go of the window that is being dragged, and saves its place.</summary>
    void DropWatch()
    {
        if (watchDrag < 0) return;
        SaveWatchAt(watchDrag);
        watchDrag = -1;
    }
}
