namespace Tarnwel;

/// <summary>A menu of pictures that leads a developer through a few choices.</summary>
public static partial class AssemblyMenu
{
    public sealed record Step(string Title, List<Option> Options);
    public sealed record Option(string Title, Sprite Icon);

    /// <summary>The picture of what the chosen options make, the lowest layer first.</summary>
    public delegate List<(Sprite sprite, Vector2 offset)> Preview(int[] chosen);

    /// <summary>Does something at the place of a right click.</summary>
    public sealed partial class RightPress : Component;
}
