using Game.Tests.Drawn;
using Tarnwel;

namespace Game.Tests.Sky;

public class DuststormTests
{
    /// <summary>Pixels from the middle of a view within which its puffs stay: one that leaves it comes in on the other side.</summary>
    const float NEAR = 700;

    static SpriteRenderer[] Shown(string sheet) =>
        Array.FindAll(Duststorm.I.Object.GetAll<SpriteRenderer>(), r => r.Sprite?.Name.StartsWith(sheet) == true);

    /// <summary>Runs the storm alone, in weather that stands still.</summary>
    static void Blow(float dust, float seconds, float wind = -0.3f)
    {
        Weather.I.Restore(new() { dust = dust, wind = wind });
        for (int i = 0; i < seconds * 30; i++) Duststorm.I.Tick(1 / 30f);
    }

    [Theory]
    [InlineData(1,     42, 7, 14)]
    [InlineData(0.75f, 32, 4, 7)]
    [InlineData(0.1f,  5,  0, 0)]
    public void DustBringsSoManyThingsAndTakesThemAway(float dust, int streaks, int puffs, int scraps)
    {
        using var party = new Party("--seed=5");
        party.Frames(3);
        GameConfig.I.weather.murkStreaks = 0;   // murk would add streaks
        Blow(dust, seconds: 10);
        Assert.Equal((streaks, puffs, scraps), (Shown("dust_streak").Length, Shown("dust_puff").Length, Shown("debris").Length));
        Assert.All(Shown("dust_streak"), streak => Assert.True(streak.FlipX));
        Assert.All(Shown("dust_puff"), puff => Assert.InRange(puff.Object.Position.X - party.World.CameraX, -NEAR, NEAR));

        Blow(dust: 0, seconds: 1);
        Assert.Equal(streaks, Shown("dust_streak").Length);
        Blow(dust: 0, seconds: 4);
        Assert.Empty(Shown("d"));   // the first letter of all three sheets
    }

    [Fact]
    public void WhoWalksWithTheWindStillMeetsDustAndTumbleweeds()
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(3);
        Blow(dust: 1, wind: 0.9f, seconds: 10);
        SceneTable.GoTo(party.World, party.World.hero.X + 3000);
        party.Frames(2);
        Blow(dust: 1, wind: 0.9f, seconds: 20);
        float middle = party.World.CameraX;
        Assert.Equal(7, Shown("dust_puff").Count(puff => Math.Abs(puff.Object.Position.X - middle) < NEAR));
        Assert.Contains(Shown("tumbler"), weed => Math.Abs(weed.Object.Position.X - middle) < NEAR);
    }

    /// <summary>In such thin dust there are no puffs but those in which a whirlwind rises and dies.</summary>
    [Fact]
    public void AWhirlwindsPuffsStayInTheViewOfThePlayerWhoSeesIt()
    {
        const float APART = 5000;
        using var window = new WindowParty(["--seed=5", "--peace", "--coop"]);
        window.Party.Seconds(6);
        Seat.Second.Hero.X = window.World.hero.X + APART;
        window.Party.Seconds(2);
        List<float> whirls = [];
        int puffs = 0;
        for (int i = 0; i < 2000; i++)
        {
            Blow(dust: 0.2f, seconds: 0.1f);
            whirls.AddRange(Shown("dust_devil").Select(static whirl => whirl.Object.Position.X));
            if (whirls.Count > 10) whirls.RemoveAt(0);
            foreach (var puff in Shown("dust_puff"))
            {
                puffs++;
                Assert.Contains(whirls, x => Math.Abs(x - puff.Object.Position.X) < APART / 2);
            }
        }
        Assert.True(puffs > 10);
    }

    /// <summary>The veil of dust or snow over the picture goes while the view is high above the ground.</summary>
    [Theory]
    [InlineData("desert", "--hurricane", "StormVeil")]
    [InlineData("winter", "--blizzard", "SnowVeil")]
    public void AFlightLeavesTheStormBelowTheClouds(string biome, string weather, string layer)
    {
        const float ABOVE_CLOUDS = 2000;
        using var party = new Party("--seed=5", "--peace", "--biome=" + biome, weather);
        party.Seconds(20);
        Assert.True(Hidden() > 0.5f);
        World.CamLift = World.SkyLift = ABOVE_CLOUDS;
        party.Frames(2);
        Assert.Equal(0, Hidden());

        // How much the storm's veil hides, 0 to 1.
        float Hidden() =>
            Scenes.Find(layer).Get<SpriteRenderer>() is { Enabled: true } veil ? veil.Material.Values.Color("_Color").A : 0;
    }

    /// <summary>Raises the view as a flight does: after the weather has been drawn.</summary>
    sealed class Flight : Component
    {
        protected override void OnFrame() => World.CamLift = World.SkyLift = 150;
    }

    /// <summary>On a slow computer a rocket's view rises far in a frame. The storm would end in a line across the sky.</summary>
    [Theory]
    [InlineData("desert", "--hurricane", "StormVeil")]
    [InlineData("winter", "--blizzard", "SnowVeil")]
    [InlineData("wastes", "--storm", "rain_far")]
    public void AStormFillsThePictureOfAViewThatRisesFast(string biome, string weather, string layer)
    {
        using var party = new Party("--seed=5", "--peace", "--biome=" + biome, weather);
        party.Seconds(20);
        new SceneObject("flight", party.World.Object).Add<Flight>();
        party.Frames();
        var (eye, storm) = (party.World.ViewCamera(0), Scenes.Find(layer).Get<SpriteRenderer>());
        float ends = storm.Object.Position.Y + storm.Object.Scale.Y * storm.Sprite.Bounds.Top;
        Assert.True(storm.Enabled && eye.Object.Position.Y > 150);
        Assert.InRange(eye.Object.Position.Y + eye.HalfHeight, 0, ends);
    }

    /// <summary>The robots that the factory's screen shows would be blurred, too.</summary>
    [Fact]
    public void BlurredAirDoesNotLieOverTheFactorysScreen()
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(3);
        Weather.I.Murk = 1;
        Blow(dust: 1, seconds: 1.5f);
        var blur = Duststorm.I.Object.Find("StormBlur").Get<SpriteRenderer>();
        Assert.True(blur.Enabled);
        party.World.Shop.Open(seat: 0);
        Duststorm.I.Tick(0);
        Assert.False(blur.Enabled);
        party.World.Shop.Close();
        Duststorm.I.Tick(0);
        Assert.True(blur.Enabled);
    }
}
