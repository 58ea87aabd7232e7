using static Tarnwel.Art.WoodRamps;

namespace Tarnwel.Art;

/// <summary>
/// The trees in front of the dead forest: five kinds, each in two sizes that lean opposite ways. The game's ForestKit knows the
/// forest's frames by their numbers. Points are x, y and a limb's radius, but with hanging lichen the third number is its length.
/// </summary>
static class DeadTrees
{
    static readonly (Action<TreeBrush> Grow, Ramp Young, Ramp Old)[] Kinds =
        [(Oak, Ash, Rind), (Birches, Birch, Birch), (Snag, Rind, Ash), (Willow, Rind, Ash), (Pine, Ash, Rind)];

    public static readonly Sheet Sheet = new("forest_tree", 460, 290, 2 * Kinds.Length, foot: (230, 2), (c, i) =>
    {
        var (grow, young, old) = Kinds[i % Kinds.Length];
        grow(i < Kinds.Length ? new(c, old, seed: i + 3) : new(c, young, seed: i + 3, way: -1, size: .86f));
    });

    /// <summary>An oak with a trunk twisted like a wrung cloth.</summary>
    static void Oak(TreeBrush tree)
    {
        // Limbs on the far side, the trunk, and those on the near side.
        tree.Bough(tree.Shaded, seamless: 0, (X: 0, Y: 130, Radius: 9), (34, 166, 7), (44, 200, 5), (72, 212, 3.6f),
            (86, 234, 1.6f));
        tree.Bough(tree.Shaded, seamless: 0, (-8, 130, 8), (-40, 160, 6), (-78, 170, 4.4f), (-98, 198, 3), (-128, 210, 1.4f));
        tree.HangingLichen((-84, 136, 38), (-126, 152, 24), (66, 140, 26), (116, 156, 42));
        tree.Bough(tree.Bark(bare: 222, twist: .22f), seamless: 0, (2, -8, 30), (1, 22, 23), (6, 54, 20), (-3, 88, 23),
            (-7, 120, 19), (5, 158, 12.5f), (-6, 186, 8.6f), (8, 210, 5.4f), (3, 228, 3.2f), (12, 242, 1.6f));
        tree.Bough(tree.Bark(bare: 44), seamless: 8, (-4, 180, 6), (-30, 194, 5), (-56, 197, 3.8f), (-66, 220, 2.6f),
            (-84, 232, 1.3f));
        tree.Bough(tree.Bark(bare: 118), seamless: 26, (-12, 98, 12), (-34, 124, 11.5f), (-62, 128, 9), (-90, 140, 7),
            (-112, 141, 5.4f), (-134, 160, 3.8f), (-166, 166, 1.6f));
        tree.Bough(tree.Bark(), seamless: 24, (2, 102, 12), (26, 128, 10.5f), (52, 134, 8.4f), (80, 150, 7), (108, 152, 5.4f),
            (130, 172, 3.8f), (162, 182, 1.6f));
        tree.Splinters(36, 91, r: 5, new(17, 9));
        tree.BareLimb(tree.Bark(), seamless: 12, (16, 76, 8), (28, 87, 6.4f), (36, 91, 5.4f));
        tree.Roots(22);
        if (tree.IsLarge) tree.Hole(-1, 80, eyes: true);
        tree.ShelfFungi((21, 52, 6), (22, 45, 9), (19, 38, 5), (-27, 104, 6));
    }

    /// <summary>Three birches from one root; one has snapped and hangs.</summary>
    static void Birches(TreeBrush tree)
    {
        (tree.TwigLength, tree.TwigRise) = (26, -.3f);
        // The top that has snapped off, and the stem that it broke from.
        if (tree.IsLarge) tree.BareLimb(tree.Shaded, seamless: 0, (49, 116, 4.6f), (70, 88, 3.6f), (84, 50, 2), (88, 26, .8f));
        tree.BareLimb(tree.Bark(), seamless: 0, (6, -4, 10), (22, 36, 6.4f), (36, 80, 5.4f), (44, 116, 5));
        tree.Splinters(44, 118, r: 4, new(3, 12));
        // The stem on the left, and the one in the middle, each with its limbs.
        tree.Bough(tree.Bark(), seamless: 6, (-30, 128, 3.4f), (-54, 150, 3), (-72, 176, 2), (-90, 184, 1));
        tree.Bough(tree.Bark(), seamless: 0, (-6, -4, 10), (-18, 40, 7), (-24, 92, 6.2f), (-34, 150, 5), (-36, 196, 3.2f),
            (-48, 236, 1.2f));
        tree.Bough(tree.Bark(), seamless: 6, (6, 140, 4), (28, 166, 3.2f), (44, 198, 2.2f), (66, 212, 1));
        tree.Bough(tree.Bark(), seamless: 6, (6, 186, 3), (-8, 210, 2.4f), (-14, 236, 1.6f), (-24, 252, 1));
        tree.Bough(tree.Bark(), seamless: 0, (0, -4, 12), (2, 30, 8.6f), (-1, 90, 7.6f), (7, 150, 6.2f), (6, 200, 4),
            (16, 240, 2.4f), (20, 264, 1));
        tree.Roots(10);
        tree.ShelfFungi((8, 84, 6), (9, 77, 4));
    }

    /// <summary>The stump of a huge tree that lightning has felled, with one limb left.</summary>
    static void Snag(TreeBrush tree)
    {
        tree.HangingLichen((58, 128, 34), (92, 158, 22));
        tree.Bough(tree.Bark(bare: 70), seamless: 14, (10, 96, 11), (38, 124, 9), (66, 132, 7), (86, 158, 5), (84, 190, 3.4f),
            (104, 218, 1.4f));
        tree.Splinters(-44, 122, r: 6, new(-14, 12));
        tree.BareLimb(tree.Bark(), seamless: 8, (-14, 96, 9), (-32, 110, 7.4f), (-44, 122, 6.4f));
        tree.BareLimb(tree.Bark(bare: 150, twist: -.1f), seamless: 0, (0, -8, 33), (-2, 26, 25), (2, 70, 22), (-4, 112, 20),
            (-7, 146, 17));
        tree.Splinters(-7, 146, r: 18, new(-3, 52));
        tree.Roots(25);
        if (tree.IsLarge) tree.Hole(2, 96, eyes: false);
        if (!tree.IsLarge) tree.ShelfFungi((-24, 66, 9), (-22, 57, 6), (-25, 76, 5), (20, 84, 7));
    }

    /// <summary>A willow that leans, and all that is thin on it hangs.</summary>
    static void Willow(TreeBrush tree)
    {
        (tree.TwigLength, tree.TwigRise) = (34, -1.3f);
        // A limb on the far side; the trunk, which bends over to the right; and two limbs to the left.
        tree.Bough(tree.Shaded, seamless: 0, (14, 110, 8), (16, 164, 6), (36, 204, 4.4f), (68, 218, 3), (96, 206, 1.4f));
        tree.HangingLichen((-62, 176, 60), (-92, 166, 44), (-36, 164, 26), (72, 160, 52), (104, 158, 70), (128, 144, 36), (60, 214, 30));
        tree.Bough(tree.Bark(bare: 130), seamless: 0, (-14, -8, 24), (-18, 26, 17), (-4, 62, 15), (16, 96, 16), (38, 138, 10),
            (70, 162, 6), (104, 162, 4), (132, 144, 1.6f));
        tree.Bough(tree.Bark(), seamless: 18, (14, 92, 10), (-4, 128, 9), (-30, 164, 6.4f), (-62, 180, 4.6f), (-94, 168, 3),
            (-112, 146, 1.4f));
        tree.Bough(tree.Bark(bare: 30), seamless: 8, (-14, 144, 5), (-12, 186, 4.4f), (-30, 222, 3), (-58, 232, 1.4f));
        tree.Roots(17, -17);
    }

    /// <summary>A tall pine with the stumps of its lower limbs, and a flat crown.</summary>
    static void Pine(TreeBrush tree)
    {
        (tree.TwigLength, tree.TwigRise) = (20, .1f);
        tree.HangingLichen((-44, 172, 30), (52, 196, 22));
        // Stumps of the lower limbs, whole limbs in the crown, and the trunk.
        foreach (var (y, far) in ((int, int)[])[(84, -24), (104, 30), (126, -34), (146, 26)])
            tree.BareLimb(tree.Bark(bare: 22), seamless: 0, (0, y, 4), (far * .6f, y + 2, 2.8f), (far, y - 3, 1.4f));
        foreach (var (y, far) in ((int, int)[])[(172, -84), (194, 92), (214, -62), (232, 52)])
            tree.Bough(tree.Bark(bare: 54), seamless: 0, (4, y, 4.6f), (far * .35f, y + 6, 3.8f), (far * .7f, y + 1, 2.6f),
                (far, y + 12, 1.2f));
        tree.Bough(tree.Bark(bare: 170, twist: .04f), seamless: 0, (0, -8, 19), (0, 24, 13.5f), (-2, 90, 11), (3, 160, 9),
            (7, 214, 6), (0, 246, 3), (-8, 264, 1.2f));
        tree.Roots(14);
    }
}
