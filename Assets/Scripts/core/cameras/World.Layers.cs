namespace Tarnwel;

/// <summary>
/// The land behind everything is made of planes that repeat sideways and move against each other. They are placed again for each
/// camera that draws, so only changed values are written.
/// </summary>
public partial class World
{
    const float LAND_FADE = 90;

    /// <summary>How much of the far land can be seen, and how far it has sunk.</summary>
    [Party] public static float LandSeen = 1;
    [Party] public static float LandDrop;

    static readonly int LandDropId = Shaders.Id("_LandDrop");

    public void PlaceLayers()
    {
        float cx = V.Cam.Object.Position.X, width = ViewW;
        PlaceScenery(cx);
        float wider = Math.Max(0.01f, V.Cam.HalfHeight / (HALF_SCREEN / BaseZoom));
        PlaceFore();
        (LandSeen, LandDrop) = (1, 0);
        foreach (var layer in layers) PlaceLayer(layer, cx, width, wider);
        PlaceLocations(cx);
        Shaders.Values.Set(LandDropId, LandDrop);
    }

    void PlaceLayer(in Layer layer, float cx, float width, float wider)
    {
        var plane = layer.Sr;
        var foot = feet.GetValueOrDefault(plane);
        bool shown = LayerShown(layer);
        if (plane.Enabled != shown) plane.Enabled = shown;
        if (!shown)
        {
            Windows.Show(plane, Daylight);
            if (foot.Lives() && foot.Enabled) foot.Enabled = false;
            return;
        }

        // Far planes keep more of their size when the view widens.
        float size = layer.Plane < 0 ? 1 : Maths.Pow(wider, Maths.Clamp01(PlaneKeep(layer.Plane)));
        if (Math.Abs(plane.Object.Scale.X - size) > SAME) plane.Object.Scale = new(size, size);
        float tiled = 2 * layer.Width + width / size, height = plane.Sprite.Bounds.H;
        if (Math.Abs(plane.TiledSize.X - tiled) > 1) plane.TiledSize = new(tiled, height);

        Windows.Show(plane, Daylight);
        float y = LayerTop(layer, size, height);
        float tile = layer.Width * size, start = cx - cx * layer.Scroll * size, left = cx - width / 2;
        plane.Object.Position = new(start + tile * MathF.Floor((left - start) / tile), y);
        if (foot.Lives()) PlaceFoot(foot, plane, y - size * height + 1, size);
    }

    bool LayerShown(in Layer layer)
    {
        if (HideParallax && layer.Plane is 0 or 1 or 2) return false;
        return !LayoutScreen.Holds || layer.Sr == groundLayer;
    }

    float LayerTop(in Layer layer, float size, float height)
    {
        float anchor = layer.Sr == foreLayer ? ForeBottom + height : layer.Y;
        float lift = layer.Scroll >= 1 ? ViewLift : Math.Max(ViewSkyLift, ViewLift);
        float drop = PlaneDrop(layer.Scroll, lift);
        float y = anchor * size + ViewLift - drop;
        if (layer.Plane == 0)
        {
            LandDrop = drop;
            LandSeen = Ease.Smooth((y - (V.Cam.Object.Position.Y - V.Cam.HalfHeight)) / LAND_FADE);
        }
        // No gap may open between the nearest plane and the ground.
        return layer.Plane == nearPlane ? Math.Min(y, size * height - 1) : y;
    }

    /// <summary>Fills what opens under a plane that has risen.</summary>
    static void PlaceFoot(SpriteRenderer foot, SpriteRenderer plane, float gap, float size)
    {
        bool open = gap > 0.01f;
        if (foot.Enabled != open) foot.Enabled = open;
        if (!open) return;
        foot.Object.Scale = new(1, gap / size);
        if (Math.Abs(foot.TiledSize.X - plane.TiledSize.X) > 0.5f) foot.TiledSize = new(plane.TiledSize.X, 1);
    }

    /// <summary>The places with planes of their own; the planner's screen sees each from its own middle.</summary>
    void PlaceLocations(float cx)
    {
        bool held = LayoutScreen.Holds;
        if (forest.Lives()) forest.Place(held ? forest.x : cx);
        if (derelict.Lives()) derelict.Place(held ? derelict.X : cx);
        if (glassworks.Lives()) glassworks.Place(held ? glassworks.X : cx);
        if (oracleDunes.Lives()) oracleDunes.Place(held ? oracleDunes.x : cx);
        if (TitanShaft.I.Lives()) TitanShaft.I.PlaceApron(held ? TitanShaft.I.X : cx);
    }
}
