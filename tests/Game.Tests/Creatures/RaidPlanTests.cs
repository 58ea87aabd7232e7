/*
 * Checks how a night's raid is drawn from a seed, when red nights fall, and when each creature
 * sets out. Open or Reopen begins a night, Plan draws its exits, and Schedule turns their Base
 * times into the times At, counted from dusk. The same seed must give the same night each time,
 * because a loaded party draws it anew.
 */
using Tarnwel;

namespace Game.Tests.Creatures;

public class RaidPlanTests
{
    /// <summary>
    /// The results are pinned as plain numbers: another formula in Mix would give saved parties
    /// other nights.
    /// </summary>
    [Theory]
    [InlineData(1,     1, 88192194)]
    [InlineData(12345, 7, 1085218028)]
    [InlineData(99999, 1, -1794100388)]
    public void SeedsMixAsInOlderSaves(int seed, int n, int mixed) => Assert.Equal(mixed, RaidPlan.Mix(seed, n));

    [Fact]
    public void ANightIsTheSameWheneverItIsDrawn()
    {
        using var party = new Party("--seed=5");
        for (int sol = 1; sol < 25; sol++)
        {
            var night = RaidPlan.Plan(RaidPlan.Open(777, sol, lastBlood: 0));
            Assert.Equal(Told(night), Told(RaidPlan.Plan(RaidPlan.Open(777, sol, lastBlood: 0))));
            // Reopen takes the seed already mixed with the sol, and is told whether the night is
            // red instead of working it out from the last red one.
            Assert.Equal(Told(night), Told(RaidPlan.Plan(RaidPlan.Reopen(RaidPlan.Mix(777, sol), sol, night.Blood))));
            // None is left to be drawn.
            Assert.Equal((night.Total, 0, night.Total), (night.Exits.Count, night.Left, night.Born));
            // Sides take turns by Order: with FirstSide 1, orders 0, 1, 2 go to 1, −1, 1.
            Assert.All(night.Exits, exit => Assert.Equal(exit.Order % 2 == 0 ? night.FirstSide : -night.FirstSide, exit.Side));
            Assert.All(night.Exits, exit => Assert.True(exit.Breed.FromSol <= sol && exit.Breed.Here));
            Assert.True(night.Exits.Count(exit => exit.Breed.Name == "Горилла") <= 2);
        }
    }

    /// <summary>
    /// Puts a night into text so that two separately drawn ones compare by content. A part that a
    /// creature lacks leaves a gap.
    /// </summary>
    static string Told(RaidPlan.Night n) => $"{n.Blood} {n.CrowdAt} " + string.Join('|', n.Exits.Select(exit =>
        $"{exit.Breed.Name} {exit.Body?.Sheet} {exit.Chassis?.Sheet} {exit.Gear?.Key} {exit.Side} {exit.Spread} {exit.At}"));

    [Fact]
    public void RedNightsKeepTheirDistance()
    {
        using var party = new Party("--seed=5");
        var world = GameConfig.I.world;
        // The first comes between the fifth and the ninth night, each later one after four to eight ordinary nights.
        (world.bloodDays, world.bloodFrom, world.bloodRest) = (9, 5, 4);
        for (int seed = 1; seed < 60; seed++)
        {
            // If the first falls on sol 7, the second must fall on 12 to 16.
            int first = NextRed(seed, 0), second = NextRed(seed, first);
            Assert.InRange(first, 5, 9);
            Assert.InRange(second - first, 5, 9);
        }
        world.bloodDays = 0;
        Assert.DoesNotContain(Enumerable.Range(0, 99), sol => RaidPlan.Foretell(3, sol, lastBlood: 0));
    }

    /// <param name="last">Sol of the last red night; 0 for none yet.</param>
    static int NextRed(int seed, int last) => Enumerable.Range(last + 1, 40).Single(sol => RaidPlan.Foretell(seed, sol, last));

    [Fact]
    public void AFarSideLeavesBeforeDusk()
    {
        using var party = new Party("--seed=5");
        var night = RaidPlan.Plan(RaidPlan.Open(seed: 31, sol: 12, lastBlood: 0));
        // Seconds count from dusk. A side with a lead of −1 waits for it.
        var plain = RaidPlan.Schedule(night, leadLeft: -1, leadRight: -1, dayLength: 300).Select(exit => exit.At).ToArray();
        Assert.Equal(night.Exits.Select(exit => exit.Base), plain);

        var led = RaidPlan.Schedule(night, leadLeft: 60, leadRight: -1, dayLength: 300);
        var left = led.Where(exit => exit.Side < 0).ToArray();
        Assert.Equal(-60, left[0].At, 0.001f);
        // The whole side moves together and keeps its gaps: bases of 3 and 10 would become −60 and
        // −53.
        Assert.Equal(left[^1].Base - left[0].Base, left[^1].At - left[0].At, 0.001f);
        Assert.All(led.Where(exit => exit.Side > 0), exit => Assert.Equal(exit.Base, exit.At));
        Assert.Equal(led.OrderBy(exit => exit.At), led);
    }
}
