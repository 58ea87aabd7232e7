/*
 * Checks helpers for motion, angles, colours and chance by properties that a game relies on, such
 * as bounds and round trips. Maths.Damp keeps its progress in the caller's velocity, so the same
 * variable is handed in at each step. SharedRandom has one state for the whole program, which the
 * last test saves and puts back.
 */
namespace Tarnwel.Engine.Tests;

public class MotionTests
{
    [Fact]
    public void DampedValueArrivesWithoutSwingingOverAndKeepsItsSpeedLimit()
    {
        float at = 0, velocity = 0, fastest = 0;
        var place = Vector2.Zero;
        var placeVelocity = Vector2.Zero;
        for (int i = 0; i < 600; i++)
        {
            float next = Maths.Damp(at, 100, ref velocity, time: 0.3f, 1 / 60f, limit: 50);
            fastest = Math.Max(fastest, (next - at) * 60);
            // The lower bound is the last value, so the motion may neither turn back nor pass its
            // target.
            Assert.InRange(next, at, 100);
            at = next;
            place = Maths.Damp(place, new(60, 80), ref placeVelocity, time: 0.3f, 1 / 60f, limit: 50);
            // (60, 80) is 100 long, so the vector must keep pace with the single number. A speed
            // limit applied to each axis would break this.
            Assert.Equal(at, place.Length(), 0.01f);
        }
        Assert.Equal(100, at, 0.001f);
        // The lower bound shows that the limit was really reached; otherwise the upper one would
        // prove little.
        Assert.InRange(fastest, 45, 50.01f);

        velocity = 7;
        // A step of no time changes neither value nor velocity, even with a smoothing time of
        // zero. With time passing, the value arrives at once.
        Assert.Equal(3, Maths.Damp(3, 9, ref velocity, time: 0, dt: 0));
        Assert.Equal(7, velocity);
        Assert.Equal(9, Maths.Damp(3, 9, ref velocity, time: 0, dt: 1), 0.001f);
    }

    [Theory]
    [InlineData(350, 10, 20)]
    [InlineData(10, 350, -20)]
    [InlineData(0, 180, 180)]
    [InlineData(-720, 90, 90)]
    public void AnglesTurnTheShorterWay(float from, float to, float way)
    {
        Assert.Equal(way, Maths.DeltaAngle(from, to));
        Assert.Equal(from + Math.Sign(way) * 5, Maths.TowardAngle(from, to, 5));
        // A step that is long enough returns the target as given: from -720 to 90 it is 90, not
        // -630.
        Assert.Equal(to, Maths.TowardAngle(from, to, 180));
    }

    [Fact]
    public void RepeatedValueNeverReachesTheLength()
    {
        // In floats, -1e-9 + 5 rounds to 5, which is the length itself, so the result has to be 0.
        Assert.Equal(0, Maths.Repeat(-1e-9f, 5));
        Assert.Equal(4, Maths.Repeat(-1f, 5));
        Assert.Equal(4, Maths.Repeat(-1, 5));
        // Adding the length before taking the remainder would overflow here.
        Assert.Equal(int.MaxValue - 2, Maths.Repeat(int.MaxValue - 2, int.MaxValue));
    }

    [Theory]
    [InlineData("#F80", 255, 136, 0, 255)]
    [InlineData("#f808", 255, 136, 0, 136)]
    [InlineData("#102030", 16, 32, 48, 255)]
    [InlineData("#10203040", 16, 32, 48, 64)]
    public void ColoursAreReadFromText(string text, byte r, byte g, byte b, byte a)
    {
        Assert.True(Maths.TryParseColor(text, out var color));
        Assert.Equal(new Color32(r, g, b, a), (Color32)color);
        // A short form doubles its digits, F80 to FF8800, and HexOf writes eight digits without
        // the #.
        Assert.Equal($"{r:X2}{g:X2}{b:X2}{a:X2}", Maths.HexOf(color));
    }

    [Theory]
    [InlineData("F80")]
    [InlineData("#F8G")]
    [InlineData("# 80")]
    [InlineData("#F8012")]
    [InlineData(null)]
    public void OtherTextIsNoColour(string text) => Assert.False(Maths.TryParseColor(text, out _));

    [Fact]
    public void HueSurvivesThereAndBack()
    {
        for (int i = 0; i < 4096; i++)
        {
            // Four bits for each channel: i = 0x5A3 gives 5, 10 and 3 fifteenths.
            var color = new Color((i >> 8) / 15f, (i >> 4 & 15) / 15f, (i & 15) / 15f);
            var (h, s, v) = Maths.ToHsv(color);
            Assert.True(Maths.Near(color, Maths.FromHsv(h, s, v)), $"{color} became {Maths.FromHsv(h, s, v)}");
            Assert.True(Maths.Near(color, Maths.ToGamma(Maths.ToLinear(color))));
        }
        // Grey has no hue, and its three channels span nothing to divide by; both hue and
        // saturation are zero.
        Assert.Equal((0, 0, 0.5f), Maths.ToHsv(new(0.5f, 0.5f, 0.5f)));
    }

    [Fact]
    public void SharedChanceRepeatsFromItsStateAndKeepsItsBounds()
    {
        SharedRandom.Seed(12);
        var before = SharedRandom.State;
        // ToArray draws the values now. A lazy query would draw new ones each time it is read.
        var first = Enumerable.Range(0, 2000).Select(_ => Draw()).ToArray();
        SharedRandom.State = before;
        Assert.Equal(first, first.Select(_ => Draw()));
        // The upper bound of whole numbers is left out, so 3 never comes; that of floats may be
        // reached by rounding.
        Assert.Equal([-2, -1, 0, 1, 2], first.Select(f => f.Whole).Distinct().Order());
        Assert.All(first, f => Assert.True(f.Share is >= 1 and <= 2 && f.Place.Length() < 1.0001f));
        Assert.Equal(1.5f, first.Average(f => f.Share), 0.03f);

        static (int Whole, float Share, Vector2 Place) Draw() =>
            (SharedRandom.Range(-2, 3), SharedRandom.Range(1f, 2f), SharedRandom.InCircle);
    }
}
