using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Base;

public class AssemblyMenuTests
{
    static UiObject Panel => (UiObject)Scenes.Find("assembly");

    static UiObject Host()
    {
        SettingsMenu.EnsureEventSystem();
        return (UiObject)Canvas.Make("tools", 30000).Object;
    }

    static AssemblyMenu.Step Step(string name, int options) =>
        new(name, [.. Enumerable.Range(0, options).Select(i => new AssemblyMenu.Option(name + i, null))]);

    internal static void OpenForRobot()
    {
        var unit = RobotPicker.Units(hero: false, armedOnly: true)[0];
        AssemblyMenu.Open(Host(), screen: new(200, 500), unit.Steps, picks => unit.Parts(picks[0]), done: null);
    }

    /// <summary>
    /// There are tiles a0 to a4, b0, c0 and c1; step b leaves no choice, so it isn't asked for. A dot waits half a second.
    /// "panel" is a click on the menu's margin, which does nothing. "beside" is a click next to the menu, which closes it, but
    /// not in the first quarter of a second. A double click skips the steps that follow: −1.
    /// </summary>
    [Theory]
    [InlineData("a4 . c1",        "4 0 1")]
    [InlineData("a1 a2 . a2 c0",  "2 0 0")]
    [InlineData("a3 a3",          "3 0 -1")]
    [InlineData("beside a1 c1",   "1 0 1")]
    [InlineData(". panel a1 c1",  "1 0 1")]
    [InlineData("a1 . beside",    null)]
    public void ClicksChooseStepByStep(string clicks, string answer)
    {
        using var desk = new MenuDesk();
        var host = Host();
        string said = null;
        AssemblyMenu.Open(host, screen: new(5000, -50), [Step("a", 5), Step("b", 1), Step("c", 2)], preview: null, picks =>
            said = string.Join(' ', picks));
        desk.Party.Frames();
        Dictionary<string, Vector2> places = [];
        foreach (string click in clicks.Split(' '))
        {
            // The menu was opened at x = 5000, and yet lies within the window.
            Assert.True(Panel.Place.X + Panel.Size.X <= host.Rect.Right && Panel.Place.Y - Panel.Size.Y >= host.Rect.Y);
            if (click == ".") desk.Party.Seconds(0.5f);
            else if (click is "panel" or "beside") desk.Click(Panel, click == "panel" ? 3 : -30, -3);
            else
            {
                var tile = (UiObject)Panel.GetAll<Label>().Single(label => label.Text == click).Object;
                // A tile may not move when the next row appears, or the second click would miss it.
                places.TryAdd(click, tile.Position);
                Assert.Equal(places[click], tile.Position);
                desk.Click(tile);
            }
        }
        Assert.Equal(answer, said);
        Assert.Null(Panel);
    }

    [Fact]
    public void ARobotWhoseChassisIsLeftOpenIsPicturedOnTheFirst()
    {
        using var party = new Party("--seed=5");
        var unit = RobotPicker.Units(hero: false, armedOnly: true)[0];
        Assert.Equal(unit.Parts(0), unit.Parts(AssemblyMenu.ANY));
        var picture = AssemblyMenu.Picture(Host(), unit.Parts(AssemblyMenu.ANY));
        AssemblyMenu.Fit(picture, picture.Size.Y * 2.5f);
        // Chassis, body and head, enlarged by a whole factor.
        Assert.Equal((3, 2), (picture.GetAll<Image>().Length, picture.Scale.Y));
    }
}
