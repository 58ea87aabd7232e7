namespace Tarnwel;

/// <summary>The measures of the cabin.</summary>
public static partial class SecretKit;
