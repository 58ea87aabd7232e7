using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// What is left of a dome: a heap of broken glass on the deck, swept away from left to right in three passes. On a ruin it sticks
/// out of the wreck, until the weld has passed.
/// </summary>
static class HeartShards
{
    const int Wide = 200, High = 34, Frames = 16;

    public static readonly Sheet
        Deck = new("plinth_shards", Wide, High, Frames, (Wide / 2, 0), (c, frame) => Paint(c, frame / (Frames - 1f))),
        Ruin = new("plinth_shards_ruin", Wide, High + HeartPlinth.Deck, Frames, (Wide / 2, HeartPlinth.Deck),
            (c, frame) => Stuck(c, frame / (Frames - 1f)));

    /// <summary>A splinter that stands on its broken edge.</summary>
    static void Shard(Canvas c, int i, float x, float low, float half, float lean, float tall) =>
        c.Paint(Slab(V(x - half, low), V(x + lean, low + tall), V(x + half, low)), HeartRamps.Shard, i % 3 - 1, Join.Soft);

    static void Stuck(Canvas c, float mended)
    {
        float weld = -104 + mended * 208;
        for (int i = 0; i < 26; i++)
        {
            float x = (Noise.Hash(i, 0, 105) - .5f) * 180, low = HeartRuin.Top((int)x) - HeartPlinth.Deck - 4;
            if (x < weld) continue;
            Shard(c, i, x, low, 2, lean: (Noise.Hash(i, 2, 105) - .5f) * 10, tall: 6 + Noise.Hash(i, 1, 105) * 8);
        }
    }

    static void Paint(Canvas c, float swept)
    {
        if (swept >= 1) return;
        float broom = -94 + swept * 188;
        for (int i = 0; i < 110; i++)
        {
            float x = (Noise.Hash(i, 0, 103) - .5f) * 178, heap = MathF.Max(0, 1 - MathF.Abs(MathF.Abs(x) - 60) / 34) * 9;
            if (x < broom) continue;
            float y = Noise.Hash(i, 1, 103) * heap, wide = 2 + Noise.Hash(i, 2, 103) * 5;
            Shard(c, i, x, y, wide / 2, lean: (Noise.Hash(i, 4, 103) - .5f) * 9, tall: 3 + Noise.Hash(i, 3, 103) * 9);
        }
        // The broom pushes a little wave of glass before it.
        if (swept > 0)
            for (int i = 0; i < 9; i++)
            {
                float x = broom + i, tall = 3 + Noise.Hash(i, (int)(swept * 40), 104) * 6;
                c.Paint(Slab(V(x, 0), V(x + 1, tall), V(x + 3, 0)), HeartRamps.Shard, i % 3 - 1, Join.Soft);
            }
    }
}
