namespace Tarnwel;

/// <summary>How a titan dies, and what that does to everything near.</summary>
[NotSaved("гибель Титана: пока она идёт, партия не пишется")]
public sealed partial class TitanBlast : Component
{
    [Unbuilt] public static TitanBlast Begin(World w, TitanRig rig, int order, Action onBoom, Action onDone) => null;

    /// <summary>This titan is dying and hasn't blown up yet.</summary>
    [Unbuilt] public static bool Holds(TitanRig rig) => false;
}
