using System.Globalization;
using System.Reflection;

namespace Tarnwel;

public sealed partial class SettingsMenu
{
    /// <summary>
    /// Builds the row from y down, and returns where it ends. The three objects hold the live values, the built-in ones, and
    /// those from before the first look into the settings.
    /// </summary>
    public float LadderRow(
        UiObject parent, FieldInfo f, ParamAttribute p, object values, object defaults, object launched, float y)
    {
        float[] usual = (float[])f.GetValue(defaults), atLaunch = Ladder.Copy((float[])f.GetValue(launched));
        return new LadderEdit(this, f, p, values, usual, atLaunch).Build(parent, y);
    }

    /// <summary>
    /// The row of a setting with a value for each biome, in the order in which a party visits them: a small field for each.
    /// </summary>
    /// <param name="usual">The built-in values.</param>
    /// <param name="atLaunch">The values from before the first look into the settings. Undo brings them back.</param>
    sealed class LadderEdit(SettingsMenu menu, FieldInfo f, ParamAttribute p, object values, float[] usual, float[] atLaunch)
    {
        const float LADDER_GAP = 6, LEAST_WIDTH = 18, TEXT_MARGIN = 2, UNIT_GAP = 8;

        readonly RowGeo geo = menu.geo;
        readonly int count = Ladder.Count;
        readonly TextField[] cells = new TextField[Ladder.Count];
        readonly float width = Math.Max(LEAST_WIDTH, (menu.geo.CtlW - (Ladder.Count - 1) * LADDER_GAP) / Ladder.Count);
        RowTop top;
        UiObject reset;

        /// <summary>The values themselves; a list of another length is brought to the number of biomes first.</summary>
        float[] Live
        {
            get
            {
                float[] stored = (float[])f.GetValue(values), fitted = Ladder.Fit(stored, usual);
                if (fitted != null && fitted == stored) return stored;
                float[] own = fitted is { Length: > 0 } ? Ladder.Copy(fitted) : new float[count];
                f.SetValue(values, own);
                return own;
            }
        }

        public float Build(UiObject parent, float y)
        {
            top = menu.RowHead(parent, f, p, values, !Ladder.Same(Live, usual), y);
            for (int visit = 1; visit <= count; visit++) AddCell(visit);
            float after = geo.CtlLeft + count * (width + LADDER_GAP);
            menu.UnitLabel(top.Row, p.Unit, LEFT, after - LADDER_GAP + UNIT_GAP);
            var line = Label(top.Row, "по умолчанию " + Ladder.Text(usual, Fmt), 8, MUTED, TextAlign.TopLeft);
            At(line, geo.CtlAnchor, TOP_LEFT, new(geo.CtlLeft, geo.CtlY - 16), new(geo.CtlW, 14));
            reset = menu.UndoButton(top.Row, Undo);
            Paint();
            return y - top.H;
        }

        void AddCell(int visit)
        {
            float x = geo.CtlLeft + (visit - 1) * (width + LADDER_GAP);
            var number = Label(top.Row, visit.ToString(CultureInfo.InvariantCulture), 9, MUTED, TextAlign.BottomCenter);
            At(number, geo.CtlAnchor, LEFT, new(x, geo.CtlY + 20), new(width, 12));

            var cell = menu.NumberCell(top.Row, "cell" + (visit - 1), Ladder.At(Live, visit), LEFT, x, width,
                direction => Set(visit, Stepped(p, Ladder.At(Live, visit), direction)),
                () => Set(visit, Ladder.At(usual, visit)),
                owner: $"ladder:{f.DeclaringType.Name}.{f.Name}:{visit - 1}");
            cell.Kind = p.Step >= 1 && IsWhole(p.Step) && IsWhole(p.Min) ? TextFieldKind.Whole : TextFieldKind.Decimal;
            Fill(cell.Label, Vector2.Zero, Vector2.One, new(TEXT_MARGIN, 0), new(-TEXT_MARGIN, 0));
            cell.Ended += text => Take(cell, text, Ladder.At(Live, visit), v => Set(visit, v));
            cells[visit - 1] = cell;
        }

        static bool IsWhole(float v) => Maths.Near(Maths.Round(v), v);

        void Set(int visit, float v)
        {
            float[] live = Live;
            v = Math.Clamp(v, p.Min, p.Max);
            bool same = Maths.Near(v, Ladder.At(live, visit));
            if (!same) Ladder.Set(live, visit, v);
            Paint();
            if (!same) menu.Edited();
        }

        void Undo()
        {
            float[] live = Live;
            for (int visit = 1; visit <= count; visit++) Ladder.Set(live, visit, Ladder.At(atLaunch, visit));
            Paint();
            menu.Edited();
        }

        void Paint()
        {
            float[] live = Live;
            bool any = false;
            for (int visit = 1; visit <= count; visit++)
            {
                bool changed = !Maths.Near(Ladder.At(live, visit), Ladder.At(usual, visit));
                any |= changed;
                if (!cells[visit - 1].Lives()) continue;
                cells[visit - 1].SetSilently(Fmt(Ladder.At(live, visit)));
                cells[visit - 1].Label.Color = changed ? AMBER : TEXT;
                cells[visit - 1].Object.Get<Image>().Color = changed ? LADDER_CHANGED : PANEL2;
            }
            top.Paint(any);
            if (reset.Lives()) reset.Active = !Ladder.Same(live, atLaunch);
        }
    }
}
