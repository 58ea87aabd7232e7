using System.Reflection;

namespace Tarnwel;

public sealed partial class SettingsMenu
{
    /// <summary>
    /// The row of a single number, whatever it is edited with. Every edit goes through <see cref="Apply"/>, the only way
    /// from such a row into the configuration.
    /// </summary>
    /// <param name="usual">The built-in value.</param>
    /// <param name="launched">
    /// The value that the undo button brings back: the one when the settings were first opened since the game's launch.
    /// </param>
    sealed partial class NumberRow(
        SettingsMenu menu, FieldInfo f, ParamAttribute param, object values, float usual, float launched)
    {
        readonly RowGeo geo = menu.geo;
        readonly List<Button> segments = [];
        RowTop top;
        Slider slider;
        TextField input;

        /// <summary>The number between a stepper's arrows, and the chosen option of a list.</summary>
        Label count, picked;

        Image swatch;

        /// <summary>Shows the creature whose number the value is; null for other values.</summary>
        Action showCreature;
        UiObject undo;
        bool applying;

        float Now => (float)f.GetValue(values);

        public float Build(UiObject parent, float y)
        {
            top = menu.RowHead(parent, f, param, values, !Maths.Near(Now, usual), y);
            AddControls();
            AddUsual();
            undo = menu.UndoButton(top.Row, () => Apply(launched));
            undo.Active = !Maths.Near(Now, launched);
            menu.rowApply[f] = Apply;
            if (f.Has<LinkAttribute>()) menu.ChainButton(top.Row, geo, f, values, Apply, slider, input, undo.Get<Button>());
            return y - top.H;
        }

        void Apply(float v)
        {
            if (applying) return; // two values that follow each other would go on for ever
            applying = true;
            Write(f, values, v);
            v = Now;
            menu.LinkFollow(f, values, v);
            Show(v);
            applying = false;
            menu.Edited();
        }

        void Show(float v)
        {
            bool changed = !Maths.Near(v, usual);
            if (slider.Lives())
            {
                slider.SetSilently(v);
                PaintKnob(slider, changed);
            }
            if (input.Lives()) input.SetSilently(Fmt(v));
            if (count.Lives()) count.Text = Fmt(v);
            if (swatch.Lives()) swatch.Color = ColorField.ToColor(v);
            if (picked.Lives()) picked.Text = Picked(v);
            MarkSegments(segments, v);
            showCreature?.Invoke();
            top.Paint(changed);
            if (undo.Lives()) undo.Active = !Maths.Near(v, launched);
        }

        string Picked(float v) => Choice(param, v) + "  ▾";

        /// <summary>Steps the value. A typed one may lie beyond the row's range, and isn't thrown back into it.</summary>
        void Step(int direction) =>
            Apply(Math.Clamp(Stepped(param, Now, direction), Math.Min(param.Min, Now), Math.Max(param.Max, Now)));

        void AddUsual()
        {
            string value = f.Has<CreatureAttribute>() ? Bestiary.TitleOf(usual) : Choice(param, usual);
            var label = Label(top.Row, "по умолчанию " + value, 8, MUTED, geo.DefRight ? TextAlign.TopRight : TextAlign.TopLeft);
            At(label, geo.DefAnchor, geo.DefPivot, geo.DefPos, new(geo.DefW, 14));
        }
    }
}
