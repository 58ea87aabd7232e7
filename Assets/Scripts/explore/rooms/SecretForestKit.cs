namespace Tarnwel;

/// <summary>The measures of the forest hideout.</summary>
public static partial class SecretForestKit;
