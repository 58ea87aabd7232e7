namespace Tarnwel;

/// <summary>The pet hall: each list has one entry for each pet, in the order of <see cref="PetHall.Keys"/>.</summary>
[Serializable]
public sealed class PetHallSave
{
    /// <summary>Whether the pet has been brought to the lab. It stays true when a player takes the pet along.</summary>
    public List<bool> home = [];

    /// <summary>Memory planks (collected finds) that players have paid for the pet.</summary>
    public List<int> paid = [];

    /// <summary>The player who owns the pet: 1 or 2; 0 for nobody.</summary>
    public List<int> owner = [];

    /// <summary>Kind of the walker at which the pet waits in the hangar, by its id; empty if it doesn't wait.</summary>
    public List<string> wait = [];
}
