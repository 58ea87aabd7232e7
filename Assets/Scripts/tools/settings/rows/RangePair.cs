using System.Reflection;

namespace Tarnwel;

/// <summary>Two neighbouring values whose titles end in «от» and «до» share a row.</summary>
public static partial class RangePair
{
    /// <summary>The «до» of a value that opens a pair, or none.</summary>
    [Unbuilt] public static FieldInfo ToOf(FieldInfo f) => null;

    /// <summary>The «от» of a value that closes a pair, or none.</summary>
    [Unbuilt] public static FieldInfo FromOf(FieldInfo f) => null;

    /// <summary>What the pair is about: its first title without the «от».</summary>
    [Unbuilt] public static string Title(string fromTitle) => fromTitle;
}
