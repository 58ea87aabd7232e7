namespace Tarnwel;

/// <summary>A turret, from the heap that it lies in to its finished mast.</summary>
[Serializable]
public sealed class TurretSave
{
    public float x;
    public int side, state, tiers;
    public float paid, printT, driveTo, digPaid;
    public bool digOrdered;
    public float digT;
    public bool tagged;
}
