namespace Tarnwel;

/// <summary>The building where pets live and planks are banked.</summary>
public sealed partial class PetLab : Entity
{
    /// <summary>The room under it.</summary>
    [Unbuilt] public SecretLab Inside { get; private set; }

    /// <summary>With twinsHome, the two couriers sleep on its roof.</summary>
    [Unbuilt] public static PetLab Spawn(World w, float x, bool twinsHome) => null;
}
