using static Tarnwel.Art.Form;
using static Tarnwel.Art.Timing;

namespace Tarnwel.Art;

/// <summary>
/// The titan lets its pilot in or out: it kneels, opens its head, holds out its far hand and lets a ladder down from it. In
/// the cabin the pilot is drawn between the two layers, so the back one holds only the cabin's inside.
/// </summary>
static class TitanBoarding
{
    /// <summary>Frames from the upright titan to the lowered ladder, and the one in which it has knelt down.</summary>
    public const int Frames = 268, Knelt = 119;

    /// <summary>Frames that one sheet holds.</summary>
    const int Part = 30;

    /// <summary>
    /// Frames in which the far foot comes down, the near one is lifted, it comes down, the head is open, and the hand is out.
    /// </summary>
    const int FarDown = 30, NearUp = 35, NearDown = 84, Opened = 167, HandOut = 205;

    /// <summary>Pixels by which the head moves as the titan kneels, and its eye in the game (BoardingData.EyeX, EyeY).</summary>
    static readonly Vector2 bow = V(15, -50);

    /// <summary>Ends of the lowered ladder, from the titan's feet. The pilot climbs along it (see BoardingScript).</summary>
    static readonly Vector2 ladderTop = V(70, 72), ladderFoot = V(80.6f, 0);

    public static readonly Sheet[] Parts = [.. Enumerable.Range(0, (Frames + Part - 1) / Part).SelectMany(Of)];

    /// <summary>
    /// The eye, lit and dark. The lit one is the same picture many times: one for each frame in which the titan kneels down.
    /// </summary>
    public static readonly Sheet
        Eye = WarSheet.Of("titan_eye", Knelt + 1, (Left: 38, Low: 135, Right: 49, Top: 146), pivot: (43, 136),
            (c, _) => Lens(c, lit: true), midPixel: true),
        EyeOff = WarSheet.Of("titan_eye_off", frames: 1, (Left: 38, Low: 135, Right: 49, Top: 146), pivot: (43, 136),
            (c, _) => Lens(c, lit: false), midPixel: true);

    public static TitanPose Pose(int f)
    {
        var stands = TitanPose.Standing;
        float down = Eased(f, from: 0, to: Knelt);
        return stands with
        {
            Body = Vector2.Round(V(5, -38) * down), Head = Vector2.Round(bow * down), Lean = -.25f * down,
            Gun = Vector2.Round(V(10, -41) * down), GunTurn = -.37f * Eased(f, 20, Knelt), Wind = f / 24f,
            FarFoot = stands.FarFoot.StepTo(stands.FarFoot.Moved(12), Progress(f, 0, FarDown), lift: 7),
            NearFoot = stands.NearFoot.StepTo(new(V(-52, 16), Heel: 1.05f), Progress(f, NearUp, NearDown), lift: 7),
            HandOffered = Eased(f, Opened, HandOut),
        };
    }

    static IEnumerable<Sheet> Of(int part)
    {
        int first = part * Part, frames = Math.Min(Part, Frames - first);
        int top = (int)Pose(first).OnTrunk(TitanTrunk.MastFoot).Y + 48;   // the mast with its light
        yield return WarSheet.Of($"titan_board{part}_back", frames, (Left: 32, Low: 68, Right: 72, Top: 110),
            pivot: (0, 0), (c, f) =>
        {
            if (first + f > Knelt) TitanHead.Inside(c, bow);
        });
        yield return WarSheet.Of($"titan_board{part}_front", frames, (-81, 0, 130, top), pivot: (0, 0),
            (c, f) => Front(c, first + f));
    }

    static void Front(Canvas c, int f)
    {
        var pose = Pose(f);
        if (pose.HandOffered == 0) TitanPainter.FarArmAndHand(c, pose);
        TitanLegs.Paint(c, pose.FarLeg, Finish.Far);
        if (pose.HandOffered > 0) TitanPainter.FarArmAndHand(c, pose);
        TitanPainter.Trunk(c, pose);
        TitanPainter.Mortar(c, pose, TitanSheets.Stowed);
        TitanPainter.Head(c, pose, Eased(f, Knelt, Opened), Finish.Unlit);
        TitanLegs.Paint(c, pose.NearLeg, Finish.Plain);
        TitanPainter.Cannon(c, pose);
        TitanPainter.NearArm(c, pose);
        TitanPainter.Hand(c, pose);
        Ladder(c, share: Eased(f, HandOut, Frames - 1));
    }

    static void Ladder(Canvas c, float share)
    {
        const float half = 5, rung = 4.25f;
        if (share == 0) return;
        var (layer, end) = (c.Layer(), Vector2.Lerp(ladderTop, ladderFoot, share));
        var along = (ladderTop - ladderFoot) / (ladderTop.Y - ladderFoot.Y);
        for (var at = end + along * rung; at.Y < ladderTop.Y; at += along * rung)
            layer.Line(at - V(half, 0), at + V(half, 0), Ramp.SteelLight, Tone.High);
        foreach (float side in (float[])[-half, half])
            layer.Line(ladderTop + V(side, 0), end + V(side, 0), Ramp.Hazard, Tone.Lit);
        layer.Outline();
        c.Lay(layer);
    }

    /// <summary>Paints as much of the lens as shows under the brow.</summary>
    static void Lens(Canvas c, bool lit)
    {
        TitanHead.Paint(c, default);
        c.Repaint((_, _, ramp) => ramp.Kind != Kind.Lamp ? null : lit ? ramp : WalkerRamps.Unlit);
        if (!lit) c.Lamps.Clear();
    }
}
