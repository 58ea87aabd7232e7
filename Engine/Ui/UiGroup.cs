namespace Tarnwel.Engine;

/// <summary>Fades, stops or lets through everything below.</summary>
public sealed class UiGroup : Component
{
    public float Alpha { get; set; } = 1;
    public bool Interactable { get; set; } = true;
    public bool CatchesPointer { get; set; } = true;
}
