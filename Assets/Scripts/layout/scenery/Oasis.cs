namespace Tarnwel;

/// <summary>A spring in the desert.</summary>
[NotSaved("оазис: место пишет караван (Caravan.Capture)")]
public sealed partial class Oasis : Entity
{
    [Unbuilt] public float HalfW { get; private set; }
    [Unbuilt] public float Tall { get; private set; }
    [Unbuilt] public void Init(float x, string sheet) { }
}
