using static Tarnwel.WarlordData;

namespace Tarnwel;

// The cracks and the piles of earth: they grow with the impact, and shrink again once what has landed stands.
public sealed partial class WarlordLanding
{
    /// <summary>Frames in which the cracks open and the piles rise.</summary>
    const float CRACK_FRAMES = 7, PILE_FRAMES = 10;

    /// <summary>
    /// PILE_LAG: pixels from the middle at which a pile begins when one in the middle is complete. PILE_GROWTH: value at which
    /// all are.
    /// </summary>
    const float PILE_LAG = 60, PILE_GROWTH = 1.4f;

    /// <summary>Piles within INNER_PILES pixels are pushed aside INNER_PUSH times as far as the others.</summary>
    const float INNER_PILES = 20, INNER_PUSH = 2.5f, TREMBLE = 0.8f;

    /// <summary>Seconds from standing up until the traces begin to shrink.</summary>
    const float LINGER = 1;

    readonly SpriteRenderer[] piles = new SpriteRenderer[PileX.Length];
    SpriteRenderer cracks;
    Sprite[] crackF, pileF;
    float spread, tremble;

    /// <summary>Seconds for which the traces have been shrinking, once it stands.</summary>
    float fadeT = -LINGER;
    bool stood;

    /// <summary>Pushes the piles aside and shakes them.</summary>
    public void Piles(float spreadNow, float trembleNow) => (spread, tremble) = (spreadNow, trembleNow);

    /// <summary>What has landed stands, so the marks in the ground may fade.</summary>
    public void Stood() => stood = true;

    void MakeTraces()
    {
        (crackF, pileF) = (Tex.Frames("warlord_cracks"), Tex.Frames("warlord_piles"));
        cracks = Object.AddSprite("cracks", World.LitMaterial, ORDER_CRACKS, at: new(0, -CrackH), shown: false);
        for (int i = 0; i < piles.Length; i++) piles[i] = Object.AddSprite("pile", World.LitMaterial, ORDER_PILES, shown: false);
    }

    void Traces(float dt)
    {
        if (frame < HIT) return;
        if (stood) fadeT += dt;
        float left = 1 - Ease.Smooth(fadeT / Math.Max(Warlord.Cfg.traceFade, 1)), since = frame - HIT;
        ShowStep(cracks, crackF, 0, Maths.RoundInt(Math.Min(since / CRACK_FRAMES, 1) * left * (crackF.Length - 1)));
        for (int i = 0; i < piles.Length; i++) ShowPile(i, Math.Min(since / PILE_FRAMES, 1) * left * PILE_GROWTH);
        if (fadeT >= Warlord.Cfg.traceFade && smoke.Alive == 0) Object.Discard();
    }

    void ShowPile(int i, float growth)
    {
        int home = PileX[i];
        ShowStep(piles[i], pileF, i * PileSteps,
            Maths.RoundInt(Maths.Clamp01(growth - Math.Abs(home) / PILE_LAG) * (PileSteps - 1)));
        float push = (spread + tremble * (frame % 2 == 0 ? TREMBLE : -TREMBLE)) * (Math.Abs(home) < INNER_PILES ? INNER_PUSH : 1);
        piles[i].Object.LocalPosition = new(home + Maths.Side(home) * Maths.Round(push), 0);
    }

    /// <summary>Step 0 is nothing at all.</summary>
    static void ShowStep(SpriteRenderer picture, Sprite[] frames, int first, int step)
    {
        picture.Enabled = step > 0 && first + step < frames.Length;
        if (picture.Enabled) picture.Sprite = frames[first + step];
    }
}
