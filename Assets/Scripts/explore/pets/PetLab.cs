namespace Tarnwel;

/// <summary>The building where pets live and planks are banked.</summary>
[NotSaved("лаборатория питомцев: что в ней, пишет зал питомцев (PetHall.Capture)")]
public sealed partial class PetLab : Entity
{
    /// <summary>The room under it.</summary>
    [Unbuilt] public SecretLab Inside { get; private set; }

    /// <summary>The couriers are bringing a pet in; nobody else can enter.</summary>
    public bool Busy;

    /// <summary>How far the gate is open, 0 to 1.</summary>
    [Unbuilt] public float GateOpen => 0;

    /// <summary>With twinsHome, the two couriers sleep on its roof.</summary>
    [Unbuilt] public static PetLab Spawn(World w, float x, bool twinsHome) => null;
}
