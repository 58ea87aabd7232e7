namespace Tarnwel;

/// <summary>
/// Where the parts of a value's row stand. The controls are measured from an anchor point of the row, which in the narrow
/// layout lies at its right edge.
/// </summary>
public record struct RowGeo
{
    /// <summary>Title and hint stretch over the row, up to the controls at its right.</summary>
    public bool Narrow;

    /// <summary>Of the row and of its hint before a long hint makes both grow.</summary>
    public float H, HintH;

    public float TitleW, HintW;

    /// <summary>What title and hint leave free at the right of a narrow row.</summary>
    public float TextRight;

    public Vector2 CtlAnchor;
    public float CtlX, CtlW, CtlY;
    public float NumX, NumW, UnitX, UnitW;
    public float ResetX, ResetY, ChainX;

    /// <summary>The small line that tells the usual value.</summary>
    public Vector2 DefAnchor, DefPivot, DefPos;
    public float DefW;
    public bool DefRight;

    /// <summary>The left edge of the room for controls.</summary>
    public readonly float CtlLeft => Narrow ? CtlX - CtlW : CtlX;
}
