namespace Tarnwel;

/// <summary>A faint white sheen on all pixels of a sprite that have the colours of a turret's orb.</summary>
public sealed class OrbSheen : Component
{
    const string PALETTE_SHEET = "turret_orb";

    /// <summary>Opacity of the sheen by day.</summary>
    const float STRENGTH = 0.0225f;

    /// <summary>Shares of the sheen's opacity that are left on the darkest colour, and at night.</summary>
    const float SHADOW_SHARE = 0.3f, NIGHT_SHARE = 0.4f;

    /// <summary>
    /// Opacities, of 255, from which a pixel's colour belongs to the palette, and from which a pixel can have a sheen.
    /// </summary>
    const byte OPAQUE = 250, VISIBLE = 8;

    /// <summary>The orb's colours, and the brightness of the darkest and the lightest of them.</summary>
    [Lasting(Because.CACHE)] static HashSet<int> palette;
    [Lasting(Because.CACHE)] static float lumLo, lumHi;

    /// <summary>The picture of the sheen for each sprite that shows an orb, and the sheets for which these were made.</summary>
    [Lasting(Because.CACHE)] static readonly Dictionary<Sprite, Sprite> masks = [];
    [Lasting(Because.CACHE)] static readonly HashSet<string> built = [];

    SpriteRenderer host, sr;
    Sprite shownFor;

    /// <param name="sheets">Sheets of the host in which the orb is seen.</param>
    public static OrbSheen Attach(SpriteRenderer host, params string[] sheets)
    {
        foreach (string sheet in sheets) Build(sheet);
        var layer = host.Object.AddSprite("sheen", World.LitMaterial, shown: false);
        var sheen = layer.Object.Add<OrbSheen>();
        (sheen.host, sheen.sr) = (host, layer);
        return sheen;
    }

    protected override void OnLate()
    {
        if (!host.Lives()) return;
        if (host.Sprite != shownFor) sr.Sprite = (shownFor = host.Sprite) == null ? null : masks.GetValueOrDefault(shownFor);
        sr.Enabled = host.Enabled && sr.Sprite != null;
        if (!sr.Enabled) return;
        float day = World.I.Lives() ? Maths.Clamp01(World.I.Daylight) : 1;
        (sr.Order, sr.FlipX, sr.FlipY) = (host.Order + 1, host.FlipX, host.FlipY);
        sr.Color = Color.White.WithAlpha(Maths.Lerp(NIGHT_SHARE, 1, day) * STRENGTH * host.Color.A);
    }

    static int Key(Color32 c) => c.R << 16 | c.G << 8 | c.B;
    static float Lum(Color32 c) => 0.2126f * c.R + 0.7152f * c.G + 0.0722f * c.B;

    static bool Read(Sprite[] frames, out Color32[] pixels)
    {
        pixels = null;
        return !App.NoGraphics && frames is [var first, ..] && Tex.Read(first.Texture, out pixels);
    }

    static bool LoadPalette()
    {
        if (palette != null) return palette.Count > 0;
        (palette, lumLo, lumHi) = ([], float.MaxValue, float.MinValue);
        if (!Read(Tex.Maybe(PALETTE_SHEET), out var pixels)) return false;
        foreach (var c in pixels)
            if (c.A >= OPAQUE && palette.Add(Key(c))) (lumLo, lumHi) = (Math.Min(lumLo, Lum(c)), Math.Max(lumHi, Lum(c)));
        return palette.Count > 0;
    }

    /// <summary>Makes the sheens for the frames of a sheet, once.</summary>
    static void Build(string sheet)
    {
        if (!built.Add(sheet) || !LoadPalette()) return;
        var frames = Tex.Maybe(sheet);
        if (!Read(frames, out var pixels)) return;
        var mask = Array.ConvertAll(pixels, Mask);
        var source = frames[0].Texture;
        Texture texture = null;
        foreach (var frame in frames)
        {
            if (!Inked(mask, source.Width, frame.Rect)) continue;
            texture ??= Texture.Painted(sheet + "_sheen", source.Width, source.Height, mask);
            masks[frame] = new(texture, frame.Rect, frame.Pivot, frame.PixelsPerUnit);
        }
    }

    static Color32 Mask(Color32 c)
    {
        if (c.A < VISIBLE || !palette.Contains(Key(c))) return default;
        float bright = lumHi > lumLo ? Maths.Share(lumLo, lumHi, Lum(c)) : 1;
        return new(255, 255, 255, (byte)Maths.RoundInt(Maths.Lerp(SHADOW_SHARE, 1, bright) * c.A));
    }

    static bool Inked(Color32[] mask, int width, Rect r)
    {
        for (int y = (int)r.Y; y < r.Top; y++)
            for (int x = (int)r.X; x < r.Right; x++)
                if (mask[y * width + x].A > 0) return true;
        return false;
    }
}
