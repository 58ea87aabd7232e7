using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.TurretRamps;

namespace Tarnwel.Art;

/// <summary>
/// The two ruined laboratories, a blockhouse and a vault. Their fronts have fallen in; behind the rubble a pedestal 12 high
/// (the game's TurretLab.PEDESTAL_Y) holds the printer's spiral.
/// </summary>
static class TurretLab
{
    /// <summary>Frames in which the rubble is cleared away.</summary>
    const int ClearFrames = 12;

    public static readonly Sheet[] Sheets = [.. Look("", vault: false), .. Look("2", vault: true)];

    static IEnumerable<Sheet> Look(string kind, bool vault)
    {
        Sheet Make(string name, int frames, Action<Canvas, int> paint) => new(name, 104, 60, frames, foot: (52, 0), paint);
        var ruin = new Lazy<Piece>(() => vault ? Vault() : Blockhouse());
        yield return Make("turret_lab" + kind, frames: 1, (c, _) => ruin.Value.Put(c));
        foreach (var (suffix, soil) in Grounds)
        {
            yield return Make($"turret_lab_buried{kind}{suffix}", frames: 1, (c, _) => Buried(c, ruin.Value, soil, rubble: 1));
            yield return Make($"turret_lab_clear{kind}{suffix}", ClearFrames,
                (c, i) => Buried(c, ruin.Value, soil, 1 - i / (float)ClearFrames));
        }
    }

    /// <summary>
    /// The laboratory under its rubble. Until all is cleared the game hides its printer's spiral behind this, so one is painted here.
    /// </summary>
    /// <param name="rubble">Share of it that is still there. It stays above 0: the cleared ruin is a sheet of its own.</param>
    static void Buried(Canvas c, Piece ruin, Ramp soil, float rubble)
    {
        ruin.Put(c);
        TurretPrinter.Spiral().Put(c, V(0, 12));   // on the pedestal
        var slabs = new Piece(-52, -30, 104, 80, seed: 9);
        (float X, float Y, float Wide, float Turn)[] fallen =
            [(-17, 18, 30, .7f), (14, 20, 32, -.6f), (-2, 27, 24, .15f), (1, 17, 26, -.2f)];
        foreach (var (x, y, wide, turn) in fallen)
            slabs.Add(Chamfer(x - wide / 2, y - 5, wide, 10, cut: 2).Turned(V(x, y), turn), Plaster, relief: 2);
        slabs.Chip(amount: .35f, Ramp.Rock, Plaster);
        // They sink into the ground as they are cleared away.
        slabs.Put(c, V(0, -34 * (1 - rubble)));
        Piece.Bury(c, soil, (Left: -52, Crest: -22, Right: 22, High: 20 * rubble), (-24, 14, 50, 17 * rubble));
        var stones = new Piece(-52, 0, 104, 16, seed: 4);
        stones.Rubble(-42, 34, 4 + 6 * rubble, Plaster.Darker(.5f));
        stones.Put(c);
    }

    static Piece Blockhouse()
    {
        var p = new Piece(-52, 0, 104, 60, seed: 3);
        // Aerial and vent.
        p.Mark(Rod(V(-30, 46), V(-33, 57), .7f), Ramp.SteelLight.Brighter(1));
        p.AddSmooth(Drum(-22, 46, 12, 7), Ramp.Steel.Brighter(.5f));
        p.Concrete(p.Add(Poly(-46, 0, -42, 44, 40, 44, 44, 0), Plaster.Brighter(.5f)), new(TileWide: 22, TileHigh: 15));
        p.Coat(Box(-52, 8, 104, 5), Armour.Darker(.5f));
        Room(p, Chamfer(-33, 3, 64, 33, cut: 5));
        p.Add(Chamfer(-47, 41, 92, 7, cut: 2), Plaster.Brighter(1), relief: 4);
        p.Coat(Box(-47, 43, 92, 3), Armour.Darker(.5f));
        // Bare iron where a corner has broken off.
        for (int x = 24; x < 42; x += 6) p.Wire(V(x, 30), V(x + 2, 44 - x % 4 * 2), HeartRamps.Rust, Tone.Base);
        p.Break(Bite(V(39, 47), 19, 14, seed: 2), Ramp.Rock);
        Sign(p, V(-2, 46));
        return Aged(p);
    }

    static Piece Vault()
    {
        var p = new Piece(-52, 0, 104, 60, seed: 8);
        p.Pipe(r: 2.5f, Ramp.Copper, V(36, 20), V(36, 46), V(42, 46));
        var shell = p.Add(Pod(V(0, 0), 47, 51, boxy: 2.5f).And(Box(-52, 0, 104, 60)), Ramp.Ivory.Brighter(.5f));
        p.Panel(shell, new(TileWide: 20, TileHigh: 13, Radius: 47));
        p.Coat(shell.And(Box(-52, 8, 104, 5)), Armour.Darker(.5f));
        var arch = Pod(V(0, 3), 33, 35, boxy: 2.8f).And(Box(-52, 3, 104, 60));
        p.Add(Pod(V(0, 3), 37, 39, boxy: 2.8f).And(Box(-52, 0, 104, 60)), Armour, relief: 2);
        Room(p, arch);
        p.Break(Bite(V(-35, 43), 15, 12, seed: 5), Ramp.Steel);
        p.Wire(V(-42, 28), V(-36, 42), Ramp.Steel, Tone.Base);
        p.Wire(V(-36, 42), V(-21, 48), Ramp.Steel, Tone.Base);
        Sign(p, V(0, 48));
        return Aged(p);
    }

    static void Room(Piece p, Form opening)
    {
        p.Recess(opening, Tiles, deep: 3, () =>
        {
            p.Masonry(opening, new(TileWide: 8, TileHigh: 6, Staggered: false));
            // A tank with a hose.
            p.AddSmooth(Drum(-29, 3, 12, 5), Ramp.Steel.Brighter(.5f));
            p.AddSmooth(Drum(-28, 8, 10, 16), Ramp.Teal.Brighter(.5f));
            p.Brighten(Box(-26, 10, 1, 12), 1.5f);
            p.AddSmooth(Drum(-29, 24, 12, 3), Ramp.Steel.Brighter(.5f));
            p.Cable(V(-22, 27), V(-6, 36), sag: 3);
            // A terminal on its desk.
            p.Add(Chamfer(15, 3, 15, 11, cut: 2), Ramp.Steel);
            p.Add(Chamfer(16, 14, 12, 10, cut: 2), Ramp.Ivory);
            p.Mark(Box(18, 16, 8, 6), Ramp.Rubber);
            p.Wire(V(19, 18), V(22, 18), Ramp.Green, Tone.Shadow);
            // The lamp.
            p.Add(Poly(-5, 33, -2, 37, 2, 37, 5, 33), Ramp.Steel.Brighter(1));
            p.Mark(Box(-3, 32, 6, 1), Ramp.Amber.Brighter(1));
        });
        p.Add(Chamfer(-48, 0, 94, 3, cut: 1), Plaster);
        // The pedestal in the middle.
        p.Add(Poly(-10, 3, -6, 10, 6, 10, 10, 3).Carved(q => -q.X * q.X / 20), Ramp.Steel.Brighter(.5f));
        p.AddSmooth(Drum(-9, 10, 18, 2), Ramp.Ivory.Brighter(1));
    }

    /// <summary>A plate with the turret's eye on it.</summary>
    static void Sign(Piece p, Vector2 at)
    {
        p.Add(Pod(at, 10, 7, boxy: 1.6f).Flat(), Ramp.Ivory.Brighter(1), relief: 2);
        p.Mark(Ball(at, 4.2f).Flat(), Armour.Brighter(.5f));
        p.Mark(Ball(at, 1.6f).Flat(), Ramp.Rubber);
    }

    static Piece Aged(Piece p)
    {
        p.Chip(amount: .36f, HeartRamps.Rust, Armour);
        p.Streak(amount: .45f, HeartRamps.Rust, length: 10);
        return p;
    }
}
