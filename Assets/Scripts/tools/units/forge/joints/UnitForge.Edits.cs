namespace Tarnwel;

// What moves a joint. The page shows every change at once.
public sealed partial class UnitForge
{
    /// <summary>Numbers of a unit's joints. LIFT, its height above the ground, also stands for the chassis.</summary>
    const int BODY = 0, HEAD = 1, LIFT = 2, LAMP = 3, VISOR = 4, SPARK = 5;

    /// <summary>Hit points by which a click or a notch of the wheel changes them; with Shift it is 1.</summary>
    const float HP_STEP = 0.1f;

    UnitFit.Joint Joint(in UnitFit.Shape unit, int slot) => slot switch
    {
        BODY => unit.BodyJoint,
        HEAD => unit.HeadJoint,
        LIFT => unit.LiftJoint,
        LAMP => unit.LampJoint,
        VISOR => unit.VisorJoint,
        _ => SparkFrameOf(unit) is > 0 and var frame ? unit.SparkFrames[frame] : unit.SparkJoint,
    };

    /// <summary>The frame of work whose shift of the tool's tip is edited; 0 for the tip's own place.</summary>
    int SparkFrameOf(in UnitFit.Shape unit) =>
        mode == Mode.Work && workFrame >= 1 && workFrame < unit.SparkFrames?.Length ? workFrame : 0;

    UnitFit.Joint JointAt(int slot) => Joint(Kit.Make(), slot);

    /// <summary>
    /// Returns the joint whose y is the hit points of the part in a slot, or null. Creatures have a shield in the lamp's slot.
    /// </summary>
    static UnitFit.Joint HpOf(in UnitFit.Shape unit, int slot) => slot switch
    {
        BODY => unit.HpBody,
        HEAD => unit.HpHead,
        LIFT => unit.HpGear,
        LAMP => unit.LampJoint == null ? unit.HpShield : null,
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

    /// <summary>Sets a part down on the one below so that their drawn pixels touch.</summary>
    void ByInk(int slot)
    {
        var unit = Kit.Make();
        if (Joint(unit, slot) is not { } joint || Advice(unit, slot) is not { } height) return;
        joint.Set(new(joint.Value.X, height));
        Refresh();
    }

    /// <summary>
    /// The height at which the part's lowest pixel rests on the highest one of the part below; null without pixels.
    /// </summary>
    static float? Advice(in UnitFit.Shape unit, int slot)
    {
        if (unit.Whole) return null;
        bool body = slot == BODY;
        int top = Tex.Ink(UnitFit.Frame(body ? unit.Chassis : unit.Body)).Last;
        int foot = Tex.Ink(UnitFit.Frame(body ? unit.Body : unit.Head)).First;
        if (top < 0 || foot < 0) return null;
        return body ? top + 1 - foot : unit.BodyMount.Y + top + 1 - foot - unit.HeadBase.Y;
    }

    /// <summary>Resets all joints of the unit to the source's values.</summary>
    void DropUnit()
    {
        foreach (var joint in OwnJoints(Kit.Make())) joint.Reset();
        Refresh();
    }

    /// <summary>Undoes all edits of the unit since the program started.</summary>
    void UndoUnit()
    {
        foreach (var joint in OwnJoints(Kit.Make())) joint.Undo();
        Refresh();
    }

    /// <summary>All joints of a unit, except the timing that all robots share.</summary>
    static IEnumerable<UnitFit.Joint> OwnJoints(UnitFit.Shape unit) =>
        ShownJoints(unit).Append(unit.HpHead).Where(static joint => joint != null);

    /// <summary>Joints whose edits colour a unit's cell in the grid. The head's hit points are the same in all cells.</summary>
    static IEnumerable<UnitFit.Joint> ShownJoints(UnitFit.Shape unit) =>
    [
        unit.BodyJoint, unit.HeadJoint, unit.LiftJoint, unit.LampJoint, unit.VisorJoint, unit.SparkJoint,
        unit.BobJoint, unit.DustJoint, unit.DustXJoint, unit.HazeJoint, unit.HazeWJoint, unit.FlameAlphaJoint,
        .. unit.LookJoints ?? [], .. unit.TurnAxisJoints ?? [], .. unit.BodyTurnJoints ?? [], .. unit.SparkFrames ?? [],
        unit.HpBody, unit.HpGear, unit.HpShield,
    ];
}
