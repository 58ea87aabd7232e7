namespace Tarnwel;

/// <summary>The peaceful animals of a world.</summary>
public sealed partial class Fauna : Component
{
    public static Fauna I;

    /// <summary>Where a kind of animal is at home.</summary>
    public enum Haunt { Pasture, Woods, Dunes }

    [Unbuilt]
    public partial class Kind;
}
