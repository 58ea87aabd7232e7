namespace Tarnwel;

/// <summary>Flocks of birds that cross the sky once the air can be breathed.</summary>
public sealed partial class SkyBirds
{
    /// <summary>Sorting order of the birds.</summary>
    const int ORDER = -18;

    /// <summary>Maximum number of flocks at once, and most birds in one.</summary>
    const int MAX_FLOCKS = 6, MAX_BIRDS = 12;

    /// <summary>Depth of the first bird, and how much deeper each further one lies.</summary>
    const float Z0 = 1.5f, Z_STEP = 0.002f;

    /// <summary>Seconds between two reports in a simulation's log.</summary>
    const float REPORT_GAP = 30;

    /// <summary>Darkness of the sky from which on no flock starts.</summary>
    const float DARK_STOP = 0.45f;

    /// <summary>Strength of rain, storm or dust from which on no flock starts.</summary>
    const float WET_STOP = 0.35f;

    /// <summary>How many times longer the wait for the next flock is in wet weather, at most.</summary>
    const float RAIN_SLOW = 3;

    /// <summary>How many times shorter the wait is in the demonstration.</summary>
    const float DEMO_FAST = 4;

    /// <summary>Darkness of the sky at which birds begin to fade, and at which they are gone.</summary>
    const float DARK_FADE_FROM = 0.6f, DARK_FADE_TO = 0.85f;

    /// <summary>Strength of dust at which birds begin to fade, and at which they are gone.</summary>
    const float DUST_HIDE_FROM = 0.5f, DUST_HIDE_TO = 0.9f;

    /// <param name="GlideFrame">The frame in which the wings are held out, as FarBirds in /tools/art paints it.</param>
    /// <param name="Small">Small birds fly in a swarm, large ones in a wedge.</param>
    sealed record Breed(string Sheet, float Fps, int GlideFrame, bool Small);

    static readonly Breed[] KINDS =
    [
        new("sky_bird_a",    14, 3,  false),
        new("sky_bird_b",    20, 14, false),
        new("sky_bird_c",    11, 3,  false),
        new("sky_birdlet_d", 18, 2,  true),
        new("sky_birdlet_e", 24, 2,  true),
        new("sky_birdlet_f", 16, 2,  true),
    ];

    /// <summary>True for a demonstration, in which birds fly before there is oxygen.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool Demo;

    readonly Flock[] flocks = new Flock[MAX_FLOCKS];
    readonly Sprite[][] sheets = Array.ConvertAll(KINDS, kind => Tex.Frames(kind.Sheet));

    /// <summary>Seconds until the next flock. They pass more slowly in rain, and not at all while no flock may start.</summary>
    float wait;

    /// <summary>Number of flocks that have started so far.</summary>
    int launched;

    /// <summary>Whether reports go to a simulation's log.</summary>
    readonly bool sim = LaunchKeys.Has("--sim");

    /// <summary>Seconds of the simulation so far, and those at which the next report is due.</summary>
    float simT, simNext = REPORT_GAP;

    public SkyBirds(SceneObject parent)
    {
        var root = new SceneObject("sky_birds", parent);
        for (int n = 0; n < MAX_FLOCKS * MAX_BIRDS; n++)
        {
            var sr = root.AddSprite("bird", World.LitMaterial, ORDER, shown: false);
            sr.Object.LocalZ = Z0 + Z_STEP * n;
            (flocks[n / MAX_BIRDS] ??= new()).Birds[n % MAX_BIRDS] = new() { Sr = sr };
        }
    }

    public void Tick(float dt)
    {
        if (World.I.Alive() is not { } w || Weather.I.Alive() is not { } wx) return;
        dt = Math.Max(dt, 0);
        Windows(w);
        Await(w, Math.Max(wx.Rain, Math.Max(wx.Storm, wx.Dust)), dt);
        float opacityInDark = 1 - Ease.Smooth(Maths.Share(DARK_FADE_FROM, DARK_FADE_TO, LightCore.SkyDark));
        float opacity = opacityInDark * (1 - Ease.Smooth(Maths.Share(DUST_HIDE_FROM, DUST_HIDE_TO, wx.Dust)));
        foreach (var flock in flocks)
            if (flock.On) Fly(flock, dt, w.CameraX, opacity);
        if (sim) Report(dt);
    }

    /// <summary>Puts the birds where the current view sees them.</summary>
    public void Place()
    {
        if (World.I.Alive() is not { } w || !w.ViewCam.Lives()) return;
        var eye = new SkyEye(w.ViewCam);
        float lift = Math.Max(World.SkyLiftNow, World.LiftNow);
        foreach (var flock in flocks)
            for (int i = 0; flock.On && i < flock.Count; i++)
            {
                var (bird, at) = (flock.Birds[i].Sr.Object, BirdSpot(flock, flock.Birds[i]));
                float drop = w.CloudDrop + World.PlaneDrop(flock.Parallax, lift);
                bird.Position = eye.Spot(at.X - w.SkyAnchorX * flock.Parallax, at.Y - flock.Half.Y, drop);
                bird.Scale = new(eye.Scale);
            }
    }

    /// <summary>Starts the next flock when it is due. wet: strength of the bad weather, which delays it.</summary>
    void Await(World w, float wet, float dt)
    {
        var cfg = GameConfig.I.tree;
        bool allowed = Demo || w.OxygenFreed && w.oxyRun >= Math.Max(cfg.birdDelay, 0) * World.SolLength;
        // The last condition: nobody sees the birds while all views look at space.
        if (!allowed || wet >= WET_STOP || LightCore.SkyDark >= DARK_STOP || World.MostAir <= 0.5f) return;
        wait -= dt / Maths.Lerp(1, RAIN_SLOW, wet / WET_STOP);
        if (wait > 0 || BackdropForge.On || Flying() >= Math.Clamp(Maths.RoundInt(cfg.birdFlocks), 1, MAX_FLOCKS)) return;
        if (!Launch(w.CameraX, cfg)) return;
        float least = Math.Max(1, Math.Min(cfg.birdGapMin, cfg.birdGapMax));
        wait = Vary(least, Math.Max(least, Math.Max(cfg.birdGapMin, cfg.birdGapMax))) / (Demo ? DEMO_FAST : 1);
    }

    int Flying()
    {
        int count = 0;
        foreach (var flock in flocks) count += flock.On ? 1 : 0;
        return count;
    }

    void Report(float dt)
    {
        simT += dt;
        if (simT < simNext) return;
        simNext += REPORT_GAP;
        int birds = flocks.Sum(flock => flock.On ? flock.Count : 0);
        Log.Info(FormattableString.Invariant($"birds flocks={Flying()} birds={birds} launched={launched}"));
    }
}
