/*
 * Checks how ColorField reads colour codes and numbers, and how its palette opens, edits and
 * closes. The two theories call the conversions alone. The two facts make a ToolDesk first, since
 * the menu and the swatch or row are put on its canvas, then click and find the object named
 * "palette" to work on its parts by path.
 */
using Tarnwel;

namespace Game.Tests.Tools.Kit;

public sealed class ColorTests
{
    [Theory]
    [InlineData("#FFC759", "#FFC759")]
    [InlineData(" ffc759 ", "#FFC759")]
    [InlineData("#fc9", "#FFCC99")]
    [InlineData("12345678", "#123456")]
    [InlineData("red", null)]
    [InlineData("#12345", null)]
    [InlineData("#12345G", null)]
    [InlineData("", null)]
    [InlineData(null, null)]
    public void CodesAreReadWithOrWithoutTheirMark(string text, string code)
    {
        // A null code in the data means that the text must be refused, and then c isn't looked at.
        // Of eight digits the last two are dropped: "12345678" gives #123456 with an alpha of 1.
        Assert.Equal(code != null, ColorField.TryHex(text, out Color c));
        if (code != null) Assert.Equal((code, 1), (ColorField.Hex(c), c.A));
    }

    [Theory]
    [InlineData(0xFFC759, 0xFFC759)]
    [InlineData(255.5f, 0x000100)]   // is rounded to 256
    [InlineData(-5, 0)]
    [InlineData(1e9f, 0xFFFFFF)]
    [InlineData(float.NaN, 0)]
    public void ANumberIsAColour(float number, float same) => Assert.Equal(same, ColorField.ToNumber(ColorField.ToColor(number)));

    /// <summary>
    /// The palette here is a child of the row, which has a context menu of its own. A right click
    /// inside the palette must not rise to the row.
    /// </summary>
    [Fact]
    public void APaletteInAWindowIsClosedWithItAndOpensNoMenuBehind()
    {
        using var desk = new ToolDesk();
        var menu = new UiObject("menu", desk.Canvas).Add<SettingsMenu>();
        var row = desk.Square(400);
        int menus = 0;
        row.Add<ContextClick>().act = _ => menus++;
        desk.Click(ColorField.Build(menu, row, new(10, 0), () => Color.White, Color.White, _ => { }).Box);
        var palette = (UiObject)row.Find("palette");
        desk.Click((UiObject)palette.Find("custom/preview"), withRight: true);
        Assert.Equal((0, true), (menus, palette.Active));
        // Switching the row off must close the palette, not just hide it, or it would be back as
        // soon as the row is.
        row.Active = false;
        row.Active = true;
        Assert.False(palette.Active);
    }

    [Fact]
    public void EveryChangeReachesTheOwnerAndAnEditEndsOnce()
    {
        using var desk = new ToolDesk();
        Color color = ColorField.ToColor(0x402020);
        int ends = 0;
        var menu = new UiObject("menu", desk.Canvas).Add<SettingsMenu>();
        var swatch = desk.Square(30);
        ColorField.Attach(menu, swatch, new(desk.Canvas.Rect.W / 2, 0), () => color, def: () => Color.White, c => color = c,
            commit: () => ends++);

        desk.Click(swatch);
        var palette = (UiObject)desk.Canvas.Find("palette");
        Assert.True(palette.Active);
        Rect at = palette.ScreenRect();
        Assert.True(at.X >= 0 && at.Y >= 0 && at.Top <= Display.Height, at.ToString());

        // Up to full brightness.
        desk.Drag((UiObject)palette.Find("custom/value"), new(0, 400));
        // The greatest channel, 0x40, goes up to 0xFF and the others keep their ratio of a half:
        // 127.5, rounded to 0x80. The drag moves in two steps but is committed once.
        Assert.Equal(("#FF8080", 1), (ColorField.Hex(color), ends));
        desk.Click((UiObject)palette.Find("custom/undo"));
        // Undo is an edit of its own, so it commits a second time.
        Assert.Equal(("#402020", 2), (ColorField.Hex(color), ends));

        var box = palette.GetAll<TextField>().Single();
        box.Focus();
        // This text is no colour code. When the box loses the focus it must show the last colour
        // again, and nothing is committed.
        box.SetSilently("нет");
        desk.Click((UiObject)palette.Find("custom/preview"));
        Assert.Equal(("#402020", 2), (box.Text, ends));

        desk.AssertCostsNoMemory();
        desk.Move(new(1, 1));
        // The press alone closes the palette, before the button is let go.
        desk.Left(down: true);
        Assert.False(palette.Active);
    }
}
