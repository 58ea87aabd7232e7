using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// The further numbers fold out below the joints.
public sealed partial class UnitForge
{
    /// <summary>Heights of a row and of a group's heading.</summary>
    const float PARAM_H = 28, PARAM_HEAD_H = 34;

    /// <summary>Left edge of the arrow that begins a line of numbers, and the step from there to each next number.</summary>
    const float LINE_X = 108, TURN_STEP = 44;

    /// <summary>Left edge of a number that has a line to itself.</summary>
    const float COUNTER_X = 226;

    /// <summary>Height of the line that holds the button for folding out.</summary>
    const float MORE_H = 30;

    sealed class ParamRow
    {
        /// <summary>The line, which several rows may share.</summary>
        public UiObject Root;
        public Label Title, Value;

        /// <summary>The row's number with its buttons.</summary>
        public UiObject Box;
    }

    readonly Label[] paramHeads = new Label[PARAM_GROUP.Length];
    readonly ParamRow[] paramRows = new ParamRow[PARAMS];

    /// <summary>Whether the further numbers, and the joints from LAMP on, are folded out.</summary>
    bool moreOpen;

    /// <summary>The button that folds them out and in.</summary>
    UiObject moreButton;

    void BuildParams()
    {
        for (int i = 0; i < paramHeads.Length; i++)
        {
            paramHeads[i] = PlainText(jointBody, PARAM_GROUP[i], 13, ACCENT, TextAlign.Left, bold: true);
            Put(paramHeads[i], TOP_LEFT, 0, 0, COL, PARAM_H);
            paramHeads[i].Object.Active = false;
        }
        for (int i = 0; i < PARAMS; i++) paramRows[i] = NeckExtra(i) ? AddToLine(i) : AddLine(i);
        moreButton = SmallButton(jointBody, "", () =>
        {
            moreOpen = !moreOpen;
            Refresh();
        });
        Caption(moreButton).FontSize = 13;
        moreButton.Active = false;
    }

    ParamRow AddLine(int i)
    {
        bool shared = i == NECK_ROW[0] || i == TURN_ROW[0] || i == BODY_TURN_ROW[0];
        var row = new ParamRow { Root = Put(Panel(jointBody, "param", CLEAR), TOP_LEFT, 0, 0, COL, PARAM_H) };
        row.Title = Put(PlainText(row.Root, PARAM_TITLE[i], 13, TEXT, TextAlign.Left), TOP_LEFT, 0, -3, 220, 22);
        row.Box = ParamCounter(row, i, shared ? NeckX(i) : COUNTER_X);
        (row.Box.Active, row.Root.Active) = (true, false);
        return row;
    }

    ParamRow AddToLine(int i)
    {
        var row = new ParamRow { Root = paramRows[RowFirst(i)].Root };
        row.Box = ParamCounter(row, i, NeckX(i));
        if (!Side(i)) return row;
        // An arrow fills its box, where others have a number and two buttons.
        for (int k = 1; k < row.Box.Children.Count; k++) row.Box.Children[k].Active = false;
        ((UiObject)row.Box.Children[0]).Size = row.Box.Size;
        row.Value.Text = SideR(i) ? "→" : "←";
        return row;
    }

    UiObject ParamCounter(ParamRow row, int i, float x) =>
        Counter(row.Root, x, -3, out row.Value, () => StepParam(i, dir: 0), dir => StepParam(i, dir));

    /// <summary>
    /// Returns the left edge of a number on a line of several: the neck's, or that of a turn. The arrow behind them is put in its
    /// place later.
    /// </summary>
    static float NeckX(int row)
    {
        if (SideR(row)) return LINE_X;
        int place = Math.Max(Place(TURN_ROW, row), Math.Max(Place(BODY_TURN_ROW, row), Place(NECK_ROW, row)));
        return LINE_X + TURN_STEP * (Math.Max(place, 0) + 1);
    }

    /// <summary>Steps a number up or down; 0 puts it back to the program's own.</summary>
    void StepParam(int row, int dir)
    {
        var unit = Kit.Make();
        if (Side(row) || ParamJoint(unit, row) is not { } joint) return;
        var (step, least, most) = LimitsOf(row, unit.BobHover);
        if (dir == 0) joint.Reset();
        else joint.Set(new(joint.Value.X, Math.Clamp(joint.Value.Y + dir * step, least, most)));
        if (row is HAZE or HAZE_W) FlashHaze();
        Refresh();
    }

    void PlaceMore(bool show, ref float y)
    {
        moreButton.Active = show;
        if (!show) return;
        Caption(moreButton).Text = moreOpen ? "Дополнительно ▴" : "Дополнительно ▾";
        Put(moreButton, TOP_LEFT, 0, -4 - y, 150, 22);
        y += MORE_H;
    }

    /// <summary>The row whose number or arrow lies under the pointer, −1 for none.</summary>
    int ParamBoxUnder(Vector2 at)
    {
        for (int i = 0; i < PARAMS; i++)
            if (Over(paramRows[i].Box, at)) return i;
        return -1;
    }
}
