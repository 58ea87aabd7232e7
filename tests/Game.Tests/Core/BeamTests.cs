using Tarnwel;

namespace Game.Tests.Core;

public class BeamTests
{
    /// <summary>Pixels within which the hero's beam finds a mast.</summary>
    const float RANGE = 85;

    /// <summary>Things with a mast stand at these places, counted from the hero.</summary>
    /// <param name="before">Which of them his beam would have gone to until now, from 0; −1 for none.</param>
    /// <param name="after">Which of them it would go to now; −1 for none.</param>
    [Theory]
    [InlineData("85",       -1, -1)]    // just out of reach
    [InlineData("-84.9",    -1, 0)]
    [InlineData("30 -20",   -1, 1)]
    [InlineData("20 -20",   -1, 0)]     // as near as each other: the first
    [InlineData("50 40",    0,  0)]     // hardly nearer than the last choice
    [InlineData("50 37",    0,  1)]
    [InlineData("90",       0,  -1)]    // the last choice is out of reach
    [InlineData("90 80",    0,  1)]
    public void TheBeamGoesToTheNearestButKeepsItsChoice(string places, int before, int after)
    {
        using var stage = new ViewStage();
        (GameConfig.I.beam.range, GameConfig.I.beam.switchMargin) = (RANGE, 12);
        Pole[] poles = [.. places.Split(' ').Select(x => Pole.Add(float.Parse(x)))];
        stage.First.Candidate = before < 0 ? null : poles[before];
        Assert.Same(after < 0 ? null : poles[after], stage.World.FindBeamTarget(stage.First));
    }

    [Fact]
    public void WhatHasNoMastOrIsSwitchedOffCantBeChosen()
    {
        using var stage = new ViewStage();
        Pole.Add(10).Mast = false;
        Pole.Add(20).Enabled = false;
        Pole.Add(30).Object.Active = false;
        Pole.Add(40).Object.DiscardNow();
        Assert.Null(stage.World.FindBeamTarget(stage.First));
        var last = Pole.Add(50);
        Assert.Same(last, stage.World.FindBeamTarget(stage.First));
        stage.First.Vacant = true;   // its pilot is on foot
        Assert.Null(stage.World.FindBeamTarget(stage.First));
    }

    [Fact]
    public void AHeroNeverBeamsToHisOwnWreck()
    {
        using var stage = new ViewStage();
        var other = stage.Join(x: 0);
        var mast = new SceneObject("mast").Add<Stump>();
        mast.Owner = other;
        HeroWreckMast.All.Add(mast);
        Assert.Null(stage.World.FindBeamTarget(other));
        Assert.Same(mast, stage.World.FindBeamTarget(stage.First));
    }

    /// <summary>Something with a mast. The beam looks for it among the crawlers.</summary>
    sealed class Pole : Crawler
    {
        public bool Mast = true;

        public static Pole Add(float x)
        {
            var pole = new SceneObject("pole") { Position = new(x, 0) }.Add<Pole>();
            All.Add(pole);
            return pole;
        }

        public override bool HasAntenna() => Mast;
        public override Vector2 AntennaFoot() => default;
        public override float AntennaLen() => 0;
    }

    sealed class Stump : HeroWreckMast
    {
        public override bool HasAntenna() => true;
    }
}
