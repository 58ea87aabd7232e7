namespace Tarnwel;

/// <summary>Where the titan's eye is in each picture.</summary>
public static partial class TitanEyeData;
