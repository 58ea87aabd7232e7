using Tarnwel;

namespace Game.Tests.Space;

public class HeavyDroneTests
{
    [Fact]
    public void ItClearsTheMastsAndWhatItIsToldOfOnItsWayToTheGround()
    {
        using var party = new Party("--seed=5", "--peace");
        var (drone, home) = (party.World.RocketDrone, party.World.Hq.X);
        drone.Obstacle(home + 400, home + 500, 260);
        drone.FlyTo(new(home + 1100, 0));
        party.Seconds(4);
        Assert.Equal(drone.PadSpot, drone.Pos);
        party.Until(() =>
        {
            float x = drone.Pos.X - home;
            Assert.True(drone.Pos.Y >= x switch { > 40 and < 100 => 190, > 360 and < 540 => 250, _ => 0 },
                $"Too low at {drone.Pos}");
            return drone.Parked;
        }, 90);
        Assert.InRange(Vector2.Distance(drone.Pos, new(home + 1100, 0)), 0, 2);
    }

    [Fact]
    public void ItsJetsBurnAFlyerBelowThem()
    {
        using var party = new Party("--seed=5");
        var (w, drone) = (party.World, party.World.RocketDrone);
        var glider = w.Hatch(BeastParts.Glider.Make(), side: 1);
        drone.Resume(new(w.Hq.X + 600, 150));
        party.Until(() =>
        {
            if (glider.Lives()) glider.Object.Position = drone.Pos + new Vector2(47, -30);
            return !glider.Lives() || glider.Hp <= 0;
        }, 3);
    }
}
