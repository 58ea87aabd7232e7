namespace Tarnwel.Engine;

/// <summary>Factors on the colour of a <see cref="Selectable"/>'s graphic, one for each of its states.</summary>
public record struct Tints(Color Normal, Color Highlighted, Color Pressed, Color Selected, Color Disabled, float FadeSeconds)
{
    public static readonly Tints Standard = new(
        Normal: Color.White,
        Highlighted: new(0.96f, 0.96f, 0.96f),
        Pressed: new(0.78f, 0.78f, 0.78f),
        Selected: new(0.96f, 0.96f, 0.96f),
        Disabled: new(0.78f, 0.78f, 0.78f, 0.5f),
        FadeSeconds: 0.1f);
}
