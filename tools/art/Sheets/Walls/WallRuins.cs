using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// How each tier breaks down into a jagged stump among its own plates. The last frame stays until it is rebuilt.
/// </summary>
static class WallRuins
{
    /// <summary>
    /// For each tier: its number of frames, the share of them after which the upper part hits the ground (the game has it in
    /// Wall.CRUMBLE_LAND), and the stump's height in pixels.
    /// </summary>
    static readonly (int Frames, float Land, int Stump)[] Falls = [(10, .28f, 9), (13, .4f, 13), (16, .47f, 19)];

    public static readonly Sheet[] Sheets = [.. Falls.Select((fall, i) => new Sheet($"wall_ruin_{i + 1}", WallTiers.Wide + 10,
        WallTiers.High, fall.Frames, foot: (WallTiers.Foot + 5, 0), (c, frame) => Paint(c, i + 1, fall, frame)))];

    static void Paint(Canvas c, int tier, (int Frames, float Land, int Stump) fall, int frame)
    {
        float t = frame / (fall.Frames - 1f), down = Math.Min(t / fall.Land, 1),
            rest = Math.Clamp((t - fall.Land) / (1 - fall.Land), 0, 1);
        // Height of the stump's jagged edge in a column.
        int Edge(int x) => fall.Stump + (int)((Noise.Hash((x + 40) / 3, 0, tier) - .6f) * fall.Stump * .9f) - Math.Abs(x) / 3;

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

        for (int i = 0; i < 3 + tier * 2 && down > .5f; i++) Plate(c, tier, i, rest);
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
