using Tarnwel;

namespace Game.Tests.Drawn;

public class AirTests
{
    /// <summary>Steps of a colour channel by which the sun's glow and the weave may change the sky.</summary>
    const int TOLERANCE = 16;

    /// <summary>A sky of other colours than the tree has left looks fine in any single picture, and nothing is logged.</summary>
    [Fact]
    public void TheSkyIsPoisonedUntilOxygenHealsIt()
    {
        // The sky is painted only while it is seen, and some frames later.
        const int FRAMES = 3;
        using var window = new WindowParty(["--seed=5", "--peace"]) { Draws = true };
        foreach (int mood in (int[])[SkyGradients.ACID, SkyGradients.BLUE])
        {
            Assert.Equal(mood == SkyGradients.BLUE, window.World.Breathable);
            foreach (float hour in (float[])[0.3f, 0.9f, 1.4f])
            {
                window.World.SkyClock(hour);
                window.Party.Frames(FRAMES);
                var palette = new Color[SkyGradients.COLS];
                SkyGradients.Eval(window.World.SkyPhase, mood, palette);
                var photo = window.Take();
                Color32 meant = palette[0], seen = Median(photo.Pixels.AsSpan(^photo.Width..).ToArray());
                int off = Math.Max(Math.Abs(seen.R - meant.R), Math.Max(Math.Abs(seen.G - meant.G), Math.Abs(seen.B - meant.B)));
                Assert.True(off <= TOLERANCE, $"The top of the sky is {seen} at {hour}, not {meant}: {photo.Keep("air")}");
            }
            window.World.ToggleOxygen();
        }
    }

    /// <summary>The sky of a flight is painted by a shader of its own.</summary>
    [Fact]
    public void AFlightGoesThroughTheSameAirAsIsSeenFromTheGround()
    {
        // Altitude between the clouds and the ground, in pixels.
        const float UP_THERE = 3000;
        using var window = new WindowParty(["--seed=5", "--intro"]);
        window.Party.Until(() => ShuttleDrop.I?.Alt < UP_THERE, seconds: 60);
        window.World.SkyClock(0.5f);
        window.Draws = true;
        foreach (bool healed in (bool[])[false, true])
        {
            window.Party.Frames(3);
            var photo = window.Take();
            var top = Median(photo.Pixels.AsSpan(^photo.Width..).ToArray());
            Assert.True(healed == top.B > top.G, $"Healed: {healed}, and the sky is {top}: {photo.Keep("air in flight")}");
            window.World.ToggleOxygen();
        }
    }

    /// <summary>Driven snow that is darker than what it hides looks like smoke.</summary>
    [Fact]
    public void ABlizzardIsWhiteAtAnyHour()
    {
        // Frames until it is at its height, and steps of a colour channel by which its waves must be brighter than the rest.
        const int RISES = 1500, BRIGHTER = 15;
        using var window = new WindowParty(["--seed=5", "--peace", "--biome=winter", "--blizzard", "--at=480"]);
        window.World.weather.Blizzard = 1;
        window.Party.Frames(RISES);
        window.Draws = true;
        foreach (float hour in (float[])[0.5f, 0.96f, 1.5f])
        {
            window.World.SkyClock(hour);
            window.Party.Frames(3);
            Photo with = window.Take(), without = window.Take(() => Scenes.Find("SnowVeil").Get<SpriteRenderer>().Enabled = false);
            double by = with.Pixels.Zip(without.Pixels, static (a, b) => a.G - b.G).Where(static step => step != 0).Average();
            Assert.True(by >= BRIGHTER, $"At {hour} the waves are brighter by {by:0}: {with.Keep("white blizzard")}");
        }
    }

    [Fact]
    public void LightningInsideTheCloudsLightsUpThemAndTheLand()
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--storm"]);
        window.World.weather.Settle();
        // The clouds come down first.
        window.Party.Seconds(25);
        window.Party.Until(static () => Lightning.I.Glimmer.Bright > 0.4f, 60);
        Photo seen = window.Take(), twin = window.Take(), without = window.Take(static () => Lightning.I = null);
        int lit = seen.Changes(without, twin).Pixels.Count(static pixel => pixel.R == 255);
        Assert.True(lit > 10000, $"Lightning lights only {lit} pixels of the clouds: {seen.Keep("lit clouds")}");

        // The light on the land is worked out before the clouds are placed, so it is gone one frame later.
        double by = seen.Pixels.Zip(window.Take().Pixels, static (a, b) => a.G - b.G).Take(seen.Pixels.Length / 2).Average();
        Assert.True(by > 4, $"The land is brighter by only {by:0.0}: {seen.Keep("lit land")}");
    }

    static Color32 Median(Color32[] row)
    {
        return new(Of(static p => p.R), Of(static p => p.G), Of(static p => p.B));

        byte Of(Func<Color32, byte> channel) => row.Select(channel).Order().ElementAt(row.Length / 2);
    }
}
