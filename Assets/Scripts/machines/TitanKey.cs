namespace Tarnwel;

/// <summary>The code that opens the titan's shaft.</summary>
public static partial class TitanKey;
