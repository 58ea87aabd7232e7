using System.Globalization;

namespace Tarnwel.Sound.Output;

/// <summary>A line of clips.tsv, by which this program knows what it has made. The game doesn't read it.</summary>
/// <param name="Loop">Whether the clip is made to be played round and round.</param>
/// <param name="GainDb">Gain that the clip was written with: 0 for the loudest, such as large explosions, else below 0.</param>
sealed record Row(string Name, string Family, double Seconds, bool Loop, double GainDb)
{
    public const string Titles = "name\tfamily\tseconds\tloop\tmix_db";

    public static Row Read(string line) => line.Split('\t') is [var name, var family, var seconds, var loop, var mix]
        ? new(name, family, Number(seconds), loop == "1", Number(mix))
        : throw new FormatException($"Not a line of clips.tsv: {line}");

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{Name}\t{Family}\t{Seconds:0.000}\t{(Loop ? 1 : 0)}\t{GainDb}");

    static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
