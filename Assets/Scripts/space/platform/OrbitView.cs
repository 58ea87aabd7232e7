namespace Tarnwel;

/// <summary>The scene of the orbit, with cameras and layers of its own.</summary>
public static partial class OrbitView
{
    public const int SKY = 28;
    public const int ORBIT = 29;
}
