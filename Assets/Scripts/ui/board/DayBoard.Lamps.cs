using static Tarnwel.DayBoardData;

namespace Tarnwel;

// How the small lamps and the crest lamps (the "halves") shine.
public sealed partial class DayBoard
{
    /// <summary>Seconds after dawn at which a wave of light runs over the lamps, and for how long.</summary>
    const float CALL_AT = 0.9f, CALL_TIME = 1;

    /// <summary>Length of a wave of light, in lamps.</summary>
    const float WAVE = 3;

    /// <summary>Number of small lamps that shine. During a transfer each goes dark as its grain leaves.</summary>
    int Burning => transferT >= 0 ? Math.Min(small, lamps - sent) : small;

    void SwitchLamps()
    {
        for (int i = 0, burning = Burning; i < lamps; i++)
            (lampSr[i].Enabled, brokenSr[i].Enabled) = (i < burning, brokenSmall[i]);
        for (int i = 0; i < HALVES; i++) (halfSr[i].Enabled, halfBrokenSr[i].Enabled) = (i < halves, brokenBig[i]);
    }

    /// <param name="t">World time in seconds.</param>
    /// <param name="night">How dark it is, 0 to 1.</param>
    void DrawLamps(float t, float night)
    {
        // Lamps that each wave of light has reached: the dawn's, and the one that greets a player. OFF while there is none.
        float call = dawnT is >= CALL_AT and < CALL_AT + CALL_TIME ? (dawnT - CALL_AT) / CALL_TIME * (small + WAVE) : OFF;
        float hello = helloT >= 0 ? helloT / HELLO_TIME * (small + WAVE) : OFF;
        for (int i = 0, burning = Burning; i < burning; i++)
        {
            float flicker = 0.85f + 0.15f * Maths.Sin(2.2f * t + phase[i]);
            lampSr[i].Color = new(flicker, flicker, flicker);
            Glow(Centre(i), 3.5f, BLUE[2], (0.35f + 0.4f * night) * flicker, L_HALO);
            float wave = Math.Max(0.6f * Wave(call - i), 0.35f * Wave(hello - i));
            if (wave > 0) Core(Centre(i), Color.White, wave);
        }
        // The dot that marks the current sol.
        if (DotLit && dotLamp < lamps) Cell(Centre(dotLamp), BLUE[3]);

        static float Wave(float behind) => behind is >= 0 and < WAVE ? 1 - behind / WAVE : 0;
    }

    /// <summary>Draws the new lamp as it is lit: it stutters twice, then flashes and throws a ring.</summary>
    void DrawIgnition()
    {
        if (dawnT < 0) return;
        float since = dawnT - IGNITE_AT;
        var at = Centre(igniting);

        // Runs from 0 to 1 in the half second before the flash.
        float before = 2 * since + 1;
        if (before is > 0 and < 0.15f or > 0.35f and < 0.5f) Core(at, BLUE[2], 0.55f);
        if (since is >= 0 and < 0.35f) Core(at, Color.White, 1 - since / 0.35f);
        if (since is >= 0 and < 0.5f) Ring(at, 2 + 9 * Ease.Smooth(2 * since), 0.7f * (1 - 2 * since));
    }

    void DrawCrests(float t, float night)
    {
        if (transferT >= 0 && halves < HALVES) DrawFill(Half(halves).At, Half(halves).R, arrived / (float)lamps);
        if (halfFlashT >= 0 && halves > 0)
        {
            var (at, r) = Half(halves - 1);
            float left = 1 - halfFlashT / HALF_FLASH;
            Glow(at, 10 + 6 * (1 - left), Color.White, 0.8f * left);
            if (halfFlashT < 0.5f) Ring(at, r + 2 + 8 * Ease.Smooth(2 * halfFlashT), 0.6f * left);
        }
        for (int i = 0; i < halves; i++)
            if (!brokenBig[i]) DrawHalo(i, t, night);
    }

    /// <summary>Fills a crest lamp's globe with light like a liquid, up to a level from 0 to 1.</summary>
    void DrawFill(Vector2 centre, float r, float level)
    {
        // On the board y counts down, so the light lies where y is greater.
        float surface = centre.Y + r - 2 * level * r;
        for (float y = MathF.Floor(centre.Y - r) + 0.5f; y < centre.Y + r; y++)
            for (float x = MathF.Floor(centre.X - r) + 0.5f; x <= centre.X + r; x++)
            {
                var at = new Vector2(x, y);
                if (y < surface || Vector2.Distance(at, centre) > r) continue;
                // Pixels from the gleam in the upper left of the globe.
                float off = Vector2.Distance(at, centre - new Vector2(1.5f, 2));
                Cell(at, BLUE[y < surface + 1 || off <= 1.6f ? 4 : off <= 3.4f ? 3 : off <= r ? 2 : 1]);
            }
    }

    /// <summary>Draws the pulsing halo of a lit crest lamp; that of a new lamp is wider and quicker.</summary>
    void DrawHalo(int crest, float t, float night)
    {
        var cfg = GameConfig.I.world;
        var (at, r) = Half(crest);
        float fresh = halfLitT[crest] >= 0 && cfg.boardHaloFresh > 0 ? 1 - Ease.Smooth(halfLitT[crest] / cfg.boardHaloFresh) : 0;
        float period = Math.Max(cfg.boardHaloPeriod * (1 - 0.6f * fresh), 0.2f);
        float swell = 0.5f + 0.5f * Maths.Sin(MathF.Tau * (0.37f * crest + t / period));
        float strength = (0.7f + 0.3f * night) * cfg.boardHaloAlpha * (1 - cfg.boardHaloPulse * (1 - swell));
        Glow(at, r + cfg.boardHaloReach * (0.8f + 0.2f * swell), BLUE[3], strength, L_HALO);
        if (fresh > 0)
        {
            float reach = (0.6f + 0.4f * fresh) * (1.6f + 0.6f * swell) * cfg.boardHaloReach;
            Glow(at, r + reach, BLUE[4], (0.55f + 0.45f * swell) * fresh * cfg.boardHaloFreshBoost, L_HALO);
        }
        if (night > 0.05f) Glow(at, 9, BLUE[3], 0.35f * night, L_HALO);
    }
}
