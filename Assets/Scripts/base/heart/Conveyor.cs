namespace Tarnwel;

/// <summary>The belt that brings ore into the robot factory: drones load its plates, the factory's arm empties them.</summary>
public sealed partial class Conveyor : Entity
{
    [Unbuilt] public void Init(float x, int band) => X = x;

    /// <summary>Loaded plates, 0 to 3.</summary>
    [Unbuilt] public int Count => 0;
    [Unbuilt] public bool HasOre => false;

    /// <summary>A free plate, −1 for none.</summary>
    [Unbuilt] public int FreeSlot() => -1;
    [Unbuilt] public Vector2 DropAt(int slot) => default;

    /// <summary>Where the drone lands.</summary>
    [Unbuilt] public Vector2 PadAt() => default;

    /// <summary>Loads a chunk; answers the plate that it lies on, −1 when there was no room.</summary>
    [Unbuilt] public int PutOre(int slot) => -1;

    /// <summary>Takes a chunk off again.</summary>
    [Unbuilt] public bool TakeBack() => false;

    /// <summary>The factory wants the next chunk.</summary>
    [Unbuilt] public void Consume() { }

    /// <summary>A chunk is asked for or on its way.</summary>
    [Unbuilt] public bool Feeding => false;

    /// <summary>A chunk is in the claw or just inside.</summary>
    [Unbuilt] public bool Delivering => false;
    [Unbuilt] public bool TakeDelivered() => false;

    /// <summary>Lets the arm look for ore that isn't there.</summary>
    [Unbuilt] public void Search() { }

    /// <summary>The arm takes the chunk off a plate, and has brought it in.</summary>
    [Unbuilt] public bool Lift(int slot) => false;
    [Unbuilt] public void Delivered() { }

    [Unbuilt] public string Report() => "";
    [Unbuilt] public List<bool> Capture() => [];
    [Unbuilt] public void Restore(List<bool> slots) { }
}
