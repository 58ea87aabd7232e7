using Tarnwel;

namespace Game.Tests.Hero;

public class GlassPaintTests
{
    static readonly Color32 GLASS = Seat.GLASS[0], STEEL = new(120, 120, 130), SHINE = new(200, 240, 250), SHADE = new(12, 44, 58);

    /// <summary>
    /// Panes of 20 pixels and more are the cabin; glass that reaches up to them belongs to it, lamps below don't.
    /// </summary>
    /// <param name="pixels">Number of glass pixels (G) that make up the cabin.</param>
    [Theory]
    [InlineData(26, "........", "..GGGGG.", ".GGGGGG.", ".GGGGGG.", ".GGGGG..", "......GG", "......GG", "........", "GG......")]
    [InlineData(0,  "GGGG....", "GGGG....", "........", "GGGG....")]
    public void TheCabinIsWhatReachesUpToThePanes(int pixels, params string[] rows)
    {
        int w = rows[0].Length;
        Color32[] px = [.. rows.Reverse().SelectMany(row => row).Select(c => c == 'G' ? GLASS : STEEL)];
        var cabin = GlassPaint.Cabin(px, w, new(0, 0, w, rows.Length));
        Assert.Equal(pixels, cabin.Count);
        Assert.All(cabin, i => Assert.Equal(GLASS, px[i]));
    }

    [Fact]
    public void PaintKeepsHighlightsDarkRimsAndTransparency()
    {
        var pink = Seat.GLASS[1];
        Assert.Equal(SHINE, GlassPaint.Repaint(SHINE, pink, helmet: false));
        Assert.Equal(SHADE, GlassPaint.Repaint(SHADE, pink, helmet: false));
        // A cabin's panes have dark rims, a helmet has none: there it is dark glass.
        Assert.NotEqual(SHADE, GlassPaint.Repaint(SHADE, pink, helmet: true));
        foreach (var target in Seat.GLASS)
        {
            var painted = GlassPaint.Repaint(GLASS with { A = 90 }, target, helmet: false);
            Assert.Equal(90, painted.A);
            double turn = Math.Abs(GlassPaint.Hls(painted).H - GlassPaint.Hls(target).H);
            Assert.True(Math.Min(turn, 1 - turn) < 0.02);
        }
    }

    [Fact]
    public void OnlyBlueIsGlass()
    {
        Assert.All(Seat.GLASS[1..], c => Assert.False(GlassPaint.Glass(c)));
        Assert.False(GlassPaint.Glass(GLASS with { A = 0 }));
        Assert.False(GlassPaint.Glass(STEEL));
    }

    /// <summary>Players tell each other apart by this colour, and may choose another one in the menu at any time.</summary>
    [Fact]
    public void AWreckTakesTheColourThatItsPlayerChooses()
    {
        const int COLOUR = 2;
        using var window = new Drawn.WindowParty(["--seed=5", "--peace"]);
        var hero = window.World.hero;
        hero.DebugHit();
        window.Party.Until(() => hero.Status == Protagonist.Life.Crawling, 10);
        Seat.First.Glass = COLOUR;
        window.Party.Frames(3);
        var hull = hero.Object.GetAll<SpriteRenderer>().First(part => part.Object.Name == "torso");
        Assert.Same(GlassPaint.Frame(hero.Kind.Sheet.Wreck + "_wreck_hull", 0, COLOUR), hull.Sprite);
    }

    [Fact]
    public void ASecondPlayerSteppingOutOfTheBaseHasHisOwnHelmet()
    {
        using var window = new Drawn.WindowParty(["--seed=5", "--peace"]);
        window.World.JoinSecond();
        var second = Seat.Second.Hero;
        window.Party.Until(() => second.Picture.Color.A == 1, 10);
        Assert.True(second.LeavingBase);
        var helmet = second.Object.GetAll<SpriteRenderer>().First(part => part.Object.Name == "pilot");
        Assert.Same(GlassPaint.Helmet(second.Kind.Sheet.Prefix + "_pilot", Seat.Second.Glass)[0], helmet.Sprite);
    }
}
