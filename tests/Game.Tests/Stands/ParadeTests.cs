using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Stands;

public class ParadeTests
{
    static readonly string[] EXHIBITS =
    [
        "Annex", "Wall", "ChargeStation", "Wreck", "Wreck", "Wreck", "Turret", "Turret", "TurretLab", "TurretOrb", "OreNode", "Rock",
        "TreeCore", "MastDemo", "MastDemo",
    ];

    /// <summary>After a while every exhibit is where its caption is, with its mast up; everyone else is still in place.</summary>
    [Fact]
    public void EverythingStaysInItsRow()
    {
        using var desk = new MenuDesk("--polygon=парад");
        var w = World.I;
        desk.Party.Until(() => w.ParadeOpen, 3);
        int soldiers = RobotParts.SoldierHead.Bodies.Count, herds = FaunaKinds.All.Count;
        // Pixels by which soldiers and herds lengthen the row on each side.
        int added = 110 * soldiers + 76 * herds;
        // Half the row's length, and where the hero stands.
        float half = 3591 + added, hero = 647 - added;
        // BEYOND: pixels past each end of the row where the hero can go. TO_ROBOTS: pixels from him to the first worker.
        // EXHIBITS_WIDTH: pixels from the row's left end within which all exhibits stand.
        const float BEYOND = 150, TO_ROBOTS = 620, EXHIBITS_WIDTH = 1796;
        Assert.Equal((half + BEYOND, hero), (w.Parade.Half, w.hero.X));
        float[] robots = [.. w.Robots.Select(robot => robot.X)];
        // Two miners dig at the deposits. Then come five workers, the soldiers and four gardeners.
        Assert.Equal((2 + 5 + soldiers + 4, hero + TO_ROBOTS), (robots.Length, robots[2]));
        desk.Party.Seconds(8);

        Assert.Equal(robots, w.Robots.Select(robot => robot.X));
        Assert.Equal(2 * herds, w.Parade.herd.Count(beast => beast.Lives() && beast.Pinned));
        var row = w.Stage.Children.Where(thing => thing.Position.X < EXHIBITS_WIDTH - half && EXHIBITS.Contains(thing.Name))
            .OrderBy(thing => thing.Position.X).ToArray();
        Assert.Equal(EXHIBITS, row.Select(thing => thing.Name));
        Assert.All(w.Annexes.Concat<Entity>(w.Walls).Concat(w.Wrecks),
            thing => Assert.True(thing.AntennaExtent() > 5, thing.Object.Name));

        w.BringHero(row[6].Position.X);
        desk.Party.Seconds(2);
        var captions = w.Stage.Find("ParadeLabels").GetAll<Label>(inactiveToo: true);
        var shown = Enumerable.Range(0, row.Length).Where(i => captions[i].Object.Active).ToArray();
        Assert.InRange(shown.Length, 5, 9);
        foreach (int i in shown)
        {
            Assert.StartsWith($"{i + 1} · ", captions[i].Text);
            Assert.Equal(Camera.Main.ToScreen(row[i].Position).X, captions[i].Box.ToWorld(Vector2.Zero).X, 1f);
        }
    }

    /// <summary>Rain that was made by hand goes on during the parade and after it.</summary>
    /// <param name="held">Whether a storm was forced before the parade.</param>
    /// <param name="wet">Whether the parade itself brings rain, which ends with it.</param>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void TheWeatherIsAsBefore(bool held, bool wet)
    {
        using var desk = new MenuDesk("--polygon");
        var w = World.I;
        w.Sandbox.CloseAll();
        if (held) w.weather.Force(Weather.Phase.Storm, Weather.RainKind.Water);
        w.Parade.Wet = wet;
        w.Parade.Open();
        Assert.Equal(held || wet, w.weather.Rain > 0.5f);
        w.Parade.Close();
        Assert.Equal(held, w.weather.Held);
    }
}
