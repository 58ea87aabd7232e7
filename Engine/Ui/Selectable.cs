namespace Tarnwel.Engine;

/// <summary>Factors on the target graphic's own colour, by state.</summary>
public record struct Tints(Color Normal, Color Highlighted, Color Pressed, Color Selected, Color Disabled, float FadeSeconds)
{
    public static readonly Tints Standard =
        new(Color.White, new(0.96f, 0.96f, 0.96f), new(0.78f, 0.78f, 0.78f), new(0.96f, 0.96f, 0.96f), new(0.78f, 0.78f, 0.78f, 0.5f), 0.1f);
}

/// <summary>Something in the interface that can be pressed.</summary>
public abstract class Selectable : Component
{
    public UiObject Box => (UiObject)Object;
    public bool Interactable { get; set; } = true;

    /// <summary>The tinted graphic; its own object's until it is set.</summary>
    public Graphic? Target { get; set; }
    public Tints Tints { get; set; } = Tints.Standard;

    /// <summary>No tint at all when false.</summary>
    public bool Tinted { get; set; } = true;
}
