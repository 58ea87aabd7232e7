namespace Tarnwel;

/// <summary>
/// The caravan's camp, the power bank of the desert. Its camels walk out to two oases and come back with more than they
/// took.
/// </summary>
public sealed partial class Caravan : Entity
{
    const float SLOT_LEFT = 4, SLOT_GAP = 62;

    public readonly List<Camel> Camels = [];

    [Unbuilt] public int Trips { get; private set; }
    [Unbuilt] public bool Away { get; private set; }
    [Unbuilt] public bool Unloading { get; private set; }
    public float OasisL { get; private set; }
    public float OasisR { get; private set; }
    [Unbuilt] public bool OasesPlaced => false;

    /// <summary>How far the oases lie, half a day's walk.</summary>
    public static float OasisReach => Math.Max(GameConfig.I.resources.caravanSpeed, 5) * World.SolLength / 2;

    /// <summary>The first camel's place for a camp there.</summary>
    public static float Slot0Of(float x) => x - SLOT_LEFT;
    public float SlotX(int i) => Slot0Of(X) + SLOT_GAP * i;

    /// <summary>A fresh one still has its first arrival before it.</summary>
    [Unbuilt] public void Init(float x, float oasisL, float oasisR, bool fresh) => (X, OasisL, OasisR) = (x, oasisL, oasisR);
    [Unbuilt] public List<Layout.Bulk> OasisBulks() => [];
    [Unbuilt] public CaravanSave Capture() => new();
    [Unbuilt] public void Restore(CaravanSave s) { }
    [Unbuilt] public void DebugDemo(int trip) { }

    /// <summary>Asked by a camel that would lie down.</summary>
    [Unbuilt] public bool MayKneel(Camel c) => false;
    [Unbuilt] public bool PlayerAtStand() => false;
}
