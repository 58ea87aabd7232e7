namespace Tarnwel;

/// <summary>The headings of groups. All are named "group".</summary>
public sealed partial class SettingsMenu
{
    /// <summary>A heading that can't be folded; answers the y below it.</summary>
    float GroupRow(UiObject parent, string title, float y) => GroupRow(parent, title, y, fold: false, shut: false);

    [Unbuilt] float GroupRow(UiObject parent, string title, float y, bool fold, bool shut) => y;

    /// <summary>A heading under the heading top.</summary>
    [Unbuilt] float SubGroupRow(UiObject parent, string title, float y, string top, bool shut) => y;
}
