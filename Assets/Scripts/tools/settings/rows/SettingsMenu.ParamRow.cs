using System.Reflection;

namespace Tarnwel;

/// <summary>The row of one value: its title and hint, and the controls that change it.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>How a value that is set in its row reaches the configuration; of the page that is shown.</summary>
    readonly Dictionary<FieldInfo, Action<float>> rowApply = [];

    /// <summary>The first row of each value on the page.</summary>
    readonly Dictionary<FieldInfo, UiObject> rowOf = [];

    /// <summary>Builds a value's row below y, and answers the y below it. The three objects hold the value as it is, as it is
    /// built in, and as it was when the program started.</summary>
    [Unbuilt]
    float ParamRow(UiObject parent, FieldInfo f, ParamAttribute p, object values, object defaults, object launchedValues, float y) => y;

    /// <summary>What every kind of row begins with.</summary>
    readonly record struct RowTop(UiObject Row, Image Tint, Label Title, float H);

    [Unbuilt]
    RowTop RowHead(UiObject parent, FieldInfo f, ParamAttribute p, object values, bool changed, float y, string titleText = null) => default;

    /// <summary>A number as it is shown: whole, or with at most three decimals.</summary>
    [Unbuilt] public static string Fmt(float v) => "";

    /// <summary>A value as it is shown: its option, colour or number.</summary>
    [Unbuilt] public static string Choice(ParamAttribute p, float v) => "";
}
