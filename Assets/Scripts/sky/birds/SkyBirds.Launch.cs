namespace Tarnwel;

// A flock starts and ends where no view sees it.
public sealed partial class SkyBirds
{
    /// <summary>Views in which a flock can be seen.</summary>
    const int VIEWS = 2;

    /// <summary>Maximum number of large birds in a flock, whatever the settings say.</summary>
    const int BIG_MAX = 6;

    /// <summary>Minimum and maximum number of small birds in a flock.</summary>
    const int SMALL_MIN = 7, SMALL_MAX = 12;

    /// <summary>Lowest and highest flight, in pixels above the ground.</summary>
    const float Y_LO = 204, Y_HI = 230;

    /// <summary>Share of the camera's movement by which the lowest and the highest flocks shift on the screen.</summary>
    const float K_LO = 0.08f, K_HI = 0.05f;

    /// <summary>Pixels per second of a flock.</summary>
    const float SPEED_MIN = 16, SPEED_MAX = 36;

    /// <summary>Height of a flock's slow waves in pixels.</summary>
    const float WAVE_AMP_MIN = 2, WAVE_AMP_MAX = 7;

    /// <summary>Seconds of one such wave.</summary>
    const float WAVE_T_MIN = 6, WAVE_T_MAX = 13;

    /// <summary>Share by which the speed of wing beats differs between birds.</summary>
    const float FPS_SPREAD = 0.12f;

    /// <summary>Pixels from one rank of a wedge to the next.</summary>
    const float ROW_DX_MIN = 9, ROW_DX_MAX = 15, ROW_DY_MIN = 3, ROW_DY_MAX = 6;

    /// <summary>Pixels by which a bird strays from its place in the wedge.</summary>
    const float JITTER = 2;

    /// <summary>Pixels from the middle within which the birds of a swarm fly.</summary>
    const float SMALL_SPREAD_X = 22, SMALL_SPREAD_Y = 8;

    /// <summary>TAIL: a flock's length behind its leader. He starts and ends TAIL + MARGIN pixels beyond the widest view.</summary>
    const float MARGIN = 24, TAIL = 80;

    /// <summary>Pixels beyond the view's edge at which a bird still counts as seen.</summary>
    const float EDGE = 8;

    /// <summary>
    /// A view as the birds measure it: half its width and height in world pixels divided by K, the scale of birds in it, and
    /// the height above the ground whose sky it shows.
    /// </summary>
    readonly record struct Win(float Hw, float Hh, float K, float Sky);

    readonly Win[] wins = new Win[VIEWS];

    /// <summary>Half the width of the widest view, measured like Win.Hw.</summary>
    float reachX;

    /// <summary>Measures both views.</summary>
    void Windows(World w)
    {
        for (int view = 0; view < VIEWS; view++)
        {
            var camera = w.ViewCamera(view);
            float k = SkyEye.ScaleOf(camera);
            if (!camera.Lives()) wins[view] = new(Hw: 640, Hh: 360, K: 1, Sky: 0);
            else if (view > 0 && camera == w.ViewCamera(0)) wins[view] = wins[0];
            else wins[view] = new(camera.HalfWidth / k, camera.HalfHeight / k, k, w.SkyOf(view));
        }
        reachX = Math.Max(wins[0].Hw, wins[1].Hw);
    }

    /// <summary>Starts a flock beyond the edge of the views. Returns false if none is free, or if it would be seen.</summary>
    bool Launch(float camX, GameConfig.TreeCfg cfg)
    {
        if (Array.Find(flocks, static flock => !flock.On) is not { } f) return false;
        f.Kind = Demo ? launched % KINDS.Length : SharedRandom.Range(0, KINDS.Length);
        int one = Math.Clamp(Maths.RoundInt(cfg.birdMin), 1, BIG_MAX),
            other = Math.Clamp(Maths.RoundInt(cfg.birdMax), 1, BIG_MAX);
        var (least, most) = KINDS[f.Kind].Small ? (SMALL_MIN, SMALL_MAX) : (Math.Min(one, other), Math.Max(one, other));
        (f.Count, f.Dir, f.Y) = (SharedRandom.Range(least, most + 1), SharedRandom.Side, Vary(Y_LO, Y_HI));
        (f.Parallax, f.Speed) = (Maths.Lerp(K_LO, K_HI, Maths.Share(Y_LO, Y_HI, f.Y)), Vary(SPEED_MIN, SPEED_MAX));
        (f.WaveAmp, f.WaveW, f.Age) = (Vary(WAVE_AMP_MIN, WAVE_AMP_MAX), MathF.Tau / Vary(WAVE_T_MIN, WAVE_T_MAX), Vary(0, 20));
        (f.Sink, f.Gliding, f.GlideT, f.A) = (0, false, Vary(GLIDE_GAP_MIN, GLIDE_GAP_MAX), 1);
        f.X = f.Parallax * camX - f.Dir * (reachX + MARGIN + TAIL);
        // Without a picture, the usual size of a bird is assumed.
        f.Half = sheets[f.Kind] is [var first, ..] ? first.Bounds.Size / 2 : new(20, 14);
        for (int i = 0; i < f.Count; i++) Join(f, i);
        if (FlockSeen(f, camX)) return false;
        launched++;
        return f.On = true;
    }

    /// <summary>Gives a bird its place in the flock.</summary>
    void Join(Flock f, int i)
    {
        var (bird, kind, rank) = (f.Birds[i], KINDS[f.Kind], (i + 1) / 2);
        if (kind.Small) bird.Offset = new(Vary(-SMALL_SPREAD_X, SMALL_SPREAD_X), Vary(-SMALL_SPREAD_Y, SMALL_SPREAD_Y));
        else
        {
            bird.Offset = rank * new Vector2(-Vary(ROW_DX_MIN, ROW_DX_MAX), (i % 2 == 1 ? 1 : -1) * Vary(ROW_DY_MIN, ROW_DY_MAX));
            bird.Offset += new Vector2(Vary(-JITTER, JITTER), Vary(-JITTER, JITTER));
        }
        (bird.Fps, bird.T, bird.Sway) =
            (kind.Fps * Vary(1 - FPS_SPREAD, 1 + FPS_SPREAD), Vary(0, sheets[f.Kind].Length), Vary(0, MathF.Tau));
        bird.Sr.FlipX = f.Dir < 0;
    }

    bool FlockSeen(Flock f, float camX)
    {
        for (int i = 0; i < f.Count; i++)
        {
            var at = BirdSpot(f, f.Birds[i]) - new Vector2(f.Parallax * camX, World.CAMERA_Y);
            foreach (var win in wins)
            {
                float aside = Math.Abs(at.X), away = Math.Abs(at.Y - World.PlaneDrop(f.Parallax, win.Sky) / win.K);
                if (aside < win.Hw + f.Half.X + EDGE && away < win.Hh + f.Half.Y + EDGE) return true;
            }
        }
        return false;
    }
}
