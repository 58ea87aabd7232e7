namespace Tarnwel;

/// <summary>The catalogue of props.</summary>
public static partial class PropKit
{
    public sealed partial class Kind;
}
