namespace Tarnwel;

/// <summary>Distance makes things pale, so that what one plays with stands out.</summary>
public static partial class Pallor
{
    /// <summary>For single things in the background.</summary>
    [Unbuilt] public static Material Props => World.LitMaterial;

    /// <summary>For bulky ones.</summary>
    [Unbuilt] public static Material Big => World.LitMaterial;

    /// <summary>For what stands among the distant hills.</summary>
    [Unbuilt] public static Material Far => World.LitMaterial;

    /// <summary>Not pale, but takes on snow.</summary>
    [Unbuilt] public static Material Winter => World.LitMaterial;

    [Unbuilt] public static void Init() { }
    [Unbuilt] public static void Tint(Color haze, float air, Color lit) { }
    [Unbuilt] public static void TintFar(Color haze, float night, float veil, Color lit) { }
}
