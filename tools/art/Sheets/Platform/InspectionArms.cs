using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The mast's three arms, each painted about its shoulder. Their claws follow the rocket just as the game moves it: lifted,
/// rattled, swung half a turn round the mast, and shoved away.
/// </summary>
static class InspectionArms
{
    /// <summary>Length of each of an arm's two bones, and from its wrist to its palm.</summary>
    const float Bone = 36, Palm = 11;

    /// <summary>Where each claw meets the standing rocket: how far from the mast, and how high over its shoulder.</summary>
    static readonly Vector2[] Grips = [V(49, 8), V(75, 4), V(74, -2)];

    /// <param name="Claw">Where its palm is: how far from the mast, and how high over its shoulder.</param>
    /// <param name="Shut">How far the claw is closed, from 0 to 1.</param>
    /// <param name="Swing">How far the arm points to the right: −1 at the pad, 0 at the viewer, 1 away from the platform.</param>
    readonly record struct Pose(Vector2 Claw, float Shut = 1, float Swing = -1);

    public static readonly Sheet[] Sheets = [.. Grips.SelectMany(Moves)];

    static Sheet[] Moves(Vector2 grip, int arm) =>
    [
        // The claw reaches the rocket in frame 12, and is shut in frame 15.
        Make(arm, "grab", frames: 16, left: 92, right: 18, i =>
            new(Vector2.Lerp(V(27, -1), grip, Noise.Ease(Math.Min(1, i / 12f))), Math.Clamp((i - 9) / 6f, 0, 1))),
        Make(arm, "lift", frames: 16, left: 92, right: 18, i => new(grip + V(0, PadStation.SHAKE_LIFT * i / 15))),
        Make(arm, "shake", frames: 13, left: 92, right: 18, i => new(grip + V((i - 6) / 2f, PadStation.SHAKE_LIFT))),
        Make(arm, "yaw", frames: 24, left: 92, right: 18, i => Swung(grip, i)),
        Make(arm, "yaw2", frames: 24, left: 18, right: 92, i => Swung(grip, 24 + i)),
        // The claw lets go after frame 9, as the game does (PadStation.RELEASE).
        Make(arm, "push", frames: 16, left: 18, right: 138, i =>
            new(grip + V(Ahead(i), PadStation.LIFT), Math.Clamp((12 - i) / 3f, 0, 1), Swing: 1)),
    ];

    /// <summary>The half turn round the mast, whose 48 frames are shared out between two sheets.</summary>
    static Pose Swung(Vector2 grip, int frame)
    {
        float k = frame / 47f;
        return new(grip + V(0, PadStation.LIFT * Noise.Ease(Math.Min(1, k * 5))), Swing: -MathF.Cos(MathF.PI * Noise.Ease(k)));
    }

    /// <summary>
    /// Pixels by which the claw is ahead while it shoves the rocket away: it draws back until frame 5, and shoots forward until
    /// frame 9. The game moves the rocket by the same curve (PadStation.PushDu).
    /// </summary>
    static float Ahead(int frame) => frame < 6
        ? PadStation.PULL * Noise.Ease(frame / 5f)
        : PadStation.PULL + (PadStation.SHOVE - PadStation.PULL) * (1 - MathF.Pow(Math.Max(0, 1 - (frame - 5) / 4f), 3));

    static Sheet Make(int arm, string move, int frames, int left, int right, Func<int, Pose> pose) =>
        new($"orbital_arm{arm}_{move}", left + right, 72, frames, foot: (left, 22), (c, frame) =>
        {
            var p = new Piece(-left, -22, left + right, 72, seed: 1);
            Arm(p, pose(frame));
            p.Put(c);
        });

    /// <summary>Paints an arm. Beyond the reach of its two bones the forearm draws out a rod.</summary>
    static void Arm(Piece p, Pose pose)
    {
        Vector2 Seen(Vector2 at) => V(at.X * pose.Swing, at.Y);
        var reach = pose.Claw - V(Palm, 0);
        var along = Vector2.Normalize(reach);
        float half = Math.Min(reach.Length() / 2, Bone - 3);
        var bend = along * half + V(-along.Y, along.X) * MathF.Sqrt(Bone * Bone - half * half);
        var (elbow, wrist, cuff) = (Seen(bend), Seen(reach), Seen(bend + Vector2.Normalize(reach - bend) * (Bone - 4)));

        p.Piston(Seen(V(8, -10)), Seen(bend * .8f + V(2, -3)), barrel: 14, radius: 2, BlueSteel);
        p.AddSmooth(Capsule(elbow, wrist, 2.2f), Ramp.SteelLight.Brighter(1));
        p.Add(Capsule(elbow, cuff, 4.5f, 3.6f), Ramp.Hazard.Brighter(.5f), relief: 2);
        p.Add(Capsule(default, elbow, 6.5f, 5), Ramp.Hazard.Brighter(.5f), relief: 3);
        p.HazardStripes(Rod(Vector2.Lerp(elbow, cuff, .6f), Vector2.Lerp(elbow, cuff, .95f), 3.4f), every: 6);
        p.Mark(Capsule(elbow * .35f, elbow * .72f, 1.6f), BlueSteel.Darker(.5f));
        foreach (int side in (int[])[-1, 1]) Finger(p, wrist, side, pose);
        p.PivotPin(default, 7);
        p.PivotPin(elbow, 4.5f);
        p.PivotPin(wrist, 4);
    }

    static void Finger(Piece p, Vector2 wrist, int side, Pose pose)
    {
        Vector2[] outline = [V(0, 0), V(3, 10), V(11, 12), V(20, 7), V(19, 4), V(11, 7), V(7, 5), V(6, 0)];
        var open = Matrix3x2.CreateRotation(.6f * (1 - pose.Shut));
        var seen = V(MathF.CopySign(Math.Max(MathF.Abs(pose.Swing), .3f), pose.Swing), side);
        p.Add(Slab([.. outline.Select(at => wrist + Vector2.Transform(at, open) * seen)]), BlueSteel.Brighter(1), relief: 2);
    }
}
