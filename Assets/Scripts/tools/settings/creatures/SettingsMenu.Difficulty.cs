using System.Reflection;

namespace Tarnwel;

// The difficulty is set as in the pause menu: one drags a skull along rising bars.
public sealed partial class SettingsMenu
{
    static bool IsDifficulty(FieldInfo f) =>
        f.Name == nameof(GameConfig.DifficultyCfg.difficultyLevel) && f.DeclaringType == typeof(GameConfig.DifficultyCfg);

    void DifficultySkulls(UiObject row, RowGeo rg, FieldInfo f, object values, Action<float> apply)
    {
        var skulls = Panel(row, "skulls", CLEAR);
        skulls.Get<Image>().CatchesPointer = true;
        At(skulls, rg.CtlAnchor, MIDDLE, new(rg.CtlLeft + rg.CtlW / 2, rg.CtlY), Vector2.Zero);
        var back = new UiObject("plate", skulls).Add<Image>();
        (back.Sprite, back.CatchesPointer) = (ReleaseMenu.DifficultyBack(chosen: true), false);
        var plate = new DifficultyPlate(skulls, unit: 1);
        skulls.Add<RaidRange.DiffInput>().Plate = plate;
        skulls.Add<SkullsRow>().Init(plate, back.Box, () => (float)f.GetValue(values), apply);
    }

    /// <summary>
    /// Gives a pixel of the bars' and the skull's art a whole or half number of screen pixels, whatever the window's scale, and
    /// tells the settings' row about each new level, whether the skull or something else has set it.
    /// </summary>
    public sealed class SkullsRow : Component
    {
        /// <summary>
        /// Pixels of the art: width and height of the row of bars, and how far the picture behind reaches beyond each side.
        /// </summary>
        const float ROW_W = 93, ROW_H = 40, GLOW = 2;

        /// <summary>Height of the screen at which a pixel of the art takes half a pixel; at twice that, a whole one.</summary>
        const float SCREEN_STEP = 360;

        /// <summary>The bars with the skull, and the picture behind them.</summary>
        DifficultyPlate plate;
        UiObject back;

        /// <summary>read: returns the level that is set now. apply: called with it when it has changed.</summary>
        Func<float> read;
        Action<float> apply;

        /// <summary>The level in the last frame.</summary>
        float seen;

        public void Init(DifficultyPlate bars, UiObject behind, Func<float> level, Action<float> changed)
        {
            (plate, back, read, apply) = (bars, behind, level, changed);
            seen = read();
            OnFrame();
        }

        protected override void OnFrame()
        {
            var box = (UiObject)Object;
            float unit = Math.Max(1, Maths.Round(Display.Height / SCREEN_STEP)) / 2 / Math.Max(box.WorldScale.X, 0.0001f);
            box.Size = new Vector2(ROW_W, ROW_H) * unit;
            back.Size = new Vector2(ROW_W + 2 * GLOW, ROW_H + 2 * GLOW) * unit;
            plate.Unit = unit;
            plate.Paint(chosen: true);
            float now = read();
            if (Maths.Near(now, seen)) return;
            seen = now;
            apply(now);
        }
    }
}
