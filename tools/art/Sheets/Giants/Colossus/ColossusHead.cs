using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WarArmour;
using static Tarnwel.Art.WarFittings;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>The head of an iron mammoth: one eye under a heavy brow, one whole tusk, and the stump of the other.</summary>
static class ColossusHead
{
    public static readonly WarPart
        Skull = new(pivot: V(120, 200), (Left: 96, Low: 148, Wide: 200, High: 104), PaintSkull, wear: .36f),
        FarTusk = new(pivot: default, (180, 148, 110, 90), p => Tusk(p, V(196, 196), share: .55f));

    static void PaintSkull(Piece p)
    {
        // Neck, lower jaw with its grille, and the four plates of the mammoth's nose.
        for (int x = 110; x < 126; x += 5)
            p.Add(Plate(rim: 2, x, 236, x + 8, 238, x + 12, 162, x + 4, 164), Iron.Brighter(.5f), relief: 2);
        p.Add(Plate(rim: 3, 126, 186, 200, 180, 206, 158, 190, 149, 142, 149, 128, 160), Ramp.Steel, relief: 2);
        for (int x = 144; x < 172; x += 6) p.Recess(Box(x, 154, 3, 10), Ramp.Rubber.Darker(1), deep: 1);
        for (int i = 3; i >= 0; i--)
            p.Add(Plate(rim: 2, 176, 222, 192, 220, 203, 205, 182, 196).Moved(i * 6.4f, -i * 11.5f), Ramp.Steel.Brighter(.5f),
                relief: 2);
        // Cheek, socket with the eye in it, brow with its red stripes, and the whole tusk.
        var cheek = p.Add(Plate(rim: 3, 122, 222, 186, 216, 200, 186, 192, 168, 162, 172, 140, 168, 124, 184), Pale.Brighter(.5f),
            relief: 4);
        Crease(p, cheek, V(124, 186), V(200, 190));
        p.Recess(Poly(140, 220, 178, 212, 173, 198, 151, 195, 141, 204), Ramp.Rubber.Darker(.5f));
        Lens(p, V(158, 208), r: 7, lightScale: 1.1f);
        var brow = p.Add(Plate(rim: 4, 114, 218, 118, 238, 132, 246, 162, 243, 184, 228, 193, 202, 176, 205, 146, 218, 130, 214),
            Pale.Brighter(1), relief: 4);
        p.Coat(brow.And(Rod(V(160, 205), V(150, 250), 4).Or(Rod(V(168, 205), V(158, 250), 1.2f))), Ramp.Red.Darker(1));
        p.Rivets(V(122, 224), V(124, 236), every: 4);
        Stitch(p, V(131, 208), V(143, 174));
        Tusk(p, V(184, 176), share: 1);
        p.Coat(Box(120, 148, 100, 38).And(cheek), Pale.Stained(Ramp.Dust).Darker(.5f), onlyOn: Pale);
        Hub(p, V(182, 177), 13);
    }

    /// <summary>Rings of pipe, ever thinner, and a yellow point; a share of less than 1 is a stump.</summary>
    static void Tusk(Piece p, Vector2 root, float share)
    {
        const int rings = 28;   // of a whole tusk
        // The curve of a tusk, t from its root to its point; and its thickness at each ring.
        Vector2 At(float t) => root + V(128 * t - 30 * t * t * t, -66 * t + 112 * t * t);
        float Girth(int i) => 11 * MathF.Pow(1 - i / (rings + .3f), .55f);
        for (int i = (int)(share * rings) - 1; i >= 0; i--)
        {
            float t = i / (float)rings;
            p.Mark(Rod(At(t - .012f), At(t + .05f), Girth(i)), i > 18 ? Ramp.Hazard.Brighter(.5f) : Pale.Brighter(1));
        }
        if (share < 1) p.Break(Bite(At(share) + V(3, 3), 8, 13, seed: 2), Rust);
        foreach (float t in (float[])[.16f, .4f, .66f])
            if (t < share - .1f) p.AddSmooth(Rod(At(t), At(t + .035f), Girth((int)(t * rings)) + 1), Ramp.Steel.Brighter(.5f));
    }
}
