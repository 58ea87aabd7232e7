namespace Tarnwel;

// Shows that the fee, the grams for a trip through the portal, is taken: the gauge's cells turn crimson, run together, and drain
// away.
public partial class OutpostReceiver
{
    /// <summary>Seconds in which the gauge changes its colour, its cells merge, it drains, and the last drops splash.</summary>
    const float RECOLOR = 0.5f, MERGE = 0.25f, DRAIN = 1.15f, SPLASH = 0.3f;

    /// <summary>Seconds in which one cell changes its colour.</summary>
    const float CELL_TURN = 0.225f;

    /// <summary>Pixels from the receiver's middle to the vein that lights up.</summary>
    const float VEIN_X = -4;

    /// <summary>Pixels by which the liquid climbs the walls.</summary>
    const float MENISCUS = 0.9f;

    /// <summary>Pixels that a drip must be above the liquid to be seen.</summary>
    const float DRIP_GAP = 1.2f;

    /// <summary>Opacity of the vein, and of the trail behind a drip.</summary>
    const float VEIN_ALPHA = 0.85f, TRAIL_ALPHA = 0.4f;

    static readonly Color CRIMSON = new Color32(188, 34, 92), CRIMSON_DEEP = new Color32(142, 20, 74),
        CRIMSON_LIT = new Color32(252, 116, 162), CRIMSON_FLASH = new Color32(255, 190, 216);

    /// <summary>
    /// For each drip: the share of the drain's time at which the liquid leaves it behind, its column, and the exponent by which
    /// its fall gets faster.
    /// </summary>
    static readonly (float At, int X, float Ease)[] DRIPS = [(0.12f, -1, 1.6f), (0.3f, 1, 1.9f), (0.5f, -1, 1.4f)];

    /// <summary>World time at which the fee was paid, while the spill is shown; else −1.</summary>
    float paidAt = -1;
    bool drainHeard;

    /// <summary>Draws the gauge for a moment after the payment.</summary>
    /// <param name="since">Seconds since the fee was paid.</param>
    void Spill(float since)
    {
        if (since is < 0 or > RECOLOR + MERGE + DRAIN + SPLASH || !Shown) paidAt = -1;
        else if (since < RECOLOR + MERGE) Recolor(since);
        else DrainAway(since - RECOLOR - MERGE);
    }

    void Recolor(float since)
    {
        var (step, cell, lo) = Scale(Cost);
        float merged = Ease.Smooth((since - RECOLOR) / MERGE);
        for (int i = 0; i < Cost; i++)
        {
            int above = Cost - 1 - i;
            float turned = 2 * Maths.Clamp01((since - (RECOLOR - CELL_TURN) * above / Cost) / CELL_TURN);
            var color = turned < 1
                ? Color.Lerp(ENERGY, CRIMSON_FLASH, Ease.Smooth(turned))
                : Color.Lerp(CRIMSON_FLASH, CRIMSON, Ease.Smooth(turned - 1));
            Bar(-1, lo + step * i, SCALE_W, above > 0 ? Maths.Lerp(cell, step, merged) : cell, color, L_GAUGE);
        }
    }

    /// <param name="t">Seconds since the drain began.</param>
    void DrainAway(float t)
    {
        if (!drainHeard) Sfx.At("outpost_receiver_drain", X);
        drainHeard = true;
        var (step, cell, lo) = Scale(Cost);
        float top = lo + step * (Cost - 1) + cell, drained = t / DRAIN, surface = Maths.Smooth(top, lo, drained);
        for (int x = -1; x <= 1; x++)
        {
            float height = surface - lo + Math.Abs(x) * MENISCUS * (1 - Maths.Clamp01(drained));
            if (height <= 0.01f) continue;
            Bar(x, lo, 1, height, x < 0 ? CRIMSON : CRIMSON_DEEP, L_GAUGE);
            Bar(x, lo + Math.Max(height - 1, 0), 1, Math.Min(height, 1), CRIMSON_LIT, L_FILL);
        }
        foreach (var (at, x, ease) in DRIPS)
        {
            if (drained < at) continue;
            float fallen = Maths.Pow(Maths.Share(at, (DRAIN + SPLASH) / DRAIN, drained), ease);
            float y = Maths.Lerp(Maths.Smooth(top, lo, at) + 0.5f, lo, fallen);
            if (y <= surface + DRIP_GAP) continue;
            Bar(x, y - 2, 1, 2, CRIMSON_LIT, L_FILL);
            Bar(x, y, 1, 1, CRIMSON_LIT.WithAlpha(TRAIL_ALPHA), L_FILL);
        }
        float fade = 1 - Maths.Clamp01((t - DRAIN) / SPLASH);
        Bar(VEIN_X, Math.Max(lo, surface - 2), 1, 3, CRIMSON_FLASH.WithAlpha(drained < 1 ? VEIN_ALPHA : fade), L_GAUGE);
        // The splash at the gauge's foot.
        if (drained >= 1) Bar(-2, lo - 1, SCALE_W + 2, 1, CRIMSON_LIT.WithAlpha(fade), L_FILL);
    }
}
