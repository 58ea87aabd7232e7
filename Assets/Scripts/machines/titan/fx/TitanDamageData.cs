namespace Tarnwel;

/// <summary>Where a damaged titan sparks, smokes and burns. The damage climbs from its ankles to its head.</summary>
static class TitanDamageData
{
    public enum Kind { Sparks, Steam, Smoke, Soot, Fire }

    /// <summary>Layers of the titan's body: the far leg, the torso, and the near leg.</summary>
    public const int FAR = 1, TORSO = 2, NEAR = 3;

    /// <summary>Points of a leg.</summary>
    public const int ANKLE = 0, SHIN = 1, KNEE = 2, THIGH = 3, HIP = 4;

    /// <summary>Points of the torso.</summary>
    public const int BELLY = 0, MID = 1, TOP = 2;

    /// <summary>A spot of the hull out of which sparks, smoke or fire come.</summary>
    /// <param name="Idx">Number of the point on its layer.</param>
    /// <param name="From">First stage of damage, 1 to 9, at which the source shows.</param>
    public readonly record struct Src(int Layer, int Idx, int From, Kind Kind);

    /// <summary>All sources: layer of the body, point of that layer, first stage, and what comes out.</summary>
    public static readonly Src[] SRC =
    [
        new(FAR,   ANKLE, 1, Kind.Sparks),
        new(FAR,   ANKLE, 1, Kind.Smoke),
        new(NEAR,  ANKLE, 2, Kind.Sparks),
        new(NEAR,  ANKLE, 2, Kind.Smoke),
        new(FAR,   SHIN,  3, Kind.Steam),
        new(FAR,   SHIN,  3, Kind.Smoke),
        new(NEAR,  SHIN,  3, Kind.Fire),
        new(NEAR,  KNEE,  4, Kind.Smoke),
        new(NEAR,  KNEE,  4, Kind.Sparks),
        new(FAR,   KNEE,  4, Kind.Sparks),
        new(FAR,   ANKLE, 5, Kind.Fire),
        new(NEAR,  KNEE,  5, Kind.Fire),
        new(FAR,   KNEE,  5, Kind.Smoke),
        new(FAR,   THIGH, 6, Kind.Soot),
        new(NEAR,  HIP,   6, Kind.Soot),
        new(NEAR,  THIGH, 6, Kind.Sparks),
        new(TORSO, BELLY, 7, Kind.Soot),
        new(TORSO, BELLY, 7, Kind.Fire),
        new(FAR,   HIP,   7, Kind.Fire),
        new(TORSO, MID,   8, Kind.Fire),
        new(TORSO, MID,   8, Kind.Sparks),
        new(TORSO, MID,   8, Kind.Soot),
        new(TORSO, TOP,   9, Kind.Soot),
        new(TORSO, TOP,   9, Kind.Fire),
        new(FAR,   KNEE,  9, Kind.Fire),
        new(TORSO, TOP,   9, Kind.Sparks),
    ];

    /// <summary>Place where repairmen weld, by stage of damage: 0 while less than a tenth of the hit points is lost, up to 9.</summary>
    public static readonly (int Layer, int Idx)[] WELD_SPOTS =
    [
        (NEAR, ANKLE), (NEAR, ANKLE), (NEAR, ANKLE), (FAR, SHIN), (NEAR, KNEE),
        (NEAR, KNEE), (NEAR, HIP), (TORSO, BELLY), (TORSO, MID), (TORSO, TOP),
    ];

    /// <summary>Places where electric arcs crackle; the seed keeps them out of step.</summary>
    public static readonly (int Layer, int Idx, float Seed)[] ARCS =
        [(NEAR, HIP, 0.11f), (TORSO, BELLY, 0.53f), (TORSO, MID, 0.29f)];

    /// <summary>Small blasts of a dying titan: the second, the place, and the radius in pixels.</summary>
    public static readonly (float Time, int Layer, int Idx, float Radius)[] POPS =
    [
        (0.15f, FAR,   ANKLE, 9),
        (0.45f, NEAR,  ANKLE, 10),
        (0.75f, FAR,   SHIN,  10),
        (1,     NEAR,  KNEE,  12),
        (1.25f, FAR,   KNEE,  11),
        (1.5f,  NEAR,  THIGH, 13),
        (1.72f, FAR,   HIP,   13),
        (1.95f, TORSO, BELLY, 15),
        (2.2f,  NEAR,  HIP,   14),
        (2.45f, TORSO, MID,   17),
        (2.7f,  TORSO, BELLY, 15),
    ];
}
