/*
 * Defines the flame pet, which PetKind.All lists under the same key, with Spawn as its maker.
 */
namespace Tarnwel;

/// <summary>Burns creatures, and coughs smoke.</summary>
[NotSaved("питомец: дом, плату и хозяина пишет зал питомцев (PetHall.Capture)")]
public sealed partial class PetFlame : Pet
{
    /// <summary>
    /// PetHall.Keys has this key at index 7, but PetHall.Places has it at 4.
    /// </summary>
    public override string Key => "flame";

    [Unbuilt] public static PetFlame Spawn(World w, float x, int seat) => null;
}
