/*
 * Runs ForgeArt and ForgeData against real files in the project folder and checks what is left on
 * disk, mostly without opening the designer. The sheet tests grow or crop a picture and then load
 * it through Assets as the game would, so the file and the way it is cut must agree. The data
 * tests load, change and save ForgeData, and read it again to see what survived. The rest cover
 * requests to the paint program, snapshots of a scene, and colour filters, which work on pixels in
 * memory alone.
 */
using Tarnwel;

namespace Game.Tests.Tools.Backdrops;

/// <summary>What the backdrop designer does to an artist's files, and to its own.</summary>
public class ForgeFileTests
{
    /// <summary>
    /// This sheet has a single frame, which Pad needs: it refuses a sheet of several.
    /// </summary>
    const string SHEET = "pl_cliff";

    /// <summary>
    /// The folder of the artist's own pictures. The temporary file of a save and sheets.txt lie in
    /// it too.
    /// </summary>
    static string Sprites => Path.Combine(GameConfig.Project, ForgeArt.DIR);

    /// <summary>The sheet's file as the art tool painted it.</summary>
    static byte[] Made => File.ReadAllBytes(Path.Combine(ForgeArt.MadeFolder, SHEET + ".png"));

    /// <summary>
    /// Decodes a picture, so that two files can be compared by what they show. Equal pictures may
    /// still differ in their PNG bytes.
    /// </summary>
    static Color32[] Pixels(byte[] png)
    {
        // The size given here doesn't matter, as Decode gives the texture the size of the picture.
        var picture = new Texture(2, 2);
        Assert.True(picture.Decode(png));
        return picture.Pixels.ToArray();
    }

    /// <summary>
    /// The pivot is the point by which the game places a sprite. Four columns added on the left
    /// must move it from w / 2 to w / 2 + 4, or every placed cliff would shift sideways. The ten on
    /// the right only widen the picture.
    /// </summary>
    [Fact]
    public void AMadeSheetIsGrownAsACopyThatTheGameCutsRightlyAndCanBeCroppedBack()
    {
        var art = new ForgeArt(new());
        var (w, h) = ((int)art.First(SHEET).Rect.W, (int)art.First(SHEET).Rect.H);
        Assert.True(art.Pad(SHEET, left: 4, right: 10, top: 6));
        Assert.Equal((w + 14, h + 6), ForgeArt.FileSize(SHEET));
        Assert.Equal((w + 14, h + 6), ((int)art.First(SHEET).Rect.W, (int)art.First(SHEET).Rect.H));

        // The grown copy lies in the first folder and the made sheet in the second. A single
        // sprite must come out, so the copy replaces the made one and isn't added to it.
        Assets.LookIn(Path.Combine(GameConfig.Project, "Assets", "Resources"), Path.Combine(Folders.Data, "Made"));
        var shown = Assert.Single(Assets.LoadAll<Sprite>("Sprites/" + SHEET));
        Assert.Equal((w + 14, h + 6, w / 2 + 4), ((int)shown.Rect.W, (int)shown.Rect.H, (int)shown.PivotPixels.X));

        Assert.True(art.Crop(SHEET, left: 4, right: 10, top: 6));
        Assert.Equal(Pixels(Made), Pixels(File.ReadAllBytes(ForgeArt.FilePath(SHEET))));
        // Back at its made size, the sheet needs no entry of its own in the list any more.
        Assert.DoesNotContain(SHEET, File.ReadAllText(Path.Combine(Sprites, "sheets.txt")));
    }

    /// <summary>Nobody has refreshed the sheets here since the artist saved his picture in another size.</summary>
    [Fact]
    public void AGrownSheetStandsWhereItStoodThoughTheArtistHasResizedIt()
    {
        // The artist's picture has the size of another sheet, so the middle must come from the
        // file as it is now and not from the made cliff. Its half width plus the 4 columns on the
        // left gives the expected pivot.
        ForgeDesk.Paint(SHEET, like: "pl_pipes");
        int middle = ForgeArt.FileSize(SHEET).W / 2;
        Assert.True(new ForgeArt(new()).Pad(SHEET, left: 4, right: 10, top: 6));
        Assets.LookIn(Path.Combine(GameConfig.Project, "Assets", "Resources"), Path.Combine(Folders.Data, "Made"));
        Assert.Equal(middle + 4, Assert.Single(Assets.LoadAll<Sprite>("Sprites/" + SHEET)).PivotPixels.X);
    }

    [Fact]
    public void AFileThatCannotBeWrittenStaysWhole()
    {
        // Take hands over the messages gathered so far and forgets them, so each later Take sees
        // only what came after the one before.
        using var errors = new ErrorWatch();
        var art = new ForgeArt(new());
        // The sheet must have its own file before the writing is blocked, as the test compares
        // that file with the made one afterwards.
        Assert.True(ForgeArt.EnsureFile(SHEET));
        // A folder in the place of the temporary file makes the writing fail.
        Directory.CreateDirectory(Path.Combine(Sprites, SHEET + ".png.tmp"));
        Assert.False(art.Pad(SHEET, left: 1, right: 1, top: 1));
        Assert.Contains("не записать", Assert.Single(errors.Take()));
        Assert.Equal(Made, File.ReadAllBytes(ForgeArt.FilePath(SHEET)));

        // Refused before anything is written: senseless numbers, a sheet of several frames, and a path out of the folder.
        Assert.False(art.Pad(SHEET, left: 0, right: 0, top: 0));
        // The sum of -1 and 2 is positive, so each side has to be checked by itself.
        Assert.False(art.Pad(SHEET, left: -1, right: 2, top: 0));
        Assert.False(art.Crop(SHEET, left: 999, right: 0, top: 0));
        Assert.False(art.Pad("prop_boat_live", left: 1, right: 0, top: 0));
        // Of the four refusals above, only the one for several frames is reported. Senseless
        // numbers are refused silently.
        Assert.Contains("несколько кадров", Assert.Single(errors.Take()));
        Assert.Null(ForgeArt.FilePath("../config"));
    }

    [Fact]
    public void AnUnreadableDataFileIsKeptBesideTheNewOne()
    {
        // The text breaks off in the middle of a list. Load must report it and still return usable
        // data, and the Save that follows must keep the broken text under another name before a
        // new file takes its place.
        using var errors = new ErrorWatch();
        File.WriteAllText(ForgeData.Path, "{ \"titles\": [ {");
        var data = ForgeData.Load();
        Assert.Contains("не прочитать", Assert.Single(errors.Take()));
        data.Save();
        Assert.Equal("{ \"titles\": [ {", File.ReadAllText(ForgeData.Path + ".broken"));
        Assert.Equal(Json.Write(new ForgeData()), Json.Write(ForgeData.Load()));
    }

    /// <summary>Two copies of the game have the designer open, or a colleague's file has been fetched meanwhile.</summary>
    [Fact]
    public void WhatAnotherCopyHasSavedMeanwhileStays()
    {
        // Both copies start from the same saved file, then each changes it without knowing of the
        // other. The second Save must merge three states: the common start, the file as the first
        // copy left it, and its own data. Pieces are matched by id, and "twice" shows that two
        // pieces with one id must both survive.
        static ForgeData.Item Piece(string id, float x = 0) => new() { id = id, sheet = SHEET, x = x };
        var first = ForgeData.Load();
        first.SceneOf("wastes").items =
        [
            Piece("moved here"), Piece("moved there"), Piece("gone here"), Piece("gone there"),
            Piece("twice", 1), Piece("twice", 2),
        ];
        first.groups.Add(new() { id = "old", name = "скалы" });
        first.Save();
        var second = ForgeData.Load();

        // "There" is the copy that saves first, "here" the one that saves last with data that is
        // out of date by then.
        List<ForgeData.Item> there = first.SceneOf("wastes").items, here = second.SceneOf("wastes").items;
        there[1].x = 5;
        there.RemoveAt(3);
        there.Add(Piece("new there"));
        first.SceneOf("ice").items.Add(Piece("ice"));
        first.groups[0].name = "утёсы";
        ForgeData.Set(first.titles, SHEET, "утёс");
        first.Save();
        here[0].x = 7;
        here.RemoveAt(2);
        here.Add(Piece("new here"));
        second.magnet = true;
        second.Save();

        var now = ForgeData.Load();
        // Each side's move, removal and addition counts. The order is that of the last saver, with
        // the other copy's new piece at the end.
        Assert.Equal(
            [("moved here", 7f), ("moved there", 5f), ("twice", 1f), ("twice", 2f), ("new here", 0f), ("new there", 0f)],
            now.SceneOf("wastes").items.Select(it => (it.id, it.x)));
        Assert.Equal("ice", Assert.Single(now.SceneOf("ice").items).id);
        Assert.Equal(("утёсы", "утёс", true), (now.groups[0].name, ForgeData.Get(now.titles, SHEET), now.magnet));
    }

    [Fact]
    public void ThePaintProgramIsAskedForOneSheetAfterTheOther()
    {
        // An unknown sheet is skipped as long as another can be opened. The answer is false only
        // when none can, and then the earlier requests stay in the file.
        Assert.True(ForgeArt.OpenInPixelorama([SHEET, "no_such_sheet"]));
        Assert.True(ForgeArt.OpenInPixelorama(["pl_pipes"]));
        Assert.False(ForgeArt.OpenInPixelorama(["no_such_sheet"]));
        Assert.Equal("Assets/Resources/Sprites/pl_cliff.png\nAssets/Resources/Sprites/pl_pipes.png",
            File.ReadAllText(Path.Combine(GameConfig.Project, "Build", "pixelorama_request.txt")));
        Assert.True(ForgeArt.OnDisk(SHEET));
    }

    [Fact]
    public void ASnapshotHoldsThePiecesWhereTheyAreSeen()
    {
        var art = new ForgeArt(new());
        var frame = art.First(SHEET).Rect;
        // The last argument tells where a piece is seen horizontally. Here that is simply its own
        // x.
        string path = art.Snapshot([new() { sheet = SHEET, x = 10, y = 5 }], "Скалы 1", it => it.x);

        // Other characters than Latin letters and digits become underscores.
        Assert.Equal("forge_______1.png", Path.GetFileName(path));
        // The picture begins at the piece's left edge, so x = 10 adds no width. Its bottom is the
        // ground, so y = 5 leaves five clear rows below the piece.
        var picture = new Texture(2, 2);
        Assert.True(picture.Decode(File.ReadAllBytes(path)));
        Assert.Equal((frame.W, frame.H + 5), (picture.Width, picture.Height));
        Assert.All(picture.Read(new(0, 0, picture.Width, 5)), pixel => Assert.Equal(0, pixel.A));
        Assert.Contains(picture.Pixels.ToArray(), pixel => pixel.A == 255);
    }

    /// <summary>
    /// Each row has a filter, a colour and what must become of it. With "flat", contrast -0.8
    /// leaves a fifth of the distance from the middle: 127.5 + 127.5 * 0.2 = 153. With "bright",
    /// 0.5 adds 127.5 to each channel, so 0 becomes 128 and 200 stops at 255. A wholly transparent
    /// pixel keeps its colour.
    /// </summary>
    public static TheoryData<string, ForgeData.Filter, Color32, Color32> Filters => new()
    {
        { "neutral", new(), new(10, 120, 230), new(10, 120, 230) },
        { "grey", new() { saturation = 0 }, new(255, 0, 0), new(76, 76, 76) },
        { "warm", new() { warmth = 1 }, new(100, 100, 100), new(120, 100, 80) },
        { "turned", new() { hue = 120 }, new(255, 0, 0), new(0, 255, 0) },
        { "flat", new() { contrast = -0.8f }, new(255, 255, 255), new(153, 153, 153) },
        { "bright", new() { bright = 0.5f }, new(200, 0, 50), new(255, 128, 178) },
        { "clear", new() { bright = 0.5f }, new(9, 9, 9, 0), new(9, 9, 9, 0) },
    };

    [Theory]
    [MemberData(nameof(Filters))]
    public void AFilterChangesColours(string name, ForgeData.Filter filter, Color32 from, Color32 to)
    {
        // Apply changes the array in place. The name serves only the message of a failure.
        Color32[] pixels = [from];
        ForgeArt.Apply(pixels, filter);
        Assert.True(pixels[0] == to, $"{name}: {pixels[0]}");
    }
}
