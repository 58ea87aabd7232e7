using static Tarnwel.Art.Form;
using static Tarnwel.Art.TitanArms;

namespace Tarnwel.Art;

/// <summary>
/// Paints the posed titan layer by layer. From the back: far arm, far leg, trunk with mortar and head, near leg, gun, near arm, fist.
/// </summary>
static class TitanPainter
{
    /// <summary>The far wrist when the hand is held out under the chin of the kneeling titan.</summary>
    static readonly Vector2 offeredWrist = V(60, 65);

    /// <summary>The far arm with its hand, which holds the gun or is held out under the chin.</summary>
    public static void FarArmAndHand(Canvas c, TitanPose pose)
    {
        // The arm is posed as a leg, whose hip, knee and ankle are its shoulder, elbow and wrist. A wrist out of its reach is
        // drawn in.
        var wrist = Vector2.Lerp(pose.OnGun(FarArm.Ankle), offeredWrist, pose.HandOffered);
        var shoulder = pose.OnTrunk(FarArm.Hip);
        float reach = (FarArm.Knee - FarArm.Hip).Length() + (FarArm.Ankle - FarArm.Knee).Length();
        var arm = FarArm.Reach(shoulder,
            new(shoulder + Vector2.Normalize(wrist - shoulder) * Math.Min(reach, (wrist - shoulder).Length())));
        FarUpperArm.PaintAt(c, arm.Hip, arm.Thigh, Finish.Far);
        FarForearm.PaintAt(c, arm.Knee, arm.Shin, Finish.Far);
        FarHand.PaintAt(c, arm.Ankle, pose.GunTurn * (1 - pose.HandOffered), pose.HandOffered > .5f ? Finish.Plain : Finish.Far);
    }

    public static void Trunk(Canvas c, TitanPose pose)
    {
        Banner(c, pose);
        TitanTrunk.Torso.PaintMoved(c, pose.Body, pose.Lean);
    }

    /// <param name="open">How far the head is open to let the pilot in, 0 to 1.</param>
    public static void Head(Canvas c, TitanPose pose, float open = 0, Finish finish = Finish.Plain)
    {
        TitanHead.Paint(c, pose.Head, open, finish);
        TitanHead.Scarf.PaintMoved(c, pose.Head - V(0, MathF.Round(3 * open)), shadow: 2);
    }

    /// <summary>The tubes slide out of their cradle in the direction in which they shoot.</summary>
    /// <param name="sunk">Pixels that they are short of being fully out.</param>
    /// <param name="lag">Pixels by which they are too high, as they trail the body's rise and fall.</param>
    public static void Mortar(Canvas c, TitanPose pose, float sunk, int lag = 0)
    {
        var at = pose.OnTrunk(TitanTrunk.Pelvis - TitanTrunk.Aim * sunk) + V(0, lag);
        // What lies below the tubes' feet isn't painted; x = -50 is in the middle of these.
        TitanTrunk.Tubes.PaintAt(c, at, pose.Lean, floor: (int)pose.OnTrunk(V(-50, TitanTrunk.TubeFoot)).Y);
        TitanTrunk.Cradle.PaintMoved(c, pose.Body, pose.Lean);
    }

    /// <summary>The gun, with the fingers of the far hand around it.</summary>
    public static void Cannon(Canvas c, TitanPose pose)
    {
        Gun.PaintMoved(c, pose.Gun, pose.GunTurn);
        if (pose.HandOffered == 0) FarFingers.PaintMoved(c, pose.Gun, pose.GunTurn, shadow: 0);
    }

    /// <summary>The near arm without its fist.</summary>
    public static void NearArm(Canvas c, TitanPose pose)
    {
        var shoulder = pose.OnTrunk(Shoulder);
        UpperArm.PaintAt(c, shoulder, WarLeg.AngleBetween(Elbow - Shoulder, Elbow + pose.Gun - shoulder));
        Forearm.PaintMoved(c, pose.Gun, pose.GunTurn);
        Pauldron.PaintAt(c, shoulder, shadow: 4);
    }

    /// <summary>The fist of the near arm.</summary>
    public static void Hand(Canvas c, TitanPose pose) => Fist.PaintMoved(c, pose.Gun, pose.GunTurn, shadow: 0);

    static void Banner(Canvas c, TitanPose pose)
    {
        if (pose.MastDrawnIn == 1) return;
        var (layer, foot) = (c.Layer(), Vector2.Round(pose.OnTrunk(TitanTrunk.MastFoot)));
        // First the flag gets shorter, from 34 pixels to none; then the mast sinks, from 41 pixels to 1.
        var top = foot + V(0, MathF.Round(41 - 40 * Timing.Progress(pose.MastDrawnIn, from: .4f, to: 1)));
        WarFittings.Flag(layer, top - V(0, 3), length: (int)(34 * (1 - Timing.Progress(pose.MastDrawnIn, 0, .5f))), high: 13,
            phase: pose.Wind);
        layer.Line(foot, top, Ramp.SteelLight, Tone.Base);
        layer.Outline();
        layer.Light(top + V(.5f, 1.5f), radius: 1.6f, Ramp.Energy, lightScale: .3f);
        c.Lay(layer);
    }
}
