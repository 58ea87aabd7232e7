namespace Tarnwel;

// How the statue falls into shards. Its pixels are shared out among seeds of uneven pull, so that the shards are of many sizes.
public sealed partial class SaltBurst
{
    const int SHARDS = 90;

    /// <summary>Number of pixels beyond which a shard is heavy.</summary>
    const float BIG = 60;

    /// <summary>Share of the usual speed with which heavy shards fly.</summary>
    const float BIG_SLOW = 0.6f;

    /// <summary>Least and greatest speed with which a shard flies outwards, in pixels per second.</summary>
    const float SHARD_V_LO = 140, SHARD_V_HI = 430;

    /// <summary>Upward speed that every shard has besides, in pixels per second.</summary>
    const float LIFT = 120;

    /// <summary>Pixels under the blast's middle from which the shards fly.</summary>
    const float THROWN_FROM = 25;

    void Shatter(Texture statue, Vector2 corner)
    {
        List<Vector2> solid = [];
        for (int y = 0; y < statue.Height; y++)
            for (int x = 0; x < statue.Width; x++)
                if (statue[x, y].A > 0) solid.Add(new(x, y));

        var seeds = new (Vector2 At, float Weight)[Math.Min(solid.Count, SHARDS)];
        for (int i = 0; i < seeds.Length; i++)
        {
            float pull = Vary(0.6f, 1.6f);
            seeds[i] = (SharedRandom.Pick(solid) + new Vector2(Vary(-1, 1), Vary(-1, 1)), 1 / (pull * pull));
        }
        foreach (var cell in solid.GroupBy(p => Owner(seeds, p))) Throw(statue, corner, [.. cell]);
    }

    /// <summary>
    /// Returns the index of the seed that gets a pixel: the nearest, with squared distances multiplied by the seeds' weights. A
    /// small weight therefore makes a large shard.
    /// </summary>
    static int Owner((Vector2 At, float Weight)[] seeds, Vector2 p)
    {
        var (best, least) = (0, float.MaxValue);
        for (int i = 0; i < seeds.Length; i++)
        {
            float far = seeds[i].Weight * Vector2.DistanceSquared(p, seeds[i].At);
            if (far < least) (best, least) = (i, far);
        }
        return best;
    }

    /// <summary>Cuts these pixels out as a shard that turns around their middle.</summary>
    void Throw(Texture statue, Vector2 corner, Vector2[] cell)
    {
        Vector2 lo = cell.Aggregate(Vector2.Min), size = cell.Aggregate(Vector2.Max) - lo + Vector2.One;
        var middle = cell.Aggregate(Vector2.Add) / cell.Length + new Vector2(0.5f);
        var pixels = new Color32[(int)(size.X * size.Y)];
        foreach (var p in cell) pixels[(int)(p.X - lo.X + (p.Y - lo.Y) * size.X)] = statue[(int)p.X, (int)p.Y];
        var picture = Texture.Painted("salt_shard", (int)size.X, (int)size.Y, pixels);
        var sprite = Sprite.Whole(picture, (middle - lo) / size);
        OwnedAssets.Hold(Object, sprite, picture);

        var off = corner + middle - center;
        var way = Maths.Direction(Maths.Atan2(off.Y + THROWN_FROM, off.X) + Vary(-0.5f, 0.5f));
        shards.Add(new(Object.AddSprite("salt_shard", World.LitMaterial, order + 2, sprite, off))
        {
            V = way * Vary(SHARD_V_LO, SHARD_V_HI) * (cell.Length > BIG ? BIG_SLOW : 1) + new Vector2(0, LIFT),
            Spin = Vary(-12, 12),
        });
    }
}
