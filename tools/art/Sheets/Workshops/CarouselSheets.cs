using static Tarnwel.Art.CarouselHall;
using static Tarnwel.Art.CarouselRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.PackShopRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.ShopFittings;
using static Tarnwel.Art.Turnery;
using static Tarnwel.Centrifuge;

namespace Tarnwel.Art;

/// <summary>
/// The layers of the carousel. Their feet are the points at which the game holds them. The heights of glass and pillar are also
/// in the game's Centrifuge.Machinery.
/// </summary>
static class CarouselSheets
{
    /// <summary>
    /// Numbers of frames. Those of disk and fan cover a quarter of a turn, the flywheel's a sixth; then they look as at the start.
    /// </summary>
    const int DiskFrames = 48, FlyFrames = 16, FanFrames = 16, RiseFrames = 20, SnapFrames = 8;

    public static readonly Sheet[] Walls =
    [
        new("cent_back", 210, 141, frames: 1, foot: (104, 0), (c, _) => Back().PutFrom(c, CX, 0)),
        new("cent_front", 380, 216, frames: 1, foot: (190, 0), (c, _) => Front().Put(c)),
        new("cent_tower", 124, 148, frames: 1, foot: (76, 0), (c, _) => Tower().PutFrom(c, -106, 0)),
        new("cent_shutter", 120, 68, frames: 1, foot: (60, 0), (c, _) => Cap().PutFrom(c, CX, 140)),
    ];

    public static readonly Sheet Fly = new("cent_fly", 56, 56, FlyFrames, foot: (28, 4), (c, frame) =>
        Flywheel(frame * MathF.PI / 3 / FlyFrames).Put(c, V(0, 24)));

    public static readonly Sheet Fan = new("cent_fan", 36, 24, FanFrames, foot: (18, 2), (c, frame) =>
        Ventilator(frame * MathF.PI / 2 / FanFrames).Put(c));

    /// <summary>The carousel's disk. Its near side runs to the left, as the riders do.</summary>
    public static readonly Sheet Disk = new("cent_disk", 112, 26, DiskFrames, foot: (56, 6), (c, frame) =>
    {
        var p = new Piece(-56, -5, 112, 24);
        p.AddSmooth(Lathed(0, low: -5, top: 5, widest: 46, y => 36 + y * 1.6f), Ramp.SteelDark.Brighter(.5f));
        var band = p.AddSmooth(Drum(-53, 4, 106, 12), Cobalt, relief: 2);
        // Pale diamonds around the band.
        p.Coat(band.Only(q => MathF.Abs((Around(q.X) * 16 / MathF.PI + 64) % 2 - 1) * 6 + MathF.Abs(q.Y - 10) < 4.6f),
            Ramp.Ivory.Brighter(1));
        foreach (int y in (int[])[3, 15]) p.AddSmooth(Drum(-54, y, 108, 3), Brass.Brighter(.5f));
        p.Put(c);

        float Around(float x) => MathF.Asin(Math.Clamp(x / 54, -1, 1)) + frame * MathF.PI / 2 / DiskFrames;
    });

    /// <summary>The pillar in the middle, which rises with the finished part. Its lower end never shows and is empty.</summary>
    public static readonly Sheet Pillar = new("cent_pillar", 12, 190, frames: 1, foot: (6, 0), (c, _) =>
    {
        var p = new Piece(-6, 0, 12, 190);
        var shaft = p.Mark(Drum(-4, 62, 8, 128), Ramp.Steel);
        p.Coat(shaft.Only(q => (q.Y + q.X * 1.2f) % 16 < 6), Cobalt.Darker(.5f));
        p.AddSmooth(Drum(-5, 185, 10, 4), Brass.Brighter(.5f));
        p.Put(c);
    });

    public static readonly Sheet Glass = new("cent_glass", 110, 60, frames: 1, foot: (55, 0), (c, _) =>
    {
        var p = new Piece(-55, 0, 110, 60);
        p.Mark(Box(-53, 0, 106, 60), Ramp.Pane.Darker(1));
        foreach (var (x, w) in ((int, int)[])[(-53, 1), (52, 1), (-51, 2)])
            p.Mark(Box(x, 3, w, 57), Ramp.Shine.Brighter(w > 1 ? -1 : 0));
        foreach (int y in (int[])[0, 58]) p.Mark(Drum(-54, y, 108, 2), Brass.Brighter(.5f));
        p.Put(c, relief: 0);
    }, outlined: false);

    /// <summary>One row of a strut that carries the glass; the game stretches it from the glass to the ceiling.</summary>
    public static readonly Sheet Strut = new("cent_strut", 4, 1, frames: 1, foot: (2, 0), (c, _) =>
    {
        foreach (var (x, tone) in ((int, int)[])[(-2, 2), (-1, 4), (0, 2), (1, 0)]) c.Dot(x, 0, Ramp.SteelLight, tone);
    }, outlined: false);

    /// <summary>The pad over which a repairman floats up to the disk.</summary>
    public static readonly Sheet Pad = new("cent_pad", 26, 8, frames: 1, foot: (13, 1), (c, _) =>
    {
        var p = new Piece(-12, 0, 24, 6);
        p.Add(Chamfer(-11, 0, 22, 4, cut: 0, cutBelow: 2), Ramp.Ivory.Brighter(1), relief: 2);
        p.Mark(Box(-8, 4, 16, 1), Ramp.Cyan.Brighter(.5f));
        p.Put(c);
    });

    /// <summary>The landing pad's legs: buds on the roof that open as they rise, and snap shut on the drone's feet.</summary>
    public static readonly Sheet[] Traps =
    [
        .. from side in (string[])["l", "r"]
           from sheet in (Sheet[])[Trap("cent_trap_rise_" + side, RiseFrames, k => (k, k)),
               Trap("cent_trap_snap_" + side, SnapFrames, k => (1, 1 - .8f * k))]
           select sheet,
    ];

    /// <param name="pose">
    /// Gives how far a leg has risen and how far its jaws are open, both from 0 to 1, for the share of the frames that has passed.
    /// </param>
    static Sheet Trap(string name, int frames, Func<float, (float Risen, float Open)> pose) =>
        new(name, 34, 46, frames, foot: (17, 2), (c, frame) =>
    {
        var (risen, open) = pose(frame / (frames - 1f));
        float top = MathF.Round(3 + 26 * Noise.Ease(risen));
        var p = new Piece(-17, -1, 34, 45);
        p.Mark(Drum(-2, 0, 4, top), Ramp.SteelLight.Brighter(1));
        p.AddSmooth(Drum(-3, -1, 6, top / 2 + 1), Cobalt.Brighter(.5f));
        p.AddSmooth(Drum(-4, MathF.Round(top / 2) - 1, 8, 2), Brass.Brighter(.5f));
        foreach (int side in Sides)
        {
            var jaw = Poly(0, 0, side * 2.5f, 0, side * 3.5f, 5, 0, 10, side * -3, 10, side * -.5f, 7, side * -2, 5, 0, 4);
            p.Add(jaw.Turned(default, -side * 1.25f * open).Moved(side * 4, top - 1), Brass.Brighter(.5f));
        }
        p.Add(Chamfer(-6, top - 3, 12, 3, cut: 0, cutBelow: 1), Ramp.RedCloth.Brighter(.5f));
        p.Put(c);
    });
}
