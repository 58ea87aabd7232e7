namespace Tarnwel;

/// <summary>Where the parts of a row stand.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>In canvas units, from the row's left edge or, in narrow rows, from its right one.</summary>
    public readonly record struct RowGeo(
        bool Narrow, float H, float TitleW, float HintW, float HintH, float TextRight,
        float CtlX, float CtlW, float CtlY, float NumX, float NumW, float UnitX, float UnitW,
        float ResetX, float ResetY, float ChainX, Vector2 CtlAnchor,
        float DefW, Vector2 DefAnchor, Vector2 DefPivot, Vector2 DefPos, bool DefRight);

    [Unbuilt] static RowGeo WideRow => default;
    [Unbuilt] static RowGeo NarrowRow => default;

    /// <summary>That of the rows being built.</summary>
    RowGeo geo = WideRow;
}
