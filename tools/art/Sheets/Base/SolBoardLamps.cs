using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What the game lays over the board of sols: lamps that burn or have burst, and the skull of a lost game.</summary>
static class SolBoardLamps
{
    /// <summary>Width and height of a globe's sheet. Its foot point lies far below it, at the foot of the board.</summary>
    const int Side = 16;

    public static readonly Sheet
        Lamp = new("day_board_lamp", 3, 3, frames: 1, foot: (1, 0),
            (c, _) => c.ToneRows(V(-1, 0), Ramp.Energy, "333", "343", "333"), outlined: false, midPixel: true),
        Broken = new("day_board_lamp_broken", 3, 3, frames: 1, foot: (1, 0), (c, _) =>
        {
            c.ToneRows(V(-1, 0), Ramp.Rubber, "000", "000", "000");
            c.Dot(-1, 0, Ramp.Glass, Tone.Base);
            c.Dot(1, 2, Ramp.Glass, Tone.Shadow);
        }, outlined: false, midPixel: true),
        Skull = new("board_skull", 48, 56, frames: 1, foot: (24, 0), PaintSkull, outlined: false);

    /// <summary>
    /// The globes on top of the usual board, and of the short one, where they sit lower. Each stands for a full board of lamps;
    /// the game calls them halves.
    /// </summary>
    public static readonly Sheet[] Globes = [.. Crest("day_board", lowered: 0), .. Crest("day_board_m", SolBoard.LoweredBy)];

    static IEnumerable<Sheet> Crest(string board, int lowered) => SolBoard.Globes.SelectMany((globe, i) =>
    {
        var (at, r) = (globe.At - V(0, lowered), globe.R);
        var foot = (Side / 2 - (int)at.X, Side / 2 - (int)at.Y);
        return (Sheet[])
        [
            new(board + "_half" + i, Side, Side, frames: 1, foot, (c, _) => Burning(c, at, r), outlined: false),
            new(board + "_half_broken" + i, Side, Side, frames: 1, foot, (c, _) => Burst(c, at, r, i), outlined: false),
        ];
    });

    static void Burning(Canvas c, Vector2 at, float r)
    {
        foreach (var (x, y) in Piece.Cells(Ball(at, r - .05f)))
        {
            float off = Vector2.Distance(V(x + .5f, y + .5f), at + V(-1.5f, 2));
            c.Dot(x, y, Ramp.Energy, off <= 1.8f ? Tone.High : off <= 3.8f ? Tone.Lit : off <= r + 1 ? Tone.Base : Tone.Shadow);
        }
    }

    /// <summary>Soot and a bit of wire inside, and teeth of glass around them.</summary>
    static void Burst(Canvas c, Vector2 at, float r, int seed)
    {
        var hole = Bite(at + V(.5f, 1.5f), r - .5f, r - .5f, seed: seed);
        foreach (var (x, y) in Piece.Cells(Ball(at, r - .05f)))
            if (hole.NormalAt(V(x + .5f, y + .5f)) != null) c.Dot(x, y, Ramp.Rubber, Tone.Outline);
            // Glass is bright right below the hole.
            else c.Dot(x, y, Ramp.Glass, hole.NormalAt(V(x + .5f, y + 1.5f)) != null ? Tone.High : Tone.Shadow);
        c.Line(at - V(0, 3), at + V(1, 0), Ramp.Copper, Tone.Shadow);
    }

    /// <summary>A hologram: bright at its edges, with every third row dimmer.</summary>
    static void PaintSkull(Canvas c, int _)
    {
        // Skull, cheeks, teeth and jaw, without the nose and a crack; then the eyes and the gaps between the teeth are cut out.
        var bone = Pod(V(0, 35), 22, 20, boxy: 2.4f).Or(Chamfer(-20, 17, 40, 12, cut: 0, cutBelow: 5))
            .Or(Chamfer(-13, 10, 26, 10, cut: 0, cutBelow: 1))
            .Or(Chamfer(-13, 0, 26, 8, cut: 0, cutBelow: 5)).Less(Poly(0, 26, 4, 17, 0, 18.5f, -4, 17))
            .Less(Poly(5, 56, 8, 56, 5, 49, 8, 44, 3, 49));
        foreach (int s in (int[])[-1, 1])
            bone = bone.Less(Pod(V(s * 10, 30), 6.5f, 5.5f, boxy: 2.6f).Turned(V(s * 10, 30), s * .3f));
        for (int x = -9; x < 10; x += 4) bone = bone.Less(Box(x + (x > 0 ? 1 : 0), 5, 1, 9));
        foreach (var (x, y) in Piece.Cells(bone))
        {
            bool edge = Outside(x - 1, y) || Outside(x + 1, y) || Outside(x, y - 1) || Outside(x, y + 1);
            // Near an edge on the lower right it is a tone darker.
            int inner = (y % 3 == 0 ? Tone.Base : Tone.Lit) - (Outside(x + 4, y - 2) ? 1 : 0);
            c.Dot(x, y, Ramp.Energy, edge ? Tone.High : inner);
        }

        bool Outside(int x, int y) => bone.NormalAt(V(x + .5f, y + .5f)) == null;
    }
}
