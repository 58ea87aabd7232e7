using Tarnwel;

namespace Game.Tests.Drawn;

public class StarTests
{
    [Fact]
    public void NoStarShinesThroughTheRingedPlanet()
    {
        using var window = new WindowParty(["--seed=5", "--stars"]);
        var stars = window.World.sky.Find("Stars").Get<MeshRenderer>();
        window.Take();
        // The twin shows what changes from photo to photo by itself.
        Photo seen = window.Take(), twin = window.Take(), without = window.Take(() => stars.Enabled = false);

        // The planet's disc has a radius of some 50 pixels on a screen of 1280 × 720.
        var planet = new Vector2(1002, 600);
        var gone = seen.Changes(without, twin);
        Assert.Equal(0, gone.WhiteNear(planet, reach: 30));
        Assert.True(gone.WhiteNear(planet, reach: 130) > 20, "There are no stars around the planet.");
    }

    /// <summary>Two players this far apart share the screen along a slanting line, and the lower half looks higher into the sky.</summary>
    [Fact]
    public void StarsShineUpToTheTopOfARaisedView()
    {
        const float APART = 480;
        using var window = new WindowParty(["--seed=5", "--stars", "--coop"]);
        Seat.Second.Hero.X = window.World.hero.X + APART;
        window.Party.Seconds(4);
        Assert.True(window.World.SkyOffYOf(1) > 50, "The second player's view isn't raised.");
        window.Take();
        Photo seen = window.Take(), twin = window.Take();
        GameConfig.I.sky.stars = 0;
        int top = seen.Changes(window.Take(), twin).WhiteNear(new(1100, 665), reach: 55);
        Assert.True(top > 20, $"Only {top} pixels of stars shine at the top of the second player's view.");
    }

    [Fact]
    public void EverySettingOfTheStarsAndThePlanetCanBeSeen()
    {
        using var window = new WindowParty(["--seed=5", "--stars"]);
        var sky = GameConfig.I.sky;
        // All stars flare, and for long, so that enough do at any moment.
        (sky.starLife, sky.flShare, sky.flFrom, sky.flHold) = (1, 1, 0, 2);
        window.Take();
        Photo seen = window.Take(), twin = window.Take();

        var unseen = new List<string>();
        foreach (var (field, row) in ConfigFields.Marked<ParamAttribute>(typeof(GameConfig.SkyCfg)))
        {
            float usual = (float)field.GetValue(sky);
            field.SetValue(sky, usual - row.Min > row.Max - usual ? row.Min : row.Max);
            if (!seen.Changes(window.Take(), twin).Pixels.Any(p => p.R == 255)) unseen.Add(field.Name);
            field.SetValue(sky, usual);
        }
        Assert.Empty(unseen);
    }
}
