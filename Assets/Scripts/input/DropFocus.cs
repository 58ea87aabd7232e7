namespace Tarnwel;

/// <summary>
/// Keeps what was clicked with the mouse from holding the keyboard, so that Space doesn't press it again. Text fields keep it.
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
