namespace Tarnwel;

/// <summary>The stars.</summary>
public static partial class StarSky
{
    [Unbuilt] public static void Push() { }
}
