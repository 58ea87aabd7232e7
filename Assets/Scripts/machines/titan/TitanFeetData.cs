namespace Tarnwel;

/// <summary>Where the titan's feet stand in each picture.</summary>
public static partial class TitanFeetData;
