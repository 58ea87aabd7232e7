namespace Tarnwel;

/// <summary>The part that a turret's printer lacks.</summary>
[NotSaved("деталь турели: взята ли она, пишет лаборатория (TurretLabSave.partGone)")]
public sealed partial class TurretPart : Entity, IHaul
{
    public static readonly Vector2 SEAT_DEF = new(0, 12);

    [Party] public static readonly List<TurretPart> All = [];

    /// <summary>Where it lies in its printer.</summary>
    [Lasting(Because.TOOL)] public static Vector2 Seat = SEAT_DEF;

    public Turret Owner;
    public bool Hidden;

    [Unbuilt] public void Init(float x, Turret owner) => X = x;

    [Unbuilt] public bool HaulReady => false;
    public bool Reserved { get; set; }
    [Unbuilt] public float HaulX => 0;
    [Unbuilt] public Vector2 HaulAt() => default;
    [Unbuilt] public float HaulTop => 0;
    [Unbuilt] public void Hauled() { }
    [Unbuilt] public bool HaulToBelt => false;
    [Unbuilt] public Vector2 HaulDropAt() => default;
    [Unbuilt] public void Delivered() { }
    [Unbuilt] public string HaulSheet => "";
}
