namespace Tarnwel;

// What moves a joint. The page shows every change at once.
public sealed partial class UnitForge
{
    /// <summary>Numbers of a unit's joints.</summary>
    const int BODY = 0, HEAD = 1, LIFT = 2, LAMP = 3, VISOR = 4, SPARK = 5;

    const float HP_STEP = 0.1f;

    UnitFit.Joint Joint(in UnitFit.Shape s, int slot) => slot switch
    {
        BODY => s.BodyJoint,
        HEAD => s.HeadJoint,
        LIFT => s.LiftJoint,
        LAMP => s.LampJoint,
        VISOR => s.VisorJoint,
        _ => SparkFrameOf(s) is > 0 and var frame ? s.SparkFrames[frame] : s.SparkJoint,
    };

    /// <summary>The frame of work whose tool point is edited; 0 for the point itself.</summary>
    int SparkFrameOf(in UnitFit.Shape s) =>
        mode == Mode.Work && workFrame >= 1 && workFrame < s.SparkFrames?.Length ? workFrame : 0;

    UnitFit.Joint JointAt(int slot) => Joint(Kit.Make(), slot);

    /// <summary>The hit points that stand in a slot. A shield's take the lamp's place.</summary>
    static UnitFit.Joint HpOf(in UnitFit.Shape s, int slot) => slot switch
    {
        BODY => s.HpBody,
        HEAD => s.HpHead,
        LIFT => s.HpGear,
        LAMP => s.LampJoint == null ? s.HpShield : null,
        _ => null,
    };

    void Nudge(int slot, int dx, int dy)
    {
        JointAt(slot)?.Nudge(dx, dy);
        Refresh();
    }

    void ResetJoint(int slot)
    {
        if (JointAt(slot) is not { } joint) return;
        joint.Reset();
        Refresh();
    }

    void StepHp(int slot, int dir)
    {
        if (HpOf(Kit.Make(), slot) is not { } joint) return;
        joint.Set(new(joint.Value.X, Math.Max(0, joint.Value.Y + dir * (GameInput.ShiftHeld ? 1 : HP_STEP))));
        Refresh();
    }

    void ResetHp(int slot)
    {
        if (HpOf(Kit.Make(), slot) is not { } joint) return;
        joint.Reset();
        Refresh();
    }

    /// <summary>Puts a part flush on the one below, by what is drawn of them.</summary>
    void ByInk(int slot)
    {
        var s = Kit.Make();
        if (Joint(s, slot) is not { } joint || Advice(s, slot) is not { } height) return;
        joint.Set(new(joint.Value.X, height));
        Refresh();
    }

    /// <summary>
    /// The height at which the part's lowest pixel rests on the highest one of the part below; null without pixels.
    /// </summary>
    static float? Advice(in UnitFit.Shape s, int slot)
    {
        if (s.Whole) return null;
        bool body = slot == BODY;
        int top = Tex.Ink(UnitFit.Frame(body ? s.Chassis : s.Body)).Last;
        int foot = Tex.Ink(UnitFit.Frame(body ? s.Body : s.Head)).First;
        if (top < 0 || foot < 0) return null;
        return body ? top + 1 - foot : s.BodyMount.Y + top + 1 - foot - s.HeadBase.Y;
    }

    void DropUnit()
    {
        foreach (var joint in OwnJoints(Kit.Make())) joint.Reset();
        Refresh();
    }

    void UndoUnit()
    {
        foreach (var joint in OwnJoints(Kit.Make())) joint.Undo();
        Refresh();
    }

    /// <summary>All joints of a unit, except the timing that all robots share.</summary>
    static IEnumerable<UnitFit.Joint> OwnJoints(UnitFit.Shape s) =>
        ShownJoints(s).Append(s.HpHead).Where(static joint => joint != null);

    static IEnumerable<UnitFit.Joint> ShownJoints(UnitFit.Shape s) =>
    [
        s.BodyJoint, s.HeadJoint, s.LiftJoint, s.LampJoint, s.VisorJoint, s.SparkJoint,
        s.BobJoint, s.DustJoint, s.DustXJoint, s.HazeJoint, s.HazeWJoint, s.FlameAlphaJoint,
        .. s.LookJoints ?? [], .. s.TurnAxisJoints ?? [], .. s.BodyTurnJoints ?? [], .. s.SparkFrames ?? [],
        s.HpBody, s.HpGear, s.HpShield,
    ];
}
