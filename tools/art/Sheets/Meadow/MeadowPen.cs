using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// Paints a plant of the meadow in any state. A plant is written once, upright and healthy; the pen bends it in the gust,
/// discolours it after a fire and lets it droop.
/// </summary>
/// <param name="GustAngle">How far the gust that bends the plant has come, as an angle: Tau is a whole gust.</param>
/// <param name="Wilt">From 0 for a sick plant to 1 for a dry one; null for a healthy one.</param>
sealed record MeadowPen(Canvas Canvas, int Seed, float GustAngle, float? Wilt)
{
    /// <summary>Frames of a gust (GroundDecor.SWAY_FRAMES), and frames in which a burnt plant is sick and then withers.</summary>
    const int Gust = 16, SickFrames = 4, WitherFrames = 8;

    public bool IsHealthy => Wilt == null;

    /// <summary>
    /// The living sheet of a plant and the three of its dying. "sink" rows lie under the ground line: the game lowers the picture
    /// by them (GroundDecor.Piece.Sink), so the sheet's foot is its lower edge.
    /// </summary>
    public static Sheet[] Sheets(string name, int wide, int high, int sink, int seed, Action<MeadowPen> plant, bool sways = true)
    {
        return
        [
            Strip("", sways ? Gust : 1, i => (i * MathF.Tau / Gust, null)),
            Strip("_sick", SickFrames, i => (i * MathF.Tau / SickFrames, 0)),
            Strip("_wither", WitherFrames, i => (0, (i + 1f) / (WitherFrames + 1))),
            Strip("_dry", 1, _ => (0, 1)),
        ];

        Sheet Strip(string state, int frames, Func<int, (float GustAngle, float? Wilt)> at) =>
            new("decor_lawn_" + name + state, wide, high + sink, frames, foot: (wide / 2, 0), (c, i) =>
            {
                var raised = new Canvas(wide, high + sink, wide / 2, sink);
                plant(new(raised, seed, at(i).GustAngle, at(i).Wilt));
                c.CopyFrom(raised);
            }, outlined: false);
    }

    /// <summary>A random number from 0 to 1 that is always the same for the same plant, part and question.</summary>
    /// <param name="part">Number of a stalk, or a column of pixels.</param>
    /// <param name="question">Any number of the caller's own for what it decides, such as a stalk's length.</param>
    public float Chance(int part, int question) => Noise.Hash(part, question, Seed);

    /// <summary>Paints a pixel: in this colour if the plant is healthy, and else in that of sick or dry leaves.</summary>
    public void Dot(Vector2 at, Ramp ramp, int tone)
    {
        // The wilt at which this pixel turns from sick to dry.
        float driesAt = .1f + .8f * Noise.At(at.X * .5f, at.Y * .4f, Seed);
        Canvas.Dot(at.X, at.Y, Wilt is not { } wilt ? ramp : wilt > driesAt ? MeadowRamps.Dry : MeadowRamps.Sick, tone);
    }

    /// <summary>
    /// Paints a blossom around a point from rows of characters, top row first: digits are tones of "ramp", "o" is its eye.
    /// Pixels more than 4 from the point are left out, and ever nearer ones as the plant dries up.
    /// </summary>
    public void Head(Vector2 at, Ramp ramp, Ramp eye, params string[] rows)
    {
        for (int r = 0; r < rows.Length; r++)
            for (int x = 0; x < rows[r].Length; x++)
            {
                var off = V(x - rows[r].Length / 2, rows.Length / 2 - r);
                if (rows[r][x] == '.' || off.Length() > 4 - 3 * (Wilt ?? 0)) continue;
                Dot(at + off, rows[r][x] == 'o' ? eye : ramp, rows[r][x] == 'o' ? Tone.Base : rows[r][x] - '0');
            }
    }

    /// <summary>
    /// Returns the way of a stalk from its root to its tip, pixel by pixel.
    /// </summary>
    /// <param name="stalk">Its number. Stalks with different numbers droop and sway differently.</param>
    /// <param name="lean">Radians by which it slants at the root; to the right above 0.</param>
    /// <param name="curl">Radians by which its tip slants more than the root.</param>
    /// <param name="sway">How far the gust bends it; 1 is usual.</param>
    public Vector2[] StalkPath(int stalk, Vector2 root, float length, float lean, float curl, float sway = 1)
    {
        var way = new Vector2[Math.Max(2, (int)MathF.Round(length))];
        float droop = (Wilt ?? 0) * (lean + curl < 0 ? -1 : 1) * (1 + Chance(stalk, 8)),
            stir = IsHealthy ? sway : .35f * (1 - Wilt!.Value);
        var at = V(MathF.Floor(root.X) + .5f, MathF.Floor(root.Y) + .5f);
        for (int i = 0; i < way.Length; i++)
        {
            float up = i / (way.Length - 1f), gust = MathF.Sin(GustAngle - up * 1.2f - Chance(stalk, 9) * 1.4f);
            float angle = lean + (curl + droop) * up * up + stir * .3f * gust * up;
            way[i] = at;
            at = V(at.X + MathF.Sin(angle), Math.Max(.5f, at.Y + MathF.Cos(angle)));
        }
        return way;
    }

    /// <summary>
    /// Paints a stalk, dark at the root and light at the tip, and returns its way. The lower share "broad" is two pixels wide.
    /// </summary>
    public Vector2[] Blade(int stalk, Vector2 root, float length, float lean, float curl, Ramp ramp, float broad = 0,
        float sway = 1)
    {
        var way = StalkPath(stalk, root, length, lean, curl, sway);
        for (int i = 0; i < way.Length; i++)
        {
            float up = i / (way.Length - 1f);
            int tone = up < .2f ? 1 : up < .5f ? 2 : up < .85f ? 3 : 4;
            if (up < broad) Dot(way[i] + V(1, 0), ramp, Math.Max(1, tone - 1));
            Dot(way[i], ramp, tone);
        }
        return way;
    }

    /// <summary>A fan of blades, the tallest in the middle.</summary>
    /// <param name="first">Number of the first blade; the others follow.</param>
    /// <param name="middle">Pixels from the plant's middle to the fan's.</param>
    /// <param name="half">Half the width of the fan at the ground.</param>
    /// <param name="high">Greatest length of a blade.</param>
    /// <param name="spread">How far the outer blades bend outward, in radians.</param>
    /// <param name="broad">Share of each blade, from its root, that is two pixels wide.</param>
    public void Fan(int first, int count, float middle, float half, float high, float spread, Ramp ramp, float broad = 0)
    {
        for (int i = 0; i < count; i++)
        {
            float side = count == 1 ? 0 : i / (count - 1f) * 2 - 1,
                length = high * (1 - .3f * side * side) * (.65f + .35f * Chance(first + i, 1));
            float curl = side * spread + (Chance(first + i, 2) - .4f) * .7f;
            Blade(first + i, V(middle + side * half, 0), length, side * spread * .4f, curl, ramp, broad);
        }
    }

    /// <summary>Paints the clod in which a plant stands: half its width, and its depth below the ground line.</summary>
    public void Roots(float half, int deep)
    {
        for (float x = -half; x <= half; x++)
            for (int y = 1; y <= deep - (MathF.Abs(x) > half - 1 || Chance((int)x, 7) < .4f ? 1 : 0); y++)
                Dot(V(x, -y), MeadowRamps.Turf, y == 1 ? Tone.Base : Tone.Shadow);
    }
}
