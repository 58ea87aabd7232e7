namespace Tarnwel;

/// <summary>What holds a pet until the couriers fetch it.</summary>
public interface IPetTrap
{
    /// <summary>Where the pet stands.</summary>
    Vector2 PetAt { get; }

    /// <summary>Whether the pet is free, and has shown its joy.</summary>
    bool Ready { get; }

    /// <summary>Whether the couriers have the pet.</summary>
    bool Taken { get; }
    void TakePet();

    /// <summary>Whether the pet has reached the lab.</summary>
    bool Home { get; }
    void Deliver();

    /// <summary>The picture on the ropes, where the ropes hold it, and how it lies around the pet's feet.</summary>
    Sprite PetHanging { get; }
    Vector2 HookL { get; }
    Vector2 HookR { get; }
    float PetShift { get; }
    float PetSole { get; }
}
