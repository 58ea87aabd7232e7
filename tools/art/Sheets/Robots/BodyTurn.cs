using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// One of the five pictures in which a robot turns round, from the right to the left. The third shows its very front; the last
/// two are mirrored pictures of a robot that looks to the right, so painters only paint it looking there or at the viewer. As a
/// robot holds its tool in the hand that is nearer to the viewer, the tool changes hands before its chest.
/// <code>
/// BodyTurn.Sheet("body_worker_hammer", "head_worker", neck: 15, (p, turn) =>
/// {
///     p.Aside(turn.Shift(BodyTurn.Back, 16), () => Toolbag(p));   // painted as at rest, it swings behind the chest
///     Chest(p, Ramp.Hazard);
///     p.Aside(turn.Shift(BodyTurn.Chest, 7), () => Emblem(p));    // slides over the chest
///     Arm(p, V(turn.X(BodyTurn.NearArm, 12), 9), hand, Ramp.Hazard);
/// })
/// </code>
/// The head is painted on top, with its hat, eyes and ears turned. It must be the highest thing in every picture: the game hangs
/// the picture up by its top.
/// </summary>
readonly record struct BodyTurn(int Step)
{
    /// <summary>Where things are on a trunk: degrees round it, from the middle of the chest to the farther arm and on.</summary>
    public const float Chest = 0, FarArm = 90, Back = 180, NearArm = -90;

    const int Steps = 5, Front = 2;

    /// <summary>Degrees by which a resting robot looks past the viewer, and by which it turns from picture to picture.</summary>
    const float Rest = 60, Each = 20;

    /// <summary>Pixels by which the eyes are ahead of the face, to the left: a robot looks first, then turns.</summary>
    static readonly int[] Leads = [1, 2, 1, -1, -1];

    /// <summary>Number of pictures between this one and the very front, which is 0.</summary>
    public int FromFront => Math.Abs(Step - Front);

    /// <summary>Whether the robot looks to the left by now, so that its picture is mirrored.</summary>
    bool Mirrored => Step > Front;

    /// <summary>A body's sheet with the turn of the body and its head.</summary>
    /// <param name="neck">Height at which the head sits on the body: its Mount in RobotParts.</param>
    /// <param name="half">Half the width of a frame.</param>
    public static Sheet Sheet(string body, string head, int neck, Action<Piece, BodyTurn> build, int half = 42) =>
        new(body + "_turn", 2 * half, neck + RobotHeads.High, Steps, foot: (half, 0), (c, step) =>
        {
            var turn = new BodyTurn(step);
            var (p, picture) = (new Piece(-half, 0, 2 * half, neck + RobotHeads.High), c.Layer());
            build(p, turn);
            p.Put(picture, relief: 0);
            picture.Outline();
            picture.Lay(RobotHeads.Outlined(head, new(Round: 1 - turn.FromFront / 3f, Lead: Leads[step])), V(0, neck));
            c.Lay(turn.Mirrored ? picture.Mirrored() : picture);
        }, outlined: false);

    /// <summary>Returns how far to the right of the trunk's middle something is.</summary>
    /// <param name="around">Degrees round the trunk: Chest, Back …</param>
    /// <param name="far">Pixels between it and the trunk's middle, seen from above.</param>
    /// <param name="late">Degrees by which it lags behind the trunk, as a heavy load does.</param>
    public float X(float around, float far, float late = 0) =>
        far * MathF.Sin((FromFront * Each + (Mirrored ? -late : late) + around) * MathF.PI / 180);

    /// <summary>Whether something is on the other side of the trunk, so that it is painted before it.</summary>
    public bool Behind(float around) => MathF.Cos((FromFront * Each + around) * MathF.PI / 180) < -.01f;

    /// <summary>Returns how far something has moved from where it is painted at rest.</summary>
    public Vector2 Shift(float around, float far, float late = 0) =>
        V(X(around, far, late) - far * MathF.Sin((Rest + around) * MathF.PI / 180), 0);
}
