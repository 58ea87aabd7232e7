namespace Tarnwel;

/// <summary>The lids over the titan's shaft, and the deck that lifts it.</summary>
public sealed partial class TitanHatch : Component
{
    public enum Phase { Closed, Opening, Rising, Settling, Holding, Unfolding, Up, Folding, Sinking, Closing }

    /// <summary>The height of the lids.</summary>
    public const float Top = 37;

    [Unbuilt] public Phase State { get; private set; }

    /// <summary>The titan stays below.</summary>
    public bool HoldTitan;
    [Unbuilt] public float X => 0;

    /// <summary>Over an empty shaft without a titan.</summary>
    [Unbuilt] public void Init(TitanRig rig, int order) { }

    /// <summary>Opens and raises the titan.</summary>
    [Unbuilt] public void Play() { }

    /// <summary>Takes the titan down again.</summary>
    [Unbuilt] public void Stow() { }
    [Unbuilt] public void Tick(float dt) { }
}
