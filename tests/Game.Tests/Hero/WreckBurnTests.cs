using Tarnwel;

namespace Game.Tests.Hero;

/// <summary>What is seen of a lying wreck: its holes and fire, its repair or its end, and its call for help.</summary>
public class WreckBurnTests
{
    /// <summary>Lets the first player's walker be wrecked, waits until it lies, and returns the fire of the wreck.</summary>
    static WreckBurn Lay(Party party)
    {
        party.Seconds(2);
        party.World.Stage.Add<Wrecker>();
        party.Until(() => party.World.hero.Lying, 10);
        return Scenes.First<WreckBurn>();
    }

    /// <summary>Number of pixels that can be seen of a layer.</summary>
    static int Painted(SceneObject layer) => layer.Get<SpriteRenderer>().Sprite.Texture.Pixels.ToArray().Count(c => c.A > 0);

    [Theory]
    [InlineData("legs")]
    [InlineData("spider")]
    [InlineData("tracks")]
    public void AloneItBurnsBlowsUpAndLeavesNothing(string walker)
    {
        using var party = new Party("--peace", "--walker=" + walker);
        var burn = Lay(party);
        var damage = Scenes.Find("damage");
        party.Seconds(1);
        int holed = Painted(damage);
        Assert.True(holed > 100 && Scenes.First<TitanFire>().Burning);

        party.Until(() => party.World.hero.Status == Protagonist.Life.Dead, 2);
        Assert.True(Painted(damage) > holed, "The hull vanished as it began to die.");
        // It smoulders for 1.4 seconds, and then the blast throws the cabin's dome off.
        party.Seconds(1.5f);
        Assert.NotNull(burn.Object.Find("dome"));
        // The hull has crumbled, and the whole death ends in half a second.
        party.Seconds(2.7f);
        Assert.Equal(0, Painted(damage));
        party.Until(() => !burn.Lives(), 1);
    }

    [Fact]
    public void TheRepairClosesEveryHoleAndTakesTheFireAway()
    {
        using var party = new Party("--coop", "--peace");
        var burn = Lay(party);
        var damage = Scenes.Find("damage");
        party.Seconds(2);
        // The torn-off arm lies on a pile of steel plates.
        Assert.True(Painted(burn.Object.Find("pile")) > 0);
        // More than the repair costs. The welding takes 1.6 seconds, and the torn-off arm may come back ("Welded") after 0.88.
        HeroWreckMast.All[0].Charge(99);
        party.Seconds(0.8f);
        Assert.True(Painted(damage) > 0 && !burn.Welded);
        party.Seconds(1);
        Assert.Equal(0, Painted(damage));
        party.Until(() => !burn.Lives(), 5);
        Assert.False(party.World.hero.Lying || damage.Lives());
    }

    /// <summary>A run without a window leaves all glass in the first player's colour.</summary>
    [Fact]
    public void TheSecondPlayersWreckKeepsHisPinkGlass()
    {
        using var window = new Drawn.WindowParty(["--seed=5", "--coop", "--peace"]);
        window.World.Stage.Add<Wrecker>().Who = 1;
        var hero = Seat.All[1].Hero;
        window.Party.Until(() => hero.Lying, 15);
        static int Pink(Sprite picture) => Tex.Pixels(picture, out _, out _).Count(c => c.A > 0 && c.R > c.B && c.B > c.G + 10);
        foreach (string layer in new[] { "torso", "head" })
        {
            var shown = hero.Object.Find("wreck").Find(layer).Get<SpriteRenderer>().Sprite;
            Assert.True(Pink(shown) > Pink(GlassPaint.AsDrawn(shown)), $"The {layer} has the first player's glass.");
        }
    }

    [Fact]
    public void TheFlareBurstsAtItsHeightAndCallsOnlyTheOther()
    {
        using var party = new Party("--coop", "--peace");
        Lay(party);
        party.World.hero.Flare();
        Assert.Null(SosFlare.Calling(seat: 1));
        // The light on the screens is at its strongest.
        party.Until(() => SosFlare.Calling(seat: 1)?.EdgeNow > 0.99f, 3);
        var flare = SosFlare.Own(seat: 0);
        Assert.Equal((flare, null, null), (SosFlare.Calling(seat: 1), SosFlare.Calling(seat: 0), SosFlare.Own(seat: 1)));
        Assert.InRange(flare.BurstAt.Y / GameConfig.I.coop.flareHeight, 0.88f, 1.02f);
        party.Seconds(GameConfig.I.coop.flareFade + 0.2f);
        Assert.False(flare.Lives());
    }
}
