/*
 * Checks the moons' turn, the planet's path and the veil it wears on a blood night. The first test
 * steps a ViewStage frame by frame, the second calls a static function without any world, and the
 * third runs a party and reads the veil's pixels.
 */
using Game.Tests.Core;
using Tarnwel;

namespace Game.Tests.Sky;

public class PlanetTests
{
    [Fact]
    public void TheMoonsGoRoundOnceANightHoweverManyViewsLook()
    {
        using var stage = new ViewStage();
        var world = stage.World;
        GameConfig.I.light.moonTurns = 1;
        world.MoonTurn(0);
        for (int i = 1; i <= 100; i++)
        {
            // Each step needs a new frame: within one frame the first answer stands, so asking for
            // 0.9 below changes nothing.
            stage.Frames(1);
            float turn = world.MoonTurn(i / 100f);
            Assert.Equal(turn, world.MoonTurn(0.9f));   // another view asks in the same frame
            // A full orbit, at the end of the night, counts as 0 again.
            Assert.Equal(i / 100f, turn == 0 ? 1 : turn, 0.001);
        }
    }

    [Theory]
    [InlineData(0,    -300, -87)]
    [InlineData(0.5f, 0,    90)]
    [InlineData(1,    300,  -87)]
    [InlineData(2,    300,  -87)]
    public void ThePlanetCrossesTheSky(float t, float x, float y)
    {
        // X runs from -a to a, and y peaks at yTop halfway; t = 2 stays where t = 1 ended.
        var at = World.PlanetArc(t, a: 300, yEnd: -87, yTop: 90);
        Assert.Equal((x, y), (MathF.Round(at.X, 2), MathF.Round(at.Y, 2)));
    }

    /// <summary>The veil covers the planet, and its glow reaches up to seven pixels farther.</summary>
    [Fact]
    public void OnABloodNightThePlanetWearsAVeil()
    {
        using var party = new Party("--seed=5");
        var world = party.World;
        const float MIDNIGHT = 1.5f;
        world.SkyClock(MIDNIGHT);
        party.Frames(2);
        Assert.False(world.planetBlood.Enabled);

        world.BloodNight = true;
        LightCore.SettleBlood(true);
        world.PlaceSky();
        Assert.True(world.planetBlood.Enabled);
        Sprite veil = world.planetBlood.Sprite, planet = world.planetSpr.Sprite;
        // Seven pixels on either side add 14 to both width and height.
        Assert.Equal(planet.Rect.Size + new Vector2(14, 14), veil.Rect.Size);
        var pixels = veil.Texture.Read(new((int)veil.Rect.X, (int)veil.Rect.Y, (int)veil.Rect.W, (int)veil.Rect.H));
        Assert.Contains(pixels, pixel => pixel.A == 255);
        Assert.Contains(pixels, pixel => pixel.A is > 20 and < 200);
        // Pixel 0 is a corner of the veil's rectangle, which the glow must leave clear.
        Assert.Equal(0, pixels[0].A);
    }
}
