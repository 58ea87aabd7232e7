namespace Tarnwel;

/// <summary>Heals robots, and raises their wrecks.</summary>
public sealed partial class PetDoctor : Pet
{
    public override string Key => "doctor";

    [Unbuilt] public static PetDoctor Spawn(World w, float x, int seat) => null;
}
