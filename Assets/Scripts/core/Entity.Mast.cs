namespace Tarnwel;

public partial class Entity
{
    [Unbuilt] void DrawEnergyMast() { }
}
