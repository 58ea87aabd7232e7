using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The five glass domes with round tops, 87 pixels to each side; their lowest three rows lie behind the deck's edge.</summary>
static class HeartDome
{
    /// <summary>Half the width of a dome.</summary>
    public const int Half = (int)TreeCore.DOME_HALF;

    /// <summary>Lowest rows of a dome, which lie behind the deck's edge.</summary>
    public const int Sunk = 3;

    /// <summary>Width of a dome's frames.</summary>
    public const int Wide = 2 * Half + 4;

    /// <summary>Frames in which a dome is built.</summary>
    const int BuildFrames = 20;

    /// <summary>Frames in which a dome's gas drifts round once.</summary>
    const int GasFrames = 14;

    /// <summary>Pixels by which the night's glow reaches beyond the glass.</summary>
    const int Halo = 21;

    /// <summary>Pixels by which the night's glow reaches below the dome's foot: down to the ground.</summary>
    const int Foot = HeartPlinth.Deck - Sunk;

    public static readonly Sheet[] Sheets = [.. Enumerable.Range(1, 5).SelectMany(Level)];

    public static Sheet Of(int level) => Sheets.First(s => s.Name == "dome_" + level);

    static IEnumerable<Sheet> Level(int level)
    {
        int high = (int)TreeCore.DOME_H[level] + Sunk;
        yield return Sheet("dome_" + level, high, 1, (c, _) => Glass(c, high, high));
        yield return Sheet($"dome_{level}_grow", high, BuildFrames, (c, frame) => Build(c, high, frame / (BuildFrames - 1f)));
        yield return Sheet($"dome_{level}_gas", high, GasFrames,
            (c, frame) => HeartGas.Paint(c, high, phase: frame / (float)GasFrames));
        yield return new($"dome_{level}_glow", Wide + 2 * Halo, Foot + high + Halo + 1, frames: 1, foot: (Wide / 2 + Halo, Foot),
            (c, _) => Glow(c, high), outlined: false);
        yield return Sheet($"dome_{level}_crack", high, HeartCracks.Frames,
            (c, frame) => HeartCracks.Paint(c, level, high, frame));
    }

    static Sheet Sheet(string name, int high, int frames, Action<Canvas, int> paint) =>
        new(name, Wide, high + 2, frames, foot: (Wide / 2, 0), paint, outlined: false);

    /// <summary>How far out a pixel lies: 0 in the middle, 1 on the glass.</summary>
    public static float FromMiddle(float x, float y, int high)
    {
        float cap = Math.Min(Half, high), up = Math.Max(0, y - (high - cap)) / cap;
        return V(x / Half, up).Length();
    }

    static bool Rim(int x, int y, int high)
    {
        float px = x + .5f, py = y + .5f;
        return FromMiddle(px, py, high) < 1
            && (FromMiddle(px - 1, py, high) >= 1 || FromMiddle(px + 1, py, high) >= 1 || FromMiddle(px, py + 1, high) >= 1);
    }

    /// <summary>A film, a bright rim, a faint second one, and the sky mirrored on both shoulders.</summary>
    /// <param name="until">Height at which the glass ends while it is built.</param>
    static void Glass(Canvas c, int high, float until)
    {
        float cap = Math.Min(Half, high), spring = high - cap;
        for (int y = 0; y < Math.Min(high, until); y++)
            for (int x = -Half; x < Half; x++)
            {
                float px = x + .5f, py = y + .5f, r = FromMiddle(px, py, high);
                if (r >= 1) continue;
                if (Rim(x, y, high)) c.Dot(x, y, Ramp.Rim, px < Half * .2f ? Tone.Edge : Tone.Lit);
                else if (Mirrored(px, py, r, spring, cap)) c.Dot(x, y, Ramp.Shine, px < 0 ? Tone.High : Tone.Lit);
                else c.Dot(x, y, Ramp.Pane, r > .95f ? Tone.Edge : r > .9f ? Tone.Lit : Tone.Base);
            }
    }

    /// <summary>Whether the sky is mirrored here. r: see FromMiddle. The round top begins at height "spring", "cap" high.</summary>
    static bool Mirrored(float x, float y, float r, float spring, float cap)
    {
        float angle = MathF.Atan2((y - spring) / cap, x / Half);
        bool left = r is > .82f and < .9f && angle is > 1.8f and < 2.8f && angle is not (> 2.36f and < 2.42f);
        bool right = r is > .88f and < .915f && angle is > .12f and < .66f;
        bool tall = spring > 30 && x is > -Half * .9f and < -Half * .85f && y > spring * .25f && y < spring * .8f;
        return left || right || tall;
    }

    /// <summary>Dots of the builders' beams mark the outline and uprights; there the glass rises with a glowing edge.</summary>
    /// <param name="built">How much of the dome is built, 0 to 1.</param>
    static void Build(Canvas c, int high, float built)
    {
        float until = built * (high + 1);
        Glass(c, high, until);
        if (built >= 1) return;
        int edge = (int)until;
        for (int x = -Half; x < Half; x++)
        {
            for (int y = edge; y < high; y++)
            {
                if (Rim(x, y, high) && (x + y & 3) == 0) c.Dot(x, y, Ramp.Cyan, Tone.Base);
                if (FromMiddle(x + .5f, y + .5f, high) < 1 && x % 29 == 0 && y % 4 == 0) c.Dot(x, y, Ramp.Cyan, Tone.Shadow);
            }
            if (FromMiddle(x + .5f, edge + .5f, high) >= 1) continue;
            c.Dot(x, edge, Ramp.Energy, Noise.Hash(x, edge, seed: 95) > .6f ? Tone.High : Tone.Lit);
            if (Noise.Hash(x, edge, seed: 96) > .72f) c.Dot(x, edge - 1, Ramp.Energy, Tone.Base);
        }
    }

    /// <summary>
    /// What the tree's light makes of the dome at night: it spreads from the crown, a little of it beyond the glass, whose edge
    /// and mirrors shine.
    /// </summary>
    static void Glow(Canvas c, int high)
    {
        float cap = Math.Min(Half, high), spring = high - cap;
        var crown = V(0, high * .5f);
        for (int y = -Foot; y < high + Halo; y++)
            for (int x = -Half - Halo; x < Half + Halo; x++)
            {
                float px = x + .5f, py = y + .5f, r = FromMiddle(px, py, high);
                bool within = y >= 0 && r < 1;
                if (within && Rim(x, y, high)) c.Dot(x, y, HeartRamps.Edge, px < Half * .2f ? Tone.High : Tone.Lit);
                else if (within && Mirrored(px, py, r, spring, cap))
                    c.Dot(x, y, HeartRamps.Mirror, px < 0 ? Tone.Lit : Tone.Base);
                else
                {
                    float far = within ? (V(px, py) - crown).Length() / (Half + .35f * high) : 0;
                    float light = within ? 1 - far : .36f * (1 - (r - 1) * Half / Halo);
                    int steps = HeartRamps.Light.Length;
                    int step = (int)(Dither.Step(x, y, Math.Clamp(light, 0, .999f), steps) * steps + .01f) - 1;
                    if (step >= 0) c.Dot(x, y, HeartRamps.Light[Math.Min(step, steps - 1)], Tone.Base);
                }
            }
    }
}
