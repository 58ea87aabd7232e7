namespace Tarnwel;

// Which unit stands on the stage. Another entry of the list undoes the edits that weren't saved, another part doesn't.
public sealed partial class UnitForge
{
    // What the stage was last set up for: the kind of unit (−1 for none yet), its sheets, and whether robots had their new look.
    int framedKit = -1;
    string framedBody, framedChassis;
    bool framedNew;

    /// <summary>Chooses the next unit of the list (1) or the previous one (−1); after the last comes the first.</summary>
    void Turn(int dir) => Choose(UnitFit.Wrap(kitIndex + dir, UnitFit.Kits.Count), shutList: false);

    void Choose(int i) => Choose(i, shutList: true);

    void Choose(int i, bool shutList)
    {
        UnitFit.Forget();
        kitIndex = Math.Clamp(i, 0, UnitFit.Kits.Count - 1);
        if (shutList) ShowList(false);
        Refresh();
    }

    void ChooseBody(int kit, int part)
    {
        kit = Math.Clamp(kit, 0, UnitFit.Kits.Count - 1);
        if (UnitFit.Kits[kit].Body is { } body) body.Index = Math.Clamp(part, 0, Math.Max(body.Count - 1, 0));
        if (kit != kitIndex)
        {
            Choose(kit);
            return;
        }
        ShowList(false);
        Refresh();
    }

    /// <summary>
    /// Centres the view on another unit. A frame of work that was held is let go then, and also when only a part or the look of
    /// the unit has changed.
    /// </summary>
    void ResetOnUnit(in UnitFit.Shape unit)
    {
        if (kitIndex != framedKit) pan = default;
        bool sameParts = unit.Body == framedBody && unit.Chassis == framedChassis && RobotLook.IsNew == framedNew;
        if (kitIndex == framedKit && sameParts) return;
        (framedKit, framedBody, framedChassis, framedNew) = (kitIndex, unit.Body, unit.Chassis, RobotLook.IsNew);
        workFrame = -1;
    }

    /// <summary>Takes the next choice (1) or the previous one (−1), in the order in which they are shown.</summary>
    void Step(int axis, int dir)
    {
        if (axis < Kit.Axes.Count)
        {
            var choice = Kit.Axes[axis];
            int at = choice.Slots?.IndexOf(choice.Index) ?? -1;
            if (at >= 0) choice.Index = choice.Slots[UnitFit.Wrap(at + dir, choice.Slots.Count)];
            else choice.Step(dir);
        }
        Refresh();
    }

    /// <summary>Takes the choice whose pip was clicked.</summary>
    /// <param name="axis">Number of the line, such as that of the bodies.</param>
    /// <param name="pip">Place of the pip in its line.</param>
    void PickPip(int axis, int pip)
    {
        if (axis >= Kit.Axes.Count) return;
        var choice = Kit.Axes[axis];
        if (pip >= (choice.Slots?.Count ?? choice.Count)) return;
        choice.Index = choice.Slots?[pip] ?? pip;
        Refresh();
    }

    /// <summary>Shows the next one of all combinations of the first two choices. The first of them changes every time.</summary>
    void NextCell()
    {
        var axes = Kit.Axes;
        if (axes.Count == 0) return;
        int next = axes[0].Index + 1;
        if (axes.Count > 1 && next >= axes[0].Count) axes[1].Step(dir: 1);
        axes[0].Index = UnitFit.Wrap(next, axes[0].Count);
        Refresh();
    }
}
