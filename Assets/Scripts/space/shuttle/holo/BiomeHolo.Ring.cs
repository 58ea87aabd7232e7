namespace Tarnwel;

// The ring under the globe, which fills while a key is held to confirm the choice. It glitches, and when it is full it wavers
// away.
public sealed partial class BiomeHolo
{
    /// <summary>Row of the picture just below the globe.</summary>
    const int RING_ROW = 118;

    /// <summary>Pixels: the ring's least distance from RING_ROW, the width of its glow, and how far it wavers.</summary>
    const int RING_GAP = 10, RING_GLOW = 3, RING_WAVE = 7;

    /// <summary>Opacity of the ring's glow, and the share of blue in its colours.</summary>
    const float RING_GLOW_A = 0.85f, RING_TINT = 0.22f;

    static readonly Color32 RING_GLOW_C = new(14, 36, 104);

    /// <summary>
    /// A frame of the ring's sheet, and the glow around it, which is larger by its margins. Rows count from the bottom.
    /// </summary>
    sealed record RingPicture(int W, int H, Color32[] Pixels, float[] Glow);

    readonly Sprite[] ringF = Tex.Frames("platform_ring");
    RingPicture[] ringPx;

    /// <summary>Paints the ring while it shows.</summary>
    void LaunchRing()
    {
        if (bay.Hatch is not { Show: > 0 } hatch || ringF.Length == 0) return;
        float dissolve = Math.Max(hatch.Dissolve, 1 - Ease.Smooth(hatch.Show));
        int frame = Math.Min(hatch.RingFrame, ringF.Length - 1), beat = FrameNumber;
        ringPx ??= new RingPicture[ringF.Length];
        if (dissolve >= 1 || (ringPx[frame] ??= ReadRing(ringF[frame])) is not { } ring) return;

        // The ring glitches in beats: in some it jumps a pixel aside, in others two of its rows shift sideways.
        int top = RingTop(ring.H), shake = Hash(beat, 2) >= 0.12f ? 0 : Hash(beat, 3) < 0.5f ? -1 : 1;
        int torn = Hash(beat, 4) < 0.18f ? (int)(Hash(beat, 5) * ring.H) : int.MinValue, tear = Hash(beat, 6) < 0.5f ? -2 : 2;
        for (int row = -RING_GLOW; row < ring.H + RING_GLOW; row++)
        {
            int within = Math.Clamp(row, 0, ring.H - 1);
            // The ring dissolves from its top down.
            float opacity = 1 - Maths.Clamp01((1.5f * dissolve - 0.5f * within / ring.H) * 2.5f);
            int waver = Maths.RoundInt(Ease.Smooth(dissolve) * RING_WAVE * Maths.Sin(14 * t + 0.55f * within));
            int aside = shake + waver + (row == torn || row == torn + 1 ? tear : 0);
            RingRow(ring, row, AXIS - ring.W / 2 + aside, top + row, opacity * (0.8f + 0.2f * Hash(beat, 1)));
        }
    }

    /// <param name="row">Row of the ring, from its top. It is drawn into the picture's row <paramref name="j"/>.</param>
    void RingRow(RingPicture ring, int row, int left, int j, float alpha)
    {
        int up = ring.H - 1 - row, wide = ring.W + 2 * RING_GLOW;
        for (int x = 0; x < wide; x++)
            Put(left - RING_GLOW + x, j, RING_GLOW_C, alpha * ring.Glow[(up + RING_GLOW) * wide + x] * RING_GLOW_A);
        if (row < 0 || up < 0) return;
        for (int x = 0; x < ring.W; x++)
            if (ring.Pixels[up * ring.W + x] is { A: > 0 } pixel)
                Put(left + x, j, Interlaced(Mix(pixel, ACCENT, RING_TINT), j), alpha * pixel.A / 255);
    }

    /// <summary>Returns the row of the ring's top, halfway between the globe and the view's lower edge.</summary>
    int RingTop(int height)
    {
        float edge = World.I.Alive()?.ViewCamera(0).Alive() is { } eye ? Top - (eye.Object.Position.Y - eye.HalfHeight) : 0;
        return Math.Min(Math.Max(RING_ROW + RING_GAP, Maths.RoundInt((edge + RING_ROW - height) / 2)), TH - 1 - height);
    }

    /// <summary>Reads a frame's pixels, and computes the glow around them.</summary>
    static RingPicture ReadRing(Sprite frame)
    {
        if (Tex.Pixels(frame, out int w, out int h) is not { } pixels) return null;
        int wide = w + 2 * RING_GLOW;
        var glow = new float[wide * (h + 2 * RING_GLOW)];
        for (int i = 0; i < pixels.Length; i++)
            for (int dy = -RING_GLOW; dy <= RING_GLOW && pixels[i].A >= 128; dy++)
                for (int dx = -RING_GLOW; dx <= RING_GLOW; dx++)
                {
                    ref float near = ref glow[(i / w + RING_GLOW + dy) * wide + i % w + RING_GLOW + dx];
                    near = Math.Max(near, Ease.Smooth(1 - new Vector2(dx, dy).Length() / (RING_GLOW + 1)));
                }
        return new(w, h, pixels, glow);
    }

    /// <summary>Returns a number from 0 to 1 that looks random, but is always the same for a and b.</summary>
    static float Hash(int a, int b) => Maths.HashBits(unchecked((uint)a * 374761393 + (uint)b * 668265263));
}
