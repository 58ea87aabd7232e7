namespace Tarnwel;

// The two layouts of a value's row: across the page, and in the two columns of the creatures' cards.
public sealed partial class SettingsMenu
{
    /// <summary>Places in units of the interface. <see cref="RowGeo"/> tells what each stands for.</summary>
    public static readonly RowGeo
        WideRow = new()
        {
            H = 58, TitleW = 380, HintW = 380, HintH = 30,
            CtlAnchor = new(0, 0.5f), CtlX = 400, CtlW = 240, CtlY = 3,
            NumX = 656, NumW = 90, UnitX = 754, UnitW = 70, ResetX = 830, ResetY = 3, ChainX = 862,
            DefAnchor = new(0, 0.5f), DefPivot = new(0, 1), DefPos = new(656, -13), DefW = 200,
        },
        NarrowRow = MakeNarrow();

    RowGeo geo = WideRow;

    static RowGeo MakeNarrow() => new()
    {
        Narrow = true, H = 66, TitleW = 200, HintH = 38, TextRight = 256,
        CtlAnchor = new(1, 0.5f), CtlX = -126, CtlW = 120, CtlY = 3,
        NumX = -70, NumW = 50, UnitX = -35, UnitW = 30, ResetX = -6, ResetY = 3, ChainX = -252,
        DefAnchor = new(1, 0.5f), DefPivot = new(0, 1), DefPos = new(-120, -13), DefW = 82,
    };
}
