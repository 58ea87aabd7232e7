namespace Tarnwel;

/// <summary>Follows the titan's head after the titan blew up.</summary>
public sealed partial class TitanWreckCam : Component;
