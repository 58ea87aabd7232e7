namespace Tarnwel;

// The tree frees oxygen, and a blue front spreads over the sky.
public partial class World
{
    public bool OxygenFreed;

    /// <summary>How blue the sky is where the front has passed.</summary>
    public float Oxygen;

    /// <summary>Where the front started.</summary>
    public float OxygenFrom;

    /// <summary>A cheat decides about the air.</summary>
    public bool OxyForced, OxyForcedOn;

    /// <summary>For how many seconds the front has spread.</summary>
    public float oxyRun;

    /// <summary>Half the stretch that effects on the whole world cover.</summary>
    public static float SpanHalf => WORLD_HALF + 3000;

    public bool Breathable => OxyForced ? OxyForcedOn : OxygenFreed;

    /// <summary>How far this biome's air has turned good.</summary>
    [Unbuilt] public float AirBlue => 0;

    /// <summary>How much of what the views show lies under a blue sky.</summary>
    [Unbuilt] public float FrameBlue => 0;
    [Unbuilt] public bool SkyAllBlue => false;

    /// <summary>How far the front has come, and how wide its soft edge is.</summary>
    [Unbuilt] public float OxyFront => 0;
    [Unbuilt] public float OxyEdgePx => 1;

    /// <param name="show">Only shows what it would look like.</param>
    [Unbuilt] public void ReleaseOxygen(float fromX, bool show = false) { }
    [Unbuilt] public void ToggleOxygen() { }
    [Unbuilt] public void Atmo(float delta) { }
}
