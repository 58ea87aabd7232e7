/*
 * Exposes where the trap's pet is and how far its rescue has come, through two flags, Taken and
 * Home, that start false and that only DuneTrap itself can set.
 */
namespace Tarnwel;

/// <summary>What the couriers need to carry the pet home.</summary>
public sealed partial class DuneTrap
{
    [Unbuilt] public Vector2 PetAt => default;
    [Unbuilt] public bool Ready => false;
    [Unbuilt] public bool Taken { get; private set; }
    [Unbuilt] public void TakePet() { }
    [Unbuilt] public bool Home { get; private set; }
    [Unbuilt] public void Deliver() { }

    [Unbuilt] public Sprite PetHanging => null;
    [Unbuilt] public Vector2 HookL => default;
    [Unbuilt] public Vector2 HookR => default;
    [Unbuilt] public float PetShift => 0;
    [Unbuilt] public float PetSole => 0;
}
