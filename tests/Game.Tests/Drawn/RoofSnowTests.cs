using Tarnwel;

namespace Game.Tests.Drawn;

public class RoofSnowTests
{
    /// <summary>Plates of the ruin lie all over the front until repairmen have taken them away.</summary>
    [Fact]
    public void WhileABuildingIsMendedSnowLiesOnItsRoofsAndNotOnThePlatesOfItsFront()
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--biome=winter"]);
        float ruined = Snow(ruin: 1), half = Snow(ruin: 0.6f);
        Assert.InRange(half, 0.7f * ruined, 1.15f * ruined);

        // Pixels that change when the roofs' snow is taken away. What also differs between two equal pictures doesn't count.
        float Snow(float ruin)
        {
            window.World.Decays.Find(decay => decay.Building is Hq).Restore(ruin);
            Photo twin = window.Take(), with = window.Take();
            var changes = with.Changes(window.Take(() => Shaders.Values.Set("_SnowCap", 0f)), twin);
            return changes.WhiteNear(new(with.Width / 2, with.Height / 2), reach: with.Width);
        }
    }

    /// <summary>Hills, trees and ruins above the ground, and the white crust of the ground itself.</summary>
    [Fact]
    public void AThawTakesThePaintedSnowFromTheLandAsFarAsItHasCome()
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--biome=winter", "--at=1300"]);
        window.World.SkyClock(0.5f);
        window.Party.Seconds(1);
        float eye = Camera.Main.Object.Position.X;
        Photo twin = Thawed(-1), snowy = Thawed(-1), half = snowy.Changes(Thawed(eye), twin),
            all = snowy.Changes(Thawed(World.THAW_EVERYWHERE), twin);
        Vector2 crust = OnScreen(eye - 160, -6), hills = OnScreen(eye - 160, 30);
        Assert.InRange(half.WhiteNear(crust, reach: 10), 300, 441);
        Assert.InRange(half.WhiteNear(hills with { X = snowy.Width * 0.75f }, reach: snowy.Width / 8), 0, 100);
        Assert.True(all.WhiteNear(new(snowy.Width / 2, hills.Y), reach: snowy.Width / 2) > 60000);

        static Vector2 OnScreen(float x, float y)
        {
            var at = Camera.Main.ToScreen(new(x, y));
            return new(at.X, at.Y);
        }

        // The land alone, as a thaw from x = 0 leaves it that has come so many pixels.
        Photo Thawed(float front) => window.Take(() =>
        {
            foreach (string name in new[] { "_SnowCap", "_ThawFrom", "_ThawEdge" }) Shaders.Values.Set(name, 0f);
            Shaders.Values.Set("_ThawFront", front);
        });
    }

    [Fact]
    public void TheFactorysRoofKeepsItsSnowWhileARobotIsOrdered()
    {
        // The middle of the roof, in pixels above the ground.
        const float ROOF = 125;
        using var window = new WindowParty(["--seed=5", "--peace", "--biome=winter"]);
        var w = window.World;
        window.Party.Seconds(2);
        w.Shop.Open(seat: 0);
        window.Party.Seconds(2);
        Photo twin = window.Take(), with = window.Take();
        var changes = with.Changes(window.Take(() => Shaders.Values.Set("_SnowCap", 0f)), twin);
        var (roof, side) = (Camera.Main.ToScreen(new(w.Factory.X, ROOF)), Camera.Main.ToScreen(new(w.Factory.X + 50, ROOF)));
        Assert.InRange(changes.WhiteNear(new(roof.X, roof.Y), reach: side.X - roof.X), 500, 5000);
    }
}
