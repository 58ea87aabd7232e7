using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// How each tier breaks down among its own plates. The last frame stays until it is rebuilt, and tells from afar which tier fell:
/// of the first only striped blocks lie there, of the second a slab still stands, and of the third a post as well.
/// </summary>
static class WallRuins
{
    /// <summary>
    /// For each tier: its number of frames, the share of them after which the upper part hits the ground (the game has it in
    /// Wall.CRUMBLE_LAND), and the stump's height in pixels.
    /// </summary>
    static readonly (int Frames, float Land, int Stump)[] Falls = [(10, .28f, 5), (13, .4f, 18), (16, .47f, 19)];

    /// <summary>Pixels by which the second tier's stump is lower than its top, for every third column from the left.</summary>
    static readonly int[] Slab = [15, 15, 14, 12, 2, 0, 1, 3, 2, 5, 6, 9, 10, 13, 15];

    /// <summary>A block of the first tier's striped top.</summary>
    static readonly Lazy<Piece> Block = new(() =>
    {
        var p = new Piece(-8, -6, 16, 12);
        p.Add(Poly(-6, 4, 6, 4, 6, -4, -4, -5, -6, -1), WallRamps.CastStone.Brighter(.5f));
        p.HazardStripes(Box(-6, 1, 12, 3), every: 6);
        return p;
    });

    public static readonly Sheet[] Sheets = [.. Falls.Select((fall, i) => new Sheet($"wall_ruin_{i + 1}", WallTiers.Wide + 10,
        WallTiers.High, fall.Frames, foot: (WallTiers.Foot + 5, 0), (c, frame) => Paint(c, i + 1, fall, frame)))];

    static void Paint(Canvas c, int tier, (int Frames, float Land, int Stump) fall, int frame)
    {
        float t = frame / (fall.Frames - 1f), down = Math.Min(t / fall.Land, 1),
            rest = Math.Clamp((t - fall.Land) / (1 - fall.Land), 0, 1);
        // Height of the stump's jagged edge in a column.
        int Edge(int x) => tier == 2 ? fall.Stump - Slab[Math.Clamp((x + 22) / 3, 0, Slab.Length - 1)]
            : fall.Stump + (int)((Noise.Hash((x + 40) / 3, 0, tier) - .6f) * fall.Stump * .9f) - Math.Abs(x) / 3;

        var whole = c.Layer();
        WallTiers.Tier(whole, tier);
        whole.Repaint((_, _, ramp) => ramp.Kind == Kind.Lamp ? Ramp.Rubber : ramp);
        whole.Lamps.Clear();

        // The upper part breaks into strips that slide down behind the stump, some quicker than others.
        var upper = c.Layer();
        upper.Take(whole, (x, y) => y >= Edge(x));
        float high = tier * 20;
        // Pixels by which a column of the upper part has moved; negative, as it moves down.
        int Drop(int x) =>
            -(int)(high * MathF.Pow(Math.Clamp(down * (1.15f - .25f * Noise.Hash((x + 40) / 5, 1, tier)), 0, 1), 2));
        if (down < 1) c.Lay(upper, Drop);
        var stump = c.Layer();
        stump.Take(whole, (x, y) => y < Edge(x));
        for (int x = -12; x < 12; x++) stump.Brighten(x, Edge(x) - 1, by: 2);
        c.Lay(stump);

        if (tier == 2 && down >= 1) Bars(c);
        for (int i = 0; i < 3 + tier * 2 && down > .5f; i++) Plate(c, tier, i, rest);
        if (tier == 1 && down > .5f) Blocks(c, rest);
    }

    /// <summary>The bent steel in the slab's broken edge.</summary>
    static void Bars(Canvas c)
    {
        foreach (var (x, y, length, lean) in
            ((int, int, int, int)[])[(-7, 18, 3, -1), (-4, 17, 8, 1), (0, 15, 5, 3), (3, 13, 2, 2)])
            c.Line(V(x, y), V(x + lean, y + length), Ramp.Copper, Tone.Base);
    }

    /// <summary>
    /// The first tier's top has broken in two. One half stands on its end: the game shows the price on its pale side.
    /// </summary>
    static void Blocks(Canvas c, float rest)
    {
        float hop = MathF.Sin(rest * MathF.PI) * 4;
        Block.Value.Put(c, V(7 + rest, 4 + hop * .6f), turn: -.1f - .15f * rest);
        Block.Value.Put(c, V(-6, 5 + rest + hop), turn: 1.5f * rest);
    }

    /// <summary>A piece that jumps once and comes to lie beside the stump.</summary>
    /// <param name="rest">How far it has come to rest, from 0 to 1.</param>
    static void Plate(Canvas c, int tier, int i, float rest)
    {
        float side = i % 2 == 0 ? 1 : -1, far = (4 + 11 * Noise.Roll(i, 2, tier)) * side,
            hop = MathF.Sin(rest * MathF.PI) * (3 + 5 * Noise.Roll(i, 3, tier));
        var at = V(far * (.45f + .55f * rest), 1.5f + hop + (1 - rest) * 3);
        float w = 2.5f + 3 * Noise.Roll(i, 4, tier), turn = side * (.3f + rest * .5f) + i;
        var ramp = (i % 4) switch { 0 or 1 => WallRamps.CastStone, 2 => Ramp.Steel, _ => WallRamps.WallPanel };
        c.Paint(Box(at.X - w, at.Y - 1.5f, w * 2, 3).Turned(at, turn).And(Box(-40, 0, 80, 80)), ramp, Relief.Strong);
    }
}
