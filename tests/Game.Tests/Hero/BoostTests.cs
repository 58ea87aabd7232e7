using Tarnwel;

namespace Game.Tests.Hero;

/// <summary>A press costs a fifth of the gauge; ten seconds of boost cost all of it.</summary>
public class BoostTests
{
    [Fact]
    public void AHeldBoostEndsInAPenalty()
    {
        using var drive = new Drive();
        var hero = drive.Hero;
        // While the press is being paid, holding costs nothing, so a little is left.
        drive.For(seconds: 8, axis: 1, boost: true);
        Assert.Equal(210, hero.Vx, 0.5f);
        Assert.InRange(hero.BoostLeft, 0.01f, 0.03f);
        drive.For(0.5f, 1, boost: true);
        Assert.Equal((0, true, false), (hero.BoostLeft, hero.BoostLocked, hero.Boosting));

        // For eight seconds the gauge stays empty, whatever is pressed; then it refills, twice as fast while the walker stands.
        drive.For(7.5f, 1, boost: true);
        Assert.Equal(0, hero.BoostLeft);
        drive.For(0.75f);
        Assert.InRange(hero.BoostLeft, 0.1f, 0.3f);
        Assert.True(hero.BoostLocked);
        drive.For(0.5f, boost: true);
        Assert.False(hero.BoostLocked);
    }

    [Fact]
    public void ANewWalkerDoesNotWaitForTheOldOnesPenalty()
    {
        using var drive = new Drive();
        drive.For(9, 1, boost: true);
        Assert.True(drive.Hero.BoostLocked);
        drive.Hero.Reborn();
        drive.For(1, 1, boost: true);
        drive.For(4);
        Assert.Equal(1, drive.Hero.BoostLeft);
    }

    [Fact]
    public void ANewWalkerHasNoFlameOfTheOldOne()
    {
        using var drive = new Drive();
        drive.Hero.X = drive.EmptyGround();
        drive.For(1, 1, boost: true);
        Assert.True(Flame(drive.Hero) > 5);
        drive.Hero.Energy = 0;
        Assert.True(drive.Hero.HitByEnemy(grams: 1));
        drive.For(3);
        drive.Hero.Restore();
        drive.For(2 / 60f);
        Assert.Equal(0, Flame(drive.Hero));
    }

    /// <summary>Number of the small shapes that are drawn just behind the walker's jet.</summary>
    static int Flame(Protagonist hero)
    {
        var jet = hero.Kind.Sheet.Jet;
        return Scenes.All<SpriteRenderer>().Count(shape => shape.Bounds is { W: < 8 } box &&
            shape.Order / Entity.BAND == hero.Band / Entity.BAND &&
            Math.Abs(box.Center.Y - jet.Y) < 10 && (hero.X - box.Center.X) * hero.Facing - jet.X is > 0 and < 30);
    }

    /// <summary>Each press counts once, also those within the moment in which a tap goes on working.</summary>
    [Theory]
    [InlineData(1, 0.8f)]
    [InlineData(2, 0.6f)]
    [InlineData(5, 0)]
    public void QuickPressesAreEachPaid(int presses, float left)
    {
        using var drive = new Drive();
        for (int i = 0; i < presses; i++)
        {
            drive.For(0.05f, 1, boost: true);
            drive.For(0.15f, 1);
        }
        Assert.Equal(left, drive.Hero.BoostLeft, 0.03f);
    }

    /// <summary>A partner's menu pauses a network game, but leaves this player his controls.</summary>
    [Fact]
    public void APressDuringAPauseDoesNothing()
    {
        using var drive = new Drive();
        Halt.Paused = true;
        drive.For(0.1f);
        drive.For(0.1f, boost: true);
        drive.For(0.1f);
        drive.For(0.1f, boost: true);
        drive.For(0.1f);
        Halt.Paused = false;
        drive.For(0.1f);
        Assert.Equal((0, 1), (drive.Hero.Vx, drive.Hero.BoostLeft));
    }

    /// <summary>From a stand the press itself throws the walker; while it walks, letting go after a tap does.</summary>
    [Theory]
    [InlineData(0,     0.1f, true,  false)]
    [InlineData(1,     0.1f, false, true)]
    [InlineData(1,     0.5f, false, false)]
    public void ATapThrowsTheWalkerForward(float walked, float held, bool onPress, bool onRelease)
    {
        // A throw gives 170 (dashSpeed); the boost alone takes longer to get there.
        const float THROWN = 165;
        using var drive = new Drive();
        drive.For(walked, 1);
        drive.For(1 / 60f, 0, boost: true);
        Assert.Equal(onPress, drive.Hero.Vx > THROWN);
        drive.For(held, 0, boost: true);

        // So slow that only another throw brings it back to that speed.
        drive.Hero.Vx = 60;
        drive.For(1 / 60f);
        Assert.Equal(onRelease, drive.Hero.Vx > THROWN);
    }

    /// <summary>Where a frame takes a tenth of a second, on a slow machine, both keys often go down in one.</summary>
    [Fact]
    public void AWalkerThatTurnsAndBoostsAtOnceIsThrownWhereItTurns()
    {
        using var drive = new Drive();
        foreach (int way in (int[])[-drive.Hero.Facing, drive.Hero.Facing])
        {
            drive.For(1 / 60f, way, boost: true);
            Assert.True(drive.Hero.Vx * way > 100);
            drive.For(3);
        }
    }

    /// <summary>An impatient player presses boost while he is given a backpack or led to the titan.</summary>
    [Fact]
    public void PressesInASceneCostNothing()
    {
        using var drive = new Drive();
        drive.Hero.BeginCutscene(drive.Hero.X, faceAt: 1);
        for (int i = 0; i < 6; i++)
        {
            drive.For(0.1f, boost: true);
            drive.For(0.1f);
        }
        Assert.Equal((1, false), (drive.Hero.BoostLeft, drive.Hero.BoostLocked));
    }
}
