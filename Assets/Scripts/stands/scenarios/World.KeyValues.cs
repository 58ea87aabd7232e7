using System.Globalization;

namespace Tarnwel;

// Reads the values of launch keys.
public partial class World
{
    /// <summary>Returns the stand that a word names; the empty ground for any other word.</summary>
    public static Sandbox.Preset PresetByName(string name) => Normalized(name) switch
    {
        "стрельбище" => Sandbox.Preset.Polygon,
        "огород"     => Sandbox.Preset.Garden,
        "парад"      => Sandbox.Preset.Parade,
        "двор"       => Sandbox.Preset.Yard,
        "стыковка"   => Sandbox.Preset.Fit,
        "рюкзак" or "рюкзаки" or "полигон рюкзаков" or "packs" => Sandbox.Preset.Packs,
        "титан" or "titan" or "полигон титана" => Sandbox.Preset.Titan,
        "ракета" or "rocket" or "полигон ракеты" => Sandbox.Preset.Rocket,
        _ => Sandbox.Preset.Empty,
    };

    /// <summary>
    /// Reads on which side the tree stands that is to be stolen, in Russian or English. Any other word changes nothing.
    /// </summary>
    public void TryStealSide(string side) => stealSide = Normalized(side) switch
    {
        "left" or "l" or "слева" => -1,
        "right" or "r" or "справа" => 1,
        _ => stealSide,
    };

    static string Normalized(string value) => (value ?? "").Trim().ToLowerInvariant();

    /// <summary>
    /// Reads which heroes are to fall, and when: "0@5,1@8" means that of seat 0 after 5 seconds and that of seat 1 after 8.
    /// </summary>
    public void CoopDieParse(string list)
    {
        foreach (string item in list.Split(','))
            if (item.Split('@') is [var seat, var time] && int.TryParse(seat, out int who) &&
                float.TryParse(time, NumberStyles.Float, CultureInfo.InvariantCulture, out float at))
                coopDie.Add((who, at));
    }

    /// <summary>Reads the party that the leak test (see TwinRun) goes on from, and at which tick, joined by an at sign.</summary>
    public static void LeakKey(string arg)
    {
        int at = arg.LastIndexOf('@');
        if (at > 0 && int.TryParse(arg.AsSpan(at + 1), out TwinRun.leakAt)) TwinRun.leakPath = Path.GetFullPath(arg[..at]);
    }
}
