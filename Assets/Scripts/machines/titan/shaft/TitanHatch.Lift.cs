namespace Tarnwel;

// The deck takes the folded titan up and down.
public partial class TitanHatch
{
    /// <summary>Seconds of a tremor.</summary>
    const float TREMOR_T = 0.12f;

    /// <summary>Seconds that the deck dips at the top.</summary>
    const float SETTLE_T = 0.35f;

    /// <summary>Seconds for which the folded titan then stands still before it unfolds.</summary>
    const float HOLD_T = 0.4f;

    /// <summary>Seconds of the way down.</summary>
    const float SINK_T = 3;

    /// <summary>Pixels that the deck dips at the top.</summary>
    const float SETTLE = 2;

    /// <summary>Pixels below the ground at which the rising titan's top sets off a horn.</summary>
    const float RISE_CUE_BELOW = 10;

    /// <summary>Frame in which the titan is fully folded.</summary>
    const int FULLY_FOLDED = TitanData.FoldLen - 1;

    /// <summary>Second of this phase at which the next tremor is due.</summary>
    float tremorAt;

    /// <summary>True once the horn for the rising titan has sounded.</summary>
    bool riseCue;

    /// <summary>Number of frames by which the titan has folded or unfolded in this phase.</summary>
    int FoldFrames => (int)(t * TitanData.FoldFps);

    void Rise()
    {
        var cfg = GameConfig.I.titan;
        float share = Math.Min(t / Math.Max(cfg.hatchRise, 0.1f), 1), power = Math.Max(cfg.hatchAccel, 1);
        PlaceTitan((Maths.Pow(share, power) - 1) * DEPTH);
        Sfx.Hold(this, "titan_raise", X);
        if (!riseCue && TitanTop() >= -RISE_CUE_BELOW)
        {
            riseCue = true;
            Sfx.At("titan_rising", X);
        }
        if (t >= tremorAt)
        {
            if (cfg.hatchTremor > 0) Shake(cfg.hatchTremor * Vary(0.8f, 1.2f), TREMOR_T);
            float speed = power * Maths.Pow(share, power - 1);
            tremorAt = t + Math.Max(cfg.hatchTremorEvery, 0.05f) / Math.Max(speed, 1);
        }
        if (share < 1) return;
        Shake(pixels: 3, seconds: 0.3f);
        Sfx.At("titan_raise_done", X);
        Go(Phase.Settling);
    }

    /// <summary>Returns the height of the titan's highest pixel.</summary>
    float TitanTop()
    {
        float top = float.NegativeInfinity;
        for (int i = 0; rig.LayerRenderer(i) is { } layer; i++)
            if (Tex.InkRect(layer) is { } ink) top = Math.Max(top, ink.Top);
        return top;
    }

    void Settle()
    {
        float share = Math.Min(t / SETTLE_T, 1);
        PlaceTitan((share / 2 - 1) * SETTLE * Maths.Sin(share * Maths.PI));
        if (share >= 1) Go(Phase.Holding);
    }

    void Unfold()
    {
        rig.ShowFold(FULLY_FOLDED - FoldFrames);
        if (FoldFrames > FULLY_FOLDED) Go(Phase.Up);
    }

    void Fold()
    {
        rig.ShowFold(Math.Min(FoldFrames, FULLY_FOLDED));
        if (FoldFrames > FULLY_FOLDED) Go(Phase.Sinking);
    }

    void Sink()
    {
        PlaceTitan(-DEPTH * Ease.Smoother(t / SINK_T));
        if (t >= SINK_T) Go(Phase.Closing);
    }

    /// <summary>Moves the deck, and the titan if there is one: y is the height of the titan's feet.</summary>
    void PlaceTitan(float y)
    {
        y = Maths.Round(y);
        if (!Empty) rig.Object.Position = new(X + AXIS, y);
        deck.Object.LocalPosition = new(0, y - DECK_H);
    }
}
