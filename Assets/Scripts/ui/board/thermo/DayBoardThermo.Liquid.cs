using static Tarnwel.DayBoardData;

namespace Tarnwel;

// The liquid: it breathes, shifts its hue, shimmers now and then, and glows white where a new day is poured in.
public sealed partial class DayBoardThermo
{
    /// <summary>Pixels from the middle of a tube's bulb to its glass.</summary>
    const float BULB_R = 2.2f;

    /// <summary>Seconds in which the liquid brightens and darkens once, and in which its hue shifts there and back.</summary>
    const float BREATH = 3, SHIFT = 6;

    /// <summary>Seconds that a shimmer runs up a tube, then fades, and needs from one tube to the next.</summary>
    const float FLASH_RUN = 0.3f, FLASH_FADE = 0.8f, FLASH_HOP = 0.22f;

    /// <summary>Pixels that a shimmer brightens above and below its front. It runs on past the level by as much.</summary>
    const float FLASH_REACH = 4;

    /// <summary>Seconds into a rise at which the level begins to climb, and at which a bright pulse starts up the tube.</summary>
    const float RISE_FROM = 0.8f, PULSE_FROM = 0.4f;

    /// <summary>
    /// Seconds after MERGE in which the new day's white liquid turns red, and in which a ring spreads from it.
    /// </summary>
    const float COOL = 1.1f, RING = 0.5f;

    // Shades of the liquid from dark to bright. It shifts between RED and DARK, a darker red, and is pink (FUX, fuchsia)
    // while a day is poured in.
    static readonly Color[] RED = [Rgb(64, 8, 14), Rgb(122, 16, 24), Rgb(170, 34, 34), Rgb(214, 96, 84), Rgb(242, 196, 186)];
    static readonly Color[] DARK = [Rgb(40, 6, 10), Rgb(80, 12, 18), Rgb(116, 24, 26), Rgb(158, 68, 60), Rgb(204, 150, 142)];
    static readonly Color[] FUX =
        [Rgb(100, 26, 84), Rgb(172, 60, 150), Rgb(236, 108, 196), Rgb(255, 176, 230), Rgb(255, 236, 250)];
    static readonly Color WHITE = Rgb(255, 248, 250);

    /// <summary>
    /// The liquid in one tube. Level, Front (the shimmer's upper end) and Pulse are pixels above the zero line; Front and Pulse
    /// are null while there is no such wave.
    /// </summary>
    /// <param name="Flash">How strongly a shimmer brightens the whole tube, 0 to 1.</param>
    /// <param name="NewSeg">Number of the day that is being poured in, from 1; 0 if it goes into another tube.</param>
    /// <param name="Heat">How white that day glows, 0 to 1.</param>
    /// <param name="Surge">Steps by which the whole tube is brighter right after the new day has come.</param>
    record struct Pour(float Level, float Flash, float? Front, int NewSeg = 0, float Heat = 0, float Surge = 0,
        float? Pulse = null);

    /// <summary>The liquid's look in this frame, 0 to 1: how bright it is, how dark its red, and how pink.</summary>
    float brightness, darkness, pinkness;

    /// <summary>Number of the tube that takes the new day, from 0.</summary>
    int NewUnit => (target - 1) / DAYS;

    /// <summary>Number of the new day in its tube, from 1.</summary>
    int NewSeg => (target - 1) % DAYS + 1;

    /// <summary>Middle of the new day in its tube, in the thermometer's pixels.</summary>
    Vector2 Target => new(STEP * NewUnit + TX + 1, ZERO - SEG * (NewSeg - 0.5f));

    /// <summary>Works out the liquid's brightness and hue for this frame.</summary>
    void UpdateHue(float t)
    {
        brightness = 0.5f - 0.5f * Maths.Cos(MathF.Tau * t / BREATH);
        darkness = Ease.Smooth(0.5f - 0.5f * Maths.Cos(MathF.Tau * t / SHIFT));
        pinkness = phase != Phase.Rise ? 0 : pt < MERGE ? Ease.Smooth(pt / SWIRL_FROM) : Fading(SURGE);
    }

    /// <summary>Returns a value that falls from 1 to 0 within some seconds after the motes have merged.</summary>
    float Fading(float seconds) => 1 - Ease.Smooth((pt - MERGE) / seconds);

    /// <summary>Returns a shade of the liquid in its present hue.</summary>
    /// <param name="level">0 is darkest, 4 brightest.</param>
    Color Tone(float level)
    {
        level = Math.Clamp(level, 0, 4);
        int k = Math.Min((int)level, 3);
        return Color.Lerp(Color.Lerp(Of(RED), Of(DARK), darkness), Of(FUX), pinkness);

        Color Of(Color[] ramp) => Color.Lerp(ramp[k], ramp[k + 1], level - k);
    }

    /// <summary>Returns how a tube's liquid looks in this frame.</summary>
    /// <param name="unit">Number of the tube, from 0.</param>
    /// <param name="days">Days that all tubes together show.</param>
    Pour PourOf(int unit, int days, float t)
    {
        float level = SEG * Fill(days, unit), since = t - FLASH_HOP * unit - flashT0;
        var pour = since is >= 0 and < FLASH_RUN
            ? new Pour(level, 0.25f * since / FLASH_RUN, since / FLASH_RUN * (level + FLASH_REACH))
            : new Pour(level, since < 0 ? 0 : Ease.Smooth(1 - (since - FLASH_RUN) / FLASH_FADE), Front: null);
        if (phase != Phase.Rise || unit != NewUnit) return pour;
        if (pt >= MERGE) return pour with { NewSeg = NewSeg, Heat = Fading(COOL), Surge = 1.4f * Fading(SURGE) };
        level = SEG * (NewSeg - 1 + Ease.Smooth((pt - RISE_FROM) / (MERGE - RISE_FROM)));
        float? pulse = pt < PULSE_FROM ? null : (level + 2) * Ease.Smooth((pt - PULSE_FROM) / (MERGE - PULSE_FROM));
        return pour with { Level = level, NewSeg = NewSeg, Heat = 1, Pulse = pulse };
    }

    /// <summary>Paints the liquid in a tube.</summary>
    /// <param name="ox">Pixels that the tube stands right of the first one's place.</param>
    void PaintLiquid(Canvas canvas, int ox, float t, in Pour pour)
    {
        PaintBulb(canvas, ox, 1.8f * pour.Flash + 0.6f * brightness + 1.6f);
        for (int j = 1, top = Maths.CeilInt(pour.Level - 0.0001f); j <= top; j++)
        {
            float tone = 2 * pour.Flash + 0.6f * brightness + 1 + 0.175f * (1 + Maths.Sin(0.55f * j - 4.2f * t)) + pour.Surge;
            tone += 1.8f * Near(j, pour.Front, FLASH_REACH) + 2.2f * Near(j, pour.Pulse, 3) + (j == top ? 0.5f : 0);
            float heat = (j - 1) / SEG + 1 == pour.NewSeg ? pour.Heat : 0, alpha = pour.Level - (j - 1);
            canvas.Put(ox + TX, ZERO - j, Color.Lerp(Tone(tone + 0.45f), WHITE, heat), alpha);
            canvas.Put(ox + TX + 1, ZERO - j, Color.Lerp(Tone(tone - 0.35f), WHITE, heat), alpha);
        }
        // A bead of light on the tube's cap.
        canvas.Put(ox + TX, TOP - 6, Tone(2.5f * pour.Flash + 1.5f));
        canvas.Put(ox + TX + 1, TOP - 6, Tone(2.5f * pour.Flash + 1));

        static float Near(int j, float? wave, float reach) => wave is { } at ? Math.Max(0, 1 - Math.Abs(j - at) / reach) : 0;
    }

    void PaintBulb(Canvas canvas, int ox, float tone)
    {
        for (int y = BULB_Y - 2; y < BULB_Y + 2; y++)
            for (int x = TX - 1; x <= TX + 2; x++)
            {
                bool gleam = Vector2.Distance(new(x + 0.5f, y + 0.5f), new(TX + 0.2f, BULB_Y - 0.8f)) <= 1;
                float lighter = gleam ? 0.9f : OffBulb(x, y) > 1.5f ? -0.6f : 0;
                if (OffBulb(x, y) <= BULB_R) canvas.Put(ox + x, y, Tone(tone + lighter));
            }
    }

    /// <summary>Pixels from a pixel's middle to that of the first tube's bulb.</summary>
    static float OffBulb(int x, int y) => Vector2.Distance(new(x + 0.5f, y + 0.5f), new(TX + 1, BULB_Y));

    /// <summary>Paints the ring that spreads from the new day.</summary>
    /// <param name="spread">Share of the ring's life that has passed, 0 to 1.</param>
    void PaintRing(float spread)
    {
        float radius = 1 + 7 * Ease.Smooth(spread);
        var last = Vector2.Zero;
        for (int i = 0, points = (int)(7 * radius) + 8; i < points; i++)
        {
            var at = Target + Maths.Direction(MathF.Tau * i / points) * FLAT * radius;
            at = Maths.Floor(at);
            if (at != last) light.Put(at.X, at.Y, Tone(3.5f), 0.9f * (1 - spread));
            last = at;
        }
    }
}
