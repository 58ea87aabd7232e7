namespace Game.Tests.Drawn;

public class StarTests
{
    [Fact]
    public void NoStarShinesThroughTheRingedPlanet()
    {
        using var window = new WindowParty(["--seed=5", "--stars"]);
        var stars = window.World.sky.Find("Stars").Get<MeshRenderer>();
        window.Take();
        Photo seen = window.Take(), twin = window.Take(), without = window.Take(() => stars.Enabled = false);

        // The planet's disc has a radius of some 50 pixels on a screen of 1280 × 720.
        var planet = new Vector2(1002, 600);
        var gone = seen.Changes(without, twin);
        Assert.Equal(0, gone.WhiteNear(planet, reach: 30));
        Assert.True(gone.WhiteNear(planet, reach: 130) > 20, "There are no stars around the planet.");
    }
}
