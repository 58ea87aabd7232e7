/*
 * Checks the backdrop's buildings at two levels. The planning tests ask BackdropBuilder for spires
 * and comb houses by seed, and test the lists of parts it returns by arithmetic alone, without a
 * Party. The others start a Party, because they need loaded pictures, a stage or a saved world.
 * Module links the levels, since it finds a part's size and frame count in the kit by its sheet's
 * name.
 */
using Tarnwel;

namespace Game.Tests.Layout;

public class BackdropTests
{
    const int SEEDS = 400;

    /// <summary>
    /// Sheets are named with "bk_" in front and the kit's modules without it, so the first three
    /// characters are cut off.
    /// </summary>
    static BackdropKitData.Module Module(string sheet) => BackdropBuilder.Mod(sheet["bk_".Length..]);

    /// <summary>One to four storeys stand below each ring and above the last, and none looks like the one below.</summary>
    [Fact]
    public void SpiresAreStackedOfStoreysAndRings()
    {
        for (int seed = 1; seed <= SEEDS; seed++)
        {
            var plan = BackdropBuilder.Spire(seed);
            // Planning a seed twice must give equal parts in equal order, or a house could not be
            // rebuilt from its seed.
            Assert.Equal(plan.Parts, BackdropBuilder.Spire(seed).Parts);
            // With five storeys, for example, the height is 92 + 240 + 144 + 200 = 676.
            var floors = plan.Parts.Where(part => part.Sheet.StartsWith("bk_spire_floor", StringComparison.Ordinal)).ToArray();
            // The foot, the storeys, four rings and the tip.
            Assert.Equal(92 + 48 * floors.Length + 4 * 36 + 200, plan.Height);
            Assert.All(floors.GroupBy(floor => floor.Sheet), level => Assert.InRange(level.Count(), 1, 4));
            // Each storey is paired with the next in the list. The same sheet may follow itself,
            // but only with another frame.
            Assert.All(floors.Zip(floors.Skip(1)), pair =>
                Assert.NotEqual((pair.First.Sheet, pair.First.Frame), (pair.Second.Sheet, pair.Second.Frame)));
            Assert.Equal([0, 1, 2, 3], plan.Parts.Where(part => part.Sheet == "bk_spire_ring").Select(part => part.Frame));
        }
    }

    [Fact]
    public void NothingInAHoneycombHouseHangsInTheAir()
    {
        for (int seed = 1; seed <= SEEDS; seed++)
        {
            var plan = BackdropBuilder.Comb(seed);
            Assert.Equal(plan.Parts, BackdropBuilder.Comb(seed).Parts);
            var body = plan.Parts.Where(part => part.Sheet.StartsWith("bk_comb_", StringComparison.Ordinal)).ToArray();
            // Parts at height 0 stand on the ground and need no support.
            foreach (var part in body.Where(part => part.Bottom > 0))
            {
                var (mod, name) = (Module(part.Sheet), part.Sheet);
                // A carrier's top must meet the part's bottom exactly, and the two must overlap
                // sideways. Touching edges don't count: a module from 0 to 40 doesn't carry one
                // that begins at 40.
                bool carried = body.Any(below => below.Bottom + Module(below.Sheet).H == part.Bottom &&
                    below.Left < part.Left + mod.W && below.Left + Module(below.Sheet).W > part.Left);
                Assert.True(carried, $"{name} of house {seed} hangs in the air at {part.Bottom}");
            }
            Assert.All(plan.Parts, part => Assert.InRange(part.Frame, 0, Module(part.Sheet).Frames - 1));

            // Storeys that one can look through begin above the base and two others.
            const int LOOK_THROUGH = 5, BASE = 96, STOREY = 36;
            // The limit is 96 + 2 * 36 = 168, and a storey that begins exactly there may be
            // see-through.
            Assert.DoesNotContain(body,
                part => part.Sheet.Contains("floor") && part.Frame == LOOK_THROUGH && part.Bottom < BASE + 2 * STOREY);
        }
    }

    [Fact]
    public void EveryModuleIsPaintedAtItsSize()
    {
        using var party = new Party("--seed=5");
        party.Frames(2);
        foreach (var (name, module) in BackdropKitData.All)
        {
            var frames = Tex.Maybe("bk_" + name);
            Assert.True(frames != null, name + " has no picture");
            var size = frames[0].Rect;
            // The name is on both sides only so that a failure tells which module it was.
            Assert.Equal((name, module.Frames, module.W, module.H), (name, frames.Length, (int)size.W, (int)size.H));
        }
        var rubble = Enumerable.Range(1, SEEDS).SelectMany(seed => Backdrop.Pile(BackdropBuilder.Comb(seed), seed));
        Assert.All(rubble, piece => Assert.NotNull(Tex.Maybe(piece.Sheet)));
    }

    /// <summary>
    /// "clear" tells whether rubble may lie on the ground around the house. Rubble makes the house's outline wider.
    /// </summary>
    [Theory]
    [InlineData(10.5f, -3, true)]
    [InlineData(11.5f, 9,  false)]
    public void AHouseStandsOnWholePixelsAndItsRubbleKeepsOffForbiddenGround(float x, int depth, bool clear)
    {
        using var party = new Party("--seed=5");
        party.Frames(2);
        var house = new SceneObject("house", party.World.Stage).Add<Backdrop>();
        house.Init("comb", x, seed: 7, depth, material: null, (_, _) => clear);
        var planned = Backdrop.Silhouette("comb", seed: 7);
        // A negative depth counts as 0, so -3 gives 0 while 9 stays 9.
        Assert.Equal((Maths.Round(x), Math.Max(0, depth)), (house.Object.Position.X, house.Depth));
        Assert.Equal(clear, house.Bulk.Width > planned.Width);
        // However far back it stands, a house keeps a fifth of its brightness.
        float brightest = house.Object.GetAll<SpriteRenderer>(inactiveToo: true).Max(r => r.Color.R);
        Assert.True(brightest >= 0.2f * GameConfig.I.light.backdropBright - 0.001f);
        // The save holds x as it was given, 10.5 for example, and not the rounded position.
        var saved = house.Capture();
        // Scale and plan: a saved house with other numbers would be planned again.
        Assert.Equal(("comb", x, 7, 16, 1), (saved.sheet, saved.x, saved.seed, saved.scale, saved.plan));
    }

    [Fact]
    public void AHouseKeepsItsRubbleAtALoadWhateverHasFallenInFrontOfIt()
    {
        string file = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        int[] before;
        // The first party must be disposed of before the second starts from its file, hence the
        // block.
        using (var party = new Party("--seed=5", file))
        {
            before = Pictures(party.World);
            foreach (var house in party.World.Backdrops) party.World.PlaceSatellite(house.X + house.Right);
            Assert.True(party.World.WriteSave());
        }
        using var again = new Party(file);
        Assert.Equal(before, Pictures(again.World));

        // One count for each house, in order, so a missing house fails the comparison as well as
        // missing rubble.
        static int[] Pictures(World world) => [.. world.Backdrops.Select(house => house.Object.GetAll<SpriteRenderer>().Length)];
    }
}
