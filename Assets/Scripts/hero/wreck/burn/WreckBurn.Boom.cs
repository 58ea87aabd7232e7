namespace Tarnwel;

// How the cabin of a dying wreck blows out: glass, sparks, soot, and three chunks that fly, bounce and crumble.
public sealed partial class WreckBurn
{
    /// <summary>Maximum number of splinters of glass, and the number of sparks, flakes of ash and puffs of smoke.</summary>
    const int GLASS_MOTES = 90, BOOM_SPARKS = 26, BOOM_FLAKES = 10, BOOM_PUFFS = 22;

    /// <summary>Gravity on a chunk, in pixels per second squared.</summary>
    const float CHUNK_GRAVITY = 300;

    /// <summary>Speed of fall, in pixels per second, from which a chunk bounces.</summary>
    const float BOUNCE_SPEED = 60;

    /// <summary>The share of the hull's crumbling from which the chunks crumble too.</summary>
    const float CHUNKS_CRUMBLE = 0.4f;

    /// <summary>Factors on the speed ahead at which the rear, the middle and the front chunk are thrown.</summary>
    static readonly float[] CHUNK_THROW = [-1, 0.15f, 1];

    readonly List<Piece> chunks = [];

    void Boom()
    {
        boomed = true;
        var at = hull.ToWorld(cab);
        Sfx.At("coop_wreck_boom", at.X, at.Y);
        World.I.Alive()?.Shake(amp: 4, time: 0.7f, at.X, swell: false);
        BurstGlass();
        for (int i = 0; i < BOOM_SPARKS; i++) Emit(BOOM_SPARK, at, SPARK, Maths.Direction(Vary(0, Maths.PI)) * Vary(36, 117));
        for (int i = 0; i < BOOM_FLAKES; i++)
            Emit(BOOM_FLAKE, at, AnyAsh, Maths.Direction(Maths.PI * Vary(0.05f, 0.95f)) * Vary(27, 81));
        for (int i = 0; i < BOOM_PUFFS; i++)
            smoke.Add(at + new Vector2(Vary(-6, 6), Vary(0, 12)), new(20 * Wind + Vary(-10, 10), Vary(10, 30)),
                life: Vary(2.2f, 3.4f), size: Vary(2.2f, 3.4f), drag: 0.5f, rise: 2, jit: 12, amt: 0.5f);
        Motes.Emit(at, default, life: 0.25f, new(1, 0.92f, 0.7f, 0.9f), size: 18, Motes.Look.Halo,
            order: ord + L_FLASH, unlit: true);
        for (int group = 0; group < CHUNK_THROW.Length; group++) ThrowChunk(group);
    }

    void BurstGlass()
    {
        for (int i = 0, made = 0; i < glassAt.Length && made < GLASS_MOTES; i++)
        {
            if (!glassAt[i] || !SharedRandom.Chance(0.9f)) continue;
            var away = (hull.Src.Place(i) - cab + new Vector2(0, 3)) * new Vector2(hull.Side, 1);
            var color = Color.Lerp(hull.Src.Px[i], new(0.9f, 0.98f, 1), Vary(0, 0.5f));
            Emit(BOOM_GLASS, hull.ToWorld(i), color, away / Math.Max(away.Length(), 0.01f) * Vary(40.5f, 108));
            made++;
        }
    }

    /// <summary>
    /// Returns the chunk, of three, to which a blown pixel belongs, by its bearing from just below the cabin's middle. All
    /// pixels below that point go with the front one.
    /// </summary>
    int GroupOf(Vector2 px) => Maths.Atan2(cab.Y - 4 - px.Y, px.X - cab.X) switch { < -2.1f => 0, < -1 => 1, _ => 2 };

    void ThrowChunk(int group)
    {
        Vector2[] pixels = [.. Enumerable.Range(0, blown.Length).Where(i => blown[i]).Select(hull.Src.Place)
            .Where(px => GroupOf(px) == group)];
        if (pixels.Length == 0) return;
        Vector2 min = pixels.Aggregate(Vector2.Min), max = pixels.Aggregate(Vector2.Max), size = max - min + Vector2.One;
        var src = Picture.Blank((int)size.X, (int)size.Y, size / 2);
        foreach (var px in pixels) src.Px[(int)(px.X - min.X) + (int)(px.Y - min.Y) * src.W] = hull.Src.Px[hull.Src.InkAt(px)];

        var chunk = LoosePiece("dome", src, hull.ToWorld((min + max) / 2), hull.Sr, ord + L_LOOSE);
        (chunk.Flying, chunk.V) = (true, new(hull.Side * CHUNK_THROW[group] * Vary(45, 70), Vary(90, 120)));
        for (int i = 0; i < chunk.Order.Length; i++) chunk.Order[i] = SharedRandom.Value;
        chunks.Add(chunk);
    }

    void ChunkTick(Piece chunk, float dt)
    {
        if (chunk.Flying) FlyChunk(chunk, dt);
        float heat = Heat, crumbled = 2 * (Crumble - CHUNKS_CRUMBLE);
        var glow = Glow(Ember(heat), heat > 0.05f ? 0.7f * heat : 0);
        chunk.Clear();
        for (int i = 0; i < chunk.Order.Length; i++)
        {
            var c = chunk.Src.Px[i];
            if (c.A == 0 || chunk.Gone[i]) continue;
            if (chunk.Order[i] < crumbled)
            {
                chunk.Gone[i] = true;
                if (SharedRandom.Chance(0.5f)) Emit(CHUNK_ASH, chunk.ToWorld(i), AnyAsh, AshDrift);
            }
            else if (IsGlass(c)) chunk.Out[i] = Color.Lerp(c, SMOKED_GLASS, 0.5f);
            else (chunk.Out[i], chunk.GlowOut[i]) = (Color.Lerp(c, CHAR, 0.8f), glow);
        }
        chunk.Apply();
    }

    void FlyChunk(Piece chunk, float dt)
    {
        chunk.V.Y -= CHUNK_GRAVITY * dt;
        var at = chunk.T.Position + chunk.V * dt;
        float floor = chunk.Src.Pivot.Y + 0.5f;
        if (chunk.V.Y < 0 && at.Y <= floor)
        {
            at.Y = floor;
            chunk.Flying = chunk.V.Y < -BOUNCE_SPEED;
            chunk.V *= new Vector2(0.5f, -0.25f);
        }
        chunk.T.Position = at;
        if (chunk.Flying) fire.Heat(at, half: 1, k: 22);
    }
}
