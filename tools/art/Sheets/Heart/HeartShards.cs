using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// What is left of a dome: a heap of broken glass on the deck, swept away from left to right. On a ruin stand two ribs of the
/// dome with the last panes, and the sign of the base, until the weld has passed.
/// </summary>
static class HeartShards
{
    const int Wide = 200, High = 34, Frames = 16;

    public static readonly Sheet
        Deck = new("plinth_shards", Wide, High, Frames, foot: (Wide / 2, 0),
            (c, frame) => Paint(c, swept: frame / (Frames - 1f))),
        Ruin = new("plinth_shards_ruin", Wide, High + HeartPlinth.Deck, Frames, foot: (Wide / 2, HeartPlinth.Deck),
            (c, frame) => Stuck(c, mended: frame / (Frames - 1f)));

    /// <summary>A splinter that stands on its broken edge.</summary>
    /// <param name="number">Picks one of three tones.</param>
    /// <param name="half">Half the width of its foot.</param>
    /// <param name="lean">Pixels from the middle of its foot to the right, at which its tip is.</param>
    static void Shard(Canvas c, int number, float x, float low, float half, float lean, float tall) =>
        c.Paint(Slab(V(x - half, low), V(x + lean, low + tall), V(x + half, low)), HeartRamps.Shard.Brighter(number % 3 - 1),
            Relief.Soft);

    /// <summary>What still stands on a ruin. mended: how far the weld has passed over it, 0 to 1.</summary>
    static void Stuck(Canvas c, float mended)
    {
        // X that the weld has reached, from left to right. What lies behind it is gone.
        float weld = -104 + mended * 208;
        if (weld < -76) Rib(c, V(-82, -2), V(-88, 20), V(-72, 31));
        if (weld < -44) Sign(c, V(-46, 0));
        if (weld < 70) Rib(c, V(84, -18), V(92, 8), V(80, 24));
        for (int i = 0; i < 9; i++)
        {
            float x = 42 + Noise.Roll(i, 0, seed: 105) * 48, low = HeartRuin.Top((int)x) - HeartPlinth.Deck - 4;
            if (x < weld) continue;
            Shard(c, i, x, low, half: 2, lean: (Noise.Roll(i, 2, seed: 105) - .5f) * 10,
                tall: 5 + Noise.Roll(i, 1, seed: 105) * 7);
        }
    }

    /// <summary>A bent bar of the dome; a broken pane still stands beside its foot.</summary>
    static void Rib(Canvas c, Vector2 foot, Vector2 bend, Vector2 tip)
    {
        int inward = -Math.Sign(foot.X);
        c.Paint(Slab(foot, bend, V(bend.X + inward * 5, bend.Y - 3), V(foot.X + inward * 7, bend.Y - 12),
            V(foot.X + inward * 15, foot.Y)), Ramp.Shine, Relief.None);
        c.Paint(Horn(foot, bend, tip, 1.5f, 1.1f), Ramp.SteelLight, Relief.Soft);
    }

    /// <summary>The sign of the base, a sprout on a pale plate that hangs askew.</summary>
    static void Sign(Canvas c, Vector2 foot)
    {
        foreach (int x in (int[])[-6, 6]) c.Paint(Box(foot.X + x - 1, foot.Y - 4, 2, 14), Ramp.SteelDark, Relief.Soft);
        c.Paint(Chamfer(foot.X - 12, foot.Y + 8, 24, 20, cut: 2, cutBelow: 2).Turned(foot, .07f), Ramp.Teal, Relief.Strong);
        c.Paint(Box(foot.X - 10, foot.Y + 10, 20, 16).Turned(foot, .07f), Ramp.Ivory.Brighter(1), Relief.None);
        c.ToneRows(foot + V(-8, 12), HeartRamps.Shoot,
        [
            ".........222",
            "22.....2222.",
            "2222..22221.",
            "12222.2221..",
            ".1122.211...",
            "....221.....",
            ".....1......",
            ".....1......",
            ".....1......",
        ]);
    }

    /// <summary>The heap on the deck.</summary>
    /// <param name="swept">How far the broom has passed over it, 0 to 1.</param>
    static void Paint(Canvas c, float swept)
    {
        if (swept >= 1) return;
        // X that the broom has reached, from left to right.
        float broom = -94 + swept * 188;
        for (int i = 0; i < 110; i++)
        {
            // "heap" is the heap's height at x: it has two crests, 60 pixels to the left and right of the middle.
            float x = (Noise.Roll(i, 0, seed: 103) - .5f) * 178, heap = MathF.Max(0, 1 - MathF.Abs(MathF.Abs(x) - 60) / 34) * 9;
            if (x < broom) continue;
            float y = Noise.Roll(i, 1, seed: 103) * heap, wide = 2 + Noise.Roll(i, 2, seed: 103) * 5;
            Shard(c, i, x, y, wide / 2, lean: (Noise.Roll(i, 4, seed: 103) - .5f) * 9, tall: 3 + Noise.Roll(i, 3, seed: 103) * 9);
        }
        // The broom pushes a little wave of glass in front of it.
        if (swept > 0)
            for (int i = 0; i < 9; i++)
            {
                float x = broom + i, tall = 3 + Noise.Hash(i, (int)(swept * 40), seed: 104) * 6;
                c.Paint(Slab(V(x, 0), V(x + 1, tall), V(x + 3, 0)), HeartRamps.Shard.Brighter(i % 3 - 1), Relief.Soft);
            }
    }
}
