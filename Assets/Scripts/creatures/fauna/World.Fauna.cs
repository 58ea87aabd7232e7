namespace Tarnwel;

public sealed partial class World
{
    public Fauna fauna;
    public Fauna Fauna => fauna;
}
