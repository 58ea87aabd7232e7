namespace Tarnwel;

/// <summary>The ring that a rocket leaves when it breaks the sound barrier.</summary>
public sealed partial class SonicBoom : Component;
