using static Tarnwel.Art.Form;
using static Tarnwel.Art.SaltBrush;
using static Tarnwel.Art.SaltRamps;

namespace Tarnwel.Art;

/// <summary>
/// The salt den: a crown that opens like a trap. Smoky crystals stand behind the ooze, white ones in front of it. X counts from
/// the front edge of a den at the right end of the map.
/// </summary>
sealed class SaltCrown(bool left)
{
    /// <summary>A part of the den, painted where it stands. A flat layer has no crystal.</summary>
    public sealed record Part(SaltPrism? Prism, Action<Canvas> Paint);

    public const int Width = 505, Height = 220;

    /// <summary>Number of dark crystals that are painted earlier than the rubble, and so stand behind it.</summary>
    const int BehindRubble = 37;

    /// <summary>The dark crystals behind the ooze, back to front, each by its root, lean, length and half width.</summary>
    static readonly SaltPrism[] Behind =
    [
        new(154.4f, 88.9f, -.751f, 71.7f, 7), new(200.1f, 11.3f, -.468f, 219.9f, 21),
        new(232, 8, -.1f, 204, 19), new(242, 8, .13f, 186, 18), new(222, 8, -.25f, 178, 17), new(236, 8, .02f, 150, 16),
        new(310, 96, .78f, 74, 8), new(268, 8, .56f, 190, 15), new(184, 8, -.76f, 168, 14),
        new(262, 10, .36f, 218, 22), new(300, 8, .8f, 172, 16), new(180, 8, -.98f, 146, 13),
        new(330, 6, 1.04f, 142, 13), new(222, 6, -.2f, 112, 12), new(250, 6, .22f, 120, 13), new(290, 6, .5f, 138, 15),
        new(182, 6, -.58f, 128, 14), new(150, 5, -1.2f, 122, 10), new(356, 4, .42f, 104, 11), new(372, 4, 1.2f, 112, 10),
        new(322, 5, .72f, 108, 12), new(152, 4, -.84f, 100, 11), new(404, 3, .62f, 84, 9), new(96, 3, -.62f, 66, 8),
        new(420, 3, 1.1f, 78, 8), new(84, 3, -1.1f, 66, 7), new(392, 3, .12f, 58, 7), new(124, 3, -.3f, 72, 8),
        new(346, 3, .95f, 70, 9), new(452, 2, .5f, 44, 6), new(52, 2, -.7f, 38, 5), new(463, 2, 1.15f, 42, 5),
        new(43, 2, -1.25f, 42, 4.5f), new(236, 2, -.04f, 70, 11), new(312, 2, .2f, 66, 9), new(72, 2, -.15f, 32, 5),
        new(436, 2, -.2f, 30, 5), new(372, 2, .66f, 48, 7), new(110, 2, -1, 46, 6),
    ];

    /// <summary>
    /// The white crystals. The first four are the edges of the gap from which the ooze rises: OozeBodyData.MASK must fit them.
    /// </summary>
    static readonly SaltPrism[] Before =
    [
        new(196, 3, -.47f, 60, 8), new(270, 3, .31f, 56, 8), new(222, 3, -.49f, 92, 13), new(252, 3, .27f, 80, 12),
        new(284, 2, .82f, 62, 9), new(206, 2, -.95f, 44, 7), new(330, 2, .5f, 44, 7),
        .. Enumerable.Range(0, 30).Select(Splinter),
    ];

    /// <summary>Returns the den's parts from back to front.</summary>
    public Part[] Parts()
    {
        var behind = Rank(Behind, DarkCrystal);
        return [.. behind[..BehindRubble], new(Prism: null, Rubble), .. behind[BehindRubble..], .. Rank(Before, Brine),
            new(Prism: null, Crust)];
    }

    /// <summary>A small white crystal; three stand in a tuft, which leans away from the den's middle.</summary>
    static SaltPrism Splinter(int i)
    {
        int x = ((int[])[26, 62, 94, 204, 236, 274, 316, 362, 412, 470])[i / 3];
        bool middle = i % 3 == 2;
        float luck = Noise.Hash(i, ((int[])[1, 0, 2])[i % 3]);
        float fan = middle ? 0 : i % 3 - .5f, size = middle ? 17 + luck * 9 : 10 + luck * 7;
        return new(x + fan * 7, 2, (x - 233) / 520f + fan * 1.1f, size, 1.4f + size * .1f);
    }

    /// <summary>Mirrors a column if the den is at the left end of the map.</summary>
    int At(int x) => left ? Width - x : x;

    Part[] Rank(SaltPrism[] rank, BossTones stuff)
    {
        SaltPrism[] placed = left ? [.. rank.Select(prism => prism.Mirrored(Width))] : rank;
        return [.. placed.Select((prism, i) => new Part(prism, c =>
        {
            // The middle of the back rank is dark, so that the ooze stands out from it.
            float lift = stuff == Brine ? .06f : -.26f * Math.Max(0, 1 - MathF.Abs(rank[i].X + rank[i].Angle * 90 - 226) / 95);
            var nearer = placed[(i + 1)..].Where(other => other.Half > 6).ToArray();
            Crystal(c, prism, stuff, lift, shaded: p => nearer.Any(other => other.Has(p + V(-3, 2))));
            // Only the largest crystals hold somebody.
            if (prism.Half > 20) Prisoner(c, prism, along: 140, headDown: rank[i].Angle > 0);
        }))];
    }

    /// <summary>Dark cubes and dust, which hide where the back rank meets the ground.</summary>
    void Rubble(Canvas c)
    {
        foreach (var (x, y, half) in ((int, int, int)[])[(166, 9, 10), (232, 14, 12), (284, 9, 9), (304, 12, 11), (340, 7, 8),
            (380, 6, 7)])
            Cube(c, V(At(x), y), half, turn: Noise.Roll(x, 1) * 1.2f - .6f, DarkCrystal);
        Drift(c, Math.Min(At(146), At(397)), Math.Max(At(146), At(397)), tall: 14, DarkCrystal, crest: 5);
    }

    /// <summary>A white drift with cubes in it.</summary>
    void Crust(Canvas c)
    {
        Cube(c, V(At(235), 11), half: 11, turn: .7f, Brine);
        foreach (int x in (int[])[48, 78, 108, 192, 218, 254, 298, 344, 384, 396, 444, 484])
            Cube(c, V(At(x), 3), 4 + Noise.Roll(x) * 4, turn: Noise.Roll(x, 1) * 1.4f - .7f, Brine);
        Drift(c, Math.Min(At(18), At(Width)), Math.Max(At(18), At(Width)), tall: 8, Brine, crest: 7);
    }
}
