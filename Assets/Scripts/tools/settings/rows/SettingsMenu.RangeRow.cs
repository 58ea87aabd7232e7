using System.Reflection;

namespace Tarnwel;

// The two ends of a range in one row.
public sealed partial class SettingsMenu
{
    /// <summary>Widths of the word in front of each field, of the gap after it, and of the undo button with its gap.</summary>
    const float RANGE_WORD = 18, RANGE_GAP = 2, RANGE_RESET = 34;

    /// <summary>Adds a row with a field for each end; returns the y below it.</summary>
    public float RangeRow(UiObject parent, FieldInfo from, FieldInfo to, ParamAttribute p, object values, object defaults,
        object launched, float y) =>
        new RangeEdit(this, p, values, new(from, defaults, launched), new(to, defaults, launched)).Build(parent, y);

    /// <summary>
    /// One end. Usual: its default. Launched: its value before the first look into the settings, which undo brings back.
    /// </summary>
    sealed class RangeEnd(FieldInfo f, object defaults, object launched)
    {
        public readonly FieldInfo Field = f;
        public readonly ParamAttribute Param = f.GetCustomAttribute<ParamAttribute>();
        public readonly float Usual = (float)f.GetValue(defaults), Launched = (float)f.GetValue(launched);
        public TextField Box;

        public float In(object values) => (float)Field.GetValue(values);
    }

    sealed class RangeEdit(SettingsMenu menu, ParamAttribute p, object values, RangeEnd from, RangeEnd to)
    {
        readonly RowGeo geo = menu.geo;
        RowTop top;

        /// <summary>The undo button.</summary>
        UiObject reset;

        /// <summary>Width by which the controls of the narrow layout make room for the undo button.</summary>
        float Aside => geo.Narrow ? RANGE_RESET : 0;

        bool Changed => !Maths.Near(from.In(values), from.Usual) || !Maths.Near(to.In(values), to.Usual);

        public float Build(UiObject parent, float y)
        {
            const float BETWEEN = 8, GAPS = BETWEEN + 2 * RANGE_GAP, LEAST_WIDTH = 30;
            top = menu.RowHead(parent, from.Field, p, values, Changed, y, RangePair.Title(p.Title));
            float left = geo.CtlLeft - Aside, right = geo.NumX + (geo.Narrow ? 0 : geo.NumW) - Aside;
            float width = Math.Max(LEAST_WIDTH, (right - left - 2 * RANGE_WORD - GAPS) / 2);
            AddBox(from, "от", left, width);
            AddBox(to, "до", left + RANGE_WORD + RANGE_GAP + width + BETWEEN, width);
            menu.UnitLabel(top.Row, p.Unit, geo.CtlAnchor, geo.UnitX - Aside);
            AddUsual();
            reset = menu.UndoButton(top.Row, Undo);
            ShowState();
            return y - top.H;
        }

        void AddBox(RangeEnd end, string word, float x, float width)
        {
            At(Label(top.Row, word, 12, MUTED, TextAlign.Left), geo.CtlAnchor, LEFT, new(x, geo.CtlY), new(RANGE_WORD, 20));
            end.Box = menu.NumberCell(top.Row, end.Field.Name, end.In(values), LEFT, x + RANGE_WORD + RANGE_GAP, width,
                step: direction => Set(end, Stepped(end.Param, end.In(values), direction)),
                reset: () => Set(end, end.Usual));
            end.Box.Ended += text => Take(end.Box, text, end.In(values), v => Set(end, v));
        }

        void AddUsual()
        {
            var usual = Label(top.Row, $"по умолчанию {Fmt(from.Usual)} — {Fmt(to.Usual)}", 8, MUTED,
                geo.DefRight ? TextAlign.TopRight : TextAlign.TopLeft);
            At(usual, geo.DefAnchor, geo.DefPivot, geo.DefPos - new Vector2(Aside, 0), new(geo.DefW, 14));
        }

        void Set(RangeEnd end, float v)
        {
            Put(end, Math.Clamp(v, end.Param.Min, end.Param.Max));
            ShowState();
            menu.Edited();
        }

        void Undo()
        {
            Put(from, from.Launched);
            Put(to, to.Launched);
            ShowState();
            menu.Edited();
        }

        void Put(RangeEnd end, float v)
        {
            Write(end.Field, values, v);
            if (end.Box.Lives()) end.Box.SetSilently(Fmt(v));
        }

        void ShowState()
        {
            top.Paint(Changed);
            if (reset.Lives())
                reset.Active = !Maths.Near(from.In(values), from.Launched) || !Maths.Near(to.In(values), to.Launched);
        }
    }
}
