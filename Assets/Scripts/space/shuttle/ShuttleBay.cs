namespace Tarnwel;

/// <summary>The shaft with the pod that falls to the planet.</summary>
public sealed partial class ShuttleBay
{
    /// <summary>How far the released pod has fallen.</summary>
    public float Fall;

    public BiomeHolo Holo;
    public ShuttleLoader Loader;

    [Unbuilt] public float PodX => 0;
    [Unbuilt] public float PodY => 0;

    /// <summary>How far the lift has gone down.</summary>
    [Unbuilt] public float LowK => 0;
    [Unbuilt] public bool AtTop => false;
    [Unbuilt] public bool AtBottom => false;
    [Unbuilt] public bool DoorShut => false;
    [Unbuilt] public bool GateOpen => false;

    /// <summary>Nothing holds the pod any more.</summary>
    [Unbuilt] public bool Free => false;

    /// <summary>The pod has left the shaft.</summary>
    [Unbuilt] public void HidePod() { }
}
