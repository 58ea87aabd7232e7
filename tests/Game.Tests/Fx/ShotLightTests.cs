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
        Assert.InRange(light.Object.Position.X, from.X + 10, from.X + 100);
        Assert.True(light.Intensity > 0.1f);

        party.Until(() => !bolt.Lives(), 5);
        party.Frames(2);
        Assert.Empty(Shining());

        static IEnumerable<Light2D> Shining() => ShotLights.I.Object.GetAll<Light2D>().Where(lamp => lamp.Enabled);
    }
}
