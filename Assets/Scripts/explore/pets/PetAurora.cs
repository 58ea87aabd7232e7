/*
 * Supplies the aurora pet's key and the Spawn method that PetKind.All stores as its maker.
 */
namespace Tarnwel;

/// <summary>Spellbinds creatures with a small aurora.</summary>
[NotSaved("питомец: дом, плату и хозяина пишет зал питомцев (PetHall.Capture)")]
public sealed partial class PetAurora : Pet
{
    public override string Key => "aurora";

    [Unbuilt] public static PetAurora Spawn(World w, float x, int seat) => null;
}
