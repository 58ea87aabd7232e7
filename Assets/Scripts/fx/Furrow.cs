namespace Tarnwel;

/// <summary>Scratches in the ground where something was dragged.</summary>
public sealed partial class Furrow : Component
{
    [Unbuilt] public static void Scrape(float from, float to) { }
}
