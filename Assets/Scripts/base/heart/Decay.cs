namespace Tarnwel;

/// <summary>How ruined a building is; repairmen mend it.</summary>
public sealed partial class Decay
{
    /// <summary>The sheet shows the ruin over the building, half as wide as it on each side.</summary>
    [Unbuilt] public Decay(Entity owner, string sheet, int order, float half, float ruin) => Building = owner;

    public Entity Building { get; }
    [Unbuilt] public float X => 0;

    /// <summary>0 is whole, 1 a ruin.</summary>
    [Unbuilt] public float Ruin { get; private set; }
    [Unbuilt] public bool Whole => true;
    public Robot Mender => Robot.HolderOf(Robot.Claim.Ruin, this);

    /// <summary>The places where a robot stands to mend it.</summary>
    [Unbuilt] public float SpotX(int i) => 0;
    [Unbuilt] public int SpotFacing(int i) => 1;
    [Unbuilt] public int NearestSpot(float x) => 0;

    /// <summary>A frame of work with the torch there; true when the building is whole.</summary>
    [Unbuilt] public bool Mend(float dt, Vector2 at) => false;
    [Unbuilt] public void Restore(float ruin) { }
}
