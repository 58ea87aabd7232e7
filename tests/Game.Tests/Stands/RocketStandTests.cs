using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Stands;

public class RocketStandTests
{
    static SceneObject Panel => Scenes.Find("World").Find("RocketStand/RocketStandPanel");
    static HeavyDrone Drone => World.I.Stage.Find("heavy_drone").Get<HeavyDrone>();

    static void Press(MenuDesk desk, string caption) =>
        desk.ClickOn((UiObject)Panel.GetAll<Label>().Single(label => label.Text == caption).Object.Parent);

    /// <summary>Waits until the stand is open and all parts of the rocket are made. Returns the workshop of the engines.</summary>
    static Smelter MakeParts(MenuDesk desk)
    {
        desk.Party.Until(() => World.I.Rockets.IsOpen, 3);
        var shops = World.I.Stage.GetAll<PartWorkshop>();
        var smelter = World.I.Stage.GetAll<Smelter>()[0];
        // The other workshops finish their parts at once; the smelter only begins, and takes its time.
        foreach (var shop in shops) shop.Rush();
        smelter.Rush();
        desk.Party.Until(() => smelter.Ready && shops.All(shop => shop.Ready), 300);
        return smelter;
    }

    [Fact]
    public void TheDroneFliesAndFetchesWhatIsFinished()
    {
        using var desk = new MenuDesk("--polygon=ракета");
        desk.Party.Until(() => World.I.Rockets.IsOpen, 3);
        Assert.Contains("Полигон ракеты: открыт", desk.Party.Said);
        // Beside the tower at 520, beside the engines at 1900, and on its pad above the headquarters.
        foreach (var (button, at) in new[]
        {
            ("Дрон: к вышке", new Vector2(276, 0)), ("Дрон: двигатели", new(1764, 0)), ("Дрон: на площадку", new(0, 140)),
        })
        {
            Press(desk, button);
            desk.Party.Frames(30);
            desk.Party.Until(() => Drone.Parked, 120);
            Assert.True(Vector2.Distance(at, Drone.Pos) < 3, $"{button}: {Drone.Pos}");
        }

        Press(desk, "Забрать двигатель");
        Assert.Contains("Полигон ракеты: двигатель ещё не готов или дрон занят", desk.Party.Said);
        Press(desk, "Купель: пуск");
        var smelter = World.I.Stage.GetAll<Smelter>()[0];
        desk.Party.Until(() => smelter.Ready, 300);
        Press(desk, "Забрать двигатель");
        desk.Party.Frames(30);
        // If the drone obeyed in the middle of its job, the workshop would wait for it in vain.
        Press(desk, "Дрон: на площадку");
        desk.Party.Until(() => !smelter.HandingOver && Drone.Parked, 200);
        // Where the stand has the drone put engines down.
        Assert.Contains(new Vector2(1040, 0),
            World.I.Stage.Children.Where(thing => thing.Name == "starship_eng").Select(thing => thing.Position));
    }

    /// <summary>The drone wakes in slow motion, which neither holds it up nor outlives the stand.</summary>
    [Fact]
    public void TheRocketIsPutTogether()
    {
        using var desk = new MenuDesk("--carousel");    // the same stand, opened at the workshop that makes the cabin
        var w = World.I;
        desk.Party.Until(() => w.Rockets.IsOpen, 3);
        Assert.Contains("Полигон ракеты: открыт, герой в «Карусели», ремонтников 2", desk.Party.Said);
        Assert.Equal([Robot.Role.Repairman, Robot.Role.Repairman], w.Robots.Select(robot => robot.Job));
        MakeParts(desk);
        // A hero who comes near the base wakes the drone.
        w.BringHero(100);
        desk.Party.Until(() => SlowMotion.Factor < 0.5f, 5);
        w.Rockets.Close();
        desk.Party.Seconds(3);
        Assert.False(SlowMotion.Active);

        w.Sandbox.Show(Sandbox.Preset.Rocket);
        desk.Party.Frames(2);
        Press(desk, "Сборка: показ вышки");
        desk.Party.Seconds(25);
        Assert.True(w.Stage.GetAll<Smelter>()[0].Shipped);
        Assert.All(w.Stage.GetAll<PartWorkshop>(), shop => Assert.True(shop.Shipped));
        Press(desk, "Сборка: заново");
        desk.Party.Frames(2);
        Assert.False(w.Stage.GetAll<Smelter>()[0].Shipped);
    }

    /// <summary>The hero comes near and begins the assembly while the drone is out for a part that a button wants.</summary>
    [Fact]
    public void TheDroneBringsWhatAButtonWantsBeforeTheRocketsParts()
    {
        using var desk = new MenuDesk("--polygon=ракета");
        var w = World.I;
        var smelter = MakeParts(desk);
        Press(desk, "Забрать кабину");
        desk.Party.Seconds(1);
        w.BringHero(100);
        desk.Party.Until(() => smelter.HandingOver, 120);
        Assert.DoesNotContain(w.Stage.GetAll<PartWorkshop>(), shop => shop.HandingOver);
    }

    [Fact]
    public void ATowerThatIsClearedWhileTheDroneIsOutStaysEmpty()
    {
        using var desk = new MenuDesk("--polygon=ракета");
        var w = World.I;
        var smelter = MakeParts(desk);
        w.BringHero(100);
        desk.Party.Until(() => smelter.HandingOver, 30);
        Press(desk, "Сборка: заново");
        desk.Party.Until(() => !smelter.HandingOver, 200);
        Assert.False(w.Stage.Find("rocket_assembly/starship_eng_in_tower").Get<SpriteRenderer>().Enabled);
    }
}
