namespace Tarnwel;

/// <summary>Where each pet is, and whose.</summary>
public static partial class PetHall
{
    /// <summary>It has been brought to the lab.</summary>
    [Unbuilt] public static bool Home(int i) => false;

    /// <summary>The seat, −1 for nobody.</summary>
    [Unbuilt] public static int Owner(int i) => -1;
    public static bool Bought(int i) => Owner(i) >= 0;

    /// <summary>The first other pet of this seat, −1 for none.</summary>
    [Unbuilt] public static int OwnedBy(int seat, int except) => -1;

    /// <summary>The pet itself, when it is in the world.</summary>
    [Unbuilt] public static Pet Live(int i) => null;

    /// <summary>A bought pet comes down from its pedestal.</summary>
    [Unbuilt] public static void Release(int i, SecretGuests room, Vector2 perch, int face) { }

    /// <summary>Takes the pet out of the world.</summary>
    [Unbuilt] public static void Recall(int i) { }

    /// <summary>It waits in the hangar, at the slot of its owner's walker.</summary>
    [Unbuilt]
    public static bool WaitAt(int i, out SecretGuests room, out float slotX)
    {
        room = null;
        slotX = 0;
        return false;
    }
}
