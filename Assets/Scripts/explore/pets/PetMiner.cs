namespace Tarnwel;

/// <summary>Digs ore and crystal.</summary>
[NotSaved("питомец: дом, плату и хозяина пишет зал питомцев (PetHall.Capture)")]
public sealed partial class PetMiner : Pet
{
    public override string Key => "miner";

    [Unbuilt] public static PetMiner Spawn(World w, float x, int seat) => null;
}
