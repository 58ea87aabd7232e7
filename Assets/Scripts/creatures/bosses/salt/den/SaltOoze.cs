namespace Tarnwel;

/// <summary>The ooze inside its den: a pool that creeps around. Once the ooze is out, only the part in the soil is seen.</summary>
public sealed class SaltOoze : Component
{
    /// <summary>A round part of the pool.</summary>
    /// <param name="R">Its radius in pixels.</param>
    /// <param name="Amp">Pixels by which it bobs.</param>
    /// <param name="Freq">How fast it bobs; 1 is in time with the pool's swaying.</param>
    /// <param name="Phase">Phase of its bobbing, in radians.</param>
    readonly record struct Lump(Vector2 At, float R, float Amp, float Freq, float Phase);

    /// <summary>Width and height of the canvas in pixels.</summary>
    const int TW = 200, TH = 140;

    /// <summary>How often the resting pool sways per second.</summary>
    const float SWAY_HZ = 0.75f;
    const float TAU = 2 * Maths.PI;

    /// <summary>Pixels per second at which the pool leans fully.</summary>
    const float FULL_PACE = 70;

    /// <summary>Pixels by which the pool, at that speed, trails behind for each pixel of height.</summary>
    const float LEAN = 8 / 60f;

    static readonly Color TINT = new Color32(150, 30, 96, 158);
    static readonly int TINT_ID = Shaders.Id("_Tint");

    /// <summary>
    /// Rows of lumps: their number, their height above the ground, and how far they reach to each side, in pixels.
    /// </summary>
    static readonly (int Count, float Y, float Half)[] ROWS =
        [(2, 40, 14), (3, 22, 28), (4, 4, 42), (4, -16, 44), (3, -36, 32), (2, -54, 16)];

    /// <summary>How much is seen of the pool above the ground, from 1 down to 0.</summary>
    public float Visible = 1;

    /// <summary>Size of the pool, from 1 down to 0.</summary>
    public float Shrink = 1;

    readonly List<Lump> lumps = [];
    SaltLumps mass;
    SpriteRenderer topSr, deepSr;

    /// <summary>Radians by which the swaying has advanced.</summary>
    float clock;

    /// <summary>Pace of the swaying, as a multiple of the usual one.</summary>
    float rate = 1;

    /// <summary>How fast the pool creeps, smoothed, from 0 to 1.</summary>
    float motion;

    /// <summary>Direction in which it creeps, −1 or 1.</summary>
    float dir = 1;

    /// <summary>World x in the last frame; NaN before the first.</summary>
    float lastX = float.NaN;

    public static SaltOoze Make(SceneObject rock, int topOrder, int seed)
    {
        var pool = new SceneObject("SaltOoze", rock).Add<SaltOoze>();
        pool.Build(topOrder, new(seed));
        return pool;
    }

    void Build(int topOrder, Random rnd)
    {
        foreach (var (count, y, half) in ROWS)
            for (int j = 0; j < count; j++)
                lumps.Add(new(new(rnd.Vary(-5, 5) + Maths.Lerp(-half, half, j / (count - 1f)), rnd.Vary(-4, 4) + y),
                    R: rnd.Vary(16, 21), Amp: rnd.Vary(2, 4), Freq: rnd.Vary(0.8f, 1.3f), Phase: rnd.Vary(0, TAU)));
        mass = new(Object, TW, TH, new(0.5f));
        (topSr, deepSr) = (mass.AddLayer("top", topOrder), mass.AddLayer("deep", SaltBlob.ORDER_UNDER));
        topSr.Values.Set("_Above", 1);
    }

    public void Tick(float dt, float x)
    {
        if (dt > 0 && !float.IsNaN(lastX))
        {
            float speed = (x - lastX) / dt;
            if (Math.Abs(speed) > 1) dir = Maths.Side(speed);
            motion = Maths.Lerp(motion, Math.Min(Math.Abs(speed) / FULL_PACE, 1), Ease.Approach(3 * dt));
        }
        rate = Maths.Lerp(rate, motion + 1, Ease.Approach(4 * dt));
        clock += rate * dt * SWAY_HZ * TAU;
        Object.Position = new(lastX = x, 0);
        UnderLook.Tick();
        topSr.Enabled = deepSr.Enabled = Shrink > 0.001f;
        if (!topSr.Enabled || !topSr.Seen && !deepSr.Seen) return;

        for (int i = 0; i < lumps.Count; i++) Sway(i, lumps[i]);
        topSr.Values.Set(TINT_ID, TINT.WithAlpha(TINT.A * Visible));
        mass.FeedShader(topSr, clock);
        mass.FeedShader(deepSr, clock);
    }

    /// <summary>Places a lump. On the move the pool stretches and ripples, and its top trails behind.</summary>
    void Sway(int i, Lump lump)
    {
        float own = lump.Phase + lump.Freq * clock;
        float ripple = Maths.Sin(0.05f * lump.At.Y + 1.3f * clock - 0.04f * lump.At.X * dir);
        float x = lump.At.X * (1 + 0.1f * motion) + motion * dir * (3 * ripple - LEAN * lump.At.Y);
        // The ground lies halfway down the canvas, whose heights count from its upper edge.
        var at = new Vector2(x, lump.At.Y - TH / 2) + lump.Amp * new Vector2(Maths.Sin(own), 0.8f * Maths.Cos(1.13f * own));
        mass.Pack(i, at, Shrink * lump.R * (1 + 0.06f * Maths.Sin(1.7f * own)));
    }
}
