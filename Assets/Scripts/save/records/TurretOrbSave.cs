namespace Tarnwel;

/// <summary>The eye that sits on a turret and fires.</summary>
[Serializable]
public sealed class TurretOrbSave
{
    public float x, y;
    public int state;
    public float paid;
    public bool ordered;
    public float digT;
    public bool tagged;
    public float hp;
    public bool broken;

    /// <summary>The side of its turret, 0 without one.</summary>
    public int side;
}
