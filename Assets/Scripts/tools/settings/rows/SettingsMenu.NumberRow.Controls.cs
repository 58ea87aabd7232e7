/*
 * Builds the editing part of a number's row, with the kind of control chosen by the field's
 * attributes. Build calls AddControls once RowHead has set top, and the controls hand new values
 * to Apply, which writes them and calls Show. What Show must refresh is kept in fields such as
 * slider, count or segments; those left unset are skipped there.
 */
namespace Tarnwel;

public sealed partial class SettingsMenu
{
    /// <summary>Adds the controls that the field's attributes ask for.</summary>
    sealed partial class NumberRow
    {
        const float BUTTON_H = 26;

        /// <summary>What the button ▶ beside a setting's options does: it plays a sample. By the field's name.</summary>
        [Lasting(Because.CATALOG)]
        static readonly Dictionary<string, Action> Previews = new()
        {
            [nameof(GameConfig.GameCfg.menuMelody)] = MenuMelody.Preview,
        };

        UiObject Row => top.Row;

        /// <summary>
        /// The first match wins, so the order matters: a field with both options and a
        /// StepperAttribute gets the options. The slider is left for fields that ask for nothing
        /// else.
        /// </summary>
        void AddControls()
        {
            if (f.Has<CreatureAttribute>()) showCreature = menu.CreaturePick(Row, geo, () => Now, Apply, none: true, taken: null);
            else if (IsDifficulty(f)) menu.DifficultySkulls(Row, geo, f, values, Apply);
            else if (param.Options != null) AddOptions();
            else if (param.IsColor)
                swatch = ColorField.Build(menu, Row, new(geo.CtlX, geo.CtlY), () => ColorField.ToColor(Now),
                    ColorField.ToColor(usual), color => Apply(ColorField.ToNumber(color)));
            else if (!f.Has<StepperAttribute>()) AddSlider();
            else if (geo.Narrow) AddNarrowStepper();
            else AddWideStepper();
        }

        /// <summary>
        /// The value of such a field is the index of its option, stored as a float.
        /// </summary>
        void AddOptions()
        {
            const float PREVIEW = 30;
            const int MOST_SEGMENTS = 3;
            float x = geo.CtlLeft, width = geo.CtlW;
            if (Previews.TryGetValue(f.Name, out var preview))
            {
                // The button takes 26 of the 30 units cut from the options, which leaves a gap of
                // 4.
                Put(SmallButton(Row, "▶", preview), LEFT, x, 26);
                x += PREVIEW;
                width -= PREVIEW;
            }
            if (param.Options.Length <= MOST_SEGMENTS) AddSegments(x, width);
            else AddList(x, width);
        }

        void AddList(float x, float width)
        {
            // Declared before it is assigned because the click handler captures it; by the time of
            // a click it holds the button.
            UiObject button = null;
            button = SmallButton(Row, Picked(Now), () =>
                menu.OptionList(button, param.Options, Maths.RoundInt(Now), i => Apply(i)));
            picked = Caption(button);
            Put(button, LEFT, x, width);
        }

        void AddSegments(float x, float width)
        {
            const float GAP = 4, MARGIN = 6;
            // Three options in 240 units get (240 - 2 * 4) / 3, about 77.3 each.
            float each = (width - GAP * (param.Options.Length - 1)) / param.Options.Length;
            for (int i = 0; i < param.Options.Length; i++)
            {
                // A copy for each pass: handlers that captured i would all see its final value,
                // options.Length.
                int option = i;
                var button = SmallButton(Row, param.Options[i], () => Apply(option));
                Put(button, LEFT, x + i * (each + GAP), each);
                Shrink(Caption(button), each - MARGIN);
                segments.Add(button.Get<Button>());
            }
            MarkSegments(segments, Now);
        }

        void AddWideStepper()
        {
            // The arrows and the number end at 12 + 40 + 56 + 40 = 148, just within the STEP_LEAD
            // of 150 by which RowHead moves the title.
            const float START = 12, ARROW_W = 40, COUNT_W = 56;
            At(SmallButton(Row, "◀", () => Step(-1)), LEFT, LEFT, new(START, 0), new(ARROW_W, BUTTON_H));
            count = Label(Row, Fmt(Now), 14, TEXT, TextAlign.Center);
            At(count, LEFT, LEFT, new(START + ARROW_W, 0), new(COUNT_W, BUTTON_H));
            At(SmallButton(Row, "▶", () => Step(1)), LEFT, LEFT, new(START + ARROW_W + COUNT_W, 0), new(ARROW_W, BUTTON_H));
        }

        void AddNarrowStepper()
        {
            const float ARROW_W = 40, ARROWS_ROOM = 90;
            Put(SmallButton(Row, "◀", () => Step(-1)), LEFT, geo.CtlLeft, ARROW_W);
            Put(SmallButton(Row, "▶", () => Step(1)), RIGHT, geo.CtlX, ARROW_W);
            count = Label(Row, Fmt(Now), 14, TEXT, TextAlign.Center);
            // In NarrowRow the arrows leave 120 - 80 = 40 units between them, and the number takes
            // 30 in the middle.
            Put(count.Box, MIDDLE, geo.CtlLeft + geo.CtlW / 2, geo.CtlW - ARROWS_ROOM);
        }

        void AddSlider()
        {
            slider = menu.MakeSlider(Row, param.Min, param.Max, Now, tall: 1);
            // The anchor serves as pivot too, since CtlX is a left edge in a wide row and a right
            // edge in a narrow one.
            At(slider, geo.CtlAnchor, geo.CtlAnchor, new(geo.CtlX, geo.CtlY), new(geo.CtlW, 16));
            menu.MarkKnob(slider, () => !Maths.Near(Now, usual));
            ResetOnDoubleClick(slider, () => Apply(usual));
            // Steps count from zero, not from Min: with Step 5 and Min 2, 3 becomes 5, while 2
            // rounds to 0 and is clamped back to 2.
            slider.Changed += v => Apply(Math.Clamp(param.Step * Maths.Round(v / param.Step), param.Min, param.Max));
            slider.Object.Get<SliderRevert>().Exactly(() => Now, Apply);
            slider.Object.Add<WheelStep>().Init(Step);

            input = DecimalInput(Row, Fmt(Now), 14);
            Put(input.Box, geo.CtlAnchor, geo.NumX, geo.NumW);
            input.Refresh();
            // A number that would be replaced when the file is read again isn't taken up at all.
            input.Ended += text => Take(input, text, Now, v => Apply(NumberGate.Passes(f, v) ? v : Now));
            menu.UnitLabel(Row, param.Unit, geo.CtlAnchor, geo.UnitX);
        }

        void Put(UiObject control, Vector2 pivot, float x, float width) =>
            At(control, geo.CtlAnchor, pivot, new(x, geo.CtlY), new(width, BUTTON_H));
    }
}
