using Tarnwel.Tools;

namespace Tarnwel.Art;

/// <summary>The noise that the game's clouds are cut from, which takes too long to compute while a player waits.</summary>
static class Clouds
{
    public static void Make()
    {
        string path = Path.Combine(Project.Made, "sky_noise.bytes");
        byte[] texels = SkyNoise.Texels();
        if (!File.Exists(path) || !texels.AsSpan().SequenceEqual(File.ReadAllBytes(path))) File.WriteAllBytes(path, texels);
    }
}
