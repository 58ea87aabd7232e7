namespace Tarnwel;

/// <summary>
/// What lies buried in the cut through the ground. The cut itself soon repeats, so its finds are laid one by one: each party has
/// them in another order, some the other way round, and long stretches hold none.
/// </summary>
static class GroundFinds
{
    /// <summary>Pixels between the middles of two finds.</summary>
    const float NEAREST = 180, FARTHEST = 330;

    /// <summary>Pixels that an empty stretch adds to the distance between two finds.</summary>
    const float EMPTY = 460;

    /// <summary>Chance that an empty stretch follows a find, 0 to 1.</summary>
    const float EMPTY_CHANCE = 0.3f;

    public static void Lay(SceneObject root)
    {
        if (Tex.Maybe("buried_" + Biomes.Current.Key) is not { Length: > 0 } sheet) return;
        var luck = new Random(World.Seed + World.Biome);
        float begin = World.GroundLeft, end = begin + World.GROUND_SPAN;
        int next = sheet.Length;
        Sprite[] deck = [.. sheet];
        for (float x = begin; x < end; x += luck.Vary(NEAREST, FARTHEST) + (luck.NextDouble() < EMPTY_CHANCE ? EMPTY : 0))
        {
            // Every find comes once before any comes again.
            if (next == deck.Length)
            {
                luck.Shuffle(deck);
                next = 0;
            }
            // The finds share the cut's sorting order, and are drawn on top of it because they are made later.
            var find = root.AddSprite("find", material: null, LandPlanes.ORDER_GROUND, deck[next++], new(MathF.Round(x), 0));
            find.FlipX = luck.Next(2) == 0;
            LightCore.Soil(find);
        }
    }
}
