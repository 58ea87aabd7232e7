/*
 * Plays the release menu by virtual keys, mouse and pad, and checks what it does to the world's
 * clock, the settings and its own pages. Each test makes its own MenuDesk, whose methods change a
 * device and then run frames, since the game sees input only as frames pass. What is asserted is
 * mostly static state such as ReleaseMenu, Halt and GameConfig.I, so a test first sets the values
 * it relies on. Steps build on one another: the menu remembers its row, and a wrong count of
 * presses ends on another row or page.
 */
using Tarnwel;

namespace Game.Tests.Ui;

public sealed class PauseMenuTests
{
    [Fact]
    public void ItHoldsTheWorldAndLetsGoOfItAsItWas()
    {
        using var desk = new MenuDesk();
        // This is the pause that the menu finds when it opens and has to give back when it closes.
        Halt.Paused = true;
        desk.Open();
        Assert.True(ReleaseMenu.IsOpen);
        // With this flag cleared, only the menu's own hold can keep the clock still. The false
        // written here must not survive either: closing brings back the true from before.
        Halt.Paused = false;
        float before = WorldTime.Now;
        desk.Party.Seconds(0.5f);
        Assert.Equal(before, WorldTime.Now);

        desk.Press(Key.Enter);
        Assert.Equal((false, true, false), (ReleaseMenu.IsOpen, Halt.Paused, Halt.TimeStopped));

        // Without this the restored pause would go on holding the clock, and the last assertion
        // could not tell whether the menu let go.
        Halt.Paused = false;
        desk.Press(Key.Escape, Key.Escape);
        desk.Party.Seconds(0.5f);
        Assert.False(ReleaseMenu.IsOpen);
        Assert.True(WorldTime.Now > before);
    }

    [Fact]
    public void TheMainMenuHidesThePartyOfAGuestWhoComesHome()
    {
        using var desk = new MenuDesk();
        ReleaseMenu.MainNext = true;
        desk.Party.Frames(2);
        Assert.True(ReleaseMenu.IsOpen);
        // Full alpha means that nothing of the party behind the veil shines through.
        Assert.Equal(1, MenuDesk.Part("veil").Get<Image>().Color.A);
    }

    /// <summary>The menu comes up over the factory's screen by itself when the player turns to another window.</summary>
    [Fact]
    public void ThePressThatClosesItDoesNothingInTheScreenBehindIt()
    {
        using var desk = new MenuDesk();
        Cheats.FreeBuilds = true;
        var shop = World.I.Shop;
        shop.Open(seat: 0);
        var head = shop.SelectedHead;
        foreach (var close in new Action[]
        {
            () => desk.Press(Key.Escape), () => desk.Press(Key.Right),
            () => desk.Push(PadButton.Start), () => desk.Push(PadButton.East),
        })
        {
            // The menu opens here without a press, so the press that closes it is the only input
            // that could reach the shop. The shop stays open through all four rounds.
            ReleaseMenu.OpenIfClosed(by: -1);
            desk.Party.Frames(2);
            close();
            // An unchanged head shows that Right didn't move the shop's selection, and IsOpen that
            // no closing press shut the shop as well.
            Assert.Equal((false, true, head), (ReleaseMenu.IsOpen, shop.IsOpen, shop.SelectedHead));
        }
    }

    /// <summary>S beams. Escape opens the menu, and Right closes it: it presses the row "play", but would also walk.</summary>
    [Fact]
    public void AKeyThatIsStillHeldWhenItClosesNeitherWalksNorBeams()
    {
        using var desk = new MenuDesk();
        foreach (var held in (Key[][])[[Key.S], [Key.S, Key.Escape], [Key.S, Key.Right]])
        {
            // The state is set directly because the desk's Hold lets go of all keys at its end.
            // Each state replaces the last, so S stays down while Escape comes and gives way to
            // Right.
            Keyboard.Current.SetState(held);
            desk.Party.Seconds(0.3f);
            // The menu is closed, open and closed again in the three rounds.
            Assert.Equal(held.Contains(Key.Escape), ReleaseMenu.IsOpen);
        }
        // S and Right are still down here, so zero and false can't come from released keys.
        Assert.Equal((0, false), (GameInput.Axis(), GameInput.Beam()));
    }

    [Fact]
    public void TheKeyThatLeadsToTheSettingsChangesNone()
    {
        using var desk = new MenuDesk();
        GameConfig.I.sounds.sfx = 0.3f;
        desk.Open();
        desk.Press(Key.Down, Key.Down, Key.Down, Key.Enter);
        desk.Hold(Key.Up, 1);
        // To the volume of sounds, where the page opens the next time.
        desk.Press(Key.Down, Key.Down);
        desk.Push(PadButton.East);
        // Right opens the settings from their row and stays down for a second on the volume. Had
        // the hold counted there, 0.3 would have risen.
        desk.Hold(Key.Right, 1);
        Assert.Equal((true, 0.3f), (MenuDesk.Part("settings").ActiveInTree, GameConfig.I.sounds.sfx));
    }

    /// <summary>The settings are the fourth row; each is changed by keys and by the mouse.</summary>
    [Fact]
    public void SettingsFollowKeysAndMouse()
    {
        using var desk = new MenuDesk();
        var config = GameConfig.I;
        (config.sounds.sfx, config.music.volume, config.game.viewScale, config.hardness.difficultyLevel) = (0.3f, 1, 0.9f, 1);
        desk.Open();
        desk.Press(Key.Down, Key.Down, Key.Down, Key.Enter);
        desk.Hold(Key.Up, 1);
        desk.Press(Key.Down, Key.Down);

        // A held key repeats: the volume climbs from 0.3 and stops at 1.
        desk.Hold(Key.Right, 2);
        Assert.Equal(1, config.sounds.sfx);
        desk.Press(Key.Enter);
        Assert.Equal(0, config.sounds.sfx);

        desk.Press(Key.Down, Key.Left);
        Assert.Equal(0.9f, config.music.volume, 0.001f);
        desk.Press(Key.Down, Key.Right);
        Assert.Equal(1, config.game.viewScale, 0.001f);
        // The level goes from 1 to 2 by the first press, and the second must not lead beyond it.
        desk.Press(Key.Down, Key.Right, Key.Right);
        Assert.Equal(2, config.hardness.difficultyLevel);

        var sound = MenuDesk.Part("settings/Sound");
        // The bars come in the order of their volume, a tenth each: bars[4] stands for 0.5 and
        // bars[7] for 0.8.
        var bars = sound.Children.OfType<UiObject>().Where(c => c.Name == "sq").ToArray();
        desk.Click(bars[4]);
        Assert.Equal(0.5f, config.sounds.sfx, 0.001f);
        desk.Point(bars[4].Position, down: true);
        desk.Point(bars[7].Position, down: true);
        // The pointer leaves the bars upwards with the button down, and is released there. The
        // volume must stay at the 0.8 of the last bar.
        desk.Point(bars[7].Position + new Vector2(0, 90), down: true);
        desk.Point(bars[7].Position + new Vector2(0, 90));
        Assert.Equal(0.8f, config.sounds.sfx, 0.001f);

        desk.Click(MenuDesk.Part("settings/Scale").Children.OfType<UiObject>().First(c => c.Name == "step"));
        Assert.Equal(0.7f, config.game.viewScale, 0.001f);

        // The bar of the easy level, in pixels of the menu from the plate's middle. Each is two pixels of the screen.
        desk.Click(MenuDesk.Part("settings/Difficulty"), right: -24 * 2, up: -10 * 2);
        Assert.Equal(0, config.hardness.difficultyLevel);
        desk.Click(MenuDesk.Part("settings/Back"));
        Assert.True(MenuDesk.Part("main").ActiveInTree);
    }

    /// <summary>The skull stands on the chosen difficulty. It is dragged beyond the hardest level, at the right, and held.</summary>
    [Fact]
    public void ASkullInHandIsLetGoWhenTheMenuCloses()
    {
        using var desk = new MenuDesk();
        GameConfig.I.hardness.difficultyLevel = 1;
        desk.Open();
        desk.Press(Key.Down, Key.Down, Key.Down, Key.Enter);
        var skull = (UiObject)MenuDesk.Part("settings/Difficulty").Find("icon");
        // The pointer rests on the skull for a frame before the button goes down, so that the drag
        // begins on it.
        desk.Point(skull.Position);
        desk.Point(skull.Position, down: true);
        desk.Point(skull.Position + new Vector2(60, 0), down: true);
        desk.Party.Seconds(0.5f);
        // The mouse button is still down while Escape closes the menu, so no release ends the
        // drag.
        desk.Press(Key.Escape);
        Assert.Equal(2, GameConfig.I.hardness.difficultyLevel);
    }

    [Fact]
    public void APadLeadsInAndOut()
    {
        using var desk = new MenuDesk();
        desk.Push(PadButton.Start);
        // Up stops at the first row. The second one has the saved parties; a push to the right opens it, too.
        desk.Push(PadButton.DpadUp, PadButton.DpadUp, PadButton.DpadUp, PadButton.DpadUp, PadButton.DpadDown, PadButton.DpadRight);
        Assert.True(MenuDesk.Part("saves").ActiveInTree);
        desk.Push(PadButton.East);
        Assert.True(MenuDesk.Part("main").ActiveInTree);
        desk.Push(PadButton.East);
        Assert.False(ReleaseMenu.IsOpen);
        // Start both opens and closes, while East goes back a page and closes only from the main
        // one.
        desk.Push(PadButton.Start, PadButton.Start);
        Assert.False(ReleaseMenu.IsOpen);
    }

    /// <summary>The row by which a guest leaves his friend's party is at home the one that ends the game.</summary>
    [Fact]
    public void AGuestWhoComesHomeGoesOnByTheFirstPress()
    {
        using var desk = new MenuDesk();
        desk.Open();
        (Lockstep.On, Lockstep.Pair, Lockstep.LocalSeat) = (true, true, 1);
        desk.Press(Key.Down, Key.Down, Key.Down, Key.Down, Key.Enter);
        desk.Party.Seconds(1);
        Assert.Equal((false, true), (Lockstep.On, ReleaseMenu.IsOpen));
        // The fifth row was pressed last. Were it still selected, this Enter would end the game.
        desk.Press(Key.Enter);
        desk.Party.Seconds(5);
        Assert.Equal((false, false), (ReleaseMenu.IsOpen, App.Ending));
    }

    [Fact]
    public void ThePartsOfAPageDontOverlapAndCostNoMemory()
    {
        using var desk = new MenuDesk();
        void AssertPage(string page)
        {
            AssertApart(page);
            desk.AssertCostsNoMemory();
        }
        desk.Open();
        AssertPage("main");
        desk.Press(Key.Down, Key.Enter);
        AssertPage("saves");
        // The first Escape closes the menu from the page of saves and the second reopens it on the
        // second row, so two steps down reach the fourth, the settings.
        desk.Press(Key.Escape, Key.Escape, Key.Down, Key.Down, Key.Enter);
        AssertPage("settings");
    }

    static void AssertApart(string page)
    {
        var root = MenuDesk.Part(page);
        Assert.True(root.ActiveInTree);
        var parts = root.Children.OfType<UiObject>().Where(c => c.ActiveInTree && c.Name != "logo_shade").Select(RectOf).ToArray();
        // A page with no parts would pass the loops below unchecked.
        Assert.True(parts.Length > 3);
        for (int i = 0; i < parts.Length; i++)
        {
            Assert.True(parts[i].X >= 0 && parts[i].Y >= 0 && parts[i].Right <= Display.Width && parts[i].Top <= Display.Height);
            // Taking only j below i compares each pair once: four parts make six pairs.
            for (int j = 0; j < i; j++) Assert.False(parts[i].Overlaps(parts[j]));
        }
    }

    /// <summary>
    /// Takes two opposite corners, the lower left and the upper right, so it fits only parts that
    /// aren't rotated. Corners at (10, 20) and (110, 50) give a width of 100 and a height of 30.
    /// </summary>
    static Rect RectOf(UiObject part)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        part.Corners(corners);
        return new(corners[0].X, corners[0].Y, corners[2].X - corners[0].X, corners[2].Y - corners[0].Y);
    }
}
