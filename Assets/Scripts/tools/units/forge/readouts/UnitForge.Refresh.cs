using System.Globalization;
using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// Makes the whole page agree with what it shows. Called after every change, not in every frame.
public sealed partial class UnitForge
{
    static readonly NumberFormatInfo RUSSIAN = new() { NumberDecimalSeparator = "," };

    /// <summary>Titles of the slots, in the order of BODY, HEAD, LIFT, LAMP, VISOR and SPARK.</summary>
    static readonly string[] SLOT_TITLE = ["Корпус", "Голова", "Ходовая", "Мигалка", "Визор", "Искры"];

    void Refresh()
    {
        var kit = Kit;
        var unit = kit.Make();
        shapeOk = false;
        ResetOnUnit(unit);
        Remember();
        unitName.Text = kit.Title;
        bool table = tableView && kit.Axes.Count > 1;
        nextIcon.Object.Parent.Active = kit.Axes.Count > 0;
        for (int i = 0; i < picks.Length; i++) ShowPick(picks[i], i < kit.Axes.Count ? kit.Axes[i] : null, table);
        seen.Add(SeenKey(unit));
        Grid(kit, table);
        for (int i = 0; i < SLOTS; i++) ShowSlot(kit, unit, i);
        if (focusSlot >= 0 && !slots[focusSlot].Root.Active) focusSlot = -1;
        for (int i = 0; i < SLOTS; i++) slots[i].Lit.Active = i == focusSlot;
        LayRows(kit, unit);
        ShowFilmKeys(kit);
        ShowModes(kit, unit);

        bool unsaved = UnitFit.Fresh;
        saveFace.Color = unsaved ? AMBER : PANEL2;
        saveLabel.Color = saveIcon.Color = unsaved ? Color.Black : TEXT;
        overlay.Active = stage.Lives();
        MarkPage();
    }

    void ShowPick(Pick line, UnitFit.Axis axis, bool table)
    {
        line.Root.Active = axis != null;
        if (axis == null) return;
        // The axis's slots are its choices in the order in which they are shown, not the unit's joints.
        int place = axis.Slots?.IndexOf(axis.Index) ?? -1;
        (line.Title.Text, line.Value.Text) = (axis.Title, axis.Current);
        line.Value.Color = place >= 0 && place < axis.Tints?.Count ? axis.Tints[place] : TEXT;
        for (int k = 0; k < PIPS; k++)
        {
            line.Pips[k].Active = !table && k < axis.Count;
            if (!line.Pips[k].Active) continue;
            int choice = k < axis.Slots?.Count ? axis.Slots[k] : k;
            bool chosen = choice == axis.Index;
            line.Pips[k].Get<Image>().Color = k < axis.Tints?.Count ? PipTint(axis.Tints[k], chosen) : chosen ? ACCENT : LINE;
            var icon = line.PipIcons[k];
            icon.Sprite = choice < axis.Icons?.Count ? ChassisIcons.Of(axis.Icons[choice]) : null;
            icon.Object.Active = icon.Sprite != null;
            icon.Color = chosen ? LoadScreen.VEIL : TEXT;
        }
    }

    /// <summary>A pip's colour, which is dimmed unless its choice is the present one.</summary>
    static Color PipTint(Color tint, bool chosen)
    {
        const float DIM = 0.35f;
        return chosen ? tint : new(tint.R * DIM, tint.G * DIM, tint.B * DIM);
    }

    void ShowSlot(UnitFit.Kit kit, in UnitFit.Shape unit, int i)
    {
        var slot = slots[i];
        UnitFit.Joint joint = Joint(unit, i), hp = HpOf(unit, i);
        // The slots from LAMP on are only shown while the further numbers are folded out.
        slot.Root.Active = (joint ?? hp) != null && (i < LAMP || moreOpen);
        slot.Hp.Active = hp != null;
        if (hp != null) (slot.HpValue.Text, slot.HpValue.Color) = (Num(hp.Value.Y), ValueColor(hp));
        slot.Value.Object.Active = slot.Aside.Object.Active = slot.Hub.Active = joint != null;
        foreach (var key in slot.Keys) key.Active = joint != null;
        slot.Reset.Active = joint is { Moved: true };
        // Only bodies and heads can be set flush on the part below.
        bool stacks = i is BODY or HEAD;
        slot.Ink.Active = joint != null && stacks;
        slot.Title.Text = joint != null ? TitleOf(kit, unit, i) : HpTitle(kit, unit, i);
        if (joint == null) return;

        // The first two arrow buttons move the part up and down, the others sideways.
        for (int k = 2; k < DIRS.Length; k++) slot.Keys[k].Active = !joint.Flat;
        slot.Value.Text = joint.Flat ? $"{(int)joint.Value.Y}" : $"{(int)joint.Value.X}, {(int)joint.Value.Y}";
        slot.Value.Color = ValueColor(joint);
        float? flushY = stacks ? Advice(unit, i) : null;
        slot.Ink.Get<Button>().Interactable = flushY != null;
        string flush = flushY is { } height ? $" · встык {(int)height}" : "";
        slot.Aside.Text = $"в коде {(int)joint.Code.Y} · над грунтом {(int)MountOf(unit, i).Y}{flush}";
    }

    /// <summary>Amber for a value that differs from the program's source, saved or not.</summary>
    static Color ValueColor(UnitFit.Joint joint) => joint.Moved ? AMBER : TEXT;

    /// <summary>Where a slot's part sits, from the place of the chassis; for LIFT how far the whole unit is raised.</summary>
    static Vector2 MountOf(in UnitFit.Shape unit, int slot) => slot switch
    {
        BODY => unit.BodyMount,
        HEAD => unit.HeadMount,
        LIFT => unit.Lift,
        LAMP => unit.LampMount,
        VISOR => unit.VisorMount,
        _ => unit.SparkMount,
    };

    string TitleOf(UnitFit.Kit kit, in UnitFit.Shape unit, int slot) => slot switch
    {
        BODY => AxisName(kit, 1, SLOT_TITLE[BODY]),
        LIFT => AxisName(kit, 0, SLOT_TITLE[LIFT]),
        SPARK => ToolTitle(unit) + (SparkFrameOf(unit) is > 0 and var frame ? $" · {frame + 1}" : ""),
        _ => SLOT_TITLE[slot],
    };

    /// <summary>The title of a slot that is there for its hit points only.</summary>
    static string HpTitle(UnitFit.Kit kit, in UnitFit.Shape unit, int slot) => slot switch
    {
        BODY => unit.HpHead != null ? AxisName(kit, 1, "Тело") : "Тело",
        HEAD => SLOT_TITLE[HEAD],
        LAMP when unit.ShieldTitle != null => unit.ShieldTitle,
        _ => AxisName(kit, 0, SLOT_TITLE[LIFT]),
    };

    /// <param name="axis">Number of a choice: 0 is the chassis and 1 the body, if the unit has both.</param>
    static string AxisName(UnitFit.Kit kit, int axis, string fallback) =>
        axis < kit?.Axes.Count ? kit.Axes[axis].Title : fallback;

    static string ToolTitle(in UnitFit.Shape unit) => JobOfBody(unit.Body) == Robot.Role.Repairman ? "Сварка" : SLOT_TITLE[SPARK];

    static string Num(float v) => v.ToString("0.#", RUSSIAN);
}
