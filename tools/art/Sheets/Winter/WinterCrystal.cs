using static Tarnwel.Art.Form;
using static Tarnwel.Art.WinterRamps;

namespace Tarnwel.Art;

/// <summary>A deposit of ice crystals in a low snowdrift. A glint wanders over them.</summary>
[NotInGame]
static class WinterCrystal
{
    /// <summary>X of each shard's foot and of its tip, its height, and half its width.</summary>
    static readonly (float Foot, float Tip, float High, float Half)[] Shards =
        [(-6, -15, 30, 4), (8, 16, 34, 4.5f), (0, -3, 45, 6), (-12, -24, 18, 3.5f), (13, 25, 20, 4), (4, 8, 25, 4.5f),
            (-6, -9, 17, 3.5f)];

    public static readonly Sheet Sheet = new("ice_crystal", 64, 56, frames: 8, foot: (32, 3), (c, frame) =>
    {
        foreach (var (foot, tip, high, half) in Shards) Shard(c, V(foot, -1), V(tip, high), half);
        WinterFrost.Heap(c, left: -34, right: 34, height: 7, seed: 4, lip: .5f);
        c.Lamps.Add(new(V(0, 16), Ramp.Energy[Tone.Base], Scale: .8f, Power: .7f, Halo: 26));
        // The glint shows in every second frame, on another shard each time.
        if (frame % 2 != 0) return;
        var glint = Shards[frame];
        c.ToneRows(V(glint.Tip - 1, glint.High - 8), Ramp.Cyan, "..4..", "..4..", "44444", "..4..", "..4..");
    });

    /// <summary>A six-sided pillar with a slanted point: a lit face, a blue one, a bright edge between them.</summary>
    static void Shard(Canvas c, Vector2 foot, Vector2 tip, float half)
    {
        Vector2 along = Vector2.Normalize(tip - foot), side = V(along.Y, -along.X) * half, neck = tip - along * half * 1.9f,
            ridge = side * -.25f;
        c.Paint(Slab(foot - side, neck - side, tip, neck + side * .9f, foot + side), Ice.Darker(1), Relief.Strong);
        c.Paint(Slab(foot - side, neck - side, tip, neck + ridge, foot + ridge), Ice.Brighter(1), Relief.None);
        c.Line(foot + ridge, neck + ridge, Ice, Tone.High);
        c.Line(neck + ridge, tip, Ice, Tone.High);
        c.Line(neck + ridge, neck + side * .8f, Ice, Tone.Lit);
    }
}
