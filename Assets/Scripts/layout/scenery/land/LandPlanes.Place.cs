namespace Tarnwel;

// The planes are placed again for each camera that looks, so nothing is written that hasn't changed.
public sealed partial class LandPlanes
{
    /// <summary>The farthest plane counts as seen whole once its top is this many pixels above the view's lower edge.</summary>
    const float LAND_FADE = 90;

    /// <summary>Changes of size up to this aren't written.</summary>
    const float SAME = 0.0001f;

    /// <summary>Alpha, of 255, above which a plane hides what is behind it.</summary>
    const byte HIDES = 128;

    static readonly int LandDropId = Shaders.Id("_LandDrop");

    /// <summary>Share of the farthest plane that can be seen in the current view, 0 to 1.</summary>
    public float LandSeen { get; private set; } = 1;

    /// <summary>Pixels that the farthest plane has sunk below a view that rises.</summary>
    float LandDrop;

    /// <summary>Puts all planes where the current view sees them.</summary>
    public void PlaceLayers()
    {
        float wider = Math.Max(0.01f, w.V.Cam.HalfHeight / (World.SCREEN_H / 2 / World.BaseZoom));
        PlaceFore();
        (LandSeen, LandDrop) = (1, 0);
        foreach (var layer in layers) PlaceLayer(layer, w.V.Cam.Object.Position.X, w.ViewW, wider);
        Shaders.Values.Set(LandDropId, LandDrop);
    }

    /// <summary>
    /// Puts the colour below the ridge at the ridge's lower edge, and tells the light where the ridge's top is. Both change with
    /// the zoom at rest and with the ridge's picture.
    /// </summary>
    public void PlaceFore()
    {
        float bottom = ForeBottom;
        if (foreLayer.Lives()) LightCore.ForeTop = bottom + foreLayer.Sprite.Bounds.H;
        if (!foreFillSr.Lives()) return;
        var fill = foreFillSr.Object;
        if (Math.Abs(fill.Position.Y - (bottom - FORE_FILL)) > 0.01f) fill.Position = new(fill.Position.X, bottom - FORE_FILL);
    }

    /// <param name="cx">World x of the camera.</param>
    /// <param name="width">Width of the view.</param>
    /// <param name="wider">How many times more than at rest the view shows.</param>
    void PlaceLayer(in Layer layer, float cx, float width, float wider)
    {
        var plane = layer.Sr;
        var foot = feet.GetValueOrDefault(plane);
        bool shown = LayerShown(layer);
        if (plane.Enabled != shown)
        {
            plane.Enabled = shown;
            if (plane == foreLayer) belowRidge.Enabled = shown;
        }
        if (!shown)
        {
            w.Windows.Show(plane, w.Daylight);
            if (foot.Lives() && foot.Enabled) foot.Enabled = false;
            return;
        }

        // Far planes keep more of their size when the view widens.
        float size = layer.Plane < 0 ? 1 : Maths.Pow(wider, Maths.Clamp01(PlaneKeep(layer.Plane)));
        if (Math.Abs(plane.Object.Scale.X - size) > SAME) plane.Object.Scale = new(size, size);
        float tiled = 2 * layer.Width + width / size, height = plane.Sprite.Bounds.H;
        if (Math.Abs(plane.TiledSize.X - tiled) > 1)
        {
            plane.TiledSize = new(tiled, height);
            if (plane == foreLayer) belowRidge.TiledSize = new(tiled, belowRidge.Sprite.Bounds.H);
        }

        w.Windows.Show(plane, w.Daylight);
        float y = LayerTop(layer, size, height);
        float tile = layer.Width * size, start = cx - cx * layer.Scroll * size, left = cx - width / 2;
        // The picture repeats, so it is moved on by whole tiles until it begins just left of the view.
        plane.Object.Position = new(start + tile * MathF.Floor((left - start) / tile), y);
        if (foot.Lives()) PlaceFoot(foot, plane, y - size * height + 1, size);
    }

    bool LayerShown(in Layer layer)
    {
        if (World.ParallaxHidden && layer.Plane is 0 or 1 or 2) return false;
        return !LayoutScreen.Holds || layer.Sr == groundLayer;
    }

    /// <summary>
    /// How far a plane keeps its size on the screen when the view widens: 1 for all of it, 0 if it shrinks like the ground.
    /// </summary>
    static float PlaneKeep(int plane) => plane switch { 0 => World.Cam.farKeep, 1 => World.Cam.midKeep, _ => World.Cam.nearKeep };

    /// <summary>Pixels that a plane sinks below a view that rises by lift: the farther it is, the fewer.</summary>
    public static float PlaneDrop(float scroll, float lift) => lift * (1 - (1 - scroll) * 0.5f);

    float LayerTop(in Layer layer, float size, float height)
    {
        float anchor = layer.Sr == foreLayer ? ForeBottom + height : layer.Y;
        float lift = layer.Scroll >= 1 ? w.ViewLift : Math.Max(w.ViewSkyLift, w.ViewLift);
        float drop = PlaneDrop(layer.Scroll, lift);
        float y = anchor * size + w.ViewLift - drop;
        if (layer.Plane == 0)
        {
            LandDrop = drop;
            // Whoever has the upper half of a split screen sees only the upper half of what his camera covers.
            float bottom = w.V.Cam.Object.Position.Y - w.V.Cam.HalfHeight + 2 * Math.Max(-w.V.skyOffY, 0);
            LandSeen = Ease.Smooth((y - bottom) / LAND_FADE);
        }
        // No gap may open between the nearest plane and the ground.
        return layer.Plane == NEAREST ? Math.Min(y, size * height - 1) : y;
    }

    /// <summary>Fills the gap that opens below a plane that has risen.</summary>
    static void PlaceFoot(SpriteRenderer foot, SpriteRenderer plane, float gap, float size)
    {
        bool open = gap > 0.01f;
        if (foot.Enabled != open) foot.Enabled = open;
        if (!open) return;
        foot.Object.Scale = new(1, gap / size);
        if (Math.Abs(foot.TiledSize.X - plane.TiledSize.X) > 0.5f) foot.TiledSize = new(plane.TiledSize.X, 1);
    }

    /// <summary>Whether one of the two farthest planes ("plans") hides this point.</summary>
    public bool BehindFarPlans(float x, float y)
    {
        foreach (var layer in layers)
            if (layer.Plane is (0 or 1) && layer.Sr.Lives() && layer.Sr.Enabled && Hides(layer.Sr, x, y)) return true;
        return false;
    }

    static bool Hides(SpriteRenderer plane, float x, float y)
    {
        if (Tex.Alpha(plane.Sprite, out int width, out int height) is not { } alpha) return false;
        var (at, size) = (plane.Object.Position, plane.Object.Scale.X);
        float down = (at.Y - y) / size, across = (x - at.X) / size;
        if (down < 0 || across < 0) return false;
        if (down >= height) return true;
        int column = Math.Min((int)(across % width), width - 1), row = height - 1 - (int)down;
        return alpha[row * width + column] > HIDES;
    }
}
