using Tarnwel;
using static Tarnwel.Robot.Role;

namespace Game.Tests.Campaign;

/// <summary>The warlord and what his victories open.</summary>
static class Wars
{
    /// <summary>Enough for both sides of the base.</summary>
    const int GUNNERS = 8;

    /// <summary>He has come down after the pod; gunners and a fee send him against the cave of his side.</summary>
    public static void BringACaveDown(Pilot pilot)
    {
        var w = pilot.World;
        pilot.Until(() => Warlord.All.Count == 1, 60);
        var lord = Warlord.All[0];
        var wall = w.PenWalls[lord.Side < 0 ? 0 : 1];
        if (wall.Level == 0) pilot.Pay(wall, () => wall.Pending);
        pilot.Staff(Gunner, GUNNERS);
        pilot.Mark("gunners");
        pilot.Until(lord.CanAccept, 600);
        pilot.Pay(lord, () => !lord.CanAccept());
        var cave = Assert.IsType<Cave>(lord.Target);
        pilot.Until(() => !cave.Alive, 400);
    }

    /// <summary>Drones build on the cave's place when a player comes by; a fee opens the portal, and he goes through.</summary>
    public static void GoThroughThePortal(Pilot pilot)
    {
        var post = Assert.Single(Outpost.All);
        pilot.WalkTo(post.X);
        pilot.Until(() => post.Built, 1000);
        pilot.Pay(post.Receiver, () => post.Now == Outpost.State.Waking);
        pilot.Until(() => post.Now == Outpost.State.Open, 10);
        pilot.WalkTo(post.X);
        pilot.Press(Key.Down);
        Assert.NotNull(OutpostTrip.Of(0));
        var home = Player.Towards(post.X, 0);
        pilot.Until(() => OutpostTrip.Of(0)?.Doing == OutpostTrip.Step.Under, 10);
        pilot.Hold(home, 4);
        pilot.Press(Key.Up);
        pilot.Until(() => OutpostTrip.Of(0) == null, 30);
        Assert.True(Math.Abs(pilot.Hero.X) < Math.Abs(post.X) - 500);
    }
}
