namespace Tarnwel;

// The rocket's cabin grows row by row under a glowing blue seam. A sheen runs over it as if it turned, at half the disk's speed.
public partial class Centrifuge
{
    /// <summary>Size of the cabin in pixels.</summary>
    const int CAB_W = 124, CAB_H = 97;

    /// <summary>Number of the newest rows of the cabin, which glow.</summary>
    const int SEAM_HOT = 5;

    /// <summary>Times per second that the top row's colours change.</summary>
    const int SEAM_FPS = 30;

    /// <summary>Sparks per second from each end of the seam.</summary>
    const float SEAM_SPARKS = 18;

    /// <summary>Half the width of the sheen, as a share of half the row's width.</summary>
    const float SHEEN_HALF = 0.12f;

    /// <summary>How much the sheen whitens the cabin, from 0 to 1.</summary>
    const float SHEEN = 0.35f;

    /// <summary>The colours that flicker in the newest row, and the blue that fades in the rows below it.</summary>
    static readonly Color32[] SEAM = [new(230, 250, 255), new(170, 230, 255), new(120, 210, 255)];
    static readonly Color SEAM_WARM = new Color32(120, 200, 255);

    /// <summary>Rows of the cabin that are finished.</summary>
    int cabRows;

    /// <summary>Angle of the sheen in radians, and its speed per second.</summary>
    float sheenA, sheenRate;

    /// <summary>Whether the sheen is drawn: it is on the cabin's near side now.</summary>
    bool sheenRun;

    /// <summary>Makes the picture of the next cabin, which has no rows yet.</summary>
    protected override void NewPart()
    {
        (part, cabRows, sheenRun) = (new(this, "cabin", "starship_cmd", CAB_W, CAB_H, new(CX, FLOOR), O_CAB), 0, false);
        if (!part.Valid) Log.Error($"Карусель: лист кабины starship_cmd не читается или не {CAB_W}×{CAB_H}");
    }

    protected override void FinishPart()
    {
        sheenRun = false;
        SetCabin(CAB_H);
    }

    /// <summary>Builds up the cabin. progress: how much of it stands, 0 to 1.</summary>
    void GrowCabin(float progress, float dt)
    {
        (sheenA, sheenRate) = (theta / 2, omega / 2);
        sheenRun = Maths.Sin(sheenA) > 0;
        SetCabin(Maths.RoundInt(CAB_H * progress));
        int top = Math.Max(cabRows - 1, 0);
        // Half the width of the newest row, and its height.
        var seam = new Vector2(part.Half[top], FLOOR + top);
        if (cabRows is > 0 and < CAB_H && seam.X > 1)
            for (int side = -1; side <= 1; side += 2)
                if (HappensNow(SEAM_SPARKS, dt)) sparks.FloorSpark(new(CX + side * (seam.X + 0.5f), seam.Y), side);
        LandAtoms(progress, seam, dt);
    }

    /// <summary>Lets the sheen reach the edge of a finished cabin.</summary>
    void FinishSheen(float dt)
    {
        if (!sheenRun) return;
        sheenA += sheenRate * dt;
        sheenRun = Maths.Sin(sheenA) > 0;
        SetCabin(CAB_H);
    }

    /// <summary>Shows the cabin with this many finished rows, counted from below.</summary>
    void SetCabin(int rows)
    {
        cabRows = rows;
        if (!part.Valid) return;
        var shown = part.Reveal(rows);
        for (int row = 0; row < rows; row++)
        {
            var pixels = shown.Slice(row * CAB_W, CAB_W);
            if (rows < CAB_H && rows - row <= SEAM_HOT) Seam(pixels, row, below: rows - 1 - row);
            if (sheenRun && part.Half[row] > 1) PaintSheen(pixels, part.Half[row]);
        }
        part.Apply();
    }

    /// <summary>Lets a row of the seam glow. below: rows from the newest one down to it.</summary>
    void Seam(Span<Color32> pixels, int row, int below)
    {
        for (int x = 0; x < CAB_W; x++)
        {
            if (!PartPicture.Inked(pixels[x])) continue;
            if (below > 0) pixels[x] = Color.Lerp(SEAM_WARM, pixels[x], (float)below / SEAM_HOT);
            else pixels[x] = SEAM[((int)(clock * SEAM_FPS) + 7 * (row * CAB_W + x)) % SEAM.Length];
        }
    }

    void PaintSheen(Span<Color32> pixels, float half)
    {
        float middle = CAB_W / 2 + half * Maths.Cos(sheenA), reach = half * SHEEN_HALF;
        for (int x = Math.Max(0, Maths.CeilInt(middle - reach)); x < middle + reach && x < CAB_W; x++)
            if (PartPicture.Inked(pixels[x])) pixels[x] = Color.Lerp(pixels[x], Color.White, SHEEN);
    }
}
