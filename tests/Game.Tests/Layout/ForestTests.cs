using Tarnwel;

namespace Game.Tests.Layout;

public class ForestTests
{
    [Theory]
    [InlineData(7, 12, 7, 12)]
    [InlineData(12, 7, 7, 12)]   // The limits may be swapped.
    [InlineData(3, 4, 5, 5)]   // No forest has fewer.
    [InlineData(6.5f, 6.5f, 6, 6)]   // Halves are rounded to the even number.
    [InlineData(7.5f, 7.5f, 8, 8)]
    public void ASeedMakesARowOfTreesBetweenShrubs(float min, float max, int fewestTrees, int mostTrees)
    {
        const int FAR = 0, MIDDLE = 1, NEAR = 2;
        using var party = new Party("--seed=5");
        party.Frames(2);
        (GameConfig.I.worldMap.forestTreesMin, GameConfig.I.worldMap.forestTreesMax) = (min, max);
        var seen = new HashSet<int>();
        for (int seed = 1; seed <= 200; seed++)
        {
            var plan = Forest.Plan(seed);
            Assert.Equal(plan, Forest.Plan(seed));
            var near = plan.Where(piece => piece.Plane == NEAR).ToArray();
            int trees = near.Count(piece => piece.Sheet == "forest_tree");
            seen.Add(trees);
            Assert.True(near[0].Sheet == "forest_shrub" && near[^1].Sheet == "forest_shrub" && near.Length == trees + 2);
            // The forest's middle lies halfway between the shrubs.
            Assert.InRange(near[0].Anchor + near[^1].Anchor, -1, 1);
            // On the far plane, three pieces belong to each tree and two to each shrub; on the middle one, two and one or two.
            Assert.Equal(3 * trees + 2 * 2, plan.Count(piece => piece.Plane == FAR));
            Assert.All(plan, piece => Assert.Equal(MathF.Round(piece.Anchor), piece.Anchor));
            Assert.InRange(plan.Count(piece => piece.Plane == MIDDLE) - 2 * trees, 2, 4);
            Assert.All(near.Zip(near.Skip(1)), pair =>
                Assert.NotEqual((pair.First.Sheet, pair.First.Frame), (pair.Second.Sheet, pair.Second.Frame)));
        }
        Assert.Equal((fewestTrees, mostTrees), (seen.Min(), seen.Max()));
    }
}
