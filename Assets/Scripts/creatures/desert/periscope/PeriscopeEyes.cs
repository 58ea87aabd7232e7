namespace Tarnwel;

/// <summary>Where the eye of a <see cref="Periscope"/> is in each frame of its sheets.</summary>
public static partial class PeriscopeEyes
{
    /// <summary>
    /// Returns how many pixels the eye is ahead of the periscope's place and above it, and its iris's diameter; null while it is
    /// under the sand or gone.
    /// </summary>
    public static Vector3? At(string sheet, int frame) =>
        table.TryGetValue(sheet, out var eyes) && frame >= 0 && frame < eyes.Length ? eyes[frame] : null;
}
