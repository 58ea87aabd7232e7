namespace Tarnwel;

// Written from the sheets by "dotnet run --project tools/art -- tables".
public static partial class PeriscopeEyes
{
    /// <summary>The eye by sheet and frame: pixels ahead, pixels up, and the iris's diameter. Null if it's hidden.</summary>
    [Lasting(Because.CATALOG)] static readonly Dictionary<string, Vector3?[]> table = new()
    {
        ["crawl"] =
        [
            null, null, null, null, null, null, null, null, null, null, null, null, null, null, null, null,
        ],
        ["charge"] =
        [
            null, null, null, null, null, null, null, null, null, null, null, null, null, null, null, null,
        ],
        ["strike"] =
        [
            null, new(1.8f, 7.0f, 6.5f), new(3.2f, 38.3f, 6.6f), new(3.7f, 57.0f, 6.8f),
            new(2.9f, 65.9f, 7.1f), new(1.4f, 67.7f, 7.3f), new(0.2f, 65.1f, 7.5f), new(-0.2f, 61.0f, 7.6f),
            new(0.0f, 58.2f, 7.6f), new(0.7f, 58.0f, 7.6f), new(1.4f, 58.0f, 7.6f), new(1.9f, 58.0f, 7.6f),
            new(2.0f, 58.0f, 7.6f), new(1.8f, 58.0f, 7.6f), new(1.5f, 58.0f, 7.6f), new(1.4f, 58.0f, 7.6f),
        ],
        ["watch"] =
        [
            new(5.5f, 57.5f, 7.1f), new(6.8f, 58.3f, 7.1f), new(7.8f, 58.5f, 7.1f), new(8.4f, 57.8f, 7.1f),
            new(8.5f, 57.0f, 7.1f), new(8.1f, 56.6f, 7.1f), new(7.2f, 56.9f, 7.1f), new(6.0f, 57.5f, 7.1f),
            new(4.6f, 58.2f, 7.1f), new(3.3f, 58.5f, 7.1f), new(2.3f, 58.2f, 7.1f), new(1.8f, 57.5f, 7.1f),
            new(1.9f, 56.9f, 7.1f), new(2.5f, 56.6f, 7.1f), new(3.3f, 56.7f, 7.1f), new(4.3f, 57.0f, 7.1f),
        ],
        ["hide"] =
        [
            new(5.5f, 57.5f, 7.1f), new(5.5f, 57.5f, 7.1f), new(5.5f, 57.5f, 7.1f), new(5.5f, 56.6f, 7.1f),
            new(5.4f, 53.9f, 7.1f), new(5.2f, 49.8f, 7.1f), new(5.1f, 44.4f, 7.1f), new(4.9f, 38.2f, 7.1f),
            new(4.6f, 31.3f, 7.1f), new(4.4f, 24.0f, 7.1f), new(4.1f, 16.5f, 7.1f), new(3.9f, 9.2f, 7.1f),
            new(3.6f, 2.3f, 7.1f), null, null, null,
        ],
        ["death"] =
        [
            new(1.4f, 58.0f, 7.1f), new(2.8f, 58.7f, 7.1f), new(-0.8f, 60.7f, 7.3f), new(2.5f, 63.5f, 7.4f),
            new(0.9f, 66.7f, 7.7f), new(-0.8f, 69.9f, 7.9f), new(2.5f, 72.7f, 8.0f), new(-1.1f, 74.7f, 8.2f),
            new(0.3f, 75.4f, 8.2f), null, null, null,
            null, null, null, null,
        ],
        ["gloat"] =
        [
            new(0.0f, 59.0f, 7.1f), new(0.0f, 60.8f, 7.1f), new(0.0f, 61.5f, 7.1f), new(0.0f, 60.8f, 7.1f),
            new(0.0f, 59.0f, 7.1f), new(0.0f, 57.2f, 7.1f), new(0.0f, 56.5f, 7.1f), new(0.0f, 57.2f, 7.1f),
            new(0.0f, 59.0f, 7.1f), new(0.0f, 60.8f, 7.1f), new(0.0f, 61.5f, 7.1f), new(0.0f, 60.8f, 7.1f),
            new(0.0f, 59.0f, 7.1f), new(0.0f, 57.2f, 7.1f), new(0.0f, 56.5f, 7.1f), new(0.0f, 57.2f, 7.1f),
        ],
        ["gloat_in"] =
        [
            new(5.5f, 57.5f, 7.1f), new(5.4f, 57.5f, 7.1f), new(5.2f, 57.6f, 7.1f), new(4.9f, 57.7f, 7.1f),
            new(4.5f, 57.8f, 7.1f), new(4.1f, 57.9f, 7.1f), new(3.6f, 58.0f, 7.1f), new(3.0f, 58.2f, 7.1f),
            new(2.5f, 58.3f, 7.1f), new(1.9f, 58.5f, 7.1f), new(1.4f, 58.6f, 7.1f), new(1.0f, 58.7f, 7.1f),
            new(0.6f, 58.8f, 7.1f), new(0.3f, 58.9f, 7.1f), new(0.1f, 59.0f, 7.1f), new(0.0f, 59.0f, 7.1f),
        ],
        ["gloat_out"] =
        [
            new(0.0f, 59.0f, 7.1f), new(0.1f, 59.0f, 7.1f), new(0.3f, 58.9f, 7.1f), new(0.6f, 58.8f, 7.1f),
            new(1.0f, 58.7f, 7.1f), new(1.4f, 58.6f, 7.1f), new(1.9f, 58.5f, 7.1f), new(2.5f, 58.3f, 7.1f),
            new(3.0f, 58.2f, 7.1f), new(3.6f, 58.0f, 7.1f), new(4.1f, 57.9f, 7.1f), new(4.5f, 57.8f, 7.1f),
            new(4.9f, 57.7f, 7.1f), new(5.2f, 57.6f, 7.1f), new(5.4f, 57.5f, 7.1f), new(5.5f, 57.5f, 7.1f),
        ],
        ["marvel_in"] =
        [
            null, null, null, null,
            new(1.6f, 5.9f, 7.5f), new(1.2f, 12.5f, 7.6f), new(0.7f, 19.5f, 7.7f), new(0.3f, 26.5f, 7.8f),
            new(-0.2f, 33.5f, 7.9f), new(-0.6f, 40.1f, 8.0f), new(-1.0f, 46.3f, 8.1f), new(-1.3f, 51.8f, 8.2f),
            new(-1.6f, 56.4f, 8.3f), new(-1.8f, 59.9f, 8.4f), new(-2.0f, 62.2f, 8.4f), new(-2.0f, 63.0f, 8.4f),
        ],
        ["marvel"] =
        [
            new(-2.0f, 63.0f, 8.4f), new(-0.8f, 63.0f, 8.4f), new(0.3f, 63.0f, 8.4f), new(1.3f, 63.0f, 8.4f),
            new(2.2f, 63.0f, 8.4f), new(3.0f, 63.0f, 8.4f), new(3.5f, 63.0f, 8.4f), new(3.9f, 63.0f, 8.4f),
            new(4.0f, 63.0f, 8.4f), new(3.9f, 63.0f, 8.4f), new(3.5f, 63.0f, 8.4f), new(3.0f, 63.0f, 8.4f),
            new(2.2f, 63.0f, 8.4f), new(1.3f, 63.0f, 8.4f), new(0.3f, 63.0f, 8.4f), new(-0.8f, 63.0f, 8.4f),
            new(-2.0f, 63.0f, 8.4f), new(-3.2f, 63.0f, 8.4f), new(-4.3f, 63.0f, 8.4f), new(-5.3f, 63.0f, 8.4f),
            new(-6.2f, 63.0f, 8.4f), new(-7.0f, 63.0f, 8.4f), new(-7.5f, 63.0f, 8.4f), new(-7.9f, 63.0f, 8.4f),
            new(-8.0f, 63.0f, 8.4f), new(-7.9f, 63.0f, 8.4f), new(-7.5f, 63.0f, 8.4f), new(-7.0f, 63.0f, 8.4f),
            new(-6.2f, 63.0f, 8.4f), new(-5.3f, 63.0f, 8.4f), new(-4.3f, 63.0f, 8.4f), new(-3.2f, 63.0f, 8.4f),
        ],
        ["marvel_out"] =
        [
            new(-2.0f, 63.0f, 8.4f), new(-2.0f, 63.0f, 8.4f), new(-2.0f, 63.0f, 8.4f), new(-1.9f, 62.0f, 8.4f),
            new(-1.8f, 59.1f, 8.3f), new(-1.5f, 54.7f, 8.3f), new(-1.1f, 49.0f, 8.2f), new(-0.7f, 42.3f, 8.1f),
            new(-0.2f, 34.8f, 7.9f), new(0.3f, 27.0f, 7.8f), new(0.7f, 19.0f, 7.7f), new(1.2f, 11.2f, 7.6f),
            new(1.7f, 3.7f, 7.4f), null, null, null,
        ],
        ["dodge_duck"] =
        [
            new(5.5f, 57.5f, 7.1f), new(5.5f, 56.6f, 7.1f), new(5.3f, 54.1f, 7.1f), new(5.1f, 50.3f, 7.1f),
            new(4.9f, 45.3f, 7.1f), new(4.6f, 39.5f, 7.1f), new(4.3f, 33.0f, 7.1f), new(3.9f, 26.2f, 7.1f),
            new(3.6f, 19.3f, 7.1f), new(3.2f, 12.5f, 7.1f), new(2.9f, 6.0f, 7.1f), new(2.6f, 0.2f, 7.1f),
            null, null, null, null,
        ],
        ["dodge_rise"] =
        [
            null, null, null, null,
            null, new(-0.6f, 4.1f, 6.7f), new(-1.5f, 9.8f, 6.5f), new(-2.5f, 15.9f, 6.3f),
            new(-3.5f, 22.1f, 6.2f), new(-4.5f, 28.2f, 6.0f), new(-5.4f, 33.9f, 5.8f), new(-6.2f, 39.1f, 5.7f),
            new(-7.0f, 43.6f, 5.6f), new(-7.5f, 47.0f, 5.5f), new(-7.9f, 49.2f, 5.4f), new(-8.0f, 50.0f, 5.4f),
        ],
        ["dodge_stare"] =
        [
            new(-8.0f, 50.0f, 5.4f), new(-8.6f, 50.0f, 5.4f), new(-9.1f, 50.0f, 5.4f), new(-9.7f, 50.0f, 5.4f),
            new(-10.1f, 50.0f, 5.4f), new(-10.5f, 50.0f, 5.4f), new(-10.8f, 50.0f, 5.4f), new(-10.9f, 50.0f, 5.4f),
            new(-11.0f, 50.0f, 5.4f), new(-10.9f, 50.0f, 5.4f), new(-10.8f, 50.0f, 5.4f), new(-10.5f, 50.0f, 5.4f),
            new(-10.1f, 50.0f, 5.4f), new(-9.7f, 50.0f, 5.4f), new(-9.1f, 50.0f, 5.4f), new(-8.6f, 50.0f, 5.4f),
        ],
        ["dodge_toorb"] =
        [
            new(-8.0f, 50.0f, 5.4f), new(-7.8f, 50.1f, 5.4f), new(-7.1f, 50.2f, 5.5f), new(-6.0f, 50.5f, 5.6f),
            new(-4.7f, 50.9f, 5.7f), new(-3.1f, 51.3f, 5.8f), new(-1.3f, 51.8f, 6.0f), new(0.6f, 52.3f, 6.2f),
            new(2.4f, 52.7f, 6.3f), new(4.3f, 53.2f, 6.5f), new(6.1f, 53.7f, 6.7f), new(7.7f, 54.1f, 6.8f),
            new(9.0f, 54.5f, 6.9f), new(10.1f, 54.8f, 7.0f), new(10.8f, 54.9f, 7.1f), new(11.0f, 55.0f, 7.1f),
        ],
        ["dodge_orb"] =
        [
            new(11.0f, 55.0f, 7.1f), new(11.6f, 55.0f, 7.1f), new(12.1f, 55.0f, 7.1f), new(12.7f, 55.0f, 7.1f),
            new(13.1f, 55.0f, 7.1f), new(13.5f, 55.0f, 7.1f), new(13.8f, 55.0f, 7.1f), new(13.9f, 55.0f, 7.1f),
            new(14.0f, 55.0f, 7.1f), new(13.9f, 55.0f, 7.1f), new(13.8f, 55.0f, 7.1f), new(13.5f, 55.0f, 7.1f),
            new(13.1f, 55.0f, 7.1f), new(12.7f, 55.0f, 7.1f), new(12.1f, 55.0f, 7.1f), new(11.6f, 55.0f, 7.1f),
        ],
        ["dodge_tohit"] =
        [
            new(11.0f, 55.0f, 7.1f), new(10.8f, 54.9f, 7.1f), new(10.1f, 54.8f, 7.0f), new(9.0f, 54.5f, 6.9f),
            new(7.7f, 54.1f, 6.8f), new(6.1f, 53.7f, 6.7f), new(4.3f, 53.2f, 6.5f), new(2.4f, 52.7f, 6.3f),
            new(0.6f, 52.3f, 6.2f), new(-1.3f, 51.8f, 6.0f), new(-3.1f, 51.3f, 5.8f), new(-4.7f, 50.9f, 5.7f),
            new(-6.0f, 50.5f, 5.6f), new(-7.1f, 50.2f, 5.5f), new(-7.8f, 50.1f, 5.4f), new(-8.0f, 50.0f, 5.4f),
        ],
        ["dodge_back"] =
        [
            new(-8.0f, 50.0f, 5.4f), new(-7.8f, 50.1f, 5.4f), new(-7.3f, 50.4f, 5.5f), new(-6.6f, 50.8f, 5.6f),
            new(-5.6f, 51.3f, 5.7f), new(-4.5f, 51.9f, 5.8f), new(-3.2f, 52.6f, 6.0f), new(-1.9f, 53.4f, 6.2f),
            new(-0.6f, 54.1f, 6.3f), new(0.7f, 54.9f, 6.5f), new(2.0f, 55.6f, 6.7f), new(3.1f, 56.2f, 6.8f),
            new(4.1f, 56.7f, 6.9f), new(4.8f, 57.1f, 7.0f), new(5.3f, 57.4f, 7.1f), new(5.5f, 57.5f, 7.1f),
        ],
    };
}
