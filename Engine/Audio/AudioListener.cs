namespace Tarnwel.Engine;

/// <summary>Without one in the scene nothing is heard.</summary>
public sealed class AudioListener : Component;
