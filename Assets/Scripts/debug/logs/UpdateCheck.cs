namespace Tarnwel;

/// <summary>Looks for a newer version.</summary>
public static partial class UpdateCheck
{
    /// <summary>There is one.</summary>
    [Lasting(Because.PROGRAM), Unbuilt] public static bool Available { get; private set; }
}
