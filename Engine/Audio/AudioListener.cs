namespace Tarnwel.Engine;

/// <summary>Without one in the scene nothing is heard.</summary>
public sealed class AudioListener : Component
{
    static int count;

    internal static bool Present => count > 0;

    internal override void Shown() => count++;
    internal override void Hidden() => count--;
}
