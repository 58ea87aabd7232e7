using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>A white arrow bent into a ring, which turns counterclockwise. The game tints it.</summary>
static class RestartArrow
{
    /// <summary>Frames in which the arrow turns once round.</summary>
    const int Frames = 24;

    public static readonly Sheet Sheet = new("ui_restart", 28, 28, Frames, foot: (14, 14), (c, frame) =>
    {
        var ring = Ring(default, 10, 6.4f).Less(Slab(V(0, 0), V(0, 14), V(-14, 14), V(-14, 3)));
        var arrow = ring.Or(Slab(V(1, 2.8f), V(1, 13.6f), V(-6, 7.6f))).Turned(default, frame * MathF.Tau / Frames);
        foreach (var (x, y) in Piece.Cells(arrow)) c.Dot(x, y, MenuRamps.Sign, Tone.Base);
    }, outlined: false);
}
