using Tarnwel;

namespace Game.Tests.Core;

public class GroundJoltTests
{
    /// <summary>A hop of 10 pixels with the usual length, and its bounce.</summary>
    [Theory]
    [InlineData(-0.1f, 0)]
    [InlineData(0.16f, 10)]
    [InlineData(0.3201f, 0)]
    [InlineData(0.4f,  3)]
    [InlineData(0.48f, -1)]
    public void AHopEndsWithABounce(float t, float height) => Assert.Equal(height, GroundJolt.At(t, 10, 0));
}
