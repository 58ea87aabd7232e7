namespace Tarnwel;

// The sheet under the swatch: ready colours, and the picker for any other.
public sealed partial class ColorField
{
    // SWATCH is the size of a ready colour, PAD the sheet's margin and also a gap between its parts; PAD_W and PAD_H are the size
    // of the pad that mixes a colour. COMPACT_H is the sheet's height without the picker, and so where that begins.
    const float SWATCH = 16, GAP = 2, PAD = 6, BUTTON_H = 20, BUTTON_GAP = 4;

    /// <summary>Number of rows of ready colours, as many as SV has.</summary>
    const int PALETTE_ROWS = 3;

    /// <summary>Distance from the middle of the clicked swatch to the sheet.</summary>
    const float SHEET_GAP = 14;

    const float SHEET_W = 2 * PAD + PAD_W + VAL_GAP + VAL_W, BUTTON_W = (SHEET_W - 2 * PAD - BUTTON_GAP) / 2;
    const float BUTTONS_Y = PAD + PALETTE_ROWS * (SWATCH + GAP) + 4, COMPACT_H = BUTTONS_Y + BUTTON_H + PAD;
    const float FULL_H = COMPACT_H + PAD_H + PAD + HUE_H + PAD + HEX_H + PAD;

    static readonly float[] HUES = [0, 0.07f, 0.14f, 0.3f, 0.47f, 0.58f, 0.74f, 0.88f];

    /// <summary>Saturation and value of the palette's rows.</summary>
    static readonly (float S, float V)[] SV = [(0.75f, 0.95f), (0.6f, 0.65f), (0.3f, 1)];

    /// <summary>The sheet and its picker. They are made when first opened, as a page may have dozens of swatches.</summary>
    UiObject sheet, custom;

    void Toggle()
    {
        if (sheet.Lives() && sheet.Active) sheet.Active = false;
        else Open();
    }

    void Open()
    {
        if (!sheet.Lives()) MakeSheet();
        openedWith = now();
        // The last child is drawn last, so the sheet covers the rows that follow.
        sheet.Index = sheet.Parent.Index = int.MaxValue;
        sheet.Active = true;
        ShowCustom(shown: true);
    }

    /// <summary>Closes the palette with its swatch, which may stand for another colour when it is seen again.</summary>
    protected override void OnHide()
    {
        if (sheet.Lives()) sheet.Active = false;
    }

    void ShowCustom(bool shown)
    {
        custom.Active = shown;
        sheet.Size = new(SHEET_W, shown ? FULL_H : COMPACT_H);
        PutInView();
        if (shown) Load();
    }

    void MakeSheet()
    {
        sheet = SettingsMenu.Panel((UiObject)Object.Parent, "palette", SettingsMenu.PANEL);
        sheet.Add<Outline>().Color = SettingsMenu.ACCENT;
        sheet.Add<EatClicks>();
        sheet.Add<ClickAway>().Init(() => sheet.Active = false, (UiObject)Object);
        OwnedAssets.Hold(Object, sheet);

        for (int row = 0; row < SV.Length; row++)
            for (int column = 0; column < HUES.Length; column++)
                AddPick(column, row, Maths.FromHsv(HUES[column], SV[row].S, SV[row].V));
        AddButton("по умолчанию", PAD, ChooseDefault);
        AddButton("свой цвет…", PAD + BUTTON_W + BUTTON_GAP, () => ShowCustom(!custom.Active));

        custom = new UiObject("custom", sheet);
        custom.Stretch();
        MakePads();
        MakeHexLine();
    }

    void AddPick(int column, int row, Color color)
    {
        var pick = Put(SettingsMenu.Panel(sheet, "pick", color),
            PAD + column * (SWATCH + GAP), PAD + row * (SWATCH + GAP), SWATCH, SWATCH);
        pick.Add<Button>().Clicked += () =>
        {
            sheet.Active = false;
            Choose(color);
        };
    }

    void AddButton(string caption, float x, Action click)
    {
        var button = Put(SettingsMenu.PlainButton(sheet, caption, click), x, BUTTONS_Y, BUTTON_W, BUTTON_H);
        Fonts.Dress(SettingsMenu.Caption(button), 16);
    }

    void ChooseDefault()
    {
        if (!custom.Active) sheet.Active = false;
        Choose(byDefault());
    }

    /// <summary>Places a part, counted from the sheet's upper left corner, y downwards.</summary>
    static UiObject Put(UiObject part, float x, float y, float width, float height) =>
        SettingsMenu.Put(part, TOP_LEFT, x, -y, width, height);

    /// <summary>
    /// Places the sheet below the swatch, or above it if there is more room, and then within the visible part of the page.
    /// </summary>
    void PutInView()
    {
        SettingsMenu.At(sheet, LEFT, TOP_LEFT, place - new Vector2(0, SHEET_GAP), sheet.Size);
        Rect view = ViewAbove().ScreenRect(), at = sheet.ScreenRect();
        if (at.Y < view.Y && view.Top - at.Top > at.Top - view.Y)
        {
            SettingsMenu.At(sheet, LEFT, Vector2.Zero, place + new Vector2(0, SHEET_GAP), sheet.Size);
            at = sheet.ScreenRect();
        }
        float x = Math.Max(Math.Min(0, view.Right - at.Right), view.X - at.X);
        float y = Math.Min(Math.Max(0, view.Y - at.Y), view.Top - at.Top);
        sheet.Place += new Vector2(x, y) / sheet.Parent.WorldScale;
    }

    UiObject ViewAbove() => (UiObject)sheet.GetAbove<ClipMask>()?.Object ?? SettingsMenu.RootOf(sheet);
}
