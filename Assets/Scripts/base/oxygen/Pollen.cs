namespace Tarnwel;

/// <summary>Pollen from a tree that a robot harvests: sparks that swell and fade, and grains that sway and sink.</summary>
public sealed partial class Pollen : Component
{
    /// <summary>Seconds that a puff lasts, and pixels that its grains sink in that time.</summary>
    const float LIFE = 1.4f, SINK = 26;
    const int SPARKS = 7, MOTES = 9;

    static readonly Color GLOW = new(0.58f, 1, 0.62f), CORE = new(1, 1, 0.92f),
        MOTE = new(0.72f, 0.96f, 0.64f), MOTE_DIM = new(0.42f, 0.78f, 0.44f);

    /// <param name="Born">Time at which the grain appears, as a share of the puff's life.</param>
    /// <param name="Sway">How often a mote swings to and fro until it is gone. Sparks stand still.</param>
    record struct Grain(Vector2 At, float Born, float Sway);

    readonly Grain[] sparks = new Grain[SPARKS], motes = new Grain[MOTES];

    /// <summary>Share of the puff's life that has passed, and the seconds of that life.</summary>
    float t, life;

    /// <summary>Spreads the grains over a crown: its middle, and half its width and height.</summary>
    public void Init(Vector2 middle, Vector2 reach)
    {
        float spread = Math.Max(reach.X, 8);
        life = LIFE * Vary(0.85f, 1.15f);
        for (int i = 0; i < SPARKS; i++)
            sparks[i] = new(middle + new Vector2(Vary(-spread, spread), Vary(-0.4f, 0.45f) * reach.Y),
                Vary(0, 0.5f), 0);
        for (int i = 0; i < MOTES; i++)
            motes[i] = new(middle + new Vector2(Vary(-0.9f, 0.9f) * spread, Vary(-0.3f, 0.3f) * reach.Y),
                Vary(0, 0.55f), Vary(0.6f, 1.8f));
    }

    protected override void OnFrame()
    {
        t += Fx.Dt / life;
        if (t >= 1)
        {
            Object.Discard();
            return;
        }
        if (Painter.I is not { } p) return;
        foreach (var spark in sparks)
        {
            float a = Maths.Sin(Maths.PI * AgeOf(spark));
            if (a <= 0.001f) continue;
            p.Glow(spark.At, 5 * a + 3, GLOW.WithAlpha(0.32f * a), Entity.ORDER_OVERLAY);
            p.Rect(spark.At, Vector2.One, CORE.WithAlpha(a), Entity.ORDER_OVERLAY, unlit: true);
        }
        for (int i = 0; i < MOTES; i++)
        {
            float k = AgeOf(motes[i]);
            if (k is <= 0 or >= 1) continue;
            var at = motes[i].At + new Vector2(3.5f * Maths.Sin(2 * Maths.PI * k * motes[i].Sway), -SINK * k);
            p.Rect(Maths.Round(at), Vector2.One, (i % 3 == 0 ? MOTE : MOTE_DIM).WithAlpha(1 - k), Entity.ORDER_OVERLAY,
                unlit: true);
        }
    }

    float AgeOf(in Grain grain) => Maths.Clamp01((t - grain.Born) / Math.Max(1 - grain.Born, 0.2f));
}
