using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Stands;

public class ScaleTests
{
    [Fact]
    public void TheHeroDrivesTheTitanAndTheViewWidens()
    {
        var keyboard = Devices.AddVirtualKeyboard("Keyboard");
        using var party = new Party("--scales", "--peace", "--seed=5");
        party.Seconds(1);
        var hero = party.World.hero;
        hero.X = Scenes.Find("ScaleStand").GetAll<TitanRig>().First().Object.Position.X;
        Hold(Key.Up, 2);
        Assert.True(ScaleStand.Rides(hero));
        Assert.Equal(GameConfig.I.camera.titanZoom, ZoomCore.Base, 0.001f);
        float from = ScaleStand.Aboard.X;
        Hold(Key.D, 4);
        Assert.True(ScaleStand.Aboard.X > from + 50);
        Assert.Equal(ScaleStand.Aboard.X, hero.X, 1f);
        Hold(Key.Down, 2);
        Assert.Null(ScaleStand.Aboard);
        Assert.Equal(1, ZoomCore.Base, 0.001f);

        ReleaseMode.Toggle();
        party.Frames();
        Assert.False(Scenes.Find("ScaleStand").Find("ScaleGround/row").ActiveInTree);

        void Hold(Key key, float seconds)
        {
            keyboard.SetState(key);
            party.Seconds(seconds);
            keyboard.SetState();
            party.Frames(2);
        }
    }

    /// <summary>Neither the keys of a window nor those of a pilot on foot send the walker into a machine.</summary>
    [Fact]
    public void OnlyASteeredWalkerGetsIn()
    {
        using var desk = new MenuDesk("--scales", "--peace");
        var hero = World.I.hero;
        hero.X = Scenes.Find("ScaleStand").GetAll<TitanRig>().First().Object.Position.X;
        World.I.ToggleMenu();
        desk.Party.Seconds(1);
        desk.Hold(Key.Up, 0.5f);
        Assert.False(ScaleStand.Rides(hero));
        World.I.ToggleMenu();
        desk.Party.Seconds(1);

        // The pilot leaves his walker there and walks away.
        desk.Press(Key.Home);
        desk.Party.Until(() => Astronaut.Active, 5);
        desk.Hold(Key.A, 6);
        desk.Hold(Key.W, 0.2f);
        Assert.Equal((true, false), (Astronaut.Active, ScaleStand.Rides(hero)));
    }

    /// <summary>Neither creatures nor the End key hurt him in there, and a cheat for another walker lets him out first.</summary>
    [Fact]
    public void WhoRidesIsSafeAndLeavesTheTitanForAnotherWalker()
    {
        using var desk = new MenuDesk("--scales", "--peace");
        var hero = World.I.hero;
        hero.X = Scenes.Find("ScaleStand").GetAll<TitanRig>().First().Object.Position.X;
        desk.Hold(Key.W, 2);
        hero.DebugHit();
        Assert.Equal((true, true, false), (ScaleStand.Rides(hero), hero.IsWhole, hero.Exposed));
        CheatDeck.SetWalker(WalkerKind.All[1]);
        desk.Party.Seconds(1);
        Assert.Equal((null, true, 1f), (ScaleStand.Aboard, hero.Steered, ZoomCore.Base));
    }

    /// <summary>The second player stays outside the titan, and the next world isn't seen from as far away as the titan needs.</summary>
    [Fact]
    public void TheTitanTakesTheFirstPlayerAloneAndItsZoomEndsWithTheWorld()
    {
        using var desk = new MenuDesk("--scales", "--coop", "--peace");
        desk.Party.Until(() => Seat.Second.Hero.Steered, 10);
        float second = Seat.Second.Hero.X;
        World.I.hero.X = Scenes.Find("ScaleStand").GetAll<TitanRig>().First().Object.Position.X;
        desk.Hold(Key.W, 2);
        Assert.Equal((GameConfig.I.camera.titanZoom, second), (ZoomCore.Base, Seat.Second.Hero.X));
        Scenes.Reload();
        desk.Party.Seconds(2);
        Assert.Equal((null, 1f), (ScaleStand.Aboard, ZoomCore.Base));

        // Also when he has just got out and the view still narrows.
        World.I.hero.X = Scenes.Find("ScaleStand").GetAll<TitanRig>().First().Object.Position.X;
        desk.Hold(Key.W, 2);
        desk.Hold(Key.S, 0.2f);
        Assert.Equal((null, true), (ScaleStand.Aboard, ZoomCore.Base > 1.1f));
        Scenes.Reload();
        desk.Party.Seconds(2);
        Assert.Equal(1, ZoomCore.Base);
    }

    /// <summary>
    /// In the usual view, 360 pixels high, the eye is 63 over the ground. In a higher one the ground keeps its share of the
    /// screen, or as many pixels are seen below it, or the hero stays a tenth of the view below the middle.
    /// </summary>
    [Theory]
    [InlineData(ScaleStand.Ground.Third, 720, 126)]
    [InlineData(ScaleStand.Ground.Underground, 720, 243)]
    [InlineData(ScaleStand.Ground.Hero, 720, 99)]
    public void TheGroundKeepsItsPlaceInAWiderView(ScaleStand.Ground rule, float view, float eye)
    {
        ScaleStand.Rule = rule;
        Assert.Equal(63, ScaleStand.EyeY(360), 0.001f);
        Assert.Equal(eye, ScaleStand.EyeY(view), 0.001f);
    }

    /// <summary>
    /// Places are pixels of the paper from its lower left corner; four in a row are as long as one of the world. There is a line
    /// every 50 pixels of the world, weak and strong by turns; a strong one is two pixels of the paper wide.
    /// </summary>
    [Fact]
    public void ThePaperIsRuled()
    {
        var paper = ScaleSheet.Painted();
        Color32 blank = new(232, 236, 242, 220), weak = new(120, 136, 160), strong = new(62, 76, 100);
        Assert.Equal((4000, 1400), (paper.Width, paper.Height));
        foreach (var (x, y, ink) in new[]
                 {
                     // The lines at the left, right and upper edge, and the one at x = 50.
                     (0, 700, strong), (1, 700, strong), (3998, 700, strong), (2100, 1399, weak), (2100, 1398, blank),
                     (200, 705, weak), (201, 705, blank),
                     // The last pixel of that line's lowest tick. There is none at the crossing with y = 100, which would be weak.
                     (206, 40, weak), (207, 40, blank), (206, 400, strong),
                     // The 0 in the lower left corner, and the last digit of the 100 at the right edge.
                     (8, 8, strong), (12, 12, blank), (3980, 408, strong), (3992, 408, blank),
                 })
            Assert.True(ink.Equals(paper[x, y]), $"{x}, {y}: {paper[x, y]}");
    }

    [Fact]
    public void ThePaperComesFadesAndGoes()
    {
        using var party = new Party("--seed=5", "--peace");
        party.Seconds(1);
        float[] Strength() => [.. Scenes.Find("ScaleSheet").GetAll<SpriteRenderer>().Select(static r => r.Color.A)];
        ScaleSheet.Toggle();
        float[] full = Strength();
        Assert.Equal(5, full.Length);
        ScaleSheet.Toggle();
        Assert.Equal(full.Select(static a => a / 2), Strength());
        ScaleSheet.Toggle();
        party.Frames();
        Assert.False(ScaleSheet.Shown);
    }
}
