namespace Tarnwel.Engine;

/// <summary>Cuts what asks for it by a sprite's opaque texels. Several act as one.</summary>
public sealed class SpriteMask : Component
{
    public Sprite? Sprite { get; set; }
    public float AlphaCutoff { get; set; } = 0.5f;

    /// <summary>Acts only on renderers above the back (not on it) up to the front.</summary>
    public bool CustomRange { get; set; }
    public string BackLayer { get; set; } = "Default";
    public int BackOrder { get; set; }
    public string FrontLayer { get; set; } = "Default";
    public int FrontOrder { get; set; }
}
