namespace Tarnwel;

/// <summary>Decides which hologram teaches the player what now.</summary>
public sealed partial class SecretHints : Component;
