namespace Tarnwel;

/// <summary>The head of a value's row: what its controls recolour, and the row's height with its hint.</summary>
public record struct RowTop(UiObject Row, Image Tint, Label Title, float H)
{
    /// <summary>Marks the row as one whose value isn't the usual one.</summary>
    public readonly void Paint(bool changed)
    {
        if (Title.Lives()) Title.Color = changed ? SettingsMenu.AMBER : SettingsMenu.TEXT;
        if (Tint.Lives()) Tint.Color = changed ? SettingsMenu.CHANGED_ROW : SettingsMenu.CLEAR;
    }
}
