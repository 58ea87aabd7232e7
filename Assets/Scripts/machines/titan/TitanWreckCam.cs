namespace Tarnwel;

/// <summary>Follows the titan's head after the titan blew up.</summary>
public sealed partial class TitanWreckCam : Component, World.ICamTarget
{
    [Unbuilt] public float CamX => 0;
    public float CamVx => 0;
    public int CamFace => 0;
    public float CamTop => 80;

    [Unbuilt] public static void Start(World w, float x, int seat) { }
}
