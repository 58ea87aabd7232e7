using static Tarnwel.Art.Form;
using static Tarnwel.RiftSealData;

namespace Tarnwel.Art;

/// <summary>
/// Which rock lands where and when as the maw is sealed. The sheets and the game's table are both made from this.
/// </summary>
static class RiftRockfall
{
    /// <summary>A falling rock. From, To: places of its foot in the lair. LandsAt: the second in which it comes down.</summary>
    public record Rock(int Kind, Vector2 From, Vector2 To, float LandsAt)
    {
        public float StartsAt => LandsAt - MathF.Sqrt(2 * (From.Y - To.Y) / G);

        /// <summary>When the rock lies still. A big one hops before that.</summary>
        public float RestsAt => LandsAt + (Width(Kind) >= BigWidth ? 2 * Bounce * (LandsAt - StartsAt) : 0);
    }

    /// <summary>Number of rocks, and of cracked pixels.</summary>
    const int Count = 145, CrackPixels = 389;

    /// <summary>
    /// A rock's kind is the index of its picture. Below FirstBig are the kinds of the rocks in First, from there on those of the
    /// later rocks in Big, one for each, and from FirstSmall on those that all others share.
    /// </summary>
    const int FirstBig = 3, FirstSmall = 11;

    /// <summary>Width in pixels from which a rock is big.</summary>
    const int BigWidth = 38;

    /// <summary>Seconds after which the last rock lands.</summary>
    const float LastLanding = 6.518f;

    /// <summary>The rocks that fall first are planned by hand. The third of them is a big one.</summary>
    static readonly Rock[] First =
    [
        new(0, V(200, 222), V(200, -2), 1.310f), new(0, V(208, 232.9f), V(208, -2), 1.349f),
        new(1, V(177, 206.3f), V(177, -5), 1.366f), new(2, V(144, 201.6f), V(144, -2), 1.381f),
    ];

    /// <summary>The place that the rocks fill: the maw, and the scree that spills from it.</summary>
    static readonly Form Heap = RiftLair.Opening.Or(Slab(V(62, 0), V(84, 26), V(102, 74), V(120, 0)));

    public static readonly Rock[] Rocks = [.. First, .. Places().Select((foot, i) => Plan(i + First.Length, foot))];

    public static int Width(int kind) => kind switch
    {
        0 => 14,
        1 => 42,
        2 => 26,
        < FirstSmall => BigWidth + kind * 3 % 11,
        _ => 15 + kind * 7 % 19,
    };

    /// <summary>Height of the foot of the highest rock that has landed.</summary>
    public static float PileHeight(float t) => Rocks.Where(rock => rock.LandsAt <= t).Max(rock => rock.To.Y);

    /// <summary>Where the later rocks' feet rest: evenly scattered, the lowest first. Each is the best of some tries.</summary>
    static IEnumerable<Vector2> Places()
    {
        List<Vector2> places = [V(180, 203), .. ((int[])[64, 82, 104, 124, 158, 222, 238]).Select(x => V(x, -2))];
        for (int n = 0; places.Count < Count - First.Length; n++)
            places.Add(Enumerable.Range(0, 60).Select(i =>
                V(56 + (int)(Noise.Hash(n, i, seed: 1) * 186), 5 + (int)(Noise.Hash(n, i, seed: 2) * 196)))
                .Where(p => Heap.NormalAt(p + V(0, 5)) != null).MaxBy(p =>
                    places.Min(other => ((p - other) / V(1.3f, 1)).Length())));
        return places.OrderBy(p => p.Y).ThenBy(p => Noise.Hash((int)p.X));
    }

    /// <summary>Plans the fall of rock number k to the place where its foot comes to rest.</summary>
    static Rock Plan(int k, Vector2 foot)
    {
        // The first number in Big belongs to a rock that was planned by hand. 17 mixes the small kinds well.
        int big = Array.IndexOf(Big, k), kind = big > 0 ? FirstBig + big - 1 : FirstSmall + k * 17 % (Kinds - FirstSmall);
        int room = (DoneW - Width(kind)) / 2 - 1, middle = DoneX - RiftLair.Origin;
        foot.X = Math.Clamp(foot.X, middle - room, middle + room);
        // It starts at a height between "lowest" and 265, nearly above the place where it will lie.
        float lowest = Math.Max(196, foot.Y + 34), x = Math.Clamp(foot.X + (int)(Noise.Roll(k, 3) * 17) - 8, 112, 236);
        return new(kind, V(x, MathF.Round(float.Lerp(lowest, 265, Noise.Roll(k, 4)))), foot,
            float.Lerp(First[^1].LandsAt, LastLanding, (k - First.Length + 1f) / (Count - First.Length)));
    }

    /// <summary>
    /// Cracks fan out from the top of the maw: each pixel, and the percentage of the spreading at which it shows.
    /// </summary>
    public static IEnumerable<(int X, int Y, int Percent)> Cracks()
    {
        List<(int X, int Y, int Percent)> pixels = [(159, 212, 0), (159, 213, 1), (159, 214, 2), (159, 215, 4), (159, 216, 5)];
        (int X, int Y, float Heading, int From)[] starts =
        [
            (159, 216, 1.7f, 6), (197, 205, 1.25f, 8), (140, 186, 2.6f, 14), (213, 176, .3f, 18), (156, 240, 2.6f, 40),
            (208, 238, .7f, 44), (120, 156, 2.5f, 30), (224, 140, -.2f, 34), (200, 226, 1.7f, 36), (106, 110, 3.6f, 52),
            (230, 96, -.7f, 56), (150, 262, 1.6f, 66), (236, 180, -.8f, 62), (120, 196, 3.9f, 58),
        ];
        foreach (var (x, y, heading, from) in starts)
        {
            var at = V(x, y);
            for (int i = 0; from + i * 1.25f <= 100 && i < 48; i++)
            {
                float turn = heading + (Noise.Hash(i / 5, x, y) - .5f) * 1.7f;
                var way = Toward(turn);
                at += way / Math.Max(MathF.Abs(way.X), MathF.Abs(way.Y));
                if (RiftLair.Whole.Value[at.X, at.Y] is not { Stuff: not null } cell || at.X is < 60 or >= 260) break;
                if (cell.Bias > -.7f) pixels.Add(((int)at.X, (int)at.Y, (int)(from + i * 1.25f)));
            }
        }
        return pixels.Take(CrackPixels);
    }
}
