namespace Tarnwel;

// What has fallen melts away: pieces come apart and fade; cells darken, flick off or cave in, in patches from the top down.
public sealed partial class Blockade
{
    /// <summary>Number of times that a pixel darkens before it vanishes.</summary>
    const int DARKENINGS = 3;

    /// <summary>Chance that a melting pixel darkens in a step, if it melts by darkening.</summary>
    const float DARKENS = 0.35f;

    /// <summary>Chances in a step that a melting cell flies off, and that it caves in, if that is its fate.</summary>
    const float FLIES = 0.25f, CAVES_IN = 0.06f;

    /// <summary>Gravity on a cell that flies off, in cells per second squared.</summary>
    const float FLICK_GRAVITY = 260;

    /// <summary>Pixels of a piece's width for each chunk that it is cut into.</summary>
    const int CHUNK_WIDTH = 4;

    /// <summary>Maximum number of chunks that a piece is cut into.</summary>
    const int CHUNKS_MAX = 4;

    enum MeltStyle : byte { Darken, Fly, CaveIn }

    /// <summary>
    /// For each cell a threshold from 0 to 1: it melts once "reached" in <see cref="Melt"/>, not the progress itself, has come to
    /// that. Null before the melting.
    /// </summary>
    float[] doom;

    /// <summary>For each cell the way in which it melts.</summary>
    MeltStyle[] fate;

    /// <summary>For each cell how often it has darkened.</summary>
    byte[] dying;

    void Melt(float progress)
    {
        if (doom == null) SealFates();
        // Passes 1 shortly before the end, since the pixels that begin last need time to darken.
        float reached = 1.08f * Maths.Pow(progress, 1.15f);
        CutParts(progress);
        for (int i = parts.Count - 1; i >= 0; i--)
        {
            FadePart(parts[i], reached);
            if (parts[i].Px.Count == 0) parts.RemoveAt(i);
        }
        for (int i = 0; i < state.Length; i++)
            if (state[i] != Cell.Empty && doom[i] <= reached) MeltCell(i);
        if (progress < 1) return;
        Array.Clear(state);
        Array.Clear(col);
        parts.Clear();
    }

    /// <summary>Decides for each cell when it will go, as a share of the melting, and in what way.</summary>
    void SealFates()
    {
        float[] patches = Noise(step: 9, amp: 1), specks = Noise(step: 4, amp: 0.45f), ways = Noise(step: 7, amp: 1);
        int tall = Math.Max(height - TopRow, 1);
        (doom, fate, dying) = (new float[width * height], new MeltStyle[width * height], new byte[width * height]);
        for (int i = 0; i < doom.Length; i++)
        {
            float high = (height - 1 - i / width) / (float)tall;
            doom[i] = Maths.Clamp01((patches[i] + specks[i]) * 0.38f + 0.5f - 0.22f * high + (rnd[i] - 0.5f) * 0.18f);
            fate[i] = ways[i] < -0.1f ? MeltStyle.Darken : ways[i] < 0.45f ? MeltStyle.Fly : MeltStyle.CaveIn;
        }
    }

    /// <summary>Smooth noise over all cells: hills "step" cells apart, and at most "amp" high or deep.</summary>
    float[] Noise(int step, float amp)
    {
        int wide = width / step + 3;
        float[] lattice = new float[wide * (height / step + 3)], field = new float[width * height], blend = new float[step];
        for (int i = 0; i < lattice.Length; i++) lattice[i] = luck.Range(-amp, amp);
        for (int i = 0; i < step; i++) blend[i] = 0.5f - 0.5f * Maths.Cos(Maths.PI * i / step);
        for (int i = 0; i < field.Length; i++)
        {
            int x = i % width, y = i / width, at = y / step * wide + x / step;
            float above = Maths.Lerp(lattice[at], lattice[at + 1], blend[x % step]);
            float below = Maths.Lerp(lattice[at + wide], lattice[at + wide + 1], blend[x % step]);
            field[i] = Maths.Lerp(above, below, blend[y % step]);
        }
        return field;
    }

    void CutParts(float progress)
    {
        for (int i = parts.Count - 1; i >= 0; i--)
        {
            var part = parts[i];
            if (part.Chunked || part.Px.Count == 0) continue;
            if (part.MeltAt < 0) part.MeltAt = luck.Range(0.05f, 0.6f);
            if (progress < part.MeltAt) continue;
            part.Chunked = true;
            var columns = part.Columns();
            if (columns.Count < CHUNK_WIDTH) FadeTopDown(part);
            else
            {
                parts.RemoveAt(i);
                Chunk(part, Math.Clamp(columns.Count / CHUNK_WIDTH, 2, CHUNKS_MAX), columns[0], columns[^1]);
            }
        }
    }

    /// <summary>Cuts a piece into upright slices with ragged edges.</summary>
    void Chunk(Part part, int count, int first, int last)
    {
        var chunks = new Part[count];
        for (int i = 0; i < count; i++)
            chunks[i] = new() { X = part.X, Y = part.Y, V = 0.4f, Dir = i < count / 2 ? -1 : 1, Split = true, Chunked = true };
        var ragged = new int[part.Height];
        for (int y = 0; y < ragged.Length; y++) ragged[y] = luck.Below(3) - 1;
        foreach (var px in part.Px)
        {
            int slice = 0;
            while (slice < count - 1 && px.X >= first + (slice + 1) * (last - first + 1) / count + ragged[px.Y]) slice++;
            chunks[slice].Px.Add(px);
        }
        foreach (var chunk in chunks)
        {
            if (chunk.Px.Count == 0) continue;
            chunk.Trim();
            FadeTopDown(chunk);
            parts.Add(chunk);
        }
    }

    void FadeTopDown(Part part)
    {
        float from = luck.Range(0.35f, 0.75f);
        for (int i = 0; i < part.Px.Count; i++)
            part.Px[i] = part.Px[i] with { Fade = from + part.Px[i].Y * 0.3f / part.Height + luck.Range(-0.04f, 0.04f) };
    }

    void FadePart(Part part, float reached)
    {
        int kept = 0;
        for (int i = 0; i < part.Px.Count; i++)
        {
            var px = part.Px[i];
            if (px.Fade < reached && px.Dark == DARKENINGS) continue;
            if (px.Fade < reached && luck.Chance(DARKENS)) px = px with { C = Darker(px.C, 0.72f), Dark = px.Dark + 1 };
            part.Px[kept++] = px;
        }
        if (kept == part.Px.Count) return;
        part.Px.RemoveRange(kept, part.Px.Count - kept);
        part.Measure();
    }

    static Color32 Darker(Color32 c, float k) => new((byte)(c.R * k), (byte)(c.G * k), (byte)(c.B * k), c.A);

    void MeltCell(int i)
    {
        int x = i % width, y = i / width;
        switch (fate[i])
        {
            case MeltStyle.Fly when luck.Chance(FLIES) && Free(x, y - 1) && RoomForGrain:
                float vx = (luck.Chance(0.5f) ? -1 : 1) * luck.Range(2, 5);
                flying.Add(new(x, y, vx, luck.Range(2, 6), col[i], Stick: false, FLICK_GRAVITY));
                Empty(i);
                break;
            case MeltStyle.CaveIn when luck.Chance(CAVES_IN):
                CaveIn(x, y);
                break;
            case MeltStyle.Darken when dying[i] == DARKENINGS:
                dying[i] = 0;
                Empty(i);
                break;
            case MeltStyle.Darken when luck.Chance(DARKENS):
                col[i] = Darker(col[i], 0.74f);
                dying[i]++;
                break;
        }
    }

    /// <summary>Empties a cell. What lies on and beside it comes loose, so that it can slide, and melts a little later.</summary>
    void CaveIn(int x, int y)
    {
        int reach = 2 + luck.Below(2);
        for (int row = Math.Max(y - reach - 2, 0); row <= y; row++)
            for (int i = row * width + Math.Max(x - reach, 0); i <= row * width + Math.Min(x + reach, width - 1); i++)
            {
                if (state[i] == Cell.Empty) continue;
                (state[i], doom[i]) = (Cell.Loose, Math.Min(doom[i] + 0.12f, 1));
                fate[i] = luck.Chance(0.67f) ? MeltStyle.Darken : MeltStyle.Fly;
            }
        Empty(y * width + x);
        if (SharedRandom.Chance(0.5f)) AddPuff(x, y, radius: Vary(1.8f, 3), span: Vary(0.8f, 1.4f), vx: Vary(-1.5f, 1.5f));
    }
}
