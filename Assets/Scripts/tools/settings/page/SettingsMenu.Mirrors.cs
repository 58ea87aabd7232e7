using System.Reflection;

namespace Tarnwel;

/// <summary>Values that are shown on several pages, and values that follow another.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>Gives a value that was just set to those that follow it.</summary>
    [Unbuilt] void LinkFollow(FieldInfo f, object values, float v) { }

    /// <summary>Adds the button that makes a value follow its leader; the controls are locked while it does.</summary>
    [Unbuilt] void ChainButton(UiObject row, RowGeo rg, FieldInfo f, object values, Action<float> apply, params Component[] controls) { }
}
