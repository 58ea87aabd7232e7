using static Tarnwel.WarlordData;

namespace Tarnwel;

// The cracks and the piles of earth: they grow with the impact, and shrink again once the warlord stands, or the guest (a thing
// that falls in his place) is gone.
public sealed partial class WarlordLanding
{
    /// <summary>Frames in which the cracks open and the piles rise, at FPS frames per second.</summary>
    const float CRACK_FRAMES = 7, PILE_FRAMES = 10;

    /// <summary>Pixels from the middle at which a pile begins to grow when one in the middle is complete.</summary>
    const float PILE_LAG = 60;

    /// <summary>Greatest value of the growth. All piles are then complete, except the two outermost, which stay a step smaller.</summary>
    const float PILE_GROWTH = 1.4f;

    /// <summary>Piles within INNER_PILES pixels are pushed aside INNER_PUSH times as far as the others.</summary>
    const float INNER_PILES = 20, INNER_PUSH = 2.5f;

    /// <summary>Pixels by which the piles shake.</summary>
    const float TREMBLE = 0.8f;

    /// <summary>Seconds from <see cref="Stood"/> until the traces begin to shrink.</summary>
    const float LINGER = 1;

    readonly SpriteRenderer[] piles = new SpriteRenderer[PileX.Length];
    SpriteRenderer cracks;
    Sprite[] crackF, pileF;

    /// <summary>Pixels by which the piles are pushed aside, and how strongly they shake, as a factor of TREMBLE.</summary>
    float spread, tremble;

    /// <summary>Seconds for which the traces have been shrinking; negative before that.</summary>
    float fadeT = -LINGER;

    bool stood;

    /// <summary>Pushes the piles aside and shakes them.</summary>
    public void Piles(float spreadNow, float trembleNow) => (spread, tremble) = (spreadNow, trembleNow);

    /// <summary>Lets the traces fade. Called when the warlord has stood up, or when the guest is gone.</summary>
    public void Stood() => stood = true;

    void MakeTraces()
    {
        (crackF, pileF) = (Tex.Frames("warlord_cracks"), Tex.Frames("warlord_piles"));
        cracks = Object.AddSprite("cracks", World.LitMaterial, ORDER_CRACKS, at: new(0, -CrackH), shown: false);
        for (int i = 0; i < piles.Length; i++) piles[i] = Object.AddSprite("pile", World.LitMaterial, ORDER_PILES, shown: false);
    }

    void DrawTraces(float dt)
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

    /// <summary>Shows a step of a growing picture; step 0 hides it.</summary>
    static void ShowStep(SpriteRenderer picture, Sprite[] frames, int first, int step)
    {
        picture.Enabled = step > 0 && first + step < frames.Length;
        if (picture.Enabled) picture.Sprite = frames[first + step];
    }
}
