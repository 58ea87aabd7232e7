namespace Tarnwel;

/// <summary>Looks for a newer version.</summary>
public static partial class UpdateCheck;
