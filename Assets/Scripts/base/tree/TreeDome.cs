namespace Tarnwel;

/// <summary>The picture of the tree's dome, so that the tools can find the tree by it.</summary>
public sealed partial class TreeDome : Component
{
    public TreeCore Tree;
    public float X => Tree.Lives() ? Tree.X : Object.Position.X;
}
