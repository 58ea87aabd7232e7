namespace Tarnwel;

/// <summary>A short fizz of acid.</summary>
public sealed partial class AcidHiss : Component
{
    public static readonly Color VAPOR = new(0.62f, 0.94f, 0.42f, 1);

    [Unbuilt] public void Init(Vector2 pos) { }
}
