namespace Tarnwel;

/// <summary>Contact holds, by the name of a leg's sheet, both ends of the sole that rests on the ground in each frame.</summary>
public static partial class TitanFeetData
{
    /// <summary>Both ends of a lifted foot.</summary>
    public const short Air = short.MinValue;
}
