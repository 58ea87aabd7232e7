namespace Tarnwel;

/// <summary>Records both seats' input to a file, or plays such a file back, so that a run can be repeated exactly.</summary>
[RunOrder(-31990)]
[NotSaved("лента ввода: живёт в своём файле")]
public sealed partial class InputTape : Component
{
    public enum Mode { Off, Record, Replay }

    [Lasting("ключ запуска")] public static Mode Kind;

    /// <summary>Where the world's fingerprints go while recording; none otherwise.</summary>
    [Unbuilt] public static string PrintsPath => null;

    /// <summary>Takes a launch key; false when it is none of the tape's.</summary>
    [Unbuilt] public static bool Key(string a) => false;
    [Unbuilt] public static void Attach(SceneObject world) { }
}
