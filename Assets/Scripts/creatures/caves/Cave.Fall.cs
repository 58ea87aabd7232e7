namespace Tarnwel;

// How a cave falls in, and the ruin that stays. The ruin's roots live on and spit blood now and then.
public sealed partial class Cave
{
    const float BLAST_FPS = 20;

    /// <summary>Seconds of the plain glow that replaces a missing picture of the blast.</summary>
    const float BLAST_GLOW = 0.8f;

    /// <summary>Seconds in which the cave's light goes out.</summary>
    const float DIM_TIME = 1.5f;

    /// <summary>Number of sparks and of puffs of dust that the fall throws up.</summary>
    const int SPARKS = 50, PUFFS = 70;

    /// <summary>Gravity of the sparks, in pixels per second squared.</summary>
    const float SPARK_FALL = 300;

    /// <summary>Seconds between two spits of the roots.</summary>
    const float JET_MIN = 3.5f, JET_MAX = 9;

    /// <summary>Pixels to each side of the middle where the roots spit.</summary>
    const float JET_SPREAD = 6;

    /// <summary>Share of large drops, and least and most drops that the roots spit to each side.</summary>
    const float JET_BIG = 0.35f;
    const int JET_DROPS_MIN = 10, JET_DROPS_MAX = 16;

    static readonly Color32[] DUST = [new(54, 48, 62), new(78, 70, 86), new(104, 96, 110), new(134, 126, 136)];
    static readonly Color SPARK_HOT = new(0.925f, 0.42f, 0.77f), SPARK_COLD = new(0.59f, 0.21f, 0.75f);

    struct Spark
    {
        public Vector2 Pos, Vel;

        /// <summary>Seconds that are left.</summary>
        public float Life;
    }

    readonly List<Spark> sparks = [];

    /// <summary>Seconds after which nothing of the fall is to be seen any more.</summary>
    const float LONG_AGO = 1000;

    /// <summary>Seconds since the cave fell; −1 while it stands, <see cref="LONG_AGO"/> for a ruin from a save.</summary>
    float fallT = -1;

    /// <summary>Seconds until the ruin's roots spit; −1 before the first time.</summary>
    float jetT = -1;

    void Fall()
    {
        var w = World.I;
        Count(w);
        (Alive, Falling, Hp, fallT) = (false, true, 0, 0);
        SiegeOver();
        w.Shake(amp: 6, time: 1, X, swell: false);
        GroundJolt.Hit(X, height: 5, reach: 220, push: 0, heroPush: 0, dir: 0);
        Sfx.At("cave_fall", X);
        if (blastPic.Lives()) blastPic.Enabled = true;
        ThrowSparks();
        RaiseDust();
        float x = Maths.Round(X);
        Log.Info($"Пещера {x} пала");
        GameTrace.Ev("пещера", $"пала {x}");
        w.CaveFell(this);
    }

    /// <summary>
    /// Counts the fall for the achievements, and that of a side's first cave for the party's statistics, too. A cave that was only
    /// put up for a test doesn't count.
    /// </summary>
    void Count(World w)
    {
        if (!w.Caves.Contains(this)) return;
        bool first = Math.Abs(Math.Abs(X) - World.CaveAt(1)) <= 1;
        if (w.StatsHere && first) GameStats.Mark(X < 0 ? "cave_left" : "cave_right", lastBy);
        Achievements.CaveFell(w.Day);
    }

    void ThrowSparks()
    {
        for (int i = 0; i < SPARKS; i++)
        {
            float angle = Vary(Maths.PI / 20, 19 * Maths.PI / 20), speed = Vary(60, 200);
            sparks.Add(new()
            {
                Pos = SnowCore.OnTop(Pos + new Vector2(Vary(-4, 4), 10)), Vel = Maths.Direction(angle) * speed,
                Life = Vary(0.5f, 1.2f),
            });
        }
    }

    void RaiseDust()
    {
        var dust = new SceneObject("dust", Object).Add<WarlordSmoke>();
        dust.Init(X, y0: -4, width: 360, height: 160, ORDER_SHOT - 6, DUST, seed: (int)Math.Abs(X) + 11);
        for (int i = 0; i < PUFFS; i++)
        {
            float way = SharedRandom.Side;
            dust.Add(new(X + Vary(-40, 40), Vary(0, 30)), new(way * Vary(10, 160), Vary(5, 70)),
                life: Vary(1.4f, 3.2f), size: Vary(2.5f, 5), drag: 2.8f, rise: 5, jit: 30, amt: 1);
        }
    }

    /// <summary>Turns the cave into a ruin without sound or dust, for saves and scenarios.</summary>
    public void SetFallen()
    {
        (Falling, Alive, Hp, fallT) = (true, false, 0, LONG_AGO);
        glow.Intensity = 0;
        ShowRuin();
    }

    void ShowRuin()
    {
        if (ruinSheet != null)
        {
            SetSheet(ruinSheet);
            Frame = ruinSheet.Length - 1;
        }
        else Spr.Color = FALLEN;
    }

    void TickFall(float dt, World w)
    {
        fallT += dt;
        if (sleepPic.Lives()) sleepPic.Enabled = false;
        ShowRuin();
        ShowBlast();
        for (int i = sparks.Count - 1; i >= 0; i--)
            if (!TickSpark(i, dt)) sparks.RemoveAt(i);
        glow.Intensity = Maths.Toward(glow.Intensity, 0, GLOW_POWER * dt / DIM_TIME);
        DriftSpores(dt, w, rate: 0);
        ShowRoots(dt, asleep: 0);
        SpitRoots(dt);
    }

    void ShowBlast()
    {
        if (blastPic.Lives())
        {
            int frame = (int)(fallT * BLAST_FPS);
            if (!blastPic.Enabled) return;
            blastPic.Enabled = frame < blastSheet.Length;
            if (blastPic.Enabled) blastPic.Sprite = blastSheet[frame];
        }
        else if (fallT < BLAST_GLOW)
        {
            var color = CaveBreath.Rift.Glow.WithAlpha(0.6f * (1 - fallT / BLAST_GLOW));
            P?.Glow(Pos + new Vector2(0, 12), 60 + 80 * fallT, color, ORDER_SHOT - 7);
        }
    }

    bool TickSpark(int i, float dt)
    {
        var spark = sparks[i];
        spark.Life -= dt;
        spark.Vel.Y -= SPARK_FALL * dt;
        var from = spark.Pos;
        spark.Pos += spark.Vel * dt;
        sparks[i] = spark;
        if (spark.Life <= 0 || spark.Pos.Y < SnowCore.Landing(from, spark.Pos.X, floor: 0)) return false;
        var at = Maths.Round(spark.Pos);
        P?.Rect(at, Vector2.One, spark.Life > 0.5f ? SPARK_HOT : SPARK_COLD, ORDER_SHOT - 7, unlit: true);
        return true;
    }

    void SpitRoots(float dt)
    {
        if (Outpost.BuiltAt(X)) return;
        if (jetT < 0) jetT = Vary(JET_MIN, JET_MAX);
        jetT -= dt;
        if (jetT > 0) return;
        jetT = Vary(JET_MIN, JET_MAX);
        float x = X + Vary(-JET_SPREAD, JET_SPREAD);
        // The drops are drawn in front of the snow, so they come out of its surface.
        var from = new Vector2(x, SnowCore.Depth(x) + 0.5f);
        Sfx.At("cave_root_jet", from.X);
        for (int side = -1; side <= 1; side += 2)
        {
            int drops = SharedRandom.Range(JET_DROPS_MIN, JET_DROPS_MAX + 1);
            debris.Splash(from, Vector2.Normalize(new(0.8f * side, 1)), stones: 0, drops, slow: 40, fast: 130, JET_BIG);
        }
    }
}
