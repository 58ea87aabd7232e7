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
