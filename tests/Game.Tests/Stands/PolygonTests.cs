/*
 * Tests the polygon stand from both sides: some tests click the buttons of its panel, others call
 * the Polygon object directly, and the outcome is read from the lists of World.I. A test starts
 * with Begin, which launches the game on this stand and waits until it is open; Ground, Button and
 * Rows look things up in that running world and are of no use before. Buttons are addressed by row
 * name and position, so the constants must follow the order of the panel's children. The desk is
 * disposed at the end of each test.
 */
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Stands;

public class PolygonTests
{
    /// <summary>The buttons of the row "ground", from the left.</summary>
    const int WIPE_CREW = 0, WALL = 1, TURRET = 2, TURRET_AT_WALL = 3, BRAWL = 4, CLEAR = 5, WIPE_FOES = 6;

    /// <summary>Buttons of the rows "crew" and "foes". CARDS is in both.</summary>
    const int CREW_STAYS = 1, CEASEFIRE = 3, FOES_STAY = 1, FOES_ATTACK = 3, CARDS = 4;

    /// <summary>
    /// Looked up anew at each use, so it belongs to the world that the current test has started.
    /// </summary>
    static Polygon Ground => World.I.Polygon;

    static MenuDesk Begin()
    {
        var desk = new MenuDesk("--polygon=стрельбище");
        // The panel and the stand are used right after this, so the desk is handed out only once
        // the stand reports that it is open.
        desk.Party.Until(() => World.I.PolygonOpen, 3);
        return desk;
    }

    static UiObject Button(string row, int i) =>
        (UiObject)Scenes.Find("World").Find($"PolygonPanel/canvas/rows/{row}").Children[i];

    /// <summary>A fight that is set up, ordered about and cleared away by the buttons alone, in another biome.</summary>
    [Fact]
    public void AFightIsRunWithTheMouse()
    {
        using var desk = Begin();
        // The biome is noted before the click changes it, because the last line of the test
        // compares with it.
        var (world, home) = (World.I, World.Biome);
        desk.ClickOn(Button("biomes", 1));
        Assert.NotEqual(home, World.Biome);

        // Each click raises the wall by a level; after the third it is gone again. Posts: the x at which gunners stand, behind the
        // wall or, without one, far back.
        float[] posts = [-210, 33, 33, 33, -210];
        // The check comes before the click: round 3 sees level 3, and round 4 sees 4 % 4 = 0 after
        // the fourth click. The fifth click leaves a wall of level 1 for the fight below.
        for (int level = 0; level < posts.Length; level++)
        {
            Assert.Equal((level % 4, posts[level]), (Ground.WallLevel, Ground.Post));
            Assert.Equal(Wall.MaxHp(level % 4), world.Walls.Sum(static wall => wall.Hp));
            desk.ClickOn(Button("ground", WALL));
        }

        desk.ClickOn(Button("ground", TURRET));
        desk.ClickOn(Button("ground", TURRET_AT_WALL));
        // Two clicks, yet one turret: the second button must not add another beside the first.
        Assert.Equal((1, 1), (world.Turrets.Count, world.Orbs.Count));

        // Three workers and 5 to 7 fighters, against 6 to 9 creatures.
        desk.ClickOn(Button("ground", BRAWL));
        Assert.InRange(world.Robots.Count, 8, 10);
        Assert.InRange(world.Enemies.Count, 6, 9);
        desk.ClickOn(Button("crew", CREW_STAYS));
        desk.ClickOn(Button("crew", CEASEFIRE));
        desk.ClickOn(Button("foes", FOES_STAY));
        Assert.All(world.Robots, static robot => Assert.True(robot.HoldGround && robot.HoldFire));
        // A copy of the numbers, which stays as it is while the creatures live on. The comparison
        // is exact and by position in the list, so a creature that is lost fails it as well as one
        // that moves.
        var places = world.Enemies.ConvertAll(static foe => foe.X);
        desk.Party.Seconds(1);
        Assert.Equal(places, world.Enemies.ConvertAll(static foe => foe.X));

        desk.ClickOn(Button("foes", FOES_ATTACK));
        desk.Party.Seconds(3);
        desk.ClickOn(Button("ground", WIPE_CREW));
        desk.ClickOn(Button("ground", WIPE_FOES));
        // The wiped need not vanish at once, so they get time; CLEAR below has to empty the stage
        // without a frame in between.
        desk.Party.Seconds(5);
        Assert.Empty(world.Robots);
        Assert.Empty(world.Enemies);
        desk.ClickOn(Button("ground", CLEAR));
        Assert.Empty(world.Stage.Children);
        desk.AssertCostsNoMemory();
        world.Sandbox.Show(Sandbox.Preset.Empty);
        Assert.Equal(home, World.Biome);
    }

    [Fact]
    public void AllButtonsCanBeReachedInATallWindow()
    {
        using var desk = Begin();
        WindowShapeTests.Resize(500, 900);
        desk.Party.Frames(3);
        // From the button up to its row, and from there to the container of all rows, which
        // carries the scale.
        var rows = (UiObject)Button("crew", 0).Parent.Parent;
        float width = ((UiObject)rows.Parent).Rect.W;
        // A row's size is unscaled: 1000 wide at a scale of 0.5 takes up 500. The hundredth allows
        // for rounding.
        Assert.All(rows.Children, row => Assert.InRange(((UiObject)row).Size.X * rows.Scale.X, 0, width + 0.01f));
    }

    [Fact]
    public void AWallThatFellIsPutUpAgainForTheNextFight()
    {
        using var desk = Begin();
        // The second round starts with the wall that the first one put up again, so each way of
        // starting a fight is tried after a wall has fallen.
        foreach (var fight in new[] { Ground.Brawl, Ground.AddTurretAsInGame })
        {
            fight();
            World.I.Walls[0].Damage(1000);
            Assert.Equal(0, Ground.WallLevel);
            fight();
            Assert.True(Ground.WallLevel > 0);
        }
    }

    /// <summary>Every creature comes with the parts that were chosen for it, and everyone to where he was dropped.</summary>
    [Fact]
    public void EveryoneCanBeBuiltAndDropped()
    {
        using var desk = Begin();
        var world = World.I;
        // Set before anyone is released, since each newcomer is expected to have this mode on
        // arrival.
        Ground.SetMode(Enemy.Drill.Stand);
        // The second body and the third chassis of those who have a choice.
        foreach (var card in Bestiary.All)
        {
            // The choices count from 0, so 1 and 2 are the second body and the third chassis. A
            // beast with a single gear is not checked for it.
            Ground.ReleaseAt(card.Number, 77, [1, 2]);
            var foe = world.Enemies[^1];
            Assert.Equal((card.Number, 77f, Enemy.Drill.Stand), (foe.KindNumber, foe.X, foe.Mode));
            if (foe is Alien alien)
                Assert.Equal((card.Alien.Bodies[1], card.Alien.Chassis[2]), (alien.ForcedBody, alien.ForcedChassis));
            else if (card.Beast.Gears.Count > 1) Assert.Equal(card.Beast.Gears[1], ((Beast)foe).Gear);
        }
        foreach (var unit in RobotPicker.Units(hero: false, armedOnly: false)) Ground.ReleaseUnitAt(unit, -50);
        Assert.All(world.Robots, static robot => Assert.Equal(-50, robot.X));
        desk.Party.Seconds(2);
    }

    /// <summary>Fleas and periscopes look about.</summary>
    [Fact]
    public void WhoIsToldToStandKeepsHisLegsStillAndHoversOnHisWings()
    {
        using var desk = Begin();
        var foes = World.I.Enemies;
        Ground.SetMode(Enemy.Drill.Stand);
        foreach (var card in Bestiary.All) Ground.ReleaseAt(card.Number, 77);
        desk.Party.Seconds(3);
        // Sprites are matched to creatures by index, so nobody may join or leave the list during
        // the frames below.
        var before = foes.ConvertAll(static foe => foe.Spr.Alive()?.Sprite);
        var restless = new HashSet<Enemy>();
        for (int i = 0; i < 60; i++)
        {
            desk.Party.Frames();
            // Each frame is compared with the first picture, not the previous one, and whoever
            // differed once stays in the set, even if his animation returns to its start.
            restless.UnionWith(foes.Where((foe, n) => foe.Spr.Alive()?.Sprite != before[n]));
        }
        // Works both ways: a walker whose picture changes fails it, and so does a flyer whose
        // picture doesn't.
        Assert.Equal(foes.Where(static foe => foe.Flies || foe is SandFleas or Periscope), foes.Where(restless.Contains));
    }

    [Fact]
    public void AHeroWhoFallsGoesHomeAndTheFightGoesOn()
    {
        using var desk = Begin();
        var (world, hero) = (World.I, World.I.hero);
        Ground.PickUnit(new() { Hero = true }, chassis: -1);
        Assert.Equal((true, -210f, world.Stage), (Ground.HeroHere, hero.X, hero.Object.Parent));
        Ground.ReleaseAt(BeastParts.Frog.Number, 300);
        // The condition itself strikes the hero each time it is asked. It holds once a blow no
        // longer counts and he is dead.
        desk.Party.Until(() => !hero.HitByEnemy(grams: 100) && hero.Status == Protagonist.Life.Dead, 30);
        desk.Party.Until(() => !Ground.HeroHere, 5);
        Assert.Equal((true, world.MainStage), (hero.IsWhole, hero.Object.Parent));
        Assert.True(Ground.IsOpen);
    }

    /// <summary>Only who is picked in the popup comes out in front of him.</summary>
    [Fact]
    public void AHeroOnTheStandDoesNotDrawTheCrowdToHimself()
    {
        using var desk = Begin();
        var world = World.I;
        Ground.PickUnit(new() { Hero = true }, chassis: -1);
        world.hero.Facing = -1;
        desk.Party.Seconds(1);
        Ground.Brawl();
        Ground.Foes[0].Send(null);
        float right = world.CameraX + 0.53f * world.ViewHalf;
        // Must come before the frog is picked, which appears on the other side and would fail this
        // check.
        Assert.All(world.Enemies, foe => Assert.Equal(right, foe.X, 20f));
        Ground.PickFoe(BeastParts.Frog.Number);
        // He faces left, so in front of him means a smaller x.
        Assert.Equal(world.hero.X - 200, world.Enemies[^1].X, 1f);
    }

    /// <summary>A click chooses a kind or a part, a second one sends it out.</summary>
    [Fact]
    public void TheCardsSendOutWhatIsChosenOnThem()
    {
        using var desk = Begin();
        var world = World.I;
        Ground.SetMode(Enemy.Drill.Stand);
        var soldier = RobotParts.SoldierHead;
        desk.ClickOn(Button("crew", CARDS));
        // The soldier's card, after the hero's and the worker's.
        desk.ClickOn(Button("crew-cards", 2));
        // Only the body is clicked, so the chassis stays the first one.
        Twice(Rows("crew-cards")[1], soldier.Bodies.Count - 1);
        var robot = Assert.Single(world.Robots);
        Assert.Equal((soldier, soldier.Bodies[^1], soldier.Chassis[0]), (robot.Head, robot.body, robot.chassis));

        int alien = Bestiary.All.ToList().FindIndex(static card => card.Alien?.Chassis.Count > 1);
        var kind = Bestiary.All[alien].Alien;
        desk.ClickOn(Button("foes", CARDS));
        const int CARDS_IN_ROW = 12;
        // The cards wrap after twelve: number 14 would be in row 1 at place 2.
        desk.ClickOn((UiObject)Rows("foe-cards")[alien / CARDS_IN_ROW].Children[alien % CARDS_IN_ROW]);
        Twice(Rows("foe-cards")[^1], 1);
        var foe = (Alien)Assert.Single(world.Enemies);
        Assert.Equal((kind.Bodies[0], kind.Chassis[1]), (foe.ForcedBody, foe.ForcedChassis));

        desk.ClickOn(Button("crew", CARDS));
        desk.ClickOn(Button("foes", CARDS));
        Assert.Empty(Rows("crew-cards"));
        Assert.Empty(Rows("foe-cards"));

        void Twice(SceneObject row, int i)
        {
            desk.ClickOn((UiObject)row.Children[i]);
            desk.ClickOn((UiObject)row.Children[i]);
        }
    }

    /// <summary>
    /// Several rows of cards share one name, so all of them are gathered, from the top level only.
    /// Closed cards give an empty list.
    /// </summary>
    static List<SceneObject> Rows(string name) =>
        [.. Scenes.Find("World").Find("PolygonPanel/canvas/rows").Children.Where(row => row.Name == name)];
}
