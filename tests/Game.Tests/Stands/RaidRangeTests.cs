using Game.Tests.Drawn;
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Stands;

public class RaidRangeTests
{
    /// <summary>Buttons of the upper panel, from the left. RAISE builds the next wall, BREAK removes the outermost.</summary>
    const int PLAY = 0, AGAIN = 1, DICE = 2, RAISE = 3, BREAK = 4;

    /// <summary>BARE hides all walls, so that the raid heads for the headquarters; WALLED puts them back.</summary>
    const int WALLED = 5, BARE = 6;

    static UiObject Top => (UiObject)Scenes.Find("RaidRangeUi").Find("top");
    static void Press(int button) => Click("button", button);
    static void Night(int n) => Click("night", n - 1);

    /// <param name="i">0 to 2 are the caves on the left, 3 to 5 those on the right, each from the nearest out.</param>
    static void Cave(int i) => Click("cave", i);

    static void Click(string name, int i) => Top.Children.Where(part => part.Name == name).ElementAt(i).Get<Button>().Click();

    // The stand's name may be Russian, in capitals, and with spaces around it.
    static Party Open(params string[] keys) => new(["--polygon= НАБЕГИ ", "--seed=5", .. keys]);

    /// <summary>Who has come out on the left, with all that makes it dangerous.</summary>
    static string[] Crowd(World world) =>
        [.. world.Enemies.Where(enemy => enemy.Side < 0).Select(enemy => $"{enemy.GetType().Name} {enemy.MaxHp} {enemy.Hp}")];

    [Theory]
    [InlineData(4)]
    [InlineData(7)]
    public void ItPlaysTheSameNightAsTheGame(int sol)
    {
        string[] real;
        using (var party = new Party("--seed=5", "--day=" + sol))
        {
            party.Frames(5);
            // It is evening; play goes on until all creatures of the sol's night are out.
            party.World.CycleT = World.DayLength - 0.05f;
            party.Until(() => party.World.raidOut > 0 && party.World.raidOut == party.World.schedule.Count, 20);
            real = Crowd(party.World);
        }
        using var range = Open();
        range.Frames(5);
        Night(sol);
        Press(PLAY);
        range.Until(() => range.World.raidOut > 0 && range.World.raidOut == range.World.schedule.Count, 20);
        Assert.NotEmpty(real);
        Assert.Equal(real, Crowd(range.World));
        Assert.DoesNotContain(range.World.Enemies, enemy => enemy.Side > 0);
    }

    /// <summary>The pause menu reads the mouse itself, so the panels behind it would answer to the same click.</summary>
    [Fact]
    public void AClickOnThePauseMenuDoesNotReachThePanelsBehindIt()
    {
        using var desk = new MenuDesk("--polygon=raids");
        var night = (UiObject)Top.Children.Where(static part => part.Name == "night").ElementAt(8);
        desk.Press(Key.Escape);
        Assert.True(ReleaseMenu.IsOpen);
        desk.ClickOn(night);
        Assert.Equal(1, World.I.scheduleDay);
        desk.Press(Key.Escape);
        Assert.False(ReleaseMenu.IsOpen);
        desk.ClickOn(night);
        Assert.Equal(9, World.I.scheduleDay);
    }

    [Fact]
    public void ItWaitsForThePauseKeyAndPlaysOnceMore()
    {
        using var party = Open();
        var keyboard = Devices.AddVirtualKeyboard("Keyboard");
        var world = party.World;
        party.Seconds(2);
        Assert.True(RaidRange.Holds && !world.IsNight);
        Assert.Equal(World.DayLength, world.CycleT, 0.1f);
        Assert.False(world.hero.Object.ActiveInTree || world.MainStage.GetAll<Prop>().Length > 0);
        Assert.NotEmpty(world.MainStage.GetAll<Hq>());

        // A tool that pauses the world neither starts the raid nor takes the view from the cave.
        float view = world.InspectViewX(0);
        foreach (var toggle in (Action[])[Inspector.Toggle, LauncherMenu.Toggle, StatsWindow.Toggle, world.ToggleMenu])
        {
            toggle();
            party.Seconds(1);
            Assert.True(RaidRange.Holds && Halt.Paused);
            toggle();
            party.Seconds(1);
            Assert.True(RaidRange.Holds && !Halt.Paused);
            Assert.Equal(view, world.InspectViewX(0));
        }

        void Tap(Key key)
        {
            keyboard.SetState(key);
            party.Frames(2);
            keyboard.SetState();
            party.Seconds(1);
        }

        // No second player joins where not even the first one walks.
        Tap(Key.J);
        Assert.False(Seat.Two);
        Tap(Key.Enter);
        Assert.False(RaidRange.Holds || Halt.Paused);
        Assert.True(world.IsNight);
        party.Until(() => world.Enemies.Count > 0, 20);
        // It has grown dark. The raid from a farther cave begins in the morning.
        party.Seconds(10);
        Cave(1);
        Assert.True(RaidRange.Holds && world.Enemies.Count == 0 && !world.IsNight);
        Assert.Equal((0, 1f), (world.CycleT, world.Daylight));
        Cave(0);
        Press(PLAY);
        party.Until(() => world.IsNight, 20);
        party.Until(() => !world.IsNight, World.NightLength + 1);
        // What grows at dawn elsewhere doesn't grow here.
        Assert.Empty(Scenes.All<Cocoon>());
        Press(AGAIN);
        Assert.True(RaidRange.Holds && world.Enemies.Count == 0);

        int seed = world.RaidSeed;
        Press(DICE);
        Assert.NotEqual(seed, world.RaidSeed);
    }

    /// <summary>
    /// The night is planned again even when one kind takes the place of another whose name begins with the same letter.
    /// </summary>
    [Fact]
    public void TheNightThatWaitsFollowsTheSettings()
    {
        const float ALL = 1e9f;
        using var party = Open();
        party.Frames(5);
        Night(12);
        var cfg = GameConfig.I.enemies;
        // Both may come on all nights. Else the stand would also notice the change by nights on which only one of them may.
        cfg.leechFrom = cfg.gliderFrom = 1;
        foreach (bool gliders in (bool[])[false, true])
        {
            (cfg.leechWeight, cfg.gliderWeight) = gliders ? (0f, ALL) : (ALL, 0f);
            party.Seconds(1);
            Assert.NotEmpty(party.World.schedule);
            Assert.All(party.World.schedule, exit => Assert.Equal(gliders ? "Планер" : "Пиявка", exit.Breed.Name));
        }

        // The crowd comes out later. When the day gets longer, the stand still waits at the day's end.
        float first = party.World.schedule[0].At;
        GameConfig.I.rifts.firstSpawnDelay = GameConfig.I.rifts.crowdDelayMax = first + 9;
        party.Seconds(1);
        Assert.Equal(first + 9, party.World.schedule[0].At, 1f);
        GameConfig.I.world.dayLength *= 2;
        party.Seconds(1);
        Press(PLAY);
        party.Seconds(1);
        Assert.True(party.World.IsNight);
    }

    /// <summary>A periscope sets out in the morning, hours before the dusk at which the stand waits.</summary>
    [Fact]
    public void NobodyComesOutBeforeTheNightIsPlayed()
    {
        using var party = Open("--biome=desert");
        // One for each side.
        (GameConfig.I.enemies.periscopeWeight, GameConfig.I.enemies.periscopeMax) = (1e9f, 2);
        party.Frames(5);
        Night(12);
        party.Seconds(1);
        Assert.Contains(party.World.schedule, exit => exit.Breed.Early && exit.Side < 0);
        Assert.Empty(party.World.Enemies);
        Press(PLAY);
        party.Seconds(5);
        Assert.Single(party.World.Enemies, enemy => enemy is Periscope);
    }

    /// <summary>Caves nearer than the chosen one are shut, and a far crowd sets out by day.</summary>
    [Fact]
    public void AFartherCaveIsChosen()
    {
        using var party = Open();
        // Without a mouse the view wouldn't glide to the cave.
        Devices.AddVirtualMouse("Mouse");
        party.Frames(5);
        var world = party.World;
        Night(12);
        Cave(4);
        var right = world.Caves.Where(cave => cave.X > 0).OrderBy(cave => cave.X);
        Assert.Equal([false, true, true], right.Select(cave => cave.Alive));
        Assert.Equal((1, 0f), (RaidRange.ActiveSide, world.CycleT));
        // The crowd may reach the walls later in the night, and so leaves later.
        float leaves = world.schedule[0].At;
        GameConfig.I.rifts.farArrive += 0.1f;
        party.Seconds(1);
        Assert.True(world.schedule[0].At > leaves + 1);
        Press(PLAY);
        party.Until(() => world.Enemies.Count > 0, World.DayLength + 20);
        Assert.All(world.Enemies, enemy => Assert.InRange(enemy.X, World.CAVE_X + 1, 2 * World.CAVE_X));
        party.Seconds(1);
        Assert.InRange(world.InspectViewX(0), World.CAVE_X, 2 * World.CAVE_X);
    }

    [Fact]
    public void WallsComeBackAsTheyWere()
    {
        using var party = Open();
        party.Frames(5);
        var world = party.World;
        // The levels of the walls on the left, a digit each, from the base outwards.
        string Levels() =>
            string.Concat(world.Walls.Where(wall => wall.Side < 0).OrderBy(wall => wall.Slot).Select(wall => wall.Level));
        string bare = Levels();
        foreach (int button in (int[])[RAISE, RAISE, BREAK, RAISE]) Press(button);
        Assert.StartsWith("110", Levels());
        world.WallAt(side: -1, slot: 1).Restore(new() { side = -1, slot = 1, ruin = 2 });

        Press(BARE);
        Press(RAISE);
        Assert.Equal((bare, 0), (Levels(), world.WallAt(side: -1, slot: 1).Ruin));
        Press(WALLED);
        Assert.StartsWith("100", Levels());
        Assert.Equal(2, world.WallAt(side: -1, slot: 1).Ruin);

        Press(PLAY);
        var wall = world.WallAt(side: -1, slot: 0);
        wall.Restore(new() { side = -1, slot = 0 });
        // What creatures have thrown doesn't hit the wall that comes back.
        var above = wall.Pos + new Vector2(-90, 20);
        new SceneObject("boulder", world.Stage).Add<Boulder>().Init(above, wall.X);
        new SceneObject("shell", world.Stage).Add<SandShell>().Init(above, wall.X, damage: 1, theft: 0, owner: null, fromGround: false);
        Press(AGAIN);
        party.Seconds(4);
        Assert.StartsWith("100", Levels());
        Assert.Equal(Wall.MaxHp(1), wall.Hp);

        // The same night with walls, which the test breaks, then without them, and with them again.
        Press(PLAY);
        world.WallAt(side: -1, slot: 0).Restore(new() { side = -1, slot = 0 });
        Press(BARE);
        Press(AGAIN);
        Assert.Equal(bare, Levels());
        Press(WALLED);
        Assert.StartsWith("100", Levels());

        // The raid began without walls, which were put up again meanwhile.
        Press(BARE);
        Press(PLAY);
        Press(WALLED);
        Press(AGAIN);
        Assert.StartsWith("100", Levels());
    }

    /// <summary>
    /// A click raises a wall, the right button breaks it, and a drag only moves the view. Pointing at a creature shows its card.
    /// </summary>
    [Fact]
    public void TheMouseBuildsSteersAndAsks()
    {
        using var party = Open();
        var mouse = Devices.AddVirtualMouse("Mouse");
        party.Frames(5);
        var world = party.World;
        var eye = world.ViewCamera(0);
        var wall = world.WallAt(side: -1, slot: 0);

        void Point(Vector2 at, bool left = false, bool right = false)
        {
            mouse.SetState(at, wheel: default, left, right);
            party.Frames();
        }

        Vector2 OnScreen(Vector2 at)
        {
            world.InspectAt = at.X;
            party.Frames(2);
            return new(eye.ToScreen(at).X, eye.ToScreen(at).Y);
        }

        var middle = OnScreen(wall.Pos + new Vector2(0, 10));
        Point(middle);
        Point(middle, left: true);
        Point(middle);
        Assert.Equal(1, wall.Level);
        Point(middle, left: true);
        for (int i = 1; i <= 20; i++) Point(middle + new Vector2(5 * i, 0), left: true);
        Point(middle);
        Assert.Equal(1, wall.Level);
        Assert.True(eye.Object.Position.X < wall.X - 10);
        middle = OnScreen(wall.Pos + new Vector2(0, 10));
        void RightClick()
        {
            Point(middle, right: true);
            Point(middle);
        }

        // The click that puts a tool away does nothing else.
        Inspector.Open();
        Point(middle);
        RightClick();
        Assert.Equal((false, 1), (Cheats.Inspect, wall.Level));
        Cheats.Kill = true;
        RightClick();
        Assert.Equal((false, 1), (Cheats.Kill, wall.Level));

        // A click that kills a wall doesn't build it again, but the view can still be dragged. Only the tape measure takes drags
        // for itself.
        Cheats.Kill = true;
        Point(middle, left: true);
        Point(middle);
        Assert.Equal(0, wall.Level);
        float x = eye.Object.Position.X;
        Point(middle, left: true);
        Point(middle + new Vector2(50, 0), left: true);
        Point(middle + new Vector2(50, 0));
        Assert.True(eye.Object.Position.X < x);
        Cheats.Kill = false;
        middle = OnScreen(wall.Pos + new Vector2(0, 10));
        Cheats.Tape = true;
        x = eye.Object.Position.X;
        Point(middle, left: true);
        Point(middle + new Vector2(50, 0), left: true);
        Point(middle);
        Assert.Equal((0, x), (wall.Level, eye.Object.Position.X));
        Cheats.Tape = false;
        Press(RAISE);
        RightClick();
        Assert.Equal(0, wall.Level);

        Press(PLAY);
        party.Until(() => world.Enemies.Count > 0, 20);
        var card = Scenes.Find("RaidRangeUi").Find("card");
        Assert.False(card.Active);
        Halt.Paused = true;
        Point(OnScreen(world.Enemies[0].AimPoint));
        party.Frames(2);
        Assert.True(card.Active);
    }

    /// <summary>All panels fit on the busiest nights too, once the film is fitted to the screen's width.</summary>
    [Fact]
    public void AllPanelsFitOnTheScreen()
    {
        using var window = new WindowParty(["--polygon=raids", "--seed=7"]);
        var root = (UiObject)Scenes.Find("RaidRangeUi");
        ((UiObject)root.Find("low/button")).Get<Button>().Click();
        foreach (int night in (int[])[1, 13, 23, 30])
        {
            Night(night);
            window.Party.Frames(3);
            Assert.NotNull(((UiObject)root.Find("low/film")).Get<RawImage>().Texture);
            UiObject[] parts =
            [
                .. new[] { "top", "low", "difficulty", "robots", "top/minimap", "top/biomes" }.Select(root.Find).Cast<UiObject>(),
                .. Top.Children.Where(part => part.Name == "cave").Cast<UiObject>(),
            ];
            for (int i = 0; i < parts.Length; i++)
            {
                var box = parts[i].ScreenRect();
                Assert.True(box.X >= 0 && box.Y >= 0 && box.Right <= Display.Width && box.Top <= Display.Height, parts[i].Name);
                foreach (var other in parts.Skip(i + 1).Select(part => part.ScreenRect()))
                    Assert.False(box.X < other.Right && other.X < box.Right && box.Y < other.Top && other.Y < box.Top,
                        parts[i].Name);
            }
        }
    }

    [Fact]
    public void PanelsThatWereDraggedOnAWiderScreenAreSeen()
    {
        string[] panels = ["top", "low", "robots", "difficulty"];
        foreach (string panel in panels)
        {
            Prefs.Set($"raidrange.{panel}.x", panel is "top" or "low" ? 1500f : -1500f);
            Prefs.Set($"raidrange.{panel}.y", 0f);
        }
        using var party = Open();
        party.Frames(3);
        foreach (string panel in panels)
        {
            var box = ((UiObject)Scenes.Find("RaidRangeUi").Find(panel)).ScreenRect();
            Assert.True(box.X >= 0 && box.Right <= Display.Width, $"{panel} {box}");
        }
    }

    [Theory]
    [InlineData(7.25f, "7,3", "0:07")]
    [InlineData(9.96f, "10,0", "0:10")]
    [InlineData(10.4f, "10", "0:10")]
    [InlineData(75, "75", "1:15")]
    [InlineData(-75, "-75,0", "−1:15")]
    public void TimesAreTold(float seconds, string inSeconds, string clock) =>
        Assert.Equal((inSeconds, clock), (RaidRange.Secs(seconds), RaidRange.Clock(seconds)));
}
