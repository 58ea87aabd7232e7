namespace Tarnwel.Engine;

/// <summary>All renderers below sort among themselves; to the others the whole is one thing.</summary>
public sealed class SortingGroup : Component
{
    public string SortingLayer { get; set; } = "Default";
    public int Order { get; set; }
}
