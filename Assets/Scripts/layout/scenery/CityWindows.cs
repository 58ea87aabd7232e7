namespace Tarnwel;

/// <summary>
/// Windows of the backdrop's ruins that are still lit at night. A plane (layer of the backdrop) or a single ruin has them in a
/// picture of their own, which lies in front of it and needs no light.
/// </summary>
public sealed class CityWindows
{
    /// <summary>Strength up to which a light isn't shown.</summary>
    const float LEAST_WINDOW = 0.02f;

    /// <summary>The picture of the lit windows, by the plane that they belong to.</summary>
    public readonly Dictionary<SpriteRenderer, SpriteRenderer> Lit = [];

    /// <summary>Gives a plane its windows, if its sheet has any.</summary>
    /// <param name="name">The plane's sheet.</param>
    public void Add(SpriteRenderer plane, string name)
    {
        var sheet = Tex.Maybe(name + "_windows");
        if (!Lit.TryGetValue(plane, out var lit))
        {
            if (sheet == null) return;
            lit = plane.Object.AddSprite("windows", World.UnlitMaterial, plane.Order + 1, sprite: null);
            Lit[plane] = lit;
        }
        lit.Sprite = sheet is [var picture, ..] ? picture : null;
        lit.Enabled = false;
    }

    /// <summary>Shows a plane's windows as soon as it gets dark.</summary>
    /// <param name="daylight">0 by night, 1 by day.</param>
    public void Show(SpriteRenderer plane, float daylight)
    {
        if (!Lit.TryGetValue(plane, out var lit)) return;
        float light = plane.Enabled && lit.Sprite.Lives() ? 1 - daylight : 0;
        bool seen = light > LEAST_WINDOW;
        if (lit.Enabled != seen) lit.Enabled = seen;
        if (!seen) return;
        lit.Color = Color.White.WithAlpha(light);
        if (Math.Abs(lit.TiledSize.X - plane.TiledSize.X) > 0.5f) lit.TiledSize = plane.TiledSize;
    }
}
