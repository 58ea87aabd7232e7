/*
 * Drives the developers' tools with a simulated mouse and keyboard and checks what they show,
 * move, kill and save. A test switches tools on through the flags of Cheats or by a key, moves the
 * pointer through the desk, lets some frames pass, and then reads labels, positions or log lines.
 * The flags are static and take effect in the frames that follow, which is why frames are run
 * between switching a tool and looking at it. Places in the world must go through OnScreen before
 * they are handed to the pointer. A few tests at the end concern the damage numbers and a walking
 * figure instead of the mouse.
 */
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Debug;

/// <summary>The developers' tools that work on the world with the mouse.</summary>
public sealed class WorldToolTests : IDisposable
{
    /// <summary>
    /// Each test gets its own desk, and with it a new party, because xUnit builds the class once
    /// per test case.
    /// </summary>
    readonly MenuDesk desk = new("--peace");

    public void Dispose() => desk.Dispose();

    /// <summary>
    /// Read afresh at each use, so no test holds on to an earlier world.
    /// </summary>
    static World W => World.I;

    /// <summary>
    /// Holds just for where the camera is now; after it has moved, the same place has to be
    /// converted again.
    /// </summary>
    static Vector2 OnScreen(Vector2 world)
    {
        var at = W.ViewCamera(0).ToScreen(world);
        return new(at.X, at.Y);
    }

    /// <summary>
    /// Hovers at the start, presses, moves with the button held, and lets go, with frames after
    /// each step so that the tools see them one by one. Each place is converted when its turn
    /// comes, so a camera that moves meanwhile doesn't shift the drag. With equal ends this is a
    /// click.
    /// </summary>
    void Drag(Vector2 from, Vector2 to)
    {
        foreach (var (at, down) in ((Vector2, bool)[])[(from, false), (from, true), (to, true), (to, false)])
        {
            desk.Point(OnScreen(at), down);
            desk.Party.Frames();
        }
    }

    /// <summary>The texts that a tool shows.</summary>
    static string[] Texts(string tool) =>
        [.. Scenes.Find(tool).GetAll<Label>().Where(text => text.Enabled && text.Text != "").Select(text => text.Text)];

    /// <summary>
    /// From pixel 0 to pixel 10 there are 11 pixels, and from 0 down to -5 there are 6. A side
    /// without extent is left out, and a mere click reads 1.
    /// </summary>
    [Theory]
    [InlineData(10, 0, "11")]
    [InlineData(10, -5, "11×6")]
    [InlineData(0, 7, "8")]
    [InlineData(0, 0, "1")]
    public void TheMeasuringTapeCountsBothEnds(int right, int up, string reads)
    {
        Cheats.Tape = true;
        // Starts on a whole pixel, so that rounding can't add one to the count.
        var from = Maths.Round(W.hero.Pos) + new Vector2(30, 60);
        Drag(from, from + new Vector2(right, up));
        Assert.Equal([reads], Texts("Tape"));
        Cheats.Tape = false;
        desk.Party.Frames();
        Assert.Empty(Texts("Tape"));
    }

    [Fact]
    public void ItsNumbersStayOnTheScreen()
    {
        Cheats.Tape = true;
        desk.Point(Display.Size / 2);
        desk.Point(Display.Size / 2, down: true);
        // The last pixel of the corner is the hardest place: a label drawn beyond the pointer
        // would leave the screen.
        desk.Point(Display.Size - Vector2.One, down: true);
        desk.Point(Display.Size - Vector2.One);
        var label = Scenes.Find("Tape").GetAll<Label>().Single();
        var end = label.Box.Place + new Vector2(label.PreferredWidth, label.PreferredHeight);
        Assert.True(end.X <= Display.Width && end.Y <= Display.Height, $"It ends at {end}.");
    }

    [Fact]
    public void TheRulerNumbersTheGroundAndNoToolCostsMemory()
    {
        Cheats.Ruler = Cheats.ShowHp = Cheats.Kill = Cheats.Move = Cheats.Tape = true;
        desk.Point(OnScreen(W.hero.Pos));
        desk.Party.Frames(2);
        // The multiple of 50 nearest to the hero: at x 1412 it is 1400, and the numbers 1350, 1400
        // and 1450 are looked for.
        int near = Maths.RoundInt(W.hero.X / 50) * 50;
        foreach (int x in (int[])[near - 50, near, near + 50]) Assert.Contains(x.ToString(), Texts("Ruler"));
        Halt.Paused = true;
        desk.AssertCostsNoMemory();
        Cheats.Ruler = false;
        desk.Party.Frames(2);
        Assert.Empty(Texts("Ruler"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2.1f)]
    [InlineData(4)]
    public void TheRulersNumbersCanBeRead(float zoom)
    {
        ZoomCore.SetManual(zoom);
        W.hero.X = 1500;
        Cheats.Ruler = true;
        desk.Party.Seconds(4);
        var inks = Scenes.Find("Ruler").GetAll<Label>().Select(static text =>
        {
            // A digit fills the middle of its line.
            float height = text.FontSize / 2f, width = text.PreferredWidth;
            // At font size 20 the ink is 10 high and reaches from 15 to 5 below the label's place,
            // centred on it from left to right.
            return new Rect(text.Box.Place.X - width / 2, text.Box.Place.Y - 1.5f * height, width, height);
        }).ToArray();
        // With few or no labels the check for overlaps would pass without proving anything.
        Assert.True(inks.Length > 5);
        // Each rectangle overlaps itself, so a single match means that no other number touches it.
        foreach (var ink in inks) Assert.Single(inks, other => other.Overlaps(ink));
    }

    [Fact]
    public void TheMoverDragsAThingAndPutsItBack()
    {
        CheatDeck.DropShard();
        var shard = OreShard.All[0];
        desk.Party.Seconds(2);
        Halt.Paused = true;
        Cheats.Move = true;
        desk.Party.Frames(2);
        // The place and the middle of the picture differ. The thing must move by as much as the
        // pointer does, not jump to it.
        Vector2 home = shard.Pos, grip = shard.Spr.Bounds.Center;
        Drag(grip, grip + new Vector2(40, 12));
        Assert.Equal(home + new Vector2(40, 12), shard.Pos, (a, b) => Vector2.Distance(a, b) < 1);
        Assert.Contains(desk.Party.Said, line => line.StartsWith("Перенос: ") && line.EndsWith("сдвиг x +40, y +12"));
        Assert.Contains(Texts("Mover"), text => text.Contains("было"));

        // A save in the meantime doesn't keep the drag, nor end it.
        var (board, there) = (W.Board.X, W.Board.Spr.Bounds.Center);
        Drag(there, there + new Vector2(30, 0));
        // The save holds the board's old x while the world still shows it 30 further on.
        Assert.Equal((board, board + 30), (W.Capture().world.places.boardX, Maths.Round(W.Board.X)));
        Cheats.Move = false;
        desk.Party.Frames();
        // The world is paused, so nothing but the mover can have brought the shard back.
        Assert.Equal(home, shard.Pos);
        Assert.Empty(Texts("Mover"));
    }

    [Fact]
    public void TheKillerKillsWhatIsClickedUntilARightClick()
    {
        var robot = SpawnRobot();
        Cheats.Kill = true;
        desk.Party.Frames();
        // A point inside the robot's picture, since its position alone may lie at the edge.
        var at = OnScreen(robot.Pos + new Vector2(10, 20));
        desk.Point(at);
        desk.Point(at, down: true);
        // The press is enough; the button hasn't been let go yet.
        Assert.True(robot.Hp <= 0);
        // Each right click puts one tool away.
        Cheats.Tape = true;
        desk.RightClick();
        // The first right click takes the tape and leaves the killer on, so it takes a second one
        // to end the killing.
        Assert.Equal((false, true), (Cheats.Tape, Cheats.Kill));
        desk.RightClick();
        Assert.False(Cheats.Kill);
    }

    /// <summary>A robot is put together from many pictures, and is wider than a wall.</summary>
    [Fact]
    public void AClickOnTheHeadOfARobotInFrontOfAWallMeansTheRobot()
    {
        CheatDeck.RaiseWall();
        var wall = W.Walls.Find(static wall => wall.Level > 0);
        W.hero.X = wall.X + 100;
        desk.Party.Seconds(2);
        var head = RobotParts.WorkerHead;
        // Placed at the very x of the wall, so that both lie under the pointer.
        var robot = W.SpawnUnit(wall.Side, wall.X, head, head.Bodies[0], head.Chassis[0]);
        desk.Party.Frames(2);
        var at = robot.Pos + new Vector2(10, 45);   // beside the wall's mast
        Assert.Equal(robot, Inspector.Under(W, at));
        Cheats.Move = true;
        desk.Party.Frames(2);
        float x = wall.X;
        Drag(at, at + new Vector2(8, 0));
        Assert.Equal(x, wall.X);
        // The robot may take some steps of its own during the drag, hence the tolerance of 4.
        Assert.Equal(x + 8, robot.X, 4f);
        (Cheats.Move, Cheats.Kill) = (false, true);
        desk.Party.Frames(2);
        desk.Point(OnScreen(at));
        desk.Point(OnScreen(at), down: true);
        // Full strength of the wall shows that the click didn't go through the robot or pick the
        // wall instead.
        Assert.Equal((true, Wall.MaxHp(wall.Level)), (robot.Hp <= 0, wall.Hp));
    }

    /// <summary>The pause menu and the list of past parties lie over the world, and have rows of their own to click on.</summary>
    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.F1)]
    public void AClickOnAWindowDoesNotReachWhatIsBehindIt(Key window)
    {
        var robot = SpawnRobot();
        Cheats.Kill = Cheats.Tape = true;
        desk.Press(window);
        var at = robot.Pos + new Vector2(10, 20);
        Drag(at, at + new Vector2(20, 0));
        // The robot lives and the tape is blank although both tools are on: the window took the
        // press.
        Assert.True(robot.Hp > 0);
        Assert.Empty(Texts("Tape"));
    }

    /// <summary>The screen of the planner covers the world: the inspector would only cover the planner.</summary>
    [Fact]
    public void NoKeyOpensThemBehindOrOverTheLayoutScreen()
    {
        LayoutScreen.Holds = true;
        desk.Press(Key.R, Key.M, Key.K, Key.Delete);
        Assert.False(Cheats.Ruler || Cheats.Tape || Cheats.Kill || Cheats.Inspect);
    }

    /// <summary>Whoever measures or moves something also uses the other tools' windows, here the settings.</summary>
    [Fact]
    public void WhatIsMeasuredOrMovedStaysSoWhileAWindowIsUsed()
    {
        Cheats.Move = Cheats.Tape = true;
        desk.Party.Frames(2);
        var grip = W.Board.Spr.Bounds.Center;
        Drag(grip, grip + new Vector2(30, 0));
        var place = W.Board.Pos;
        desk.Press(Key.Backspace);
        var inside = Display.Size / 2;
        desk.Point(inside);
        // Unless the pointer is really over the window, the click and the wheel below would test
        // something else.
        Assert.True(UiEvents.PointerOverUi);
        desk.Point(inside, down: true);
        desk.Point(inside, turn: 1);
        desk.Point(inside);
        // One drag served both tools: the board moved by 30, and the tape counts both ends and
        // reads 31. Neither the click nor the wheel in the window may change that.
        Assert.Equal((place, "31"), (W.Board.Pos, Assert.Single(Texts("Tape"))));
    }

    /// <summary>
    /// The mover's wheel nudges what was dragged. In the inspector the wheel moves the view, and without tools it gives the hero a
    /// command.
    /// </summary>
    [Fact]
    public void TheWheelDoesOneThingAtATime()
    {
        Cheats.Move = true;
        desk.Party.Frames(2);
        var grip = W.Board.Spr.Bounds.Center;
        Drag(grip, grip + new Vector2(30, 0));
        var place = W.Board.Pos;
        Assert.False(TurnGivesCommand());
        // One step of the wheel lifts the board by one pixel. The assignment keeps the new place
        // for the comparison below.
        Assert.Equal(place += new Vector2(0, 1), W.Board.Pos);

        // Opens the inspector while the mover is still on, so the two compete for the wheel.
        desk.Press(Key.Delete);
        desk.Point(new(30, 20));
        TurnGivesCommand();
        Assert.Equal(place, W.Board.Pos);
        desk.Press(Key.Delete);

        Cheats.Move = false;
        desk.Party.Frames(2);
        Assert.True(TurnGivesCommand());

        bool TurnGivesCommand()
        {
            // The command is read while the wheel is turning; the next call without a turn ends
            // the step, so that it can't count twice.
            desk.Point(desk.At, turn: 1);
            bool command = GameInput.First.Pressed(GameInput.Command.Up);
            desk.Point(desk.At);
            return command;
        }
    }

    /// <summary>A right click on an end of a sound's zone puts it back where the game has it, and saves that.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyAClickBesideAWindowChangesASoundsZone(bool window)
    {
        // The left end of the zone lies at the hero, where it can be seen and clicked.
        var end = new Vector2(W.hero.X, 60);
        BackgroundSounds.Add(W.hero, "a test's woods", "woods", () => (end.X, end.X + 300));
        desk.Press(Key.F4);
        if (window) desk.Press(Key.Backspace);
        desk.Point(OnScreen(end));
        desk.RightClick();
        bool saved = desk.Party.Said.Exists(line => line.StartsWith("BackgroundSounds: записано"));
        // Over the window nothing is saved; beside it the click reaches the zone, and the log
        // tells of the save.
        Assert.Equal((window, !window), (UiEvents.PointerOverUi, saved));
    }

    [Fact]
    public void ASoundsZoneThatASecondCopyOfTheGameHasMovedStaysMoved()
    {
        var end = new Vector2(W.hero.X, 60);
        BackgroundSounds.Add(W.hero, "a test's woods", "woods", () => (end.X, end.X + 300));
        desk.Press(Key.F4);
        string file = Path.Combine(GameConfig.Folder, "bg_sound_zones.json");
        // Written after the tool was opened, as another copy of the game would do it.
        SafeFile.Write(file, """{"rows":[{"key":"cave","left":5}]}""");
        Drag(end, end + new Vector2(40, 0));
        // Saving the dragged zone must keep the row that is in the file by now, and not write back
        // just what was known at the opening.
        Assert.Contains("\"cave\"", File.ReadAllText(file));
        Assert.Contains("\"a test's woods\"", File.ReadAllText(file));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverWalksOnAfterADragIsNotPutBack(bool again)
    {
        WalkOut();
        Cheats.Move = true;
        desk.Party.Frames(2);
        var grip = W.hero.Pos + new Vector2(0, 20);
        Drag(grip, grip + new Vector2(40, 0));
        desk.Hold(Key.D, 2);
        float x = W.hero.X;
        // The drag accounts for 40 of these, so he has walked more than 60 himself.
        Assert.True(x > grip.X + 100);

        // Dragged again, he goes back only to where he had walked.
        if (again)
        {
            // He comes to rest first, so that x is the place from which the second drag takes him.
            desk.Party.Seconds(1);
            x = W.hero.X;
            grip = W.hero.Pos + new Vector2(0, 20);
            Drag(grip, grip + new Vector2(40, 0));
            Assert.True(W.hero.X > x + 30);
        }
        Cheats.Move = false;
        desk.Party.Frames(2);
        // The place he reached on foot is kept, both when he wasn't dragged again and when the
        // second drag is undone.
        Assert.Equal(x, W.hero.X, 10f);
    }

    /// <summary>On even ground an animal never sets its own height.</summary>
    [Fact]
    public void AnAnimalThatWalksOnComesDownFromWhereItWasLeft()
    {
        W.fauna.Showcase(W.DenOf(side: 1));
        W.fauna.Dawn();
        desk.Party.Seconds(1);
        var beast = W.fauna.Beasts[^1];
        W.hero.X = beast.X - 150;
        desk.Party.Seconds(2);
        Cheats.Move = true;
        desk.Party.Frames(2);
        var (x, grip) = (beast.X, beast.Pos + new Vector2(0, 12));
        Drag(grip, grip + new Vector2(0, 30));
        // Waits until the animal has walked on by itself, for 20 seconds at most.
        desk.Party.Until(() => Math.Abs(beast.X - x) > 5, 20);
        // Walking doesn't bring it down: it still goes 30 above the ground until the mover is
        // switched off.
        Assert.Equal(30, beast.Pos.Y, 2f);
        Cheats.Move = false;
        desk.Party.Frames(2);
        Assert.Equal(0, beast.Pos.Y);
    }

    [Fact]
    public void AWalkerThatBreaksWhileItIsDraggedObeysTheMouseAgain()
    {
        WalkOut();
        Cheats.FastMove = true;
        var (grip, right) = (OnScreen(W.hero.Pos + new Vector2(0, 25)), new Vector2(Display.Width - 20, 300));
        desk.Point(grip);
        desk.Point(grip, down: true);
        // Without energy the hit breaks the walker, which the next line makes sure of, while the
        // button is still held on him.
        W.hero.Energy = 0;
        Assert.True(W.hero.HitByEnemy(grams: 1));
        desk.Party.Until(() => W.hero.Status == Protagonist.Life.Crawling, 6);
        // Lets go of the button before pressing at the right edge, so that this is a new press and
        // no part of the broken drag.
        desk.Point(right);
        desk.Point(right, down: true);
        Assert.Equal(1, GameInput.First.Axis());
    }

    /// <summary>Puts the hero where no building is in the pointer's way.</summary>
    void WalkOut()
    {
        W.hero.X = 700;
        desk.Party.Seconds(3);
    }

    /// <summary>
    /// In network play, or while a recorded party is replayed, the tools do nothing: their clicks aren't recorded and reach no other
    /// machine, where the robot would live on.
    /// </summary>
    [Fact]
    public void InASharedWorldTheToolsTouchNothing()
    {
        CheatDeck.DropShard();
        var (robot, shard) = (SpawnRobot(), OreShard.All[0]);
        desk.Party.Seconds(2);
        Cheats.Kill = Cheats.Move = GameInput.Feeding = true;
        var (home, grip) = (shard.Pos, shard.Spr.Bounds.Center);
        Drag(grip, grip + new Vector2(40, 12));
        // From a place to itself: a click on the robot.
        Drag(robot.Pos + new Vector2(10, 20), robot.Pos + new Vector2(10, 20));
        int foes = W.Enemies.Count;
        UnitForge.SpawnKit(menu: null, UnitFit.Kits.First(static kit => kit.Group == UnitFit.CREATURES), count: 1);
        // The shard lies where it was, the robot lives, the killer has been switched off, and the
        // kit has added no enemy.
        Assert.Equal((home, true, false, foes), (shard.Pos, robot.Hp > 0, Cheats.Kill, W.Enemies.Count));
    }

    [Fact]
    public void HitsWithinAMomentRiseAsOneNumber()
    {
        var robot = SpawnRobot();
        Cheats.ShowHp = true;
        for (int i = 0; i < 3; i++)
        {
            robot.Damage(0.5f);
            desk.Party.Frames(3);
        }
        // Nine frames after the first hit nothing rises yet; the sum is still being gathered.
        Assert.Equal("", Numbers());
        desk.Party.Seconds(0.3f);
        // Three hits of 0.5 appear together as 1.5 and not as three numbers.
        Assert.Equal("1.5", Numbers());
        Cheats.ShowHp = false;
        desk.Party.Frames(2);
        Assert.Equal("", Numbers());
    }

    /// <summary>The digits that rise over the world, without their shadows, which have a lower sorting order.</summary>
    static string Numbers()
    {
        const int ORDER = 7602;
        var digits = Tex.Frames("dmg_digits");
        // Sorted from left to right, each picture becomes the character at its index in the sheet:
        // the frames 1, 10 and 5 give "1.5".
        return string.Concat(Scenes.All<SpriteRenderer>().Where(part => part.Order == ORDER && digits.Contains(part.Sprite))
            .OrderBy(part => part.Object.Position.X).Select(part => "0123456789."[Array.IndexOf(digits, part.Sprite)]));
    }

    Robot SpawnRobot()
    {
        var head = RobotParts.WorkerHead;
        var robot = W.SpawnUnit(side: 1, W.hero.X + 90, head, head.Bodies[0], head.Chassis[0]);
        // Gives the new robot time to take its place before a test reads it.
        desk.Party.Frames(2);
        return robot;
    }

    [Fact]
    public void AStrollerTurnsAtBothEnds()
    {
        // Its ends may be given in any order, and its start may lie beyond them. In 90 frames it walks 60 pixels.
        var walker = new SceneObject("stroller").Add<Stroller>();
        walker.Init("pet_miner_walk", from: 60, to: 40, startX: 0, speed: 40, material: null, caption: "16");
        var seen = new List<float>();
        for (int i = 0; i < 90; i++)
        {
            desk.Party.Frames();
            seen.Add(walker.Object.Position.X);
        }
        // The start at 0 must be brought between the ends, or the least x would be below 40. The
        // range is 20 wide, so 60 pixels of walking meet both ends.
        Assert.Equal((40, 60), ((int)seen.Min(), (int)seen.Max()));
        Assert.InRange(seen[^1], 40, 60);
    }
}
