using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>An old roadside arrow of bulbs that points past the cave. Its lights are sheets of their own, laid over it.</summary>
static class CaveSignSheets
{
    const int Wide = 120, Tall = 104;

    /// <summary>
    /// LitFrames, BlowFrames: number of frames of the running lights and of their end. BurstAt: frame of the end in which all
    /// bulbs flare up, and the game throws its sparks (CaveSign.BURST_FRAME).
    /// </summary>
    const int LitFrames = 8, BlowFrames = 30, BurstAt = 22;

    /// <summary>The arrow's tail, bend, and the tip from which the game throws sparks (CaveSign.TIP_RIGHT, TIP_LEFT).</summary>
    static readonly Vector2[] Right = [V(-26, 56), V(4, 56), V(35, 84)], Left = [V(24, 42), V(-10, 42), V(-42, 60)];

    public static readonly Sheet[] All = [.. Of("cave_sign_right", Right), .. Of("cave_sign_left", Left)];

    static IEnumerable<Sheet> Of(string name, Vector2[] arrow) =>
    [
        new(name, Wide, Tall, frames: 1, foot: (60, 4), (c, _) => Signpost(c, arrow, broken: false)),
        new(name + "_dead", Wide, Tall, frames: 1, foot: (60, 4), (c, _) => Signpost(c, arrow, broken: true)),
        new(name + "_lit", Wide, Tall, LitFrames, foot: (60, 4),
            (c, frame) => Lights(c, arrow, board: true, i => (i + LitFrames - frame) % 4 < 2 ? 4 : 2), outlined: false),
        new(name + "_blow", Wide, Tall, BlowFrames, foot: (60, 4),
            (c, frame) => Lights(c, arrow, board: frame < BurstAt + 2 && Failing(-1, frame) > 0, i => Failing(i, frame)),
            outlined: false),
    ];

    /// <summary>
    /// Returns how bright bulb i is (0 to 4) in a frame of the end: bulb after bulb flickers; all flare up at once, and then only
    /// embers are left.
    /// </summary>
    static int Failing(int i, int frame)
    {
        if (frame is BurstAt or BurstAt + 1) return 4;
        if (frame > BurstAt) return Noise.Hash(i, frame, seed: 51) > (frame - BurstAt) / 8f + .2f ? 1 : 0;
        return Noise.Hash(i, frame, seed: 53) < frame / (float)BurstAt * .7f ? 0 : Noise.Hash(i, frame, seed: 55) > .7f ? 4 : 2;
    }

    static void Signpost(Canvas c, Vector2[] arrow, bool broken)
    {
        Toned board = Ramp.RedCloth.Stained(Ramp.SteelDark).Darker(broken ? 1 : 0);
        float top = arrow[0].Y;
        // Two posts and the braces between them.
        foreach (int x in (int[])[-8, 6])
        {
            c.Paint(Capsule(V(x, 0), V(x * .8f, top), 1.7f, 1.4f), Ramp.SteelDark.Brighter(1), Relief.Strong);
            c.Paint(Box(x - 4, 0, 8, 3), Ramp.Rock, Relief.Strong);
        }
        for (int i = 0; i < 3; i++)
            c.Line(V(-8 + i % 2 * 14, 8 + i * 12), V(6 - i % 2 * 14, 20 + i * 12), Ramp.SteelDark, Tone.Base);
        // The arrow and its bulbs.
        foreach (var (from, to) in Strokes(arrow)) c.Paint(Capsule(from, to, 5.4f), board, Relief.Strong);
        int n = 0;
        foreach (var at in BulbPlaces(arrow))
            if (!broken || Noise.Roll(n++, 0, seed: 57) > .45f) Bulb(c, at, Ramp.Gunmetal, ".43.", "4321", "3211", ".11.");
            else Bulb(c, at, Ramp.Rubber, ".10.", "1000", "0000", ".00.");
        if (!broken) return;
        // Wires that hang out of a broken sign.
        foreach (int i in (int[])[0, 1, 2])
            c.Line(arrow[1] + V(i * 4 - 4, -4), arrow[1] + V(i * 5 - 6, -11 - i * 3), Ramp.Rubber, Tone.Base, sag: 1);
    }

    static void Bulb(Canvas c, Vector2 at, Ramp ramp, params string[] rows) => c.ToneRows(at - V(1, 1), ramp, rows);

    static Vector2[] Barbs(Vector2[] arrow)
    {
        var back = Vector2.Normalize(arrow[^2] - arrow[^1]) * 15;
        return [arrow[^1] + back * .75f + V(-back.Y, back.X) * .8f, arrow[^1] + back * .75f - V(-back.Y, back.X) * .8f];
    }

    /// <summary>The lines of which the arrow consists, each from its start to its end.</summary>
    static IEnumerable<(Vector2 From, Vector2 To)> Strokes(Vector2[] arrow) =>
        arrow.Zip(arrow.Skip(1)).Concat(Barbs(arrow).Select(barb => (arrow[^1], barb)));

    static IEnumerable<Vector2> BulbPlaces(Vector2[] arrow)
    {
        foreach (var (from, to) in Strokes(arrow))
            for (float d = 0, length = Vector2.Distance(from, to); d < length; d += 8)
                yield return Vector2.Lerp(from, to, d / length);
    }

    /// <param name="board">Whether the arrow itself shines between the bulbs, without which they are lost by day.</param>
    /// <param name="glow">How bright a bulb is: 0 for out, 4 for white.</param>
    static void Lights(Canvas c, Vector2[] arrow, bool board, Func<int, int> glow)
    {
        if (board)
            foreach (var (from, to) in Strokes(arrow)) c.Paint(Capsule(from, to, 4.4f).Flat(), Ramp.Alarm, Relief.None);
        int n = 0, shining = 0;
        foreach (var at in BulbPlaces(arrow))
        {
            int tone = glow(n++);
            if (tone == 0) continue;
            int rim = Math.Max(1, tone - 1);
            string middle = $"{tone}{tone}{tone}{rim}";
            Bulb(c, at, Ramp.Amber, $".{tone}{tone}.", middle, middle, $".{rim}{rim}.");
            shining += tone;
        }
        if (shining > 0)
            c.Lamps.Add(new(arrow[1], Ramp.Amber[Tone.Base], Scale: .9f, Math.Min(1, shining / (2.5f * n)), Halo: 22));
    }
}
