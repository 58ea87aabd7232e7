using Tarnwel;

namespace Game.Tests.Drawn;

public class SteadyTests
{
    /// <summary>Between whole pixels the hero would tremble against the ground whenever the view glides.</summary>
    [Theory]
    [InlineData]
    [InlineData("--coop")]
    public void AGlidingViewIsDrawnAWholeNumberOfPixelsFromItsHero(params string[] keys)
    {
        using var window = new WindowParty(["--seed=5", "--peace", .. keys]);
        var (hero, camera) = (window.World.hero, window.World.views[0].Cam);
        var places = new List<float>();
        void Measure(Camera drawn)
        {
            if (drawn == camera) places.Add((camera.Object.Position.X - hero.X) * camera.PixelHeight / (2 * camera.HalfHeight));
        }

        window.Party.Seconds(3);
        // He stands between two pixels, and the view glides to the side to which he turns.
        (hero.X, hero.Facing) = (hero.X + 0.3f, -hero.Facing);
        window.Draws = true;
        Camera.Before += Measure;
        window.Party.Frames(30);
        Camera.Before -= Measure;
        Assert.True(places.Max() - places.Min() > 5, "The view didn't glide.");
        Assert.All(places, place => Assert.Equal(MathF.Round(place), place, 0.01f));
    }

    /// <summary>The morning is light before the sun is up, so its glow and the rainbow must come little by little.</summary>
    [Fact]
    public void NothingInTheSkySwitchesOnAtDawn()
    {
        // The sky's clock: the day is 0 to 1, the night 1 to 2.
        const float BEFORE_DAWN = 1.997f;
        using var window = new WindowParty(["--seed=5", "--peace", "--biome=islands"]);
        // The mist of the first morning must be gone, and the view at rest.
        window.World.SkyClock(BEFORE_DAWN - 0.1f);
        window.Party.Seconds(5);
        window.World.SkyClock(BEFORE_DAWN);
        Photo earlier = Look(), night = Look();
        window.Party.Until(() => !window.World.IsNight, 1);
        var changes = night.Changes(Look(), earlier);
        Assert.InRange(changes.Pixels.Count(static pixel => pixel.R == 255) / (float)changes.Pixels.Length, 0, 0.05f);

        Photo Look()
        {
            // The sky's pictures are painted anew only if the frame before showed them.
            window.Draws = true;
            window.Party.Frames(2);
            window.Draws = false;
            return window.Take();
        }
    }
}
