using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// Where the rows below the choices stand, with a robot's health and damage above them and the sum of the hit points below.
public sealed partial class UnitForge
{
    /// <summary>
    /// Heights of the line with the sum of all hit points but the shield's, and of the one about a robot's health and damage.
    /// </summary>
    const float HP_SUM_H = 22, ROBOT_LINE_H = 20;

    /// <summary>Left edge of the sum of the hit points, in the list.</summary>
    const float HP_SUM_X = 378;

    /// <summary>Space above the list of joints.</summary>
    const float ROWS_TOP = 80;

    void LayRows(UnitFit.Kit kit, UnitFit.Shape unit)
    {
        // A button folds away the joints from the lamp on, and all parameters.
        bool more = Enumerable.Range(LAMP, SLOTS - LAMP).Any(slot => (Joint(unit, slot) ?? HpOf(unit, slot)) != null);
        more |= Enumerable.Range(0, PARAMS).Any(row => ParamJoint(unit, row) != null);
        float y = 0;
        foreach (int i in ROW_ORDER)
        {
            if (i == LAMP) PlaceMore(more, ref y);
            if (!slots[i].Root.Active) continue;
            slots[i].Root.Place = new(0, -y);
            slots[i].Sep.Active = y > 0;
            y += JOINT_H;
        }
        for (int group = 0; group < PARAM_GROUP.Length; group++) LayGroup(unit, group, ref y);
        ShowSums(kit, unit, y);

        float top = -ROWS_TOP - (kit.Robot ? ROBOT_LINE_H : 0);
        jointView.OffsetMax = jointView.OffsetMax with { Y = top };
        jointBody.Size = new(JOINT_W, y + 8 + (hpSum.Object.Active ? HP_SUM_H : 0));
    }

    void LayGroup(in UnitFit.Shape unit, int group, ref float y)
    {
        bool any = false;
        foreach (int row in PARAM_ORDER[group]) any |= ParamJoint(unit, row) != null;
        any &= moreOpen;
        paramHeads[group].Object.Active = any;
        if (any)
        {
            paramHeads[group].Box.Place = new(0, -6 - y);
            y += PARAM_HEAD_H;
        }
        foreach (int i in PARAM_ORDER[group])
        {
            var row = paramRows[i];
            var joint = moreOpen ? ParamJoint(unit, i) : null;
            (NeckExtra(i) ? row.Box : row.Root).Active = joint != null;
            if (joint == null) continue;
            // The arrow that ends a line follows the last of its numbers.
            if (SideL(i)) row.Box.Place = new(LINE_X + TURN_STEP * (SideSpan(i, unit) + 1), -3);
            // Arrows hold no number.
            if (!Side(i)) (row.Value.Text, row.Value.Color) = (ParamText(i, joint, unit.BobHover), ValueColor(joint));
            // A row on the line of an earlier one takes no height and has no title.
            if (NeckExtra(i)) continue;
            row.Title.Text = i switch
            {
                BOB => unit.BobHover ? "Подброс: высота" : "Подброс: интервал",
                NECK => "Точки шеи",
                _ => PARAM_TITLE[i],
            };
            row.Root.Place = new(0, -y);
            y += PARAM_H;
        }
    }

    /// <summary>The number that a row shows. Parameters are single numbers, which a joint holds in its y.</summary>
    static string ParamText(int row, UnitFit.Joint joint, bool hovers) => row switch
    {
        LOOK_STEP or LOOK_BACK or TURN_TIME => joint.Value.Y.ToString("0.0#", RUSSIAN),
        BOB when hovers => Num(joint.Value.Y),
        _ => $"{(int)joint.Value.Y}",
    };

    /// <summary>Shows the sum of the hit points, and a robot's health and damage.</summary>
    /// <param name="y">Pixels from the top of the list down to the end of its rows.</param>
    void ShowSums(UnitFit.Kit kit, in UnitFit.Shape unit, float y)
    {
        float sum = 0;
        bool any = false, moved = false;
        for (int i = 0; i < SLOTS; i++)
        {
            if (HpOf(unit, i) is not { } hp) continue;
            any |= slots[i].Root.Active;
            moved |= slots[i].Root.Active && hp.Moved;
            if (hp != unit.HpShield) sum += hp.Value.Y;
        }
        hpSum.Object.Active = any && !kit.Robot;
        (hpSum.Text, hpSum.Color) = ("= " + Num(sum), moved ? AMBER : TEXT);
        hpSum.Box.Place = new(HP_SUM_X, 2 - y);
        dmgSum.Object.Active = kit.Robot;
        if (kit.Robot) dmgSum.Text = $"Здоровье робота: {Num(Robot.HpMax)}   ·   Урон робота: {RobotDamage(unit.Body)}";
    }

    static string RobotDamage(string body)
    {
        const float SHORTEST_PAUSE = 0.1f;
        var part = RobotParts.Heads.SelectMany(static head => head.Bodies).FirstOrDefault(part => part.Sheet == body);
        if (part == null) return "нет";
        float pause = Math.Max(part.Interval > 0 ? part.Interval : GameConfig.I.robots.shootInterval, SHORTEST_PAUSE);
        return part.Arm switch
        {
            RobotParts.Weapon.Laser => Num(part.Damage) + " в секунду (лазер)",
            RobotParts.Weapon.Rockets => Num(part.Damage) + " за попадание (ракета)",
            RobotParts.Weapon.MachineGun => Num(part.Damage * Math.Max(part.Burst, 1) / pause) + " в секунду (пулемёт)",
            _ => "нет, оружия у корпуса нет",
        };
    }

    /// <summary>The job of robots with this body; Citizen if no robot has it.</summary>
    static Robot.Role JobOfBody(string sheet)
    {
        foreach (var head in RobotParts.Heads)
            if (head.Bodies.Find(part => part.Sheet == sheet) is { } body) return RobotParts.JobOf(head, body);
        return Robot.Role.Citizen;
    }
}
