namespace Tarnwel;

// The end of the cover, once the new platform stands: the photo goes into the world's own view and fades there, and the world
// takes the sounds over. The field p holds what the old world has left. eye is the cover's camera, WorldEye the world's. loader
// is the cover's copy of the platform's small screen, which shows how far the flight has come.
public sealed partial class FlightCover
{
    /// <summary>Seconds of the fade, and the most that the cover then waits for the sounds to be taken over.</summary>
    const float FADE = 0.3f, SOUND_WAIT = 3;

    /// <summary>The most frames for which the cover waits until the world's camera is in orbit.</summary>
    const int LEAVE_WAIT = 30;

    /// <summary>Sorting order of the fading photo.</summary>
    const int FADING_ORDER = 7207;

    /// <summary>The new platform's own small screen.</summary>
    ShuttleLoader real;

    /// <summary>The new platform's own ribbons of pollen.</summary>
    PollenRibbons realRibs;

    /// <summary>
    /// leaving: true once the new platform stands, or has failed to come, so that the cover may go. leaveFrames: frames since
    /// then.
    /// </summary>
    bool leaving;
    int leaveFrames;

    /// <summary>Pixels from the photographed platform to the new one.</summary>
    float shiftX;

    /// <summary>Seconds since the fade began; negative before that.</summary>
    float fadeT = -1;

    bool Fading => fadeT >= 0;

    /// <summary>Lets the cover fade as soon as the world's camera sees the new platform.</summary>
    /// <param name="dx">Pixels from the photographed platform to the new one.</param>
    /// <param name="screen">The new platform's own screen, silent for now.</param>
    public void Leave(float dx, ShuttleLoader screen, PollenRibbons ribs)
    {
        if (leaving) return;
        (leaving, shiftX, real, realRibs) = (true, dx, screen, ribs);
        if (screen != null) loader.Start(screen.At);
        loader.Target = 1;
        Log.Info($"Перелёт: платформа встала под обложкой через {(p == null ? 0 : Ms(p.shotAt))} мс после снимка, сдвиг {dx:0}");
    }

    /// <summary>Lets the cover fade although there is no platform under it.</summary>
    public static void Abandon()
    {
        Log.Warn("Перелёт: платформа под обложкой не встала — обложка тает без неё");
        I.Alive()?.Leave(dx: 0, screen: null, ribs: null);
    }

    protected override void OnLate()
    {
        if (Fading)
        {
            PlacePhoto(WorldEye);
            return;
        }
        HushNew();
        if (!leaving || leaveFrames++ == 0) return;
        if (leaveFrames > LEAVE_WAIT + 1 || WorldEye is { } world && OrbitView.SpaceOnly(world)) Switch();
    }

    /// <summary>Moves the photo from the cover's camera into the world's, and begins to fade it.</summary>
    void Switch()
    {
        photo?.Enabled = WorldEye != null && p != null;
        photo?.Object.Layer = OrbitView.ORBIT;
        photo?.Order = FADING_ORDER;
        PlacePhoto(WorldEye);
        eye?.Object.DiscardNow();
        ribbons.Destroy();
        ribbons = null;
        var screen = loader.Renderer;
        screen.Object.Position += new Vector2(shiftX, 0);
        (screen.Object.Layer, screen.Order, fadeT) = (OrbitView.ORBIT, FADING_ORDER + 1, 0);
        DropOverlays();
        Log.Info($"Перелёт: кадр отдан миру через {leaveFrames - 1} кадр. — обложка тает");
    }

    /// <summary>Removes the old world's overlays, and shows the new one's.</summary>
    void DropOverlays()
    {
        foreach (var canvas in hushed)
            canvas.Alive()?.Enabled = !(ReleaseMode.On && canvas.Object.Get<CheatBar>() != null);
        hushed.Clear();
        p?.DropOverlays();
    }

    void Fade()
    {
        if (fadeT == 0) TellMatch();
        fadeT += Time.RealDelta;
        loader.Tick(Time.Delta);
        photo?.Color = Color.White.WithAlpha(1 - Ease.Smooth(fadeT / FADE));
        if (fadeT < FADE) return;
        loader.Renderer.Color = Color.Clear;
        photo?.Enabled = false;
        if (p != null && !HandSoundsOver() && fadeT < FADE + SOUND_WAIT) return;
        real?.Silent = false;
        p?.voice.Hush();
        Object.Discard();
    }

    /// <summary>Logs by how much the world's view differs from the photo.</summary>
    void TellMatch()
    {
        if (p?.view is not { } view || WorldEye is not { } world) return;
        var off = world.Object.Position - view.Pos - new Vector2(shiftX, 0);
        Log.Info($"Перелёт: кадр мира против фотографии — сдвиг {off.X:0.00}, {off.Y:0.00} пикс, обзор "
            + $"{view.Size:0.0} → {world.HalfHeight:0.0}");
    }

    /// <summary>Gives the sounds to the world; returns false while it can't take them yet.</summary>
    bool HandSoundsOver()
    {
        if (Sfx.Quiet) return false;
        if (p.hum.Lives())
        {
            if (realRibs == null || !Sfx.LoopTake(realRibs.HumOwner, HUM, p.hum.Seconds, p.hum.Volume)) return false;
            p.hum.Object.DiscardNow();
        }
        loader.Silent = true;
        if (real == null) return true;
        real.Silent = false;
        return !p.voice.LoopNow(BAR, out float time, out float volume) || Sfx.LoopTake(real.Renderer, BAR, time, volume);
    }
}
