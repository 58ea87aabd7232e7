namespace Tarnwel;

/// <summary>Lays a small mark out so that it stays sharp at any size.</summary>
public sealed partial class PixelMarks : Component
{
    [Unbuilt]
    public void Init(float buttonSize, CheatIcons.MarkIcon icon, string number, Image iconImg, Image numImg) { }
}
