namespace Tarnwel;

/// <summary>Contact holds, by the name of a leg's sheet, both ends of the sole that rests on the ground in each frame.</summary>
public static partial class TitanFeetData
{
    /// <summary>Stands for both ends of a foot that is in the air.</summary>
    public const short Air = short.MinValue;
}
