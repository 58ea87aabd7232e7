using static Tarnwel.Art.EnergyRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// A fallen satellite: a box of gold foil, one wing up and one broken off. The game shows on the dark panel how many grams of
/// energy are left in it.
/// </summary>
static class SatelliteSheets
{
    /// <summary>Frames in which the embers flicker, and in which the wreck goes dark.</summary>
    const int FlickerFrames = 8, FadeFrames = 8;

    static readonly Lazy<Piece> Hull = new(Build);

    public static readonly Sheet
        Smolder = new("satellite_smolder", 68, 42, FlickerFrames, foot: (34, 0), (c, frame) => Paint(c, frame, dead: 0)),
        Fade = new("satellite_fade", 68, 42, FadeFrames, foot: (34, 0),
            (c, frame) => Paint(c, frame, dead: frame / (FadeFrames - 1f)));

    /// <param name="dead">How far it has gone dark, 0 to 1.</param>
    static void Paint(Canvas c, int frame, float dead)
    {
        Hull.Value.Put(c);
        c.Repaint((x, y, ramp) =>
            Noise.At(x * .15f, y * .15f, seed: 41) < dead * 1.2f - .1f ? ramp.Stained(Ramp.Deep).Stained(Ramp.Deep) : ramp);
        Piece.Bury(c, Ramp.Soil, (Left: -33, Crest: -27, Right: -15, High: 4), (5, 19, 33, 6), (-17, -5, 12, 2));
        for (int i = 0; i < Satellite.EMBERS.Length; i++)
        {
            float heat = 2.6f + 1.2f * MathF.Sin((frame / (float)FlickerFrames + i * .37f) * MathF.Tau) - 4 * dead;
            if (heat < 1) continue;
            var (x, y) = (Satellite.EMBERS[i].X, Satellite.EMBERS[i].Y);
            c.Dot(x, y, Ember, (int)heat + 1);
            foreach (var (dx, dy) in ((int, int)[])[(-1, 0), (i % 2, -1), (0, 1)])
                c.Dot(x + dx, y + dy, Ember, Math.Max(1, (int)heat - 1));
        }
    }

    static Piece Build()
    {
        var p = new Piece(-34, 0, 68, 42, seed: 12);
        // A strut, the engine, the wing that still stands on the strut, and the one that lies on the ground.
        p.Mark(Rod(V(9, 12), V(17, 21), 1.6f), Ramp.Steel.Brighter(.5f));
        p.Ribs(p.Add(Poly(13, 4, 14, 10, 23, 12, 21, 0).Carved(q => -MathF.Pow(q.Y - 7, 2) / 9), Ramp.Steel.Brighter(.5f)),
            every: 3);
        Wing(p, Poly(10, 21, 14, 30, 17, 29, 18, 35, 22, 34, 24, 39, 31, 35, 21, 15));
        Wing(p, Poly(-31, 2, -28, 12, -23, 9, -21, 11, -16, 6, -15, 0));
        // An aerial, and the dish.
        p.Wire(V(-7, 18), V(-9.5f, 24), Ramp.SteelLight, Tone.Lit);
        p.Mark(Ball(V(-9.5f, 25.5f), 1.5f), Ramp.Red.Brighter(1));
        p.Add(Ball(V(2, 25), 7, 5).And(Box(-6, 18, 16, 7)).Turned(V(2, 19), .2f), Ramp.Ivory.Brighter(1));
        p.Wire(V(1, 25), V(0, 29), Ramp.Steel, Tone.Base);
        // The box in its foil, the dark panel, and scorched places.
        var box = Chamfer(-14, -1, 28, 19, cut: 3).Turned(V(0, 8), -.12f);
        p.Add(box.Carved(q => 2.4f * Noise.At(q.X * .45f, q.Y * .45f, seed: 42)), Foil.Brighter(.5f), relief: 2);
        p.Coat(box.And(Box(-16, 14, 32, 2).Turned(V(0, 8), -.12f)), Ramp.Ivory.Brighter(.5f));
        p.Recess(Poly(-10.5f, 6, -10, 13, 10.5f, 10.5f, 10, 3.5f), Ramp.Rubber.Darker(.5f), deep: 1);
        p.Coat(Bite(V(13, 5), 4, 7, seed: 2).Or(Bite(V(-13, 5), 3, 6, seed: 5)).Or(Bite(V(10, 16), 3, 2, seed: 1)),
            Ramp.Deep.Brighter(.5f));
        return p;
    }

    static void Wing(Piece p, Form form)
    {
        p.AddSmooth(form, Ramp.SteelLight.Brighter(.5f));
        var cells = form.And(form.Moved(1, 0)).And(form.Moved(-1, 0)).And(form.Moved(0, 1));
        p.Coat(cells, Ramp.Glass.Darker(.5f));
        foreach (var (x, y) in Piece.Cells(cells))
            if ((y + x / 2 + 60) % 5 == 0 || (x - y / 2 + 60) % 5 == 0) p.Brighten(Box(x, y, 1, 1), -1);
    }
}
