using static Tarnwel.Art.Form;
using static Tarnwel.Art.WarCasting;

namespace Tarnwel.Art;

/// <summary>The titan's skeleton in one frame. Shifts are whole pixels away from its stance, turns are radians to the left.</summary>
/// <param name="Spread">How far the far hip lies ahead of the near one.</param>
/// <param name="Wind">The flag's wave comes round once from 0 to 1.</param>
readonly record struct TitanPose(Vector2 Body, Vector2 Head, Vector2 Gun, WarFoot Near, WarFoot Far, float Spread, float Wind)
{
    public static readonly TitanPose Standing = new(default, default, default, new(V(-22, 16)), new(V(22, 16)),
        Spread: 30, Wind: 0);

    /// <summary>The trunk bows about the pelvis, and the gun swings about the near elbow.</summary>
    public float Lean { get; init; }
    public float GunTurn { get; init; }

    /// <summary>How far the mast with the flag is drawn in, 0 to 1.</summary>
    public float Struck { get; init; }

    /// <summary>How far the far hand has gone from the gun to the chin, where a pilot steps on it, 0 to 1.</summary>
    public float Offered { get; init; }

    public LegJoints NearLeg => TitanLegs.Leg.Reach(TitanLegs.Leg.Hip + Body, Near);
    public LegJoints FarLeg => TitanLegs.Leg.Reach(TitanLegs.Leg.Hip + Body + V(Spread, 0), Far);

    /// <summary>Where a point of the standing trunk has got to.</summary>
    public Vector2 OnTrunk(Vector2 p) => TitanTrunk.Pelvis + Body + Swing(p - TitanTrunk.Pelvis, Lean);

    /// <summary>Where a point of the resting gun has got to.</summary>
    public Vector2 OnGun(Vector2 p) => TitanArms.Elbow + Gun + Swing(p - TitanArms.Elbow, GunTurn);
}
