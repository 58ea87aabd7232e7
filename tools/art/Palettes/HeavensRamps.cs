using static Tarnwel.Art.Ramp;

namespace Tarnwel.Art;

/// <summary>What shines by itself in the sky, where no other lamp reaches.</summary>
static class HeavensRamps
{
    public static readonly Ramp
        Ocean = Lamp(0x16264A, 0x2C5C8E, 0x4C94BC, 0x9CD8E4), Land = Lamp(0x1E2C3C, 0x4C6C54, 0x84985C, 0xC8C88C),
        Cloud = Lamp(0x3A4668, 0x8094B8, 0xC4D2E2, 0xFAFCFF), Moon = Lamp(0x34364C, 0x787A90, 0xB4B4C0, 0xEEEAE4);

    /// <summary>The pale light of a far planet, from hardly seen to full: its dark side melts into the sky.</summary>
    public static readonly Ramp[] Pale =
        [.. Enumerable.Range(0, 24).Select(i => new Ramp(0xFFF6EA, 0xFFF6EA, 0xFFF6EA, 0xFFF6EA) { Opacity = i / 23f })];

    /// <summary>No colour but three measures for a shader, each from 0 to 15.</summary>
    public static Ramp Measures(int red, int green, int blue) =>
        measures[red << 8 | green << 4 | blue] ??= Lamp(0, (red << 16 | green << 8 | blue) * 17, 0, 0);

    static readonly Ramp[] measures = new Ramp[4096];
}
