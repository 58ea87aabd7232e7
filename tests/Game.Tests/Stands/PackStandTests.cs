/*
 * Exercises the stand on which backpacks are filled, emptied and reshaped. Begin, or a MenuDesk
 * with the same polygon key, opens it; a test then calls the stand's methods or drags a handle
 * with the pointer, whose place OnScreen works out. A drag goes in order: point, press, move while
 * pressed, release. Changed shapes are kept in ShapesFile, which outlives the closing of a stand,
 * so tests read, edit or delete it to play a restart or a second copy of the game.
 */
using Tarnwel;
using static Tarnwel.PackStand;

namespace Game.Tests.Stands;

public class PackStandTests
{
    /// <summary>
    /// Waits until the stand is open, so callers can use its carriers at once. The caller's keys
    /// come after the two fixed ones, and the caller disposes of the party.
    /// </summary>
    static Party Begin(params string[] keys)
    {
        var party = new Party(["--polygon=packs", "--seed=5", .. keys]);
        party.Until(() => party.World.Packs.IsOpen, 5);
        return party;
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void TheSelfTestPhotographsEveryWayThatGrainsMoveAndEnds(bool blocked, int code)
    {
        // Grains move in three ways; each gets four lines in the log and four pictures. The stand has six backpacks.
        const int STEPS = 3 * 4, PACKS = 6;
        string folder = Path.Combine(GameConfig.Root, "Build");
        // With a file in the folder's place, no picture can be saved.
        if (blocked) File.WriteAllText(folder, "");
        using var party = Begin("--packtest");
        // The self-test ends the game by itself, and only then are the exit code, the log and the
        // pictures complete.
        party.Until(() => App.Ending, 400);
        Assert.Equal(code, App.ExitCode);
        string[] reports = [.. party.Said.Where(static line => line.StartsWith("Рюкзаки, "))];
        // Expected in both cases: a picture that can't be saved changes the exit code to 1 but
        // doesn't cut the run short.
        Assert.Equal(STEPS, reports.Length);
        // A line that names the mark six times splits into seven pieces, so one is subtracted to
        // get the number of full backpacks.
        Assert.All(reports.Where(static line => line.Contains("доверху")),
            static line => Assert.Equal(PACKS, line.Split("(полон)").Length - 1));
        if (!blocked) Assert.Equal(STEPS, Directory.GetFiles(folder, "packs_*.png").Length);
    }

    [Fact]
    public void GramsComeAndGoAsOrdered()
    {
        using var party = Begin();
        var stand = party.World.Packs;
        // Reads the energies anew at each call, so the same name gives the values of that moment.
        float[] Grams() => [.. stand.Carriers.Select(static c => c.Pack.Energy)];
        // The stand opens while still filling, and the orders below need backpacks that have come
        // to rest.
        party.Until(() => !stand.Filling, 120);
        Assert.All(stand.Carriers, static c => Assert.True(c.Pack.Full));

        stand.EmptyNow();
        // Each offer brings one gram to each backpack. The grains need time to arrive, so the sum
        // of 3 is checked after some seconds and with a tolerance; spending one leaves 2.
        for (int i = 0; i < 3; i++) stand.OfferAll();
        party.Seconds(5);
        Assert.All(Grams(), static grams => Assert.Equal(3, grams, 0.01f));
        stand.SpendAll();
        party.Seconds(3);
        Assert.All(Grams(), static grams => Assert.Equal(2, grams, 0.01f));

        stand.ToggleFill();
        party.Seconds(4);
        // Cuts the gradual filling short. The grams jump to the exact capacity, so no waiting and
        // no tolerance is needed.
        stand.FillNow();
        Assert.Equal(stand.Carriers.Select(static c => (float)c.Pack.Capacity), Grams());
        stand.ToggleEmpty();
        // Filling and emptying exclude each other: switching the one on ends the other.
        stand.ToggleFill();
        Assert.False(stand.Emptying);
        // Comes while filling has just been switched on, and must still leave every backpack at
        // zero.
        stand.ResetAll();
        Assert.All(Grams(), static grams => Assert.Equal(0, grams));
    }

    /// <summary>A handle is dragged with the mouse; the game's own backpacks know nothing of it.</summary>
    [Fact]
    public void AShapeIsDraggedUndoneAndKeptInItsFile()
    {
        var mouse = Devices.AddVirtualMouse("Mouse");
        using var party = Begin();
        // A copy of the list from before the drag, to show later that the game's own shapes were
        // not replaced.
        PackShape[] gamePacks = [.. PackShape.Tests];
        var stand = party.World.Packs;
        party.Frames(2);
        var carrier = stand.Carriers[0];
        stand.FillNow();
        // The pull is as long as the distance between two handles on the screen, so it fits the
        // size at which the backpack is drawn.
        Vector2 from = OnScreen(carrier, Grip.Top), up = OnScreen(carrier, Grip.TopRound) - OnScreen(carrier, Grip.BottomRound);
        // Hover, press, pull, release. Each state is held for two frames so that the stand gets to
        // see it.
        foreach (var (at, held) in new[] { (from, false), (from, true), (from + up, true), (from + up, false) })
        {
            mouse.SetState(at, left: held);
            party.Frames(2);
        }
        var dragged = carrier.Pack.Shape;
        Assert.True(dragged.Height > gamePacks[0].Height);
        Assert.Equal(gamePacks[0].Title, dragged.Title);
        Assert.Equal(gamePacks, PackShape.Tests);
        Assert.True(File.Exists(ShapesFile));
        Assert.Contains($"{gamePacks[0].Title}\", {dragged.TopWidth:0.#}f", stand.ShapesAsCode());

        // Another stand closes this one. When it opens again, the dragged height has to come back.
        party.World.Sandbox.Show(Sandbox.Preset.Empty);
        party.Frames();
        party.World.Sandbox.Show(Sandbox.Preset.Packs);
        Assert.Equal(dragged.Height, stand.Carriers[0].Pack.Shape.Height);
        stand.ResetShapes();
        Assert.False(stand.ShapesChanged || File.Exists(ShapesFile));
        // A reset is a step like any drag: undoing it brings back both the changed shapes and
        // their file.
        stand.UndoStep();
        Assert.True(stand.ShapesChanged && File.Exists(ShapesFile));
    }

    /// <summary>As when a developer shapes backpacks in two windows.</summary>
    [Fact]
    public void TwoCopiesOfTheGameKeepEachOthersShapes()
    {
        using var desk = new Ui.MenuDesk("--polygon=packs");
        var stand = desk.Party.World.Packs;
        Reshape(0);
        Reshape(1);
        var file = Json.Read<ShapeSheet>(File.ReadAllText(ShapesFile));
        // Heights as the game has them and as this copy has just saved them; the checks below tell
        // by them whose change a row holds.
        float[] built = [.. PackShape.Tests.Select(static shape => shape.Height)], ours = Saved();
        (file.shapes[1].height, file.shapes[2].height) = (built[1], 9);
        // A row whose title this copy doesn't know must survive its changes; it is the 8 at the
        // end of the list below.
        file.shapes.Add(new() { title = "of a newer build", height = 8 });
        File.WriteAllText(ShapesFile, Json.Write(file));

        // Saving one more shape must not write back old values of the others: row 1 stays as the
        // other copy reset it, and row 2 keeps its 9.
        Reshape(3);
        Assert.Equal([ours[0], built[1], 9], Saved()[..3]);
        Assert.NotEqual(built[3], Saved()[3]);
        stand.UndoStep();
        Assert.Equal([ours[0], built[1], 9, built[3]], Saved()[..4]);
        // Resets only what this copy has changed. Row 0 returns to the built height, while the 9
        // and the unknown row stay.
        stand.ResetShapes();
        Assert.Equal([built[0], built[1], 9, built[3], .. built[4..], 8], Saved());

        stand.UndoStep();
        Assert.Equal(ours[0], Saved()[0]);

        // The other copy resets all shapes.
        File.Delete(ShapesFile);
        // The deleted file counts as the other copy's reset, so row 0 doesn't return to this
        // copy's earlier height.
        Reshape(3);
        Assert.Equal(built[..3], Saved()[..3]);
        // This was the last changed shape. With nothing left to keep, the file itself goes.
        stand.UndoStep();
        Assert.False(File.Exists(ShapesFile));

        static float[] Saved() =>
            [.. Json.Read<ShapeSheet>(File.ReadAllText(ShapesFile)).shapes.Select(static row => row.height)];
        void Reshape(int pack)
        {
            // Worked out anew for each drag, because the handle moves with the shape.
            var from = OnScreen(stand.Carriers[pack], Grip.Top);
            foreach (var (up, held) in new[] { (0, false), (0, true), (30, true), (30, false) })
                desk.Point(from + new Vector2(0, up), down: held);
        }
    }

    /// <summary>A humped shape is dragged to its highest with the roundest corner, or to its narrowest lid.</summary>
    /// <param name="reached">the limit at which the last drag stops: of the corner's roundness, or of the lid's width</param>
    /// <param name="drags">for each drag a handle, and the pixels of the screen by which it is pulled: right, and up</param>
    [Theory]
    [InlineData(16, Grip.Bottom, -400, 0, Grip.Top, 0, 400, Grip.BottomRound, 0, 400)]
    [InlineData(3.5f, Grip.TopRound, 0, 400, Grip.Inlet, -1, 0, Grip.Top, 400, 0)]
    public void AShapeComesBackFromItsFileAsItWasDragged(float reached, params object[] drags)
    {
        var mouse = Devices.AddVirtualMouse("Mouse");
        using var party = Begin();
        party.Frames(2);
        var stand = party.World.Packs;
        // Three entries make one drag: handle, pixels right, pixels up. Pulls of 400 go far beyond
        // what a shape allows, so the limit stops them and not the pointer.
        for (int i = 0; i < drags.Length; i += 3)
        {
            var from = OnScreen(stand.Carriers[1], (Grip)drags[i]);
            var to = from + new Vector2((int)drags[i + 1], (int)drags[i + 2]);
            foreach (var (at, held) in new[] { (from, false), (from, true), (to, true), (to, false) })
            {
                mouse.SetState(at, left: held);
                party.Frames(2);
            }
        }
        var dragged = stand.Carriers[1].Pack.Shape;
        // Each case names the limit of just one of the two values. The comparison is exact, as a
        // stopped drag must rest on the limit itself.
        Assert.True(dragged.BottomRound == reached || dragged.Lid == reached);
        string code = stand.ShapesAsCode();
        party.World.Sandbox.Show(Sandbox.Preset.Empty);
        party.World.Sandbox.Show(Sandbox.Preset.Packs);
        Assert.Equal(code, stand.ShapesAsCode());
    }

    [Fact]
    public void NoHandleClosesTheInlet()
    {
        var mouse = Devices.AddVirtualMouse("Mouse");
        using var party = Begin();
        party.Frames(2);
        var carrier = party.World.Packs.Carriers[0];
        var from = OnScreen(carrier, Grip.TopRound);
        // The first step only hovers, with the button up. The other seven hold it and go down by
        // 10 pixels each, 70 in all.
        for (int i = 0; i < 8; i++)
        {
            mouse.SetState(from - new Vector2(0, 10 * i), left: i > 0);
            party.Frames(2);
        }
        Assert.True(PackSim.HasThroat(carrier.Pack.Shape));
        Assert.DoesNotContain(party.Said, static line => line.Contains("горловина шире"));
    }

    /// <summary>The enlarged backpack shifts as it grows, so a handle could go to and fro under a resting pointer.</summary>
    [Fact]
    public void AHandleComesToRest()
    {
        using var desk = new Ui.MenuDesk("--polygon=packs");
        desk.Party.Frames(2);
        var carrier = desk.Party.World.Packs.Carriers[5];
        var from = OnScreen(carrier, Grip.Hump1);
        desk.Point(from);
        desk.Point(from, down: true);
        PackShape first = carrier.Pack.Shape, last = null;
        for (int i = 0; i < 30; i++)
        {
            last = carrier.Pack.Shape;
            // One of the few places of the pointer where that can happen.
            desk.Point(new(1134, 527), down: true);
        }
        // The drag must have changed the shape at all, or coming to rest would mean nothing. The
        // next check then finds the same object before and after the last step.
        Assert.NotSame(first, last);
        Assert.Same(last, carrier.Pack.Shape);
    }

    [Fact]
    public void TheTapeMeasuresABackpackWithoutReshapingIt()
    {
        using var desk = new Ui.MenuDesk("--polygon=packs");
        var stand = desk.Party.World.Packs;
        var from = OnScreen(stand.Carriers[3], Grip.Top);
        Cheats.Tape = true;
        desk.Point(from);
        // Pulls the handle down by 0, 20, 40 and 60 pixels, which would reshape the backpack if
        // the tape were not on.
        for (int i = 0; i < 4; i++) desk.Point(from - new Vector2(0, 20 * i), down: true);
        desk.Point(desk.At);
        Assert.False(stand.ShapesChanged);
    }

    [Fact]
    public void AButtonTellsWhatItDoesAlsoToWhoComesFromAHandle()
    {
        using var desk = new Ui.MenuDesk("--polygon=packs");
        // Labels are collected once, hidden ones included, since a tip may appear later. Tells
        // looks at each call which of them are visible.
        var tip = Scenes.Find("World").Find("PackStandPanel").GetAll<Label>(inactiveToo: true);
        bool Tells(string text) => tip.Any(label => label.Object.ActiveInTree && label.Text.Contains(text));
        desk.Point(OnScreen(desk.Party.World.Packs.Carriers[3], Grip.Top));
        desk.Party.Frames(2);
        Assert.True(Tells("тянуть мышью"));
        // Found by its place in the row, so a button added before it shifts the index.
        var shake = (UiObject)Scenes.Find("World").Find("PackStandPanel/canvas/rows/packs").Children[11];
        desk.Point(shake.ToWorld(shake.Rect.Center));
        desk.Party.Frames(2);
        Assert.True(Tells("Встряхнуть"));
    }

    /// <summary>The right button is also the energy beam.</summary>
    [Fact]
    public void AClickOnAPartSpendsNoEnergyAndTheNextWorldSeparatesPartsAndEnergyAgain()
    {
        using var desk = new Ui.MenuDesk("--polygon=packs");
        var stand = desk.Party.World.Packs;
        stand.FillNow();
        float[] before = [.. stand.Carriers.Select(static c => c.Pack.Energy)];
        desk.RightClickOn(Scenes.All<Image>().First(static image => image.Object.Name == "part").Box);
        Assert.Equal(before, stand.Carriers.Select(static c => c.Pack.Energy));

        // Now energy and parts collide, but only in this world.
        stand.ToggleSeparate();
        // PackSim.Separate is static and would keep its value through the reload, so the new world
        // has to set it again.
        Scenes.Reload();
        desk.Party.Frames(3);
        Assert.True(PackSim.Separate);
    }

    [Fact]
    public void TheWindowsDontCoverEachOtherInANarrowWindow()
    {
        using var party = Begin();
        Ui.WindowShapeTests.Resize(600, 900);
        party.Seconds(1);
        Rect At(string name) => Scenes.All<Image>().Single(plate => plate.Object.Name == name).Box.ScreenRect();
        Assert.False(At("packParts").Overlaps(At("packKnobs")));
    }

    /// <summary>Where a handle is on the enlarged copy of a backpack.</summary>
    static Vector2 OnScreen(Carrier carrier, Grip grip)
    {
        const float ENLARGED = 4; // PackStand's LENS.
        // The handle's point on the backpack is scaled around the middle of the enlarged copy: 10
        // units from it become 40. With another factor than the stand's, the pointer would miss
        // the handles.
        var at = Camera.Main.ToScreen(carrier.Lens.Position + ENLARGED * carrier.Pack.CanvasPoint(GripAt(carrier.Pack, grip)));
        return new(at.X, at.Y);
    }

    /// <summary>Whatever the file says, the stand opens, and what can't be read is still there after the next change.</summary>
    [Theory]
    [InlineData("{'title': 'Ми", true)]
    [InlineData("null, {'title': 'Нет такого'}, {'title': 'Мини', 'topWidth': 1e9, 'height': -5, 'shell': 9999}]}", false)]
    [InlineData("{'title': 'Мини', 'hump': true, 'height': 10}]}", false)]
    public void ABadShapesFileIsNeitherObeyedNorLost(string rows, bool unreadable)
    {
        // The rows use single quotes to stay readable here; they become double quotes. The first
        // case breaks off in the middle of a title and is no valid JSON.
        string text = $"{{'shapes': [{rows}".Replace('\'', '"');
        Directory.CreateDirectory(GameConfig.Folder);
        // Written before the game starts, so that the stand meets it on opening.
        File.WriteAllText(ShapesFile, text);
        using var party = Begin();
        var stand = party.World.Packs;
        party.Seconds(1);
        // Holds even for a width of 1e9 and a height of -5: such values must not reach the
        // backpacks.
        Assert.All(stand.Carriers, static c => Assert.InRange(c.Pack.Capacity, 1, 500));
        stand.ResetShapes();
        // The pattern also finds a file with something added to the name. An unreadable text must
        // be in exactly one file, unchanged to the letter, even after the reset.
        string[] kept = Directory.GetFiles(GameConfig.Folder, "pack_shapes.json*");
        if (unreadable) Assert.Equal(text, File.ReadAllText(Assert.Single(kept)));
    }
}
