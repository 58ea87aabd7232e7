namespace Tarnwel;

// What nobody overlooks: the thing's mast shines, and beads of energy run along the threads the way in which the beam would carry.
public partial class BeamHint
{
    const int BEADS = 4;

    /// <summary>Turns of the phase in which a bead runs from mast to mast.</summary>
    const float BEAD_RUN = 1, BEAD_GLOW = 7, HALO = 15;
    static readonly Color BEAD_CORE = new(0.86f, 0.98f, 1);

    static void DrawLure(Protagonist hero, Entity thing, float shown, float phase)
    {
        if (Cfg.hint <= 0.5f) return;
        Vector2 mine = hero.MastTip, its = thing.BeamAnchor();
        float alpha = Ease.Smooth(shown), beat = 0.5f + 0.5f * Maths.Sin(4 * Maths.PI * phase);
        var halo = Entity.ENERGY.WithAlpha((0.55f + 0.45f * beat) * alpha);
        Painter.I.Glow(its, HALO * (0.8f + 0.4f * beat), halo, Entity.ORDER_OVERLAY);
        Painter.I.GlowLight(its, 2 * HALO, halo, Entity.ORDER_OVERLAY);
        bool gives = thing.CanAccept() && hero.Energy > 0, takes = thing.CanSupply() && hero.CanTakeEnergy;
        if (!gives && !takes || Vector2.Distance(mine, its) < SHORTEST) return;
        for (int i = 0; i < BEADS; i++)
        {
            float way = Maths.Repeat(phase * BEAD_RUN + (float)i / BEADS, 1);
            var at = Maths.Floor(gives ? Maths.Lerp(mine, its, way) : Maths.Lerp(its, mine, way));
            float lit = alpha * Maths.Sin(Maths.PI * way);
            Painter.I.GlowLight(at + Vector2.One, BEAD_GLOW, Entity.ENERGY.WithAlpha(0.8f * lit), Entity.ORDER_OVERLAY);
            Painter.I.Rect(at, new(2, 2), BEAD_CORE.WithAlpha(lit), Entity.ORDER_OVERLAY, unlit: true);
        }
    }
}
