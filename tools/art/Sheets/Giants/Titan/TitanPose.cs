using static Tarnwel.Art.Form;
using static Tarnwel.Art.WarPart;

namespace Tarnwel.Art;

/// <summary>
/// The titan's skeleton in one frame. Shifts are whole pixels away from its stance, turns are radians counter-clockwise.
/// </summary>
/// <param name="Body">Shift of the trunk. Head and gun don't follow it: theirs count from the stance, too.</param>
/// <param name="Spread">Pixels by which the far hip lies ahead of the near one.</param>
/// <param name="Wind">The flag's wave comes round once from 0 to 1.</param>
readonly record struct TitanPose(Vector2 Body, Vector2 Head, Vector2 Gun, WarFoot NearFoot, WarFoot FarFoot, float Spread, float Wind)
{
    public static readonly TitanPose Standing = new(default, default, default, new(V(-22, 16)), new(V(22, 16)),
        Spread: 30, Wind: 0);

    /// <summary>Radians by which the trunk has turned about the pelvis; below 0 it bows forward.</summary>
    public float Lean { get; init; }

    /// <summary>Radians by which the gun has turned about the near elbow; below 0 its muzzle is lowered.</summary>
    public float GunTurn { get; init; }

    /// <summary>How far the mast with the flag is drawn in, 0 to 1.</summary>
    public float MastDrawnIn { get; init; }

    /// <summary>How far the far hand has gone from the gun to the chin, where a pilot steps on it, 0 to 1.</summary>
    public float HandOffered { get; init; }

    public LegJoints NearLeg => TitanLegs.Leg.Reach(TitanLegs.Leg.Hip + Body, NearFoot);
    public LegJoints FarLeg => TitanLegs.Leg.Reach(TitanLegs.Leg.Hip + Body + V(Spread, 0), FarFoot);

    /// <summary>Where a point of the standing trunk has got to.</summary>
    public Vector2 OnTrunk(Vector2 p) => TitanTrunk.Pelvis + Body + Rotate(p - TitanTrunk.Pelvis, Lean);

    /// <summary>Where a point of the resting gun has got to.</summary>
    public Vector2 OnGun(Vector2 p) => TitanArms.Elbow + Gun + Rotate(p - TitanArms.Elbow, GunTurn);
}
