using Game.Tests.Ui;
using Tarnwel;
using static Game.Tests.Stands.LentStageTests;

namespace Game.Tests.Stands;

public class TitanStandTests
{
    static TitanStand Stand => World.I.Titans;

    static MenuDesk Begin()
    {
        var desk = new MenuDesk("--polygon", "--peace");
        World.I.Sandbox.CloseAll();
        return desk;
    }

    static void Open() => World.I.Sandbox.Show(Sandbox.Preset.Titan);

    static UiObject Row => (UiObject)Scenes.Find("World").Find("TitanStand/TitanStandPanel/canvas/row");

    /// <summary>Whatever goes on at the stand when it closes, the hero is back as he was, and the shaft's code is the party's.</summary>
    [Theory]
    [InlineData("arrived", 1)]
    [InlineData("driving", 2)]
    [InlineData("agony", 3)]
    [InlineData("wrecked", 7)]
    [InlineData("on foot", 14)]
    [InlineData("demo", 3)]
    public void TheWorldComesBackFromUnderIt(string moment, float seconds)
    {
        using var desk = Begin();
        var world = World.I;
        (TitanKey.Code, TitanKey.Found) = ([3, 1, 4, 15], true);
        var (before, things) = (Saved(world), Things(world));
        Stand.Demo = moment == "demo";
        Open();
        Assert.False(TitanKey.Found);
        if (moment is "driving") Stand.SitNow();
        if (moment is "agony" or "wrecked" or "on foot" or "demo") Stand.Blow();
        desk.Party.Seconds(seconds);
        Assert.Equal(moment == "on foot", Astronaut.Out);

        world.Sandbox.CloseAll();
        Assert.Equal(before, Saved(world));
        Assert.Equal(things, Things(world));
        Assert.Equal((true, false, false), (world.hero.IsWhole, world.hero.Held, Astronaut.Active));
        Assert.Equal([3, 1, 4, 15], TitanKey.Code);
        Assert.Null(TitanBody.Nearest(0));
        desk.Party.Seconds(2);
    }

    /// <summary>Blows add up until the titan blows up; when the fire is out, it stands there again.</summary>
    [Fact]
    public void ATitanIsHitBlowsUpAndIsPutBack()
    {
        using var desk = Begin();
        GameConfig.I.titan.hp = 4;
        Stand.Demo = true;
        Open();
        Assert.Null(TitanBody.Nearest(0));
        int lying = TitanWreckPart.All.Count;
        desk.Party.Until(() => !Stand.HatchBusy, 60);
        var titan = TitanBody.Nearest(0);
        for (int hit = 1; hit <= 4; hit++)
        {
            Assert.False(Stand.BlastRuns);
            titan.BodyHit(1);
            // A titan that blows up keeps the look of nine tenths of the damage.
            Assert.Equal(hit < 4 ? hit / 4f : 0.9f, Stand.Damage);
        }
        Assert.False(titan.BodyAlive);
        desk.Party.Until(() => TitanWreckPart.All.Count > lying, 10);
        desk.Party.Until(() => titan.BodyAlive, 120);
        Assert.Equal((false, 0f), (Stand.BlastRuns, Stand.Damage));
        desk.Party.Until(() => TitanWreckPart.All.Count == lying, 1);
    }

    /// <summary>
    /// The titan's pilot gets out on foot, his walker comes for him, and once he sits in it the titan is put back.
    /// </summary>
    [Fact]
    public void ThePilotOfABlownUpTitanWalksHome()
    {
        using var desk = Begin();
        Open();
        Stand.SitNow();
        desk.Party.Frames(5);
        Assert.True(Stand.Piloted);
        var titan = TitanBody.Nearest(World.I.hero.X);
        Stand.Blow();
        desk.Party.Until(() => AstroEscape.I is { Out: true }, 30);
        desk.Party.Until(() => Math.Abs(Gap) < 60 && float.IsNaN(World.I.hero.AutoTo), 60);
        for (int tries = 0; tries < 60 && Astronaut.Active; tries++)
        {
            Assert.True(Stand.BlastRuns);
            desk.Hold(Math.Abs(Gap) < 20 ? Key.Up : Gap < 0 ? Key.Left : Key.Right, 0.3f);
        }
        Assert.Equal((false, true), (Astronaut.Active, World.I.hero.IsWhole));
        desk.Party.Until(() => titan.BodyAlive && !Stand.BlastRuns, 60);
    }

    /// <summary>Otherwise the pilot would drive the titan and his walker at once.</summary>
    [Fact]
    public void NoButtonSeatsAPilotWhoIsClimbingOutOfHisWalker()
    {
        using var desk = Begin();
        Open();
        desk.Party.Frames(2);
        desk.Press(Key.Home);
        Assert.True(Astronaut.Active && !Astronaut.Out);
        Stand.SitNow();
        Assert.False(Stand.Piloted);
        Stand.Blow();
        desk.Party.Frames(2);
        Assert.Equal((true, false), (Stand.BlastRuns, Stand.Piloted));
    }

    /// <summary>
    /// The pilot can walk already while the titan that he has left is still getting up from its knees. Then the stand's other
    /// titan is destroyed.
    /// </summary>
    [Fact]
    public void APilotOnFootIsNotPutIntoADyingTitan()
    {
        using var desk = Begin();
        Open();
        desk.Party.Until(() => !Stand.HatchBusy, 60);
        Stand.SitNow();
        desk.Party.Frames(5);
        desk.Press(Key.Home);
        desk.Party.Until(() => Astronaut.Out, 30);
        var other = TitanBody.Nearest(-1450);
        other.BodyHit(1000);
        desk.Party.Frames(2);
        Assert.Equal((true, true, false), (Stand.BlastRuns, Astronaut.Out, Stand.Piloted));
    }

    [Fact]
    public void NobodyClimbsOutOfATitanInItsShaftOrIntoIt()
    {
        using var desk = Begin();
        Open();
        desk.Party.Until(() => !Stand.HatchBusy, 60);
        Stand.SitNow();
        Stand.PlayHatch();
        desk.Party.Seconds(4);
        desk.Press(Key.Home);
        Assert.Equal((true, false), (Stand.Piloted, Astronaut.Active));
        desk.Party.Until(() => !Stand.HatchBusy, 60);
        desk.Press(Key.Home);
        desk.Party.Until(() => Astronaut.Out, 30);
        desk.Hold(Key.Left, 1);
        desk.Party.Until(() => TitanSwap.AstroNear() != null, 60);
        Stand.PlayHatch();
        desk.Party.Frames(2);
        Assert.Null(TitanSwap.AstroNear());
    }

    /// <summary>The main shaft stands still while its own titan dies, but not while the stand's other titan does.</summary>
    [Theory]
    [InlineData(300, false)]    // near the main shaft's titan
    [InlineData(-1400, true)]   // near the other one
    public void TheShaftPlaysUnlessItsOwnTitanDies(float heroX, bool plays)
    {
        using var desk = Begin();
        Open();
        desk.Party.Until(() => !Stand.HatchBusy, 60);
        World.I.hero.X = heroX;
        desk.Party.Frames(2);
        Stand.SitNow();
        Stand.Blow();
        desk.Party.Seconds(1);
        Stand.PlayHatch();
        Assert.Equal(plays, Stand.HatchBusy);
    }

    /// <summary>Pixels from the pilot on foot to his walker; below 0 if it stands to his left.</summary>
    static float Gap => World.I.hero.X - Astronaut.I.X;

    /// <summary>A drag moves the row of buttons and presses none of them, and the next run finds the row there.</summary>
    [Fact]
    public void TheButtonsDoTheirWorkAndCanBeDraggedAside()
    {
        // Places in the row of buttons, and of a line in the menu of damage.
        const int SLOW_MOTION = 0, DAMAGE = 7, HALF = 5;
        Vector2 moved;
        using (var desk = Begin())
        {
            Open();
            desk.Party.Frames(2);
            var menu = (UiObject)Row.Children[DAMAGE];
            desk.ClickOn(menu);
            desk.ClickOn((UiObject)menu.Find("list").Children[HALF]);
            desk.Party.Frames();
            Assert.Equal((0.5f, "Урон 50  +"), (Stand.Damage, menu.GetAll<Label>()[0].Text));

            var (slow, from) = ((UiObject)Row.Children[SLOW_MOTION], Row.Position);
            var at = slow.ToWorld(slow.Rect.Center);
            desk.Point(at);
            desk.Point(at, down: true);
            desk.Point(at + new Vector2(20, -30), down: true);
            desk.Point(at + new Vector2(40, -60), down: true);
            desk.Point(at + new Vector2(40, -60));
            desk.Party.Frames(2);
            moved = Row.Position;
            Assert.Equal((from + new Vector2(40, -60), false), (moved, Stand.Slow));
            desk.ClickOn(slow);
            Assert.True(Stand.Slow);
            desk.ClickOn(slow);
            Stand.SetDamage(share: 0);
            desk.Party.Until(() => !Stand.HatchBusy, 60);
            desk.AssertCostsNoMemory();
        }
        using (var desk = Begin())
        {
            Open();
            desk.Party.Frames(2);
            Assert.Equal(moved, Row.Position);
        }
    }

    /// <summary>
    /// An earlier run left the row of buttons in the lower right or the upper left corner of a larger screen; or the window is too
    /// narrow for one line.
    /// </summary>
    [Theory]
    [InlineData(900, -1300, 1280)]
    [InlineData(-900, 300, 1280)]
    [InlineData(0, 0, 480)]
    public void AllButtonsAreSeenInASmallWindow(float right, float up, int width)
    {
        // Where UiRow keeps the row's place. Morrowgate is the game's name in files.
        Prefs.Set("Morrowgate.UiRow.titan.x", right);
        Prefs.Set("Morrowgate.UiRow.titan.y", up);
        using var desk = Begin();
        WindowShapeTests.Resize(width, 720);
        Open();
        desk.Party.Frames(2);
        foreach (var button in Row.Children.Cast<UiObject>())
        {
            Rect at = button.ScreenRect();
            Assert.True(at is { X: >= -1, Y: >= -1 } && at.Right <= Display.Width + 1 && at.Top <= Display.Height + 1, $"{at}");
        }
    }
}
