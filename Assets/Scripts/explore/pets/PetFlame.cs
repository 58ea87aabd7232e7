namespace Tarnwel;

/// <summary>Burns creatures, and coughs smoke.</summary>
public sealed partial class PetFlame : Pet
{
    public override string Key => "flame";

    [Unbuilt] public static PetFlame Spawn(World w, float x, int seat) => null;
}
