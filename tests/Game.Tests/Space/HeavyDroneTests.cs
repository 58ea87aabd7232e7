using Tarnwel;

namespace Game.Tests.Space;

public class HeavyDroneTests
{
    [Fact]
    public void ItFliesOverTheMastsAndWhatItIsToldOfOnItsWayToTheGround()
    {
        using var party = new Party("--seed=5", "--peace");
        var (drone, home) = (party.World.RocketDrone, party.World.Hq.X);
        drone.Obstacle(home + 400, home + 500, top: 260);
        drone.FlyTo(new(home + 1100, 0));

        // Its engines need a little longer than this to start.
        party.Seconds(4);
        Assert.Equal(drone.PadSpot, drone.Pos);
        party.Until(() =>
        {
            float x = drone.Pos.X - home;
            // Over the headquarters' masts and around the obstacle it has to be about as high as they are.
            Assert.True(drone.Pos.Y >= x switch { > 40 and < 100 => 190, > 360 and < 540 => 250, _ => 0 },
                $"Too low at {drone.Pos}");
            return drone.Parked;
        }, 90);
        Assert.InRange(Vector2.Distance(drone.Pos, new(home + 1100, 0)), 0, 2);
    }

    /// <summary>With the least thrust sideways it first comes down off the shelf's middle, and has to rise and sink again.</summary>
    /// <param name="accel">Pixels per second squared sideways. The slider ends at 2, but 0 can be typed.</param>
    /// <param name="others">Speeds up and down, and the response of the engines; 0 is again less than the sliders allow.</param>
    [Theory]
    [InlineData(2, 1)]
    [InlineData(0, 0)]
    public void ItSetsItsCargoDownHoweverSlowlyItSpeedsUp(float accel, float others)
    {
        const float STEP = 1 / 30f;
        using var party = new Party("--seed=5", "--peace");
        var robots = GameConfig.I.robots;
        robots.accel = accel;
        (robots.climb, robots.descend, robots.spool) = (others * robots.climb, others * robots.descend, others * robots.spool);
        // A second drone, which the test runs, not the world. Wherever cargo is to stand above the ground, the drone assumes a
        // shelf.
        var (drone, shelf) = (party.World.MakeHeavyDrone(), new Vector2(party.World.Hq.X - 583, 144));
        drone.Resume(new(party.World.Hq.X + 700, 220));
        var below = drone.Pos - new Vector2(0, 60);
        var cargo = party.World.Stage.AddSprite("cargo", World.LitMaterial, order: 0, Tex.One("ore_chunk"), below);
        drone.Hook(cargo, half: 20, hooks: new Vector2[4], CargoRopes.FRONT, solid: null);
        drone.Ropes.SetAll();
        drone.CarryTo(shelf);
        for (float t = 0; t < 150 && !drone.Landed; t += STEP) drone.Tick(STEP);
        Assert.True(drone.Landed);
        Assert.InRange(Vector2.Distance(cargo.Object.Position, shelf), 0, 3);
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
