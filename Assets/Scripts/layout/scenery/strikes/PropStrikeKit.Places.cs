namespace Tarnwel;

// Where on the alien props their strikes at a hero begin, in pixels from the prop's foot. The art tool paints holes and pods at
// these places; the bulbs, the tree, the meteor, the obelisk and the web have their own numbers there, which must agree with
// these.
public static partial class PropStrikeKit
{
    public static readonly Vector2[] HiveHoles =
    [
        new(-2, 78), new(-2, 50), new(-28, 44), new(26, 50), new(-10, 26), new(18, 22), new(-42, 18), new(42, 22),
    ];

    /// <summary>Middle of each burrow's mouth.</summary>
    public static readonly Vector2[] BurrowHoles =
    [
        new(-40, 9), new(8, 11), new(46, 7),
    ];

    /// <summary>Middle of each spore bulb, the top one first, and how far from it spores appear.</summary>
    public static readonly Vector3[] SporeBulbs =
    [
        new(12, 139, 9), new(-28, 69, 5), new(29, 85, 5),
    ];

    /// <summary>Middle and radius of each blight pod.</summary>
    public static readonly Vector3[] BlightPods =
    [
        new(-41, 32, 3), new(-30, 42, 3), new(49, 34, 4), new(31, 45, 2), new(20, 36, 4), new(-53, 14, 3), new(-45, 17, 2),
        new(-33, 15, 3), new(-16, 25, 3), new(20, 28, 4), new(9, 19, 3), new(30, 25, 4), new(44, 21, 2),
    ];

    public static readonly Vector2[] TreeCrystals =
    [
        new(36, 121), new(34, 119), new(-28, 121), new(29, 119), new(-33, 118), new(-30, 118), new(-18, 115), new(22, 115),
        new(-15, 117), new(25, 115), new(-21, 113), new(-6, 112), new(-16, 112), new(-10, 110), new(1, 72), new(6, 73),
        new(3, 71), new(-5, 49), new(1, 48),
    ];

    /// <summary>Points along the meteor's upper edge, from the left. They glow before it strikes.</summary>
    public static readonly Vector2[] MeteorRim =
    [
        new(-40, 10), new(-37, 16), new(-34, 22), new(-31, 27), new(-28, 31), new(-25, 35), new(-22, 39), new(-19, 39),
        new(-16, 39), new(-13, 40), new(-10, 40), new(-7, 41), new(-4, 41), new(-1, 42), new(2, 42), new(5, 43), new(8, 42),
        new(11, 41), new(14, 40), new(17, 39), new(20, 38), new(23, 38), new(26, 34), new(29, 29), new(32, 24), new(35, 20),
        new(44, 7),
    ];

    public static readonly Vector2 ObeliskTip = new(-2, 140), WebHub = new(0, 60);

    /// <summary>Half the obelisk's width.</summary>
    public const int ObeliskHalf = 13;
}
