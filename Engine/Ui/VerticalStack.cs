namespace Tarnwel.Engine;

/// <summary>Lays its children one under the other.</summary>
public sealed class VerticalStack : Component
{
    /// <summary>Left, bottom, right, top.</summary>
    public Vector4 Margins { get; set; }
    public float Spacing { get; set; }
    public TextAlign Align { get; set; }
    public bool SetsWidth { get; set; } = true;
    public bool SetsHeight { get; set; } = true;
    public bool StretchesWidth { get; set; } = true;
    public bool StretchesHeight { get; set; }
}

/// <summary>What an element asks of the stack around it; negative values leave the graphic's own.</summary>
public sealed class StackItem : Component
{
    public float MinWidth { get; set; } = -1;
    public float MinHeight { get; set; } = -1;
    public float PreferredWidth { get; set; } = -1;
    public float PreferredHeight { get; set; } = -1;
    public bool Ignored { get; set; }
}

/// <summary>Takes the size that its content prefers.</summary>
public sealed class FitToContent : Component
{
    public bool Width { get; set; }
    public bool Height { get; set; } = true;
}
