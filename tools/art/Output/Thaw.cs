using System.Text;
using Tarnwel.Tools;

namespace Tarnwel.Art;

/// <summary>
/// What a thaw does to a sheet with snow on it. The sheet is painted once more without the snow, and where the two differ, the
/// alpha of a pixel tells what it turns into: one of a few colours, or nothing. So this takes no memory, and other materials draw
/// the snow as if it were opaque. The game's materials read it by Melt.part.
/// </summary>
static class Thaw
{
    /// <summary>Alpha of what melts away. Those above it, up to 254, stand for the colours, in their order.</summary>
    const int Gone = 224;

    /// <summary>Alpha from which a film is written as fully opaque, as its own alpha would be read as a colour.</summary>
    const int NearlyOpaque = 240;

    static readonly Rgb[] Colours =
    [
        .. Tones(WinterRamps.Sprout, Tone.Shadow, Tone.High), .. Tones(WinterRamps.Mud, Tone.Shadow, Tone.High),
        .. Tones(WinterRamps.Dusk, Tone.Shadow, Tone.High), .. Tones(WinterRamps.Needle, Tone.Outline, Tone.Lit),
        .. Tones(WinterRamps.Concrete, Tone.Shadow, Tone.High), .. Tones(Ramp.Bark, Tone.Outline, Tone.Lit),
        .. Tones(WinterRamps.Glacier, Tone.Shadow, Tone.High), .. Tones(FarRamps.Plaster, Tone.Base, Tone.Lit),
    ];

    static IEnumerable<Rgb> Tones(Ramp ramp, int from, int to) => Enumerable.Range(from, to - from + 1).Select(tone => ramp[tone]);

    /// <summary>Returns an alpha that isn't taken for a colour.</summary>
    public static byte Plain(int alpha) => (byte)(alpha < Gone ? alpha : alpha < NearlyOpaque ? Gone - 1 : 255);

    /// <summary>Returns the alpha of an opaque pixel that a thaw turns into another, or takes away.</summary>
    public static byte Alpha(Rgb snowy, Rgb? bare)
    {
        if (bare is not { } wanted) return Gone;
        int nearest = Enumerable.Range(0, Colours.Length).MinBy(i => Apart(Colours[i], wanted));
        return Apart(snowy, wanted) <= Apart(Colours[nearest], wanted) ? (byte)255 : (byte)(Gone + 1 + nearest);
    }

    /// <summary>How much two colours differ. Another hue is worse than another brightness.</summary>
    static int Apart(Rgb a, Rgb b)
    {
        int red = a.R - b.R, green = a.G - b.G, blue = a.B - b.B, light = (3 * red + 6 * green + blue) / 10;
        return 2 * (light * light + (red - green) * (red - green)) + (blue - green) * (blue - green);
    }

    /// <summary>Writes the colours for the game's materials, which include this file.</summary>
    public static void WriteColours()
    {
        var text = new StringBuilder($"""
            // What comes to light under snow, as the art tool has written it into the sheets.
            const float GONE = {Gone}.0;
            const int BARE[{Colours.Length}] = int[](
            """);
        for (int i = 0; i < Colours.Length; i++)
            text.Append(i % 10 == 0 ? "\n    " : " ").Append($"0x{Colours[i].R:X2}{Colours[i].G:X2}{Colours[i].B:X2}")
                .Append(i < Colours.Length - 1 ? "," : ");\n");
        string folder = Directory.CreateDirectory(Path.Combine(Project.Made, "Materials")).FullName;
        File.WriteAllText(Path.Combine(folder, "Bare.part"), text.ToString());
    }
}
