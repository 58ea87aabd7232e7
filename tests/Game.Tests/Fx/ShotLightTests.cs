/*
 * Checks through the enabled lamps under ShotLights that a flying bolt carries one light, which
 * goes out after it, and that far shots take no lamp from a near one.
 */
using Tarnwel;

namespace Game.Tests.Fx;

public class ShotLightTests
{
    [Fact]
    public void AShotLightsUpItsSurroundingsWhileItFlies()
    {
        using var party = new Party("--seed=5", "--night", "--peace");
        party.Frames(2);
        var from = party.World.hero.Pos + new Vector2(0, 40);
        var bolt = new SceneObject("bolt", party.World.Stage).Add<TurretBolt>();
        bolt.Init(from, from + new Vector2(200, 0), dmg: 1, boltSpeed: 300);

        party.Frames(10);
        var light = Assert.Single(Shining());
        // At 300 pixels a second, ten frames of a sixtieth carry the bolt about 50 pixels, well
        // inside these bounds.
        Assert.InRange(light.Object.Position.X, from.X + 10, from.X + 100);
        Assert.True(light.Intensity > 0.1f);

        party.Until(() => !bolt.Lives(), 5);
        party.Frames(2);
        Assert.Empty(Shining());
    }

    /// <summary>In a raid from both sides, the gunners on the far side would take all lamps.</summary>
    [Fact]
    public void ShotsThatNobodySeesLeaveTheLampsToOthers()
    {
        using var party = new Party("--seed=5", "--night", "--peace");
        party.Frames(2);
        float x = party.World.hero.X;
        // The twenty far shots ask first, so lamps given out merely in order of asking could run
        // out before the near one.
        for (int i = 0; i < 20; i++) ShotLights.Shine(new(x + 2000, 20), Color.White, power: 1, reach: 80);
        ShotLights.Shine(new(x, 20), Color.White, power: 1, reach: 80);
        party.Frames();
        // Single also fails if any far shot got a lamp.
        Assert.Equal(x, Assert.Single(Shining()).Object.Position.X);
    }

    /// <summary>The lamps that light up the surroundings of shots in this frame.</summary>
    static IEnumerable<Light2D> Shining() => ShotLights.I.Object.GetAll<Light2D>().Where(lamp => lamp.Enabled);
}
