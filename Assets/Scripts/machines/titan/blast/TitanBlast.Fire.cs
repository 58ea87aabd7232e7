namespace Tarnwel;

// The fire of a dying titan: the pops of its agony, the ball of the boom, and the heat that both pour onto the hull and the
// ground.
public sealed partial class TitanBlast
{
    /// <summary>Pixels of the fire's picture.</summary>
    const int FW = 340, FH = 280;

    /// <summary>Greatest heat of a fire's pixel.</summary>
    const int FULL_HEAT = 30;

    /// <summary>Times per second that the random points of a Pour are heated.</summary>
    const float POURS = 60;

    static readonly Color SOOT = new(0.12f, 0.1f, 0.1f), SMOKE = new(0.36f, 0.33f, 0.34f),
        SPARK_HOT = new(1, 0.93f, 0.6f), SPARK = new(1, 0.58f, 0.18f), EMBER = new(0.95f, 0.32f, 0.08f);

    /// <summary>
    /// Heat that is poured into the fire: at random points within R pixels of a place, or just there if R is 0.
    /// </summary>
    /// <param name="Until">Second of the blast at which it ends.</param>
    /// <param name="Half">Columns that each point heats to either side.</param>
    readonly record struct Pour(Vector2 At, float R, float Until, int Half, int Heat);

    readonly List<Pour> pours = [];
    TitanFire fire;

    /// <summary>Index of the next small blast of the agony.</summary>
    int popNext;

    void MakeFire() => fire = TitanFire.Make(Object, order + O_FIRE, FW, FH);

    void Burn(Vector2 at, float radius, float time, int half, int heat) => pours.Add(new(at, radius, t + time, half, heat));

    void FeedFire(float dt)
    {
        fire.Follow(x0);
        for (int i = pours.Count - 1; i >= 0; i--)
        {
            var pour = pours[i];
            if (pour.Until <= t) pours.RemoveAt(i);
            else if (pour.R <= 0) fire.Heat(pour.At, pour.Half, pour.Heat);
            else
            {
                float points = Maths.Round(0.6f * pour.R) + 4;
                // Short frames heat only some of the points, and a pause none, or the fire would be denser.
                for (int n = Fx.Count(points * Math.Min(POURS * dt, 1)); n > 0; n--)
                    fire.Heat(pour.At + SharedRandom.InCircle * pour.R, pour.Half, pour.Heat - SharedRandom.Range(0, 5));
            }
        }
        fire.Tick(dt, visible: true);
    }

    void Pops()
    {
        while (popNext < TitanDamageData.POPS.Length && t >= TitanDamageData.POPS[popNext].Time)
        {
            var (_, layer, idx, radius) = TitanDamageData.POPS[popNext++];
            var at = rig.Lives() ? TitanDamageFx.Anchor(rig, layer, idx) : new(float.NaN);
            // A spot that is hidden has no place.
            if (float.IsNaN(at.X)) at = new(x0, 40 + 10 * popNext);
            Pop(at + new Vector2(Vary(-4, 4), Vary(-3, 3)), radius);
        }
    }

    void Pop(Vector2 at, float radius)
    {
        Burn(at, radius / 2, time: 0.16f, half: 3, FULL_HEAT);
        Burn(at, radius: 0, time: 0.3f, half: 2, heat: 26);
        w.HotSparks(at);
        w.HotSparks(at + new Vector2(Vary(-6, 6), 4));
        Spray(at, motes: 26, speed: (60, 160), life: (0.3f, 0.8f));
        for (int i = 0; i < 4; i++)
            Smoke(at + SharedRandom.InCircle * 4, size: Vary(4, 7), life: Vary(1.6f, 2.4f), rise: 22);
        w.Shake(amp: 1.5f + 0.15f * popNext, time: 0.22f, at.X, swell: false);
        Sfx.At("titan_agony_pop", at.X);
    }

    void MakeFireball()
    {
        const float GROUND_FIRES_APART = 22;
        Cloud(Core);
        Burn(Core, radius: 34, time: 0.4f, half: 3, FULL_HEAT);
        for (int i = -3; i <= 3; i++)
            Burn(new(x0 + GROUND_FIRES_APART * i + Vary(-6, 6), 1), radius: 0, time: Vary(0.8f, 1.6f), half: 4, heat: 27);
        Spray(Core, motes: 160, speed: (120, 340), life: (0.6f, 1.6f));
        for (int i = 0; i < 6; i++) w.HotSparks(Core + SharedRandom.InCircle * 30);
    }

    /// <summary>Makes the boom's cloud: a slow, dense heart of flames, and a fast shell around it.</summary>
    void Cloud(Vector2 middle)
    {
        const int HEART = 70, SHELL = 320;
        for (int i = 0; i < HEART; i++)
        {
            var off = SharedRandom.InCircle;
            Motes.Emit(middle + off * 10, off * Vary(10, 60), life: Vary(0.35f, 0.7f), Color.White, size: Vary(4, 7),
                Motes.Look.Fire, accel: new(0, 30), drag: 3, order: order + O_CLOUD);
        }
        for (int i = 0; i < SHELL; i++)
        {
            var dir = SharedRandom.OnCircle;
            Motes.Emit(middle + dir * Vary(0, 8), dir * new Vector2(1, 0.85f) * Vary(60, 260), life: Vary(0.6f, 1.5f),
                Color.White.WithAlpha(Vary(0.75f, 1)), size: Vary(2, 4.5f), Motes.Look.Fire,
                accel: new(Vary(-10, 10), Vary(25, 55)), drag: Vary(2.6f, 3.6f), order: order + O_SPARKS);
        }
    }

    /// <summary>Throws a fan of sparks upward; without a tint they have the colours of fire.</summary>
    void Spray(Vector2 at, int motes, (float Least, float Most) speed, (float Least, float Most) life, Color? tint = null)
    {
        for (int i = 0; i < motes; i++)
        {
            var color = tint ?? (SharedRandom.Chance(0.4f) ? SPARK_HOT : SharedRandom.Chance(0.6f) ? SPARK : EMBER);
            Motes.Emit(at, Maths.Direction(Vary(-0.4f, Maths.PI + 0.4f)) * Vary(speed.Least, speed.Most),
                Vary(life.Least, life.Most), color, size: 1, accel: new(0, -200), drag: 0.5f,
                twinkle: SharedRandom.Chance(0.4f) ? 12 : 0, order: order + O_SPARKS, unlit: true, floor: 0);
        }
    }

    void Smoke(Vector2 at, float size, float life, float rise)
    {
        float wind = Weather.I?.WindNow ?? 0.25f;
        var color = (SMOKE * Vary(0.65f, 1.2f)).WithAlpha(1);
        Motes.Emit(at, new(Vary(-10, 10) + 25 * wind, Vary(0.7f, 1.3f) * rise), life, color, size, Motes.Look.Puff,
            accel: new(6 * wind, 3), drag: 0.8f, grow: 2.4f, order: order + O_CLOUD);
    }
}
