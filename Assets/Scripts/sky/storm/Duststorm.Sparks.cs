namespace Tarnwel;

// Rubbing sand crackles: a short bolt with two branches high up in the dust, in the sky of every player.
public partial class Duststorm
{
    /// <summary>Seconds for which a flash lasts.</summary>
    const float SPARK_LIFE = 0.32f;

    /// <summary>
    /// Seconds until the next flash, which pass up to twice as fast in murk; negative before that time is drawn at random.
    /// </summary>
    float sparkWait = -1;

    /// <summary>Seconds left of the present flash.</summary>
    float sparkT;

    /// <summary>Lines of the flash, measured from its upper end.</summary>
    readonly List<(Vector2 From, Vector2 To)> spark = new(24);

    /// <summary>Upper end of the flash: across a view from −1 to 1, and pixels below the top of what its player sees.</summary>
    Vector2 sparkAt;

    /// <param name="dust">Strength of the storm, 0 to 1.</param>
    /// <param name="murk">How much the present wave of murk hides, 0 to 1.</param>
    void DrySparks(World world, Painter painter, float dust, float murk, float dt)
    {
        if (frontHide) return;
        if (sparkWait < 0)
            sparkWait = SharedRandom.Range(Math.Max(Cfg.sparkMin, 0.5f), Math.Max(Cfg.sparkMin + 0.5f, Cfg.sparkMax));
        if (Thick(dust)) sparkWait = Math.Max(0, sparkWait - (1 + murk) * dt);
        if (sparkWait <= 0 && sparkT <= 0) Crackle(world);
        if (sparkT <= 0) return;
        sparkT -= dt;
        Flash(world, painter);
    }

    /// <summary>Draws the flash in every view. It is bright, flickers once and goes out.</summary>
    void Flash(World world, Painter painter)
    {
        float left = Maths.Clamp01(sparkT / SPARK_LIFE), alpha = left is > 0.55f or > 0.15f and < 0.35f ? 1 : 0.35f;
        World.EachView((seat, eye) =>
        {
            if (World.SeatInSpace(seat)) return;
            var (middle, half) = world.SeenHeights(seat);
            Flash(painter, new(eye.Object.Position.X + sparkAt.X * eye.HalfWidth, middle + half - sparkAt.Y), alpha);
        });
    }

    void Flash(Painter painter, Vector2 top, float alpha)
    {
        foreach (var (from, to) in spark)
            painter.Line(top + from, top + to, 1, new(1, 0.97f, 0.88f, alpha), ORDER_SAND, unlit: true);
        // It glows at the end of its fourth piece.
        painter.Glow(top + spark[3].To, 120, new(1, 0.9f, 0.7f, 0.22f * alpha * Maths.Clamp01(Cfg.sparkGlow)), ORDER_ROLLS);
    }

    /// <summary>Begins a flash: a trunk, and two branches from it.</summary>
    void Crackle(World world)
    {
        (sparkWait, sparkT) = (-1, SPARK_LIFE);
        spark.Clear();
        sparkAt = new(Vary(-0.9f, 0.9f), Vary(10, 60));
        Sfx.At("storm_dry_spark", world.WeatherX + sparkAt.X * world.ViewHalf);
        int trunk = SharedRandom.Range(7, 13);
        Crack(default, trunk, aside: 9, least: 7, most: 13);
        for (int i = 0; i < 2; i++) Crack(spark[SharedRandom.Range(0, trunk - 1)].To, pieces: 4, aside: 12, least: 4, most: 9);
    }

    /// <summary>Adds a jagged line downwards. aside: how far a piece may go to a side. least, most: its height.</summary>
    void Crack(Vector2 at, int pieces, float aside, float least, float most)
    {
        for (; pieces > 0; pieces--)
        {
            var to = at + new Vector2(SharedRandom.Range(-aside, aside), -SharedRandom.Range(least, most));
            spark.Add((at, to));
            at = to;
        }
    }
}
