/*
 * Supplies the doctor pet's key and its maker, which PetKind.Spawn calls through the "doctor"
 * entry.
 */
namespace Tarnwel;

/// <summary>Heals robots, and raises their wrecks.</summary>
[NotSaved("питомец: дом, плату и хозяина пишет зал питомцев (PetHall.Capture)")]
public sealed partial class PetDoctor : Pet
{
    public override string Key => "doctor";

    [Unbuilt] public static PetDoctor Spawn(World w, float x, int seat) => null;
}
