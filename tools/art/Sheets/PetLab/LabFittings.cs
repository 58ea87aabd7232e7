using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.LabInsideData;

namespace Tarnwel.Art;

/// <summary>
/// What stands in the pet lab's hall. Pets are paid for with memory planks: a till takes or returns them, the dock above a pet's
/// pedestal shows how many are paid, and the glass bank keeps the players' spare ones.
/// </summary>
static class LabFittings
{
    /// <summary>Height of a pedestal's top, and of a dock.</summary>
    const int PedTop = PetY - 3, DockHigh = 30;

    // Frame n of a dock has n + 1 places for planks.
    public static readonly Sheet
        Pedestal = Of("lab_ped", 124, DockY + 2, frames: 1, (p, _) => Stand(p, lit: false)),
        PedestalOn = Of("lab_ped_on", 124, DockY + 2, frames: 1, (p, _) => Stand(p, lit: true)),
        Decor = Of("lab_decor", 96, 44, frames: 8, LabEmblems.Paint),
        DockBack = Of("lab_dock_back", 108, DockHigh, DockPlaces, (p, frame) => Rack(p, frame + 1)),
        DockFront = Of("lab_dock_front", 108, DockHigh, DockPlaces, (p, frame) => Board(p, frame + 1, done: false),
            outlined: false),
        DockDone = Of("lab_dock_done", 108, DockHigh, DockPlaces, (p, frame) => Board(p, frame + 1, done: true), outlined: false),
        Tills = Of("lab_till", 23, MastY + 2, frames: 2, Till),
        Arrows = Of("lab_till_arrows", 23, MastY + 2, frames: 2, (p, frame) =>
            Arrow(p, frame, frame == 0 ? Ramp.Green : Ramp.Amber, Tone.Lit), outlined: false),
        Bank = Of("lab_bank", 104, 88, frames: 1, (p, _) => Cradle(p)),
        BankGlass = new("lab_bank_glass", 104, 88, frames: 1, foot: (52, 0), (c, _) => Glass(c), outlined: false);

    static Sheet Of(string name, int wide, int high, int frames, Action<Piece, int> build, bool outlined = true) =>
        new(name, wide, high, frames, foot: (wide / 2, 0), (c, frame) =>
        {
            var p = new Piece(-wide / 2, 0, wide, high, seed: 7);
            build(p, frame);
            p.Put(c, relief: 0);
        }, outlined: outlined, midPixel: wide % 2 == 1);

    static void Stand(Piece p, bool lit)
    {
        // A pipe from each till up to the dock: from the pay till on the left, and mirrored from the refund till.
        foreach (int side in (int[])[-1, 1])
        {
            Vector2 Bend(int j) => V(side * BoomX[j], BoomY[j]);
            p.Pipe(r: 1.6f, Ramp.Copper, V(side * PayX, 24), Bend(0), Bend(1), Bend(2), V(side * -10, DockY));
            // Small lamps, which light nothing around them.
            foreach (int j in (int[])[1, 2]) p.Light(Bend(j), radius: 1.4f, lit ? Ramp.Green : Ramp.Rubber, lightScale: 0);
        }
        // The pedestal, whose top shines when it is lit.
        p.Add(Chamfer(-47, 0, 94, 4, cut: 2), Ramp.Steel.Darker(.5f));
        p.AddSmooth(Drum(-16, 8, 32, PedTop - 14), Hull.Brighter(.5f), relief: 2);
        p.Add(Poly(-24, 3, -18, 11, 18, 11, 24, 3), Hull, relief: 2);
        p.Coat(Box(-24, 5, 48, 2), Ramp.Leaf.Brighter(.5f), onlyOn: Hull);
        p.Add(Poly(-16, PedTop - 9, -24, PedTop - 3, 24, PedTop - 3, 16, PedTop - 9), Ramp.Steel, relief: 2);
        p.AddSmooth(Drum(-25, PedTop - 4, 50, 3), Brass.Brighter(.5f));
        if (lit) SetTones(p, Box(-21, PedTop - 1, 42, 2), GreenGlow, (q, _) => 4.2f - MathF.Abs(q.X) / 14);
        else p.Add(Box(-21, PedTop - 1, 42, 2), Ramp.Gunmetal, relief: 0);
    }

    static int DockWide(int places) => DockPitch * places + DockEnds;

    /// <summary>Left column of the k-th place in a dock.</summary>
    static int PlaceX(int places, int k) => 7 + DockPitch * k - DockWide(places) / 2;

    /// <summary>The dock's back wall. Each place has a recess in a plank's shape, so that the price can be counted.</summary>
    static void Rack(Piece p, int places)
    {
        int left = -(DockWide(places) / 2);
        p.Add(Chamfer(left + 3, 4, DockWide(places) - 5, DockHigh - 6, cut: 2), Hull.Darker(.5f));
        for (int k = 0; k < places; k++)
        {
            int x = PlaceX(places, k);
            p.Recess(Box(x, 6, 8, 19), Frost.Darker(.5f), deep: 1);
            foreach (int y in (int[])[13, 17, 21]) p.Brighten(Box(x + 3, y, 2, 2), by: 1);
        }
    }

    /// <summary>The dock's front rail.</summary>
    /// <param name="done">Whether a plank sits in every place, for which the rail turns green.</param>
    static void Board(Piece p, int places, bool done)
    {
        int wide = DockWide(places), left = -(wide / 2);
        p.Add(Chamfer(left, 0, wide, 10, cut: 1, cutBelow: 2), Ramp.Gunmetal.Darker(.5f), relief: 0);
        p.Mark(Box(left + 1, 8, wide - 2, 2), done ? Ramp.Green : Brass.Brighter(.5f));
        for (int k = 0; k < places; k++)
        {
            int x = PlaceX(places, k);
            SetTones(p, Box(x + 3, 4, 2, 2), Ramp.SteelLight, (_, _) => 1.5f);
            for (int mark = 0; mark < 3; mark++) SetTones(p, Box(x + 3 * mark, 2, 2, 1), Ramp.SteelLight, (_, _) => 1);
        }
        foreach (int x in (int[])[left + 2, left + wide - 4])
            SetTones(p, Box(x, 3, 2, 3), done ? Ramp.Green : Ramp.Steel, (_, _) => 2.5f);
    }

    /// <summary>Frame 0 takes planks, frame 1 gives them.</summary>
    static void Till(Piece p, int frame)
    {
        var paint = frame == 0 ? Ramp.Leaf : RedPaint;
        p.Add(Drum(-2, 2, 5, 12), Ramp.Steel);
        p.Add(Poly(-6, 0, -4, 4, 5, 4, 7, 0), paint);
        p.Add(Drum(-2, MastY - 4, 5, 4), Brass.Brighter(.5f));
        p.Add(Chamfer(-7, 12, 15, 18, cut: 2, cutBelow: 3), Hull.Brighter(.5f), relief: 2);
        p.Coat(Box(-7, 12, 15, 3), paint.Brighter(.5f));
        p.Recess(Box(-4, 16, 9, 12), Ramp.Rubber.Darker(.5f), deep: 1);
        Arrow(p, frame, paint, Tone.Shadow);
    }

    /// <summary>The till's arrow: down into it in frame 0, up out of it in frame 1.</summary>
    static void Arrow(Piece p, int frame, Ramp ramp, float tone)
    {
        for (int row = 0; row < 9; row++)
            for (int half = row < 4 ? row : 1, x = -half; x <= half; x++) p.Dot(x, frame == 0 ? 17 + row : 26 - row, ramp, tone);
    }

    /// <summary>
    /// The inside of the jar, widened by "wall" pixels. BankCol0, its first column, is below 0, as x counts from its middle.
    /// </summary>
    static Form Jar(int wall) => Box(BankCol0 - wall, 0, 2 * (wall - BankCol0), 80).Only(q =>
    {
        int k = Math.Clamp((int)MathF.Floor(q.X) - BankCol0, 0, BankFloor.Length - 1);
        float beyond = Math.Max(MathF.Abs(q.X) + BankCol0, 0) * 2;
        return q.Y > BankFloor[k] - wall * 1.5f + beyond && q.Y < BankCeil[k] + wall - beyond;
    });

    static void Cradle(Piece p)
    {
        p.Add(Chamfer(-42, 0, 84, 4, cut: 2), Ramp.Steel.Darker(.5f));
        p.Panel(p.Add(Poly(-22, 3, -31, 30, -28, 36, 28, 36, 31, 30, 22, 3), Hull, relief: 2), new(TileWide: 21, TileHigh: 14));
        p.Coat(Box(-31, 5, 62, 3), Ramp.Leaf.Brighter(.5f), onlyOn: Hull);
        // The jar with its water, and the lid.
        p.Add(Jar(wall: 2).Or(Box(-9, 70, 18, 11)), Aqua.Brighter(.5f));
        SetTones(p, Jar(wall: 0).Or(Box(-7, 70, 14, 11)), Aqua,
            (q, _) => Dither.Step((int)q.X, (int)q.Y, .3f + q.X * q.X / 900, steps: 2));
        p.Add(Drum(-11, 79, 22, 4), Brass.Brighter(.5f));
        p.Add(Poly(-9, 83, -12, 86, 12, 86, 9, 83), Brass, relief: 0);
    }

    static void Glass(Canvas c)
    {
        c.Paint(Jar(wall: 0), Ramp.Pane, Relief.None);
        c.Paint(Box(-23, 42, 2, 16).Or(Box(-23, 60, 2, 3)).Or(Box(22, 38, 1, 12)), Ramp.Shine.Brighter(1), Relief.None);
    }
}
