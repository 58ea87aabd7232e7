namespace Tarnwel;

/// <summary>Where the titan's feet rest on the ground, by the name of a leg's sheet.</summary>
public static partial class TitanFeetData
{
    /// <summary>Stands for both ends of a foot that is in the air.</summary>
    public const short Air = short.MinValue;
}
