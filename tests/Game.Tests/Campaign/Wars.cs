using Tarnwel;
using static Tarnwel.Robot.Role;

namespace Game.Tests.Campaign;

/// <summary>The warlord and what his victories open.</summary>
static class Wars
{
    /// <summary>Gunners that the player keeps before an attack. The two sides of the base share them out.</summary>
    public const int GUNNERS = 10;

    /// <summary>Waits for the first warlord, who lands near the shuttle, and sends him against that side's cave.</summary>
    public static void BringTheFirstCaveDown(Pilot pilot)
    {
        pilot.Until(() => Warlord.All.Count == 1, 60);
        BringACaveDown(pilot, Warlord.All[0].Side);
    }

    /// <summary>
    /// Gunners stand behind a wall, the warlord in front of it. A fee sends him with some of them against his side's cave. It is
    /// paid again until the cave falls.
    /// </summary>
    public static void BringACaveDown(Pilot pilot, int side)
    {
        // Seconds of daylight that an attack needs.
        const float ENOUGH_DAY = 60;
        var w = pilot.World;
        if (!w.FarthestBuiltWall(side).Lives())
        {
            pilot.Staff(Builder, 1);
            var wall = w.Walls.Where(wall => wall.Side == side && wall.CanAccept()).MinBy(wall => wall.Slot);
            pilot.Pay(wall, () => wall.Pending);
            pilot.Until(() => wall.Solid, 120);
        }
        Cave cave;
        do
        {
            pilot.Staff(Gunner, GUNNERS);
            pilot.Until(() => w.ToSunset > ENOUGH_DAY && Warlord.Of(side).Alive() is { } lord && lord.CanAccept(), 600);
            var lord = Warlord.Of(side);
            pilot.Pay(lord, () => !lord.CanAccept());
            cave = Assert.IsType<Cave>(lord.Target);
            pilot.Until(() => !cave.Alive || lord.SquadAlive() == 0, 400);
        }
        while (cave.Alive);
    }

    /// <summary>
    /// Drones build an outpost on the cave's place when a player comes by. A fee opens its portal: there he sinks into the
    /// ground, steers below it towards the base, and comes up again at the press of a key.
    /// </summary>
    public static void GoThroughThePortal(Pilot pilot)
    {
        // Pixels by which he must have come nearer to the base.
        const float WAY = 500;
        var post = Assert.Single(Outpost.All);
        pilot.WalkTo(post.X);
        pilot.Until(() => post.Built, 1000);
        pilot.Pay(post.Receiver, () => post.Now == Outpost.State.Waking);
        pilot.Until(() => post.Now == Outpost.State.Open, 10);
        pilot.WalkTo(post.X);
        pilot.Press(Key.Down);
        pilot.Until(() => OutpostTrip.Of(seat: 0)?.Doing == OutpostTrip.Step.Under, 10);
        pilot.Hold(Player.Towards(post.X, to: 0), 4);
        pilot.Press(Key.Up);
        pilot.Until(() => OutpostTrip.Of(seat: 0) == null, 30);
        Assert.True(Math.Abs(pilot.Hero.X) < Math.Abs(post.X) - WAY);
    }
}
