namespace Tarnwel;

/// <summary>A part of the rocket while it is being made: its finished pixels, and a layer that shows some of them.</summary>
public sealed class PartPicture
{
    /// <summary>Opacity, from 0 to 255, up to which a pixel counts as empty.</summary>
    const int FAINTEST = 8;

    public readonly int W, H;

    /// <summary>The picture's pixels; null if the sheet is missing or has another size.</summary>
    public readonly Color32[] Px;

    /// <summary>Half the width in pixels of what is painted in each row, from the lowest row up.</summary>
    public readonly float[] Half;
    public readonly SpriteRenderer Layer;

    readonly string sheet;
    readonly SceneObject host;
    readonly Texture texture;

    /// <summary>Makes the layer hidden; the code that paints on it shows it.</summary>
    public PartPicture(PartWorkshop shop, string name, string sheet, int w, int h, Vector2 at, int order)
    {
        (this.sheet, host, W, H, Half) = (sheet, shop.Object, w, h, new float[h]);
        if (Tex.One(sheet) is { } whole && Tex.Pixels(whole, out int wide, out int high) is { } px && (wide, high) == (w, h))
            Px = px;
        var sprite = Sprite.Painted(sheet, w, h, new(0.5f, 0), new Color32[w * h]);
        texture = sprite.Texture;
        Layer = shop.Layer(name, sprite, at.X, at.Y, order);
        OwnedAssets.Hold(Layer.Object, sprite, texture);
        Layer.Enabled = false;
        for (int row = 0; Valid && row < h; row++) Half[row] = InkWidth(Px.AsSpan(row * w, w)) / 2f;
    }

    public bool Valid => Px != null;

    /// <summary>Whether the part is still in the workshop.</summary>
    public bool AtHome => Layer.Lives() && Layer.Object.Parent == host;

    public static bool Inked(Color32 pixel) => pixel.A > FAINTEST;

    /// <summary>
    /// Shows only the lowest rows of the part. Returns the shown pixels: change them as you like, then call <see cref="Apply"/>.
    /// </summary>
    public Span<Color32> Reveal(int rows)
    {
        var shown = texture.Pixels;
        Px.AsSpan(0, rows * W).CopyTo(shown);
        shown[(rows * W)..].Clear();
        return shown;
    }

    public void Apply() => texture.Apply();

    /// <param name="half">Half the part's width in pixels, for the ropes.</param>
    public DronePad.Cargo AsCargo(float half) =>
        new() { R = Layer, Px = Px, W = W, H = H, Half = half, Name = sheet, Solid = new(Array.ConvertAll(Px, Inked), W, H) };

    static int InkWidth(ReadOnlySpan<Color32> row)
    {
        int first = 0, last = row.Length - 1;
        while (first <= last && !Inked(row[first])) first++;
        while (first <= last && !Inked(row[last])) last--;
        return last - first + 1;
    }
}
