namespace Tarnwel;

/// <summary>The hideout in the dead forest.</summary>
public sealed partial class SecretForest : Component;
