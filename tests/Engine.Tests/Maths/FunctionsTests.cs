/*
 * Puts the functions of Maths through one table, FUNCTIONS, in two ways: each result is compared
 * with the double version in Math, and all results together are folded into one hash with a fixed
 * value. Both tests get the same numbers from Inputs, whose Random has a fixed seed. Two theories
 * add the edges, such as signed zeros, infinities and NaN.
 */
namespace Tarnwel.Engine.Tests;

/// <summary>Two players' machines must agree to the last bit, and the values must be the true ones.</summary>
public class FunctionsTests
{
    /// <summary>
    /// Each row is tested between From and To. The log row starts at a subnormal float, and the far
    /// rows of sin and cos reach angles whose neighbouring floats lie more than a turn apart. Both
    /// sides use 2.4f and 0.97f, because the double 2.4 is a different number.
    /// </summary>
    static readonly (string Name, Func<float, float> Ours, Func<double, double> True, float From, float To)[] FUNCTIONS =
    [
        ("sin",      Maths.Sin,  Math.Sin,  -100,   100),
        ("sin far",  Maths.Sin,  Math.Sin,  9e5f,   3e38f),
        ("cos",      Maths.Cos,  Math.Cos,  -1e6f,  1e6f),
        ("cos far",  Maths.Cos,  Math.Cos,  -1e20f, -9e5f),
        ("tan",      Maths.Tan,  Math.Tan,  -10,    10),
        ("asin",     Maths.Asin, Math.Asin, -1,     1),
        ("acos",     Maths.Acos, Math.Acos, -1,     1),
        ("atan",     Maths.Atan, Math.Atan, -50,    50),
        ("exp",      Maths.Exp,  Math.Exp,  -100,   88),
        ("log",      Maths.Log,  Math.Log,  1e-40f, 2),
        ("log far",  Maths.Log,  Math.Log,  2,      3e38f),
        ("square",   x => Maths.Pow(x, 2),     x => Math.Pow(x, 2),     -1e5f, 1e5f),
        ("gamma",    x => Maths.Pow(x, 2.4f),  x => Math.Pow(x, 2.4f),  0,     1),
        ("power of", x => Maths.Pow(0.97f, x), x => Math.Pow(0.97f, x), -2000, 2000),
        ("atan2",    x => Maths.Atan2(x, -3),  x => Math.Atan2(x, -3),  -9,    9),
    ];

    static IEnumerable<float> Inputs(float from, float to)
    {
        var random = new Random(7);
        yield return from;
        yield return to;
        for (int i = 0; i < 20000; i++) yield return (float)(from + ((double)to - from) * random.NextDouble());
    }

    [Fact]
    public void FunctionsAreRightToTheLastDigit()
    {
        foreach (var f in FUNCTIONS)
            foreach (float x in Inputs(f.From, f.To))
            {
                double right = f.True(x);
                // The distance from this float to the next: a correctly rounded result is off by half of it at most.
                double step = Math.Max(Math.Abs(MathF.BitIncrement((float)right) - (double)(float)right), float.Epsilon);
                // The 0.0001 above one half leaves room for the error of the double reference
                // itself.
                Assert.True(Math.Abs(f.Ours(x) - right) <= 0.5001 * step, $"{f.Name}({x:R}) is {f.Ours(x):R}, not {right:R}");
            }
    }

    [Fact]
    public void ResultsHaveTheSameBitsEverywhere()
    {
        uint hash = 2166136261;
        // An FNV-1a step over all 32 bits of a float. Order counts, so adding, moving or changing
        // a row, or the inputs, changes the expected hash too.
        void Add(float v) => hash = (hash ^ BitConverter.SingleToUInt32Bits(v)) * 16777619;
        foreach (var f in FUNCTIONS)
            foreach (float x in Inputs(f.From, f.To)) Add(f.Ours(x));
        foreach (float x in Inputs(-5000, 5000)) Add(Maths.Perlin(x, x * 0.37f));
        SharedRandom.Seed(-5);
        // InCircle is drawn before Range, and both advance the same generator, so swapping them
        // gives other values.
        for (int i = 0; i < 1000; i++) Add(SharedRandom.InCircle.X + SharedRandom.Range(-3, 1000));
        Assert.Equal(3238315217u, hash);
    }

    /// <summary>
    /// The sign of a zero chooses the side: with x = -1, 0 gives π and -0 gives -π. The last case
    /// is the smallest positive float, which must not be lost as zero.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0, -1, MathF.PI)]
    [InlineData(-0f, -1, -MathF.PI)]
    [InlineData(-2, 0, -MathF.PI / 2)]
    [InlineData(float.PositiveInfinity, 5, MathF.PI / 2)]
    [InlineData(float.NegativeInfinity, float.NegativeInfinity, -3 * MathF.PI / 4)]
    [InlineData(1e-45f, 1, 1e-45f)]
    public void AnglesAtTheEdges(float y, float x, float right) => Assert.Equal(right, Maths.Atan2(y, x));

    /// <summary>
    /// 10 to the 60th overflows to infinity, its inverse ends at zero, and -2 to the 0.5 is NaN,
    /// which Assert.Equal accepts as equal to NaN.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, 2.5)]
    [InlineData(0, -2)]
    [InlineData(-2, 3)]
    [InlineData(-2, -2)]
    [InlineData(-2, 0.5)]
    [InlineData(-0f, -3)]
    [InlineData(10, 60)]
    [InlineData(10, -60)]
    [InlineData(1, float.NaN)]
    [InlineData(float.PositiveInfinity, -1)]
    [InlineData(float.NegativeInfinity, 3)]
    [InlineData(0.5, float.PositiveInfinity)]
    public void PowersAtTheEdges(float x, float y) => Assert.Equal(MathF.Pow(x, y), Maths.Pow(x, y));
}
