namespace Tarnwel;

/// <summary>
/// The clouds that are there in any weather. For each view the graphics card paints a small picture of the air and one of
/// the clouds in it, which a layer in front of the sky shows.
/// </summary>
public static partial class SkyReal
{
    /// <summary>Sorting order of the cloud layer.</summary>
    const int ORDER_CLOUDS = -90;

    /// <summary>Number of the shader's pass that blurs.</summary>
    const int BLUR_PASS = 1;

    /// <summary>Maximum painted pixels that the blur reaches to each side.</summary>
    const int MOST_BLUR = 64;

    /// <summary>Smallest side of a painted pixel, in pixels of the world, whatever the settings say.</summary>
    const float LEAST_PIXEL = 0.25f;

    /// <summary>Blur in painted pixels below which the clouds stay sharp.</summary>
    const float LEAST_BLUR = 0.05f;

    /// <summary>Pixels by which the sky's square is wider and higher than the view.</summary>
    const float BEYOND_VIEW = 2;

    /// <summary>Speed at which patches of cloudy air come nearer, as a share of the clouds' own speed sideways.</summary>
    const float DRIFT_NEARER = 0.35f;

    static readonly int SkyTexId = Shaders.Id("_SkyTex"), FadeId = Shaders.Id("_Fade");
    static readonly int BlurId = Shaders.Id("_Blur"), ViewId = Shaders.Id("_View"), BanksId = Shaders.Id("_Banks");

    /// <summary>How much sunlight the clouds get: 1 by day, and at night as much as there is daylight.</summary>
    [Party] public static float SunRise = 1;

    /// <summary>Height of the sun for the clouds' glow at dawn, as <see cref="World.CloudSunEl"/> returns it.</summary>
    [Party] public static float SunEl = float.NaN;

    [Lasting(Because.ASSET)] static Material airMat, realMat, banksMat, cloudMat, blurMat;
    [Lasting(Because.ASSET)] static SkyPictures[] views;
    [Lasting(Because.SCRATCH)] static readonly CommandList painting = new();

    [Party] static SpriteRenderer cloudSr;
    [Party] static SkyPictures shown;

    /// <summary>Metres that the clouds have drifted to the right, and that patches of cloudy air have come nearer.</summary>
    [Party] static float flowX, flowZ;

    static GameConfig.CloudsCfg Cfg => GameConfig.I.clouds;

    public static bool On => RenderTexture.CanCopy && Cfg.real > 0.5f;

    /// <summary>The picture of the air that the last view got; null while these clouds are switched off.</summary>
    public static Texture AirShown => On ? shown?.Air : null;

    /// <summary>Updates the sky in a view, and paints its pictures if the view can be seen.</summary>
    /// <param name="sr">The square that shows the sky. quadSize is its size in the world.</param>
    /// <param name="slot">The view, 0 or 1.</param>
    /// <param name="window">The part of the view that the screen shows, 0..1.</param>
    public static void Frame(Material sky, SpriteRenderer sr, Vector2 quadSize, float camX, float dt, int slot, Rect window)
    {
        if (!sky.Lives()) return;
        bool on = On && LightCore.Air >= 0.001f;
        var view = sky.Values.Vector(ViewId);
        // The first view is drawn first. If only the second player is in space, the cloud layer, which both share, stays on.
        if (slot == 0) Drift(dt);
        else if (!on) return;
        sr.Material = sky;
        if (on && !cloudSr.Lives()) Hang(sr);
        if (cloudSr.Lives()) cloudSr.Enabled = on;
        if (!on) return;

        // Z and W are the bottom and top of the view without any lift, as in World.SkyFrame.
        float high = Math.Max(view.W - view.Z, 1), pixel = Math.Max(Cfg.pixel, LEAST_PIXEL);
        horizonNow = HorizonAt(quadSize.Y / (high + BEYOND_VIEW));
        if (slot == World.OwnSeat) (lastTop, lastCamX, haveFrame) = (view.W, camX, true);

        // The pictures keep their size while the view zooms. A hair less, or rounding would add a row now and then.
        float shape = (quadSize.X - BEYOND_VIEW) / Math.Max(quadSize.Y - BEYOND_VIEW, 1);
        var cells = (new Vector2(high * shape, high) + new Vector2(BEYOND_VIEW)) / pixel - new Vector2(0.01f);
        var pictures = views[slot == 1 ? 1 : 0];
        bool fresh = pictures.Fit(Math.Max(Maths.CeilInt(cells.X), 1), Math.Max(Maths.CeilInt(cells.Y), 1));
        float sigma = Cfg.blur / pixel;
        // The host's view isn't drawn on his guest's machine.
        bool drawn = World.I.ViewCamera(slot) is { Enabled: true };
        if (fresh || shown == null || drawn && sr.Seen) Draw(sky, pictures, camX, sigma, window);
        pictures.Clouds.Filter = sigma > LEAST_BLUR ? Filtering.Smooth : Filtering.Point;
        airMat.CopyValues(sky);
        sr.Material = airMat;
        Show(slot);
    }

    /// <summary>Makes the sky and its cloud layer show a view's pictures.</summary>
    /// <param name="view">The view's number. The watch windows, 2 and 3, show the first view's sky.</param>
    public static void Show(int view)
    {
        if (!cloudSr.Lives()) return;
        int slot = view == 1 ? 1 : 0;
        shown = views[slot].Air.Lives() ? views[slot] : views[1 - slot];
        cloudMat.Values.Set(FadeId, LightCore.Air);
        cloudMat.Values.Set(SkyTexId, shown.Clouds);
        airMat.Values.Set(SkyTexId, shown.Air);
    }

    static void Hang(SpriteRenderer sky)
    {
        if (!realMat.Lives())
        {
            var show = Assets.Load<Material>("Materials/SkyShow");
            (cloudMat, blurMat) = (new(show, "SkyShow clouds"), new(show, "SkyShow blur"));
            airMat = new(Assets.Load<Material>("Materials/SkyAir"), "SkyAir");
            realMat = new(Assets.Load<Material>("Materials/SkyReal"), "SkyReal");
            banksMat = new(Assets.Load<Material>("Materials/SkyBanks"), "SkyBanks");
            views = [new(), new()];
        }
        cloudSr = sky.Object.AddSprite("SkyClouds", cloudMat, ORDER_CLOUDS, sky.Sprite);
        SunShafts.Block(cloudSr.Object);
    }

    static void Drift(float dt)
    {
        flowX += (Cfg.drift + (Weather.I.Alive()?.WindNow ?? 0) * Cfg.wind) * dt;
        flowZ += DRIFT_NEARER * Cfg.drift * dt;
    }

    static void Draw(Material sky, SkyPictures into, float camX, float sigma, Rect window)
    {
        Setup(banksMat, sky, into.Air, camX);
        Setup(realMat, sky, into.Air, camX);
        realMat.Values.Set(BanksId, into.Banks);
        // Clouds that are to be blurred are first painted sharp, and all at once.
        var (part, outlines) = sigma > LEAST_BLUR ? (new(0, 0, 1, 1), true)
            : into.NextPart(sky.Values, sky.Values.Vector(ViewId), HorizonNow, camX, window);
        painting.Clear();
        if (outlines)
        {
            painting.SetTarget(into.Banks);
            painting.Fill(banksMat);
        }
        painting.SetTarget(into.Air, into.Clouds);
        painting.Fill(realMat, part: part);
        painting.Run();
        if (sigma <= LEAST_BLUR) return;
        Blur(into.Clouds, into.Temp, new(1f / into.Air.Width, 0), sigma);
        Blur(into.Temp, into.Clouds, new(0, 1f / into.Air.Height), sigma);
    }

    static void Blur(RenderTexture from, RenderTexture to, Vector2 step, float sigma)
    {
        blurMat.Values.Set(SkyTexId, from);
        blurMat.Values.Set(BlurId, new Vector4(step, sigma, Math.Clamp(Maths.CeilInt(3 * sigma), 1, MOST_BLUR)));
        painting.Clear();
        painting.SetTarget(to);
        painting.Fill(blurMat, BLUR_PASS);
        painting.Run();
    }
}
