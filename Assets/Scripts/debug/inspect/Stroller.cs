namespace Tarnwel;

/// <summary>Walks to and fro to show how tall people are.</summary>
public sealed partial class Stroller : Component
{
    [Unbuilt]
    public void Init(string sheet, float from, float to, float startX, float speed, Material material, string caption) { }
}
