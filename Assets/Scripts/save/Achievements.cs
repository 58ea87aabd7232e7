namespace Tarnwel;

/// <summary>The achievements.</summary>
public static partial class Achievements
{
    public sealed partial class Kind;
}
