namespace Tarnwel;

/// <summary>A band of light that rises over a body, row by row, only where the body is.</summary>
public static class BodyWave
{
    /// <summary>Rows from the wave's front within which its crest lies.</summary>
    const float CREST = 1.5f;

    /// <summary>Strength below which the wave isn't drawn.</summary>
    const float FAINT = 0.01f;

    /// <summary>Opacity below which a picture has no wave.</summary>
    const float FAINT_LAYER = 0.05f;

    /// <summary>Alpha, out of 255, above which a pixel belongs to the body.</summary>
    const byte INK = 8;

    /// <summary>Place and look of the wave.</summary>
    /// <param name="Front">Height in the world that the wave has reached.</param>
    /// <param name="Tail">Number of rows that glow, from the front down; the uppermost two are the crest.</param>
    /// <param name="Edge">Colour of the crest. "Body" is that of the rows behind it.</param>
    /// <param name="Power">Strength of the light, from 0 to 1.</param>
    public readonly record struct Band(float Front, float Tail, Color Edge, Color Body, float Power, int Order);

    /// <param name="rim">Gets the ends of the crest; may be null.</param>
    public static void Draw(List<SpriteRenderer> layers, in Band band, List<Vector2> rim)
    {
        if (Painter.I == null || band.Power <= FAINT) return;
        foreach (var layer in layers)
            if (Shown(layer)) DrawLayer(layer, band, rim);
    }

    static bool Shown(SpriteRenderer layer) =>
        layer.Lives() && layer.Enabled && layer.Sprite.Lives() && layer.Color.A >= FAINT_LAYER;

    static void DrawLayer(SpriteRenderer layer, in Band band, List<Vector2> rim)
    {
        var sprite = layer.Sprite;
        var foot = layer.Object.Position - new Vector2(0, sprite.PivotPixels.Y);
        float tail = Math.Max(1, band.Tail), strength = layer.Color.A * band.Power;
        for (int row = 0; row < sprite.Rect.H; row++)
        {
            float y = foot.Y + row, behind = band.Front - (y + 0.5f);
            if (behind < -0.5f || behind > tail) continue;
            bool crest = behind < CREST;
            var color = crest ? band.Edge : band.Body.WithAlpha(band.Body.A * Fade(1 - behind / tail));
            var pixels = Tex.Row(sprite, row);
            for (int x = 0; x < pixels.Length; x++)
            {
                if (pixels[x].A <= INK) continue;
                int from = x;
                while (x < pixels.Length && pixels[x].A > INK) x++;
                float a = from - sprite.PivotPixels.X, b = x - sprite.PivotPixels.X;
                if (layer.FlipX) (a, b) = (-b, -a);
                Painter.I.Rect(new(foot.X + a, y), new(b - a, 1), color.WithAlpha(color.A * strength), band.Order, unlit: true);
                if (!crest || rim == null) continue;
                rim.Add(new(foot.X + a, y + 0.5f));
                rim.Add(new(foot.X + b, y + 0.5f));
            }
        }
    }

    /// <summary>Returns the brightness behind the crest, in three steps.</summary>
    /// <param name="k">1 at the crest, 0 at the end of the tail.</param>
    static float Fade(float k) => k > 0.66f ? 0.62f : k > 0.33f ? 0.38f : 0.18f;
}
