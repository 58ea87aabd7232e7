using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>Brushes for the great ruins of the biomes, for secret rooms and for what is in them.</summary>
static class Landmark
{
    public static float Bearing(Vector2 d) => MathF.Atan2(d.Y, d.X);

    /// <summary>An arch on (x, y), the middle of its foot. half: half its width.</summary>
    public static Form RoundArch(float x, float y, float half, float tall) =>
        Box(x - half, y, 2 * half, tall - half).Or(Ball(V(x, y + tall - half), half).Flat().Only(p => p.Y > y));

    /// <summary>An arch on (x, y), the middle of its foot. half: half its width.</summary>
    public static Form PointedArch(float x, float y, float half, float tall) => Box(x - half, y, 2 * half, tall).Only(p =>
        V(MathF.Abs(p.X - x) + half * .6f, Math.Max(0, p.Y - (y + tall - half * 1.48f))).Length() < half * 1.6f);

    /// <summary>Paints a form pixel by pixel.</summary>
    /// <param name="tone">Returns a pixel's tone, given its middle and the direction that the form's surface faces there.</param>
    public static void SetTones(Piece piece, Form form, Ramp ramp, Func<Vector2, Vector3, float> tone)
    {
        foreach (var (x, y) in Piece.Cells(form))
            piece.Dot(x, y, ramp, tone(V(x + .5f, y + .5f), form.NormalAt(V(x + .5f, y + .5f))!.Value));
    }

    /// <summary>Thick glass is dark towards the light, gathers it on the far side, and has one hard glint.</summary>
    public static void BlownGlass(Piece piece, Form form, Toned ramp)
    {
        piece.AddSmooth(form, ramp, relief: 2);
        SetTones(piece, form, ramp.Ramp, (_, n) =>
        {
            float away = n.X * .8f - n.Y * .6f;
            if (Vector3.Dot(n, Vector3.Normalize(new(-.55f, .3f, .78f))) > .982f || away < -.5f && n.Z is > .7f and < .78f)
                return 4;
            return ramp.Bright + (n.Z < .3f ? 2.5f : n.Z < .5f ? 1 : 1.9f + away * (away > 0 ? 1.9f : 1.1f));
        });
    }

    /// <summary>A clump of leaves with a ragged edge.</summary>
    public static void Foliage(Piece piece, Vector2 at, float r, float brighter = 0) =>
        SetTones(piece, Ball(at, r + 1, r).Only(p => (p - at).Length() < r - 2 + 4 * Noise.At(p.X * .6f, p.Y * .6f)), Ramp.Leaf,
            (p, n) => MathF.Round(1.7f + brighter + n.Y * 1.3f - n.X * .5f + 1.6f * Noise.At(p.X * .55f, p.Y * .7f)));

    /// <summary>A star of light on glass.</summary>
    public static void Twinkle(Piece piece, Vector2 at, int arm)
    {
        piece.Wire(at - V(arm, 0), at + V(arm, 0), Ramp.Cyan, Tone.High);
        piece.Wire(at - V(0, arm + 1), at + V(0, arm + 1), Ramp.Cyan, Tone.High);
        SetTones(piece, Box(at.X - 1, at.Y - 1, 3, 3), Ramp.Cyan, (_, _) => 4);
    }

    /// <summary>Light that is hottest in the middle of its form.</summary>
    public static void Smoulder(Piece piece, Vector2 at, float rx, float ry) =>
        SetTones(piece, Ball(at, rx, ry).Only(p => Noise.At(p.X * .3f, p.Y * .45f) > .2f + .5f * ((p - at) / V(rx, ry)).Length()),
            LandmarkRamps.Ember, (p, n) => n.Z * n.Z * 2 + Noise.At(p.X * .3f, p.Y * .45f) * 2);

    /// <summary>Films of light from a fire and from a cold lamp, the faintest first.</summary>
    public static readonly Ramp[]
        Warm = [.. new[] { .03f, .08f, .17f, .3f }.Select(o => new Ramp(0x4C1408, 0x8C3008, 0xD86818, 0xFFB040) { Opacity = o })],
        Chill = [.. new[] { .03f, .08f, .16f }.Select(o => new Ramp(0x0E2038, 0x1C4868, 0x3C88A8, 0x98DCEC) { Opacity = o })];

    /// <summary>Paints the light that a thing's own fires cast on it in the dark. What shines by itself gets none.</summary>
    /// <param name="painted">The thing, with its foot 2 rows above the lower edge.</param>
    public static void Firelight(Canvas c, Canvas painted, (Vector2 At, Vector2 Reach, Ramp[] Films)[] fires)
    {
        for (int row = 0; row < c.Height; row++)
            for (int column = 0; column < c.Width; column++)
            {
                if (painted.Cell(column, row, out int tone) is not { Kind: Kind.Lit } ramp || tone == Tone.Outline) continue;
                var at = V(column - c.Width / 2, row - 2);
                var (near, films) = fires.Select(f => (1 - ((at - f.At) / f.Reach).Length(), f.Films)).MaxBy(f => f.Item1);
                int step = (int)MathF.Floor(near * films.Length + Noise.At(at.X * .2f, at.Y * .2f) * .6f - .3f);
                // The brighter the thing's own colour is (its green tells), the brighter the light on it.
                if (step >= 0) c.Dot(at.X, at.Y, films[Math.Min(step, films.Length - 1)], ramp[tone].G switch
                {
                    < 30 => Tone.Shadow, < 64 => Tone.Base, < 128 => Tone.Lit, _ => Tone.High,
                });
            }
    }
}
