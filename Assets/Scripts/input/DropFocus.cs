namespace Tarnwel;

/// <summary>
/// Deselects what the mouse presses, so that it isn't tinted as selected from then on. Text fields stay selected until they are hidden.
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
