using static Tarnwel.TitanDamageData;

namespace Tarnwel;

// What comes out of a damaged spot. Its level is 1 at the stage at which it begins, and one more for each further stage.
public sealed partial class TitanDamageFx
{
    /// <summary>
    /// Seconds of particle life that a titan may spend per second; so, on average, at most this many particles live at once.
    /// </summary>
    const float ALIVE_MAX = 200;

    /// <summary>Maximum seconds of particle life that a titan can save up.</summary>
    const float BUDGET_MAX = 50;

    /// <summary>Minimum wind, 0 to 1, by which smoke leans.</summary>
    const float BREEZE_MIN = 0.25f;

    /// <summary>
    /// In full wind: pixels per second at which smoke drifts, and pixels per second squared at which it gathers speed.
    /// </summary>
    const float WIND_PUSH = 30, WIND_LEAN = 8;

    /// <summary>Seconds for which an arc is seen.</summary>
    const float ARC_TIME = 0.12f;

    /// <summary>Minimum seconds between two sounds of arcs, of all titans together.</summary>
    const float ARC_SOUND_GAP = 0.5f;
    const int ARC_PIXELS = 7;

    /// <summary>
    /// Sorting orders of smoke in front of the hull and behind it, counted from that of the hull's front. Flames and sparks are
    /// drawn over both.
    /// </summary>
    const int IN_FRONT = 2, BEHIND = -6;

    /// <summary>Level above which puffs get no larger, except those of fires.</summary>
    const int BULKIEST = 5;

    /// <summary>Pixels per second squared at which smoke rises.</summary>
    const float LIFT = 45;

    static readonly Color
        SMOKE = new(0.5f, 0.5f, 0.52f), SOOT = new(0.3f, 0.27f, 0.28f), STEAM = new(0.86f, 0.88f, 0.9f, 0.4f),
        FIRE = new(1, 0.55f, 0.15f), EMBER = new(0.95f, 0.3f, 0.08f), FIRE_HOT = new(1, 0.92f, 0.5f),
        ARC = new(0.55f, 0.85f, 1), ARC_HOT = new(0.92f, 0.98f, 1);

    /// <summary>Direction of the last wind that could be felt: −1 or 1.</summary>
    [Party] static int lastWindSign = 1;

    /// <summary>World time at which an arc was last heard.</summary>
    [Party] static float arcSnd;

    /// <summary>Seconds of particle life that may still be spent.</summary>
    float budget;

    /// <summary>Pays for a particle that lives this many seconds; returns false if the budget doesn't allow it.</summary>
    bool Take(float cost)
    {
        if (budget < cost) return false;
        budget -= cost;
        return true;
    }

    /// <summary>Lets out one puff or one spray of sparks, unless the spot is hidden (x is NaN).</summary>
    void Emit(Kind kind, Vector2 at, int level, int order)
    {
        if (float.IsNaN(at.X)) return;
        switch (kind)
        {
            case Kind.Sparks: Sparks(at, level, order); break;
            case Kind.Steam: Puff(at, STEAM, level, order); break;
            case Kind.Smoke: Puff(at, Color.Lerp(SMOKE, SOOT, (float)stage / MAX_STAGE), level, order); break;
            case Kind.Soot: Puff(at, SOOT, level + 1, order); break;
        }
    }

    void Sparks(Vector2 at, int level, int order)
    {
        // The hot sparks are charged as 4 seconds of particle life.
        if (SharedRandom.Chance(0.4f) && Take(4)) World.I.HotSparks(at);
        for (int i = 0; i < level + 3; i++)
        {
            float life = Vary(0.25f, 0.7f);
            if (!Take(life)) continue;
            Motes.Emit(at, Maths.Direction(Vary(-0.3f, Maths.PI + 0.3f)) * Vary(25, 95), life,
                SharedRandom.Chance(0.5f) ? FIRE_HOT : FIRE, size: 1, accel: new(0, -220), drag: 0.6f,
                twinkle: SharedRandom.Chance(0.4f) ? 14 : 0, order: order + 3, unlit: true, floor: 0);
        }
    }

    void Puff(Vector2 at, Color color, int level, int order)
    {
        float breeze = Breeze(), life = 0.5f * stage / MAX_STAGE + Vary(1.3f, 1.9f);
        if (!Take(life)) return;
        var speed = new Vector2(WIND_PUSH * breeze + Vary(-8, 8), 3 * level + Vary(14, 26));
        // In front of the hull they stay small, so that it is still seen.
        bool inFront = InFront();
        int bulk = Math.Min(level, BULKIEST);
        float size = inFront ? Vary(3, 4) : 0.4f * bulk + Vary(3, 4.5f), grow = inFront ? 1.2f : 1.6f;
        Motes.Emit(at + new Vector2(Vary(-4, 4), Vary(-2, 3)), speed, life, Shade(color), size, Motes.Look.Puff,
            accel: new(WIND_LEAN * breeze + Vary(-3, 3), LIFT), drag: 0.9f, grow: grow,
            order: order + (inFront ? IN_FRONT : BEHIND));
    }

    /// <summary>Makes one puff darker and the next one paler, so that each stands out from its neighbours.</summary>
    static Color Shade(Color smoke) => (smoke * Vary(0.7f, 1.15f)).WithAlpha(smoke.A);

    /// <summary>
    /// Whether a puff goes in front of the hull. The more sources smoke, the fewer do: the hull would become one black blot.
    /// </summary>
    bool InFront() => SharedRandom.Chance(1f / stage);

    /// <summary>Lets a fire flare up now and then. An old one glows on in between.</summary>
    /// <param name="i">Index of the fire in SRC.</param>
    void Flame(int i, Vector2 at, int level, float dt, int order)
    {
        const int GLOWS_FROM = 4;
        if (float.IsNaN(at.X)) return;
        flare[i] = Math.Max(0, flare[i] - dt);
        if (flare[i] <= 0 && timers[i] <= 0)
        {
            flare[i] = 0.03f * level + Vary(0.12f, 0.3f);
            timers[i] = flare[i] + Vary(0.25f, 0.8f) / (1 + 0.25f * level);
            FlareUp(at, level, order);
        }
        timers[i] -= dt;
        // Heat of a flame and of embers; TitanFire.MAX_HEAT is the hottest.
        int flame = Math.Min(2 * level + 21, 30), embers = level + 8;
        if (flare[i] > 0) fire.Heat(at, half: level / 3 + 2, flame);
        else if (level >= GLOWS_FROM) fire.Heat(at, half: level / 3 + 1, embers);
    }

    void FlareUp(Vector2 at, int level, int order)
    {
        for (int n = 0; n < level / 3 + 2; n++)
        {
            float spark = Vary(0.4f, 0.9f);
            if (!Take(spark)) continue;
            Motes.Emit(at, new(Vary(-35, 35), Vary(30, 90)), spark, SharedRandom.Chance(0.5f) ? FIRE : EMBER, size: 1,
                accel: new(0, -60), drag: 0.8f, twinkle: 10, order: order + 4, unlit: true);
        }
        float breeze = Breeze(), life = Vary(1.3f, 2);
        if (!Take(life)) return;
        Motes.Emit(at + new Vector2(0, 6), new(Vary(-6, 6) + WIND_PUSH * breeze, Vary(18, 30)), life, Shade(SOOT),
            size: 0.3f * level + 3, Motes.Look.Puff, accel: new(WIND_LEAN * breeze, LIFT), drag: 0.9f, grow: 1.6f,
            order: order + BEHIND);
    }

    /// <summary>Returns the wind, above 0 to the right; in a calm, a weak one from where it last blew.</summary>
    static float Breeze()
    {
        const float CALM = 0.02f;
        float wind = Weather.I?.WindNow ?? 0;
        if (Math.Abs(wind) > CALM) lastWindSign = Maths.Side(wind);
        return Math.Abs(wind) >= BREEZE_MIN ? wind : lastWindSign * BREEZE_MIN;
    }

    /// <summary>Draws an electric arc for ARC_TIME seconds of each period; the seed keeps several arcs out of step.</summary>
    static void Arc(Vector2 at, int order, float seed, int stage)
    {
        float period = 1.6f + seed - 0.1f * stage;
        if (Painter.I is not { } painter || float.IsNaN(at.X) || (WorldTime.Now + 7.3f * seed) % period > ARC_TIME) return;
        at = Maths.Round(at);
        if (WorldTime.Now - arcSnd > ARC_SOUND_GAP)
        {
            arcSnd = WorldTime.Now;
            Sfx.At("titan_dmg_arc", at.X);
        }
        // Another arc in every frame, but it stands still in a pause.
        float luck = WorldTime.Now + seed;
        int side = Maths.Hash01(luck) < 0.5f ? -1 : 1;
        painter.Glow(at + new Vector2(ARC_PIXELS * side, 1) / 2, 8, ARC.WithAlpha(0.5f), order + 3);
        for (int i = 0; i < ARC_PIXELS; i++)
        {
            at += new Vector2(side, (int)(3 * Maths.Hash01(luck + i + 1)) - 1);
            painter.Rect(at, Vector2.One, i % 2 == 0 ? ARC_HOT : ARC, order + 4, unlit: true);
        }
    }
}
