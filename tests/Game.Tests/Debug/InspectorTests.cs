/*
 * Drives the inspector window as a hand would, with keys, clicks and drags on a MenuDesk, and
 * reads the results from the window's labels, the view's position and the state of the world. The
 * Delete key opens and closes the window, and the world is halted while it is open. Tests that
 * need the world to go on therefore close it, let time pass and open it again before they click on
 * a row. The window and its rows are looked up anew at each use, since texts are refreshed and
 * worlds reloaded meanwhile.
 */
using Game.Tests.Save;
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Debug;

public sealed class InspectorTests
{
    static World W => World.I;
    static float ViewX => W.ViewCamera(0).Object.Position.X;

    static UiObject Window => (UiObject)Scenes.Find("Inspector").Find("card");

    /// <summary>What the window tells, icons left out.</summary>
    static string[] Told => Texts(Window);

    /// <summary>The texts of the window's left column.</summary>
    static string[] Card => Texts(Window.Children.First(part => part.Name == "pane"));

    /// <summary>
    /// Icons are glyphs from U+E000 upwards, so the first character tells them from words. The test
    /// for an empty text must come first, or text[0] would throw.
    /// </summary>
    static string[] Texts(SceneObject part) =>
        [.. part.GetAll<Label>().Select(label => label.Text).Where(text => text != "" && text[0] < '\uE000')];

    /// <summary>
    /// Gives the object that holds the first label starting so, and throws if there is none. A
    /// label deeper in the window with the same start would be passed over.
    /// </summary>
    static UiObject Row(string start) =>
        (UiObject)Window.GetAll<Label>().First(label => label.Text.StartsWith(start, StringComparison.Ordinal)).Object.Parent;

    static Vector2 OnScreen(Vector2 world)
    {
        var at = W.ViewCamera(0).ToScreen(world);
        return new(at.X, at.Y);
    }

    /// <summary>
    /// The body and chassis are the first ones listed for this head. The card of such a robot shows
    /// 3 of 3 health, which the click test relies on.
    /// </summary>
    static Robot AddRobot(float x)
    {
        var head = RobotParts.WorkerHead;
        return W.SpawnUnit(side: 1, x, head, head.Bodies[0], head.Chassis[0]);
    }

    /// <summary>
    /// Closing puts back the pause that was there before, unless the game was resumed while the
    /// window was open: paused, opened, resumed and closed leaves it running.
    /// </summary>
    [Theory]
    [InlineData(false, false, false)]
    [InlineData(true, false, true)]
    [InlineData(true, true, false)]
    public void TheWorldStandsStillWhileItIsOpen(bool pausedBefore, bool resumedMeanwhile, bool pausedAfter)
    {
        using var desk = new MenuDesk("--peace");
        Halt.Paused = pausedBefore;
        desk.Press(Key.Delete);
        Assert.True(Cheats.Inspect && Halt.Paused);
        if (resumedMeanwhile) Halt.Paused = false;
        desk.Press(Key.Delete);
        Assert.Equal((false, pausedAfter), (Cheats.Inspect, Halt.Paused));
    }

    /// <summary>The wind's clip is 20 seconds long, and nothing outside the window could stop it.</summary>
    [Fact]
    public void ASoundThatIsTriedEndsWithTheWindow()
    {
        using var desk = new MenuDesk("--peace");
        desk.Press(Key.Delete);
        Sfx.TogglePreview("wind");
        Assert.True(Sfx.Previewing("wind"));
        desk.Press(Key.Delete);
        Assert.False(Sfx.Previewing("wind"));
    }

    [Fact]
    public void PlayersCannotOpenIt()
    {
        using var desk = new MenuDesk("--peace");
        desk.Press(Key.O);
        Assert.True(ReleaseMode.On);
        desk.Press(Key.Delete);
        // The direct call is tried besides the key, so the refusal has to lie in the inspector and
        // not merely in its key.
        Inspector.Toggle();
        Assert.False(Cheats.Inspect || Halt.Paused);
    }

    [Fact]
    public void AClickChoosesAndADragMovesTheView()
    {
        using var desk = new MenuDesk("--peace");
        var robot = AddRobot(W.hero.X + 290);
        desk.Party.Frames(2);
        desk.Press(Key.Delete);
        desk.Party.Frames(5);

        // A click beside the window, by a hand that trembles a little.
        var at = OnScreen(robot.Pos + new Vector2(0, 14));
        // The pointer strays by (3, 9), about 9.5 pixels, between press and release. That must
        // still count as a click and not as a drag.
        desk.Point(at);
        desk.Point(at, down: true);
        desk.Point(at + new Vector2(3, 9), down: true);
        desk.Point(at + new Vector2(3, 9));
        desk.Party.Seconds(2);
        Assert.Contains("здоровье 3 / 3", Told);
        Assert.Equal(robot.X, ViewX, 2f);

        // One pixel in world units is the view's full height, twice HalfHeight, divided by the
        // screen's height in pixels. Ten steps of 10 pixels to the left thus move the view 100 *
        // pixel to the right.
        float before = ViewX, pixel = 2 * W.ViewCamera(0).HalfHeight / Display.Height;
        at = new(Display.Width - 20, 80);
        desk.Point(at);
        desk.Point(at, down: true);
        for (int i = 1; i <= 10; i++) desk.Point(at - new Vector2(10 * i, 0), down: true);
        desk.Party.Frames(2);
        Assert.Equal(before + 100 * pixel, ViewX, 2f);
        // The button is let go while the view is still moving, so it must glide on by over 20
        // pixels more. The robot's card stays, as a drag chooses nothing.
        desk.Point(at - new Vector2(100, 0));
        desk.Party.Seconds(3);
        Assert.True(ViewX > before + 120 * pixel, "It was thrown.");
        Assert.Contains("здоровье 3 / 3", Told);

        // A right click beside the window closes it, and the view goes back to the hero. The wide
        // tolerance of 60 allows for a view that isn't centred on him.
        desk.RightClick();
        Assert.False(Cheats.Inspect);
        desk.Party.Seconds(2);
        Assert.Equal(W.hero.X, ViewX, 60f);
    }

    [Fact]
    public void AClickOnAPlaceBringsTheViewThereOrTheHero()
    {
        using var desk = new MenuDesk("--peace");
        desk.Press(Key.Delete);
        // A left click on a place moves the view there, while a right click, further down, moves
        // the hero himself.
        desk.ClickOn(Row("Улей"));
        desk.Party.Seconds(3);
        Assert.Equal(World.HiveX, ViewX, 2f);
        // He isn't taken out of a scene, which would go on without him.
        W.hero.BeginCutscene(W.hero.X, faceAt: 1);
        desk.RightClickOn(Row("Улей"));
        Assert.NotEqual(World.HiveX, W.hero.X, 2f);
        W.hero.EndCutscene();
        desk.RightClickOn(Row("Улей"));
        Assert.Equal(World.HiveX, W.hero.X);
        desk.Party.Frames();
        Assert.Contains("Улей · 0 пикс", Told);

        // No secret room holds him back.
        Drawn.SecretScenes.IntoHangar(W);
        // Closes the window so that the hangar scene can run until the hero is inside; it is
        // opened again because the row can be clicked only then. The last closing lets a second
        // pass, in which a scene still going on would pull him back.
        desk.Press(Key.Delete);
        desk.Party.Until(static () => Secrets.SeatInside(0), 1);
        desk.Press(Key.Delete);
        desk.RightClickOn(Row("Улей"));
        desk.Press(Key.Delete);
        desk.Party.Seconds(1);
        Assert.Equal((World.HiveX, false), (W.hero.X, Secrets.SeatInside(0)));
        desk.Press(Key.Delete);

        // No portal takes him back to where he entered it.
        desk.Press(Key.Delete);
        // The trip is given three seconds to get under way. Afterwards the hero must be steerable
        // and the outpost no longer busy, so the trip has to be ended and not just his position
        // changed.
        var outpost = W.MakeOutpost(W.Caves[1].X, Maths.Side(W.Caves[1].X), built: true);
        OutpostTrip.Begin(outpost, W.hero);
        desk.Party.Seconds(3);
        desk.Press(Key.Delete);
        desk.RightClickOn(Row("Улей"));
        desk.Press(Key.Delete);
        desk.Party.Seconds(1);
        Assert.Equal((World.HiveX, true, false), (W.hero.X, W.hero.Steered, outpost.Busy));
        desk.Press(Key.Delete);

        // The machine in which the hero sits is moved with him.
        CheatDeck.BoardTitan();
        desk.RightClickOn(Row("База"));
        Assert.Equal(W.Hq.X, TitanField.I.X, 2f);

        // A click on a heading folds its places away. Closing and opening the window must keep it
        // folded.
        desk.ClickOn(Row("Строения"));
        Assert.DoesNotContain(Told, text => text.StartsWith("Улей"));
        desk.Press(Key.Delete, Key.Delete);
        Assert.DoesNotContain(Told, text => text.StartsWith("Улей"));
    }

    /// <summary>The distances to places go on changing between two refreshes of the texts, which are what is copied.</summary>
    [Fact]
    public void BringingTheHeroAwayLeavesTheViewAndIsCopiedToo()
    {
        using var desk = new MenuDesk("--peace");
        var robot = AddRobot(W.hero.X + 290);
        desk.Press(Key.Delete);
        desk.ClickOn(Row("Роботы"));
        // The view is tied to the robot first, so that a hero who is sent away can be told from a
        // view that follows him.
        Inspector.Look(robot);
        desk.Party.Seconds(2);
        desk.RightClickOn(Row("Улей"));
        desk.Party.Frames(2);
        Assert.Equal(World.HiveX, W.hero.X);
        Assert.Equal(robot.X, ViewX, 2f);
        // Only two frames have passed since the move, so the copy must hold the distance of this
        // moment even if the shown text is older.
        desk.ClickOn((UiObject)Window.Find("head").Find("copy"));
        Assert.Contains("Улей · 0 пикс", Desktop.Clipboard);
    }

    /// <summary>Both keys lie beside the inspector's own.</summary>
    [Theory]
    [InlineData(Key.Home)]
    [InlineData(Key.End)]
    public void NoKeyBreaksOrEmptiesTheWalkerInAWorldThatStandsStill(Key key)
    {
        using var desk = new MenuDesk("--peace");
        desk.Press(Key.Delete, key, Key.Delete);
        desk.Party.Seconds(1);
        Assert.Equal((W.hero, true), (W.Player, W.hero.IsWhole));
        // With the window closed the same key must have its effect: the hero is no longer whole,
        // or no longer the player. Without this the first half would also pass for a key that does
        // nothing.
        desk.Press(key);
        desk.Party.Seconds(1);
        Assert.False(W.Player == W.hero && W.hero.IsWhole);
    }

    [Fact]
    public void ANewWorldFillsTheWindowThatIsStillOpen()
    {
        using var desk = new MenuDesk("--peace");
        desk.Press(Key.Delete);
        desk.ClickOn(Row("Роботы"));
        // The reload happens with the window open. The new world must get its own lists and still
        // be halted.
        Scenes.Reload();
        desk.Party.Seconds(2);
        Assert.Contains("Строения", Told);
        Assert.Contains("Сейчас", Told);
        Assert.True(Halt.Paused);
    }

    [Fact]
    public void TheCardOfAThingThatIsGoneGoesToo()
    {
        using var desk = new MenuDesk("--peace");
        var robot = AddRobot(W.hero.X + 290);
        desk.Press(Key.Delete);
        desk.ClickOn(Row("Роботы"));
        Inspector.Look(robot);
        desk.Party.Frames();
        Assert.NotEmpty(Card);
        robot.Object.Discard();
        // The card is not expected to vanish at once; a second leaves time for a refresh.
        desk.Party.Seconds(1);
        Assert.Empty(Card);
    }

    /// <summary>A sound that is switched off is never heard again, and so would be in neither list.</summary>
    [Fact]
    public void ASoundThatIsSwitchedOffCanBeSwitchedOnAgain()
    {
        using var desk = new MenuDesk("--peace");
        // With no history kept, the row of "wind" can come only from its being muted.
        GameConfig.I.inspect.soundHistory = 0;
        Sfx.ToggleMute("wind");
        desk.Party.Seconds(1);
        desk.Press(Key.Delete);
        desk.ClickOn((UiObject)Row("wind").Parent.Find("mute"));
        Assert.False(Sfx.IsMuted("wind"));
    }

    [Fact]
    public void ItsPlacesAlsoWorkBesideTheKiller()
    {
        using var desk = new MenuDesk("--peace");
        desk.Press(Key.Delete, Key.K);
        desk.ClickOn(Row("Улей"));
        desk.Party.Seconds(3);
        Assert.Equal((true, World.HiveX), (Cheats.Kill, Maths.Round(ViewX)));
    }

    /// <summary>After a day's work and half a night, when things are half done everywhere.</summary>
    [Fact]
    public void EveryThingHasACardThatIsTrueAndCostsNothing()
    {
        using var desk = new MenuDesk();
        Lives.DayAndHalfANight(desk.Party);
        Inspector.Open();
        var cards = new SortedDictionary<string, string>();
        // Things are found by pointing at the centre of their bounds, as a player would, so a
        // covered thing yields the one that lies over it. Those without bounds give null and are
        // dropped. ToArray finishes the search before the loop runs frames that may change the
        // world.
        var pointed = Scenes.All<Entity>()
            .Select(thing => Inspector.Bounds(thing, out var box) ? Inspector.Under(W, box.Center) : null);
        foreach (var thing in pointed.Where(thing => thing != null).Distinct().ToArray())
        {
            Inspector.Look(thing);
            desk.Party.Frames();
            string kind = thing.GetType().Name, all = string.Join('\n', Card);
            cards.TryAdd(kind, all);
            Assert.True(Card.Length > 1, $"{kind}: the card is empty.");
            // The type's name in a card would mean that the thing has no name of its own for the
            // player.
            Assert.DoesNotContain(kind, all);
            Assert.DoesNotContain("NaN", all);
            // A thing with life shows it in the second line, with at most one decimal: 3 of 3, not
            // 3.0.
            if (HpView.Life(thing, out float hp, out float max, out _)) Assert.Equal($"здоровье {hp:0.#} / {max:0.#}", Card[1]);
        }
        // TryAdd keeps one card for a kind, so this counts kinds and not things. It guards against
        // a played day that leaves too little to look at.
        Assert.True(cards.Count >= 20, string.Join(" ", cards.Keys));
        Inspector.Look(W.Walls.Find(wall => wall.Damaged));
        desk.AssertCostsNoMemory();

        // A ruin is rebuilt up to the tier that fell.
        var ruin = W.Walls.Find(wall => !wall.Pending);
        ruin.Restore(new() { ruin = 3, pending = true });
        Inspector.Look(ruin);
        desk.Party.Frames();
        Assert.Contains(Told, text => text.EndsWith("строится, уровень 3", StringComparison.Ordinal));
    }
}
