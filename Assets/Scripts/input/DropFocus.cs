namespace Tarnwel;

/// <summary>
/// Deselects what the mouse has pressed, so that it isn't tinted as selected from then on. A text field keeps the keyboard until
/// it is hidden, or something else is pressed (UiEvents).
/// </summary>
public sealed class DropFocus : Component
{
    protected override void OnLate()
    {
        if (UiEvents.Selected is not { } selected) return;
        if (selected.ActiveInTree && (selected.Get<TextField>() != null || !LeftBusy)) return;
        UiEvents.Selected = null;
    }

    static bool LeftBusy => Mouse.Current?.Left is { } left && (left.Held || left.Down || left.Up);
}
