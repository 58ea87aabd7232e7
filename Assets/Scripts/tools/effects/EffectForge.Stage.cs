namespace Tarnwel;

// What the film shows: a piece of ground far from all play, and the camera in front of it.
public sealed partial class EffectForge
{
    /// <summary>Sorting order of the ground.</summary>
    const int SOIL_ORDER = 7046;

    /// <summary>Minimum and maximum side of the film in pixels.</summary>
    const int LEAST_SIDE = 32, MOST_SIDE = 4096;

    /// <summary>Place of the film's camera in the order in which cameras draw.</summary>
    const float EYE_DEPTH = -50;

    /// <summary>Distance of the camera in front of the stage.</summary>
    const float EYE_Z = -60;

    static readonly Color STAGE_BACK = new(0.055f, 0.06f, 0.09f);

    SceneObject stage;
    SpriteRenderer soil;
    Camera eye;
    RenderTexture film;

    /// <summary>Pixels of the world that the camera has been dragged aside.</summary>
    Vector2 pan;

    float Scale => canvas.Lives() ? canvas.ScaleFactor : 1;

    /// <summary>Pixels of the world in a pixel of the screen. The film's frame takes one unit on each side.</summary>
    float WorldPerPixel => eye.Lives() ? 2 * eye.HalfHeight / Math.Max(Scale * (filmH - 2), 1) : 0;

    void MakeStage()
    {
        if (stage.Lives()) return;
        stage = new("FxStage") { Position = Fx.SPOT };
        var earth = Tex.One("ground");
        soil = stage.AddSprite("soil", World.UnlitMaterial, SOIL_ORDER, earth, shown: ground);
        if (earth.Lives()) soil.Object.LocalPosition = new(-earth.Bounds.Center.X, -earth.Bounds.Top);

        eye = new SceneObject("fxEye", stage).Add<Camera>();
        (eye.ClearColor, eye.Depth, eye.Near, eye.Far) = (STAGE_BACK, EYE_DEPTH, 0.1f, 400);
        // Things that only block the sun's rays aren't seen in the game either.
        eye.Mask = ~(1 << SunShafts.SHAFT_ONLY);
        eye.Object.Z = EYE_Z;
    }

    /// <summary>Makes the film's picture with one pixel per pixel of the screen, whatever the window's scale.</summary>
    void MakeFilm()
    {
        int width = Math.Clamp(Maths.RoundInt(Scale * (filmW - 2)), LEAST_SIDE, MOST_SIDE);
        int height = Math.Clamp(Maths.RoundInt(Scale * (filmH - 2)), LEAST_SIDE, MOST_SIDE);
        if (film.Lives() && film.Width == width && film.Height == height) return;
        (eye.Target, screen.Texture) = (null, null);
        if (film.Lives()) film.DiscardNow();
        film = new(width, height, depth: true) { Name = "EffectForgeFilm", Filter = Filtering.Point };
        (eye.Target, screen.Texture) = (film, film);
    }

    /// <summary>Applies the chosen speed, zoom and pan. Without pan the ground lies a quarter of the way up the film.</summary>
    void Paint()
    {
        Fx.Speed = SPEEDS[speedAt];
        SettingsMenu.Caption(speedButton).Text = SPEED_TIPS[speedAt];
        Mark(speedButton, speedAt > 0);
        if (!eye.Lives()) return;
        float height = filmH / (2 * ZOOMS[zoomAt]);
        eye.HalfHeight = height / 2;
        eye.Object.LocalPosition = pan + new Vector2(0, height / 4);
    }
}
