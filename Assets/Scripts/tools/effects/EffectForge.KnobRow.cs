using System.Globalization;
using static Tarnwel.SettingsMenu;

namespace Tarnwel;

public sealed partial class EffectForge
{
    /// <summary>One knob: its name, and below that a swatch or a slider with a number to type, and a reset button.</summary>
    sealed class KnobRow
    {
        /// <summary>Width that a unit may have beside its number.</summary>
        const float UNIT_W = 26;
        const float TITLE_X = 4, TITLE_W = 310;

        readonly EffectForge page;
        readonly Fx.Knob knob;
        readonly UiObject box, reset;
        readonly Label title;
        readonly Slider slider;
        readonly TextField field;

        public KnobRow(EffectForge page, Fx.Knob knob, float y)
        {
            (this.page, this.knob) = (page, knob);
            box = Panel(page.knobScroll.Content, "knob", CLEAR);
            Fill(box, TOP_LEFT, TOP_RIGHT, new(2, y - KNOB_H), new(-2, y));
            title = Put(PlainText(box, knob.Title, 12, TEXT, TextAlign.TopLeft), TOP_LEFT, TITLE_X, -2, TITLE_W, 16);
            if (knob.IsColor)
            {
                var swatch = ColorField.Build(page.menu, box, new(6, -8), () => knob.Tint, (Color)knob.Code, SetTint);
                reset = ResetKey(() =>
                {
                    knob.Reset();
                    swatch.Color = knob.Tint;
                    Touch();
                });
            }
            else
            {
                slider = MakeSlider();
                field = DecimalInput(box, Text, 11);
                Put(field, TOP_RIGHT, -56, -21, 54, 20);
                field.Refresh();
                field.Ended += Typed;
                AddUnit();
                reset = ResetKey(Reset);
            }
            ShowMoved();
        }

        float Now => knob.Value;

        /// <summary>The value that the program's source gives.</summary>
        float Code => knob.Code is int whole ? whole : (float)knob.Code;
        string Text => Now.ToString(knob.IsInt ? "0" : "0.###", CultureInfo.InvariantCulture);

        /// <summary>Makes the slider. Its range grows to include a present value that lies beyond the usual ones.</summary>
        Slider MakeSlider()
        {
            var made = page.menu.MakeSlider(box, Math.Min(knob.Mark.Min, Now), Math.Max(knob.Mark.Max, Now), Now);
            Fill(made, TOP_LEFT, TOP_RIGHT, new(6, -38), new(-116, -22));
            made.Changed += value => Apply(Snap(value));
            made.Object.Get<SliderRevert>().Exactly(() => Now, Apply);
            made.Object.Add<WheelStep>().Init(dir => Apply(Snap(Now + dir * knob.Mark.Step)));
            ResetOnDoubleClick(made, Reset);
            return made;
        }

        UiObject ResetKey(Action act)
        {
            var key = Put(SmallButton(box, "↺", act), TOP_RIGHT, -2, -22, 20, 18);
            SoundForge.CenterInk(Caption(key));
            return key;
        }

        /// <summary>
        /// Shows a number's unit beside it, or after the title if it is long; a whole sentence becomes a hint for the pointer.
        /// </summary>
        void AddUnit()
        {
            string hint = knob.Mark.Hint;
            if (hint == "") return;
            var unit = PlainText(box, hint, 9, MUTED, TextAlign.Left);
            float width = MathF.Ceiling(unit.PreferredWidth), afterTitle = TITLE_X + MathF.Ceiling(title.PreferredWidth) + 6;
            if (width <= UNIT_W) Put(unit, TOP_RIGHT, -24, -21, UNIT_W, 20);
            else if (afterTitle + width <= TITLE_X + TITLE_W) Put(unit, TOP_LEFT, afterTitle, -2, width, 16);
            else
            {
                unit.Object.Discard();
                title.CatchesPointer = true;
                title.Object.Add<HoverTip>().Init(hint, page.menu.Hint);
            }
        }

        /// <summary>Rounds a value to the slider's steps, within its range. That is wider if the present value lies beyond it.</summary>
        float Snap(float value)
        {
            float step = Math.Max(knob.Mark.Step, 0.0001f);
            return Math.Clamp(Maths.Round(value / step) * step, Math.Min(slider.Min, Now), Math.Max(slider.Max, Now));
        }

        void Typed(string text)
        {
            bool read = float.TryParse(text.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out float value);
            if (read && float.IsFinite(value) && text != Text) Apply(value);
            else field.SetSilently(Text);
        }

        void Reset() => Apply(Code);

        void Apply(float value)
        {
            knob.Value = value;
            slider.SetSilently(value);
            field.SetSilently(Text);
            Touch();
        }

        /// <summary>Sets a colour, but keeps the knob's own opacity, as palettes have none.</summary>
        void SetTint(Color color)
        {
            knob.Tint = color.WithAlpha(knob.Tint.A);
            Touch();
        }

        void Touch()
        {
            ShowMoved();
            page.Touch();
        }

        /// <summary>Shows whether the knob's value differs from that in the code.</summary>
        void ShowMoved()
        {
            reset.Active = knob.Moved;
            title.Color = knob.Moved ? AMBER : TEXT;
        }
    }
}
