namespace Tarnwel;

/// <summary>Steals the tree.</summary>
public partial class Grapple : Enemy
{
    /// <summary>Pulls at the tree or loads it.</summary>
    [Unbuilt] public bool Pulls => false;

    // How it carries the tree.
    [Unbuilt] public float CarryShift => 0;
    [Unbuilt] public float CarryY => 0;
    [Unbuilt] public bool CarryFlip => false;

    /// <summary>Goes back and forth with its load, for a show.</summary>
    [Unbuilt] public void Pace(float left, float right) { }
}
