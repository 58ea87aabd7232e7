using Tarnwel;

namespace Game.Tests.Hero;

public class WholeBodyTests
{
    static WalkerSheet Legs => WalkerKind.Legs.Sheet;

    /// <summary>A walker can come to rest at every sixth frame of its walk, so it rolls on to the next of these.</summary>
    /// <param name="walked">Frame of the walk, with its fraction, in which it is told to stop.</param>
    /// <param name="then">The first and the last picture that it shows from then on.</param>
    [Theory]
    [InlineData(36,    "stop_36")]
    [InlineData(36.1f, "walk_36 stop_42")]
    [InlineData(41.2f, "walk_41 stop_42")]
    [InlineData(66.5f, "walk_66 stop_00")]
    [InlineData(29.5f, "walk_29 stop_30")]   // still starting
    public void ItStopsWhereItCan(float walked, string then)
    {
        App.Begin(["-batchmode"]);
        var owner = new SceneObject("owner");
        var body = new WholeBody(owner, material: null, order: 0, Legs);
        var shown = new List<string>();
        void See()
        {
            // All frames of a stop count as one picture, so only its sheet is noted.
            string frame = body.Renderer.Sprite.Name["hero_walker_".Length..], sheet = frame[..frame.LastIndexOf('_')];
            string seen = sheet == "walk" ? frame : sheet;
            if (shown.LastOrDefault() != seen) shown.Add(seen);
        }

        body.Walk(dt: 0, fps: 0, clock: 0);
        Assert.Equal("hero_walker_start_mid_0", body.Renderer.Sprite.Name);
        // The walk begins with the frame StartFrom, and in this one second gets to "walked".
        body.Walk(dt: 1, fps: walked - Legs.StartFrom, clock: 1);
        for (int i = 0; i < 90; i++)
        {
            body.Idle(1 + i * 0.002f);
            See();
        }
        string[] expected = then.Split(' ');
        Assert.Equal((expected[0], expected[^1]), (shown[0], shown[^1]));

        for (int i = 0; i < 120; i++) body.Idle(1.2f + i / 60f);
        Assert.StartsWith("hero_walker_idle", body.Renderer.Sprite.Name);
        App.End();
    }

    /// <summary>The owner stops at once, but his walker's picture rolls on over its planted feet, and then comes back to him.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void PlantedFeetStayWhereTheyAre(int face)
    {
        App.Begin(["-batchmode"]);
        var body = new WholeBody(new("owner"), material: null, order: 0, Legs);
        float Ahead() => body.Renderer.Object.Position.X * face;

        body.Face(face);
        body.Walk(dt: 0, fps: 0, clock: 0);
        body.Walk(dt: 1, fps: 36.5f - Legs.StartFrom, clock: 1);
        // Step is the number of the walk's frame; from one frame to the next the painted feet go back by a pixel.
        var feet = new HashSet<float>();
        float clock = 1;
        for (; body.Step > 0; clock += 0.002f)
        {
            feet.Add(Ahead() - body.Step);
            body.Idle(clock);
        }
        // The body rolls on from frame 36 to 42.
        Assert.Equal((1, 6), (feet.Count, Ahead()));

        for (int i = 0; i < 90; i++) body.Idle(clock + i / 60f);
        Assert.Equal(0, Ahead());
        App.End();
    }

    [Theory]
    [InlineData("legs")]
    [InlineData("spider")]
    [InlineData("tracks")]
    public void ThePictureStaysWithItsWalkerWhenThePlayerTapsTheKeys(string kind)
    {
        using var drive = new Drive("--peace");
        drive.Hero.SetKind(WalkerKind.All.First(walker => walker.Id == kind));
        drive.Hero.X = drive.EmptyGround();
        drive.For(1);
        for (int i = 0; i < 30; i++)
        {
            drive.For(2 / 60f, axis: 1);
            drive.For(8 / 60f);
            Assert.InRange(drive.Hero.Picture.Object.Position.X - drive.Hero.X, -8, 8);
        }
    }
}
