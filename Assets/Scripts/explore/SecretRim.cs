namespace Tarnwel;

/// <summary>Pictures with a dark outline around them.</summary>
public static partial class SecretRim;
