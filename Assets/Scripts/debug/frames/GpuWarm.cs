namespace Tarnwel;

/// <summary>
/// A shader is compiled when it is first drawn with, which takes long. So a sample of every material is drawn once in a run:
/// behind the loading screen, or in a pause if a new party has hours to go before it needs them.
/// </summary>
public static partial class GpuWarm
{
    /// <summary>
    /// begun: true if this run draws at all. shadersDone: true as soon as the samples are put up, before any shader is compiled.
    /// </summary>
    [Lasting(Because.ONCE)] static bool begun, shadersDone;

    /// <summary>Parent of the samples while they are drawn.</summary>
    [Lasting(Because.ONCE)] static SceneObject stage;

    /// <summary>Meshes and sprites that were made for the samples and are destroyed with them.</summary>
    [Lasting(Because.ONCE)] static readonly List<Asset> junk = [];

    /// <summary>Real seconds at which the samples were put up, and their number.</summary>
    [Lasting(Because.ONCE)] static double stagedAt;
    [Lasting(Because.ONCE)] static int samples;

    /// <summary>Whether samples stand in the scene to be drawn.</summary>
    public static bool Staged => stage.Lives();

    /// <summary>How many shaders the card has, for the log: a number that grows in play explains a stutter.</summary>
    public static string Report => begun ? $"гпу {Counters.CompiledShaders}" : "";

    public static void Begin() => begun = !App.NoGraphics;

    /// <summary>
    /// Puts a sample of each material in front of the camera; returns false if that was done already or isn't possible.
    /// </summary>
    /// <param name="newParty">True for a new party in the first biome: materials of what comes late in the game can wait.</param>
    public static bool Stage(Camera cam, bool newParty)
    {
        if (shadersDone || !cam.Lives() || App.NoGraphics) return false;
        (shadersDone, stagedAt, samples) = (true, Time.SinceStart, 0);
        stage = new("GpuWarm") { Position = cam.Object.Position };
        try
        {
            var materials = Assets.LoadAll<Material>("Materials");
            if (newParty) PutOff(materials);
            foreach (var material in materials.Except(later)) MakeSamples(material);
            AddSample<SpriteMask>("mask").Sprite = White();
            MakeLightSamples();
            MakeUiSamples();
            return true;
        }
        catch (Exception error)
        {
            Log.Warn("Прогрев шейдеров не удался — " + error.Message);
            Clear();
            return false;
        }
    }

    public static void Clear()
    {
        if (stage == null) return;
        RemoveSamples();
        Log.Info($"Шейдеры прогреты: образцов {samples} за {(Time.SinceStart - stagedAt) * 1000:0} мс");
    }

    /// <summary>Removes the samples from the scene, and destroys what was made for them.</summary>
    static void RemoveSamples()
    {
        stage.DiscardNow();
        foreach (var asset in junk) asset.DiscardNow();
        junk.Clear();
        stage = null;
    }
}
