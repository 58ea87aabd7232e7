namespace Tarnwel;

/// <summary>Dust where something scrapes the ground.</summary>
public sealed partial class ScrapeDust : Component
{
    public static readonly Color DUST = new(0.59f, 0.56f, 0.54f, 1);

    [Unbuilt] public void Init(Vector2 pos, int dir, float strength) { }
}
