namespace Tarnwel;

/// <summary>Cities, mountains and landmarks behind the hills: large pictures that pass by more slowly than the ground.</summary>
public sealed class FarPlaces(SceneObject parent, CityWindows windows)
{
    /// <summary>Pixels by which the pictures reach below the ground's edge.</summary>
    const float SUNK = 4;

    const int ORDER = -16;

    /// <summary>The places: picture, the camera's world x at which it stands in the middle of the view, and sheet.</summary>
    public readonly List<(SpriteRenderer Sr, float X, string Kind)> scenery = [];

    /// <summary>Share of the ground's speed at which the places pass by.</summary>
    public static float SceneryScroll => Math.Clamp(GameConfig.I.light.sceneryParallax, 0.05f, 1);

    /// <summary>Adds a place. Returns its name and x for the log, an empty text if its sheet isn't painted.</summary>
    public string MakeScenery(string sheet, float x)
    {
        if (Tex.Maybe(Biomes.Current.Tinted(sheet)) is not { Length: > 0 } frames) return "";
        var sr = parent.AddSprite("scenery_" + sheet, Pallor.Far, ORDER, frames[0]);
        SunShafts.Block(sr.Object);
        windows.Add(sr, sheet);
        if (frames.Length > 1) sr.Object.Add<SceneryMotion>().Frames = frames;
        scenery.Add((sr, x, sheet));
        return $" {ShortName(sheet)}@{Maths.RoundInt(x)}";
    }

    public static string ShortName(string sheet) => sheet.Replace("bdrop_", "");

    public void Clear()
    {
        foreach (var (sr, _, _) in scenery)
        {
            windows.Lit.Remove(sr);
            if (sr.Lives()) sr.Object.Discard();
        }
        scenery.Clear();
    }

    /// <summary>Puts the places where a camera at camX sees them.</summary>
    /// <param name="shown">False hides them all.</param>
    /// <param name="daylight">0 by night, when their windows burn, and 1 by day.</param>
    public void FollowCamera(float camX, bool shown, float daylight)
    {
        float scroll = LayoutScreen.Holds ? 1 : SceneryScroll;
        foreach (var (sr, x, _) in scenery)
        {
            if (!sr.Lives()) continue;
            if (sr.Enabled != shown) sr.Enabled = shown;
            windows.Show(sr, daylight);
            var pivot = sr.Sprite.PivotPixels;
            sr.Object.Position = new(scroll * (x - camX) + camX + pivot.X - sr.Sprite.Rect.W / 2, pivot.Y - SUNK);
        }
    }
}
