namespace Tarnwel;

/// <summary>The cryo cabin inside the derelict.</summary>
public sealed partial class SecretCabin : Component;
