using Game.Tests.Ui;
using Tarnwel;
using static Game.Tests.Stands.LentStageTests;

namespace Game.Tests.Stands;

public class SandboxTests
{
    static Sandbox Ground => World.I.Sandbox;
    static IEnumerable<SandboxKit.Item> Catalogue => SandboxKit.Groups.SelectMany(group => group.Items);
    static Entity[] OnStage => World.I.Stage.GetAll<Entity>();

    static MenuDesk Begin(params string[] keys) => new(["--polygon", "--peace", .. keys]);

    /// <summary>Gives a thing the last of its orders, which takes it off the stand.</summary>
    static void TakeAway(Entity thing) => SandboxKit.Orders(thing)[^1].Do();

    static int RowCount => Scenes.Find("World").Find("SandboxPanel/canvas/rows").Children.Count;

    static UiObject Button(string panel, string row, int i) =>
        (UiObject)Scenes.Find("World").Find($"{panel}/canvas/rows/{row}").Children[i];

    /// <summary>He keeps his half of the keyboard on every stand, stands beside the first player, and comes home with him.</summary>
    [Fact]
    public void TheSecondPlayerGoesAlongFromStandToStand()
    {
        using var desk = Begin();
        // J lets the second player join.
        desk.Press(Key.J);
        foreach (var stand in new[] { Sandbox.Preset.Parade, Sandbox.Preset.Empty, Sandbox.Preset.Rocket })
        {
            Ground.Show(stand);
            desk.Party.Frames(2);
            var second = Seat.Second.Hero;
            Assert.Equal((World.I.Stage, true), (second.Object.Parent, second.Steered));
            Assert.Equal(World.I.hero.X - SecondArrival.BEHIND_FIRST, second.X, 1f);
            float from = second.X;
            desk.Hold(Key.Right, 1);
            Assert.True(second.X > from + 20, $"{stand}: {from} to {second.X}");
        }
        Ground.CloseAll();
        Assert.Equal(World.I.MainStage, Seat.Second.Hero.Object.Parent);
    }

    /// <summary>The Home key lets no pilot out on a stand without the hero: he is in the hidden world.</summary>
    [Theory]
    [InlineData(Sandbox.Preset.Garden)]
    [InlineData(Sandbox.Preset.Packs)]
    public void ThePilotStaysInHisWalkerWhileTheWorldIsHidden(Sandbox.Preset stand)
    {
        using var desk = Begin();
        desk.Party.Seconds(1);
        Ground.Show(stand);
        World.I.SendHeroHome();
        desk.Press(Key.Home);
        Assert.False(Astronaut.Active);
    }

    /// <summary>There, arrows and the space bar mean the window: a part's place and a titan's cannon are not for them.</summary>
    [Fact]
    public void KeysInTheSettingsWindowDontReachTheStandBehindIt()
    {
        using var desk = Begin();
        var world = World.I;
        var inCode = TurretPart.Seat;
        foreach (var stand in new[] { Sandbox.Preset.Fit, Sandbox.Preset.Titan })
        {
            var seat = TurretPart.Seat;
            Ground.Show(stand);
            world.Titans.SitNow();
            desk.Party.Frames(5);
            world.ToggleMenu();
            desk.Press(Key.Right, Key.Space);
            Assert.Equal(seat, TurretPart.Seat);
            Assert.DoesNotContain(world.Stage.GetAll<TitanRig>(), static titan => titan.Charging);
            world.ToggleMenu();
            desk.Press(Key.Right, Key.Space);
        }
        Assert.NotEqual(inCode, TurretPart.Seat);
        Assert.Contains(world.Stage.GetAll<TitanRig>(), static titan => titan.Charging);
    }

    /// <summary>Each thing alone: it lives a while, has a name, survives its orders, and leaves nothing behind.</summary>
    [Fact]
    public void EveryThingCanBePutOrderedAboutAndTakenAway()
    {
        using var desk = Begin();
        foreach (var item in Catalogue)
        {
            Assert.Same(item, SandboxKit.Find(item.Key));
            Ground.Put(item);
            desk.Party.Seconds(1);
            Assert.True(OnStage.Length > 0, item.Key);
            foreach (var thing in OnStage)
            {
                Assert.NotEqual("", SandboxKit.LabelOf(thing));
                for (int i = 0; i < SandboxKit.Orders(thing).Count; i++)
                {
                    SandboxKit.Orders(thing)[i].Do();
                    // The first order for a creature kills it.
                    Assert.False(thing is Enemy { HpLeft: > 0 }, item.Key);
                    desk.Party.Frames(2);
                }
            }
            desk.Party.Seconds(1);
            Ground.Clear();
            Assert.Empty(World.I.Stage.Children);
        }
    }

    /// <summary>Players are picked like things, and each of them must still have something to play with.</summary>
    [Fact]
    public void APlayerWhoIsTakenAwayPlaysOn()
    {
        using var desk = Begin();
        desk.Party.Seconds(1);
        Ground.ToggleHero();
        desk.Press(Key.J);
        desk.Party.Seconds(1);
        TakeAway(Seat.Second.Hero);
        desk.Party.Frames(2);
        // The first player has the whole keyboard again.
        Assert.Equal((false, GameInput.KeyPart.All, true), (Seat.Two, GameInput.First.Keys, World.I.HeroOnStand));

        desk.Press(Key.Home);
        desk.Party.Until(() => Astronaut.Out, 10);
        TakeAway(Astronaut.I);
        desk.Party.Frames(2);
        float from = World.I.hero.X;
        desk.Hold(Key.D, 1);
        Assert.True(World.I.hero.X > from + 20, $"{from} to {World.I.hero.X}");
    }

    /// <summary>What can't do without others brings them. The numbers are the x of each thing.</summary>
    [Theory]
    [InlineData("Турель/Лаборатория", 10, "TurretLab 10, Turret 210")]
    [InlineData("Постройки/Робозавод", 180, "Factory 180, Annex 276, Conveyor -51")]
    [InlineData("Турель/Дрон", 300, "Conveyor 180, Drone 199")]
    [InlineData("Машины/Горожанин", 5, "Robot 5")]
    public void SomeThingsBringOthers(string key, float x, string things)
    {
        using var desk = Begin();
        SandboxKit.Find(key).Put(x);
        var there = OnStage.Select(thing => $"{thing.GetType().Name} {Maths.RoundInt(thing.X)}").ToHashSet();
        Assert.Superset(things.Split(", ").ToHashSet(), there);
    }

    /// <summary>An orb, a part, a drone or a tree would hang in the air.</summary>
    [Fact]
    public void WhatSitsOnAThingIsTakenAwayWithIt()
    {
        using var desk = Begin();
        SandboxKit.Find("Турель/Лаборатория").Put(10);
        var (turret, lab) = (World.I.Turrets[0], World.I.Labs[0]);
        turret.DebugArm();
        // Under its rubble the laboratory has a part, which is seen now.
        lab.DebugClear();
        desk.Party.Frames(2);
        SandboxKit.Find("Турель/Дрон").Put(0);
        SandboxKit.Find("Постройки/Дерево на постаменте").Put(0);
        TakeAway(turret);
        TakeAway(lab);
        TakeAway(World.I.Drone.Belt);
        TakeAway(World.I.Tree.Plinth);
        desk.Party.Frames(2);
        Assert.Empty(OnStage);
        Assert.Empty(World.I.Stage.GetAll<TreeCore>());
    }

    /// <summary>Whoever put a thing there twice by mistake takes one of them away, and uses the other.</summary>
    [Fact]
    public void OfTwoBasesTheOtherOneGoesOn()
    {
        using var desk = Begin();
        var w = World.I;
        foreach (string thing in new[] { "Постройки/Главная база", "Постройки/Робозавод", "Постройки/Станция зарядки",
            "Турель/Дрон", "Постройки/Дерево на постаменте" })
            foreach (float x in new[] { -200, 200 }) SandboxKit.Find(thing).Put(x);
        foreach (var thing in Base()) TakeAway(thing);
        desk.Party.Frames(2);
        foreach (var thing in Base()) Assert.Contains(thing, OnStage);

        Entity[] Base() => [w.Hq, w.Factory, w.Station, w.Drone, w.Tree.Plinth];
    }

    /// <summary>If that was the empty ground, the stand that the launch keys name is opened.</summary>
    [Theory]
    [InlineData(Sandbox.Preset.Yard, Sandbox.Preset.Yard)]
    [InlineData(Sandbox.Preset.Empty, Sandbox.Preset.Garden)]
    public void AReloadedWorldBeginsWithTheStandThatWasOpen(Sandbox.Preset stand, Sandbox.Preset next)
    {
        using var desk = Begin("--polygon=огород");
        Ground.Show(stand);
        World.I.Menu.LoadParty(GameStats.PartyId);
        desk.Party.Seconds(4);
        Assert.True(Ground.Standing(next), Ground.At.ToString());
    }

    [Fact]
    public void ALaboratoryServesTheTurretThatReplacesItsOwn()
    {
        using var desk = Begin();
        foreach (string key in new[] { "Турель/Лаборатория", "Турель/Дрон" }) SandboxKit.Find(key).Put(0);
        TakeAway(World.I.Turrets[0]);
        desk.Party.Frames(2);
        SandboxKit.Find("Турель/Турель").Put(200);
        // That one goes too, while another is there.
        SandboxKit.Find("Турель/Турель").Put(400);
        TakeAway(World.I.Turrets[0]);
        var turret = World.I.Turrets[0];
        turret.Dig(dt: 99);
        World.I.Labs[0].DebugClear();
        desk.Party.Until(() => !turret.WantsPart, 60);
    }

    [Fact]
    public void EachTreeGrowsByTheOrderForItsOwnPlinth()
    {
        using var desk = Begin();
        foreach (float x in new[] { -300, 300 }) SandboxKit.Find("Постройки/Дерево на постаменте").Put(x);
        var trees = World.I.Stage.GetAll<TreeCore>();
        foreach (var tree in trees) tree.Showcase(1);
        SandboxKit.Orders(trees[0].Plinth)[0].Do();
        Assert.Equal([2, 1], trees.Select(static tree => tree.Level));
    }

    [Fact]
    public void ANewDroneFetchesWhatTheOldOneWasFlyingTo()
    {
        using var desk = Begin();
        SandboxKit.Find("Постройки/Робозавод").Put(180);
        SandboxKit.Find("Турель/Кусок железа").Put(-300);
        SandboxKit.Find("Турель/Дрон").Put(0);
        desk.Party.Until(() => OreShard.All[0].Reserved, 5);
        TakeAway(World.I.Drone);
        desk.Party.Frames(2);
        SandboxKit.Find("Турель/Дрон").Put(0);
        desk.Party.Until(() => OreShard.All.Count == 0, 30);
    }

    /// <summary>A printer's part lies in its laboratory again. Iron is gone, and has to be brought anew.</summary>
    [Theory]
    [InlineData("Турель/Лаборатория", Turret.Phase.Idle)]
    [InlineData("Турель/Кусок железа", Turret.Phase.Printing)]
    public void ANewDroneServesTheTurretForWhichTheOldOneCarriedSomething(string load, Turret.Phase served)
    {
        using var desk = Begin();
        SandboxKit.Find("Постройки/Робозавод").Put(180);
        SandboxKit.Find("Турель/Турель").Put(500);
        SandboxKit.Find(load).Put(-300);
        SandboxKit.Find("Турель/Дрон").Put(0);
        var turret = World.I.Turrets[0];
        turret.Dig(dt: 99);
        // The printer lacks a part, which the drone is to bring from the laboratory. A printer that waits for iron must work already.
        if (served == Turret.Phase.Printing) turret.Unseal();
        turret.Charge(99);
        foreach (var lab in World.I.Labs) lab.DebugClear();
        desk.Party.Until(() => World.I.Drone.Carrying, 60);
        TakeAway(World.I.Drone);
        desk.Party.Frames(2);
        SandboxKit.Find("Турель/Дрон").Put(0);
        if (served == Turret.Phase.Printing) SandboxKit.Find(load).Put(-300);
        desk.Party.Until(() => turret.State == served, 60);
    }

    [Fact]
    public void EveryRobotHasTheTradeOfItsName()
    {
        using var desk = Begin();
        foreach (var role in Enum.GetValues<Robot.Role>())
        {
            SandboxKit.Find("Машины/" + SandboxKit.JobName(role)).Put(0);
            Assert.Equal(role, World.I.Robots[^1].Job);
        }
    }

    /// <summary>The verdict of a test without a window is its exit code.</summary>
    [Theory]
    [InlineData(false, 0, "Полигон: проверка списка — поставлено 40, сорвалось 0")]
    [InlineData(true, 1, "Полигон: «Сломанная» не встала — нет листа")]
    public void TheSelfTestEndsWithItsVerdict(bool broken, int code, string said)
    {
        using var party = new Party("--boxtest", "--seed=5");
        if (broken)
            SandboxKit.Groups[0].Items.Add(new("Сломанная", Icon: null, _ => throw new InvalidDataException("нет листа")));
        party.Until(() => party.Said.Contains(said), 3);
        party.Seconds(3);
        Assert.Equal(code, App.ExitCode);
    }

    /// <summary>A stand is closed with a base, a war and the hero on it. The world is then as it was before.</summary>
    [Theory]
    [InlineData(Sandbox.Preset.Empty)]
    [InlineData(Sandbox.Preset.Garden)]
    [InlineData(Sandbox.Preset.Parade)]
    [InlineData(Sandbox.Preset.Rocket)]
    [InlineData(Sandbox.Preset.Polygon)]
    [InlineData(Sandbox.Preset.Titan)]
    public void TheWorldComesBackFromUnderAStand(Sandbox.Preset stand)
    {
        using var desk = Begin();
        var world = World.I;
        Ground.CloseAll();
        var home = (world.Hq, world.Factory, world.Station, world.Drone, world.Tree);
        var (before, things) = (Saved(world), Things(world));
        Ground.Show(stand);
        foreach (var item in Catalogue) item.Put(item.Offset);
        if (!world.HeroOnStand) world.BringHero(0);
        desk.Party.Seconds(10);
        Ground.CloseAll();
        Assert.Equal(before, Saved(world));
        Assert.Equal(home, (world.Hq, world.Factory, world.Station, world.Drone, world.Tree));
        Assert.Equal(things, Things(world));
    }

    /// <summary>
    /// A broken walker is built anew in the open, and a dead player goes on at once. Neither costs the party a spare body or, when
    /// there is none, its end.
    /// </summary>
    [Theory]
    [InlineData(Sandbox.Preset.Empty,  0, 3)]
    [InlineData(Sandbox.Preset.Yard,   0, 3)]
    [InlineData(Sandbox.Preset.Rocket, 0, 0)]
    [InlineData(Sandbox.Preset.Empty,  1, 3)]
    [InlineData(Sandbox.Preset.Empty,  1, 0)]
    public void WhoFallsStaysOnTheStand(Sandbox.Preset stand, int seat, int bodies)
    {
        using var desk = Begin("--coop");
        var world = World.I;
        world.SpareBodies = bodies;
        Ground.Show(stand);
        world.BringHero(0);
        var hero = Seat.All[seat].Hero;
        hero.X = 0;
        desk.Party.Until(() => !hero.HitByEnemy(grams: 100) && !hero.IsWhole, 20);
        desk.Party.Until(() => hero.IsWhole, 20);
        world.BringHero(200);
        desk.Party.Until(() => !hero.HitByEnemy(grams: 100) && hero.Status == Protagonist.Life.Dead, 20);
        desk.Party.Until(() => hero.IsWhole, 5);
        Assert.Equal((true, world.Stage, false), (world.HeroOnStand, hero.Object.Parent, Respawn.Reviving(seat)));

        // Leaving the stand while a player dies costs nothing either.
        world.BringHero(200);
        desk.Party.Until(() => !hero.HitByEnemy(grams: 100) && hero.Status == Protagonist.Life.Dead, 20);
        Ground.CloseAll();
        desk.Party.Seconds(5);
        Assert.Equal((bodies, false), (world.SpareBodies, world.GameOver));
    }

    /// <summary>A base that was put up by hand comes back in the next run. A file that can't be read isn't lost.</summary>
    [Theory]
    [InlineData(Sandbox.Preset.Empty)]
    [InlineData(Sandbox.Preset.Garden)]
    public void TheSlotBringsASetUpBack(Sandbox.Preset stand)
    {
        string kept;
        int count;
        File.WriteAllText(SandboxSave.Path, "{ \"preset\": ");
        using (Begin())
        {
            Assert.Equal(-1, Ground.LoadSlot());
            Ground.Show(stand);
            Ground.Clear();
            if (stand == Sandbox.Preset.Garden) World.I.Garden.Clear();
            float x = -600;
            foreach (var item in Catalogue) item.Put(x += 30);
            World.I.BringHero(77);
            kept = Layout();
            count = Ground.SaveSlot();
        }
        Assert.Equal("{ \"preset\": ", File.ReadAllText(SandboxSave.Path + ".broken"));
        using (Begin())
        {
            Assert.Equal(count, Ground.LoadSlot());
            Assert.True(Ground.Standing(stand) && World.I.HeroOnStand);
            Assert.Equal(kept, Layout());
        }
    }

    /// <summary>The buttons of a stand go on with what came from the slot, and what was taken away stays away.</summary>
    [Fact]
    public void AStandKnowsWhatTheSlotBrought()
    {
        using var desk = Begin();
        var (world, range) = (World.I, World.I.Polygon);
        Ground.Show(Sandbox.Preset.Polygon);
        for (int tier = 0; tier < 2; tier++) range.CycleWall();
        range.AddTurret();
        range.SetOrder(Polygon.Duty.Hold);
        range.SetMode(Enemy.Drill.Stand);
        range.PickUnit(RobotPicker.Units(hero: false, armedOnly: true)[0], chassis: 0);
        range.PickFoe(BeastParts.Frog.Number);
        world.BringHero(0);
        Ground.SaveSlot();
        Ground.LoadSlot();
        // The robots' post is 27 pixels behind the wall, which stands at 60.
        Assert.Equal((2, 33f, true), (range.WallLevel, range.Post, range.HeroHere));
        Assert.True(Assert.Single(world.Robots).HoldGround && Assert.Single(world.Turrets).Rooted);
        Assert.Equal(Enemy.Drill.Stand, Assert.Single(world.Enemies).Mode);
        range.AddTurret();
        range.CycleWall();
        Assert.Equal((1, 1, 1), (world.Turrets.Count, world.Orbs.Count, world.Walls.Count));

        Ground.Show(Sandbox.Preset.Yard);
        world.Yard.WipeRobots();
        // The first of the yard's own robots is a miner.
        world.Yard.AddWorker(Robot.Role.Repairman, x: -333);
        world.Yard.ShowPartDrop();
        world.Yard.ShowBegging();
        Ground.SaveSlot();
        Ground.LoadSlot();
        Assert.Equal((Robot.Role.Repairman, -333f), Assert.Single(world.Robots.Select(static robot => (robot.Job, robot.X))));
        // The yard's own, and one for each show beside it. The part for the first show comes back too.
        world.Yard.ShowBegging();
        desk.Party.Frames(2);
        Assert.Equal(3, world.Turrets.Count);
        Assert.Contains(OnStage, static thing => thing is TurretPart { HaulReady: true });
    }

    /// <summary>What was put there: neither the hero, who comes to the middle of the view, nor the animals far away.</summary>
    static string Layout() => string.Join('\n', OnStage
        .Where(thing => thing is not Protagonist && Math.Abs(thing.X) < Sandbox.HALF)
        .Select(thing => $"{SandboxKit.NameOf(thing)} {thing.GetType().Name} {Maths.RoundInt(thing.X)}").Order());

    /// <summary>The new process gets the launch keys as they are: no shell splits one at its spaces or quotes.</summary>
    [Fact]
    public void TheWindowBeginsAnewWithItsOwnKeys()
    {
        if (OperatingSystem.IsWindows()) return;
        string heard = Path.Combine(Folders.Persistent, "heard");
        LauncherMenu.ProgramPath = Path.Combine(Folders.Persistent, "any name");
        File.WriteAllText(LauncherMenu.ProgramPath, $"#!/bin/sh\nprintf '%s,' \"$@\" > '{heard}.tmp' && mv '{heard}.tmp' '{heard}'");
        File.SetUnixFileMode(LauncherMenu.ProgramPath, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        using var desk = Begin("--note=a \"b\" $HOME;ls");
        Ground.RestartWindow();
        Assert.True(App.Ending && SpinWait.SpinUntil(() => File.Exists(heard), 30_000));
        Assert.EndsWith(",--polygon,--peace,--note=a \"b\" $HOME;ls,", File.ReadAllText(heard));
    }

    [Fact]
    public void ThingsArePutPickedNamedAndRemovedWithTheMouse()
    {
        using var desk = Begin();
        const int BUILDINGS = 1, CAPTIONS = 6;
        desk.ClickOn(Button("SandboxPanel", "row0", BUILDINGS));
        desk.ClickOn(Button("SandboxPanel", "row1", 0));
        var wall = Assert.Single(World.I.Walls);
        Assert.Equal(SandboxKit.Find("Постройки/Стена").Offset, wall.X);
        desk.ClickOn(Button("SandboxPanel", "row0", BUILDINGS));

        desk.ClickOn(Button("SandboxPanel", "row0", CAPTIONS));
        desk.Party.Frames(2);
        var label = Scenes.Find("World").Find("SandboxLabels/labels").GetAll<Label>().Single();
        Assert.Equal("стена", label.Text);

        var onWall = Camera.Main.ToScreen(wall.Pos + new Vector2(20, 12)).AsVector2();
        desk.Point(onWall);
        desk.Point(onWall, down: true);
        desk.Point(onWall);
        Assert.Same(wall, Ground.Picked);
        // Row 1 now has the orders for the wall; this one takes the wall away.
        desk.ClickOn(Button("SandboxPanel", "row1", 1));
        desk.Party.Frames();
        Assert.False(wall.Lives() || World.I.Walls.Count > 0);
        Assert.Null(Ground.Picked);

        // When a thing goes by itself, the row with the orders for it goes too.
        SandboxKit.Find("Постройки/Стена").Put(wall.X);
        desk.Point(onWall, down: true);
        desk.Point(onWall);
        Assert.Equal(2, RowCount);
        Ground.Picked.Object.Discard();
        desk.Party.Frames(2);
        Assert.Equal(1, RowCount);
        desk.AssertCostsNoMemory();
    }

    /// <summary>In whatever window, and however the places in it are rounded.</summary>
    [Fact]
    public void TheNamesOfThingsInOnePlaceStandAboveEachOther()
    {
        using var desk = Begin();
        for (int i = 0; i < 3; i++) SandboxKit.Find("Залежи/Куча кристаллов").Put(0);
        Ground.Labels = true;
        for (int height = 360; height < 720; height += 10)
        {
            WindowShapeTests.Resize(1280, height);
            desk.Party.Frames();
            var names = Scenes.Find("World").Find("SandboxLabels/labels").GetAll<Label>().Select(label => label.Box.Place.Y).Order().ToArray();
            Assert.Equal([names[0], names[0] + 16, names[0] + 32], names, (a, b) => Math.Abs(a - b) < 0.1f);
        }
    }

    /// <summary>With a tree and its crew on the stand, and again when everything was taken away.</summary>
    [Fact]
    public void EveryButtonOfTheGardenWorks()
    {
        using var desk = Begin("--polygon=огород");
        desk.Party.Until(() => World.I.GardenOpen, 3);
        var garden = World.I.Garden;
        Assert.True(garden.Tree != null && garden.Tree.Plinth.Paid);
        Assert.Equal((5, 0f), (World.I.Robots.Count, World.I.hero.X));
        for (int round = 0; round < 2; round++)
            foreach (var (row, buttons) in ((string, int)[])[("garden", 28), ("garden-meadow", 8)])
                for (int i = 0; i < buttons; i++)
                {
                    desk.ClickOn(Button("GardenPanel", row, i));
                    desk.Party.Frames(20);
                }
        Assert.Empty(World.I.Robots);
        Assert.Empty(World.I.Enemies);
    }
}
