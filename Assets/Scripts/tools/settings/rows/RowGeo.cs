namespace Tarnwel;

/// <summary>
/// Places and sizes of the parts of a value's row. Ctl stands for the control, such as a slider, Num for the number field, Unit
/// for the measure after it, Def for the small line that tells the usual value, Reset for the undo button, and Chain for the one
/// that makes the value follow another. An X is a left edge, measured from the row's left edge; in the narrow layout a right
/// edge, measured from the row's right edge.
/// </summary>
public record struct RowGeo
{
    /// <summary>Whether title and hint stretch over the row, up to the controls at its right.</summary>
    public bool Narrow;

    /// <summary>Heights of the row and of its hint before a long hint makes both grow.</summary>
    public float H, HintH;

    /// <summary>
    /// Widths of title and hint in a wide row. A narrow one uses TitleW only for what follows the title: the star for a restart.
    /// </summary>
    public float TitleW, HintW;

    /// <summary>Width that title and hint leave free at the right of a narrow row.</summary>
    public float TextRight;

    public Vector2 CtlAnchor;
    public float CtlX, CtlW, CtlY;
    public float NumX, NumW, UnitX, UnitW;
    public float ResetX, ResetY, ChainX;

    public Vector2 DefAnchor, DefPivot, DefPos;
    public float DefW;

    /// <summary>Whether the line with the usual value is aligned to the right. Neither layout asks for it.</summary>
    public bool DefRight;

    /// <summary>The left edge of the room for controls.</summary>
    public readonly float CtlLeft => Narrow ? CtlX - CtlW : CtlX;

    /// <summary>
    /// A copy of a wide row for a page that is too narrow for it. First the titles give up room, which hardly any of them needs,
    /// then the units, and the sliders the rest.
    /// </summary>
    public readonly RowGeo Within(float width)
    {
        const float SPARE_TITLE = 50, SPARE_UNIT = 16, LEAST_CONTROL = 120, CHAIN_W = 26;
        float less = Math.Clamp(ChainX + CHAIN_W - width, 0, SPARE_TITLE + SPARE_UNIT + CtlW - LEAST_CONTROL);
        float titleCut = Math.Min(less, SPARE_TITLE), unitCut = Math.Min(less - titleCut, SPARE_UNIT), numShift = less - unitCut;
        return this with
        {
            TitleW = TitleW - titleCut, HintW = HintW - titleCut,
            CtlX = CtlX - titleCut, CtlW = CtlW - (numShift - titleCut),
            NumX = NumX - numShift, UnitX = UnitX - numShift, UnitW = UnitW - unitCut,
            DefPos = DefPos - new Vector2(numShift, 0),
            ResetX = ResetX - less, ChainX = ChainX - less,
        };
    }
}
