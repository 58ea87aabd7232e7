namespace Tarnwel;

/// <summary>The tools' palette: a panel of things to choose from.</summary>
public static partial class Picker
{
    /// <summary>Opens below the thing that was clicked; destroying the answered shade closes it.</summary>
    [Unbuilt] public static UiObject Open(UiObject overlay, UiObject under, Func<List<Item>> items, Look look) => null;
}
