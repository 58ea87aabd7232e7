using static Tarnwel.TitanDamageData;

namespace Tarnwel;

/// <summary>
/// Smoke, sparks and fire of a damaged titan. Each lost tenth of its hit points is a stage that lights more of them.
/// </summary>
public sealed partial class TitanDamageFx
{
    /// <summary>Stages of damage from which on the hull burns, arcs crackle, and the lamps fail.</summary>
    const int FIRE_STAGE = 3, ARC_STAGE = 7, MAX_STAGE = 9;

    /// <summary>Pixels of the hull fire's picture.</summary>
    const int FIRE_W = 300, FIRE_H = 200;

    /// <summary>Sorting orders from the hull's front to the hull fire in front of it.</summary>
    const int FIRE_LAYER = 3;

    /// <summary>Seconds at the end of each flicker in which the lamps are out.</summary>
    const float LAMPS_OUT = 0.12f;

    /// <summary>Draws the titan while its pilot climbs in or out.</summary>
    public TitanSwap Swap;

    /// <summary>For each source: seconds until it emits or flares up again, and seconds for which it still flares.</summary>
    readonly float[] timers = new float[SRC.Length], flare = new float[SRC.Length];
    TitanFire fire;

    /// <summary>Seconds that are left of the present flicker; another one follows at once.</summary>
    float flickerT;

    /// <summary>
    /// Index in SRC of the source that is served first: another one each time, so that all get a turn when the budget is short.
    /// </summary>
    int firstSource;

    /// <summary>The titan's stage of damage: see <see cref="StageOf"/>.</summary>
    int stage;

    /// <summary>True if the lamps are out in this frame.</summary>
    public bool LightsOut { get; private set; }

    /// <summary>Stage of the damage, from 0 to 9: one for each tenth of the hit points that is lost.</summary>
    public static int StageOf(float hp, float max)
    {
        // Without this, rounding could make an exact tenth a stage too low.
        const float HAIR = 0.001f;
        return max <= 0 ? 0 : Math.Min((int)((1 - Maths.Clamp01(hp / max)) * 10 + HAIR), MAX_STAGE);
    }

    /// <param name="order">Sorting order of the hull's front.</param>
    public void Tick(TitanRig rig, float hp, float max, float dt, int order)
    {
        bool wasOut = LightsOut;
        (stage, LightsOut) = (StageOf(hp, max), false);
        if (!rig.Lives()) return;
        budget = Math.Min(budget + ALIVE_MAX * dt, BUDGET_MAX);
        KeepFire(rig, order);

        // While its pilot boards, a drawing may stand in for the rig.
        bool visible = rig.Shown || BoardFrame(rig) >= 0;
        if (stage > 0 && visible && World.I.Lives())
        {
            if (dt > 0) Sources(rig, dt, order);
            if (stage >= ARC_STAGE)
                foreach (var (layer, idx, seed) in ARCS) Arc(At(rig, layer, idx), order, seed, stage);
            if (stage == MAX_STAGE) Flicker(dt);
            if (LightsOut && !wasOut) Sfx.At("titan_dmg_flicker", rig.Object.Position.X);
        }
        fire.Alive()?.Tick(dt, visible);
    }

    void KeepFire(TitanRig rig, int order)
    {
        if (!fire.Lives())
        {
            if (stage < FIRE_STAGE) return;
            fire = TitanFire.Make(rig.Object, order + FIRE_LAYER, FIRE_W, FIRE_H);
        }
        float x = rig.Object.Position.X;
        fire.Order = order + FIRE_LAYER;
        fire.Follow(x);
        Sfx.Hold(rig, "titan_dmg_fire", x, gain: Maths.Share(FIRE_STAGE - 1, MAX_STAGE, stage));
    }

    void Sources(TitanRig rig, float dt, int order)
    {
        firstSource = (firstSource + 1) % SRC.Length;
        for (int n = 0; n < SRC.Length; n++)
        {
            int i = (firstSource + n) % SRC.Length;
            var source = SRC[i];
            int level = stage - source.From + 1;
            if (level < 1) continue;
            if (source.Kind == Kind.Fire) Flame(i, At(rig, source.Layer, source.Idx), level, dt, order);
            else if ((timers[i] -= dt) <= 0)
            {
                timers[i] = Gap(source.Kind, level, stage) * Vary(0.7f, 1.3f);
                Emit(source.Kind, At(rig, source.Layer, source.Idx) + new Vector2(Vary(-3, 3), Vary(-3, 3)), level, order);
            }
        }
    }

    /// <summary>Seconds between two puffs or sprays of a source. They get shorter with each further stage of damage.</summary>
    /// <param name="level">1 at the stage at which the source begins, and one more for each further stage.</param>
    static float Gap(Kind kind, int level, int stage) =>
        (kind == Kind.Sparks ? 0.6f : 0.3f) / (1 + 0.2f * (level - 1) + 0.04f * stage);

    void Flicker(float dt)
    {
        if ((flickerT -= dt) <= 0) flickerT = Vary(0.04f, 0.5f);
        LightsOut = flickerT < LAMPS_OUT;
    }
}
