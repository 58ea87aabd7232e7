/*
 * Builds a real party for each test and checks two debugging views of its world: the layout map
 * with its turret ghosts, and the jump to a phase of the day. The map test needs a world whose
 * planner has skipped at least one wall, so a helper tries seeds until it finds one. The skipped
 * walls are kept in static lists on World, which describe the world built last.
 */
using Tarnwel;

namespace Game.Tests.Layout;

public class LayoutViewTests
{
    [Fact]
    public void TheMapShowsItsThingsAndWhereTurretsCouldStand()
    {
        using var party = WithASkippedWall();
        var world = party.World;
        var icons = world.LayoutIcons();
        // Three caves on each side.
        Assert.Equal(6, icons.Count(icon => icon.key == "cave"));
        Assert.Contains((World.TitanShaftX, "shaft"), icons);

        world.ShowTurretGhosts(true);
        // A skipped wall is shown with the turret that it would have had, both under a cross.
        int stops = world.TurretStops().Count, skipped = World.skippedLeft.Count + World.skippedRight.Count;
        // Each stop without a turret gets one ghost, and each skipped wall adds one more. With 10
        // stops, 4 turrets and 1 skipped wall that makes 7.
        Assert.Equal(stops - world.Turrets.Count + skipped, Ghosts("TurretGhost"));
        Assert.Equal(skipped, Ghosts("SkippedCross"));
        world.ReleaseLayoutCamera();
        party.Frames();
        Assert.Equal(0, Ghosts("TurretGhost"));

        int Ghosts(string name) => world.Stage.Children.ToArray().Count(child => child.Name == name);
    }

    static Party WithASkippedWall()
    {
        // With no skipped wall the count of crosses would be 0 on both sides and prove nothing,
        // hence the search and the exception at its end. Parties that don't fit are disposed of
        // before the next is built; the caller owns the one returned.
        for (int seed = 1; seed <= 20; seed++)
        {
            var party = new Party($"--seed={seed}", "--biome=desert", "--caves=3");
            if (World.skippedLeft.Count + World.skippedRight.Count > 0) return party;
            party.Dispose();
        }
        throw new InvalidOperationException("No map skips a wall.");
    }

    [Theory]
    [InlineData(0, false, 0.18f)]   // morning
    [InlineData(2, false, 0.922f)]  // dusk
    [InlineData(3, true,  0.5f)]    // night
    public void APhaseOfTheDayIsShownAtOnce(int phase, bool night, float share)
    {
        using var party = new Party("--seed=5");
        var world = party.World;
        world.ShowDayPhase(phase);
        Assert.Equal(night, world.IsNight);
        // The time is compared as a share of its own half of the cycle, so 0.5 at night means half
        // of NightLength.
        Assert.Equal(share, world.CycleT / (night ? World.NightLength : World.DayLength), 5);
        // Daylight must already equal its target, with no frame run in between to let it fade
        // there.
        Assert.Equal(world.DaylightTarget(), world.Daylight);
    }
}
