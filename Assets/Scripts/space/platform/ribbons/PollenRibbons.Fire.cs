namespace Tarnwel;

// How a ribbon burns: it catches fire at the rocket's nose with a burst, and from there two fronts run to the left and right.
public sealed partial class PollenRibbons
{
    /// <summary>Pixels per second at which a front runs.</summary>
    const float FIRE_V = 260;

    /// <summary>Seconds for which one mote of pollen burns.</summary>
    const float FIRE_LIFE = 0.9f;

    /// <summary>
    /// Seconds for which a ribbon burns: the time in which its fronts leave the widest view, that of the last mote, and a second
    /// to spare.
    /// </summary>
    const float BURNS_FOR = VIEW_MAX / FIRE_V + FIRE_LIFE + 1;

    /// <summary>The flash of the burst with which a ribbon catches fire: its radius in pixels and its seconds.</summary>
    const float BOOM_R = 72, BOOM_T = 0.8f;

    /// <summary>Radius in pixels of the glow at a front.</summary>
    const float FRONT_R = 28;

    /// <summary>A small pop's flash: its radius in pixels and its seconds.</summary>
    const float POP_R = 18, POP_T = 0.26f;

    /// <summary>Small pops and sparks per second at one front. A ribbon has two, of which only those in view make any.</summary>
    const float POPS = 14, FRONT_SPARKS = 130;

    /// <summary>Maximum number of embers per second that sink from one ribbon.</summary>
    const float EMBERS = 60;

    /// <summary>Number of sparks of that burst, and of a small pop.</summary>
    const int BOOM_SPARKS = 120, POP_SPARKS = 16;

    /// <summary>Maximum number of pops whose flashes are drawn at once.</summary>
    const int POP_SLOTS = 24;

    /// <summary>Sorting order of the fire.</summary>
    const int FIRE_ORDER = BlightWaveFx.ORDER_TOP;

    static readonly Color FIRE_GLOW = new(1, 0.56f, 0.24f), FIRE_HOT = new(1, 0.86f, 0.6f);

    /// <summary>For each ribbon the second on the ribbons' clock, t, at which it caught fire; −1 before.</summary>
    readonly float[] burnT = [-1, -1, -1, -1];

    /// <summary>For each burning ribbon the world x at which it caught fire.</summary>
    readonly float[] burnX = new float[COUNT];

    /// <summary>Whether each ribbon has burnt away; still false while it burns.</summary>
    readonly bool[] dead = new bool[COUNT];

    /// <summary>Whether each ribbon's burst has thrown its sparks.</summary>
    readonly bool[] boomed = new bool[COUNT];

    /// <summary>
    /// For each ribbon the pops, sparks and embers that are due, as fractions: at 1 the next one appears. Each front in view adds
    /// to the pops and sparks.
    /// </summary>
    readonly float[] popAcc = new float[COUNT], sparkAcc = new float[COUNT], emberAcc = new float[COUNT];

    /// <summary>World places of the last pops, in a ring buffer.</summary>
    readonly Vector2[] popAt = new Vector2[POP_SLOTS];

    /// <summary>Times of these pops on clock t; 0 for an empty slot.</summary>
    readonly float[] popT0 = new float[POP_SLOTS];

    /// <summary>Slot of the ring buffer that the next pop takes.</summary>
    int popN;

    static Color RandomFireColor => SharedRandom.Chance(0.5f) ? FIRE_HOT : FIRE_GLOW;

    /// <summary>Sets ribbon k on fire at world x.</summary>
    public void Burn(int k, float x)
    {
        if (k is < 0 or >= COUNT || burnT[k] >= 0) return;
        (burnT[k], burnX[k]) = (t, x);
        // The rocket's nose was stuck in this ribbon, which bulged over it. Fire frees the nose.
        stuckK = -1;
        // Ribbons are numbered from the highest and burn from the lowest: those with smaller numbers than k are still whole.
        alive = Math.Min(alive, k);
    }

    /// <summary>Draws the fire of all burning ribbons.</summary>
    /// <param name="lo">World x of the view's left edge, with a margin.</param>
    /// <param name="hi">World x of its right edge, with a margin.</param>
    void DrawFire(float lo, float hi, float dt)
    {
        for (int k = 0; k < COUNT; k++)
        {
            if (burnT[k] < 0 || dead[k]) continue;
            // Seconds since the ribbon caught fire, and pixels that each front has run.
            float since = t - burnT[k], reach = FIRE_V * since;
            Burst(k, since);
            // Both fronts are out of every view by now.
            if (reach > VIEW_MAX) continue;
            for (int side = -1; side <= 1; side += 2)
            {
                float x = burnX[k] + side * reach;
                if (x >= lo && x <= hi) Front(k, OnRibbon(k, x, under: 4), side, dt);
            }
            Embers(k, since, lo, hi, dt);
        }
        for (int i = 0; i < POP_SLOTS; i++)
            if (popT0[i] > 0 && (t - popT0[i]) / POP_T is >= 0 and < 1 and var progress)
                Flash.Burst(popAt[i], POP_R * (0.6f + 0.4f * progress), FIRE_HOT, FIRE_ORDER, power: Ease.InQuad(1 - progress));
    }

    /// <summary>Returns the point of ribbon k's middle line at world x, lowered if it would be too near to the deck.</summary>
    /// <param name="under">Minimum pixels below <see cref="Ceiling"/>.</param>
    Vector2 OnRibbon(int k, float x, float under) => new(x, Math.Min(Center(k, x), Ceiling - under));

    /// <summary>Draws the flash with which ribbon k catches fire; the first call also throws its sparks.</summary>
    /// <param name="since">Seconds since the ribbon caught fire.</param>
    void Burst(int k, float since)
    {
        var at = OnRibbon(k, burnX[k], under: 6);
        for (int i = 0; i < BOOM_SPARKS && !boomed[k]; i++)
        {
            // The sparks fan out downwards. Some are turned a little further, but none flies up.
            float angle = Vary(1.05f, 1.95f) * Maths.PI + (SharedRandom.Chance(0.3f) ? Vary(-0.5f, 0.5f) : 0);
            var way = Maths.Direction(angle);
            Spark(at + new Vector2(Vary(-6, 6), Vary(-3, 3)), new Vector2(way.X, Math.Min(way.Y, 0)) * Vary(60, 260),
                life: Vary(0.45f, 1.2f), RandomFireColor, size: Vary(3, 5), fall: 120, drag: 1.6f);
        }
        boomed[k] = true;
        if (since / BOOM_T is < 1 and var progress)
        {
            float radius = BOOM_R * (0.55f + 0.45f * Maths.Sqrt(progress));
            Flash.Burst(at, radius, FIRE_GLOW, FIRE_ORDER, power: Ease.InQuad(1 - progress));
        }
    }

    /// <summary>Draws one of ribbon k's fronts, and throws pops and sparks back over the burnt stretch.</summary>
    /// <param name="at">The place up to which the fire has eaten the ribbon.</param>
    /// <param name="side">Direction in which the front runs: −1 left, 1 right.</param>
    void Front(int k, Vector2 at, int side, float dt)
    {
        float flicker = 0.75f + 0.25f * Maths.Sin(2 * k + 37 * t + side);
        Flash.Burst(at, FRONT_R, FIRE_GLOW, FIRE_ORDER, power: 0.7f * flicker);
        for (popAcc[k] += POPS * dt; popAcc[k] >= 1; popAcc[k]--) Pop(at + new Vector2(-side * Vary(0, 30), Vary(-6, 4)));
        for (sparkAcc[k] += FRONT_SPARKS * dt; sparkAcc[k] >= 1; sparkAcc[k]--)
            Spark(at + new Vector2(Vary(-3, 3), Vary(-4, 3)), new(-side * Vary(20, 160), -Vary(0, 110)),
                life: Vary(0.2f, 0.6f), RandomFireColor, size: Vary(2.5f, 3.5f), fall: 150, drag: 1.2f);
    }

    /// <summary>Throws a pop's sparks, and remembers the pop so that DrawFire draws its flash.</summary>
    void Pop(Vector2 at)
    {
        (popAt[popN], popT0[popN]) = (at, t);
        popN = (popN + 1) % POP_SLOTS;
        for (int i = 0; i < POP_SPARKS; i++)
            Spark(at, new(Vary(-130, 130), -Vary(10, 160)),
                life: Vary(0.3f, 0.8f), FIRE_HOT, size: Vary(2.5f, 4), fall: 100, drag: 1.4f);
    }

    /// <summary>Emits embers that sink from the burnt stretch.</summary>
    /// <param name="since">Seconds since the ribbon caught fire.</param>
    void Embers(int k, float since, float lo, float hi, float dt)
    {
        // Seconds after which the embers become fewer, and after which there are none.
        const float THIN_OUT_AT = 3, STOP_AT = 6;
        // Pixels that must be burnt to either side before as many embers fall as EMBERS says.
        const float FULL_REACH = 200;
        float reach = FIRE_V * since;
        // From 1 at THIN_OUT_AT down to 0 at STOP_AT.
        float fading = Maths.Share(STOP_AT, THIN_OUT_AT, since);
        float perSecond = fading * Maths.Share(0, FULL_REACH, reach) * EMBERS;
        for (emberAcc[k] += perSecond * dt; emberAcc[k] >= 1; emberAcc[k]--)
        {
            float x = burnX[k] + Vary(-reach, reach);
            if (x < lo || x > hi) continue;
            Motes.Emit(OnRibbon(k, x, under: 3), new(Vary(-12, 12), -Vary(4, 26)), life: Vary(0.6f, 1.4f), FIRE_GLOW,
                size: Vary(2, 3), Motes.Look.Glow, new(0, -10), drag: 0.8f, twinkle: 6, order: FIRE_ORDER, unlit: true);
        }
    }

    /// <param name="fall">Acceleration downwards, in pixels per second squared.</param>
    static void Spark(Vector2 at, Vector2 speed, float life, Color color, float size, float fall, float drag) =>
        Motes.Emit(at, speed, life, color, size, Motes.Look.Fire, new(0, -fall), drag, order: FIRE_ORDER, unlit: true);
}
