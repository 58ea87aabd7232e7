namespace Tarnwel;

public sealed partial class SettingsMenu
{
    /// <summary>
    /// Adds a small number field that is also stepped by the wheel and by dragging, and reset by a double click. With an owner,
    /// the wheel steps it only after the pointer has rested on it.
    /// </summary>
    /// <param name="step">Gets 1 for a step up and −1 for one down.</param>
    /// <param name="owner">Any name; null if the wheel needn't wait.</param>
    TextField NumberCell(UiObject row, string name, float value, Vector2 pivot, float x, float width,
        Action<int> step, Action reset, string owner = null)
    {
        var cell = DecimalInput(row, Fmt(value), 14);
        cell.Object.Name = name;
        cell.Label.Align = TextAlign.Center;
        At(cell, geo.CtlAnchor, pivot, new(x, geo.CtlY), new(width, 26));
        cell.Refresh();
        cell.Object.Add<WheelStep>().Init(step, owner);
        cell.Object.Add<LadderDrag>().Init(step);
        cell.Object.Add<DoubleTap>().twice = reset;
        return cell;
    }
}
