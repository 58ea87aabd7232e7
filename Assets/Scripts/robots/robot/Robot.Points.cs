namespace Tarnwel;

// Places on a robot's body, in the world. There are two sets of drawings: see RobotLook.
public partial class Robot
{
    /// <summary>
    /// Place of the torch's tip in each pose of the body (Rig.Phase): pixels ahead of the body's joint, and above it.
    /// </summary>
    static readonly Vector2[] TORCH_TIP = [new(19, 5), new(25, 8), new(22, 11), new(19, 8), new(22, 5)];

    /// <summary>
    /// Places of a builder's hammer and of a gardener's spout in the old drawings: pixels ahead of the body's joint, and above it.
    /// </summary>
    static readonly Vector2 HAMMER_HEAD = new(23.5f, 8.5f), SPOUT = new(29, 6);

    /// <summary>Where a builder's or a repairman's beam begins.</summary>
    Vector2 VisorPoint => HeadPoint(visorAt);

    /// <summary>Whether the body has a new drawing, for which the fit book knows the tool's tip.</summary>
    bool BodyRedrawn => RobotLook.Sheet(body.Sheet) != body.Sheet;

    /// <summary>Returns a place on the head, which is given in pixels from the head's joint, for a robot that faces right.</summary>
    Vector2 HeadPoint(Vector2 at) =>
        Pos + new Vector2(rig.Raise.X + (at.X + headJoint.X) * facing, at.Y + headJoint.Y + rig.Raise.Y + rig.Bobbed);

    /// <summary>Returns a place on the body, as the old drawings count: from the body's joint.</summary>
    Vector2 BodyPoint(Vector2 at) =>
        Pos + new Vector2((at.X + bodyJoint.X) * facing, at.Y + bodyJoint.Y + rig.Bobbed) + rig.Raise;

    /// <summary>Returns the place of the tool's tip in the picture of the work that the robot shows now.</summary>
    Vector2 ToolPoint()
    {
        int frame = rig.WorkFrame;
        var at = sparkAt + bodyJoint;
        if (frame > 0 && frame < sparkShift?.Length) at += sparkShift[frame];
        return Pos + new Vector2(rig.Raise.X + at.X * facing, at.Y + rig.Raise.Y + rig.Bobbed);
    }

    Vector2 TorchTip => BodyRedrawn ? ToolPoint() : BodyPoint(TORCH_TIP[Math.Clamp(rig.Phase, 0, TORCH_TIP.Length - 1)]);
}
