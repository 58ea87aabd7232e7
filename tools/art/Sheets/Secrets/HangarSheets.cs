using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.SecretHangarKit;

namespace Tarnwel.Art;

/// <summary>
/// The hall behind the headquarters' gate: five dark bays under a gallery, and a glazed booth over the door. A lit bay has
/// sheets of its own laid over it. Glass is painted pale, since the game gives it the colour of the seat.
/// </summary>
static partial class HangarSheets
{
    /// <summary>Half the hall's width, its height, and the height at which its gallery lies.</summary>
    const int Half = 313, High = 196, GalleryHigh = 92;

    /// <summary>Half the width of a bay, and its height.</summary>
    const int BayHalf = 42, BayHigh = 78;

    /// <summary>Middle of the door in the hall's pictures.</summary>
    const float DoorX = (DoorL + DoorR) / 2 - InnerShift;

    static readonly Ramp
        Wall = new(0x1C2030, 0x2C3446, 0x444E62, 0x687488), LitWall = new(0x342C34, 0x54464A, 0x806A5E, 0xB89A78),
        Pale = Ramp.Lamp(0x505050, 0x909090, 0xC8C8C8, 0xFFFFFF),
        Tinted = new(0x808080, 0xA0A0A0, 0xC8C8C8, 0xFFFFFF) { Opacity = .3f };

    static Form Doorway => Chamfer(DoorL - InnerShift, 0, DoorR - DoorL, 72, cut: 7);
    static Form BoothWindow =>
        Poly(DoorX - 56, GalleryHigh + 16, DoorX - 62, GalleryHigh + 48, DoorX + 62, GalleryHigh + 48, DoorX + 56, GalleryHigh + 16);
    static Form Bay(float x) => Chamfer(x - BayHalf, 0, 2 * BayHalf, BayHigh, cut: 9);
    static Form Hall(float inset) =>
        Poly(-Half + inset, 0, -Half + inset, 138 - inset / 2, -250, 180 - inset, -120, High - 4 - inset, 120, High - 4 - inset,
            250, 180 - inset, Half - inset, 138 - inset / 2, Half - inset, 0);

    // Deck: the booth's panes. DeckShine: slanting gleams on them, a broad and a thin one in each 31 pixels.
    // On and Glass: a lit bay, and the glass tubes at its sides.
    public static readonly Sheet
        Inside = Whole("secret_hangar_in", Room),
        WayOut = Whole("secret_hangar_door", c => RoomLight.Fill(c, Doorway)),
        Deck = Whole("secret_hangar_glass_deck", c => c.Paint(Panes, Tinted, Relief.None)),
        DeckShine = Whole("secret_hangar_glass_deck_hi", c =>
            c.Paint(Panes.Only(q => (q.X - q.Y + 900) % 31 is < 3 or > 5 and < 6.5f), Ramp.Pane.Brighter(1), Relief.None)),
        Floor = new("secret_hangar_floor", 2 * Half, 4, frames: 1, foot: (Half, 0), (c, _) => Edge(c), outlined: false),
        On = OfBay("secret_hangar_on", c =>
        {
            var p = new Piece(-BayHalf, 0, 2 * BayHalf, BayHigh, seed: 3);
            Stall(p, 0, lit: true);
            p.Put(c, relief: 0);
        }),
        Glass = OfBay("secret_hangar_glass_on", c => c.Paint(Tubes(0), Pale.Brighter(1), Relief.None)),
        GlassShine = OfBay("secret_hangar_glass_on_hi", c =>
        {
            foreach (int x in (int[])[-38, 36]) c.Line(V(x, 40), V(x, 54), Ramp.Shine, Tone.High);
        });

    /// <summary>The booth's glass, without its bars of 2 pixels: one in the middle, and one every 31 pixels.</summary>
    static Form Panes => BoothWindow.Only(q => (q.X - DoorX + 311) % 31 >= 2);
    static Form Tubes(float x) => Drum(x - 38, 16, 3, 42).Or(Drum(x + 35, 16, 3, 42));

    static Sheet Whole(string name, Action<Canvas> paint) =>
        new(name, 2 * Half, High, frames: 1, foot: (Half, 0), (c, _) => paint(c), outlined: false);
    static Sheet OfBay(string name, Action<Canvas> paint) =>
        new(name, 2 * BayHalf, BayHigh, frames: 1, foot: (BayHalf, 0), (c, _) => paint(c), outlined: false);

    static void Room(Canvas c)
    {
        var p = new Piece(-Half, 0, 2 * Half, High, seed: 12);
        p.Concrete(p.Add(Hall(0), Ramp.Steel.Darker(.5f), relief: 0, bevel: 2), new(TileWide: 40, TileHigh: 20));
        p.Recess(Hall(7), Wall.Darker(.5f), deep: 4, () =>
        {
            p.Panel(Hall(7), new(TileWide: 52, TileHigh: 30));
            Roof(p);
            Stores(p);
            Booth(p);
            Ground(p);
        });
        p.Put(c, relief: 0);
    }

    static void Ground(Piece p)
    {
        p.Concrete(p.Add(Box(-Half, 0, 2 * Half, GalleryHigh - 4), Wall.Brighter(.5f), relief: 0),
            new(TileWide: 52, TileHigh: 22));
        p.Coat(Box(-Half, 10, 2 * Half, 16), Ramp.Teal.Darker(1));
        // The bays are numbered in the order in which they fill.
        for (int i = 0; i < Order.Length; i++)
        {
            float x = Slots[Order[i]] - InnerShift;
            Stall(p, x, lit: false);
            p.Add(Chamfer(x - 9, BayHigh - 1, 18, 10, cut: 1, cutBelow: 2), Ramp.Ivory, relief: 2);
            p.Stencil($"0{i + 1}", (int)x - 4, BayHigh + 1, size: 1, Ramp.Rubber);
        }
        Gate(p);
        foreach (float x in (float[])[-295, -191, 87, 191, 295]) Pillar(p, x);
        p.Add(Box(-Half, GalleryHigh - 5, 2 * Half, 6), Ramp.Teal, relief: 5);
        p.Rivets(V(-Half, GalleryHigh - 2), V(Half, GalleryHigh - 2), every: 13);
        p.Railing(V(-Half, GalleryHigh + 1), V(DoorX - 66, GalleryHigh + 1), Ramp.Hazard.Stained(Wall), tall: 10);
        p.Railing(V(DoorX + 66, GalleryHigh + 1), V(Half, GalleryHigh + 1), Ramp.Hazard.Stained(Wall), tall: 10);
    }

    /// <summary>A bay: plain, so that a walker shows against it.</summary>
    static void Stall(Piece p, float x, bool lit) => p.Recess(Bay(x), (lit ? LitWall : Wall).Darker(1), deep: 4, () =>
    {
        p.Panel(Bay(x), new(TileWide: 28, TileHigh: 26, Staggered: false));
        if (lit)
            foreach (float spread in (float[])[.62f, .36f])
                p.Brighten(Bay(x).Only(q => MathF.Abs(q.X - x) < 8 + (LampH - q.Y) * spread && q.Y < LampH), .5f);
        foreach (int side in (int[])[-1, 1])
            p.Add(Chamfer(x + side * 36.5f - 3.5f, 12, 7, 50, cut: 2, cutBelow: 2), Ramp.Gunmetal, relief: 2);
        p.Mark(Tubes(x), Ramp.Rubber);
        p.Cable(V(x - 34, 64), V(x - 12, LampH + 6), sag: 7);
        p.Mark(Box(x - 8, LampH - 1, 16, 3), lit ? Ramp.Amber.Brighter(2) : Ramp.Steel.Darker(.5f));
        p.Add(Poly(x - 12, LampH + 1, x - 6, LampH + 7, x + 6, LampH + 7, x + 12, LampH + 1),
            Ramp.Teal.Brighter(lit ? .5f : -.5f), relief: 0);
        p.Add(Chamfer(x - 34, 0, 68, 3, cut: 2), Ramp.Steel.Brighter(lit ? .5f : -1), relief: 0);
    });

    static void Gate(Piece p)
    {
        var frame = Chamfer(DoorL - InnerShift - 6, 0, DoorR - DoorL + 12, 78, cut: 10);
        p.HazardStripes(p.Add(frame, Ramp.Steel, relief: 3), every: 12);
        p.Chip(amount: .3f, Ramp.Steel, Ramp.Hazard);
        p.Recess(Doorway, Ramp.Steel, deep: 4, () => p.Ribs(Doorway, every: 8, lying: true));
        // A sign above it, with three arrows that point down at the way out.
        p.Add(Chamfer(DoorX - 12, 78, 24, 9, cut: 1, cutBelow: 1), Ramp.Rubber, relief: 2);
        for (int i = -1; i < 2; i++) p.Mark(Poly(-3, 85, 3, 85, 0, 80).Moved(DoorX + i * 7, 0), Ramp.Green);
    }

    static void Pillar(Piece p, float x)
    {
        p.Add(Box(x - 6, 0, 12, GalleryHigh - 4), Ramp.Steel.Darker(.5f), relief: 3);
        p.HazardStripes(Box(x - 6, 0, 12, 12), every: 8);
        p.Add(Poly(x - 6, 74, x - 14, GalleryHigh - 4, x + 14, GalleryHigh - 4, x + 6, 74), Ramp.Steel.Darker(.5f), relief: 2);
        if (MathF.Abs(x) == 191)
        {
            // A fire extinguisher.
            p.Add(Pod(V(x, 36), 3, 7, boxy: 3), Ramp.Red, relief: 2);
            p.Add(Box(x - 1, 43, 3, 2), Ramp.SteelLight);
        }
        else p.Vent((int)x - 4, 44, 8, 12);
    }

    static void Edge(Canvas c)
    {
        var p = new Piece(-Half, 0, 2 * Half, 3);
        p.Add(Box(-Half, 0, 2 * Half, 3), Ramp.Steel.Darker(.5f), relief: 0);
        foreach (float x in Slots) p.HazardStripes(Box(x - InnerShift - 34, 0, 68, 3), every: 8);
        p.Put(c, relief: 0);
    }
}
