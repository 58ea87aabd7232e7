namespace Tarnwel;

/// <summary>A rocket that the station has rejected cracks and bursts. This is only for show: no two wrecks break alike.</summary>
[NotSaved("взрыв отвергнутой ракеты: живёт секунды")]
public sealed partial class RocketWreck
{
    public enum Stage { Wait, Crack, Burst, Done }

    /// <summary>Seconds from the first crack to the burst.</summary>
    const float CRACK_T = 0.65f;

    /// <summary>Flames per second from each open seam.</summary>
    const float JET_RATE = 55;

    /// <summary>Maximum pixels from the axis at which a seam opens.</summary>
    const float POP_ASIDE = 48;

    /// <summary>Heights on the rocket at which a seam opens in the engine, and in the cabin.</summary>
    const float ENGINE_SEAM = 30, CABIN_SEAM = 115.2f;

    /// <summary>Inner parts that fly out of an opening seam.</summary>
    const int INNARDS_POP = 4;

    /// <summary>Sorting orders, counted from the rocket's.</summary>
    const int O_TRAIL = 1, O_BITS = 2, O_SMOKE = 4, O_SHARDS = 5, O_BURNING = 6, O_FLAMES = 7, O_SPARKS = 8, O_GLOW = 9;

    /// <summary>The seconds at which the seams pop open, one for each seam that Pop knows; all before CRACK_T.</summary>
    static readonly float[] POP_AT = [0, 0.2f, 0.38f, 0.52f];

    /// <summary>An open seam: its place on the rocket, and where its fire points.</summary>
    record struct Jet(Vector2 Local, Vector2 Dir);

    readonly SceneObject root;
    readonly RocketBody body;
    readonly RocketBlight blight;
    readonly int order;

    /// <summary>World x of the pad's middle, the pad's height, and both ends of the deck.</summary>
    readonly float padX, padTop, deckL, deckR;

    /// <summary>Heights on the rocket at which its modules meet.</summary>
    readonly float lowSeam, highSeam;
    readonly List<Jet> jets = [];

    Stage stage;

    /// <summary>Seconds since the current stage began.</summary>
    float t;

    /// <summary>Sideways speed with which the rocket was thrown, in pixels per second.</summary>
    float flyVx;

    /// <summary>Flames out of the open seams that are due; the fraction waits for the next frame.</summary>
    float jetAcc;

    /// <summary>Prepares the wreck. Its pieces can lie between these two ends of the deck.</summary>
    public RocketWreck(SceneObject parent, RocketBody body, RocketBlight blight, int order, float padX, float padTop,
        float deckL, float deckR)
    {
        (this.body, this.blight, this.order) = (body, blight, order);
        (this.padX, this.padTop, this.deckL, this.deckR) = (padX, padTop, deckL, deckR);
        (lowSeam, highSeam) = (body.Module(1).Object.LocalPosition.Y + 2, body.Module(2).Object.LocalPosition.Y + 2);
        root = new("rocket_wreck", parent);
        OrbitView.Add(root);
        preparing = Preparation();
    }

    public bool Cracking => stage == Stage.Crack;
    public bool Blown => stage >= Stage.Burst;
    public bool Done => stage == Stage.Done;

    /// <summary>Pixels by which the shaking hull is off its place in this frame.</summary>
    public Vector2 Jitter { get; private set; }

    /// <summary>Middle of the rocket's base in the world.</summary>
    Vector2 Base => new(body.X, body.Y);

    /// <summary>Begins the cracking of a rocket that flies sideways at this speed.</summary>
    public void Crack(float vx)
    {
        if (stage == Stage.Wait) (stage, flyVx) = (Stage.Crack, vx);
    }

    public void Tick(float dt)
    {
        Prepare();
        if (stage != Stage.Wait) t += dt;
        if (stage == Stage.Crack) CrackTick(dt);
        else if (stage == Stage.Burst) BurstTick(dt);
        if (stage == Stage.Burst) WhiteFlashes();
        GlowTick(dt);
        LightTick(dt);
    }

    public void Destroy() => root.Alive()?.Discard();

    void CrackTick(float dt)
    {
        float k = Maths.Clamp01(t / CRACK_T), swing = 0.5f + 2 * k * k;
        if (dt > 0) Jitter = swing * new Vector2(Vary(-1, 1), Vary(-0.6f, 0.6f));
        while (jets.Count < POP_AT.Length && t >= POP_AT[jets.Count]) Pop(jets.Count);
        for (jetAcc += dt * JET_RATE * jets.Count; jetAcc >= 1; jetAcc--)
        {
            var jet = SharedRandom.Pick(jets);
            var vel = Maths.Rotate(jet.Dir, Vary(-0.35f, 0.35f)) * Vary(70, 170) + Carried(share: 0.3f);
            Fire(Base + jet.Local, vel, life: Vary(0.18f, 0.4f), heat: Vary(0.75f, 1), size: Vary(2, 3.5f), drag: 2.4f, O_FLAMES);
        }
        if (t >= CRACK_T) Burst();
    }

    /// <summary>
    /// Opens a seam, left and right by turns: first the two between the modules, then one in the engine and one in the cabin.
    /// </summary>
    void Pop(int i)
    {
        int side = i % 2 == 0 ? -1 : 1;
        float height = i switch { 0 => lowSeam, 1 => highSeam, 2 => ENGINE_SEAM, _ => CABIN_SEAM };
        var local = new Vector2(side * POP_ASIDE * Vary(0.6f, 1), height);
        var (at, dir) = (Base + local, Vector2.Normalize(new(side, Vary(-0.3f, 0.5f))));
        jets.Add(new(local, dir));
        FireBall(at, scale: 0.3f);
        Sparks(at, n: 26, slow: 90, fast: 300);
        glows.Add(new(at, R0: 10, R1: 30, Len: 0.28f, GLOW_FIRE));
        Pulse(at, power: 1, seconds: 0.35f);
        blight?.Shed(n: 14, push: dir * 120, spread: 60);
        for (int n = 0; n < INNARDS_POP; n++)
            Innard(SharedRandom.Pick(SEAM_KINDS), at, dir * Vary(120, 220) + SharedRandom.InCircle * 40, life: Vary(2.2f, 3.2f),
                burn: SharedRandom.Chance(0.4f));
        Shake(amp: 2 + 0.6f * i, time: 0.2f);
        Sfx.At("rocket_seam_pop", at.X, at.Y);
    }

    /// <summary>Returns the speed of a piece that keeps this share of the flying rocket's speed.</summary>
    Vector2 Carried(float share) => new(share * flyVx, 0);

    void Shake(float amp, float time) => World.I.Alive()?.Shake(amp, time, padX, swell: false);
}
