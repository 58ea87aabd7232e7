using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.PortalFrame;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What moves on the portal: its spikes, its lamps, the arc between its horns, and the place of its field.</summary>
static class PortalLights
{
    const int SpikeFrames = 8, LoopFrames = 16, OnFrames = 8, ArcFrames = 32;

    /// <summary>
    /// Tips of the right horn's spikes, where the game has lamps (Outpost.SPIKE_TIP and SPIKE_PX), and the spikes' lengths from
    /// their sockets.
    /// </summary>
    static readonly (Vector2 Tip, float Long)[] RightSpikes =
        [(V(73, 43.5f), 8), (V(71, 69.5f), 12), (V(61, 95.5f), 16), (V(46, 111.5f), 15)];

    public static readonly Sheet[] Spikes = [.. RightSpikes.Select((spike, pair) =>
        new Sheet("portal_spikes_p" + pair, Wide, High, SpikeFrames, Pivot, (c, f) =>
        {
            var p = new Piece(-Wide / 2, 0, Wide, High);
            foreach (int side in (int[])[-1, 1]) Spike(p, spike.Tip * V(side, 1), spike.Long, f / (SpikeFrames - 1f));
            p.Put(c);
        }))];

    /// <summary>Pulses climb the horns.</summary>
    public static readonly Sheet Lit = new("portal_lit", Wide, High, LoopFrames, Pivot, (c, f) =>
        Lamps(c, (x, y) => 2.4f + 1.7f * MathF.Sin((y + Math.Min(Math.Abs(x), 50)) / 11f - f * MathF.Tau / LoopFrames)),
            outlined: false);

    /// <summary>The lamps come on from the grate upwards, each with a flash.</summary>
    public static readonly Sheet LitOn = new("portal_lit_on", Wide, High, OnFrames, Pivot, (c, f) =>
        Lamps(c, (_, y) =>
        {
            const int RowsPerFrame = 13;
            int rowsLitSince = (f + 1) * RowsPerFrame - y;
            return rowsLitSince < 0 ? 0 : rowsLitSince < RowsPerFrame ? 5 : 2.5f;
        }), outlined: false);

    public static readonly Sheet Arc = new("portal_arc", 44, 20, ArcFrames, foot: (22, -108), (c, f) =>
    {
        const int Knots = 7;
        Vector2[] way = [.. Enumerable.Range(0, Knots + 1).Select(Knot)];
        foreach (var (lift, tone) in ((int, int)[])[(-1, Tone.Shadow), (1, Tone.Base), (0, f % 3 == 0 ? Tone.Edge : Tone.High)])
            foreach (var (a, b) in way.Zip(way[1..])) c.Line(a + V(0, lift), b + V(0, lift), PortalRamps.Shine, tone);

        Vector2 Knot(int i)
        {
            float jag = (i % 2 == f % 2 ? 4.5f : -4) * Noise.Hash(i, f, seed: 3);
            return V(-16.5f + 33.5f * i / Knots, 116 + MathF.Sin(MathF.PI * i / Knots) * (2 + jag));
        }
    }, outlined: false);

    /// <summary>Shape of the portal's field. Its colours don't count: the game's shader paints the field within it.</summary>
    public static readonly Sheet Field = new("portal_field_data", 128, 104, frames: 1, foot: (64, 0), (c, _) =>
        c.Paint(Ball(V(0, 29), 62, 73), PortalRamps.Rift, Relief.None), outlined: false);

    static void Spike(Piece p, Vector2 tip, float length, float extended)
    {
        // All spikes point away from one place between the horns.
        var along = Vector2.Normalize(tip - V(0, 34));
        Vector2 socket = tip - along * length, point = socket + along * float.Lerp(3, length, extended);
        p.Mark(Capsule(socket + along, point, 1.2f + 1.5f * extended, .6f), Ramp.SteelLight.Brighter(1.5f));
        p.AddSmooth(Rod(socket - along * 2.5f, socket + along * 1.5f, 3.4f), BlueSteel.Brighter(1));
    }

    /// <summary>Paints the dead glass of the sleeping portal as lit, in the tone for each pixel; 0 leaves it dark.</summary>
    static void Lamps(Canvas c, Func<int, int, float> tone)
    {
        for (int y = 0; y < High; y++)
            for (int x = -Pivot.X; x < Pivot.X; x++)
                if (Asleep[0].Cell(x + Pivot.X, y, out _) is { } ramp
                    && (ramp == PortalRamps.Unlit || ramp == PortalRamps.Unlit.HalfDarker) && tone(x, y) > 0)
                    c.Dot(x, y, PortalRamps.Shine, Math.Max(1, (int)MathF.Round(tone(x, y))));
    }
}
