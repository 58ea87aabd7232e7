using Game.Tests.Drawn;
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Tools.Units;

public class UnitForgeTests
{
    /// <summary>The joint of a worker's head, and how high it sits before anybody moves it.</summary>
    const string HEAD = "head_worker/head/chassis_biped+body_worker_hammer";
    const float HEAD_UP = 15;

    /// <summary>The signs of the buttons that step a number.</summary>
    const string UP_ICON = "\uE070", DOWN_ICON = "\uE06D";

    static UiObject Page => (UiObject)Scenes.Find("World").Find("SettingsMenu/root/window/main/forge");

    /// <summary>A control by its sign or caption, in one of the page's parts.</summary>
    static UiObject Button(SceneObject part, string sign) =>
        part.GetAll<Selectable>().Select(s => s.Box).First(box => box.Find("label")?.Get<Label>()?.Text == sign);

    /// <summary>The row of the joint that carries the head.</summary>
    static SceneObject HeadRow =>
        Page.GetAll<Label>().First(label => label.Text == "Голова" && label.Object.Parent.Name == "joint").Object.Parent;

    static float HeadHeight(Robot robot) => robot.Object.Find("head").LocalPosition.Y;

    [Fact]
    public void AJointIsMovedAndSavedAndLivingRobotsChange()
    {
        using (var desk = new MenuDesk("--forge"))
        {
            int before = desk.Party.World.Robots.Count;
            // A right click orders one robot more with the next left click.
            var spawn = Page.GetAll<CountedSpawn>().First();
            desk.RightClickOn((UiObject)spawn.Object);
            desk.ClickOn((UiObject)spawn.Object);
            Assert.False(World.I.SettingsOpen);
            var made = desk.Party.World.Robots[before..];
            Assert.Equal((2, 24f), (made.Count, made[1].X - made[0].X));
            desk.Party.Frames();
            float height = HeadHeight(made[0]);

            World.I.Menu.OpenForge();
            desk.Party.Frames(2);
            desk.ClickOn(Button(HeadRow, "▲"));
            desk.ClickOn(Button(HeadRow, "▲"));
            desk.ClickOn(Button(Page, "Сохранить"));
            // This step isn't saved, so it is taken back when the window closes.
            desk.ClickOn(Button(HeadRow, "▲"));
            desk.AssertCostsNoMemory();
            World.I.Menu.Close();
            desk.Party.Frames(2);
            Assert.Equal(height + 2, HeadHeight(made[0]));
        }
        using (new MenuDesk()) Assert.Equal(new(0, HEAD_UP + 2), UnitFit.Joints.Single(joint => joint.Key == HEAD).Value);
    }

    [Fact]
    public void ARaisedRobotTakesItsLightAlong()
    {
        using var party = new Party("--seed=5", "--peace");
        var robot = party.World.SpawnFor(Robot.Role.Repairman, side: 1, x: 300);
        party.Frames(2);
        float head = HeadHeight(robot), light = Light();
        foreach (var joint in UnitFit.Joints.Where(joint => joint.Key.Contains("/lift/"))) joint.Set(new(0, 5));
        party.Frames(2);
        Assert.Equal((head + 5, light + 5), (HeadHeight(robot), Light()));

        float Light() => robot.Object.GetAll<Light2D>()[0].Object.LocalPosition.Y;
    }

    /// <summary>The side list names the page in amber while there are edits. Those that aren't saved end with the page.</summary>
    [Fact]
    public void TheSideListTellsOfEdits()
    {
        using var desk = new MenuDesk("--forge");
        var list = Scenes.Find("World").Find("SettingsMenu");
        Assert.False(Amber());
        desk.ClickOn(Button(HeadRow, "▲"));
        Assert.True(Amber());
        Entry("Роботы").Object.GetAbove<Button>().Click();
        desk.Party.Frames(2);
        Assert.False(Amber());

        Label Entry(string title) => list.GetAll<Label>().First(label => label.Text == title);
        bool Amber() => Entry("Конструктор юнитов").Color == SettingsMenu.AMBER;
    }

    /// <summary>Titles of numbers in the folded area, and where each ends after many steps down, and then 30 steps up.</summary>
    [Theory]
    [InlineData("Ноги", "Подброс: интервал", "1", "31")]
    [InlineData("Ховер", "Подброс: высота", "0", "3")]
    [InlineData("Ховер", "Марево: ширина от оси", "1", "31")]
    public void NumbersStayWithinTheirLimits(string chassis, string number, string least, string after)
    {
        using var desk = new MenuDesk("--forge");
        var kit = UnitFit.Kits[0];
        kit.Axes[0].Index = kit.Axes[0].Names.IndexOf(chassis);
        desk.ClickOn(Page.GetAll<Label>().First(label => label.Text.StartsWith("Дополнительно")).Box);
        var line = Page.GetAll<Label>().First(label => label.Text == number).Object.Parent;
        var value = line.Find("counter").Children[0].Find("label").Get<Label>();
        for (int i = 0; i < 40; i++) Button(line, DOWN_ICON).Get<Button>().Click();
        Assert.Equal(least, value.Text);
        for (int i = 0; i < 30; i++) Button(line, UP_ICON).Get<Button>().Click();
        Assert.Equal(after, value.Text);
    }

    [Fact]
    public void EscapeClosesTheListOfUnitsBeforeThePage()
    {
        using var desk = new MenuDesk("--forge");
        desk.ClickOn(Button(HeadRow, "▲"));
        desk.ClickOn(Button(Page, UnitFit.Kits[0].Title));
        Assert.True(Page.Find("list").Active);
        desk.Press(Key.Escape);
        // The page is still open, and the change isn't saved yet.
        Assert.Equal((false, true, true), (Page.Find("list").Active, World.I.SettingsOpen, UnitFit.Fresh));
    }

    [Fact]
    public void TheMouseWheelChangesNothingUnderAnotherPanel()
    {
        var mouse = Devices.AddVirtualMouse("Mouse");
        using var window = new WindowParty(["--seed=5", "--forge"]);
        var title = (UiObject)HeadRow.Children.First(part => part.Get<Label>()?.Text == "Голова");
        Vector2 at = title.ToWorld(title.Rect.Center), head = default;
        LauncherMenu.Toggle();
        Turn();
        Assert.Equal(new(0, HEAD_UP), head);
        LauncherMenu.Toggle();
        Turn();
        Assert.Equal(new(0, HEAD_UP + 1), head);

        void Turn()
        {
            mouse.SetState(at);
            window.Party.Seconds(0.5f);
            mouse.SetState(at, new(0, 1));
            window.Party.Frames();
            mouse.SetState(at);
            window.Party.Frames();
            head = UnitFit.Find(HEAD).Value;
        }
    }

    /// <param name="x">where the creature appears; the base is at 0</param>
    [Theory]
    [InlineData(-700)]
    [InlineData(700)]
    public void AConjuredCreatureComesToTheBaseAndChangesNoChoiceOfParts(float x)
    {
        using var desk = new MenuDesk("--walls");
        var alien = Bestiary.All.First(card => card.Alien != null);
        var kit = UnitFit.Kits.Single(kit => kit.Group == "Твари" && kit.Title == alien.Title);
        int[] last = [.. kit.Axes.Select(axis => axis.Index = axis.Count - 1)];
        for (int i = 0; i < 5; i++) CheatDeck.SpawnCreature(alien.Number, picks: null, x);
        Assert.Equal(last, kit.Axes.Select(axis => axis.Index));
        var conjured = desk.Party.World.Enemies[^5..];
        desk.Party.Seconds(3);
        Assert.All(conjured, enemy => Assert.True(Math.Abs(enemy.X) < Math.Abs(x) - 100, $"It is at {enemy.X}."));
    }

    /// <param name="x">where the animal appears; the base is at 0</param>
    [Theory]
    [InlineData(-700)]
    [InlineData(700)]
    public void AConjuredAnimalGoesHomeWithoutCrossingTheBase(float x)
    {
        using var party = new Party("--seed=5", "--peace");
        UnitFit.Kits.First(kit => kit.Group == "Живность").Spawn(x);
        var animal = party.World.fauna.Beasts[^1];
        party.World.CycleT = World.DayLength - 1;
        party.Seconds(15);
        Assert.True(Math.Abs(animal.X) > Math.Abs(x) + 30, $"It is at {animal.X}.");
    }

    /// <param name="x">where the gunner appears; the base is at 0</param>
    [Theory]
    [InlineData(-700)]
    [InlineData(700)]
    public void AConjuredGunnerGuardsTheSideOnWhichHeAppears(float x)
    {
        using var party = new Party("--seed=5", "--peace");
        UnitFit.Kits.Single(kit => kit.Title == "Военный").Spawn(x);
        party.Seconds(20);
        Assert.Equal(Math.Sign(x), Math.Sign(party.World.Robots[^1].X));
    }
}
