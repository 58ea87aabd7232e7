namespace Tarnwel;

// The glow of the dome's glass while its cracks are welded shut, pixel by pixel, and how it cools down.
public partial class TreeCore
{
    /// <summary>Seconds for which a closed pixel glows, and in which hot glass cools once nobody welds.</summary>
    const float HEAL_AFTER = 0.4f, HEAL_COOL = 0.5f;
    static readonly Color32 HEAL_HOT = new(255, 250, 232);
    static readonly Color HEAL_GLOW = new(0.62f, 0.86f, 1);

    /// <summary>Places of the pixels that were closed a moment ago, and the seconds since then.</summary>
    readonly List<(Vector2 At, float Age)> healGlow = [];

    /// <summary>Heat that is left in the glass while nobody welds, 0 to 1.</summary>
    float coolHeat;

    /// <summary>The <see cref="HeatStep"/> that the picture of the cracks shows.</summary>
    int shownHeat;

    /// <summary>How hot the glass is under the welder, 0 to 1.</summary>
    public float Heat => MendBusy ? Maths.Clamp01(mendT / PixelTime) : coolHeat;

    /// <summary>How hot the next pixel is drawn: 0 not at all, 1 half, 2 white hot.</summary>
    static int HeatStep(float heat) => heat < 0.35f ? 0 : heat < 0.7f ? 1 : 2;

    int GlowOrder => Plinth.Band - 1;

    /// <summary>Makes a closed pixel flash, and a spark rise from it.</summary>
    void Spark(Vector2 at)
    {
        healGlow.Add((at, 0));
        var up = new Vector2(SharedRandom.Range(-6f, 6f), SharedRandom.Range(4f, 14f));
        Motes.Emit(at + new Vector2(0.5f, 0.5f), up, SharedRandom.Range(0.35f, 0.7f), ((Color)HEAL_HOT).WithAlpha(0.9f), size: 1,
            accel: new(0, -30), drag: 1.5f, twinkle: 12, order: GlowOrder, unlit: true);
    }

    /// <summary>Draws the glow of closed pixels and of the one that is being welded, and lets the glass cool.</summary>
    void MendGlow(float dt)
    {
        if (Painter.I is not { } p) return;
        for (int i = healGlow.Count - 1; i >= 0; i--)
        {
            var (at, age) = healGlow[i];
            age += dt;
            if (age >= HEAL_AFTER)
            {
                healGlow.RemoveAt(i);
                continue;
            }
            healGlow[i] = (at, age);
            float b = 1 - age / HEAL_AFTER;
            p.Rect(at, Vector2.One, ((Color)HEAL_HOT).WithAlpha(b * b), GlowOrder, unlit: true);
            p.Glow(at + new Vector2(0.5f, 0.5f), 2 + 2 * b * b, HEAL_GLOW.WithAlpha(0.35f * b * b), GlowOrder);
        }
        if (Cracks <= 0 || CrackMap == null)
        {
            coolHeat = shownHeat = 0;
            // For the next cracks the welders choose their places again.
            standAt[0] = standAt[1] = float.NaN;
            return;
        }
        coolHeat = MendBusy ? Heat : Maths.Toward(coolHeat, 0, dt / HEAL_COOL);
        if (HeatStep(Heat) != shownHeat)
        {
            shownHeat = HeatStep(Heat);
            ShowCracks();
        }
        if (Heat > 0.02f && NextPixel is { } hot) p.Glow(hot, 1.5f + 2.5f * Heat, HEAL_GLOW.WithAlpha(0.45f * Heat), GlowOrder);
    }
}
