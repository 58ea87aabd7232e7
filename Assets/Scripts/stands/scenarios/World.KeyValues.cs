namespace Tarnwel;

/// <summary>Reads the values of launch keys.</summary>
public partial class World
{
    /// <summary>The stand of this name, in Russian or English; the empty ground for any other word.</summary>
    [Unbuilt] public static Sandbox.Preset PresetByName(string name) => Sandbox.Preset.Empty;

    /// <summary>Left or right, in Russian or English.</summary>
    [Unbuilt] public void TryStealSide(string side) { }

    /// <summary>When which seat's hero is to fall.</summary>
    [Unbuilt] public void CoopDieParse(string list) { }

    /// <summary>From which file the leak test loads, and at which tick.</summary>
    [Unbuilt] public static void LeakKey(string arg) { }
}
