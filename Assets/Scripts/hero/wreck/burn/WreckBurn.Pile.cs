namespace Tarnwel;

// The steel plates under the torn-off arm. They appear as the shards of the explosion land, and crumble while the arm flies
// back to its shoulder, or with the whole wreck.
public sealed partial class WreckBurn
{
    /// <summary>Number of plates.</summary>
    const int PLATES = 7;

    /// <summary>Highest row of pixels, counted from the ground, that a plate may reach.</summary>
    const int PILE_TOP = 11;

    /// <summary>Pixels by which the crumbling pile sinks.</summary>
    const int PILE_SINK = 10;

    /// <summary>
    /// A steel plate, in pixels. Its middle is measured from the left edge of the arm's picture and from the ground; its tilt is in
    /// radians, and its phase shapes its ragged ends.
    /// </summary>
    readonly record struct Plate(Vector2 At, float Length, float Thick, float Tilt, float Phase);

    Piece pile;

    /// <summary>For each pixel of the pile, when it crumbles: 0 first, 1 last.</summary>
    float[] pileCrumble;

    /// <summary>World y of the pile's picture before it sinks.</summary>
    float pileBaseY;

    /// <summary>Builds the pile of plates under the arm. An arm that lies flat on the ground gets none.</summary>
    /// <param name="armOut">Picture of the arm that has come off.</param>
    /// <param name="rest">Place at which the arm comes to rest.</param>
    /// <param name="groundRows">Rows below the ground in the arm's picture.</param>
    void BuildPile(Picture armOut, Vector2 rest, float scaleX, int order, int groundRows, Random rnd)
    {
        int[] gap = [.. Enumerable.Range(0, armOut.W).Select(x => GapUnder(armOut, x, groundRows))];
        int lo = Array.FindIndex(gap, static rows => rows > 0), hi = Array.FindLastIndex(gap, static rows => rows > 0);
        if (lo < 0) return;

        var src = Picture.Blank(armOut.W, armOut.H, armOut.Pivot);
        foreach (var plate in Enumerable.Range(0, PLATES).Select(_ => AnyPlate(gap, lo, hi, rnd)).OrderBy(static p => p.At.Y))
            LayPlate(src, plate, gap, groundRows);
        for (int x = 0; x < src.W; x++)
        {
            if (!src.Opaque(x, groundRows)) continue;
            if (rnd.NextSingle() < 0.35f) src.Px[x + groundRows * src.W] = STEEL[4];
            for (int y = 0; y < groundRows; y++) src.Px[x + y * src.W] = STEEL[3];
        }

        pile = LoosePiece("pile", src, rest, hull.Sr, order);
        pile.T.Scale = new(hull.Sr.FlipX ? -scaleX : scaleX, 1);
        (pileBaseY, pileCrumble) = (rest.Y, new float[src.Px.Length]);
        for (int i = 0; i < src.Px.Length; i++)
        {
            // The pile grows from below, with a ragged edge.
            pile.Order[i] = 0.6f * Maths.Clamp01((i / src.W - groundRows) / 8f) + 0.4f * rnd.NextSingle();
            pileCrumble[i] = rnd.NextSingle();
        }
    }

    /// <summary>Returns the empty rows between the ground and the arm; −1 in a column that the arm doesn't reach.</summary>
    static int GapUnder(Picture arm, int x, int groundRows)
    {
        for (int y = groundRows; y < arm.H; y++)
            if (arm.Opaque(x, y)) return y - groundRows;
        return -1;
    }

    /// <param name="lo">First column of the picture with room under the arm; hi is the last one.</param>
    static Plate AnyPlate(int[] gap, int lo, int hi, Random rnd)
    {
        float Between(float a, float b) => Maths.Lerp(a, b, rnd.NextSingle());
        float x = Maths.Lerp(lo - 1, hi + 2, Between(0.15f, 0.85f));
        float room = Math.Max(gap[Math.Clamp((int)x, 0, gap.Length - 1)] - 2.5f, 0.5f);
        return new(At: new(x, Between(1, 1 + room)), Length: Between(5, 11), Thick: Between(1.6f, 2.6f),
            Tilt: Between(-0.6f, 0.6f), Phase: rnd.NextSingle());
    }

    static void LayPlate(Picture into, Plate plate, int[] gap, int groundRows)
    {
        var way = Maths.Direction(plate.Tilt);
        for (int x = 0; x < into.W; x++)
            for (int y = 0; gap[x] > 0 && y <= Math.Min(gap[x], PILE_TOP) && groundRows + y < into.H; y++)
            {
                var d = new Vector2(x + 0.5f, y + 0.5f) - plate.At;
                float across = way.X * d.Y - way.Y * d.X, toEnd = plate.Length / 2 - Math.Abs(way.X * d.X + way.Y * d.Y);
                float rag = 1.2f * Maths.Sin(9 * plate.Phase + 3.1f * across) + 0.8f * Maths.Sin(3 * plate.Phase + 7.3f * across);
                if (toEnd < 0.6f * Math.Abs(rag) || Math.Abs(across) > plate.Thick / 2) continue;
                float up = 0.5f + across / plate.Thick;
                // STEEL goes from light to dark: a plate is lit from above, and dull at its ends.
                int tone = toEnd < 1.2f ? (up > 0.42f ? 2 : 3) : up > 0.72f ? 0 : up > 0.42f ? 1 : up > 0.15f ? 2 : 3;
                into.Px[x + (groundRows + y) * into.W] = STEEL[tone];
            }
    }

    void PileTick()
    {
        if (pile == null) return;
        if (liftU < 0 && Arm is { } lost) pile.T.Position = new(lost.Object.Position.X, pileBaseY);
        float crumble = Maths.Clamp01(1.15f * liftU);
        PaintPile(shardsTotal == 0 ? 1 : (float)shardsLanded / shardsTotal, crumble);
        if (crumble < 1) return;
        pile.Kill();
        pile = null;
    }

    /// <param name="reveal">Share of the pile that has appeared.</param>
    /// <param name="crumble">0 for a whole pile, 1 when nothing is left of it.</param>
    void PaintPile(float reveal, float crumble)
    {
        pile.T.Position = pile.T.Position with { Y = pileBaseY - Ease.Smooth(crumble) * PILE_SINK };
        pile.Clear();
        for (int i = 0; i < pileCrumble.Length; i++)
        {
            if (pile.Src.Px[i].A == 0 || pile.Gone[i] || reveal < pile.Order[i]) continue;
            pile.Gone[i] = 1.25f * crumble - 0.1f > pileCrumble[i];
            if (!pile.Gone[i]) pile.Out[i] = Color.Lerp(pile.Src.Px[i], CRUMBLED, crumble);
            else if (SharedRandom.Chance(0.25f)) Emit(PILE_DUST, pile.ToWorld(i), DUST);
        }
        pile.Apply();
    }
}
