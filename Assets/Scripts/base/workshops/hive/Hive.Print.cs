namespace Tarnwel;

// The nose's frame of ribs grows row by row and cools from white heat. Then the nose is printed over it, row by row under a
// flickering seam.
public partial class Hive
{
    /// <summary>Size of the nose, and of its frame, in pixels.</summary>
    const int NOSE_W = 124, NOSE_H = 112;

    /// <summary>Seconds in which a row of the frame cools.</summary>
    const float FRAME_COOL = 1.6f;

    /// <summary>Newest rows of the nose, which glow.</summary>
    const int SEAM_HOT = 7;

    /// <summary>Times per second that the top row's colours change.</summary>
    const int SEAM_FPS = 30;

    internal static readonly Color HOT = new Color32(255, 226, 120), WHITE_HOT = new Color32(255, 250, 220);
    static readonly Color SEAM_WARM = new Color32(255, 160, 70);
    static readonly Color32[] SEAM = [new(255, 250, 220), new(255, 236, 160), new(255, 214, 96)];

    /// <summary>The frame's pixels, from the middle of its lowest row. Atoms fly to them, and sparks glint there.</summary>
    readonly List<Vector2> ribs = [];

    /// <summary>Value of "clock" when each row of the frame appeared.</summary>
    readonly float[] frameBorn = new float[NOSE_H];
    PartPicture frame;

    /// <summary>Rows of the frame and of the nose that are finished.</summary>
    int frameRows, noseRows;

    void MakeFrame()
    {
        frame = new(this, "frame", "hive_frame", NOSE_W, NOSE_H, new(0, TABLE_Y), O_FRAME);
        frame.Layer.Material = World.UnlitMaterial;
        for (int i = 0; frame.Valid && i < frame.Px.Length; i++)
            if (PartPicture.Inked(frame.Px[i])) ribs.Add(new(i % NOSE_W - NOSE_W / 2, i / NOSE_W));
    }

    /// <summary>Makes the picture of the next nose; the last one has left with its drone.</summary>
    protected override void NewPart()
    {
        (part, noseRows) = (new(this, "nose", "starship_nose", NOSE_W, NOSE_H, new(0, TABLE_Y), O_NOSE), 0);
        if (!part.Valid) Log.Error($"Улей: лист обтекателя starship_nose не читается или не {NOSE_W}×{NOSE_H}");
    }

    /// <summary>Lets the frame grow to this many rows, if it has fewer.</summary>
    void SetFrame(int rows)
    {
        for (; frameRows < rows; frameRows++) frameBorn[frameRows] = clock;
    }

    void FrameGlow()
    {
        if (!frame.Valid) return;
        var shown = frame.Reveal(frameRows);
        for (int row = frameRows - 1; row >= 0 && clock - frameBorn[row] < FRAME_COOL; row--)
            Heat(shown.Slice(row * NOSE_W, NOSE_W), WHITE_HOT, Ease.InQuad((clock - frameBorn[row]) / FRAME_COOL));
        frame.Apply();
    }

    void PrintTick()
    {
        if (stageT < Cfg.hivePrint)
        {
            SetNose(Maths.RoundInt(stageT / Cfg.hivePrint * NOSE_H), seam: true);
            return;
        }
        FinishPart();
        Sfx.At("hive_seam", X);
        BeginOpening();
    }

    protected override void FinishPart() => SetNose(NOSE_H, seam: false);

    /// <summary>Shows the lowest rows of the nose.</summary>
    /// <param name="seam">Whether it is still being printed, so that its newest rows glow.</param>
    void SetNose(int rows, bool seam)
    {
        noseRows = rows;
        if (!part.Valid) return;
        var shown = part.Reveal(rows);
        if (seam && rows > 0) NoseGlow(shown);
        part.Apply();
    }

    void NoseGlow(Span<Color32> shown)
    {
        int top = noseRows - 1;
        for (int below = 1; below < SEAM_HOT && below <= top; below++)
            Heat(shown.Slice((top - below) * NOSE_W, NOSE_W), SEAM_WARM, (float)below / SEAM_HOT);
        for (int i = top * NOSE_W; i < noseRows * NOSE_W; i++)
            if (PartPicture.Inked(shown[i])) shown[i] = SEAM[((int)(SEAM_FPS * clock) + 7 * i) % SEAM.Length];
    }

    /// <summary>Lets a row glow.</summary>
    /// <param name="cooled">How far the row has cooled, from 0 to 1. At 1 the pixels keep their own colours.</param>
    static void Heat(Span<Color32> row, Color hot, float cooled)
    {
        foreach (ref var pixel in row)
            if (PartPicture.Inked(pixel)) pixel = Color.Lerp(hot, pixel, cooled);
    }
}
