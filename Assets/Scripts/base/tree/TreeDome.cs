namespace Tarnwel;

/// <summary>Makes the tree's dome a thing of its own, which the inspector can pick and describe.</summary>
public sealed partial class TreeDome : Component
{
    public TreeCore Tree;
    public float X => Tree.Lives() ? Tree.X : Object.Position.X;
}
