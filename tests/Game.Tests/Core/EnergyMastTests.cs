using Tarnwel;

namespace Game.Tests.Core;

public class EnergyMastTests
{
    /// <summary>
    /// Pixels: the height that the mast should have, and those of its upper three segments. These are never lower than 1, and the
    /// lowest segment always has 2, so no mast is lower than 5.
    /// </summary>
    [Theory]
    [InlineData(24, 4, 7, 11)]
    [InlineData(18, 3, 5, 8)]
    [InlineData(0,  1, 1, 1)]
    public void SegmentsShareTheMast(float len, float second, float third, float top)
    {
        EnergyMast.Split(len, out float b, out float c);
        Assert.Equal((second, third, top), (b, c, EnergyMast.Top(len, b, c)));
    }

    [Fact]
    public void SegmentsShootOutOneAfterTheOtherAndALittleTooFar()
    {
        Assert.Equal(0, EnergyMast.Shown(extension: 0, second: 4, third: 7, top: 11));
        Assert.Equal(24, EnergyMast.Shown(extension: 1, second: 4, third: 7, top: 11), 0.001);
        Assert.Equal(0, EnergyMast.Part(extension: 0.65f, segment: 3));
        Assert.InRange(EnergyMast.Part(extension: 0.25f, segment: 0), 1.001f, 1.12f);
        Assert.Equal(0, EnergyMast.Part(extension: 0.2f, segment: 1));
    }
}
