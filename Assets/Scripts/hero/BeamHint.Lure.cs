namespace Tarnwel;

// The part of the hint that nobody overlooks: the point that the beam would reach shines, and beads of energy run along the threads
// in the direction in which the beam would carry them.
public partial class BeamHint
{
    /// <summary>Number of beads on their way at once.</summary>
    const int BEADS = 4;

    /// <summary>Radii in pixels: the light on that point, the wider one around it, and the light of a bead.</summary>
    const float HALO = 5, AURA = 34, BEAD_GLOW = 9;

    /// <summary>
    /// DEEP: blue of the hint, deeper than energy is elsewhere, to stand out from a bright sky. CORE: pale middle of its lights.
    /// </summary>
    static readonly Color DEEP = new(0, 0.64f, 1), CORE = new(0.86f, 0.98f, 1);

    /// <param name="shown">How far the hint has faded in, 0 to 1.</param>
    /// <param name="phase">Share of the way that the first bead has gone, 0 to 1.</param>
    static void DrawLure(Protagonist hero, Entity thing, float shown, float phase)
    {
        if (Cfg.hint <= 0.5f) return;
        Vector2 mine = hero.MastTip, its = thing.BeamAnchor();
        float alpha = Ease.Smooth(shown), beat = 0.5f + 0.5f * Maths.Sin(4 * Maths.PI * phase);
        Painter.I.GlowLight(its, AURA, Entity.ENERGY.WithAlpha((0.4f + 0.5f * beat) * alpha), Entity.ORDER_OVERLAY);
        var halo = DEEP.WithAlpha((0.55f + 0.3f * beat) * alpha);
        Painter.I.PixelSoft(its, HALO + 3 * beat, halo, Entity.ORDER_OVERLAY, unlit: true);
        Painter.I.Rect(Maths.Floor(its) - Vector2.One, new(3, 3), CORE.WithAlpha(alpha), Entity.ORDER_OVERLAY + 1, unlit: true);
        bool gives = thing.CanAccept() && hero.Energy > 0, takes = thing.CanSupply() && hero.CanTakeEnergy;
        if (!gives && !takes || Vector2.Distance(mine, its) < SHORTEST) return;
        for (int i = 0; i < BEADS; i++)
        {
            float way = Maths.Repeat(phase + (float)i / BEADS, 1);
            var at = Maths.Floor(gives ? Maths.Lerp(mine, its, way) : Maths.Lerp(its, mine, way));
            float lit = alpha * Maths.Sin(Maths.PI * way);
            Painter.I.GlowLight(at + Vector2.One, BEAD_GLOW, Entity.ENERGY.WithAlpha(0.8f * lit), Entity.ORDER_OVERLAY);
            Painter.I.Rect(at - new Vector2(1, 0), new(4, 2), DEEP.WithAlpha(lit), Entity.ORDER_OVERLAY, unlit: true);
            Painter.I.Rect(at - new Vector2(0, 1), new(2, 4), DEEP.WithAlpha(lit), Entity.ORDER_OVERLAY, unlit: true);
            Painter.I.Rect(at, new(2, 2), CORE.WithAlpha(lit), Entity.ORDER_OVERLAY + 1, unlit: true);
        }
    }
}
