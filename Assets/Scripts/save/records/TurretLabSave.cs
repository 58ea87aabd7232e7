namespace Tarnwel;

/// <summary>A buried laboratory that holds a part for a turret.</summary>
[Serializable]
public sealed class TurretLabSave
{
    public float x;
    public int kind, state;
    public float paid, clearT;
    public bool partGone, tagged;
}
