namespace Tarnwel;

/// <summary>The peaceful animals of a world.</summary>
public partial class Fauna
{
    [Unbuilt]
    public partial class Kind;
}
