namespace Tarnwel;

// What is seen around the tubes: their glow, the steam of the ram on which a new tube slides in, and the motes that swirl into a
// new day. Bare coordinates are columns and rows of the thermometer's picture.
public sealed partial class DayBoardThermo
{
    /// <summary>Number of motes, and pixels of the trail behind each.</summary>
    const int MOTES = 16, TRAIL = 4;

    /// <summary>
    /// Seconds into a rise at which the motes begin to swirl, and seconds of a mote's whole way. MERGE cuts most ways short.
    /// </summary>
    const float SWIRL_FROM = 0.3f, SWIRL_TIME = 1.5f;

    /// <summary>Seconds into a slide between which white puffs join the ram's thin steam.</summary>
    const float PUFF_FROM = 1.05f, PUFF_TO = 1.45f;

    /// <summary>Squeezes circles, which are drawn a little wider than high.</summary>
    static readonly Vector2 FLAT = new(1, 0.8f);
    static readonly Color STEAM = new Color32(200, 206, 220);

    /// <summary>
    /// A mote: its first angle in radians and distance in pixels, a factor for its turns, the seconds that it waits, and whether
    /// it is pink.
    /// </summary>
    readonly record struct Mote(float Angle, float Distance, float Spin, float Delay, bool Pink);

    readonly Mote[] motes = new Mote[MOTES];

    void ScatterMotes()
    {
        for (int i = 0; i < MOTES; i++)
            motes[i] = new(Vary(0, MathF.Tau), Vary(11, 20), Vary(1, 1.5f), Vary(0, 0.45f), i % 2 == 1);
    }

    /// <param name="days">Number of days in all tubes together.</param>
    /// <param name="still">Number of tubes that stand still.</param>
    /// <param name="slideX">Pixels by which the tube that slides in stands right of the first one's place.</param>
    /// <param name="t">The clock, in seconds.</param>
    void DrawEffects(int days, int still, float slideX, float t)
    {
        if (phase == Phase.Slide) DrawSteam(slideX);
        if (phase == Phase.Rise && pt < MERGE)
            foreach (var mote in motes) DrawMote(mote);
        if (phase == Phase.Rise && pt is >= MERGE and < MERGE + RING) DrawMerge(pt - MERGE);
        for (int unit = 0; unit < still; unit++) DrawGlows(TX + 1 + STEP * unit, Fill(days, unit), PourOf(unit, days, t).Flash);
    }

    void DrawSteam(float slideX)
    {
        if (pt < SLIDE)
            for (int i = 0; i < 3; i++)
                Dot(new(slideX + 121 - 2 * i + 0.5f * Maths.Sin(9 * pt + i), 104 - (1.3f * i + 8 * pt) % 5), STEAM, 0.35f);
        if (pt is <= PUFF_FROM or >= PUFF_TO) return;
        Dot(new(slideX + 128, 103), WHITE, 0.8f);
        Dot(new(slideX + 132, 102), WHITE, 0.8f);
        Dot(new(slideX + 134, 103), WHITE, 0.8f);
    }

    void DrawMote(in Mote mote)
    {
        float head = (pt - SWIRL_FROM - mote.Delay) / SWIRL_TIME;
        if (head is <= 0 or >= 1) return;
        var ramp = mote.Pink ? FUX : RED;
        for (int i = 0; i < TRAIL; i++)
        {
            float way = Maths.Clamp01(head - 0.035f * i);
            float angle = mote.Angle + MathF.Tau * 1.3f * mote.Spin * way, radius = mote.Distance * (1 - Ease.Smooth(way));
            var at = Target + Maths.Direction(angle) * FLAT * radius;
            Dot(at, i == 0 && way > 0.7f ? WHITE : ramp[TRAIL - 1 - i], 1 - i / (float)TRAIL);
            if (i == 0) Soft(at + new Vector2(0.5f, -0.5f), 3, ramp[2], 0.2f);
        }
    }

    /// <summary>Draws the flash and the four sparks as the motes merge into the new day.</summary>
    void DrawMerge(float since)
    {
        float left = 1 - since / RING;
        Soft(Target, 8 + 6 * since, WHITE, 0.4f * left);
        for (int i = 0; i < 4; i++) Dot(Target + new Vector2(i % 2 * 2 - 1, i / 2 * 2 - 1) * FLAT * (2 + 9 * since), WHITE, left);
    }

    /// <param name="x">Column of the tube's middle.</param>
    /// <param name="days">Number of days that this tube shows.</param>
    /// <param name="flash">How strongly a shimmer brightens the tube, 0 to 1.</param>
    void DrawGlows(float x, int days, float flash)
    {
        var color = Tone(2.6f);
        for (int y = ZERO + 4 - SEG * days; days > 0 && y < ZERO + 1; y += 2 * SEG)
            Soft(new(x, y), 4 + 3 * flash, color, 0.08f + 0.05f * brightness + 0.18f * flash);
        Soft(new(x, BULB_Y), 5 + 4 * flash, color, 0.14f + 0.06f * brightness + 0.25f * flash);
        if (flash > 0.05f) Soft(new(x, TOP - 6), 4 + 3 * flash, color, 0.35f * flash);
    }

    Vector2 InWorld(Vector2 at) => board.Pos + new Vector2(at.X - CX, GROUND - at.Y);

    void Dot(Vector2 at, Color color, float alpha) =>
        Painter.I.Rect(InWorld(at), Vector2.One, color.WithAlpha(alpha), band + 11, unlit: true);

    void Soft(Vector2 at, float radius, Color color, float alpha) =>
        Painter.I.PixelSoft(InWorld(at), radius, color.WithAlpha(Maths.Clamp01(alpha)), band + 10, unlit: true);
}
