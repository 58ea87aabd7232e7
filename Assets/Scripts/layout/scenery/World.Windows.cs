namespace Tarnwel;

// In a dead city some windows still burn. They have a picture of their own before their plane, which shines by itself.
public sealed partial class World
{
    const float LEAST_WINDOW = 0.02f;

    /// <summary>The picture of the lit windows, by the plane that they belong to.</summary>
    public readonly Dictionary<SpriteRenderer, SpriteRenderer> windows = [];

    /// <param name="name">The plane's sheet.</param>
    void AddWindows(SpriteRenderer plane, string name)
    {
        var sheet = Tex.Maybe(name + "_windows");
        if (!windows.TryGetValue(plane, out var burning))
        {
            if (sheet == null) return;
            burning = plane.Object.AddSprite("windows", Assets.Load<Material>("Materials/SpriteUnlit"), plane.Order + 1, null);
            windows[plane] = burning;
        }
        burning.Sprite = sheet is [var picture, ..] ? picture : null;
        burning.Enabled = false;
    }

    /// <summary>They are seen as soon as it gets dark.</summary>
    void ShowWindows(SpriteRenderer plane)
    {
        if (!windows.TryGetValue(plane, out var burning)) return;
        float light = plane.Enabled && burning.Sprite.Lives() ? 1 - Daylight : 0;
        bool seen = light > LEAST_WINDOW;
        if (burning.Enabled != seen) burning.Enabled = seen;
        if (!seen) return;
        burning.Color = Color.White.WithAlpha(light);
        if (Math.Abs(burning.TiledSize.X - plane.TiledSize.X) > 0.5f) burning.TiledSize = plane.TiledSize;
    }
}
