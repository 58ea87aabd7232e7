/*
 * Plays a developer who works in the backdrop designer with mouse and keys, and checks the scene,
 * the saved data and the windows afterwards. A ForgeDesk starts the game with the designer open;
 * its static members reach the open scene, the canvas and the pieces as saved. Most tests drag a
 * tile out of the library or call Place, change the selection, and compare Scene.Selected with
 * Saved or with a fresh ForgeData.Load(). A second ForgeData that is loaded, changed and saved
 * plays another running copy of the game. Disposing of one desk and making another plays a
 * restart.
 */
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Tools.Backdrops;

/// <summary>The backdrop designer under a developer's mouse.</summary>
public class BackdropForgeTests
{
    /// <summary>
    /// Follows one piece through a whole session and a restart. The first desk is closed before the
    /// second one opens, so what stands there again can only come from the saved data.
    /// </summary>
    [Fact]
    public void ATileIsDraggedInSnappedUndoneAndSavedAndStandsThereAgain()
    {
        float shownX;
        using (var desk = new ForgeDesk())
        {
            desk.Choose("Галерея");
            desk.Choose("Привязка к пикселю");
            desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
            var cliff = Assert.Single(ForgeDesk.Scene.Selected);
            // A piece dropped on the map starts at y 0 as far scenery, not as a prop.
            Assert.Equal(("pl_cliff", 0f, false), (cliff.It.sheet, cliff.It.y, cliff.It.prop));
            // The same id in Saved shows that the drop was saved without a further command.
            Assert.Equal(cliff.It.id, Assert.Single(ForgeDesk.Saved).id);

            // The broken distances give the snapping something to round. The check for more than
            // 20 makes sure that the piece has moved at all, as 0 would be a whole number, too.
            desk.Drag(desk.On(cliff), desk.On(cliff) + new Vector2(-63.4f, 91.3f));
            Assert.Equal(MathF.Round(cliff.It.y), cliff.It.y);
            Assert.True(cliff.It.y > 20);

            desk.Drag(ForgeDesk.Tile("pl_pipes"), new(950, 480));
            Assert.Equal(2, ForgeDesk.Saved.Count);
            float hero = desk.Party.World.hero.X;
            // Undo the second piece and the first one's move. "A" without Ctrl would make the hero walk.
            desk.Control(Key.Z);
            // The second undo reaches back past the drop of the pipes to the move of the cliff, so
            // y is 0 again while the cliff itself stays.
            desk.Control(Key.Z);
            desk.Control(Key.A);
            Assert.Equal(hero, desk.Party.World.hero.X);
            var left = Assert.Single(ForgeDesk.Saved);
            Assert.Equal(("pl_cliff", 0f), (left.sheet, left.y));
            // Taken for a camera at 0, so that the second run can work out the place for wherever
            // its own camera stands.
            shownX = ForgeScene.ShownX(left, 0);
        }

        using var again = new ForgeDesk();
        // A new run has nothing selected; Ctrl+A picks up whatever was loaded.
        again.Control(Key.A);
        var piece = Assert.Single(ForgeDesk.Scene.Selected);
        float eye = again.Party.World.CameraX, parallax = GameConfig.I.light.sceneryParallax;
        Assert.True(piece.Go.ActiveInTree);
        // A far piece lags behind the view: it goes along with the camera by the share 1 −
        // parallax. With a parallax of 0.8 and the camera at 100, it would stand 100 × 0.2 = 20
        // further right than with the camera at 0.
        Assert.Equal(shownX + eye * (1 - parallax), piece.Go.Position.X, 0.01f);
    }

    /// <summary>
    /// The magnet works on the ink, the drawn part of a picture, and not on the picture's edge. So
    /// the test reckons with Bounds plus the place of the ink inside the picture.
    /// </summary>
    [Fact]
    public void AMagnetDrawsInkToInkAndAGroupMovesAsOne()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Choose("Привязка к объектам");
        desk.Drag(ForgeDesk.Tile("pl_cliff"), new(1180, 480));
        var cliff = ForgeDesk.Scene.Selected[0];
        const int WIDE = 48;   // width of the tower's picture
        var art = BackdropForge.I.Art;
        art.Get("pl_tower_tank");
        // Both sheets are loaded, so Ink needs no sizes. left: the cliff's first column with ink, in the world.
        float left = cliff.Bounds.X + art.Ink("pl_cliff", 0, 0).X, right = art.Ink("pl_tower_tank", 0, 0).Right;
        // A dropped piece has its middle at the mouse. This one's ink ends two pixels before the cliff's begins.
        desk.Drag(ForgeDesk.Tile("pl_tower_tank"), new(desk.ScreenX(left - right + WIDE / 2 - 2), 480));
        // Say left is 100 and right is 40. The drop is at 100 − 40 + 24 − 2 = 82, the picture
        // begins at 82 − 24 = 58, and its ink ends at 98. The magnet has to add the missing 2, so
        // that the ink ends at 100 where the cliff's begins.
        Assert.Equal(left, ForgeDesk.Scene.Selected[0].Bounds.X + right, 0.01f);

        desk.Control(Key.A);
        // Ctrl+G asks for a name first; the group is made once Enter has answered.
        desk.Control(Key.G);
        desk.Type("скалы 1");
        desk.Press(Key.Enter);
        Assert.Equal([("скалы 1", 2)], ForgeData.Load().groups.Select(g => (g.name, g.items.Count)));
        float[] before = [.. ForgeDesk.Saved.Select(it => it.x)];
        desk.Press(Key.Right);
        // Gives the arrow's step time to reach the saved data before Saved is read.
        desk.Party.Seconds(0.6f);
        // One press moves each piece of the group by 1, not just the one that was placed last.
        Assert.Equal(before.Select(x => x + 1), ForgeDesk.Saved.Select(it => it.x));
    }

    /// <summary>The x of a far piece and that of a near one can't be compared, as far ones lag behind the view.</summary>
    [Fact]
    public void NearAndFarPiecesStayTogetherWhenNudgedFlippedCopiedOrPlacedAsAGroup()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        desk.Drag(ForgeDesk.Tile("pl_pipes"), new(950, 480));
        // Only the pipes are selected here, as they were dropped last. They become a near piece
        // while the cliff stays a far one, so the pair moves at two different rates when the view
        // does.
        ForgeDesk.Scene.SetProp(true);
        desk.Control(Key.A);
        // Lets a frame pass, so that the objects stand where the changed data puts them, and then
        // measures between the shown objects. The result has a sign: below 0 if the first selected
        // piece is to the left of the second.
        float Apart()
        {
            desk.Party.Frames();
            return ForgeDesk.Scene.Selected[0].Go.Position.X - ForgeDesk.Scene.Selected[1].Go.Position.X;
        }
        float before = Apart();
        // Twenty steps make a small error visible: if the two drifted apart by 0.1 at each step,
        // they would be off by 2 in the end, more than the tolerance of 1.
        for (int i = 0; i < 20; i++) desk.Press(Key.Right);
        Assert.Equal(before, Apart(), 1f);
        desk.Control(Key.C);
        desk.Control(Key.V);
        Assert.Equal(before, Apart(), 1f);
        ForgeDesk.Scene.Flip();
        // The selection is mirrored as a whole, so the pieces change sides: a distance of 150
        // becomes −150. The group made next is stored in this order, which is why the sign stays
        // reversed below.
        Assert.Equal(-before, Apart(), 1f);
        ForgeDesk.Scene.Group("скалы");
        desk.ClickOn("Группы");
        desk.Drag(ForgeDesk.GroupTile(), new(1180, 480));
        Assert.Equal(-before, Apart(), 1f);
    }

    /// <summary>Every other pixel of the screen lies in the middle of a piece's pixel.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void PiecesThatSnapToPixelsKeepTheirDistance(bool near)
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Choose("Привязка к пикселю");
        // Both are dropped at the same point. Their places are set by hand below, one whole pixel
        // apart.
        for (int i = 0; i < 2; i++) desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        desk.Control(Key.A);
        // Both pieces are near or both are far, so here their x can be compared directly.
        ForgeDesk.Scene.SetProp(near);
        float first = ForgeDesk.Scene.Selected[0].It.x = MathF.Round(ForgeDesk.Scene.Selected[0].It.x);
        ForgeDesk.Scene.Selected[1].It.x = first + 1;
        desk.Party.Frames();
        for (int i = 0; i < 12; i++)
        {
            Vector2 at = desk.On(ForgeDesk.Scene.Selected[0]);
            // The drags go −11, 12, −13, 14 and so on. They change direction and have odd and even
            // lengths, so the pieces stop on both kinds of screen pixel. If the two were rounded
            // apart from each other, one could jump a pixel further than the other and the
            // distance would become 0 or 2.
            desk.Drag(at, at + new Vector2(i % 2 == 0 ? -11 - i : 11 + i, 0));
            desk.Control(Key.C);
            desk.Control(Key.V);
            Assert.Equal(1, ForgeDesk.Scene.Selected[1].It.x - ForgeDesk.Scene.Selected[0].It.x, 0.01f);
        }
    }

    /// <summary>
    /// Clicks on a biome's tab: a drag that ends where it begins is a press and a release on one
    /// spot. The number counts the tabs in the row from 0, and 0 is the biome in which these tests
    /// begin.
    /// </summary>
    static void OpenBiome(ForgeDesk desk, int biome)
    {
        var tab = (UiObject)ForgeDesk.Canvas.Find("biomes/row").Children[biome];
        desk.Drag(tab.ToWorld(tab.Rect.Center), tab.ToWorld(tab.Rect.Center));
    }

    /// <summary>
    /// Places a piece or a group without library and mouse. Callers give either a sheet or a group
    /// and pass null for the other. What was placed last is then the selection.
    /// </summary>
    static void Place(string sheet, ForgeData.Group group)
    {
        ForgeDesk.Scene.BeginPlace(sheet, group);
        ForgeDesk.Scene.EndPlace(commit: true);
    }

    /// <summary>In the other biome, something is done that doesn't rearrange the older copy's pieces.</summary>
    [Theory]
    [InlineData("undo")]
    [InlineData("change and undo")]
    [InlineData("move")]
    [InlineData("nudge")]
    [InlineData("hide")]
    [InlineData("grow")]
    [InlineData("delete")]
    [InlineData("paste")]
    public void AGroupKeepsItsChangesWhenAnotherBiomeHasAnOlderCopy(string done)
    {
        using var desk = new ForgeDesk();
        // A sheet that exists only as a file, so that the "delete" case has something which really
        // disappears from the disk.
        ForgeDesk.Paint("pl_own", like: "pl_cliff");
        foreach (string sheet in (string[])["pl_cliff", "pl_pipes", "pl_own"]) Place(sheet, null);
        desk.Control(Key.A);
        // Places of 0, 33.37 and 66.74 don't lie on whole pixels, and the middle piece becomes a
        // prop below. So a copy that is worked out from the view can differ a little from the
        // group without anybody having changed it.
        for (int i = 0; i < 3; i++) ForgeDesk.Scene.Selected[i].It.x = 33.37f * i;
        ForgeDesk.Scene.Selected[1].It.prop = true;
        var cliffs = ForgeDesk.Scene.Group("скалы");
        OpenBiome(desk, 1);
        // This copy is made before the flip. After it the group is flipped in the first biome, so
        // the copy in the second one is older than the group.
        Place(null, cliffs);
        OpenBiome(desk, 0);
        // Selects the first biome's copy; flipping all of it changes the group in the library as
        // well.
        desk.Control(Key.A);
        ForgeDesk.Scene.Flip();
        OpenBiome(desk, 1);
        switch (done)
        {
            case "undo":
                // A second copy, just so that there is a step to undo. Undo restores the state of
                // this biome, in which the older copy lies, and must not carry that into the
                // group.
                Place(null, cliffs);
                ForgeDesk.Scene.Undo();
                break;
            case "change and undo":
                desk.Control(Key.A);
                // Flips the older copy and takes it back, so that it ends as it was, while the
                // group must not return to the state before the flip.
                ForgeDesk.Scene.Flip();
                ForgeDesk.Scene.Undo();
                break;
            case "move":
                desk.Control(Key.A);
                Vector2 at = desk.On(ForgeDesk.Scene.Selected[0]);
                desk.Drag(at, at + new Vector2(333, 0));
                break;
            case "nudge":
                desk.Control(Key.A);
                desk.Press(Key.Right);
                break;
            case "hide":
                ForgeDesk.Scene.ShowGroup(cliffs.id, show: false);
                break;
            case "grow":
                // Growing a sheet shifts the pieces that use it, in the older copy as well,
                // without anybody having edited the group there.
                BackdropForge.I.PadCanvas("pl_cliff", left: 4, right: 20, top: 6);
                break;
            case "delete":
                // F5 makes the library look at the disk again; pl_own was painted after the start
                // and would have no tile to click on.
                desk.Press(Key.F5);
                desk.Choose("Галерея");
                desk.RightClick(ForgeDesk.Tile("pl_own"));
                desk.ClickOn("Удалить с диска");
                break;
            case "paste":
                desk.Control(Key.A);
                desk.Control(Key.C);
                desk.Control(Key.V);
                break;
        }
        // One more change in this biome, which has nothing to do with the group, gives the older
        // copy a last chance to get into it.
        Place("pl_pipes", null);
        // The library's group is asked, not the copy on the map: its pieces must still have the
        // flip from the first biome.
        Assert.All(cliffs.items, it => Assert.True(it.flip));
    }

    /// <summary>Far pieces lag behind the view, so a group also stores where the view was when it was arranged.</summary>
    [Theory]
    [InlineData("undo from afar")]
    [InlineData("delete the leftmost")]
    [InlineData("change another copy from afar")]
    public void NearAndFarPiecesOfAGroupStayTogetherWhenItChanges(string done)
    {
        using var desk = new ForgeDesk();
        Place("pl_cliff", null);
        Place("pl_cliff", null);
        desk.Control(Key.A);
        // Two near pieces; the third, placed after this, is a far one. The group so has both
        // kinds, and its shape depends on where the view is.
        ForgeDesk.Scene.SetProp(true);
        // Makes the first piece the leftmost by far, which the case that deletes it relies on.
        ForgeDesk.Scene.Selected[0].It.x = -200;
        Place("pl_cliff", null);
        desk.Control(Key.A);
        ForgeDesk.Scene.Group("скалы");
        // Measures between the last two pieces, a near and a far one. Counting from the end gives
        // the same pair whether the group has three pieces or has lost its first. The three
        // seconds let the view come to rest.
        float Apart()
        {
            desk.Party.Seconds(3);
            return ForgeDesk.Scene.Selected[^1].Go.Position.X - ForgeDesk.Scene.Selected[^2].Go.Position.X;
        }
        // Drags the bare map a thousand pixels to the left, three times, which moves the view far
        // away, and waits until it stands still.
        void GoAway()
        {
            for (int i = 0; i < 3; i++) desk.Drag(new(1100, 600), new(100, 600));
            desk.Party.Seconds(3);
        }
        void PlaceGroup()
        {
            // The last case comes here twice. The second time the library is already open and
            // shows its groups, so only the first call has to open it.
            if (ForgeDesk.Canvas.Find("gallery") is not { Active: true })
            {
                desk.Choose("Галерея");
                desk.ClickOn("Группы");
            }
            desk.Drag(ForgeDesk.GroupTile(), ForgeDesk.FREE);
        }
        float before = Apart();
        switch (done)
        {
            case "undo from afar":
                // Changing the order is a step that can be undone but moves nothing, so any change
                // of the distance must come from the different view in which the undo happens.
                ForgeDesk.Scene.Order(1);
                GoAway();
                desk.Control(Key.Z);
                break;
            case "delete the leftmost":
                var first = ForgeDesk.Scene.Selected[0];
                // A plain click would select the whole group. The check after it makes sure that
                // Delete hits this one piece alone.
                desk.PickAlone(desk.On(first));
                Assert.Same(first, Assert.Single(ForgeDesk.Scene.Selected));
                desk.Press(Key.Delete);
                break;
            case "change another copy from afar":
                GoAway();
                // Puts a second copy at the far place. It's changed there and changed back, so the
                // group is stored once more, now with this other view.
                PlaceGroup();
                ForgeDesk.Scene.Order(1);
                desk.Control(Key.Z);
                // Remembered, because the view leaves this copy again and Focus must find it from
                // afar.
                var copy = ForgeDesk.Scene.Selected[0];
                GoAway();
                ForgeDesk.Scene.Focus(copy);
                ForgeDesk.Scene.Order(1);
                break;
        }
        // Only a freshly placed copy shows what the group itself has stored; the copies on the map
        // could look right while the group is wrong.
        PlaceGroup();
        Assert.Equal(before, Apart(), 1f);
    }

    /// <summary>
    /// While a question is open, keys and the wheel button must not reach the scene behind it, even
    /// when the text field no longer takes the keys.
    /// </summary>
    [Fact]
    public void AnOpenQuestionLeavesTheArrowsAndTheWheelButtonNothingToDo()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        // The wheel button closes the open library here. So another press that got through below
        // would open it again and be seen in Active.
        desk.MiddleClick();
        float x = ForgeDesk.Saved[0].x;
        desk.Control(Key.G);
        // The question's text field loses the keyboard.
        var question = (UiObject)ForgeDesk.Canvas.Find("ask");
        // A right click on the question's own window takes the keyboard from the text field
        // without closing the question. From now on, nothing but the question itself can hold back
        // the arrow.
        desk.RightClick(question.ToWorld(question.Rect.Center));
        desk.Press(Key.Right);
        desk.MiddleClick();
        // An arrow that got through would have made this x + 1.
        Assert.Equal((x, false), (ForgeDesk.Scene.Selected[0].It.x, ForgeDesk.Canvas.Find("gallery").Active));
        // Enter still answers the question, as its button says.
        desk.Press(Key.Enter);
        Assert.Null(ForgeDesk.Canvas.Find("ask"));

        // An open menu makes way for the library.
        desk.RightClick(ForgeDesk.FREE);
        desk.MiddleClick();
        Assert.Equal((false, true), (BackdropForge.I.Menu.Open, ForgeDesk.Canvas.Find("gallery").Active));
    }

    /// <summary>At ten frames a second the button is often up before the second frame.</summary>
    [Fact]
    public void AQuickDragEndsWhereTheButtonIsLetGo()
    {
        // Flick, unlike Drag, lets go of the button so early that the designer may see no frame
        // with the mouse on its way. It then has to take the place where the button went up.
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Flick(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        var cliff = ForgeDesk.Scene.Selected[0];
        // A dropped piece has its middle at the mouse, so its place on the screen is the point of
        // the drop, give or take a pixel of rounding.
        Assert.Equal(ForgeDesk.FREE.X, desk.On(cliff).X, 1f);
        desk.Flick(desk.On(cliff), desk.On(cliff) + new Vector2(50, 0));
        Assert.Equal(ForgeDesk.FREE.X + 50, desk.On(cliff).X, 1f);
    }

    /// <summary>
    /// The view zooms out in the middle of a drag, and the piece must still end at the mouse.
    /// </summary>
    [Fact]
    public void APieceStaysUnderTheMouseThatZoomsWhileItDrags()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        var cliff = ForgeDesk.Scene.Selected[0];
        Vector2 to = desk.On(cliff) + new Vector2(40, 0);
        // The goal is given in screen pixels and reckoned before the zoom. Forty pixels are 20
        // units of the world at double size but 40 at single size, so a drag that kept its old
        // measure would end beside the mouse.
        desk.Drag(desk.On(cliff), to, meanwhile: () => desk.ZoomOut(notches: 4));
        Assert.Equal(to.X, desk.On(cliff).X, 2f);
    }

    /// <summary>What the arrow key has moved is saved during the drag, and then the library rebuilds its tiles.</summary>
    [Fact]
    public void AGroupIsPlacedThoughItsTileHasGoneMeanwhile()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        ForgeDesk.Scene.Group("скалы");
        desk.ClickOn("Группы");
        // The group's single piece is still selected, so the arrow moves it; the second of waiting
        // lets that be saved while the group's tile is being dragged.
        desk.Drag(ForgeDesk.GroupTile(), new(1000, 480), meanwhile: () =>
        {
            desk.Press(Key.Right);
            desk.Party.Seconds(1);
        });
        // The drop must still count: the first piece and the new one are saved, and the scene no
        // longer waits for a place.
        Assert.Equal((2, false), (ForgeDesk.Saved.Count, ForgeDesk.Scene.Placing));
    }

    /// <summary>Ctrl+Z in the middle of a drag would take back the step before the drag.</summary>
    [Fact]
    public void KeysRestWhileAPieceIsDragged()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        var cliff = ForgeDesk.Scene.Selected[0];
        float x = cliff.It.x;
        // At this moment the last finished step is the drop of the cliff. An undo that got through
        // would take the cliff away in the middle of its own drag.
        desk.Drag(desk.On(cliff), desk.On(cliff) + new Vector2(-80, 0), meanwhile: () => desk.Control(Key.Z));
        Assert.NotEqual(x, Assert.Single(ForgeDesk.Saved).x);
        // After the drag, the same keys undo the drag alone: the cliff remains and is back at its
        // old x.
        desk.Control(Key.Z);
        Assert.Equal(x, Assert.Single(ForgeDesk.Saved).x);
    }

    /// <summary>The pause menu comes up in the middle of a drag, and the button is let go over it.</summary>
    [Fact]
    public void AnInterruptedDragEnds()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        var cliff = ForgeDesk.Scene.Selected[0];
        // Escape comes while the button is down, so its release goes to the pause menu and the
        // designer may not hear of it.
        desk.Drag(desk.On(cliff), desk.On(cliff) + new Vector2(-80, 0), meanwhile: () => desk.Press(Key.Escape));
        Assert.True(ReleaseMenu.IsOpen);
        desk.Press(Key.Escape);
        desk.Party.Seconds(1);
        // The drag holds the game under a name of its own. That hold has to go with the drag, or
        // it would remain after the pause menu is closed.
        Assert.False(ForgeDesk.Scene.Dragging || Halt.Holds("BackdropForge.drag"));
    }

    /// <summary>
    /// The desk is disposed of with the pause menu open over an unfinished drag, which is the last
    /// chance to save what was moved.
    /// </summary>
    [Fact]
    public void ADragIsSavedThoughTheGameEndsBeforeTheButtonIsLetGo()
    {
        float x;
        using (var desk = new ForgeDesk())
        {
            desk.Choose("Галерея");
            desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
            x = ForgeDesk.Saved[0].x;
            Vector2 at = desk.On(ForgeDesk.Scene.Selected[0]);
            desk.Drag(at, at + new Vector2(-80, 0), meanwhile: () => desk.Press(Key.Escape));
        }
        // Read after the desk has gone, so this is what the ended game has left behind.
        Assert.NotEqual(x, ForgeDesk.Saved[0].x);
    }

    /// <summary>Undo must not take away the pieces that come from the other copy.</summary>
    [Fact]
    public void PiecesThatAnotherCopyOfTheGameHasPlacedAreSeenAfterTheNextSave()
    {
        using var desk = new ForgeDesk();
        Place("pl_cliff", null);
        // Loaded after the first cliff was saved, so the other copy knows it and only adds a piece
        // of its own.
        var other = ForgeData.Load();
        other.SceneOf("wastes").items.Add(new() { id = "there", sheet = "pl_pipes" });
        other.Save();
        // Placing saves the scene, and this save takes in what the other copy has written
        // meanwhile.
        Place("pl_cliff", null);
        desk.Party.Frames(2);
        desk.Control(Key.Z);
        desk.Control(Key.A);
        // Both cliffs and the other copy's pipes are still there after Ctrl+Z.
        Assert.Equal(3, ForgeDesk.Scene.Selected.Count);
        Assert.Contains("there", ForgeDesk.Saved.Select(it => it.id));
    }

    /// <summary>
    /// The other copy has moved the sheet's pieces to suit it. With the old picture they would stand beside their places.
    /// </summary>
    [Fact]
    public void ASheetThatAnotherCopyOfTheGameHasGrownIsShownAsItIsNow()
    {
        using var desk = new ForgeDesk();
        Place("pl_cliff", null);
        desk.Party.Frames();
        float width = ForgeDesk.Scene.Selected[0].Bounds.W;
        var other = ForgeData.Load();
        // The other copy has its own ForgeArt, so it grows the file without this game's pictures
        // hearing of it.
        Assert.True(new ForgeArt(other).Pad("pl_cliff", left: 0, right: 40, top: 0));
        other.SceneOf("wastes").items[0].x += 40;
        other.Save();
        // Saving also brings in the other copy's changes, and with them the news that the sheet
        // has grown.
        ForgeDesk.Scene.Save();
        desk.Party.Frames(2);
        Assert.Equal(width + 40, ForgeDesk.Scene.Selected[0].Bounds.W);
    }

    /// <summary>Growing a sheet moves all its pieces. One copy of the game grows it, the other doesn't know yet.</summary>
    [Fact]
    public void PiecesKeepWhatTwoCopiesOfTheGameDoToThemWhileTheirSheetGrows()
    {
        using var desk = new ForgeDesk();
        Place("pl_cliff", null);
        // 40 more pixels on the right put the middle of the picture 20 further right. A far
        // piece's x counts only by the parallax on the screen, so x must grow by 20 / parallax:
        // with a parallax of 0.5 that would be 40.
        float before = ForgeDesk.Saved[0].x, moved = 20 / GameConfig.I.light.sceneryParallax;
        var other = ForgeData.Load();
        var there = other.SceneOf("wastes").items;
        // Saved before the sheet grows here. The growing must keep this order although it happens
        // in a copy of the game that hasn't seen it yet.
        there[0].order = 3;
        other.Save();
        BackdropForge.I.PadCanvas("pl_cliff", left: 0, right: 40, top: 0);
        Assert.Equal((before + moved, 3), (ForgeDesk.Saved[0].x, ForgeDesk.Saved[0].order));

        // The other copy still has the x from before the growth, and its new piece stands at 0 by
        // the old width. Saving both must neither undo the shift nor leave the new piece out.
        there[0].order = 4;
        there.Add(new() { id = "there", sheet = "pl_cliff" });
        other.Save();
        // The old piece is shifted once and not twice and takes the newer order 4. The new piece
        // goes from 0 to 0 + moved.
        Assert.Equal([(before + moved, 4), (moved, 0)], ForgeDesk.Saved.Select(it => (it.x, it.order)));
    }

    /// <summary>
    /// Arrow steps that follow each other may count as one for undo, but not across a paste. If
    /// they did, Ctrl+Z would go back to before the paste and one piece would be left instead of
    /// two.
    /// </summary>
    [Fact]
    public void AnArrowStepAfterAPasteIsTakenBackAlone()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        desk.Control(Key.C);
        desk.Press(Key.Right);
        desk.Control(Key.V);
        desk.Press(Key.Right);
        desk.Control(Key.Z);
        Assert.Equal(2, ForgeDesk.Saved.Count);
    }

    /// <summary>
    /// The hiding belongs to the pieces on the map. A copy placed from the library must not take it
    /// over, or the user would place something that he can't see.
    /// </summary>
    [Fact]
    public void ACopyOfAHiddenGroupIsSeen()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        var group = ForgeDesk.Scene.Group("скалы");
        ForgeDesk.Scene.ShowGroup(group.id, show: false);
        // The hidden state is saved first, so that the group has every chance to take it over
        // before it's placed again.
        ForgeDesk.Scene.Save();
        ForgeDesk.Scene.BeginPlace(null, group);
        ForgeDesk.Scene.EndPlace(commit: true);
        desk.Party.Frames(2);
        Assert.True(Assert.Single(ForgeDesk.Scene.Selected).Visible);
    }

    /// <summary>Whoever hides a group and then removes it from the library has no other way to see its pieces again.</summary>
    [Fact]
    public void PiecesOfAGroupThatIsGoneAreSeen()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        ForgeDesk.Scene.Group("скалы");
        // Gives undo a step that is newer than the grouping. Without it, Ctrl+Z below would
        // dissolve the group.
        ForgeDesk.Scene.Flip();
        desk.ClickOn("Группы");
        desk.RightClick(ForgeDesk.GroupTile());
        desk.ClickOn("Спрятать на карте");
        // This takes back the flip, not the hiding.
        desk.Control(Key.Z);
        Assert.True(Assert.Single(ForgeDesk.Saved).hidden);

        // Hiding isn't a step of undo, so removing the group is what has to bring its pieces back.
        desk.RightClick(ForgeDesk.GroupTile());
        desk.ClickOn("Удалить из библиотеки");
        desk.Control(Key.A);
        Assert.True(Assert.Single(ForgeDesk.Scene.Selected).Visible);
    }

    /// <summary>Without its group, nothing could show a hidden piece again.</summary>
    [Fact]
    public void APieceThatLeavesItsHiddenGroupByUndoIsSeen()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        var group = ForgeDesk.Scene.Group("скалы");
        ForgeDesk.Scene.ShowGroup(group.id, show: false);
        // Hiding is no step of its own, so the last step is the grouping. Undo takes the piece out
        // of the group, and the hidden mark must go with it.
        desk.Control(Key.Z);
        Assert.False(Assert.Single(ForgeDesk.Saved).hidden);
    }

    /// <summary>
    /// A piece can return by undo and by paste. Both ways remember a group that the library no
    /// longer has.
    /// </summary>
    [Fact]
    public void PiecesThatComeBackAfterTheirGroupIsGoneAreSingle()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        ForgeDesk.Scene.Group("скалы");
        desk.Control(Key.C);
        desk.Press(Key.Delete);
        desk.ClickOn("Группы");
        desk.RightClick(ForgeDesk.GroupTile());
        desk.ClickOn("Удалить из библиотеки");
        // Brings back the deleted piece, which belonged to the group when it was deleted.
        desk.Control(Key.Z);
        // Pastes the piece that was copied while the group still existed.
        desk.Control(Key.V);
        // An empty gi marks a single piece. The name of a lost group here would tie the pieces to
        // something that no menu can reach.
        Assert.Equal(["", ""], ForgeDesk.Saved.Select(it => it.gi));
    }

    /// <summary>
    /// One button hides all pieces. Placing a piece or showing a group has to end that, or the user
    /// would see nothing of what he has just done.
    /// </summary>
    [Fact]
    public void WhoeverPlacesAPieceWhileAllAreHiddenSeesIt()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        desk.ClickOn(ForgeUi.G_EYE_OFF);
        Assert.False(ForgeDesk.Scene.Selected[0].Visible);
        desk.Drag(ForgeDesk.Tile("pl_pipes"), new(950, 480));
        var pipes = ForgeDesk.Scene.Selected[0];
        Assert.True(pipes.Visible);

        // A hidden group that is shown again also ends the hiding of all.
        string group = ForgeDesk.Scene.Group("трубы").id;
        ForgeDesk.Scene.ShowGroup(group, show: false);
        // Now the pipes are hidden twice, by their group and by the button for all. Showing the
        // group must lift both.
        desk.ClickOn(ForgeUi.G_EYE_OFF);
        ForgeDesk.Scene.ShowGroup(group, show: true);
        desk.Party.Frames();
        Assert.True(pipes.Visible);
    }

    /// <summary>Whoever clicks on a group selects the clicked piece first.</summary>
    [Fact]
    public void PiecesLieOnEachOtherInACopyAndASnapshotAsTheyDoOnTheMap()
    {
        using var desk = new ForgeDesk();
        Place("pl_pipes", null);
        Place("pl_cliff", null);
        // Takes a snapshot of the selection by the menu of a right click and returns the file's
        // bytes. It needs at least one selected piece to click on. Each call writes the same file,
        // so the bytes have to be read before the next one.
        byte[] Shot()
        {
            desk.RightClick(desk.On(ForgeDesk.Scene.Selected[^1]));
            desk.ClickOn("Снимок в PNG");
            return File.ReadAllBytes(Path.Combine(GameConfig.Project, "Build", "edits", "forge_selection.png"));
        }
        desk.Control(Key.A);
        ForgeDesk.Scene.Group("скалы");
        byte[] before = Shot();
        var cliff = ForgeDesk.Scene.Selected[1];
        ForgeDesk.Scene.SelectNone();
        // Selects the group again, beginning with the cliff. The selection then has another order
        // than the map, on which the pipes lie behind the cliff.
        ForgeDesk.Scene.Focus(cliff);
        // Equal bytes mean that the picture was drawn in the map's order and not in that of the
        // selection.
        Assert.Equal(before, Shot());
        desk.Control(Key.C);
        desk.Control(Key.V);
        // The pasted pair comes after the old one and has the map's order again, pipes first,
        // although the cliff was selected first.
        Assert.Equal(["pl_pipes", "pl_cliff", "pl_pipes", "pl_cliff"], ForgeDesk.Saved.Select(it => it.sheet));
    }

    [Fact]
    public void AGroupKeepsItsPiecesWhenOneIsCopiedAndLosesOneThatIsDeleted()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_pipes"), new(950, 480));
        desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        // The place on the screen is kept, because the piece is picked by it twice while other
        // pieces get selected in between.
        Vector2 cliff = desk.On(ForgeDesk.Scene.Selected[0]);
        desk.Control(Key.A);
        ForgeDesk.Scene.Group("скалы");
        desk.ClickOn("Группы");
        desk.PickAlone(cliff);
        desk.Control(Key.C);
        desk.Control(Key.V);
        // The map has three pieces, but the group still has two: a copy of one member doesn't join
        // it.
        Assert.Equal((3, 2), (ForgeDesk.Saved.Count, ForgeData.Load().groups[0].items.Count));
        Assert.True(ForgeDesk.Says("2 вещи"));

        // Takes the paste away, so that the next pick finds the group's own cliff and not the copy
        // over it.
        desk.Control(Key.Z);
        desk.PickAlone(cliff);
        desk.Press(Key.Delete);
        // Deleting a member on the map does change the group, and the library's label counts one
        // piece less.
        Assert.True(ForgeDesk.Says("1 вещь"));
    }

    /// <param name="edited">whether edits were made, saved by something else, and then thrown away with the window</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFilterWindowThatIsClosedWithoutSavingChangesNothing(bool edited)
    {
        using var desk = new ForgeDesk();
        var data = BackdropForge.I.Data;
        data.templates.Add(new() { name = "ночь", filter = new() { bright = -0.3f } });
        data.sheetFilters.Add(new() { sheet = "pl_cliff", filter = new() { hue = 90 } });
        // One sheet has a filter of its own and the other takes it from a template. The window
        // must give both back in just this form.
        data.sheetFilters.Add(new() { sheet = "pl_pipes", template = "ночь" });
        BackdropForge.I.OpenFilters(["pl_cliff", "pl_pipes"]);
        var window = ForgeDesk.Canvas.Find("filters");
        if (edited) window.GetAll<Slider>().First().Value = 0.4f;
        // This save has nothing to do with the window, but it writes the same data in which the
        // window tries out its edits.
        ForgeDesk.Scene.Save();
        // With unsaved edits, the window closes only when asked twice.
        for (int i = 0; i < (edited ? 2 : 1); i++) window.Find("head_hit").Get<ForgeUi.RightClose>().Close();
        desk.Party.Frames(2);
        Assert.Null(ForgeDesk.Canvas.Find("filters"));
        // Looks at the data in memory and at the saved data: edits could be gone from one and
        // remain in the other.
        foreach (var now in (ForgeData[])[data, ForgeData.Load()])
        {
            var filter = now.FilterOf("pl_cliff");
            Assert.Equal((0f, 90f, "ночь"), (filter.bright, filter.hue, now.FilterRow("pl_pipes").template));
        }
    }

    /// <summary>The window puts older filters back when it is closed, and when it shows the edits again after a comparison.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFilterWindowKeepsWhatAnotherCopyOfTheGameHasSavedMeanwhile(bool compared)
    {
        using var desk = new ForgeDesk();
        BackdropForge.I.OpenFilters(["pl_cliff"]);
        ForgeDesk.Canvas.Find("filters").GetAll<Slider>().First().Value = 0.4f;
        // Switches to the look before the edits. "Сохранить" below then has to bring the edits
        // back before it saves them.
        if (compared) desk.ClickOn(ForgeUi.G_EYE);
        var other = ForgeData.Load();
        other.sheetFilters.Add(new() { sheet = "pl_pipes", filter = new() { hue = 90 } });
        other.Save();
        // Takes the other copy's new filter into the data while the window still remembers the
        // filters from the time when it was opened.
        ForgeDesk.Scene.Save();
        if (compared) desk.ClickOn("Сохранить");
        else BackdropForge.I.ForgetFilter("pl_cliff");
        var saved = ForgeData.Load();
        // The cliff has 0.4 if the edit was saved and 0 if its filter was forgotten. The pipes
        // have the other copy's 90 in both cases.
        Assert.Equal((compared ? 0.4f : 0, 90f), (saved.FilterOf("pl_cliff")?.bright ?? 0, saved.FilterOf("pl_pipes")?.hue ?? 0));
    }

    [Fact]
    public void KnobsGoOnWorkingWhenAnotherCopyOfTheGameHasDeletedTheirTemplate()
    {
        using var desk = new ForgeDesk();
        var data = BackdropForge.I.Data;
        data.templates.Add(new() { name = "dusk", filter = new() { hue = 90 } });
        data.sheetFilters.Add(new() { sheet = "pl_cliff", template = "dusk" });
        data.Save();
        BackdropForge.I.OpenFilters(["pl_cliff"]);
        var other = ForgeData.Load();
        other.templates.Clear();
        // The other copy deletes the template but leaves its look to the sheet as a filter of its
        // own, so the colour stays 90.
        other.sheetFilters[0] = new() { sheet = "pl_cliff", filter = new() { hue = 90 } };
        other.Save();
        ForgeDesk.Scene.Save();
        desk.Party.Frames();
        // The window was opened on the template. Its knobs must now turn the sheet's own filter
        // instead of one that nobody uses any more.
        ForgeDesk.Canvas.Find("filters").GetAll<Slider>().First().Value = 0.4f;
        desk.ClickOn("Сохранить");
        var saved = ForgeData.Load().FilterOf("pl_cliff");
        Assert.Equal((0.4f, 90f), (saved.bright, saved.hue));
    }

    /// <summary>A knob turned meanwhile would else change all other sheets of the template.</summary>
    /// <param name="leave">the button by which a sheet leaves its template</param>
    [Theory]
    [InlineData("Сбросить", 0f)]
    [InlineData("день", 0.3f)]
    [InlineData("Сохранить шаблоном…", 0.4f)]
    public void ATemplateKeepsItsSavedLookWhenASheetLeavesIt(string leave, float look)
    {
        using var desk = new ForgeDesk();
        var data = BackdropForge.I.Data;
        data.templates.Add(new() { name = "ночь", filter = new() { bright = -0.3f } });
        data.templates.Add(new() { name = "день", filter = new() { bright = 0.3f } });
        // Two sheets share one template but only the cliff is open in the window, so the pipes
        // show whether the template itself was changed.
        data.sheetFilters = [new() { sheet = "pl_cliff", template = "ночь" }, new() { sheet = "pl_pipes", template = "ночь" }];
        BackdropForge.I.OpenFilters(["pl_cliff"]);
        ForgeDesk.Canvas.Find("filters").GetAll<Slider>().First().Value = 0.4f;
        desk.ClickOn(leave);
        // Only saving as a template asks for a name. Ctrl+A marks the proposed one, so that typing
        // replaces it.
        if (ForgeDesk.Canvas.Find("ask") != null)
        {
            desk.Control(Key.A);
            desk.Type("утро");
            desk.Press(Key.Enter);
        }
        desk.ClickOn("Сохранить");
        var saved = ForgeData.Load();
        // Reset leaves the cliff without a filter, which counts as 0. The template "день" gives it
        // 0.3, and a new template keeps the knob's 0.4. The pipes stay at −0.3 each time, as the
        // knob was turned before the cliff left.
        Assert.Equal((look, -0.3f), (saved.FilterOf("pl_cliff")?.bright ?? 0, saved.FilterOf("pl_pipes").bright));
    }

    /// <summary>Both sheets get the first one's look, which is plain. The other's coloured picture is then thrown away.</summary>
    [Fact]
    public void APieceKeepsAPictureWhenAFilterWindowOpensForSeveral()
    {
        using var desk = new ForgeDesk();
        BackdropForge.I.Data.sheetFilters.Add(new() { sheet = "pl_pipes", filter = new() { hue = 90 } });
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_pipes"), ForgeDesk.FREE);
        BackdropForge.I.OpenFilters(["pl_cliff", "pl_pipes"]);
        desk.Party.Frames(2);
        // A sprite can go on pointing to a texture that was thrown away, so the texture itself is
        // asked whether it lives.
        Assert.True(ForgeDesk.Scene.Selected[0].Body.Sprite.Texture.Lives());

        // The piece also keeps a picture when a knob comes back to its middle.
        var bright = ForgeDesk.Canvas.Find("filters").GetAll<Slider>().First();
        bright.Value = 0.4f;
        // The coloured picture needs some time to be made; only then can going back to 0 make it
        // useless.
        desk.Party.Seconds(1);
        bright.Value = 0;
        desk.Party.Frames(2);
        Assert.True(ForgeDesk.Scene.Selected[0].Body.Sprite.Texture.Lives());
    }

    [Fact]
    public void AFilterColoursThePartOfAPropThatMoves()
    {
        using var desk = new ForgeDesk();
        // Takes the first kind of prop that names a moving part whose picture exists, so the test
        // doesn't depend on a certain prop.
        string sheet = PropKit.Kinds.First(kind => kind.Live != "" && Tex.Maybe(kind.Live) != null).Sheet;
        BackdropForge.I.BeginPlace(sheet, null);
        ForgeDesk.Scene.EndPlace(commit: true);
        // Copies the pixels, so that the state before can't change along with the picture.
        static Color32[] Moving() => ForgeDesk.Scene.Selected[0].LiveFrames[0].Texture.Pixels.ToArray();
        var before = Moving();
        BackdropForge.I.OpenFilters([sheet]);
        ForgeDesk.Canvas.Find("filters").GetAll<Slider>().First().Value = 0.4f;
        desk.Party.Seconds(1);
        Assert.NotEqual(before, Moving());
    }

    /// <summary>
    /// The edit in the window is never saved by its button. A save of the scene in between and the
    /// end of the game must both leave it out.
    /// </summary>
    [Fact]
    public void AnOpenFilterWindowKeepsNothingUnsavedWhenTheGameEnds()
    {
        using (var desk = new ForgeDesk())
        {
            BackdropForge.I.OpenFilters(["pl_cliff"]);
            ForgeDesk.Canvas.Find("filters").GetAll<Slider>().First().Value = 0.4f;
            ForgeDesk.Scene.Save();
        }
        using var again = new ForgeDesk();
        Assert.Null(BackdropForge.I.Data.FilterOf("pl_cliff"));
    }

    /// <summary>Windows are where they were dragged to on a wider screen.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(40)]
    public void NoWindowIsLostOnASmallerScreen(int templates)
    {
        // 1500 is right of the whole 1280 pixels, as if the window had been left there on a wider
        // screen.
        Prefs.Set("backdropforge.filters.x", 1500f);
        Prefs.Set("backdropforge.filters.y", -100f);
        using var desk = new ForgeDesk();
        // Forty templates make the filter window much longer, so it also has to fit when its
        // content doesn't.
        for (int i = 0; i < templates; i++) BackdropForge.I.Data.templates.Add(new() { name = $"{i}" });
        desk.Choose("Галерея");
        BackdropForge.I.OpenFilters(["pl_cliff"]);
        UiObject gallery = (UiObject)ForgeDesk.Canvas.Find("gallery"), filters = (UiObject)ForgeDesk.Canvas.Find("filters");
        Assert.InRange(filters.ScreenRect().Right, 0, Display.Width);

        // Both windows are put outside again, after they were opened, so that only the change of
        // size can bring them back.
        gallery.Place = filters.Place = new(1400, -100);
        WindowShapeTests.Resize(800, 600);
        desk.Party.Frames(2);
        foreach (var window in (UiObject[])[gallery, filters])
            Assert.True(window.ScreenRect() is { Y: > 0, Right: < 801 }, $"{window.Name} {window.ScreenRect()}");

        // A tall screen shows whole windows, too.
        WindowShapeTests.Resize(720, 1280);
        desk.Party.Frames(2);
        foreach (var window in (UiObject[])[gallery, filters])
            Assert.True(window.ScreenRect() is { X: > -1, Right: < 721 }, $"{window.Name} {window.ScreenRect()}");

        // The strip with the day comes back to the lower edge.
        WindowShapeTests.Resize(1280, 720);
        desk.Party.Frames(2);
        Assert.InRange(((UiObject)ForgeDesk.Canvas.Find("day")).ScreenRect().Y, 0, 20);
    }

    [Fact]
    public void APressBringsACoveredWindowForward()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        var gallery = (UiObject)ForgeDesk.Canvas.Find("gallery");
        BackdropForge.I.OpenFilters(["pl_cliff"]);
        var filters = (UiObject)ForgeDesk.Canvas.Find("filters");
        (gallery.Place, filters.Place) = (new(12, -230), new(300, -60));
        // The index is the order of drawing: the window that was opened later has the higher one
        // and lies in front.
        Assert.True(filters.Index > gallery.Index);
        // The drag ends where it begins, so this is a plain press. It hits the library 20 pixels
        // from its left edge, where the filter window, which begins at about 300, doesn't cover
        // it.
        desk.Drag(gallery.Position + new Vector2(20, -200), gallery.Position + new Vector2(20, -200));
        Assert.True(filters.Index < gallery.Index);
    }

    [Fact]
    public void APanelThatIsDraggedOutOfTheScreenCanBeDraggedBack()
    {
        using var desk = new ForgeDesk();
        var tools = (UiObject)ForgeDesk.Canvas.Find("tools");
        // The panel is held two pixels inside its upper right corner, the part that stays in sight
        // longest when it goes out to the lower left.
        Vector2 end = tools.ScreenRect().Max - new Vector2(2);
        desk.Drag(end, new(-400, -300));
        var left = tools.ScreenRect();
        // More than 5 pixels must remain at the right and at the top, or the mouse would have
        // nothing to take hold of.
        Assert.True(left is { Right: > 5, Top: > 5 }, $"{left}");

        // So quickly that the drag begins outside.
        desk.Drag(left.Max - new Vector2(2), new(400, 300));
        desk.Flick(tools.ScreenRect().Max - new Vector2(2), new(400, -600));
        Assert.InRange(tools.ScreenRect().Top, 5, 20);

        // The corner by which a window is resized stays on the screen, too.
        desk.Choose("Галерея");
        var corner = (UiObject)ForgeDesk.Canvas.Find("gallery/corner");
        // The goal lies far outside, to the right and below, so the window's size has to stop at
        // the edge of the screen and not at the mouse.
        desk.Drag(corner.ScreenRect().Center, new(2600, -700));
        Assert.True(new Rect(0, 0, Display.Width, Display.Height).Covers(corner.ScreenRect().Center));
    }

    /// <summary>The three windows lie at their first places, where they cover each other and the notes.</summary>
    [Fact]
    public void KnobsAndNotesStayInFrontOfOtherWindows()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.RightClick(ForgeDesk.Tile("pl_cliff"));
        desk.ClickOn("Превью");
        BackdropForge.I.OpenFilters(["pl_cliff"]);
        ForgeDesk.Canvas.Find("filters").GetAll<Slider>().First().Value = 0.4f;
        desk.Party.Seconds(1);
        // Reading the disk again fills the library anew and puts up a note, and the note must end
        // up in front of it.
        desk.Press(Key.F5);
        // Place among the canvas's children; the higher number is drawn later and so lies in
        // front.
        static int Depth(string window) => ForgeDesk.Canvas.Find(window).Index;
        Assert.True(Depth("filters") > Depth("preview"));
        Assert.True(Depth("note") > Depth("gallery"));
    }

    /// <summary>The mouse has left the slider's window, as it may while it drags.</summary>
    [Fact]
    public void ARightClickThatPutsASliderBackOpensNoMenu()
    {
        using var desk = new ForgeDesk();
        BackdropForge.I.OpenFilters(["pl_cliff"]);
        desk.Party.Frames();
        var slider = ForgeDesk.Canvas.Find("filters").GetAll<Slider>().First();
        var row = (UiObject)slider.Object;
        // The steps are done one by one, since the right button has to go down while the left one
        // is still held.
        desk.Point(row.ToWorld(row.Rect.Center));
        desk.Point(row.ToWorld(row.Rect.Center), down: true);
        desk.Point(new(600, 480), down: true);
        // Makes sure that the drag has turned the slider, as otherwise the 0 below would prove
        // nothing.
        Assert.NotEqual(0, slider.Value);
        desk.Point(new(600, 480), down: true, right: true);
        // The right button puts the slider back to 0, and the same press must not count as a right
        // click on the map below the mouse.
        Assert.Equal((0, false), (slider.Value, BackdropForge.I.Menu.Open));
    }

    [Fact]
    public void AWindowOverTheDayKeepsTheWheelFromTheClock()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        var (gallery, strip) = ((UiObject)ForgeDesk.Canvas.Find("gallery"), (UiObject)ForgeDesk.Canvas.Find("day/strip"));
        // The time of day as a place along the strip, so that differences can be compared with
        // what the wheel does there.
        float Hour() => BackdropForge.PhaseToStrip(desk.Party.World.SkyPhase);
        float before = Hour();
        for (int i = 0; i < 10; i++) desk.Wheel(strip, 1);
        // Ten notches on the free strip move the clock by 0.1 to 0.2 of it. This is the measure
        // for the second round.
        Assert.InRange(Hour() - before, 0.1f, 0.2f);
        before = Hour();
        // Puts the library over the strip, so the same wheel over the same spot now belongs to the
        // library.
        gallery.Place = new(12, -300);
        for (int i = 0; i < 10; i++) desk.Wheel(strip, 1);
        // Not exactly 0, since the time may go on by itself meanwhile, but less than the wheel
        // alone has to give above.
        Assert.InRange(Hour() - before, 0, 0.08f);
    }

    /// <summary>A right click on the day pauses the world, and a note at the mouse says so for a moment.</summary>
    [Fact]
    public void ATipOutlastsTheNoteThatItReplaces()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        var strip = (UiObject)ForgeDesk.Canvas.Find("day/strip");
        desk.RightClick(strip.ToWorld(strip.Rect.Center));
        Assert.True(ForgeDesk.Says("Пауза"));
        desk.Point(ForgeDesk.Tile("pl_cliff"));
        // Long enough for the note's time to run out. Its end must not take the tip away that has
        // replaced it.
        desk.Party.Seconds(2);
        Assert.True(ForgeDesk.Canvas.Find("tip").Active);
    }

    /// <summary>
    /// The settings are opened over the designer's library and an open menu, and must be in front
    /// for the mouse and for Escape.
    /// </summary>
    [Fact]
    public void TheSettingsOpenInFrontOfThePanels()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        Vector2 tile = ForgeDesk.Tile("pl_cliff");
        desk.RightClick(ForgeDesk.FREE);
        desk.Press(Key.Backspace);
        List<Graphic> hits = [];
        // The hits come with the foremost first, so hits[0] is what a click on the tile's spot
        // would reach.
        UiEvents.CollectHits(tile, hits);
        Assert.NotNull(hits[0].Object.GetAbove<SettingsMenu>());
        // The menu of the right click waits behind the settings.
        desk.Press(Key.Escape);
        // Escape must close the settings although the menu behind them is open, too.
        Assert.False(desk.Party.World.SettingsOpen);
    }

    [Fact]
    public void TheWheelBringsTheEndOfALongMenuOntoTheScreen()
    {
        using var desk = new ForgeDesk();
        var data = BackdropForge.I.Data;
        // Thirty folders make the menu of folders longer than the screen is high.
        for (int i = 0; i < 30; i++) data.folders.Add(new() { id = ForgeData.NewId(), name = $"папка {i}", parent = "" });
        desk.Choose("Галерея");
        desk.RightClick(ForgeDesk.Tile("pl_cliff"));
        desk.ClickOn("В папку…");
        var menu = (UiObject)ForgeDesk.Canvas.Find("menu");
        // The screen's y grows upwards, so a lower edge below 0 means that the last folders can't
        // be seen.
        Assert.True(menu.ScreenRect().Y < 0);
        for (int i = 0; i < 12; i++) desk.Wheel(menu, -1);
        // Twelve notches are more than enough; the menu must stop with its lower edge just inside
        // the screen instead of rolling on.
        Assert.InRange(menu.ScreenRect().Y, 0, 10);
        desk.ClickOn("папка 29");
        // The last folder could be clicked, and the sheet is now filed under its id.
        Assert.Equal(data.folders[^1].id, ForgeData.Get(data.artFolder, "pl_cliff"));
    }

    [Fact]
    public void FoldersAreStillSeenWhenTheirListHasBecomeShorter()
    {
        using var desk = new ForgeDesk();
        var folders = BackdropForge.I.Data.folders;
        for (int i = 0; i < 40; i++) folders.Add(new() { id = ForgeData.NewId(), name = $"папка {i}" });
        desk.Choose("Галерея");
        var view = (UiObject)ForgeDesk.Canvas.Find("gallery/folders");
        // Rolls to the end of the long list. Once the folders are gone, this place lies beyond the
        // end of the short one.
        for (int i = 0; i < 40; i++) desk.Wheel(view, -1);
        folders.Clear();
        desk.Press(Key.F5);
        var first = (UiObject)ForgeDesk.Canvas.GetAll<Label>().Single(label => label.Text == "Все").Object;
        // "Все" is the label at the top of the list. It has to lie inside the view again without
        // anybody turning the wheel back.
        Assert.True(view.ScreenRect().Covers(first.ScreenRect().Center));
    }

    /// <summary>
    /// Growing adds empty pixels around a picture. What is drawn must stay where it is on the map,
    /// and taking the growth back must leave no trace.
    /// </summary>
    [Fact]
    public void AGrownCanvasLeavesItsPicturesWhereTheyWere()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        var before = ForgeDesk.Scene.Selected[0].Bounds;

        BackdropForge.I.PadCanvas("pl_cliff", left: 4, right: 20, top: 6);
        desk.Party.Frames(2);
        var grown = ForgeDesk.Scene.Selected[0].Bounds;
        Assert.Equal(before.X - 4, grown.X, 0.01f);
        // 4 on the left and 20 on the right make 24 more in width, and 6 at the top make 6 in
        // height. The left edge moves by the 4 alone.
        Assert.Equal((before.W + 24, before.H + 6), (grown.W, grown.H));
        Assert.True(ForgeDesk.Says("холст +4 слева, +20 справа, +6 сверху"));

        BackdropForge.I.RevertCanvas("pl_cliff");
        desk.Party.Frames(2);
        Assert.Equal(before.X, ForgeDesk.Scene.Selected[0].Bounds.X, 0.01f);
        // The note of the growth must be gone from the saved data, too, or the pieces would be
        // shifted for a canvas that is no longer grown.
        Assert.Empty(ForgeData.Load().canvases);
    }

    /// <summary>The artist has saved his picture in another size, and nobody has refreshed it here.</summary>
    [Fact]
    public void AGrownCanvasGoesBackToTheSizeThatTheFileHad()
    {
        using var desk = new ForgeDesk();
        ForgeDesk.Paint("pl_own", like: "pl_cliff");
        BackdropForge.I.Art.Get("pl_own");
        // The file now has another size than the picture that was loaded above, and no F5 has told
        // the designer.
        ForgeDesk.Paint("pl_own", like: "pl_pipes");
        var size = ForgeArt.FileSize("pl_own");
        BackdropForge.I.PadCanvas("pl_own", left: 4, right: 20, top: 6);
        BackdropForge.I.RevertCanvas("pl_own");
        // Taking back must reckon from the file as it was just before growing, not from the older
        // picture in memory.
        Assert.Equal(size, ForgeArt.FileSize("pl_own"));
    }

    /// <summary>A canvas was grown here. Then the artist changes its size in his paint program, or throws the file away.</summary>
    /// <param name="closed">whether that happens between two runs of the game</param>
    [Theory]
    [InlineData("resized", false)]
    [InlineData("resized", true)]
    [InlineData("gone", false)]
    [InlineData("gone", true)]
    public void TheGameShowsAGrownSheetAsTheArtistHasLeftIt(string file, bool closed)
    {
        string own = ForgeArt.FilePath("pl_cliff");
        // Without using, because the cases with a restart dispose of this desk and put a new one
        // in its place.
        var desk = new ForgeDesk();
        Place("pl_cliff", null);
        desk.Party.Frames();
        var before = ForgeDesk.Scene.Selected[0].Bounds;
        BackdropForge.I.PadCanvas("pl_cliff", left: 4, right: 20, top: 6);
        if (closed) desk.Dispose();
        if (file == "gone") File.Delete(own);
        else ForgeDesk.Paint("pl_cliff", like: "pl_pipes");
        // A new run looks at the files when it starts; a running game has to be told by F5.
        if (closed) desk = new ForgeDesk();
        else desk.Press(Key.F5);
        desk.Control(Key.A);
        var now = ForgeDesk.Scene.Selected[0].Bounds;
        // Without his file, the picture made with the game is shown again. The piece must then
        // stand where it was before the growth, with its first width.
        if (file == "gone") Assert.Equal((before.X, before.W), (now.X, now.W));

        // Loads the sheet by the game's own way, from the project's and the made resources, to
        // compare it with what the designer shows.
        Assets.LookIn(Path.Combine(GameConfig.Project, "Assets", "Resources"), Path.Combine(Folders.Data, "Made"));
        var shown = Assert.Single(Assets.LoadAll<Sprite>("Sprites/pl_cliff"));
        Assert.Equal((now.W, now.H), (shown.Rect.W, shown.Rect.H));
        desk.Dispose();
    }

    /// <summary>The artist throws his copy of a made picture away.</summary>
    [Fact]
    public void AMadePictureIsSeenAgainOnceTheArtistsFileIsGone()
    {
        using var desk = new ForgeDesk();
        // Reads the disk again before it measures, as the test changes the files behind the
        // designer's back.
        float Width()
        {
            desk.Press(Key.F5);
            return BackdropForge.I.Art.First("pl_cliff").Rect.W;
        }
        float made = Width();
        string own = ForgeDesk.Paint("pl_cliff", like: "pl_pipes");
        Assert.NotEqual(made, Width());
        File.Delete(own);
        Assert.Equal(made, Width());
    }

    /// <summary>
    /// The copied pieces remember places that belong to the old width. Pasting has to allow for the
    /// growth in between.
    /// </summary>
    [Fact]
    public void PiecesThatWereCopiedBeforeACanvasGrewArePastedAsTheyStood()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        desk.Drag(ForgeDesk.Tile("pl_pipes"), new(950, 480));
        desk.Control(Key.A);
        desk.Control(Key.C);
        // Compares the right edges: the sheet grows only on the left, so its right edge is the one
        // that must not move.
        static float Apart() => ForgeDesk.Scene.Selected[0].Bounds.Right - ForgeDesk.Scene.Selected[1].Bounds.Right;
        float before = Apart();
        BackdropForge.I.PadCanvas("pl_cliff", left: 40, right: 0, top: 0);
        desk.Control(Key.V);
        Assert.Equal(before, Apart(), 1f);
    }

    /// <summary>The cliff was made with the game, and the artist has but a copy of it. The other sheet is his own.</summary>
    [Fact]
    public void ADeletedFileTakesPiecesAlongOnlyIfTheirSheetIsGone()
    {
        using var desk = new ForgeDesk();
        string own = ForgeDesk.Paint("pl_own", like: "pl_cliff");
        desk.Press(Key.F5);
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        desk.Drag(ForgeDesk.Tile("pl_own"), new(950, 480));
        var (cliff, other) = (ForgeDesk.Saved[0], ForgeDesk.Saved[1]);
        Assert.Equal("pl_own", other.sheet);
        // Growing writes a file for the cliff, so that both sheets have one to delete.
        BackdropForge.I.PadCanvas("pl_cliff", left: 4, right: 20, top: 6);

        // Both files are deleted in the same way, but only pl_own has no other picture to fall
        // back on.
        foreach (string sheet in (string[])["pl_cliff", "pl_own"])
        {
            desk.RightClick(ForgeDesk.Tile(sheet));
            desk.ClickOn("Удалить с диска");
            Assert.False(ForgeArt.OnDisk(sheet));
        }
        // Undo must not bring back the pieces of pl_own, whose sheet no longer exists.
        desk.Control(Key.Z);
        var left = Assert.Single(ForgeDesk.Saved);
        // The cliff has the x from before the growth, since its grown canvas went away with the
        // file.
        Assert.Equal((cliff.id, cliff.x), (left.id, left.x));
        // The list beside the pictures must no longer speak of the deleted file either.
        Assert.DoesNotContain("pl_cliff", File.ReadAllText(Path.Combine(Path.GetDirectoryName(own), "sheets.txt")));
    }

    /// <summary>A new picture of the same name would else have the old one's colours.</summary>
    /// <param name="shown">the sheet whose filter window is open meanwhile</param>
    [Theory]
    [InlineData("pl_own")]
    [InlineData("pl_cliff")]
    public void ADeletedSheetLeavesNoFilter(string shown)
    {
        using var desk = new ForgeDesk();
        ForgeDesk.Paint("pl_own", like: "pl_cliff");
        desk.Press(Key.F5);
        desk.Choose("Галерея");
        BackdropForge.I.Data.sheetFilters.Add(new() { sheet = "pl_own", filter = new() { hue = 90 } });
        BackdropForge.I.OpenFilters([shown]);
        desk.RightClick(ForgeDesk.Tile("pl_own"));
        desk.ClickOn("Удалить с диска");
        // A window that shows the deleted sheet closes by itself; one for another sheet stays
        // open.
        Assert.Equal(shown != "pl_own", ForgeDesk.Canvas.Find("filters") != null);
        // Closing puts back the filters that the window has remembered, and the deleted sheet's
        // must not be among them. If the window is already gone, nothing is left to close.
        ForgeDesk.Canvas.Find("filters/head_hit")?.Get<ForgeUi.RightClose>().Close();
        Assert.Null(ForgeData.Load().FilterRow("pl_own"));
    }

    /// <summary>
    /// The same arrow keys nudge the selected piece or walk the hero. While the view follows the
    /// hero, they must be his alone, though the cliff is still selected.
    /// </summary>
    [Fact]
    public void ArrowsMoveTheWalkerWhileTheViewFollowsHim()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        float x = ForgeDesk.Saved[0].x, hero = desk.Party.World.hero.X;
        desk.ClickOn(ForgeUi.G_FOOTPRINTS);
        for (int i = 0; i < 30; i++) desk.Press(Key.Right);
        // Gives a nudge that got through by mistake the time to be saved, so that the last check
        // would see it.
        desk.Party.Seconds(1);
        Assert.True(desk.Party.World.hero.X > hero);
        Assert.Equal(x, ForgeDesk.Saved[0].x);
    }

    /// <summary>The camera would go on to a place between the two.</summary>
    [Fact]
    public void NoSecondPlayerJoinsAndMovesTheView()
    {
        using var desk = new ForgeDesk();
        float eye = desk.Party.World.CameraX;
        desk.Press(Key.J);
        // Time enough for a second player to appear and for the camera to move towards him.
        desk.Party.Seconds(6);
        Assert.Equal((false, eye), (Seat.Two, desk.Party.World.CameraX));

        // Nor by the pause menu.
        desk.Press(Key.Escape);
        foreach (var key in (Key[])[Key.Down, Key.Down, Key.Enter, Key.Enter, Key.Enter])
        {
            // The menu gets a second before each key, so that it's ready to take it.
            desk.Party.Seconds(1);
            desk.Press(key);
        }
        Assert.False(Seat.Two);
    }

    /// <summary>
    /// The designer takes over the running world: it makes peace and puts the caves away, but keeps
    /// the hero. All of this has to be undone when it's closed.
    /// </summary>
    [Fact]
    public void TheStageIsQuietAndAClosedDesignerGivesTheWorldBack()
    {
        using var desk = new ForgeDesk();
        var world = desk.Party.World;
        Assert.True(Cheats.Peace);
        Assert.DoesNotContain(world.Caves, cave => cave.Object.ActiveInTree);
        Assert.True(world.hero.Object.ActiveInTree);

        // Arrow keys and an open menu come first, so that closing has more to tidy up than an
        // untouched designer would.
        desk.Press(Key.Right);
        desk.RightClick(ForgeDesk.FREE);
        desk.Press(Key.Escape);
        Assert.False(BackdropForge.I.Menu.Open);
        // One Escape closes one thing: the menu is gone, and the pause menu must not have opened
        // by the same press.
        Assert.False(Scenes.Find("ReleaseMenu") is { ActiveInTree: true } && ReleaseMenu.IsOpen);

        BackdropForge.I.Object.Discard();
        // Some frames pass before the world is checked, since the designer may need them to go
        // away.
        desk.Party.Frames(3);
        Assert.Null(BackdropForge.I);
        Assert.False(Cheats.Peace);
        Assert.DoesNotContain(world.Caves, cave => !cave.Object.ActiveInTree);
        // The camera must no longer be held at the place that the designer was looking at.
        Assert.Null(world.InspectAt);
        Assert.Null(Scenes.Find("BackdropForgeUi"));
    }
}
