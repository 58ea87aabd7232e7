namespace Tarnwel;

/// <summary>The room under the pet lab, where planks are paid in and pets are swapped.</summary>
public sealed partial class SecretLab : Component
{
    [Unbuilt] public void Init(PetLab lab) { }

    /// <summary>Somebody wants in or out.</summary>
    [Unbuilt] public bool GateWanted() => false;

    /// <summary>Where the pet of this place sits; false for a place that doesn't exist.</summary>
    [Unbuilt]
    public bool Pedestal(int i, out SecretGuests room, out Vector2 perch)
    {
        room = null;
        perch = default;
        return false;
    }
}
