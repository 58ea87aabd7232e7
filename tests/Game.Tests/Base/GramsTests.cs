/*
 * Pins down how the static helpers of Grams round, cut off, fill, drain and hand over energy, each
 * by a table of exact results.
 */
using Tarnwel;

namespace Game.Tests.Base;

public class GramsTests
{
    /// <summary>
    /// 0.125 is 12.5 hundredths and goes down to the even 12, while 0.375 is 37.5 and goes up to
    /// the even 38.
    /// </summary>
    [Theory]
    [InlineData(1.235f, 1.24f)]
    [InlineData(0.125f, 0.12f)]
    [InlineData(0.375f, 0.38f)]
    [InlineData(0.025f, 0.02f)]
    [InlineData(0.145f, 0.14f)]
    [InlineData(-0.375f, -0.38f)]
    public void SumsSnapToHundredthsAndHalvesToEvenOnes(float grams, float snapped) => Assert.Equal(snapped, Grams.Snap(grams));

    /// <summary>
    /// As a float, 0.53 lies just below its decimal value, yet it must not drop to 0.52.
    /// </summary>
    [Theory]
    [InlineData(0.0299f, 0.02f)]
    [InlineData(0.53f, 0.53f)]
    [InlineData(1, 1)]
    public void WhatIsNoWholeHundredthIsCutOff(float grams, float whole) => Assert.Equal(whole, Grams.Whole(grams));

    [Theory]
    [InlineData(2.5f, 3, 0.3f, 2.8f)]
    [InlineData(2.8f, 3, 0.3f, 3)]
    [InlineData(2.996f, 3, 0.001f, 3)]   // the sum is rounded to the nearest hundredth
    [InlineData(2.99f, 3, 0.004f, 2.99f)]
    [InlineData(3, 3, 1, 3)]
    [InlineData(4, 3, 1, 4)]
    [InlineData(1, 3, -1, 1)]
    public void AStoreTakesNoMoreThanItsCostAndSaysHowMuch(float store, float cost, float amount, float after)
    {
        float now = store;
        float taken = Grams.Pour(ref now, cost, amount);
        Assert.Equal(after, now);
        // The result is the store's real growth and not the amount offered: 2.996 offered 0.001
        // becomes 3, so about 0.004 counts as taken.
        Assert.Equal(after - store, taken);
    }

    [Theory]
    [InlineData(2, 0.333f, 1.67f)]
    [InlineData(1, 0.996f, 0)]
    [InlineData(0.5f, 1, 0)]
    public void SpendingLeavesNoSliver(float store, float amount, float after)
    {
        Grams.Spend(ref store, amount);
        Assert.Equal(after, store);
    }

    /// <summary>
    /// Taking 1 from 1.004 would leave 0.004, less than half a hundredth, so that goes along.
    /// </summary>
    [Theory]
    [InlineData(3, 1.237f, 1.24f)]
    [InlineData(1.004f, 1, 1.004f)]
    [InlineData(0.5f, 1, 0.5f)]
    public void AGiverHandsOverTheLastSliverToo(float have, float amount, float portion) =>
        Assert.Equal(portion, Grams.Portion(have, amount));
}
