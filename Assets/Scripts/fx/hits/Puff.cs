namespace Tarnwel;

/// <summary>
/// A small effect of half a second: the burst of a dying creature or machine, dust and pebbles from the ground, or sparks; or a
/// wisp of smoke from a machine, which takes a second.
/// </summary>
public sealed partial class Puff : Component
{
    /// <summary>Sorting order of a burst: in front of everybody, but behind the ground, into which its ball reaches.</summary>
    const int BURST_ORDER = LandPlanes.ORDER_GROUND - 1;

    /// <summary>Minimum seconds that the effect lasts, whatever the designer sets.</summary>
    const float SHORTEST = 0.05f;

    internal Vector2 at;

    /// <summary>Share of the effect's life that is over, 0 to 1.</summary>
    float t;

    /// <summary>Seconds since the effect began.</summary>
    float age;

    /// <summary>Colour of the light behind a burst, and its size as a factor.</summary>
    Color glow;
    float glowSize;

    /// <summary>Seconds that the burst's pictures take.</summary>
    float burstLife;
    SpriteRenderer burst;
    Sprite[] burstFrames;

    /// <summary>How far each dot or pebble flies in the effect's whole life, in pixels, if it doesn't fall.</summary>
    Vector2[] motes;

    /// <summary>What this puff shows: dots instead of a burst (small), sparks, dust from the ground, or smoke. Else a burst.</summary>
    bool small, spark, ground, smoke;

    /// <summary>Kinds of sparks: yellow as from a drill (hot), or those of welding (weld). Both false: blue ones.</summary>
    bool hot, weld;

    /// <summary>Pixels by which smoke drifts aside.</summary>
    float drift;

    /// <summary>
    /// Shows a creature's violet burst, or dots if tiny. If the owner has nothing to do with creatures: a machine's burst, or smoke.
    /// </summary>
    public void InitCreature(Vector2 pos, bool tiny, object owner)
    {
        if (Infection.Allow(owner, tiny ? "Puff: гибель мелочи" : "Puff: гибель твари")) Setup(pos, tiny);
        else InitMachine(pos, !tiny);
    }

    /// <param name="big">True for a machine's burst, false for a wisp of smoke.</param>
    public void InitMachine(Vector2 pos, bool big)
    {
        if (big)
        {
            Setup(pos, tiny: false, sheet: "burst_bot");
            return;
        }
        at = pos;
        smoke = true;
        drift = SharedRandom.Range(-4f, 4f);
    }

    /// <summary>Sparks that have gone out and wait to be used again: a robot at work throws some all the time.</summary>
    [Party] static readonly Stack<Puff> coldSparks = [];

    /// <summary>Throws sparks: blue ones, yellow ones as from a drill (warm), or those of welding.</summary>
    public static void Sparks(SceneObject stage, Vector2 pos, bool warm = false, bool welding = false)
    {
        var puff = coldSparks.Take(stage) ?? new SceneObject("Sparks", stage).Add<Puff>();
        (puff.t, puff.age, puff.weld) = (0, 0, welding);
        puff.Setup(SnowCore.OnTop(pos), tiny: false, sparks: true, warm: warm);
    }

    /// <summary>Removes all puffs and sparks to the right of x.</summary>
    public static void Clear(float x)
    {
        foreach (var puff in Scenes.All<Puff>())
            if (puff.at.X > x) puff.Object.DiscardNow();
    }

    public void InitGround(Vector2 pos)
    {
        at = SnowCore.OnTop(pos);
        ground = true;
        Throw(rise: 0.6f, slow: 21, fast: 45);
    }

    /// <summary>Puts the burst behind what stays of the machine.</summary>
    /// <param name="band">The lowest of that thing's sorting orders. Its picture has a higher one.</param>
    public void Behind(int band)
    {
        if (burst.Lives()) burst.Order = band;
    }

    void Setup(Vector2 pos, bool tiny, bool sparks = false, string sheet = "burst", bool warm = false)
    {
        (at, small, spark, hot) = (pos, tiny, sparks, warm);
        if (!tiny && !sparks) SetupBurst(sheet);
        Throw(rise: 0.2f, slow: 12 * SPARK_SPREAD, fast: 30 * SPARK_SPREAD);
    }

    void SetupBurst(string sheet)
    {
        burstFrames = Tex.Frames(sheet);
        glow = Boom.Tint(sheet == "burst_bot" ? Boom.Kind.Machine : Boom.Kind.Creature);
        burstLife = Math.Max(BURST_LIFE, SHORTEST) * SharedRandom.Range(0.8f, 1.25f);
        glowSize = SharedRandom.Range(0.75f, 1.35f);
        burst = new SceneObject("burst", Object) { Position = at }.Add<SpriteRenderer>();
        burst.Material = World.UnlitMaterial;
        burst.Sprite = burstFrames is [var first, ..] ? first : null;
        burst.FlipX = SharedRandom.Value < 0.5f;
        burst.Order = BURST_ORDER;
    }

    /// <summary>Throws the dots or pebbles.</summary>
    /// <param name="rise">Least slope at which they fly off: 0 is level, 1 is 45°.</param>
    /// <param name="slow">Least number of pixels that a dot or pebble flies in the effect's life.</param>
    /// <param name="fast">Greatest number of pixels that it flies.</param>
    void Throw(float rise, float slow, float fast)
    {
        Array.Resize(ref motes, Math.Max(1, MOTES));
        foreach (ref var flight in motes.AsSpan())
        {
            var way = Vector2.Normalize(new(SharedRandom.Range(-1f, 1f), SharedRandom.Range(rise, 1f)));
            flight = way * SharedRandom.Range(slow, fast);
        }
    }

    protected override void OnFrame()
    {
        float dt = Fx.Dt;
        age += dt;
        t += dt / Math.Max(smoke ? SMOKE_LIFE : LIFE, SHORTEST);
        if (burst.Lives() && burst.Enabled) Animate();
        if (t < 1) Draw(Painter.I);
        else if (spark) coldSparks.Put(this);
        else if (!burst.Lives() || !burst.Enabled) Object.Discard();
    }

    void Animate()
    {
        int frame = (int)(age / burstLife * burstFrames.Length);
        if (frame < burstFrames.Length) burst.Sprite = burstFrames[frame];
        else burst.Enabled = false;
    }
}
