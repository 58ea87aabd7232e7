using Tarnwel;

namespace Game.Tests.Hero;

/// <summary>The hero stands in front of a store of energy and holds the beam's button. He moves one gram per second.</summary>
public sealed class EnergyBeamTests : IDisposable
{
    /// <summary>
    /// A thing that takes energy up to its size, and gives what it has. It is a mast because beams look for one in the masts' list.
    /// </summary>
    sealed class Store : HeroWreckMast
    {
        /// <summary>Grams in it, and grams that it can hold.</summary>
        public float Has, Size;
        public bool Gives;

        /// <summary>Pixels by which snow carries it.</summary>
        public float Lift;
        protected override float SnowLift => Lift;

        public override bool HasAntenna() => true;
        public override float AntennaLen() => 20;
        protected override void OnFrame() { }
        public override bool CanAccept() => Has < Size;
        public override float Charge(float amount) => Grams.Pour(ref Has, Size, amount);
        public override bool CanSupply() => Gives && Has > 0;

        public override float Drain(float amount)
        {
            float given = Grams.Portion(Has, Math.Min(Has, amount));
            Grams.Spend(ref Has, given);
            return given;
        }
    }

    readonly Drive drive = new();

    public void Dispose() => drive.Dispose();

    Protagonist Hero => drive.Hero;

    /// <summary>Adds a store "away" pixels to the right of the hero.</summary>
    Store Put(float away, float has, float size, bool gives = false)
    {
        var store = new SceneObject("store", drive.Party.World.Object).Add<Store>();
        (store.X, store.Has, store.Size, store.Gives) = (Hero.X + away, has, size, gives);
        HeroWreckMast.All.Add(store);
        drive.For(0.1f);
        return store;
    }

    [Theory]
    //          hero  store size gives  seconds  hero  store
    [InlineData(6,    0,    9,   false, 1,       5,    1)]      // one gram a second
    [InlineData(6,    0,    2.5, false, 4,       3.5,  2.5)]    // no more than fits
    [InlineData(0.5,  0,    9,   false, 2,       0,    0.5)]    // no more than there is
    [InlineData(0,    4,    4,   true,  2,       2,    2)]
    [InlineData(4.5,  9,    9,   true,  4,       8.5,  5)]
    [InlineData(2,    3,    9,   true,  1,       1,    4)]      // a store that takes and gives is given to
    [InlineData(0,    3,    9,   true,  1,       1,    2)]      // unless the hero has nothing
    public void GramsMoveAndNoneIsLost(float hero, float has, float size, bool gives, float seconds, float heroAfter, float hasAfter)
    {
        var store = Put(away: 50, has, size, gives);
        Hero.Energy = hero;
        drive.For(seconds, beam: true);
        Assert.Equal(heroAfter, Hero.Energy, 0.025f);
        Assert.Equal(hasAfter, store.Has, 0.025f);
        Assert.Equal(hero + has, Hero.Energy + store.Has, 0.0001f);
    }

    /// <summary>
    /// A full backpack stops the beam: further presses take nothing, and at most the last unfinished gram is lost.
    /// </summary>
    [Fact]
    public void AFullBackpackEndsTheTaking()
    {
        var store = Put(away: 50, has: 9, size: 9, gives: true);
        Hero.Energy = 7.5f;
        drive.For(6, beam: true);
        Assert.True(Hero.TankFull);
        // A hero's energy is just what his backpack holds.
        Assert.Equal(Hero.pack.Energy, Hero.Energy, 0.001f);
        Assert.InRange(store.Has, 5, 7);
        float all = Hero.Energy + store.Has;
        for (int press = 0; press < 8; press++)
        {
            drive.For(0.2f);
            drive.For(1, beam: true);
        }
        Assert.InRange(all - Hero.Energy - store.Has, 0, 0.95f);
    }

    /// <summary>Once the beam carries, its target and direction are fixed. After that, a new target needs a new press.</summary>
    [Fact]
    public void ABeamThatIsDoneStaysOutUntilPressedAnew()
    {
        var near = Put(away: 40, has: 0, size: 1);
        var far = Put(away: -60, has: 0, size: 9);
        drive.For(0.9f, beam: true);
        Assert.Same(near, Hero.BeamTarget);
        drive.For(1.1f, beam: true);
        Assert.Equal((null, true, 0), (Hero.BeamTarget, Hero.BeamSpent, far.Has));

        near.Size = 9;
        drive.For(1, beam: true);
        Assert.Equal(1, near.Has, 0.001f);
        drive.For(0.1f);
        drive.For(0.5f, beam: true);
        Assert.Equal(1.5f, near.Has, 0.025f);

        near.X += 500;
        drive.For(0.1f, beam: true);
        Assert.Equal((null, true), (Hero.BeamTarget, Hero.BeamSpent));
        drive.For(0.1f);
        drive.For(0.5f, beam: true);
        Assert.Same(far, Hero.BeamTarget);

        far.Discard();
        drive.For(0.1f, beam: true);
        Assert.Equal((null, true), (Hero.BeamTarget, Hero.BeamSpent));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterASceneTheBeamNeedsANewPressThatMayHaveComeDuringIt(bool pressedAnew)
    {
        var store = Put(away: 40, has: 0, size: 9);
        drive.For(0.5f, beam: true);
        Hero.BeginCutscene(Hero.X, faceAt: 1);
        drive.For(0.5f, beam: true);
        if (pressedAnew) drive.For(0.2f);
        drive.For(0.5f, beam: true);
        float had = store.Has;
        Hero.EndCutscene();
        drive.For(0.5f, beam: true);
        Assert.Equal(pressedAnew, store.Has > had);
    }

    /// <summary>The list of past parties, for one, opens and closes while the player goes on holding the button.</summary>
    [Fact]
    public void AfterAWindowABeamThatHasGoneOutStillNeedsANewPress()
    {
        Put(away: 40, has: 0, size: 1);
        drive.For(3, beam: true);
        Assert.True(Hero.BeamSpent);
        Halt.Hold("stats", Halt.What.Screen);
        drive.For(0.1f, beam: true);
        Halt.Release("stats");
        drive.For(0.1f, beam: true);
        Assert.True(Hero.BeamSpent);
    }

    /// <summary>As long as no energy has flowed, the beam goes to whatever is nearest.</summary>
    [Fact]
    public void ABeamThatCarriesNothingKeepsToNothing()
    {
        var full = Put(away: 40, has: 1, size: 1);
        drive.For(1, beam: true);
        Assert.Equal((full, null, 0), (Hero.BeamTarget, Hero.BeamLock, Hero.BeamDir));
        var hungry = Put(away: 20, has: 0, size: 9);
        drive.For(0.5f, beam: true);
        Assert.Same(hungry, Hero.BeamLock);
    }

    [Fact]
    public void WhoeverUnplugsTheHeroEndsTheBeam()
    {
        var store = Put(away: 40, has: 0, size: 9);
        drive.For(0.5f, beam: true);
        // However often one and the same cause takes the beam away, a single Plug gives it back.
        Hero.Unplug("trip");
        Hero.Unplug("trip");
        float had = store.Has;
        drive.For(0.5f, beam: true);
        Assert.Equal((null, null, had), (Hero.BeamTarget, Hero.Candidate, store.Has));
        Hero.Plug("trip");
        drive.For(0.1f);
        drive.For(0.5f, beam: true);
        Assert.True(store.Has > had);
    }

    /// <summary>In winter a broken gunner lies on top of the snow, and his mast with him.</summary>
    [Fact]
    public void AGramGoesNoFurtherThanTheFootOfAMastThatSnowCarries()
    {
        var store = Put(away: 40, has: 0, size: 1);
        store.Lift = 30;
        drive.For(0.8f);
        float lowest = float.PositiveInfinity;
        drive.For(3, beam: true, each: () =>
        {
            foreach (var light in Scenes.All<SpriteRenderer>())
                if (light.Order is Absorb.ORDER or Absorb.ORDER + 1) lowest = Math.Min(lowest, light.Bounds.Center.Y);
        });
        Assert.Equal(store.MastBase().Y, lowest, 10f);
    }

    /// <summary>Otherwise the lights of a gram taken in passing would hang in the air behind the walker.</summary>
    [Fact]
    public void AGramRunsDownTheMastAlsoWhileItsOwnerWalksOn()
    {
        drive.Party.World.AbsorbGram(Hero.MastTip, Hero.Pos + Hero.AntennaFoot(), Entity.ENERGY, Hero);
        drive.For(0.3f);
        Hero.X += 80;
        drive.For(0.1f);
        var lights = Scenes.All<SpriteRenderer>().Where(light => light.Order is Absorb.ORDER or Absorb.ORDER + 1).ToList();
        Assert.NotEmpty(lights);
        Assert.All(lights, light => Assert.InRange(light.Bounds.Center.X, Hero.MastTip.X - 15, Hero.MastTip.X + 15));
    }
}
