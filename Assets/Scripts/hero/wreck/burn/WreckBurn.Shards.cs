namespace Tarnwel;

// The metal that is punched out of the holes flies to where the torn-off arm comes down.
public sealed partial class WreckBurn
{
    /// <summary>Seconds of a shard's flight.</summary>
    const float SHARD_FLY = 0.55f;

    /// <summary>Gravity on a shard, in pixels per second squared.</summary>
    const float GRAVITY = 320;

    /// <summary>Height in pixels at which the shards land.</summary>
    const float LAND_Y = 4;

    /// <summary>Pixels by which the shards land nearer to the walker than the place where its arm comes to rest.</summary>
    const float LAND_SHORT = 10;

    /// <summary>Pixels by which the shards are spread to each side.</summary>
    const float LAND_SPREAD = 8;

    readonly List<Piece> shards = [];

    /// <summary>Numbers of shards that were thrown and that have landed. The pile of scrap appears as they land.</summary>
    int shardsTotal, shardsLanded;

    /// <summary>Lets shards fly. If there is a torn-off arm, also leaves a pile of scrap under it.</summary>
    /// <param name="rest">Place at which the torn-off arm comes to rest.</param>
    /// <param name="scaleX">Horizontal scale of the arm; negative if it is mirrored.</param>
    /// <param name="flip">Whether its picture is flipped besides.</param>
    /// <param name="order">Sorting order of the arm; the pile lies just behind it.</param>
    /// <param name="groundRows">Rows below the ground in the arm's picture.</param>
    /// <param name="facing">Direction in which the broken walker faces, −1 or 1.</param>
    public void Scatter(Sprite arm, Vector2 rest, float scaleX, bool flip, int order, int groundRows, int facing)
    {
        Random rnd = new(Maths.RoundInt(Math.Abs(rest.X)) * 13 + 7);
        if (arm.Lives()) BuildPile(Picture.Of(arm), rest, flip ? -scaleX : scaleX, order - 1, groundRows, rnd);
        foreach (var hole in holes)
        {
            var from = hull.ToWorld(hole.Px);
            var shard = LoosePiece("shard", Punched(hole), from, hull.Sr, ord + L_LOOSE);
            Vector2 to = new(rest.X - LAND_SHORT * facing + LAND_SPREAD * (2 * rnd.NextSingle() - 1), LAND_Y);
            shard.V = (to - from) / SHARD_FLY + new Vector2(0, GRAVITY * SHARD_FLY / 2);
            shard.Src.Px.CopyTo(shard.Out);
            shard.Apply();
            shards.Add(shard);
        }
        shardsTotal = shards.Count;
    }

    Picture Punched(Hole hole)
    {
        int r = Maths.CeilInt(hole.R);
        var shard = Picture.Blank(2 * r + 1, 2 * r + 1, new(r + 0.5f));
        for (int i = 0; i < shard.Px.Length; i++)
        {
            var d = shard.Place(i) - new Vector2(r);
            if (d.X * d.X + FLATNESS * d.Y * d.Y < hole.R * hole.R && hull.Src.InkAt(hole.Px + d) is >= 0 and var from)
                shard.Px[i] = Color.Lerp(hull.Src.Px[from], SHARD_DARK, 0.3f);
        }
        return shard;
    }

    void ShardsTick(float dt)
    {
        for (int i = shards.Count - 1; i >= 0; i--)
        {
            var shard = shards[i];
            shard.Age += dt;
            shard.V.Y -= GRAVITY * dt;
            var at = shard.T.Position += shard.V * dt;
            if (shard.Age < SHARD_FLY && (at.Y > LAND_Y || shard.V.Y >= 0)) continue;
            for (int k = 0; k < 3; k++) Emit(SHARD_DUST, at, DUST);
            shard.Kill();
            shards.RemoveAt(i);
            shardsLanded++;
        }
    }
}
