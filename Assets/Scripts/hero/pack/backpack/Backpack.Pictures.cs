namespace Tarnwel;

// Still pictures of the backpack. The caller owns them and must destroy them.
public sealed partial class Backpack
{
    /// <summary>Returns a picture of the backpack with its cover closed.</summary>
    public Texture Picture()
    {
        var px = new Color32[cw * ch];
        Over(px, core.Buf);
        Over(px, nozzle.Buf);
        Over(px, shell.Buf);
        Over(px, cover.Buf);
        return MakeTexture(px);
    }

    /// <summary>Picture of a piece of the backpack itself: "rim", "cover", or anything else for the core.</summary>
    public Texture PartTexture(string part)
    {
        var px = new Color32[cw * ch];
        if (part == "rim") Over(px, shell.Buf);
        else if (part == "cover") Over(px, cover.Buf);
        else
        {
            Over(px, core.Buf);
            Over(px, nozzle.Buf);
        }
        return MakeTexture(px);
    }

    static void Over(Color32[] dst, Color32[] src)
    {
        for (int k = 0; k < src.Length; k++)
            if (src[k].A != 0) dst[k] = src[k];
    }

    Texture MakeTexture(Color32[] px) => Texture.Painted("Backpack picture", cw, ch, px);

    /// <summary>Returns the whole backpack as it looks now, row by row from the bottom.</summary>
    /// <param name="back">Colour of the background.</param>
    /// <param name="scale">Pixels of the result for one of the backpack's.</param>
    public Color32[] Snapshot(Color32 back, int scale)
    {
        int w = cw * scale, h = ch * scale;
        var img = new Color32[w * h];
        for (int k = 0; k < img.Length; k++) img[k] = Over(back, core.Buf[Under(k)]);
        foreach (var grain in views) Raster(img, w, h, scale, grain);
        for (int k = 0; k < img.Length; k++)
        {
            int from = Under(k);
            var lid = cover.Buf[from];
            lid.A = (byte)(lid.A * Maths.Clamp01(drawnCover));
            var c = Over(Over(Over(Over(img[k], shell.Buf[from]), nozzle.Buf[from]), fx.Buf[from]), lid);
            img[k] = c with { A = 255 };
        }
        return img;

        // Index of the backpack's pixel at the result's pixel k.
        int Under(int k) => k % w / scale + k / w / scale * cw;
    }

    /// <summary>Returns one colour laid over another.</summary>
    static Color32 Over(Color32 under, Color32 top)
    {
        Color below = under, above = top;
        return Color.Lerp(below, above, above.A).WithAlpha(above.A + (1 - above.A) * below.A);
    }

    /// <summary>Draws a grain of energy into a picture w by h pixels large, turned as it lies.</summary>
    static void Raster(Color32[] img, int w, int h, int scale, View v)
    {
        if (!v.Main.Enabled) return;
        var at = v.Main.Object.LocalPosition * scale;
        float turn = v.Main.Object.LocalAngle * Maths.TO_RADIANS, cos = Maths.Cos(turn), sin = Maths.Sin(turn);

        // However it is turned, a grain reaches less than one and a half of the backpack's pixels from its middle.
        int r = Maths.CeilInt(1.5f * scale), cx = (int)at.X, cy = (int)at.Y;
        for (int y = Math.Max(0, cy - r); y < Math.Min(h, cy + r); y++)
            for (int x = Math.Max(0, cx - r); x < Math.Min(w, cx + r); x++)
            {
                float dx = (x + 0.5f - at.X) / scale, dy = (y + 0.5f - at.Y) / scale;
                // The same point in the turned grain, which is two by two pixels large.
                float across = dx * cos + dy * sin, up = dy * cos - dx * sin;
                if (Math.Abs(across) >= 1 || Math.Abs(up) >= 1) continue;
                img[x + y * w] = v.Shown[(up >= 0 ? 2 : 0) + (across >= 0 != v.Main.FlipX ? 1 : 0)];
            }
    }

    /// <summary>Writes the layers as PNG files, for developers.</summary>
    public void DumpLayers(string prefix)
    {
        foreach (var layer in (Layer[])[shell, cover, core, nozzle])
            File.WriteAllBytes($"{prefix}_{layer.Picture.Object.Name}.png", layer.Tex.ToPng());
    }
}
