using Tarnwel;

namespace Game.Tests.Layout;

/// <summary>The grass around the tree. BenchFill grows it to its full width at once.</summary>
public class MeadowTests
{
    /// <summary>Draws the decor in a view from x − half to x + half, and returns the meadow's sheets that it shows.</summary>
    static List<string> Shown(World w, float x, float half = 20)
    {
        DrawDecor(w, x, half);
        return [.. w.BiomeRoot.Find("decor").Children
            .Where(o => o.Active && Math.Abs(o.Position.X - x) <= half)
            .Select(o => o.Get<SpriteRenderer>()?.Sprite.Texture.Name ?? "")
            .Where(sheet => sheet.StartsWith("decor_lawn_", StringComparison.Ordinal))];
    }

    /// <summary>Draws the ground's decor for the view of a single player.</summary>
    static void DrawDecor(World w, float x, float half) => w.decor.Draw(x, half, camX2: float.NaN, halfW2: 0, more: null);

    /// <summary>Holds a creature in one place until the grass there has caught fire.</summary>
    internal static void Tread(Party party, float x)
    {
        var w = party.World;
        var beast = w.Hatch(AlienParts.Gorilla.Make(), side: 1);
        party.Until(() =>
        {
            beast.X = x;
            return w.Meadow.ScarAt(x).On;
        }, 5);
        beast.Object.Discard();
    }

    [Fact]
    public void ItSpreadsWithTheTreeAndWithOxygenAndKeepsOutOfHoles()
    {
        using var party = new Party("--seed=5", "--dome=1", "--peace");
        party.Frames(2);
        var (w, tree) = (party.World, party.World.Tree.X);
        Assert.Empty(Shown(w, tree + 150));

        GameConfig.I.tree.lawnPerSol *= 20;
        party.Seconds(3);
        Assert.Equal(GameConfig.I.tree.lawnHalf * (w.Tree.Level + 1) / Meadow.TREE_LEVELS, w.Meadow.Width);
        Assert.NotEmpty(Shown(w, tree, 100));
        Assert.Empty(Shown(w, tree + 700));

        w.OxygenFreed = true;
        party.Until(() => w.Meadow.At(tree + 700) == 1, 20);
        Assert.NotEmpty(Shown(w, tree + 700));
        // The ends of a hole may come in any order.
        var hole = Meadow.Hole(tree + 730, tree + 670);
        Assert.Empty(Shown(w, tree + 700));
        Meadow.Unhole(hole);
        Assert.NotEmpty(Shown(w, tree + 700));
        party.Seconds(20);
        Assert.Empty(Shown(w, w.LawnStop(side: 1) + 30));
    }

    /// <summary>The tree stands nearer to one front cave, so a full-grown meadow is wider than the ground on that side.</summary>
    [Fact]
    public void BehindAFallenCaveItSpreadsStepByStep()
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(2);
        var w = party.World;
        Assert.True(w.Meadow.BenchFill(w));
        int side = Maths.Side(w.Tree.X);
        float stop = w.LawnStop(side);
        var cave = w.Caves.Find(cave => cave.X == stop);
        party.Frames();
        int before = Shown(w, stop - 300 * side, 100).Count;
        cave.Damage(Cave.MaxHp, -side, who: null);
        party.Until(() => w.LawnStop(side) != stop, 20);
        party.Frames(2);
        Assert.InRange(Shown(w, stop - 300 * side, 100).Count, before - 2, before + 2);
        Assert.Empty(Shown(w, stop + 300 * side, 100));

        GameConfig.I.tree.lawnPerSol *= 50;
        party.Until(() => w.Meadow.Capture().scarX.Length == 0, 60);
        Assert.NotEmpty(Shown(w, stop + 300 * side, 100));
    }

    [Fact]
    public void ACreatureBurnsItAndItGrowsAgain()
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(2);
        var w = party.World;
        Assert.True(w.Meadow.BenchFill(w));
        float x = w.Tree.X + 300;
        var whole = Shown(w, x);
        Tread(party, x);

        party.Seconds(0.5f);
        DrawDecor(w, x, half: 20);
        Assert.Contains(w.BiomeRoot.Find("decor").Find("lawn_fire").Children, flame => flame.Active);
        foreach (string phase in new[] { "_sick", "_wither", "_dry" })
            party.Until(() => Shown(w, x).Exists(sheet => sheet.EndsWith(phase, StringComparison.Ordinal)), 3);
        party.Until(() => w.Meadow.ScarAt(x).Age > Meadow.Dead + 1, 10);
        Assert.All(Shown(w, x, 4), sheet => Assert.Contains("ash", sheet, StringComparison.Ordinal));

        GameConfig.I.tree.lawnPerSol *= 20;
        GameConfig.I.tree.lawnSproutTime = 0.5f;
        party.Until(() => w.Meadow.Capture().scarX.Length == 0, 30);
        Assert.Equal(whole, Shown(w, x));
    }

    /// <summary>A creature burns only what it finds: nothing on bare ground, and few plants where grass is coming back.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.5f)]
    public void NoGrassStandsUpUnderACreature(float grown)
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(2);
        var w = party.World;
        Assert.True(w.Meadow.BenchFill(w));
        float x = w.Tree.X + 300;
        Tread(party, x);
        party.Until(() => w.Meadow.ScarAt(x) is var scar && scar.Age > Meadow.Dead + 1 && scar.Grown >= grown, 200);
        // No more grass comes up, and what has come up rises to its full height.
        GameConfig.I.tree.lawnPerSol = 0;
        party.Seconds(30);
        int before = Plants();
        Assert.Equal(grown > 0, before > 0);

        var beast = w.Hatch(AlienParts.Gorilla.Make(), side: 1);
        for (int frame = 0; frame < 20; frame++)
        {
            beast.X = x;
            party.Frames();
            Assert.InRange(Plants(), 0, before);
        }

        // What burns is drawn in two parts, so only whole plants and the feet of burning ones count.
        int Plants() => Shown(w, x, 12).Count(sheet =>
            !sheet.Contains("ash", StringComparison.Ordinal) && !sheet.EndsWith("_sick", StringComparison.Ordinal));
    }

    /// <summary>A few creatures give off more flames and smoke than are ever shown at once.</summary>
    [Fact]
    public void GrassBurnsWithFlamesInTheViewsOfBothPlayers()
    {
        const int CREATURES = 3;
        const float APART = 3000, HALF = 320;
        using var party = new Party("--seed=5", "--peace");
        party.Frames(2);
        var w = party.World;
        Assert.True(w.Meadow.BenchFill(w));
        float x = w.Tree.X - 200;
        var beasts = Enumerable.Range(0, 2 * CREATURES).Select(_ => w.Hatch(AlienParts.Gorilla.Make(), side: 1)).ToList();
        for (int frame = 0; frame < 80; frame++)
        {
            for (int i = 0; i < beasts.Count; i++)
                beasts[i].X = x + i / CREATURES * APART + i % CREATURES * 120 + 150 - 0.7f * frame;
            party.Frames();
            w.decor.Draw(x, HALF, x + APART, HALF, more: null);
        }
        var fire = w.BiomeRoot.Find("decor").Find("lawn_fire").Children.Where(part => part.Active).ToList();
        Assert.InRange(fire.Count(part => part.Position.X > x + HALF), 0.25 * fire.Count, 0.75 * fire.Count);
    }

    /// <summary>While the garden stand is open, the world's deposits and wrecks still lie at their places, but hidden.</summary>
    [Fact]
    public void ItsTestStandHasNoBaldPatchesUnderThingsThatAreHidden()
    {
        using var party = new Party("--seed=5", "--polygon=огород");
        party.Seconds(1);
        var w = party.World;
        var hidden = Scenes.All<Rock>(inactiveToo: true).MinBy(rock => Math.Abs(rock.X));
        Assert.Equal((true, false), (w.GardenOpen, hidden.Object.ActiveInTree));
        w.Garden.Meadow.StandSet(Meadow.StandFull);
        Assert.Contains(Shown(w, hidden.X, 10), sheet => sheet.StartsWith("decor_lawn_base", StringComparison.Ordinal));
    }

    [Fact]
    public void ScarsOfADamagedRecordSurviveBeforeAndAfterTheFirstFrame()
    {
        using var party = new Party("--seed=5", "--meadow");
        party.Frames(2);
        var meadow = party.World.Meadow;
        // A scar is kept as the middle of its four pixels of ground. The third has no age, so it is dropped.
        float a = MathF.Floor(party.World.Tree.X / 4) * 4 + 102, b = a + 100, c = b + 100;
        meadow.Restore(new() { width = 600, scarX = [a, b, c], scarAge = [3, 40], scarAlive = [1, 0.5f], scarGrow = [-1] });
        Assert.Equal([3, 40], meadow.Capture().scarAge.Select(age => MathF.Round(age)));
        party.Frames();
        Assert.Equal([a, b], meadow.Capture().scarX);
        Assert.Equal((true, 0.5f, false), (meadow.ScarAt(a).On, meadow.ScarAt(b).Alive, meadow.ScarAt(c).On));
    }

    [Fact]
    public void ItsFramesMakeNoGarbage()
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(2);
        var w = party.World;
        w.Meadow.BenchFill(w);
        party.Frames(2);
        DrawDecor(w, 0, 320);
        long before = GC.GetAllocatedBytesForCurrentThread();
        w.Meadow.Tick(w, 0.02f);
        DrawDecor(w, 0, 320);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
