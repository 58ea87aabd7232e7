namespace Tarnwel;

/// <summary>Distance makes things pale.</summary>
public static partial class Pallor
{
    [Unbuilt] public static Material Winter => null;
}
