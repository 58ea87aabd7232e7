using Game.Tests.Drawn;
using Tarnwel;

namespace Game.Tests.Ui;

public sealed class DayBoardTests
{
    static int Count(DayBoard board, string layer) =>
        board.Spr.Object.GetAll<SpriteRenderer>().Count(sr => sr.Enabled && sr.Object.Name == layer);

    /// <summary>The burning lamps: the small ones, and those of the crest, whose pictures are named "half".</summary>
    static (int Small, int Crest) Lit(DayBoard board) => (Count(board, "lamp"), Count(board, "half"));

    /// <summary>Lets the last moments of a night pass.</summary>
    static void Dawn(Party party)
    {
        var w = party.World;
        int day = w.Day;
        (w.IsNight, w.CycleT) = (true, World.NightLength - 0.05f);
        party.Until(() => w.Day > day, 1);
    }

    /// <summary>Each sol lights a small lamp. When all 50 burn, or all 30 with the month board, one of the crest replaces them.</summary>
    [Theory]
    [InlineData(1,   1, 0,  0)]
    [InlineData(77,  0, 26, 1)]
    [InlineData(77,  1, 16, 2)]
    [InlineData(500, 1, 30, 3)]     // the board has no more lamps
    public void ItShowsTheSolsThatWereLived(int day, int monthBoard, int small, int crest)
    {
        using var party = new Party("--seed=5", "--peace", "--day=" + day);
        GameConfig.I.world.monthBoard = monthBoard;
        party.Frames(2);
        Assert.Equal((small, crest), Lit(party.World.Board));
    }

    [Fact]
    public void ADawnLightsTheNextLampInItsOwnTimeAndShowsTheSaveMark()
    {
        using var party = new Party("--seed=5", "--peace", "--day=10", "--save=" + Path.Combine(Folders.Persistent, "dawn.json"));
        GameConfig.I.game.saveMorning = 1;
        var (board, mark) = (party.World.Board, party.World.hud.Object.Find("saved").Get<UiGroup>());
        Assert.Equal(0, mark.Alpha);
        Dawn(party);
        party.Frames();
        // The mark comes once the party lies on the disk, and looking for a party waits for that.
        SaveGame.SlotParty(1);
        // The new lamp is lit 2.6 seconds after dawn.
        party.Seconds(2.4f);
        Assert.Equal((9, 1f), (Lit(board).Small, mark.Alpha));
        party.Seconds(3);
        Assert.Equal((10, 0f), (Lit(board).Small, mark.Alpha));

        // The tubes show the days spent in this biome: ten in each, 5 pixels high. Today is the eleventh, in a second tube.
        var liquid = board.Object.Find("thermo").Find("light").Get<SpriteRenderer>().Sprite.Texture;
        Assert.Equal([50, 5], new[] { 23, 33 }.Select(x => Enumerable.Range(13, 50).Count(y => liquid[x, y].A == 255)));
    }

    [Theory]
    [InlineData("on foot")]
    [InlineData("in his walker")]
    [InlineData("in the titan")]
    public void AFullBoardWaitsForThePlayerAndThenCatchesUp(string how)
    {
        using var party = new Party("--seed=5", "--peace", "--day=30", how == "in the titan" ? "--intitan" : "--pristine");
        var (w, board) = (party.World, party.World.Board);
        party.Until(() => how != "in the titan" || TitanField.SeatIn(0), 5);
        if (how == "on foot") Astronaut.I.Free(w.hero.X, face: 1);
        // An empty walker beside the board is nobody to wait for.
        if (w.Player != w.hero) w.hero.X = board.X;
        w.Player.X = board.X - 300;
        party.Frames();
        Dawn(party);
        party.Seconds(5);
        Dawn(party);
        party.Seconds(5);
        Assert.Equal((30, 0), Lit(board));

        w.Player.X = board.X;
        w.SnapCamera(board.X, zoom: false);
        party.Seconds(1);
        // The 30 lamps give their light to the crest one after another, each 0.06 seconds after the last.
        Assert.InRange(Lit(board).Small, 10, 20);
        party.Seconds(4);
        Assert.Equal((1, 1), Lit(board));
    }

    [Fact]
    public void TheBoardTheFenceAndTheLampsCostNoMemoryInASteadyNight()
    {
        using var desk = new MenuDesk("--peace", "--walls", "--pristine", "--day=45", "--at=board");
        desk.Party.Seconds(15);
        desk.AssertCostsNoMemory();
    }

    /// <param name="day">After 40 sols, one of the three crest lamps and ten of the 30 small ones burn; after 499 all do.</param>
    /// <param name="small">Small lamps that burst.</param>
    /// <param name="crest">Crest lamps that burst.</param>
    /// <param name="show">Seconds until the last lamp has burst. Two seconds later the game may be begun anew.</param>
    [Theory]
    [InlineData(41,  20, 2, 5)]
    [InlineData(500, 0,  0, 1.9f)]
    public void ALostGameFirstBurstsTheUnlitLampsAndMayThenBeBegunAnew(int day, int small, int crest, float show)
    {
        using var party = new Party("--seed=5", "--peace", "--day=" + day);
        var w = party.World;
        w.CoreStolen();
        party.Seconds(show + 1.8f);
        Assert.Equal((small, crest, false), (Count(w.Board, "broken"), Count(w.Board, "halfBroken"), w.hud.RestartArmed));
        party.Seconds(0.4f);
        Assert.True(w.hud.RestartArmed);
    }

    [Fact]
    public void ALostGameShowsItsSkullAndArrowWholeToWhoeverDiedOnFoot()
    {
        using var party = new Party("--seed=5", "--peace");
        var w = party.World;
        // The closest view that the settings allow.
        GameConfig.I.game.viewScale = 0.7f;
        w.SetSeatZoom(0, ZoomCore.Astro, GameConfig.I.camera.astroZoom);
        party.Seconds(2);
        w.CoreStolen();
        party.Seconds(9);
        Assert.True(w.hud.RestartArmed);
        var skull = w.Board.Spr.Object.Find("skull").Get<SpriteRenderer>();
        float top = w.ViewCam.Object.Position.Y + w.ViewCam.HalfHeight;
        Assert.InRange(skull.Object.Position.Y + skull.Sprite.Rect.H, 0, top);
        var arrow = (UiObject)w.hud.Object.Find("restart");
        // The arrow is 56 high, and its place is its middle.
        Assert.InRange(arrow.Place.Y, 28, Display.Height);
    }
}
