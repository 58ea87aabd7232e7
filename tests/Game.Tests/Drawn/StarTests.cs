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
