using Tarnwel;

namespace Game.Tests.Space;

public class RibbonTests
{
    static PollenRibbons OnDeck(Party party)
    {
        new Journey(party).AwaitGlobe();
        return OrbitalPlatform.Shared.Ribbons;
    }

    /// <summary>Number of specks that are drawn; each is a square, which takes six indices.</summary>
    static int Motes => Scenes.All<MeshRenderer>().Single(dots => dots.Object.Name == "pollen_ribbons").Mesh.IndexCount / 6;

    /// <summary>The four ribbons are numbered from the top, so the rocket burns number 3 first.</summary>
    [Fact]
    public void ABurntRibbonTakesItsQuarterOfTheMotesAlong()
    {
        using var party = new Party("--seed=5", "--peace", "--holo");
        var ribbons = OnDeck(party);
        int whole = Motes;
        ribbons.Burn(ribbons.Lowest, PlatformVisit.Current.X);
        Assert.Equal((2, false), (ribbons.Lowest, ribbons.Live(3)));
        party.Seconds(4);
        Assert.Equal(0.75f, Motes / (float)whole, 0.04f);
    }

    [Fact]
    public void MotesGiveWayToARocketAndSwingBack()
    {
        using var party = new Party("--seed=5", "--peace", "--holo");
        var ribbons = OnDeck(party);
        float x = PlatformVisit.Current.X;
        // The rocket's middle lies in the lowest ribbon.
        ribbons.Pass(new(party.World.OrbitRoot, party.World.RocketBuild, x, ribbons.Center(3, x) - RocketShape.H / 2));
        party.Frames(5);
        Assert.InRange(ribbons.Save().dx.Max(), 20, 70);
        ribbons.Pass(null);
        party.Seconds(4);
        Assert.InRange(ribbons.Save().dx.Max(), 0, 0.5f);
    }
}
