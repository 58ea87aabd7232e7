/*
 * Drives the settings window with a simulated pointer and checks that edits of creature lists, the
 * calendar of nights and the portraits reach GameConfig. xUnit builds a new instance for each
 * test, so the constructor opens the window afresh and Dispose ends the desk. Tests look up parts
 * by name or caption, click or drag them on the desk, and compare GameConfig.I with their
 * expectations, or with what LoadFile reads back where saving matters.
 */
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Tools.Settings;

public sealed class CreatureRowsTests : IDisposable
{
    /// <summary>
    /// The page named here must be the one shown, because tests take the first pickIcon they meet
    /// and expect it to fill yard.nightUnits.
    /// </summary>
    readonly MenuDesk desk = new("--settings=На задворках");
    readonly SettingsMenu menu;

    public CreatureRowsTests()
    {
        menu = desk.Party.World.Menu;
        menu.Open();
        desk.Party.Frames(5);
    }

    public void Dispose() => desk.Dispose();

    UiObject Part(string name) => menu.Object.GetAll<Image>().Select(image => image.Box).First(box => box.Name == name);
    /// <summary>
    /// A caption such as ↺ can occur more than once, so the last match is taken; with none, Last
    /// throws and the test fails.
    /// </summary>
    UiObject Button(string caption) =>
        menu.Object.GetAll<Button>().Select(button => button.Box).Last(box => box.GetAll<Label>().Any(label => label.Text == caption));

    [Fact]
    public void ACreatureIsAddedToAListAndNoneTwice()
    {
        // The list has pairs: a creature's number, and the seconds from one of its kind to the next.
        Add("Перископ");
        // The list starts as three pairs, 1, 20, 2, 8, 6, 15, and the new pair 15, 20 goes to its
        // end.
        Assert.Equal([1, 20, 2, 8, 6, 15, 15, 20], GameConfig.I.yard.nightUnits);
        Add("Пиявка");
        // This creature was already listed, so there are still four pairs, 8 numbers.
        Assert.Equal(8, GameConfig.I.yard.nightUnits.Length);
        menu.CloseOptionList();
        desk.Party.Frames(2);
        desk.ClickOn(Button("↺"));
        Assert.Equal([1, 20, 2, 8, 6, 15], GameConfig.I.yard.nightUnits);

        void Add(string creature)
        {
            var icons = menu.Object.GetAll<Button>().Select(button => button.Object.Find("pickIcon"));
            desk.ClickOn((UiObject)icons.First(icon => icon != null).Parent);
            desk.ClickOn(Button(creature));
            desk.Party.Frames(5);
        }
    }

    [Fact]
    public void APinnedPaletteAddsOneCreatureAfterTheOther()
    {
        const string PIN = "\uE259";
        var icons = menu.Object.GetAll<Button>().Select(button => button.Object.Find("pickIcon"));
        desk.ClickOn((UiObject)icons.First(icon => icon != null).Parent);
        // Pinned, the palette stays open after a pick, so the second creature needs no new click
        // on the icon: 6 + 2 + 2 = 10 numbers.
        foreach (string button in (string[])[PIN, "Перископ", "Навозник"]) desk.ClickOn(Button(button));
        Assert.Equal(10, GameConfig.I.yard.nightUnits.Length);
        Assert.False(Button("Навозник").Get<Button>().Interactable);
    }

    [Fact]
    public void ADraggedCreatureComesOnItsNewNightOnlyAfterSaving()
    {
        // Columns 2 to 7 leave room for the drag: two nights further is 9 at most, short of the
        // last column, which stands for several nights.
        var card = CreatureCalendar.Roster().First(card => CreatureCalendar.Column(card) is > 1 and < 8);
        int from = card.FromSol;
        menu.OpenCalendar();
        Drag(card, nights: 2);
        // Until saving, only the column moves; FromSol keeps its night.
        Assert.Equal((from + 2, from), (CreatureCalendar.Column(card), card.FromSol));
        desk.ClickOn(Button("Отмена"));
        Assert.Equal(from, CreatureCalendar.Column(card));

        menu.OpenCalendar();
        Drag(card, nights: 2);
        Drag(card, nights: -1);
        desk.ClickOn(Button("Сохранить"));
        Assert.Equal(from + 1, card.FromSol);
        Assert.Equal(from + 1f, CreatureCalendar.FromField(card).GetValue(GameConfig.LoadFile().values.enemies));
    }

    /// <summary>The calendar writes the file by itself, and the window must notice later that the value was changed back.</summary>
    [Fact]
    public void TheCreaturesCardTakesBackWhatTheCalendarHasSaved()
    {
        var card = CreatureCalendar.Roster().First(card => CreatureCalendar.Column(card) is > 1 and < 8);
        int from = card.FromSol;
        menu.OpenCalendar();
        Drag(card, nights: 2);
        desk.ClickOn(Button("Сохранить"));
        var night = CreatureCalendar.FromField(card);
        // JumpToRow gets an index among pages, so sections with a Mark.Inside are left out before
        // counting.
        var pages = SettingsMenu.AllSections.Where(section => string.IsNullOrEmpty(section.Mark.Inside)).ToList();
        menu.JumpToRow(pages.FindIndex(page => page.Field.Name == nameof(GameConfig.enemies)), night);
        desk.Party.Seconds(1);
        desk.ClickOn(Part(night.Name).GetAll<Button>().Select(button => button.Box).Last(box => SettingsMenu.Caption(box).Text == "↺"));
        Assert.Equal(from, card.FromSol);
        // The value in memory is back at once, but the file is compared only after another second.
        desk.Party.Seconds(1);
        Assert.Equal((float)from, night.GetValue(GameConfig.LoadFile().values.enemies));
    }

    /// <summary>The calendar's last column stands for the tenth night and all later ones.</summary>
    [Fact]
    public void ACreatureThatIsDraggedToAndFroKeepsItsLateNight()
    {
        var card = CreatureCalendar.Roster()[0];
        CreatureCalendar.FromField(card).SetValue(GameConfig.I.enemies, 14f);
        menu.OpenCalendar();
        // Night 14 stands in column 10; three to the left is 7, three back is 10 again, and saving
        // must yield 14, not 10.
        Drag(card, nights: -3);
        Drag(card, nights: 3);
        desk.ClickOn(Button("Сохранить"));
        Assert.Equal(14, card.FromSol);
    }

    /// <summary>The click that closes a palette also reaches what lies below it.</summary>
    [Fact]
    public void TheWindowClosesAtOnceAlsoWhileAPaletteIsOpen()
    {
        var icons = menu.Object.GetAll<Button>().Select(button => button.Object.Find("pickIcon"));
        desk.ClickOn((UiObject)icons.First(icon => icon != null).Parent);
        desk.Party.Seconds(0.5f);
        var close = Part("header").Children.OfType<UiObject>().MaxBy(part => part.Position.X);
        desk.ClickOn(close);
        Assert.False(menu.IsOpen);
    }

    /// <summary>
    /// Drags a creature's tile by whole nights, to the left if negative: hover, press, move while
    /// held, release. The tile is looked up anew for each drag, as an earlier one may have moved
    /// it, and WorldScale turns the distance into world units.
    /// </summary>
    void Drag(Bestiary.Card card, int nights)
    {
        const float COLUMN = 64;   // width of a night in the calendar
        desk.Party.Seconds(0.5f);
        var tile = Part(card.Title);
        var at = tile.ToWorld(tile.Rect.Center);
        desk.Point(at);
        desk.Point(at, down: true);
        desk.Point(at + new Vector2(COLUMN * nights, 0) * tile.WorldScale, down: true);
        desk.Point(at + new Vector2(COLUMN * nights, 0) * tile.WorldScale);
    }

    [Fact]
    public void OnlyPortraitsThatWereTunedAreKept()
    {
        var card = Bestiary.All[3];
        menu.OpenAvatars();
        desk.Party.Seconds(0.5f);
        for (int i = 0; i < 2; i++) desk.Wheel(Part(card.Title), 1);
        Assert.Empty(GameConfig.I.game.avatars);
        desk.ClickOn(Button("Сохранить"));
        // The creature's number, the zoom, and the shift. Two notches of the wheel make the picture 1.21 times as large.
        Assert.Equal([card.Number, 1.21f, 0, 0], GameConfig.I.game.avatars.Select(v => MathF.Round(v, 3)));
        Assert.Equal(GameConfig.I.game.avatars, GameConfig.LoadFile().values.game.avatars);
        Assert.Equal(1.21f, CreatureAvatar.Get(card.Number).Scale, 0.001f);
    }
}
