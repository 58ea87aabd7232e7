namespace Tarnwel;

// Single pixels around the portal: lamps on its horns and spikes, wisps above the field, motes at its foot.
// CR are the portal's colours, from dark (0) to pale (8).
public partial class Outpost
{
    /// <summary>Pixels to each side of the portal's middle, and up and down, within which its details lie.</summary>
    const float SEEN_HALF = 100;

    /// <summary>Seconds that a struck horn and a firing spike are white.</summary>
    const float HORN_FLASH = 0.12f, TIP_FLASH = 0.15f;

    /// <summary>Seconds after the payment at which the spikes' lamps grow bright, and from which the motes are lively.</summary>
    const float T_TIPS = 3.5f, T_MOTES = 3.8f;

    /// <summary>
    /// Share by which a spike must be out for its lamp to show, and by which the field must be open for wisps to rise.
    /// </summary>
    const float TIP_OUT = 0.9f, WISPS_FROM = 0.97f;

    /// <summary>Pixels of the wisps: from column to column, their foot above the ground, their height and their sway.</summary>
    const float WISP_STEP = 8.13f, WISP_FOOT = 87, WISP_H = 22, WISP_SWAY = 1.6f;

    /// <summary>Number of wisps that rise one above the other in a column.</summary>
    const float WISPS = 2.2f;

    /// <summary>
    /// Length of a wisp and of its bright head, which is its lower end, as shares of the distance from one wisp to the next.
    /// </summary>
    const float WISP_LONG = 0.55f, WISP_HEAD = 0.15f;

    /// <summary>Pixels by which motes rise and sway.</summary>
    const float MOTE_H = 9, MOTE_SWAY = 1.2f;

    /// <summary>Shares of its way up (MOTE_H) at which a mote vanishes, and up to which it is bright.</summary>
    const float MOTE_END = 0.9f, MOTE_YOUNG = 0.4f;

    /// <summary>Brightness of the motes while the portal sleeps.</summary>
    const float MOTES_ASLEEP = 0.35f;

    /// <summary>Share of their cycle by which the wisps and motes of neighbouring columns differ.</summary>
    const float STAGGER = 0.37f;

    /// <summary>Draws all details. For t and clock see Draw.</summary>
    void DrawDetails(float t, float clock)
    {
        float turn = clock * 2 * Maths.PI / LOOP, open = Opened, uncollapsed = 1 - Maths.Clamp01(Collapse);
        if (Awake || Dozing)
        {
            for (int horn = 0; horn < HORN_PX.Length; horn++) DrawHornLamp(horn, t, turn);
            for (int k = 0; k < BOLTS; k++) DrawTipLamp(boltOrder[k], t, t - BoltTime(k));
        }
        if (Now == State.Waking)
            for (int k = 0; k < BOLTS; k++) DrawSpikeBolt(k, t - BoltTime(k));
        if (open > WISPS_FROM && uncollapsed > 0) DrawWisps(Maths.Share(WISPS_FROM, 1, open) * uncollapsed, clock, turn);

        float lively = Awake && t >= T_MOTES ? 1 : Dozing ? Fade : 0;
        float strength = Maths.Lerp(MOTES_ASLEEP, 1, lively) * (1 - Maths.Clamp01(open) * uncollapsed);
        if (strength <= 0.01f) return;
        // How often each mote has risen so far.
        float rounds = clock / LOOP * (lively > 0.5f ? 1.5f : 0.7f);
        DrawMotes(MOTE_GRATE, rounds, strength);
        DrawMotes(MOTE_FEET, rounds, strength);
    }

    void Dot(Vector2 at, Color color, float alpha, int order) =>
        P.Rect(Pos + at, Vector2.One, color.WithAlpha(alpha), Band + order, unlit: true);

    void DrawHornLamp(int horn, float t, float turn)
    {
        float since = Awake ? t - HornHit(horn) : HORN_FLASH;
        if (since < 0) return;
        bool flash = since < HORN_FLASH;
        int pulse = (int)((Maths.Sin(3 * turn + horn) * 0.5f + 0.5f) * 1.9f);
        Dot(HORN_PX[horn], flash ? HOT : CR[8], Fade, O_FX);
        Dot(HORN_PX[horn] - Vector2.UnitY, flash ? CR[8] : CR[6 + pulse], Fade, O_FX);
    }

    void DrawTipLamp(int spike, float t, float sinceBolt)
    {
        int pair = spike % PAIRS;
        if (SpikeExt(pair, t) < TIP_OUT) return;
        var color = Awake && sinceBolt is >= 0 and < TIP_FLASH ? HOT : Awake && t <= T_TIPS ? CR[2] : CR[6];
        Dot((spike < PAIRS ? SPIKE_PX_L : SPIKE_PX)[pair], color, Fade, O_FX);
    }

    void DrawWisps(float strength, float clock, float turn)
    {
        for (int column = 0; column < 3; column++)
            for (float y = 0; y < WISP_H; y += 0.5f)
            {
                float up = y / WISP_H, along = Maths.Repeat(STAGGER * column + WISPS * up - 2 * clock / LOOP, 1);
                if (along > WISP_LONG) continue;
                float x = (column - 1) * WISP_STEP + WISP_SWAY * Maths.Sin(2 * column + turn + 7 * up) - 0.5f;
                float alpha = strength * (1 - 0.7f * up) * 0.75f * (1 - along / WISP_LONG);
                Dot(new(x, WISP_FOOT + y), along < WISP_HEAD ? CR[7] : CR[6], alpha, O_ARC);
            }
    }

    void DrawMotes(float[] columns, float rounds, float strength)
    {
        for (int i = 0; i < columns.Length; i++)
            for (float lead = 0; lead < 1; lead += 0.5f)
            {
                float up = Maths.Repeat(STAGGER * i + lead + rounds, 1);
                if (up > MOTE_END) continue;
                var at = new Vector2(columns[i] + MOTE_SWAY * Maths.Sin(7 * up + i), MOTE_H * up);
                Dot(at, up < MOTE_YOUNG ? CR[7] : CR[5], (1 - up) * strength, O_MOTES);
            }
    }
}
