namespace Tarnwel;

/// <summary>Measures of the titan's pictures.</summary>
public static partial class TitanData;
