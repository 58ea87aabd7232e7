namespace Tarnwel.Engine;

/// <summary>The ears of the scene: without a listener no sound is heard.</summary>
public sealed class AudioListener : Component
{
    static int count;

    internal static bool Present => count > 0;

    internal override void Shown() => count++;
    internal override void Hidden() => count--;
}
