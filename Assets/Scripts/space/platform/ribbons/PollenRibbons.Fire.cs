namespace Tarnwel;

// How a ribbon burns: a burst at the rocket's nose, and from there a front that runs to either side.
public sealed partial class PollenRibbons
{
    /// <summary>Pixels per second at which a front runs.</summary>
    const float FIRE_V = 260;

    /// <summary>Seconds for which one mote burns.</summary>
    const float FIRE_LIFE = 0.9f;

    /// <summary>Seconds for which a ribbon burns: until its fronts have left the widest view and all is burnt.</summary>
    const float BURNS_FOR = VIEW_MAX / FIRE_V + FIRE_LIFE + 1;

    /// <summary>The first burst's flash: its radius in pixels and its seconds.</summary>
    const float BOOM_R = 72, BOOM_T = 0.8f;

    /// <summary>Radius in pixels of the glow at a front.</summary>
    const float FRONT_R = 28;

    /// <summary>A small pop's flash: its radius in pixels and its seconds.</summary>
    const float POP_R = 18, POP_T = 0.26f;

    /// <summary>Small pops, sparks of the fire's front, and embers per second.</summary>
    const float POPS = 14, FRONT_SPARKS = 130, EMBERS = 60;

    /// <summary>Sparks of the first burst and of a small pop.</summary>
    const int BOOM_SPARKS = 120, POP_SPARKS = 16;

    /// <summary>Number of pops that are remembered.</summary>
    const int POP_SLOTS = 24;

    /// <summary>Sorting order of the fire.</summary>
    const int FIRE_ORDER = BlightWaveFx.ORDER_TOP;

    static readonly Color FIRE_GLOW = new(1, 0.56f, 0.24f), FIRE_HOT = new(1, 0.86f, 0.6f);

    /// <summary>
    /// For each ribbon: when it caught fire, in seconds of the ribbons' clock (−1 before), and at what world x; whether it has burnt
    /// away; and whether the first burst has thrown its sparks.
    /// </summary>
    readonly float[] burnT = [-1, -1, -1, -1], burnX = new float[COUNT];
    readonly bool[] dead = new bool[COUNT], boomed = new bool[COUNT];

    /// <summary>For each ribbon the fractions of pops, sparks and embers that are still due.</summary>
    readonly float[] popAcc = new float[COUNT], sparkAcc = new float[COUNT], emberAcc = new float[COUNT];

    /// <summary>A ring of the last pops: where, and when (0 for none).</summary>
    readonly Vector2[] popAt = new Vector2[POP_SLOTS];
    readonly float[] popT0 = new float[POP_SLOTS];

    /// <summary>Index at which the next pop is remembered.</summary>
    int popN;

    static Color EitherFire => SharedRandom.Chance(0.5f) ? FIRE_HOT : FIRE_GLOW;

    /// <summary>Sets fire to ribbon k at x.</summary>
    public void Burn(int k, float x)
    {
        if (k is < 0 or >= COUNT || burnT[k] >= 0) return;
        // Ribbons burn from the lowest, which has the highest number: those before k are still whole.
        (burnT[k], burnX[k], stuckK, alive) = (t, x, -1, Math.Min(alive, k));
    }

    /// <summary>Draws the fire of all burning ribbons.</summary>
    /// <param name="lo">World x of the view's left edge, with a margin.</param>
    /// <param name="hi">World x of its right edge, with a margin.</param>
    void DrawFire(float lo, float hi, float dt)
    {
        for (int k = 0; k < COUNT; k++)
        {
            if (burnT[k] < 0 || dead[k]) continue;
            float since = t - burnT[k], reach = FIRE_V * since;
            Burst(k, since);
            if (reach > VIEW_MAX) continue;
            for (int side = -1; side <= 1; side += 2)
            {
                float x = burnX[k] + side * reach;
                if (x >= lo && x <= hi) Front(k, OnRibbon(k, x, under: 4), side, dt);
            }
            Embers(k, since, lo, hi, dt);
        }
        for (int i = 0; i < POP_SLOTS; i++)
            if (popT0[i] > 0 && (t - popT0[i]) / POP_T is >= 0 and < 1 and var share)
                Flash.Burst(popAt[i], POP_R * (0.6f + 0.4f * share), FIRE_HOT, FIRE_ORDER, Ease.InQuad(1 - share));
    }

    /// <summary>A point on the middle line of ribbon k, lowered to at least "under" pixels below the deck.</summary>
    Vector2 OnRibbon(int k, float x, float under) => new(x, Math.Min(Center(k, x), Ceiling - under));

    /// <summary>Draws the flash with which ribbon k has caught fire; the first call also throws the sparks.</summary>
    void Burst(int k, float since)
    {
        var at = OnRibbon(k, burnX[k], under: 6);
        for (int i = 0; i < BOOM_SPARKS && !boomed[k]; i++)
        {
            var way = Maths.Direction(Vary(1.05f, 1.95f) * Maths.PI + (SharedRandom.Chance(0.3f) ? Vary(-0.5f, 0.5f) : 0));
            Spark(at + new Vector2(Vary(-6, 6), Vary(-3, 3)), new Vector2(way.X, Math.Min(way.Y, 0)) * Vary(60, 260),
                life: Vary(0.45f, 1.2f), EitherFire, size: Vary(3, 5), fall: 120, drag: 1.6f);
        }
        boomed[k] = true;
        if (since / BOOM_T is < 1 and var share)
            Flash.Burst(at, BOOM_R * (0.55f + 0.45f * Maths.Sqrt(share)), FIRE_GLOW, FIRE_ORDER, Ease.InQuad(1 - share));
    }

    /// <summary>Draws the place up to which the fire has eaten ribbon k, and throws sparks from it.</summary>
    void Front(int k, Vector2 at, int side, float dt)
    {
        Flash.Burst(at, FRONT_R, FIRE_GLOW, FIRE_ORDER, 0.7f * (0.75f + 0.25f * Maths.Sin(2 * k + 37 * t + side)));
        for (popAcc[k] += POPS * dt; popAcc[k] >= 1; popAcc[k]--) Pop(at + new Vector2(-side * Vary(0, 30), Vary(-6, 4)));
        for (sparkAcc[k] += FRONT_SPARKS * dt; sparkAcc[k] >= 1; sparkAcc[k]--)
            Spark(at + new Vector2(Vary(-3, 3), Vary(-4, 3)), new(-side * Vary(20, 160), -Vary(0, 110)),
                life: Vary(0.2f, 0.6f), EitherFire, size: Vary(2.5f, 3.5f), fall: 150, drag: 1.2f);
    }

    void Pop(Vector2 at)
    {
        (popAt[popN], popT0[popN]) = (at, t);
        popN = (popN + 1) % POP_SLOTS;
        for (int i = 0; i < POP_SPARKS; i++)
            Spark(at, new(Vary(-130, 130), -Vary(10, 160)),
                life: Vary(0.3f, 0.8f), FIRE_HOT, size: Vary(2.5f, 4), fall: 100, drag: 1.4f);
    }

    /// <summary>Emits embers that sink from the burnt stretch. They thin out after three seconds and stop at six.</summary>
    void Embers(int k, float since, float lo, float hi, float dt)
    {
        float reach = FIRE_V * since;
        for (emberAcc[k] += Maths.Share(6, 3, since) * Maths.Share(0, 200, reach) * EMBERS * dt; emberAcc[k] >= 1; emberAcc[k]--)
        {
            float x = burnX[k] + Vary(-reach, reach);
            if (x < lo || x > hi) continue;
            Motes.Emit(OnRibbon(k, x, under: 3), new(Vary(-12, 12), -Vary(4, 26)), life: Vary(0.6f, 1.4f), FIRE_GLOW,
                size: Vary(2, 3), Motes.Look.Glow, new(0, -10), drag: 0.8f, twinkle: 6, order: FIRE_ORDER, unlit: true);
        }
    }

    static void Spark(Vector2 at, Vector2 speed, float life, Color color, float size, float fall, float drag) =>
        Motes.Emit(at, speed, life, color, size, Motes.Look.Fire, new(0, -fall), drag, order: FIRE_ORDER, unlit: true);
}
