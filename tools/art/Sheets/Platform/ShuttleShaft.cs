using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>The parts of the platform's shuttle shaft, and the ring that fills while a player holds the key to confirm a biome.</summary>
static class ShuttleShaft
{
    const int GateFrames = 12, PrintFrames = 40, RingSteps = 48;

    /// <summary>The gate: two flaps that swing down. The first frame is shut.</summary>
    public static readonly Sheet Gate = new("shuttle_gate", 76, 44, GateFrames, foot: (38, 38), (c, frame) =>
    {
        var p = new Piece(-38, -38, 76, 44);
        foreach (int side in (int[])[-1, 1])
        {
            var hinge = V(side * 30, -2);
            float turn = side * MathF.PI / 2 * Noise.Ease(frame / (GateFrames - 1f));
            p.HazardStripes(p.Add(SeedPod.Sided(side, 0, -4, 0, 0, 30, 0, 30, -6, 8, -6).Turned(hinge, turn), BlueSteel));
            p.PivotPin(hinge, 3.5f);
        }
        p.Put(c);
    });

    /// <summary>The piece of deck over the shaft, in front of the pod.</summary>
    public static readonly Sheet Bridge = new("shuttle_bridge", 79, 8, frames: 1, foot: (39, 0), (c, _) =>
    {
        var p = new Piece(-39, 0, 79, 8);
        p.Add(Chamfer(-39, 0, 78, 8, cut: 0, cutBelow: 3), BlueSteel.Brighter(1), relief: 0);
        p.HazardStripes(Box(-33, 2, 66, 4));
        foreach (int x in (int[])[-36, 35]) p.Dot(x, 4, Ramp.Amber, Tone.High);
        p.Put(c);
    }, outlined: false, midPixel: true);

    /// <summary>The pod while a printer makes it, from nothing to the whole pod.</summary>
    public static readonly Sheet Print = new("shuttle_pod_print", 60, 70, PrintFrames, foot: (30, 0), (c, frame) =>
    {
        float t = frame / (PrintFrames - 1f);
        Printing.Paint(c, SeedPod.Pod, t, tall: 64);
        Printing.Paint(c, SeedPod.Door, t, tall: 64, beam: false);
    }, outlined: false);

    /// <summary>The hologram's left projector: a lamp on an arm from the shaft, aimed down and inward. Dark, and lit.</summary>
    public static readonly Sheet Projector = new("platform_projector", 59, 26, frames: 2, foot: (29, 5), (c, frame) =>
    {
        var p = new Piece(-29, -5, 59, 26);
        var joint = V(-3, 7);
        // Radians by which the lamp is turned counter-clockwise.
        const float aim = -0.75f;
        p.Add(Poly(12, 14, 15, 14, 27, 7, 27, 4), BlueSteel);
        p.Add(Box(-5, 6, 4, 10), BlueSteel);
        p.Add(Box(-6, 13, 34, 4), BlueSteel.Brighter(1), relief: 0);
        p.Dot(-3, 15, Ramp.Amber, Tone.High);
        p.Add(Box(-7, 3.5f, 10, 7).Turned(joint, aim), Enamel.Brighter(2));
        p.Add(Box(2, 2.5f, 2.5f, 9).Turned(joint, aim), BlueSteel);
        foreach (var (x, y) in Piece.Cells(Box(4.2f, 4, 2, 6).Turned(joint, aim)))
            p.Dot(x, y, Ramp.Energy, frame == 1 ? Tone.High : Tone.Shadow);
        p.PivotPin(joint, 2);
        p.Put(c);
    }, midPixel: true);

    /// <summary>
    /// A ring that fills clockwise around an arrow that points down, from the first frame, empty, to the last but one, full. The
    /// last frame is a dark ring without the arrow, which the game doesn't show at present.
    /// </summary>
    public static readonly Sheet LaunchRing = new("platform_ring", 21, 21, RingSteps + 2, foot: (10, 0), (c, frame) =>
    {
        var middle = V(.5f, 10.5f);
        foreach (var (x, y) in Piece.Cells(Ring(middle, 10.4f, 7.6f)))
        {
            float round = (MathF.Atan2(x + .5f - middle.X, y + .5f - middle.Y) / MathF.Tau + 1) % 1;
            c.Dot(x, y, Ramp.Energy, frame <= RingSteps && round * RingSteps < frame ? Tone.High : Tone.Shadow);
        }
        if (frame > RingSteps) return;
        c.ToneRows(V(-3, 6), Ramp.Energy, "..444..", "..444..", "..444..", "..444..", "4444444", ".44444.", "..444..", "...4...");
    }, outlined: false, midPixel: true);
}
