namespace Tarnwel;

/// <summary>A place where a pet is stuck. Once it is free, two drones, the couriers, carry it to the lab.</summary>
public interface IPetTrap
{
    /// <summary>Where the pet stands.</summary>
    Vector2 PetAt { get; }

    /// <summary>Whether the couriers may take the pet: it is free, has shown its joy, and they don't have it yet.</summary>
    bool Ready { get; }

    /// <summary>Whether the couriers have taken the pet; this stays true once it is home.</summary>
    bool Taken { get; }

    /// <summary>Called when the couriers' ropes hold the pet: they draw it from now on, the trap no longer.</summary>
    void TakePet();

    /// <summary>Whether the pet has reached the lab.</summary>
    bool Home { get; }

    /// <summary>Called when the couriers have let the pet down into the lab.</summary>
    void Deliver();

    /// <summary>The pet's picture on the ropes.</summary>
    Sprite PetHanging { get; }

    /// <summary>Where the left and the right courier's ropes hold the pet, relative to its feet.</summary>
    Vector2 HookL { get; }
    Vector2 HookR { get; }

    /// <summary>Pixels by which the picture on the ropes is moved to the right of the pet's feet.</summary>
    float PetShift { get; }

    /// <summary>Pixels by which that picture reaches below the pet's feet.</summary>
    float PetSole { get; }
}
