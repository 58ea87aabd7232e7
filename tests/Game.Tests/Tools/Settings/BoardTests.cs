/*
 * Opens the settings window at a given page and works the boards on it as a developer would:
 * creatures' cards, the forecast of red nights, achievements and layout rules. Each test starts
 * with Open, which makes the desk and with it the world that Menu and Page rely on. Parts are then
 * found by path under Page and clicked, and the outcome is read both from the texts shown and from
 * the data behind them, such as GameConfig, Bestiary or LayoutRules.
 */
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Tools.Settings;

/// <summary>A developer at the boards that stand among the settings' rows.</summary>
public sealed class BoardTests : IDisposable
{
    /// <summary>
    /// Null until Open is called, since the page is given to the desk when it is made. Dispose
    /// allows for that.
    /// </summary>
    MenuDesk desk;

    static SettingsMenu Menu => World.I.Menu;
    static UiObject Page => (UiObject)Menu.Object.Find("root/window/main/viewport/content");
    static GameConfig.EnemyCfg Enemies => GameConfig.I.enemies;

    public void Dispose() => desk?.Dispose();

    void Open(string page)
    {
        desk = new("--settings=" + page);
        Menu.Open();
        desk.Party.Frames(5);
    }

    /// <summary>
    /// Searched anew at each use, because the filter changes which cards are on the page.
    /// </summary>
    static UiObject[] Cards => [.. Page.Children.Where(part => part.Name.StartsWith("unit_")).Cast<UiObject>()];
    static UiObject Card(string creature) => Cards.First(card => card.Name == "unit_" + creature);
    static string[] Texts(SceneObject part) => [.. part.GetAll<Label>().Select(label => label.Text)];

    void Choose(string line)
    {
        // The same words can stand on several buttons. Last takes the one added latest, which is
        // in the open list of options and not on the page beneath it.
        desk.ClickOn(Menu.Object.GetAll<Button>().Select(b => b.Box).Last(b => Texts(b).FirstOrDefault() == line));
        desk.Party.Frames(2);
    }

    [Fact]
    public void ACreaturesCardUnfoldsAndItsValuesAreEditedThere()
    {
        Open("Твари/инд");
        var card = Card("Пиявка");
        float shut = card.Rect.H, page = Page.Rect.H;
        var head = (UiObject)card.Find("head");
        desk.Click(head, head.Rect.X + 200, head.Rect.Center.Y);
        desk.Party.Seconds(0.5f);
        // The card grows by more than 200, and the page must grow with it so that the rest can
        // still be scrolled to.
        Assert.True(card.Rect.H > shut + 200 && Page.Rect.H > page, $"{card.Rect.H}, {Page.Rect.H}");

        string share = Texts(head).First(text => text.EndsWith('%'));
        var weight = (UiObject)card.Find("leechWeight/slider");
        // One pixel from the left end sets the weight to about 0.
        desk.Click(weight, weight.Rect.X + 1, weight.Rect.Center.Y);
        Assert.Equal(0, Enemies.leechWeight, 0.05f);
        // The old share wasn't 0% already, so the 0% in the head must come from this change.
        Assert.NotEqual("0%", share);
        Assert.Contains("0%", Texts(head));
        desk.AssertCostsNoMemory();

        // The right button folds them all, and then unfolds them all.
        desk.RightClickOn((UiObject)card.Find("head/share"));
        desk.Party.Seconds(0.5f);
        // Folded cards are all of the same height, so the first card's height serves for all.
        Assert.All(Cards, one => Assert.Equal(shut, one.Rect.H, 0.01f));
        desk.RightClickOn((UiObject)card.Find("head/share"));
        desk.Party.Seconds(0.5f);
        // A card with a single child has only its head and nothing to unfold, so it is left out.
        Assert.All(Cards.Where(one => one.Children.Count > 1), one => Assert.True(one.Rect.H > shut));
    }

    [Fact]
    public void ACreaturesBiomesAreTickedAndFilterTheCards()
    {
        Open("Твари/инд");
        var homes = (UiObject)Card("Бабайка").Find("head/homes");
        Assert.Equal(["Везде"], Texts(homes));
        desk.ClickOn(homes);
        desk.Party.Seconds(0.3f);
        string[] all = [.. Biomes.All.Select(biome => biome.Title)];
        Choose(all[1]);
        Assert.False(Bestiary.All.First(card => card.Title == "Бабайка").LivesOn(Biomes.All[1]));
        // One biome was unticked, so the value is no longer the -1 of "everywhere" but is made up
        // of the biomes that remain.
        Assert.True(HomesAttribute.Has(Enemies.boogieHomes, Biomes.All[0]) && Enemies.boogieHomes > 0);
        // With the others unticked as well, none is left: the value is 0 and the head says so.
        foreach (string title in all.Where((_, i) => i != 1)) Choose(title);
        Assert.Equal((0f, "Нигде"), (Enemies.boogieHomes, Texts(homes)[0]));
        Choose("Везде");
        Assert.Equal(-1, Enemies.boogieHomes);
        // Chosen again, "everywhere" ticks each biome by itself.
        Choose("Везде");
        // Unticks the first biome alone, so that the filter below has a reason to leave this
        // creature out.
        Choose(all[0]);
        // The pointer leaves the list and the list is closed, so that the next click reaches the
        // page.
        desk.Point(new(3, 3));
        Menu.CloseOptionList();
        desk.Party.Frames(2);

        desk.ClickOn((UiObject)Page.Find("unitFilter/biome " + Biomes.All[0].Key));
        string[] here = [.. Bestiary.All.Where(card => card.LivesOn(Biomes.All[0])).Select(card => "unit_" + card.Title)];
        // Makes sure that the untick has counted. Otherwise the comparison below could hold with
        // the creature in both lists.
        Assert.DoesNotContain("unit_Бабайка", here);
        Assert.Equal(here.Order(), Cards.Select(card => card.Name).Order());
    }

    [Fact]
    public void TheForecastTellsTheRedNights()
    {
        Open("Твари/общие");
        Choose("Посмотреть прогноз");
        var body = Menu.Object.GetAll<Image>().Single(image => image.Object.Name == "body").Object;
        var sols = body.GetAll<Image>().Where(image => image.Object.Name.StartsWith("sol")).ToList();
        // The forecast has one entry for each of 60 sols, in the order of the pictures. A picture
        // with little green in it is a red night.
        Assert.Equal(World.I.RedForecast(60), sols.Select(sol => sol.Color.G < 0.5f));
        // At least one red night is needed, or a board that never shows any would pass too.
        Assert.Contains(sols, sol => sol.Color.G < 0.5f);
        desk.AssertCostsNoMemory();
    }

    [Fact]
    public void AClickOnAnAchievementShowsItsCard()
    {
        Open("Достижения");
        var toasts = Scenes.All<AchievementToast>().Single().Object.Find("cards");
        int before = toasts.Children.Count;
        // All groups are folded, and the last one is opened again.
        desk.RightClickOn((UiObject)Page.Find("group"));
        // The first group takes the right click for all of them, while this click opens only the
        // last.
        desk.ClickOn((UiObject)Page.Children.Last(part => part.Name == "group"));
        desk.ClickOn((UiObject)Page.Find("ach_" + Achievements.KINDS[0].Id));
        desk.Party.Seconds(1);
        // The click adds a card to the toasts, which are outside the settings page.
        Assert.True(toasts.Children.Count > before);
    }

    [Theory]
    [InlineData("Управление", "Буст|Shift, двойное ←/→, A/D и держать|левый курок, правый курок, двойное ←/→ и держать")]
    [InlineData("Биомы/Пустыня", "Памятка биома")]
    [InlineData("Подсветки", "1|2|3|4")]
    public void PagesHaveTheirBoards(string page, string texts)
    {
        Open(page);
        // Gives the expected texts that the page lacks, so it may show others besides these.
        Assert.Empty(texts.Split('|').Except(Texts(Page)));
        desk.AssertCostsNoMemory();
    }

    [Fact]
    public void ARuleKeepsWhatADeveloperThinksOfIt()
    {
        const int OK = 0;
        Open("Разметчик");
        var rule = LayoutRules.All[0];
        var mark = (UiObject)Page.Find("rules/mark");
        // The mark may be set or not at the start. The test turns it over and back, and so leaves
        // it as it was.
        bool was = LayoutRules.Has(rule.Id, OK);
        // The words' meanings fold away from above the rules.
        float below = mark.Position.Y;
        desk.ClickOn((UiObject)Page.Find("terms"));
        // Found again after the click, so that the position and the next clicks belong to the mark
        // now on the page.
        mark = (UiObject)Page.Find("rules/mark");
        // With the meanings folded away the rules move up by more than 200.
        Assert.True(mark.Position.Y > below + 200);
        desk.ClickOn(mark);
        Assert.Equal(!was, LayoutRules.Has(rule.Id, OK));
        // A mark that isn't set is still there to be clicked, but fully clear.
        Assert.Equal(!was, mark.Get<Image>().Color.A > 0);
        desk.ClickOn(mark);
        Assert.Equal(was, LayoutRules.Has(rule.Id, OK));
    }
}
