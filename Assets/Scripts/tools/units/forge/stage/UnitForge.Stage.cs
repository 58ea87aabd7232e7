namespace Tarnwel;

// A small stage far outside the game's view, with a camera of its own. It runs by real time: the game stands still meanwhile.
public sealed partial class UnitForge
{
    const int STAGE_LAYER = 3;
    const int CHECKERS_ORDER = -40, BACK_ORDER = -20, SOIL_ORDER = -10;

    static readonly Vector2 FAR = new(100_000, 60_000);

    /// <summary>Colour of the thin line on which the unit stands.</summary>
    static readonly Color GROUND = new(0.28f, 0.32f, 0.4f);

    SceneObject stage, unitRoot;
    Camera eye;
    Rig rig;

    /// <summary>Shows a unit that is drawn in one piece.</summary>
    SpriteRenderer whole;
    SpriteRenderer soil, back, checkers;

    /// <summary>Pixels that the unit has walked while the soil was shown. The land is shifted back by as many.</summary>
    float way;

    void MakeStage()
    {
        if (stage.Lives() || App.NoGraphics) return;
        stage = new("UnitForgeStage") { Position = FAR };
        var groundLine = stage.AddSprite("ground", World.UnlitMaterial, SOIL_ORDER, PixelDots.Pixel(), new(-2000, -1));
        (groundLine.Color, groundLine.Object.Scale) = (GROUND, new(4000, 1));
        unitRoot = new("unit", stage);
        rig = new(unitRoot, World.UnlitMaterial, 0, onShow: true) { HazeLayer = STAGE_LAYER };
        whole = stage.AddSprite("whole", World.UnlitMaterial, shown: false);
        back = stage.AddSprite("back", World.UnlitMaterial, BACK_ORDER, Tex.One("bg_near"));
        checkers = stage.AddSprite("checkers", World.UnlitMaterial, CHECKERS_ORDER, CheckerArt(0), shown: false);
        soil = stage.AddSprite("soil", World.UnlitMaterial, SOIL_ORDER, Tex.One("ground"));
        eye = new SceneObject("eye", stage).Add<Camera>();
        (eye.ClearColor, eye.Mask, eye.Near, eye.Far) = (STAGE_BACK, 1 << STAGE_LAYER, 0.1f, 200);
        eye.Object.Z = -20;
        ToStageLayer(stage);
        Log.Info($"Конструктор юнитов: просмотр готов, юнитов в списке {UnitFit.Kits.Count}, стыков {UnitFit.Joints.Count}");
    }

    void ForgetStage() => (rig, unitRoot, dressed, demo, aura, whole) = (null, null, null, null, null, null);

    static void ToStageLayer(SceneObject part)
    {
        part.Layer = STAGE_LAYER;
        foreach (var child in part.Children) ToStageLayer(child);
    }

    SpriteRenderer StagePart(string name)
    {
        var part = stage.AddSprite(name, World.UnlitMaterial);
        part.Object.Layer = STAGE_LAYER;
        return part;
    }

    /// <summary>
    /// Moves the tiled pictures behind the unit as it walks. They reach beyond the view by a tile on each side.
    /// </summary>
    void MoveLand(float dt)
    {
        // Height above the ground of the upper edge of the land behind.
        const float BACK_TOP = 99;

        // Pixels after which the way begins again at 0: a whole number of both pictures' widths, 1280 and 1920.
        const float MOST_WAY = 46_080;

        Vector2 view = new Vector2(film.Width, film.Height) / zoom;
        // Only wrecks that crawl have an aura.
        bool crawls = demo != null && !string.IsNullOrEmpty(shape.Aura);
        if (!hideSoil && crawls) way = demo.Travel;
        else if (!hideSoil && mode == Mode.Walk) way = Maths.Repeat(way + shape.Speed * dt, MOST_WAY);

        soil.Enabled = !hideSoil;
        back.Enabled = !hideBack;
        Tile(soil, view.X, 0, smooth: crawls);
        Tile(back, view.X, BACK_TOP, smooth: false);
        PlaceCheckers(view);
    }

    /// <param name="smooth">Whether the land moves by fractions of a pixel.</param>
    void Tile(SpriteRenderer land, float view, float y, bool smooth)
    {
        if (!land.Enabled || !land.Sprite.Lives()) return;
        var tile = land.Sprite.Rect.Size;
        float gone = Maths.Repeat(way, tile.X), left = -view / 2 - tile.X;
        land.TiledSize = new(3 * tile.X + view, tile.Y);
        land.Object.LocalPosition = new(
            tile.X * Maths.Round(pan.X / tile.X) + (smooth ? Maths.Round(left) - gone : Maths.Round(left - gone)), y);
    }

    void PlaceCheckers(Vector2 view)
    {
        // The picture lies around its middle. It grows by two tiles at a time, so that the pattern doesn't shift.
        const int TILE = 2 * CHECKER_CELL, STEP = 2 * TILE;
        int shade = MixOn ? lastChecker : checkerLevel;   // counts from 1; 0 for no checkers
        checkers.Enabled = shade > 0;
        if (shade == 0) return;
        checkers.Sprite = CheckerArt(shade - 1);
        checkers.Color = Color.White.WithAlpha(MixOn ? 0.5f : 1);
        checkers.TiledSize = STEP * new Vector2(MathF.Ceiling(view.X / STEP) + 2, MathF.Ceiling(view.Y / STEP) + 2);
        var at = eye.Object.LocalPosition;
        checkers.Object.LocalPosition = new(
            STEP * Maths.Round(at.X / STEP) - Maths.Round(Maths.Repeat(way, TILE)), TILE * Maths.Round(at.Y / TILE));
    }
}
