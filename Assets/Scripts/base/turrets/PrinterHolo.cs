namespace Tarnwel;

/// <summary>The hologram over a turret's printer: a thread rises, opens into a cone, and the wanted thing floats in it.</summary>
public static class PrinterHolo
{
    /// <summary>How a hologram looks.</summary>
    /// <param name="Every">Seconds from the start of one glitch to the next.</param>
    /// <param name="Len">Seconds of a short glitch. Half of the glitches, at random, last twice as long.</param>
    /// <param name="Bob">Pixels by which the picture floats up and down.</param>
    /// <param name="BobT">Seconds in which it floats up and down once.</param>
    /// <param name="Low">Lowest opacity of its pulse.</param>
    /// <param name="High">Highest opacity of its pulse.</param>
    /// <param name="Flicker">How much the opacity trembles on top of the pulse.</param>
    /// <param name="Rows">Pixels by which every other row of the picture slides aside in a glitch.</param>
    public readonly record struct Look(
        float Every, float Len, float Bob, float BobT, float Low, float High, float Flicker, int Rows);

    /// <summary>Shares of the opening at which the thread is up, and the cone is open.</summary>
    public const float HOLO_BEAM = 0.3f, HOLO_CONE = 0.6f;

    /// <summary>Height and half the width of the cone of light, in pixels.</summary>
    const float HOLO_H = 40, HOLO_HALF = 13;

    /// <summary>Pixels from the cone's foot to the thing that it shows: the coil that the printer lacks, or iron.</summary>
    const float COIL_UP = 6;

    /// <summary>
    /// Sorting orders, counted from the band that Draw gets: glow, cone, and the subject with the light at the cone's foot.
    /// </summary>
    const int L_GLOW = 0, L_CONE = 6, L_SUBJECT = 7;

    static readonly Color HOLO_CYAN = new(0.55f, 0.9f, 1);

    [Lasting(Because.CACHE)] static readonly Dictionary<(Sprite Whole, int Shift), Sprite> rows = [];

    public static Look Of(bool iron) => iron
        ? new(HoloIron.GLITCH_EVERY, HoloIron.GLITCH_LEN, HoloIron.BOB, HoloIron.BOB_T, HoloIron.LOW, HoloIron.HIGH,
            HoloIron.FLICKER, HoloIron.ROWS)
        : new(HoloSpiral.GLITCH_EVERY, HoloSpiral.GLITCH_LEN, HoloSpiral.BOB, HoloSpiral.BOB_T, HoloSpiral.LOW, HoloSpiral.HIGH,
            HoloSpiral.FLICKER, HoloSpiral.ROWS);

    /// <summary>Draws the hologram. Without a renderer (sr) the subject is painted directly.</summary>
    /// <param name="at">World place of the cone's foot.</param>
    /// <param name="screenK">How far the hologram is open, 0 to 1.</param>
    /// <param name="iron">Whether the subject is iron, which floats and flickers in its own way, and not a missing part.</param>
    /// <param name="seed">Shifts the glitches, so that two holograms don't glitch together.</param>
    /// <param name="blink">Seconds from one pulse of the light to the next.</param>
    public static void Draw(Vector2 at, float screenK, Sprite subject, bool iron, float seed, int band, float blink,
        SpriteRenderer sr)
    {
        var look = Of(iron);
        float now = Fx.Now, shown = Ease.Smooth(Maths.Share(HOLO_CONE, 1, screenK));
        var tint = Color.White.WithAlpha(shown * Breath(look, now, blink));
        int glitch = HoloJump.Offset(now, Math.Max(look.Every, 0.05f), look.Len, 0.1f * seed);
        bool visible = shown > 0.002f && subject.Lives();
        if (visible && glitch != 0 && look.Rows > 0) subject = Rows(subject, look.Rows * glitch) ?? subject;
        var place = at + new Vector2(glitch, COIL_UP + look.Bob * Maths.Sin(now * 2 * Maths.PI / Math.Max(look.BobT, 0.1f)));
        if (sr.Lives())
        {
            sr.Enabled = visible;
            if (visible) (sr.Sprite, sr.Object.Position, sr.Color) = (subject, place, tint);
        }
        if (Painter.I is not { } p || screenK <= 0) return;
        if (visible && !sr.Lives()) p.Stretch(subject, place, Vector2.One, tint, band + L_SUBJECT, unlit: true);
        float risen = Ease.Smooth(screenK / HOLO_BEAM), open = Ease.Smooth(Maths.Share(HOLO_BEAM, HOLO_CONE, screenK));
        DrawCone(p, at, risen * HOLO_H, open, band + L_CONE);
        p.Rect(at - Vector2.UnitY, Vector2.One, new(0.86f, 0.98f, 1, risen), band + L_SUBJECT, unlit: true);
        p.Glow(at + new Vector2(0.5f, 14), 12, HOLO_CYAN.WithAlpha(Math.Max(tint.A, 0.4f * open) * 0.12f), band + L_GLOW);
    }

    static float Breath(Look look, float now, float period)
    {
        float wave = Maths.Sin(Maths.Repeat(now / Math.Max(period, 0.1f), 1) * Maths.PI);
        return Maths.Clamp01(Maths.Lerp(look.Low, look.High, wave * wave) + look.Flicker * Maths.Sin(now * 41));
    }

    static void DrawCone(Painter p, Vector2 at, float top, float open, int order)
    {
        for (int i = 0; i < top; i++)
        {
            float up = i / HOLO_H, fade = open == 0 ? 1 : Maths.Pow(1 - Ease.Smooth(Maths.Share(COIL_UP, HOLO_H, i)), 1.6f);
            float width = open * up * 2 * HOLO_HALF * (1 + 0.06f * Maths.Sin(Fx.Now * 23 + i * 0.7f)) + 1;
            float alpha = fade * (0.2f * open + (0.55f - 0.35f * open) * (1 - 0.55f * up)) * (i % 2 == 1 ? 0.65f : 1);
            p.Rect(at + new Vector2(0.5f - width / 2, i), new(width, Math.Min(top - i, 1)), HOLO_CYAN.WithAlpha(alpha), order,
                unlit: true);
        }
    }

    /// <summary>The picture with every other row slid aside; null if its pixels can't be read.</summary>
    public static Sprite Rows(Sprite src, int shift)
    {
        if (rows.TryGetValue((src, shift), out var known) && known.Lives()) return known;
        if (Tex.Pixels(src, out int w, out int h) is not { } pixels) return null;
        int margin = Math.Abs(shift), wide = w + 2 * margin;
        var slid = new Color32[wide * h];
        for (int y = 0; y < h; y++) Array.Copy(pixels, y * w, slid, y * wide + margin + y % 2 * shift, w);
        var pivot = new Vector2((src.PivotPixels.X + margin) / wide, src.Pivot.Y);
        return rows[(src, shift)] = Sprite.Painted($"holo_rows_{src.Name}_{shift}", wide, h, pivot, slid);
    }
}
