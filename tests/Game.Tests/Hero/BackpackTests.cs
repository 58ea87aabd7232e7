using Tarnwel;

namespace Game.Tests.Hero;

/// <summary>The hero's backpack, and loose ones that a test makes in his world.</summary>
public sealed class BackpackTests : IDisposable
{
    readonly Drive drive = new();
    public void Dispose() => drive.Dispose();

    /// <summary>A settled heap holds at most this many times what can be stacked.</summary>
    const float HEAP = 1.15f;

    Protagonist Hero => drive.Hero;

    Backpack Make() => new(drive.Party.World.Object, PackShape.Tests[2], sortOrder: 0, seed: 1);

    static void Run(Backpack pack, float seconds, Action each = null)
    {
        for (int i = 0; i < (int)MathF.Round(seconds * 60); i++)
        {
            each?.Invoke();
            pack.Tick(1 / 60f);
        }
    }

    /// <summary>A backpack follows what the hero has, grain by grain, and never holds him back from spending.</summary>
    [Theory]
    [InlineData(5,    0)]
    [InlineData(0,    4.5f)]
    [InlineData(2.3f, 7.9f)]
    [InlineData(7.9f, 2.3f)]
    public void ItHoldsWhatTheHeroHas(float before, float after)
    {
        foreach (float energy in (float[])[before, after])
        {
            Hero.Energy = energy;
            drive.For(3);
            Assert.Equal(energy, Hero.pack.Energy, 0.01f);
            Assert.Equal(energy, Hero.Energy, 0.01f);
        }
    }

    public static TheoryData<int> Shapes => [.. Enumerable.Range(0, PackShape.Tests.Length)];

    /// <summary>Beamed in while the hero stands still, so that no step shakes the grains down.</summary>
    [Theory]
    [MemberData(nameof(Shapes))]
    public void ItIsNotFullBeforeItHoldsWhatItCan(int shape)
    {
        for (int seed = 1; seed <= 4; seed++)
        {
            var pack = new Backpack(drive.Party.World.Object, PackShape.Tests[shape], sortOrder: 0, seed);
            Run(pack, 90, () => pack.Pour(pack.Full ? 0 : 0.1f));
            Assert.True(pack.Full);
            Assert.InRange(pack.Count, pack.Capacity - 1, pack.Capacity * HEAP);
            pack.Destroy();
        }
    }

    /// <summary>A heap that was beamed in lies loosely, and what comes on top of it comes at once.</summary>
    [Theory]
    [MemberData(nameof(Shapes))]
    public void ARewardThatItCanHoldIsNotSpilled(int shape)
    {
        Hero.TakePackAs(PackShape.Tests[shape]);
        float holds = Hero.pack.Capacity;
        Hero.Energy = 0;
        drive.For(8, each: () => Hero.Energy = Math.Min(Hero.Energy + 0.1f, holds / 2));
        Hero.Energy = holds;
        drive.For(12);
        Assert.Equal(holds, Hero.Energy);
        Hero.Energy += 5;
        drive.For(12);
        Assert.InRange(Hero.Energy, holds, holds * HEAP);
    }

    /// <summary>Satellites and cocoons invite whoever can take energy. His steps stir the grains, but make no room here.</summary>
    [Fact]
    public void AFullOneTakesNothingWhileItsOwnerWalksEither()
    {
        Hero.TakePackAs(PackShape.Tests[^1]);
        Hero.Energy = Hero.pack.Capacity;
        drive.Until(() => Hero.TankFull);
        drive.For(1.5f, axis: 1, each: () => Assert.False(Hero.CanTakeEnergy && !Hero.pack.Room));
        Hero.Energy -= 3;
        drive.For(2);
        Assert.True(Hero.CanTakeEnergy);
    }

    [Fact]
    public void AHiddenPackKeepsItsPlaceOnTheSaddle()
    {
        drive.For(0.1f);
        Hero.HidePack = true;
        Hero.pack.Transform.LocalPosition = new(500, 500);
        Hero.X += 300;
        drive.For(0.1f);
        Assert.False(Hero.pack.Transform.Active);
        Assert.InRange(Hero.PackCenter.X - Hero.X, -40, 40);
    }

    [Fact]
    public void GramsComeBitByBitAndGoBitByBit()
    {
        // A grain drops in once a whole gram has been poured. Nothing more is taken until it has left the throat.
        var pack = Make();
        Assert.Equal(0.9f, pack.Pour(0.3f) + pack.Pour(0.3f) + pack.Pour(0.3f), 0.0001f);
        Assert.Equal(0, pack.Count);
        Assert.Equal(0.1f, pack.Pour(0.2f), 0.0001f);
        Assert.Equal((1, 0), (pack.Count, pack.Pour(1)));
        Run(pack, 1);
        pack.Stock(3);
        Assert.Equal(0.5f, pack.Pour(0.5f));
        Assert.Equal(1.6f, pack.Spend(1.6f), 0.0001f);
        Assert.Equal((3, 2.9f), (pack.Count, MathF.Round(pack.Energy, 3)));
        Assert.Equal(2.9f, pack.Spend(9), 0.0001f);
        Assert.Equal((0, 0), (pack.Count, pack.Energy));
        pack.Destroy();
    }

    [Fact]
    public void AHitKnocksOutWholeGrainsFromTheTop()
    {
        var pack = Make();
        pack.Settle(10.5f);
        Assert.Equal(10.5f, pack.Energy);
        float top = pack.Sim.Grains.Max(g => g.P.Y);
        // Each gram that is begun costs a whole grain.
        var at = pack.Burst(grams: 1.2f);
        Assert.Equal(top, pack.CavityPoint(at - pack.Corner).Y, 0.001f);
        Assert.Equal(8, pack.Count);
        pack.Clear();
        pack.Burst(grams: 1);
        Assert.Equal(0, pack.Energy);
        pack.Destroy();
    }

    /// <summary>The cover is closed until the backpack is used, and closes again after a while.</summary>
    [Fact]
    public void TheCoverOpensForUse()
    {
        var pack = Make();
        Run(pack, 0.1f);
        Assert.True(pack.Covered);
        Run(pack, 0.4f, pack.Peek);
        Assert.False(pack.Covered);
        Run(pack, GameConfig.I.pack.closeAfter - 0.1f);
        Assert.False(pack.Covered);
        Run(pack, 0.2f);
        Assert.True(pack.Covered);

        // Shut keeps it closed, whatever else would open it.
        (pack.Shut, pack.AlwaysOpen) = (true, true);
        Run(pack, 1, () => pack.Burst(grams: 0));
        Assert.True(pack.Covered);
        pack.Destroy();
    }

    /// <summary>
    /// Grains stay behind when the carrier starts, whichever way it faces (their speed is mirrored with the backpack). A step of
    /// more than 48 pixels in a frame means that it was put elsewhere, which doesn't throw them.
    /// </summary>
    [Theory]
    [InlineData(1,  2,  true)]
    [InlineData(-1, 2,  true)]
    [InlineData(1,  47, true)]
    [InlineData(1,  50, false)]
    public void GrainsFeelTheCarrier(int face, float step, bool felt)
    {
        var pack = Make();
        pack.Settle(4);
        Run(pack, 2);
        pack.Carry(1 / 60f, default, face);
        pack.Carry(1 / 60f, new(step, 0), face);
        Assert.Equal(felt ? -face : 0, Math.Sign(pack.Sim.Grains[0].V.X));
        pack.Destroy();
    }

    /// <summary>Planks lie beside each other, and one that is being handed out isn't counted, nor handed out twice.</summary>
    [Fact]
    public void PlanksLieAmongTheGrains()
    {
        const int PLANK = MemoryPlank.PLANK_KIND;
        var pack = Make();
        pack.Settle(8);
        Assert.True(pack.AddPart(PLANK) && pack.AddPart(PLANK));
        Run(pack, 3);
        var (a, b) = (pack.Sim.Parts[0], pack.Sim.Parts[1]);
        Assert.True(Math.Abs(a.P.X - b.P.X) > 2 * a.Half.X - 0.5f || Math.Abs(a.P.Y - b.P.Y) > 2 * a.Half.Y - 0.5f);
        Assert.Equal(8, pack.Energy);

        var given = pack.TakePartGrain(PLANK);
        Assert.Equal(1, pack.PartCount(PLANK));
        Assert.NotSame(given, pack.TakePartGrain(PLANK));
        Assert.False(pack.RemovePart(PLANK));
        pack.DropPartGrain(given);
        Assert.Single(pack.Sim.Parts);
        pack.Destroy();
    }

    /// <summary>The old backpack falls off and melts; all that was in it is in the new one.</summary>
    [Fact]
    public void ANewOneTakesItsPlace()
    {
        Hero.Energy = 7.5f;
        Hero.GivePlanks(1);
        drive.For(1);
        var old = Hero.pack;
        Hero.TakePackShown(PackShape.Upgrade(Hero.PackShape));
        var shed = Scenes.All<PackShed>().Single();
        drive.For(1.5f);
        Assert.Equal(("Горб 1", 1, false), (Hero.PackShape.Title, Hero.PackPlanks, old.Transform.Lives()));
        Assert.Equal(7.5f, Hero.pack.Energy, 0.01f);
        Assert.True(Hero.PackShown);
        Assert.InRange(shed.Object.Position.Y, Hero.Pos.Y - 10, Hero.Pos.Y + 2);
        drive.For(4);
        Assert.False(shed.Lives());
    }

    /// <summary>
    /// The grain is seen where it lies, lit from its upper left, whichever way the backpack looks and grains are drawn.
    /// </summary>
    [Theory]
    [InlineData(Backpack.GRID,   1)]
    [InlineData(Backpack.GRID,   -1)]
    [InlineData(Backpack.SMOOTH, 1)]
    [InlineData(Backpack.SMOOTH, -1)]
    public void APictureShowsTheGrains(int mode, int face)
    {
        const int SCALE = 4;
        GameConfig.I.pack.grains = mode;
        var pack = Make();
        pack.AlwaysOpen = true;
        pack.Ride(pack.Transform.Parent, default, face, lift: 0);
        pack.Settle(1);
        Run(pack, 2);
        var img = pack.Snapshot(back: new(0, 0, 0), SCALE);
        var g = pack.Sim.Grains[0];
        var middle = mode == Backpack.GRID ? new Vector2(g.DrawX + 1, g.DrawY + 1) : g.P;

        Color32 At(float x, float y)
        {
            var p = pack.CanvasPoint(middle + new Vector2(x, y)) * SCALE;
            return img[(int)p.X + (int)p.Y * pack.CanvasSize.W * SCALE];
        }

        // The grain is blue, its upper left is lit, its lower right in shadow, and above it there is nothing.
        Assert.All(img, c => Assert.Equal(255, c.A));
        Assert.True(At(0.4f, 0.4f).B > 200 && At(-0.4f, -0.4f).B > 200);
        Assert.True(At(-0.4f, 0.4f).R > 120 && At(0.4f, -0.4f).R < 60);
        Assert.True(At(-0.5f, 4).B < 120);
        pack.Destroy();
    }

    /// <summary>Nothing is left of a destroyed backpack in the scene, nor of its copies elsewhere.</summary>
    [Fact]
    public void ADestroyedOneTakesItsCopiesAlong()
    {
        var elsewhere = new SceneObject("glass");
        var pack = Make();
        pack.Settle(5);
        pack.Tick(1 / 60f);
        var lens = pack.Lens(elsewhere, scale: 4, lensOrder: 100, withCover: true);
        pack.Tick(1 / 60f);
        Assert.Equal(5, lens.GetAll<SpriteRenderer>().Count(r => r.Enabled && r.Object.Name == "grain"));
        pack.Destroy();
        drive.Party.Frames();
        Assert.Equal((0, false), (elsewhere.Children.Count, pack.Transform.Lives()));
    }
}
