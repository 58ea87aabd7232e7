using static Tarnwel.Art.Form;
using static Tarnwel.Art.WarArmour;
using static Tarnwel.Art.WarFittings;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>
/// The mouth of the titan's shaft. Everything is drawn as it stands with shut lids, from the shaft's middle, and cut out in the
/// sizes by which the game's hatch lays it.
/// </summary>
static class HatchSheets
{
    const int Mouth = 82, TrackEnd = 180;

    static readonly (int Wide, int Low, int High)[] tiers = [(94, 0, 16), (70, 16, 12), (42, 28, 9)];

    public static readonly Sheet[] All = [.. Whole(), .. Side(-1, "l"), .. Side(1, "r")];

    static IEnumerable<Sheet> Whole()
    {
        yield return Cut("titan_hatch_back", 1, -104, 104, 0, 150, HatchYard.Headframe, outlined: true);
        yield return Cut("titan_hatch_pit", 1, -Mouth, Mouth, -7, 0, Pit);
        yield return Cut("titan_hatch_deck", 1, -Mouth + 2, Mouth - 2, -5, 0, Deck);
    }

    static IEnumerable<Sheet> Side(int side, string name)
    {
        for (int t = 0; t < tiers.Length; t++)
        {
            var (tier, (wide, low, high)) = (t, tiers[t]);
            yield return Cut($"titan_hatch3_{t}_{name}", side, 0, wide, low, low + high, p => Lid(p, tier, side), outlined: true);
        }
        yield return Cut("titan_hatch_track_" + name, side, Mouth, TrackEnd, -2, 0, p => Track(p, side));
        yield return Cut("titan_hatch_end_" + name, side, TrackEnd - 4, TrackEnd + 14, 0, 48, p => Buffer(p, side),
            outlined: true);
        yield return Cut("titan_hatch_yard_" + name, side, Mouth, Mouth + 108, 0, 84,
            side < 0 ? HatchYard.Tanks : HatchYard.Cabin, outlined: true);
    }

    /// <param name="from">Distances from the middle, on that side.</param>
    static Sheet Cut(string name, int side, int from, int to, int low, int top, Action<Piece> build, bool outlined = false)
    {
        var (left, right) = side > 0 ? (from, to) : (-to, -from);
        return WarSheet.Centred(name, 1, (left, low, right, top), (c, _) =>
        {
            var p = new Piece(left, low, right - left, top - low, right + top + 200);
            build(p);
            if (low >= 0) Weather(p, low == 0 ? 6 : 0);
            p.Put(c);
            if (outlined) c.Outline();
        });
    }

    static void Weather(Piece p, int splash)
    {
        p.Chip(.38f, Rust, Hull, Pale, Ramp.Hazard, Ramp.Valve);
        p.Streak(.36f, Ramp.Copper, 10);
        p.Dust(0, Ramp.Dust, splash);
    }

    /// <summary>A box between two distances from the middle.</summary>
    static Form Span(int side, float from, float to, float low, float high) => Box(side > 0 ? from : -to, low, to - from, high);

    static void Lid(Piece p, int tier, int side)
    {
        var (wide, low, high) = tiers[tier];
        float top = low + high - (tier == 2 ? 0 : 1), end = wide - 1;
        var lid = Plate(2, 0, low, 0, top, side * (end - high * .62f), top, side * end, low + 3, side * end, low);
        p.Add(lid, tier switch { 0 => Ramp.Steel, 1 => Hull, _ => Pale }, tier == 2 ? 1 : .5f);
        if (tier == 0) Bogies(p, side);
        if (tier == 1)
            for (int x = 16; x < wide - 14; x += 15) p.Recess(Span(side, x, x + 9, low + 4, 3), Ramp.Hose, 0, 1);
        if (tier == 2) p.Coat(lid.And(Span(side, 0, wide, low + 3, 2)), Ramp.Valve, -1);
        p.Hazard(p.Add(Span(side, 1, 9, low + 1, high - 2), Ramp.Steel, .5f, 1, 0));
        p.Add(Span(side, 0, 1, low, top - low), Ramp.Hose, -1, 0, 0);
    }

    /// <summary>The lowest lid rolls on wheels, between ribs.</summary>
    static void Bogies(Piece p, int side)
    {
        for (int x = 22; x < 80; x += 26)
        {
            p.Recess(Ball(V(side * x, 4), 6.5f).Flat().And(Span(side, 0, 94, 0, 16)), Ramp.Hose, -1, 1);
            Hub(p, V(side * x, 4.5f), 4.6f);
            p.Add(Plate(1, side * (x + 9), 0, side * (x + 11), 13, side * (x + 15), 13, side * (x + 17), 0), Ramp.Light, 0, 2);
        }
    }

    static void Track(Piece p, int side)
    {
        p.Add(Span(side, Mouth, TrackEnd, -2, 1), Iron, 0, 0, 0);
        p.Add(Span(side, Mouth, TrackEnd, -1, 1), Ramp.Light, 1, 0, 0);
        for (int x = Mouth + 3; x < TrackEnd; x += 8) p.Add(Span(side, x, x + 2, -2, 1), Ramp.Hose, -1, 0, 0);
    }

    static void Buffer(Piece p, int side)
    {
        p.Add(Span(side, 182, 184, 20, 20), Ramp.Steel, .5f, 0, 0);
        p.Light(V(side * 183, 42), 2.4f, Ramp.Amber, .5f);
        var block = p.Add(Plate(2, side * 179, 0, side * 179, 24, side * 186, 24, side * 193, 0), Ramp.Steel, .5f);
        p.Hazard(block.And(Span(side, 170, 200, 12, 7)));
        p.Add(Span(side, 177, 179, 3, 8), Ramp.Hose, 1, 0, 0);
    }

    /// <summary>The collar of the shaft, as it shows in the cut through the ground.</summary>
    static void Pit(Piece p)
    {
        p.Add(Box(-Mouth, -7, 2 * Mouth, 7), Ramp.Hose, -1.5f, 0, 0);
        p.Add(Box(-Mouth, -7, 2 * Mouth, 1), Iron, .5f, 0, 0);
        foreach (int side in (int[])[-1, 1]) p.Add(Span(side, Mouth - 2, Mouth, -7, 7), Ramp.Steel, .5f, 0, 0);
    }

    static void Deck(Piece p)
    {
        p.Hazard(p.Add(Box(-Mouth, -5, 2 * Mouth, 4), Ramp.Steel, 0, 0, 0));
        p.Add(Box(-Mouth, -1, 2 * Mouth, 1), Ramp.Light, 1, 0, 0);
    }
}
