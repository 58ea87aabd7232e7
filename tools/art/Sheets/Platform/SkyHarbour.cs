using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.PlatformPlan;

namespace Tarnwel.Art;

/// <summary>
/// The orbital platform: round bodies threaded on one dark spine. X counts from its left end, Y from the deck.
/// </summary>
static partial class SkyHarbour
{
    /// <summary>Pixels from each end of the platform to the mouth of the nacelle there.</summary>
    const int Mouth = 22;

    /// <summary>Pixels from the picture's lower edge up to the deck, as in the game's OrbitalPlatform.DECK_TOP.</summary>
    const int DeckUp = 146;

    public static readonly Sheet Sheet = new("orbital_platform", Width, 256, frames: 1, foot: (Width / 2, DeckUp), (c, _) =>
    {
        var p = new Piece(0, -DeckUp, Width, 256, seed: 11);
        foreach (int x in (int[])[668, 728]) Wing(p, x, root: -76, way: -1, length: 64);
        Wing(p, 800, root: -58, way: -1, length: 82);
        Spine(p);
        Armoury(p);
        Tank(p, 806);
        Nacelle(p, Mouth, way: 1);
        Nacelle(p, Width - Mouth, way: -1);
        RootBowl(p);
        Bay(p);
        Pedestal(p);
        Yard(p);
        Habitat(p);
        Lounge(p);
        Deck(p);
        p.Chip(amount: .12f, BlueSteel, Red, Ramp.Hazard);
        p.Put(c, V(-Width / 2, 0));
    });

    /// <summary>
    /// An engine as it slides out of a nacelle. Its bell unfolds until it ends 81 pixels right of the foot point, where the game
    /// lights its flame (PlatformEngines.EXIT_DX, and EXIT_UP for the axis).
    /// </summary>
    public static readonly Sheet Engine = new("platform_engine", 168, 40, frames: 16, foot: (84, 2), (c, frame) =>
    {
        const float axis = 17.5f;
        var p = new Piece(-84, -2, 168, 40, seed: 3);
        float open = Noise.Ease(frame / 15f);
        var bell = new RoundBody((At: 58, Radius: 7), (64 + 2 * open, 8 + 4 * open), (70 + 11 * open, 9 + 7.5f * open))
        {
            Axis = axis, Lying = true,
        };
        p.AddRound(new RoundBody((At: -80, Radius: 9), (40, 9)) { Axis = axis, Lying = true }, Ramp.SteelLight.Brighter(.5f));
        p.AddRound(bell, Bronze.Brighter(.5f));
        foreach (float share in (float[])[-.6f, 0, .6f]) p.Brighten(bell.Meridian(share), -1);
        p.Mark(bell.Part(68 + 11 * open, 99, thicker: .5f), Soot.Brighter(.5f));
        p.Ribs(p.AddRound(new RoundBody((At: 20, Radius: 13), (54, 13), (60, 9)) { Axis = axis, Lying = true },
            BlueSteel.Brighter(1)), every: 3);
        p.Put(c);
    });

    static void Spine(Piece p)
    {
        p.Add(Box(120, -30, 1000, 26), BlueSteel.Darker(1), relief: 0);
        p.Pipe(r: 2, Bronze, V(130, -14), V(1100, -14));
        p.Girder(V(120, -22), V(1120, -22), deep: 28, BlueSteel.Brighter(.5f));
        p.Girder(V(600, -58), V(950, -58), deep: 8, BlueSteel);
        // A row of tanks, and red cables that hang below.
        for (int x = 836; x < 920; x += 12)
            p.AddRound(new((-52, 3), (-48, 5), (-22, 5), (-18, 3)) { Axis = x }, Ramp.Teal.Brighter(.5f));
        foreach (var (a, b) in ((int, int)[])[(228, 290), (392, 470)]) p.Cable(V(a, -48), V(b, -52), sag: 22, Red);
    }

    /// <summary>A solar wing on its boom, upwards (1) or downwards (-1) from its root, a height above the deck.</summary>
    static void Wing(Piece p, int x, int root, int way, int length)
    {
        int low = way > 0 ? root + 10 : root - length;
        foreach (int left in (int[])[x - 22, x + 2])
        {
            var cells = Box(left + 1, low + 1, 18, length - 12);
            p.Add(Box(left, low, 20, length - 10), Foil, relief: 0);
            p.Mark(cells, SolarCell);
            // A slanting streak of light, and the lines between the cells.
            p.Brighten(cells.And(Rod(V(x - 40, low + x % 23), V(x + 40, low + 60 + x % 23), 8)), by: 1);
            p.Brighten(cells.And(Rod(V(x - 40, low + x % 23 - 9), V(x + 40, low + 51 + x % 23), 9)), .5f);
            for (int y = low + 7; y < low + length - 12; y += 7) p.Brighten(Box(left + 1, y, 18, 1), -1);
            p.Brighten(Box(left + 10, low + 1, 1, length - 12), -1);
        }
        p.AddSmooth(Rod(V(x, root), V(x, root + way * (length + 3)), 1.5f), Ramp.SteelLight.Brighter(.5f));
        p.PivotPin(V(x, root), 5);
    }

    static void Deck(Piece p)
    {
        p.Panel(p.Add(Chamfer(28, -7, 1182, 7, cut: 0, cutBelow: 4), BlueSteel.Brighter(1), relief: 3),
            new(TileWide: 48, TileHigh: 20, Staggered: false));
        for (int x = 60; x < 1200; x += 48) p.Mark(Box(x, -4, 5, 1), Ramp.Cyan.Brighter(1));
        p.HazardStripes(Box(Chute - 14, -7, 28, 7), every: 6);
        // The round pad on which rockets stand.
        var rim = Poly(Pad - 153, 0, Pad - 147, 6, Pad + 147, 6, Pad + 153, 0, Pad + 147, -14, Pad - 147, -14);
        p.Panel(p.Add(rim.Carved(q => -MathF.Pow(q.X - Pad, 2) / 380), Enamel.Brighter(1), relief: 4),
            new(TileWide: 30, TileHigh: 40, Radius: 155, Staggered: false));
        p.HazardStripes(Box(Pad - 70, 0, 140, 5), every: 10);
        p.Coat(rim.And(Box(0, -12, Width, 3)), Red.Darker(.5f));
        for (int x = -135; x <= 135; x += 30) p.Light(V(Pad + x, -4), radius: 1.5f, Ramp.Cyan, lightScale: .15f);
    }

    static void Yard(Piece p)
    {
        // Railings, an aerial on its mast, two solar wings on their feet, and three containers.
        foreach (var (a, b) in ((int, int)[])[(32, 104), (408, 474), (562, 736), (772, 826), (1136, 1206)])
            p.Railing(V(a, 0), V(b, 0), Ramp.SteelLight);
        p.Girder(V(70, 0), V(70, 52), deep: 6, BlueSteel.Brighter(.5f));
        p.Dish(V(70, 56), 26, turn: .6f);
        foreach (int x in (int[])[698, 800]) Wing(p, x, root: 22, way: 1, length: 82);
        foreach (int x in (int[])[698, 800])
            p.Add(Poly(x - 10, 0, x - 4, 20, x + 4, 20, x + 10, 0), Ramp.Teal.Brighter(.5f), bevel: 2);
        foreach (var (x, y, ramp) in ((int, int, Ramp)[])[(622, 0, Red), (644, 0, Ramp.Teal), (631, 13, Ramp.Hazard)])
            p.Ribs(p.Add(Chamfer(x, y, 21, 13, cut: 1), ramp, relief: 2), every: 4);
        // The arch over the shuttle's shaft.
        foreach (int s in (int[])[-1, 1]) p.Pipe(r: 3, BlueSteel, V(Shaft + s * 37, 0), V(Shaft + s * 37, 52), V(Shaft + s * 22, 66));
        p.Panel(p.Add(Chamfer(Shaft - 27, 61, 54, 13, cut: 4, cutBelow: 2), Ramp.Teal.Brighter(.5f), relief: 2),
            new(TileWide: 18, TileHigh: 30));
        p.HazardStripes(Box(Shaft - 25, 62, 50, 3));

        // On this dark plate the game shows its waiting sign.
        p.Add(Chamfer(Shaft - 10, 63, 21, 17, cut: 3), BlueSteel.Brighter(.5f));
        p.Recess(Box(Shaft - 7, 65, 15, 12), BlueSteel.Darker(2), deep: 1);
        p.Floodlight(Shaft, 57, Ramp.Amber);
    }
}
