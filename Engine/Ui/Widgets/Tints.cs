namespace Tarnwel.Engine;

/// <summary>Factors on the target graphic's own colour, by state.</summary>
public record struct Tints(Color Normal, Color Highlighted, Color Pressed, Color Selected, Color Disabled, float FadeSeconds)
{
    public static readonly Tints Standard =
        new(Color.White, new(0.96f, 0.96f, 0.96f), new(0.78f, 0.78f, 0.78f), new(0.96f, 0.96f, 0.96f), new(0.78f, 0.78f, 0.78f, 0.5f), 0.1f);
}
