namespace Tarnwel;

/// <summary>
/// A shader is compiled when it is first drawn with, which takes long. So a sample of every material is drawn behind the
/// loading screen, once in a run, and nothing stutters later.
/// </summary>
public static partial class GpuWarm
{
    [Lasting(Because.ONCE)] static bool begun, shadersDone;
    [Lasting(Because.ONCE)] static SceneObject stage;
    [Lasting(Because.ONCE)] static Material[] materials;

    /// <summary>What was made for the samples and goes with them.</summary>
    [Lasting(Because.ONCE)] static readonly List<Asset> junk = [];

    /// <summary>Real seconds at which the samples were put up, and their number.</summary>
    [Lasting(Because.ONCE)] static double stagedAt;
    [Lasting(Because.ONCE)] static int samples;

    public static bool Staged => stage.Lives();

    /// <summary>How many shaders the card has, for the log: a number that grows in play explains a stutter.</summary>
    public static string Report => begun ? $"гпу {Counters.Programs}" : "";

    public static void Begin() => begun = !App.NoGraphics;

    /// <summary>Puts one thing of each kind before the camera; false when that was done already, or can't be.</summary>
    public static bool Stage(Camera cam)
    {
        if (shadersDone || !cam.Lives() || App.NoGraphics) return false;
        (shadersDone, stagedAt, samples) = (true, Time.SinceStart, 0);
        stage = new("GpuWarm") { Position = cam.Object.Position };
        try
        {
            materials = Assets.LoadAll<Material>("Materials");
            SpriteSamples();
            MeshSamples();
            LightSamples();
            UiSamples();
            Camera.BeforeAll += CompileAll;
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
        Camera.BeforeAll -= CompileAll;
        stage.DiscardNow();
        foreach (var asset in junk) asset.DiscardNow();
        junk.Clear();
        (stage, materials) = (null, null);
        Log.Info($"Шейдеры прогреты: образцов {samples} за {(Time.SinceStart - stagedAt) * 1000:0} мс");
    }

    /// <summary>
    /// A sample reaches only a material's first pass, and only as it is drawn with a small picture: jets and smoke have several
    /// passes, and large or soft pictures take programs of their own.
    /// </summary>
    static void CompileAll()
    {
        Camera.BeforeAll -= CompileAll;
        foreach (var material in materials) _ = material.Supported;
    }
}
