using Tarnwel;
using static Tarnwel.TreeCore;

namespace Game.Tests.Base;

public class TheftTests
{
    [Fact]
    public void ATreeThatIsLetGoSettlesBackIntoWhatItWasDoing()
    {
        using var garden = new Garden();
        var tree = garden.Tree;
        tree.Showcase(3);
        tree.Uproot(by: null, k: 0.5f, loadX: float.NaN, loadY: float.NaN);
        Assert.Equal((Stage.Uprooting, (int)Stage.NeedWater), (tree.At, tree.Capture().at));
        garden.Party.Seconds(1);
        Assert.Equal((Stage.NeedWater, 3, 4), (tree.At, tree.Level, tree.DomeLevel));
    }

    [Fact]
    public void WhatThievesLeaveIsHuntedForThreeNightsAndThenMeltsByDay()
    {
        using var garden = new Garden();
        var tree = garden.Tree;
        tree.Showcase(3);
        tree.LostDemo(3);
        Assert.Equal((Stage.Ruined, 0, true, false), (tree.At, tree.Level, garden.Plinth.Razed, garden.Plinth.Paid));
        garden.Party.Seconds(2);
        for (int night = 0; night < 3; night++)
        {
            tree.Nightfall();
            Assert.True(tree.RaidCall);
            tree.Restore(tree.Capture());
            Assert.True(tree.RaidCall && tree.LostOnGround);
            tree.Daybreak();
        }
        tree.Nightfall();
        Assert.False(tree.RaidCall);
        garden.Party.Seconds(7.5f);
        Assert.True(tree.Capture().lostAlive);
        garden.Party.Seconds(1);
        Assert.False(tree.Capture().lostAlive || tree.WorthStealing);
    }
}
