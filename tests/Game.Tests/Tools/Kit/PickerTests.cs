/*
 * Drives the palette that Picker.Open puts on a ToolDesk's canvas: choosing, counting, pinning,
 * dragging, searching and ordering. Most tests open it with numbered items, reach its panel, cells
 * and tool buttons through the small finders, and move the desk's mouse. Clicks and drops on items
 * write to the list told, in their order. Pins, places, order and columns go through GameConfig,
 * which the desk loads when it is made, so a test sets them after that and before it opens a
 * palette.
 */
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Tools.Kit;

public sealed class PickerTests : IDisposable
{
    /// <summary>The sign of the button that keeps the palette open.</summary>
    const string PIN = "\uE259";

    readonly ToolDesk desk = new();
    readonly UiObject under;
    readonly List<string> told = [];

    public PickerTests()
    {
        under = desk.Square(20);
        // The name is the last part of the key under which pins and places are kept, such as
        // "test/tool/under". Without a Kind the key starts with the slash.
        under.Name = "under";
    }

    public void Dispose() => desk.Dispose();

    Picker.Item Item(string title, string sub = "") => new()
    {
        Title = title, Sub = sub, Click = () => told.Add(title),
        Avatar = (holder, box, _, _) => SettingsMenu.Panel(holder, "pic", Color.White).Size = new(box),
        Drop = _ => told.Add("drop " + title),
    };

    /// <summary>
    /// Numbers run from 1, and so do the cells' names. Only item 7 has a subtitle, which the search
    /// test needs.
    /// </summary>
    UiObject Open(int items, Picker.Look look) =>
        Picker.Open(desk.Canvas, under, () => [.. Enumerable.Range(1, items).Select(i => Item("Тварь " + i, i == 7 ? "Seventh" : ""))], look);

    static UiObject Panel(UiObject shade) => (UiObject)shade.Children.Last();
    static UiObject Cell(UiObject shade, int i) => (UiObject)Panel(shade).Find($"view/content/Тварь {i}");
    /// <summary>
    /// The label shows the sign and its parent is the button. First throws if no button shows that
    /// sign, so this also checks that the button is there.
    /// </summary>
    static UiObject Tool(UiObject shade, string glyph) => Panel(shade).GetAll<Label>().First(label => label.Text == glyph).Box.Parent as UiObject;

    [Fact]
    public void TheWheelSetsHowManyAreTakenAndAPinKeepsItOpen()
    {
        var shade = Open(4, new() { Count = true, Stay = true, Kind = "test" });
        // The wheel acts where the pointer is, so the pointer has to be on the cell first.
        desk.Move(ToolDesk.Middle(Cell(shade, 2)));
        // From 1 up to 4, and back to 3.
        foreach (int notch in (int[])[1, 1, 1, -1]) desk.Wheel(notch);
        desk.Click(Tool(shade, PIN));
        desk.Click(Cell(shade, 2));
        desk.Click(Cell(shade, 1));
        // One click on the second cell takes three at once. The first cell still takes one, so the
        // count belongs to a cell and not to the whole palette.
        Assert.Equal(["Тварь 2", "Тварь 2", "Тварь 2", "Тварь 1"], told);
        // Read from the file and not from memory, to show that the pin has been saved.
        Assert.Equal("test/tool/under", GameConfig.LoadFile().values.game.pickerPins);

        // A second click on the pin takes it off. The next choice then closes the palette,
        // although its look has Stay set.
        desk.Click(Tool(shade, PIN));
        desk.Click(Cell(shade, 1));
        Assert.False(shade.Lives());
    }

    [Fact]
    public void APinnedPaletteStaysScrolledToWhatWasChosen()
    {
        var shade = Open(60, new());
        desk.Click(Tool(shade, PIN));
        desk.Move(ToolDesk.Middle(Cell(shade, 10)));
        for (int i = 0; i < 5; i++) desk.Wheel(-1);
        float at = Panel(shade).Get<ScrollView>().Offset;
        desk.Click(Cell(shade, 25));
        Assert.Equal(["Тварь 25"], told);
        // Without this the next check would also hold for a list that never scrolled.
        Assert.True(at > 100);
        Assert.Equal(at, Panel(shade).Get<ScrollView>().Offset);
    }

    [Fact]
    public void AnItemCanBeDroppedBesideThePanelButNotOnIt()
    {
        var shade = Open(4, new() { Stay = true });
        // The first drag ends on the panel, the second beside it.
        desk.Drag(Cell(shade, 1), new(20, 0));
        Assert.Empty(told);
        desk.Drag(Cell(shade, 1), new(-300, 100));
        // The drop is the only thing told: a drag doesn't count as a click on the item too.
        Assert.Equal(["drop Тварь 1"], told);
        Assert.Null(desk.Canvas.Find("dragGhost"));
    }

    [Fact]
    public void TheChoiceOfPartsClosesWithItsPalette()
    {
        var item = Item("Тварь 1");
        item.Steps = [new("Тело", [new("одно", null), new("другое", null)])];
        var shade = Picker.Open(desk.Canvas, under, () => [item], new() { Stay = true });
        desk.Click((UiObject)Cell(shade, 1).Find("assembly"));
        Assert.Single(desk.Canvas.GetAll<ShadeClose>());
        // The palette goes without a click on the choice of parts, which has to follow it within a
        // frame.
        shade.Discard();
        desk.Frames(1);
        Assert.Empty(desk.Canvas.GetAll<ShadeClose>());
    }

    [Fact]
    public void ItIsFoundWhereItWasLeftButAlwaysOnTheScreen()
    {
        // What isn't a place is passed over, and another palette's place is kept.
        GameConfig.I.game.pickerPlaces = "broken;other:0.5,0.5;/tool/under:NaN,1";
        var shade = Open(4, new());
        var start = Panel(shade).ScreenRect();
        // Takes the panel 3 pixels in from its lower left corner and carries it 50 to the right
        // and 20 up.
        desk.Move(new(start.X + 3, start.Y + 3));
        desk.Left(down: true);
        desk.Move(new(start.X + 53, start.Y + 23));
        desk.Left(down: false);
        shade.Discard();
        desk.Frames(1);
        // A new palette with the same key must stand where the discarded one was left.
        Rect again = Panel(Open(4, new())).ScreenRect();
        Assert.Equal(start.X + 50, again.X, 0.2f);
        Assert.Equal(start.Y + 20, again.Y, 0.2f);
        // The broken entry is gone, the other palette's entry is unchanged, and this one's place
        // is written after it.
        Assert.StartsWith("other:0.5,0.5;/tool/under:", GameConfig.I.game.pickerPlaces);

        GameConfig.I.game.pickerPlaces = "/tool/under:2,-1";
        Rect clamped = Panel(Open(4, new())).ScreenRect();
        // The place 2,-1 lies beyond the right and lower edges, so the panel is moved back until
        // it touches both.
        Assert.Equal((Display.Width, 0), (clamped.Right, clamped.Y));
        // The palette is still open while the window gets 200 pixels narrower, so the panel has to
        // move along with the right edge.
        WindowShapeTests.Resize(Display.Width - 200, Display.Height);
        desk.Frames(1);
        var panel = Panel((UiObject)desk.Canvas.Children.Last());
        Assert.Equal(desk.Canvas.Rect.Right, panel.Place.X + panel.Size.X);
    }

    /// <summary>Such as those of robots and creatures, whose buttons are neighbours.</summary>
    [Fact]
    public void TwoPalettesThatStayOpenStandSideBySide()
    {
        var first = Open(40, new() { Stay = true });
        var second = Open(40, new() { Stay = true, Tools = true });
        desk.Click(Tool(second, "\uE5FE"));
        Rect left = Panel(first).ScreenRect(), right = Panel(second).ScreenRect();
        // Which of the two stands on the left doesn't matter. They are only put in order, so that
        // one comparison can show that they don't overlap.
        if (left.X > right.X) (left, right) = (right, left);
        Assert.True(left.Right <= right.X && left.X >= 0 && right.Right <= Display.Width, $"{left} and {right}");
    }

    [Fact]
    public void TheSearchLooksThroughTitlesAndSubtitles()
    {
        GameConfig.I.game.pickerCols = 9;
        var shade = Open(40, new() { Search = true, Tools = true });
        var box = shade.GetAll<TextField>().Single();
        box.Text = " seVEN ";
        // Spaces around the word and the case of its letters don't count: " seVEN " finds
        // "Seventh". Cells that don't match are switched off but remain children, hence the filter
        // by Active.
        Assert.Equal(["Тварь 7"], Panel(shade).Find("view/content").Children.Where(cell => cell.Active).Select(cell => cell.Name));
        box.Text = "";
        Assert.True(Cell(shade, 40).Active);
    }

    [Fact]
    public void OrderAndColumnsAreThereAgainAfterAStart()
    {
        const string BY_DATE = "\uE5FE", BY_NAME = "\uE415";
        GameConfig.I.game.pickerCols = 9;
        var shade = Open(4, new() { Tools = true });
        // The buttons show what holds now: 9 columns were cut to the most, 5. After those come the fewest, 3.
        desk.Click(Tool(shade, "5"));
        desk.Click(Tool(shade, BY_DATE));
        // ToolCols is what holds now, and the file is what the next start will read. A click on a
        // button that shows the present state goes on to the next one, so the click on BY_DATE
        // leaves the order by name.
        Assert.Equal((3, 1), (Picker.ToolCols, GameConfig.LoadFile().values.game.pickerByName));
        desk.Click(Tool(shade, BY_NAME));
        var kept = GameConfig.LoadFile().values.game;
        Assert.Equal((3, 0), (kept.pickerCols, kept.pickerByName));
    }

    [Fact]
    public void AnOpenPaletteCostsNoMemory()
    {
        // The extras are all on together, over 40 cells, so that whatever they do in each frame is
        // measured.
        Open(40, new() { Search = true, Tools = true, Count = true, Biomes = true });
        desk.AssertCostsNoMemory();
    }
}
