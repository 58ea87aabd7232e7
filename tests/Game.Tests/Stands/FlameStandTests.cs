using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Stands;

public class FlameStandTests
{
    static SceneObject Box => Scenes.All<FlameStand>().Single().Object.Find("FlameStandUi/box");
    static HeavyDrone Drone => Scenes.All<FlameStand>().Single().Object.Find("heavy_drone").Get<HeavyDrone>();
    static string Power => Box.GetAll<Label>().Select(label => label.Text).Single(text => text.StartsWith("Мощность"));

    static UiObject Button(string caption) =>
        (UiObject)Box.GetAll<Label>().Single(label => label.Text == caption).Object.Parent;

    [Fact]
    public void TheDroneTestsItsEngineHoversAndFlies()
    {
        using var desk = new MenuDesk("--flame");
        var sliders = Box.GetAll<Slider>().ToArray();
        var (heightSlider, powerSlider) = (sliders[0].Box, sliders[2].Box);
        float ground = Drone.Ground, home = Drone.PadSpot.X;

        // The engine test runs at full power from its 11th second to its 13th.
        desk.ClickOn(Button("Прогон"));
        desk.Party.Seconds(11);
        Assert.Equal((1, "Мощность: 100 % — полная"), (Drone.Power, Power));
        // A click on a slider's middle sets half the power, and half the greatest height, to which the drone then climbs.
        desk.ClickOn(powerSlider);
        desk.ClickOn(heightSlider);
        desk.Party.Seconds(6);
        Assert.Equal(("Мощность: 50 % — рабочий", new Vector2(home, ground + 130)), (Power, Drone.Pos));

        // As near to the headquarters as the settings allow, it still stands on the ground.
        GameConfig.I.robots.landGap = 0;
        desk.ClickOn(Button("Сесть справа"));
        desk.Party.Until(() => Drone.Parked, 120);
        Assert.InRange(Vector2.Distance(Drone.GroundSpot(side: 1), Drone.Pos), 0, 3);
        Assert.Equal("Мощность: 0 % — выключен", Power);

        desk.ClickOn(Button("До дерева и обратно"));
        float tree = World.I.Plinth.X;
        desk.Party.Until(() => Drone.Parked && Math.Abs(Drone.Pos.X - tree) < 160, 240);
        desk.Party.Until(() => !Drone.Parked, 3);
        desk.Party.Until(() => Drone.Parked, 240);
        Assert.Equal(home, Drone.Pos.X, 3f);

        ReleaseMode.Toggle();
        desk.Party.Frames();
        Assert.False(Box.ActiveInTree);
    }
}
