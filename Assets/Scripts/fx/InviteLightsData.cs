namespace Tarnwel;

/// <summary>
/// The paths along which green lights run on what a hero can step into or pay for, in pixels from the thing's origin, for a thing
/// that faces right.
/// </summary>
public static class InviteLightsData
{
    /// <summary>The hero's machine on two legs. Spider and Tracks are those on a spider's legs and on a tank's tracks.</summary>
    public static readonly Vector2[][] Walker =
    [
        [new(6.5f, 8), new(8.5f, 20)],
        [new(-13, 8), new(-6, 18)],
        [new(7.5f, 25), new(1, 34)],
        [new(-6, 23), new(-9, 32)],
        [new(2, 42), new(-4, 63)],
    ];

    public static readonly Vector2[][] Spider =
    [
        [new(29, 5), new(34, 26)],
        [new(32, 27), new(21, 15)],
        [new(-30, 5), new(-32, 22)],
        [new(-30, 23), new(-15, 14)],
        [new(-5, 21), new(-3, 34)],
    ];

    public static readonly Vector2[][] Tracks =
    [
        [new(29, 5), new(29, 18)],
        [new(18, 8), new(20, 24)],
        [new(-24, 8), new(-15, 19)],
        [new(-19, 28), new(-8, 30)],
        [new(-1, 34), new(-1, 52)],
    ];

    public static readonly Vector2[][] Titan =
    [
        [new(-6.2f, 11.1f), new(7.4f, 33.1f)],
        [new(38, 15), new(47.1f, 38.8f)],
        [new(9.2f, 55.1f), new(-1.3f, 75.6f)],
        [new(46, 64.9f), new(28.5f, 81.9f)],
        [new(-10.8f, 105.8f), new(2.8f, 114.8f)],
        [new(30.1f, 116), new(40.7f, 131.4f)],
        [new(-24.4f, 117.1f), new(-7.4f, 127.3f)],
    ];

    public static readonly Vector2[][] Wall =
    [
        [new(-3.5f, 3), new(-3.5f, 16)],
        [new(2, 3), new(2, 16)],
    ];

    /// <summary>For each part of a titan's wreck, by its sheet.</summary>
    [Lasting(Because.CATALOG)] public static readonly Dictionary<string, Vector2[][]> Wreck = new()
    {
        ["head"] = [[new(-5.2f, 26.7f), new(1.7f, 18.9f)], [new(11.4f, 18.9f), new(22.2f, 5.7f)]],
        ["torso"] = [[new(8.9f, 40.3f), new(35.5f, 22.1f)], [new(-4.4f, 30.3f), new(15.7f, 15.6f)]],
        ["larm"] = [[new(17.6f, 20.9f), new(-6.2f, 9.6f)], [new(27.6f, 10.4f), new(17.6f, 4.3f)]],
        ["rarm"] = [[new(9.9f, 27.3f), new(-12.6f, 13.7f)], [new(8.3f, 8.1f), new(-7.8f, 1)]],
        ["lleg"] = [[new(-36.9f, 15.7f), new(-20, 28.6f)], [new(6.9f, 27.7f), new(27.2f, 20.1f)]],
        ["rleg"] = [[new(-26, 26.2f), new(2.2f, 13.3f)], [new(-25.1f, 12.2f), new(-7, 3.8f)]],
    };
}
