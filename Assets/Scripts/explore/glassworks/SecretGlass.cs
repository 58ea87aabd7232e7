namespace Tarnwel;

/// <summary>The room behind the glassworks' plug.</summary>
public sealed partial class SecretGlass : Component;
