namespace Tarnwel;

/// <summary>Which creatures come out in a night, when, and on which side.</summary>
public static partial class RaidPlan
{
    /// <summary>A kind of creature that can raid.</summary>
    public sealed partial class Breed;

    /// <summary>One creature's coming out.</summary>
    public sealed partial class Exit;

    public sealed partial class Night;
}
