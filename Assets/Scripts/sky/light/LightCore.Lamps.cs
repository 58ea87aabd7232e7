namespace Tarnwel;

public static partial class LightCore
{
    /// <summary>The painted lamps of one thing, kept bright in the dark.</summary>
    public sealed partial class Lamps;
}
