namespace Tarnwel;

/// <summary>The paths that inviting lights run along, in pixels from a body's origin.</summary>
public static class InviteLightsData
{
    public static readonly Vector2[][] Walker =
    [
        [new(0.2f, 9), new(-4.7f, 18.8f)],
        [new(-12.3f, 10.1f), new(-16.7f, 21.5f)],
        [new(-16.7f, 26.4f), new(-13.4f, 33.5f)],
        [new(-6.9f, 26.4f), new(-3, 34.6f)],
        [new(-22.6f, 45.1f), new(-2.5f, 49.2f)],
    ];

    public static readonly Vector2[][] Spider =
    [
        [new(28.1f, 11), new(20, 21.7f)],
        [new(22.1f, 11), new(14, 21.7f)],
        [new(-22.1f, 11.5f), new(-14, 22.6f)],
        [new(10, 18), new(1, 34)],
        [new(-26.7f, 18.2f), new(-19.9f, 35.8f)],
    ];

    public static readonly Vector2[][] Tracks =
    [
        [new(29, 5), new(25, 25)],
        [new(20, 6), new(12, 17)],
        [new(-16, 9), new(-12, 21)],
        [new(-7, 29), new(-3, 40)],
        [new(16, 33), new(13, 45)],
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
