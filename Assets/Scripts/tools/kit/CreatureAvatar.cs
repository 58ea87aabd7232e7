namespace Tarnwel;

/// <summary>How a creature's portrait is framed.</summary>
public static partial class CreatureAvatar
{
    /// <summary>At scale 1 the whole picture just fits; X and Y move it by shares of the box.</summary>
    public readonly record struct Frame(float Scale, float X, float Y)
    {
        public static readonly Frame Plain = new(1, 0, 0);
    }
}
