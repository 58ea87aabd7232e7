using static Tarnwel.Art.Form;
using static Tarnwel.Art.WarArmour;
using static Tarnwel.Art.WarFittings;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>
/// The mouth of the titan's shaft. Everything is drawn as it stands with shut lids, with x = 0 in the shaft's middle, and cut out
/// in the sizes by which the game lays it (the constants of TitanHatch).
/// </summary>
static class HatchSheets
{
    /// <summary>
    /// Distances from the middle to the edge of the shaft's mouth, and to the end of the track on which a lid rolls.
    /// </summary>
    const int Mouth = 82, TrackEnd = 180;

    /// <summary>
    /// The three tiers, each on top of the one before. Each has a left and a right lid: width, lower edge and height of one.
    /// </summary>
    static readonly (int Half, int Low, int High)[] tiers = [(94, 0, 16), (70, 16, 12), (42, 28, 9)];

    public static readonly Sheet[] All = [.. Whole(), .. Side(side: -1, "l"), .. Side(side: 1, "r")];

    /// <summary>The sheets that reach across the whole mouth; Side has those that are made for each side of it.</summary>
    static IEnumerable<Sheet> Whole()
    {
        yield return Cut("titan_hatch_back", side: 1, from: -104, to: 104, low: 0, top: 150, HatchYard.Headframe, outlined: true);
        yield return Cut("titan_hatch_pit", side: 1, from: -Mouth, to: Mouth, low: -7, top: 0, Pit);
        yield return Cut("titan_hatch_deck", side: 1, from: -Mouth + 2, to: Mouth - 2, low: -5, top: 0, Deck);
    }

    static IEnumerable<Sheet> Side(int side, string name)
    {
        for (int t = 0; t < tiers.Length; t++)
        {
            var (tier, (half, low, high)) = (t, tiers[t]);
            yield return Cut($"titan_hatch3_{t}_{name}", side, from: 0, to: half, low, top: low + high,
                p => Lid(p, tier, side), outlined: true);
        }
        yield return Cut("titan_hatch_track_" + name, side, from: Mouth, to: TrackEnd, low: -2, top: 0, p => Track(p, side));
        yield return Cut("titan_hatch_end_" + name, side, from: TrackEnd - 4, to: TrackEnd + 14, low: 0, top: 48,
            p => Buffer(p, side), outlined: true);
        yield return Cut("titan_hatch_yard_" + name, side, from: Mouth, to: Mouth + 108, low: 0, top: 84,
            side < 0 ? HatchYard.Tanks : HatchYard.Cabin, outlined: true);
    }

    /// <summary>Makes a sheet of what "build" draws between two distances from the middle and between two heights.</summary>
    /// <param name="low">Height of the lowest row. What begins below the ground, 0, isn't weathered.</param>
    static Sheet Cut(string name, int side, int from, int to, int low, int top, Action<Piece> build, bool outlined = false)
    {
        var (left, right) = side > 0 ? (from, to) : (-to, -from);
        return WarSheet.Centred(name, frames: 1, (left, low, right, top), (c, _) =>
        {
            var p = new Piece(left, low, right - left, top - low, seed: right + top + 200);
            build(p);
            if (low >= 0) Weather(p, low == 0 ? 6 : 0);
            p.Put(c);
            if (outlined) c.Outline();
        });
    }

    static void Weather(Piece p, int splash)
    {
        p.Chip(amount: .38f, Rust, Hull, Pale, Ramp.Hazard, Ramp.Red);
        p.Streak(amount: .36f, Ramp.Copper, length: 10);
        p.Dust(amount: 0, Ramp.Dust, splash);
    }

    /// <summary>A box between two distances from the middle.</summary>
    static Form Span(int side, float from, float to, float low, float high) => Box(side > 0 ? from : -to, low, to - from, high);

    static void Lid(Piece p, int tier, int side)
    {
        var (half, low, high) = tiers[tier];
        // A row above the lid and a column beside it stay free for its outline; the top tier uses its full height.
        float top = low + high - (tier == 2 ? 0 : 1), end = half - 1;
        var lid = Plate(rim: 2, 0, low, 0, top, side * (end - high * .62f), top, side * end, low + 3, side * end, low);
        p.Add(lid, (tier switch { 0 => Ramp.Steel, 1 => Hull, _ => Pale }).Brighter(tier == 2 ? 1 : .5f));
        if (tier == 0) Bogies(p, side);
        if (tier == 1)
            for (int x = 16; x < half - 14; x += 15)
                p.Recess(Span(side, from: x, to: x + 9, low: low + 4, high: 3), Ramp.Rubber, deep: 1);
        if (tier == 2) p.Coat(lid.And(Span(side, from: 0, to: half, low: low + 3, high: 2)), Ramp.Red.Darker(1));
        p.HazardStripes(p.AddSmooth(Span(side, from: 1, to: 9, low: low + 1, high: high - 2), Ramp.Steel.Brighter(.5f)));
        p.Mark(Span(side, from: 0, to: 1, low, high: top - low), Ramp.Rubber.Darker(1));
    }

    /// <summary>A lid of the lowest tier rolls on wheels, between ribs.</summary>
    static void Bogies(Piece p, int side)
    {
        var (half, _, high) = tiers[0];
        for (int x = 22; x < 80; x += 26)
        {
            p.Recess(Ball(V(side * x, 4), 6.5f).Flat().And(Span(side, from: 0, to: half, low: 0, high)), Ramp.Rubber.Darker(1),
                deep: 1);
            Hub(p, V(side * x, 4.5f), 4.6f);
            p.Add(Plate(rim: 1, side * (x + 9), 0, side * (x + 11), 13, side * (x + 15), 13, side * (x + 17), 0), Ramp.SteelLight,
                relief: 2);
        }
    }

    static void Track(Piece p, int side)
    {
        p.Mark(Span(side, from: Mouth, to: TrackEnd, low: -2, high: 1), Iron);
        p.Mark(Span(side, from: Mouth, to: TrackEnd, low: -1, high: 1), Ramp.SteelLight.Brighter(1));
        for (int x = Mouth + 3; x < TrackEnd; x += 8)
            p.Mark(Span(side, from: x, to: x + 2, low: -2, high: 1), Ramp.Rubber.Darker(1));
    }

    /// <summary>The block that stops a lid at the end of its track, with a lamp on a post.</summary>
    static void Buffer(Piece p, int side)
    {
        p.Mark(Span(side, from: TrackEnd + 2, to: TrackEnd + 4, low: 20, high: 20), Ramp.Steel.Brighter(.5f));
        p.Light(V(side * (TrackEnd + 3), 42), radius: 2.4f, Ramp.Amber, lightScale: .5f);
        int front = side * (TrackEnd - 1), back = side * (TrackEnd + 6), foot = side * (TrackEnd + 13);
        var block = p.Add(Plate(rim: 2, front, 0, front, 24, back, 24, foot, 0), Ramp.Steel.Brighter(.5f));
        p.HazardStripes(block.And(Span(side, from: TrackEnd - 10, to: TrackEnd + 20, low: 12, high: 7)));
        p.Mark(Span(side, from: TrackEnd - 3, to: TrackEnd - 1, low: 3, high: 8), Ramp.Rubber.Brighter(1));
    }

    /// <summary>The collar of the shaft, as it shows in the cut through the ground.</summary>
    static void Pit(Piece p)
    {
        p.Mark(Box(-Mouth, -7, 2 * Mouth, 7), Ramp.Rubber.Darker(1.5f));
        p.Mark(Box(-Mouth, -7, 2 * Mouth, 1), Iron.Brighter(.5f));
        foreach (int side in (int[])[-1, 1])
            p.Mark(Span(side, from: Mouth - 2, to: Mouth, low: -7, high: 7), Ramp.Steel.Brighter(.5f));
    }

    /// <summary>The front edge of the deck that lifts the titan.</summary>
    static void Deck(Piece p)
    {
        p.HazardStripes(p.Mark(Box(-Mouth, -5, 2 * Mouth, 4), Ramp.Steel));
        p.Mark(Box(-Mouth, -1, 2 * Mouth, 1), Ramp.SteelLight.Brighter(1));
    }
}
