/*
 * Checks how the hour, the weather, woods and space light the sky, the ground and the lamps, for
 * each player's view. Apart from the test of the ground's colour, the tests start a Party, set the
 * scene through the clock, Gloom.Add or a hero's place, and then read LightCore, a Light2D or the
 * colours that PlaceView has set. Weather.I, LightCore, Gloom and GameConfig.I are static, so a
 * test sets what it needs after its Party has started.
 */
using Tarnwel;

namespace Game.Tests.Sky;

public class LightTests
{
    /// <summary>Hours of the sky's clock: it counts from 0 to 1 by day, and from 1 to 2 by night.</summary>
    const float NOON = 0.5f, MIDNIGHT = 1.5f;

    /// <summary>What is left of white light in each weather, and in space.</summary>
    [Theory]
    [InlineData("cloud",            0.65f, 0.65f, 0.65f)]
    [InlineData("dust",             1,     0.82f, 0.42f)]
    [InlineData("blizzard",         0.95f, 0.99f, 1)]
    [InlineData("cloud flash",      1,     1,     1)]
    [InlineData("cloud space gloom flash", 0.95f, 0.95f, 0.97f)]
    public void WeatherTintsTheLight(string how, float r, float g, float b)
    {
        using var party = new Party("--seed=5");
        party.Frames(2);
        // Makes the party's own weather the current one, so that the values set below count
        // whether they are read through the world or through Weather.I.
        var (world, weather) = (party.World, Weather.I = party.World.weather);
        GameConfig.I.snow.blizzardGrey = 1;
        (weather.Cloud, weather.Dust, weather.Blizzard) = (Has("cloud"), Has("dust"), Has("blizzard"));
        // A flash of 1.25 lifts the cloud's 0.65 to 1 and no higher, as the fourth row expects.
        weather.Flash = 1.25f * Has("flash");
        LightCore.SpaceK = Has("space");
        if (Has("gloom") > 0) Gloom.Add(world, -100000, 100000, () => 1);

        // Tick is called directly, so no frame can move the weather between setting and reading
        // it. As white goes in, what comes out is the tint itself.
        var lit = LightCore.Tick(world, Color.White, ground: null);
        Assert.Equal((r, g, b), (MathF.Round(lit.R, 3), MathF.Round(lit.G, 3), MathF.Round(lit.B, 3)));

        float Has(string what) => how.Contains(what) ? 1 : 0;
    }

    [Fact]
    public void AWoodIsDarkUntilItIsRemoved()
    {
        using var party = new Party("--seed=5");
        party.World.SkyClock(NOON);
        party.Frames(2);
        Assert.InRange(LightCore.Darkness, 0, 0.001f);

        var wood = new SceneObject("wood");
        float ramp = GameConfig.I.light.gloomRamp, edge = 50000;   // beyond the map, where the world has no woods of its own
        Gloom.Add(wood, edge, edge + 4 * ramp, () => 0.8f);
        // The gloom grows over one ramp from the edge: 0 at the edge, half of 0.8 after half a
        // ramp, and the full 0.8 in the middle, two ramps from either side.
        Assert.Equal((0f, 0.4f, 0.8f), (Gloom.At(edge), Gloom.At(edge + ramp / 2), Gloom.At(edge + 2 * ramp)));
        // At noon the sky adds no darkness, so only the wood's gloom is left.
        Assert.Equal(0.8f, LightCore.Dark(edge + 2 * ramp));
        // The gloom belongs to the object it was added with, and has to go with it at once,
        // without a frame in between.
        wood.DiscardNow();
        Assert.Equal(0, Gloom.At(edge + 2 * ramp));
    }

    /// <summary>
    /// Each of two players sees the light of his own place: space is bright, and a wood dark. The far land takes no lamps' light,
    /// only the sky's.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(0, 1)]
    public void EachViewHasItsOwnLight(float space, float gloom)
    {
        using var party = new Party("--seed=5", "--peace", "--coop");
        var world = party.World;
        world.SkyClock(NOON);
        Seat.Second.Hero.X = world.hero.X + 3000;
        // Two ramps to either side of the second hero, so that he stands where the gloom has its
        // full strength.
        float wood = Seat.Second.Hero.X, half = 2 * GameConfig.I.light.gloomRamp;
        Gloom.Add(world, wood - half, wood + half, () => gloom);
        party.Frames(2);
        var first = OnTheLand();
        // Only the second view is put into space. PlaceView writes a view's light into shader
        // values and ground colours that both views share, so placing the first view again has to
        // bring back exactly the colours it had; otherwise one player's light would show in the
        // other's picture.
        world.views[1].spaceK = space;
        world.PlaceView(1);
        var second = OnTheLand();
        world.PlaceView(0);
        Assert.Equal(first, OnTheLand());
        // A wood has to take more than 30 percent of the red from the sky's light and from the
        // ground. For space it is enough that the sky's light differs.
        if (gloom > 0) Assert.True(second.Sky.R < 0.7f * first.Sky.R && second.Ground.R < 0.7f * first.Ground.R);
        else Assert.NotEqual(first.Sky, second.Sky);

        (Color Sky, Color Ground) OnTheLand() => (Shaders.Values.Color("_SkyLight"), world.Land.groundTinted[0].Color);
    }

    [Fact]
    public void TheLightAndTheBlueSkyOfAGuestGoByHisOwnPlace()
    {
        using var party = new Party("--seed=5", "--peace", "--coop", "--net-guestview");
        var world = party.World;
        world.SkyClock(NOON);
        float wood = Seat.Second.Hero.X = world.hero.X + 3000, half = 2 * GameConfig.I.light.gloomRamp;
        Gloom.Add(world, wood - half, wood + half, () => 1);
        // The blue spreads from the first hero. At 100 pixels a second it has come about 800 far
        // after the eight seconds below, and the guest stands 3000 away, so his sky must not be
        // blue yet.
        world.ReleaseOxygen(world.hero.X, show: true);
        // From here on this copy shows the guest's view, so Darkness and FrameBlue have to be
        // those of seat 1.
        Lockstep.LocalSeat = 1;
        Lockstep.On = Lockstep.Pair = true;
        party.Seconds(8);
        Assert.Equal((1, 0), (LightCore.Darkness, world.FrameBlue));
        Lockstep.On = Lockstep.Pair = false;
    }

    /// <summary>The first player stands in a dark wood at noon, and his partner in the open.</summary>
    [Fact]
    public void ALampShinesByTheDarknessOfItsOwnPlaceAndNotOfAPlayers()
    {
        using var party = new Party("--seed=5", "--peace", "--coop");
        var world = party.World;
        world.SkyClock(NOON);
        float open = Seat.Second.Hero.X, wood = world.hero.X = open + 3000, half = 2 * GameConfig.I.light.gloomRamp;
        Gloom.Add(world, wood - half, wood + half, () => 1);
        // Both lamps are made alike, with an intensity of 1, so only their place can make them
        // differ: full power in the wood, and in the open at noon just the share lampDay.
        var (inWood, inOpen) = (Lamp(wood), Lamp(open));
        party.Frames(2);
        Assert.Equal(1, inWood.Intensity);
        Assert.Equal(GameConfig.I.light.lampDay, inOpen.Intensity, 0.001);

        Light2D Lamp(float x) => World.MakeLight(world.Stage, new(x, 20), intensity: 1, Color.White, scale: 1);
    }

    [Fact]
    public void LampsComeOnAtNightAndASwitchTakesItsTime()
    {
        using var party = new Party("--seed=5");
        var cfg = GameConfig.I.light;
        bool on = true;
        var thing = new SceneObject("thing") { Position = new(500, 0) };
        // The lamp asks beamOn again while it runs, so changing the local variable is enough to
        // switch it later.
        LightCore.HeroLights(
            thing, beamAt: default, haloAt: default, Color.White, Color.White, beamOn: () => on, haloOn: null, seat: null,
            out var headlight, out _);
        var flood = LightCore.Flood(thing, default, angle: 0, width: 90, range: 100, Color.White, power: 2);
        var mast = LightCore.Mast(thing);
        mast.Aim(default, length: 20, open: 0);   // it is retracted, and so it stays dark

        At(NOON);
        Assert.False(headlight.Enabled);
        // By day a floodlight keeps the share lampDay of its power, while the headlight is off.
        // The 2 is the power given above; at night the flood shines with 2 * floodPower.
        Assert.Equal(2 * cfg.lampDay * cfg.floodPower, flood.Intensity, 0.001);
        At(MIDNIGHT);
        Assert.Equal((cfg.beamPower, 2 * cfg.floodPower), (headlight.Intensity, flood.Intensity));
        Assert.False(thing.GetAll<Light2D>().Single(light => light.Object.Name == "mast_cone").Enabled);

        // A hero's lamp goes out within 0.35 seconds.
        on = false;
        // Half of the 0.35 seconds, so about half of the light should be left; the range allows
        // 0.15 to either side. The 0.2 seconds that follow make 0.375, which is past the end.
        party.Seconds(0.175f);
        Assert.InRange(headlight.Intensity / cfg.beamPower, 0.35f, 0.65f);
        party.Seconds(0.2f);
        Assert.False(headlight.Enabled);

        void At(float hour)
        {
            party.World.SkyClock(hour);
            party.Frames(2);
        }
    }

    /// <summary>
    /// In the first row only the night makes it dark, in the second only the gloom; either must
    /// keep the lamp on.
    /// </summary>
    [Theory]
    [InlineData(MIDNIGHT, 0)]
    [InlineData(NOON,     1)]
    public void WhoeverStaysInTheDarkKeepsHisHeadlightWhileTheOtherIsInSpace(float hour, float gloom)
    {
        using var party = new Party("--seed=5", "--peace", "--coop");
        party.Seconds(6);
        Gloom.Add(party.World, -100000, 100000, () => gloom);
        party.World.SkyClock(hour);
        // Gives the headlight time to come up fully. A value read halfway would go on changing and
        // spoil the comparison below.
        party.Frames(60);
        float Headlight() => Seat.Second.Hero.Object.GetAll<Light2D>().First(light => light.Object.Name == "hero_beam").Intensity;
        float before = Headlight();
        Assert.True(before > 0);
        // Lifts only the first player. Were the darkness worked out once for both, the brightness
        // of space would dim the other's lamp.
        party.World.SetSkyLevel(seat: 0, skyLift: 9000, space: 1, limb: -1, rayAir: -1);
        party.Frames(2);
        Assert.Equal(before, Headlight(), 0.01);
    }

    [Fact]
    public void WhoeverStaysOnTheGroundSeesHazeInFrontOfTheFarLandWhileTheOtherIsInSpace()
    {
        using var party = new Party("--seed=5", "--peace", "--coop");
        party.Seconds(6);
        var veil = party.World.BiomeRoot.GetAll<SpriteRenderer>().First(sheet => sheet.Material.Name == "Veil");
        float before = Haze(1);
        Assert.True(before > 0);
        party.World.SetSkyLevel(seat: 0, skyLift: 9000, space: 1, limb: -1, rayAir: -1);
        party.Frames(2);
        Assert.Equal(0, Haze(0));
        Assert.Equal(before, Haze(1), 0.01);

        // Both views share one veil, whose colour PlaceView sets, so the view must be placed
        // before the alpha is read. The first view is put back afterwards, so that a reading
        // leaves nothing changed for the next step.
        float Haze(int view)
        {
            party.World.PlaceView(view);
            float haze = veil.Color.A;
            party.World.PlaceView(0);
            return haze;
        }
    }

    /// <summary>The view goes home to the day board, and leaves the dark wood where the last hero fell.</summary>
    [Fact]
    public void TheEndOfAPartyIsSeenInTheLightOfTheBase()
    {
        using var party = new Party("--seed=5", "--peace");
        var world = party.World;
        world.SkyClock(NOON);
        float wood = world.hero.X = world.Board.X + 3000, half = 2 * GameConfig.I.light.gloomRamp;
        Gloom.Add(world, wood - half, wood + half, () => 1);
        party.Frames(2);
        // Makes sure that it was dark before; without this the last check could hold although the
        // view had never moved.
        Assert.Equal(1, LightCore.Darkness);
        world.CoreStolen();   // ends the party
        party.Seconds(10);
        Assert.InRange(LightCore.Darkness, 0, 0.001f);
    }

    /// <summary>
    /// With a groundLight of 0, the light on the ground is white by day and grey by night. Only a colour that the light lacks
    /// altogether is missing there, too.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 0, "FFE699", "FFE699")]
    [InlineData(0, 1, 0, "FFE699", "FFFFFF")]
    [InlineData(0, 0, 0, "4D5999", "999999")]
    [InlineData(0, 1, 1, "FF8000", "CCCC00")]
    public void TheGroundTakesTheLight(float groundLight, float daylight, float wet, string light, string ground)
    {
        GameConfig.Load();
        GameConfig.I.light.groundLight = groundLight;
        Assert.True(Maths.TryParseColor("#" + light, out var lit));
        // With a groundLight of 0, the channels that the light has rise to its brightest one:
        // 4D5999 becomes 999999. In FF8000 the blue is 0 and stays 0, and full wetness takes FF
        // down to CC, four fifths. HexOf adds the alpha, hence the FF.
        Assert.Equal(ground + "FF", Maths.HexOf(LightCore.GroundLight(lit, daylight, wet)));
    }
}
