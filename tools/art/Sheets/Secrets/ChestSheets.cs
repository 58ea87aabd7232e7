using static Tarnwel.Art.Form;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.Timing;

namespace Tarnwel.Art;

/// <summary>
/// The memory plank and its plain chest. The game draws the plank behind its chest, so that a chest has nothing but clear glass
/// where the plank is to be seen.
/// </summary>
static class ChestSheets
{
    /// <summary>Frames in which a wave of light runs through the plank's cells.</summary>
    const int Breath = 12;

    /// <summary>
    /// A slip of dark glass with three cells of amber, through which a wave of light runs, and gilt contacts. The game has its size
    /// as MemoryPlank.PW and PH.
    /// </summary>
    public static readonly Sheet Plank = new("chest_plank", 8, 20, Breath, foot: (4, 0), (c, frame) =>
    {
        c.ToneRows(V(-4, 3), Ramp.SteelLight, [".444443.", "43333321", .. Enumerable.Repeat("30000001", 14), "22221111"]);
        c.ToneRows(V(-4, 0), Brass, "23232322", ".4.4.3.2", ".3.3.2.1");
        for (int y = 0; y < 14; y++)
            for (int x = 0; x < 4 && y % 5 != 4; x++)
            {
                float wave = MathF.Cos((frame / (float)Breath + y / 20f) * MathF.Tau);
                c.Dot(x - 2, 4 + y, Gold, (int)MathF.Round(2.7f + wave * .9f - (x == 3 || y % 5 == 0 ? .8f : 0)));
            }
    }, outlined: false);

    /// <summary>The chest opens: its lamps come on, its lids swing out, and a deck rises by five pixels.</summary>
    public static readonly Sheet Plain = new("chest_memory", 76, 44, frames: 57, foot: (38, 2), (c, frame) =>
    {
        var p = new Piece(-22, 0, 44, 26, seed: 3);
        p.Add(Drum(-8, 12, 16, 5 + MathF.Round(5 * Eased(frame, from: 34, to: 41))), Ramp.SteelLight.Brighter(.5f));
        p.Panel(p.Add(Chamfer(-17, 2, 34, 15, cut: 1, cutBelow: 2), Ramp.Ivory.Brighter(.5f)), new(TileWide: 17, TileHigh: 20));
        foreach (int x in (int[])[-18, 12]) p.Add(Chamfer(x, 0, 6, 17, cut: 1), Ramp.Teal);
        p.Recess(Box(-8, 6, 16, 6), Ramp.Rubber, deep: 1);
        for (int i = 0; i < 4; i++) p.Mark(Box(-7 + i * 4, 8, 2, 2), frame > i * 4 ? Ramp.Cyan : Ramp.Glass);
        p.Put(c);
        foreach (int side in (int[])[-1, 1])
        {
            var lid = Poly(0, 17, 0, 24, side * 11, 24, side * 17, 20, side * 17, 17);
            c.Paint(lid.Turned(V(side * 17, 17), -side * 2.3f * Eased(frame, 14, 34)), Ramp.Teal, Relief.Strong);
        }
    });

    /// <summary>Glass that shows what is behind it: a faint body, bright sides, and one streak.</summary>
    /// <param name="streak">Returns whether the streak covers a point.</param>
    public static void ClearGlass(Canvas c, Form glass, Func<Vector2, bool> streak)
    {
        foreach (var (x, y) in Piece.Cells(glass))
        {
            var at = V(x + .5f, y + .5f);
            bool rim = glass.NormalAt(at + V(1, 0)) == null || glass.NormalAt(at - V(1, 0)) == null
                || glass.NormalAt(at + V(0, 1)) == null;
            if (!c.Has(at)) c.Dot(x, y, rim ? Ramp.Rim : streak(at) ? Ramp.Shine : Film, rim ? Tone.Shadow : Tone.Base);
        }
    }

    static readonly Ramp Film = new(0x3078A8, 0x3C90C0, 0x60B0DE, 0xB4E8FA) { Opacity = .12f };
}
