namespace Tarnwel.Engine;

/// <summary>Something drawn in a rectangle of the interface.</summary>
public abstract class Graphic : Component
{
    public UiObject Box => (UiObject)Object;
    public Color Color { get; set; } = Color.White;
    public Material? Material { get; set; }

    /// <summary>Whether the pointer stops at it, however transparent it is.</summary>
    public bool CatchesPointer { get; set; } = true;
    public bool Maskable { get; set; } = true;

    public virtual float PreferredWidth => 0;
    public virtual float PreferredHeight => 0;
}
