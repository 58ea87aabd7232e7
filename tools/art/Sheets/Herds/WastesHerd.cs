using static Tarnwel.Art.HerdPen;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.GrazerRamps;

namespace Tarnwel.Art;

/// <summary>
/// The grazers of the wastes: four of the pasture, four of the woods. The organ of each is where it stores energy, and glows.
/// <see cref="HerdPen.Set"/> explains the letters in pictures that are set pixel by pixel.
/// </summary>
static class WastesHerd
{
    static readonly Skin Pale = Coat(Cream, bright: .45f), Dark = Coat(Cocoa, bright: .3f);

    public static readonly HerdKind[] All =
    [
        new("grazer", HalfWidth: 15, High: 40, Stride: 8, Bell), new("bug", HalfWidth: 15, High: 30, Stride: 8, Bug),
        new("tripod", HalfWidth: 15, High: 40, Stride: 6, Tripod), new("druse", HalfWidth: 15, High: 34, Stride: 8, Druse),
        new("climber", HalfWidth: 15, High: 32, Stride: 16, Climber), new("stick", HalfWidth: 15, High: 34, Stride: 8, Stick),
        new("shroom", HalfWidth: 15, High: 38, Stride: 8, Shroom), new("mosser", HalfWidth: 15, High: 30, Stride: 16, Mosser),
    ];

    static readonly Sheet[] Sheets = [.. All.SelectMany(kind => kind.Sheets())];

    /// <summary>A bell on two legs. The organ is its clapper.</summary>
    static void Bell(HerdPen p)
    {
        p.Leg((-7, 10, 1.3f), foot: -8, early: .5f, wide: 1, Dark, bend: -.5f);
        p.Leg((7, 10, 1.3f), foot: 7, early: 0, wide: 1, Dark, bend: .5f, toe: 2);
        // The clapper.
        float swing = MathF.Round(p.Pose.Sway);
        p.Grow(Egg(swing, 4.8f, 3.6f).Melt(Limb((X: swing, Y: 6, Radius: 1), (0, 11, 1)), over: 1), LitWithin);
        p = p.Head(0, 0, down: 3);
        // The stem with its leaf, and the bell with its rim.
        p.Grow(Limb((0, 25, 1.6f), (0, 30, 1.2f), (-3, 33, 1.1f), (-6, 31.5f + swing, 1), (-6, 29 + swing, .8f)), Coat(Sage));
        p.Grow(Shape((1, 27), (3, 31), (8, 31), (6, 28)), Coat(Sage), seamless: 1);
        p.Grow(Shape((0, 27), (5, 25.6f), (8, 21), (9, 16), (11.5f, 12.5f), (15, 10.6f), (7, 9), (-7, 9), (-15, 10.6f),
            (-11.5f, 12.5f), (-9, 16), (-8, 21), (-5, 25.6f)), Coat(Honey, bright: .3f));
        p.Set(-15, 8, Cream,
            "44..........................32",
            "3444..44..............33..3332",
            ".3344444444.4444.333333333322.",
            "...33.33444444444433332.222...",
            ".......333..3333..222.........");
        p.Set(-6, 20, Honey, "..55", ".5..", "5...", "5...");
        var face = p.At(1, 18);
        face.Eye(-4, -2);
        face.Eye(3, -2);
        face.Set(-6, -4, Poppy, "33....0..0...33", ".......00......");
    }

    /// <summary>A weevil that carries its nose like a trumpet. The organ is its belly.</summary>
    static void Bug(HerdPen p)
    {
        // Six legs, of which three are seen; belly, wing cases and spots.
        foreach (int i in (int[])[0, 1, 2])
            p.Leg((-9 + i * 6, 5, .9f), foot: -10 + i * 7 + i % 2 * 3, early: i * .5f, wide: .6f, Dark, bend: -1);
        p.Grow(Egg(-2.5f, 7, 8, 4).Melt(Egg(-1, 6, 3), over: 1), LitWithin.Lightened(.3f).Rings(step: 3.4f, deep: 0));
        p.Grow(Shape((4, 11), (-4, 9.4f), (-14, 7), (-14, 13), (-9, 19), (-1, 19.6f), (4, 16)), Coat(Jade, bright: .15f).Wet());
        p.Stroke(Honey, Tone.Lit, (2, 11), (-4, 10), (-13, 8));
        foreach (var (x, y) in ((int, int)[])[(-11, 11), (-6, 12), (-2, 15)]) p.Set(x, y, Honey, "44", "32");
        var head = p.Head(7, 11, down: 3);
        // Feelers, and a nose that turns down when it feeds.
        float dip = p.Pose.Stoop;
        head.Stroke(Cocoa, Tone.Base, (-1, 5), (-1, 9), (-3, 11));
        head.Stroke(Cocoa, Tone.Base, (2, 5), (3, 8), (5, 10));
        foreach (var (x, y) in ((int, int)[])[(-5, 10), (5, 9)]) head.Set(x, y, Poppy, ".44", "443", ".32");
        var nose = Limb((2, -1, 2.4f), (7, -3 + dip, 1.3f), (9.5f, -1 - 3 * dip, 1.1f), (9.5f + dip, 2 - 8.5f * dip, 1.5f));
        head.Grow(Egg(0, 0, 5.4f, 5.2f).Melt(nose, over: 1), Pale);
        head.Eye(-1, -1, size: 5);
        head.Set(-3, -3, Cream, "bb....", "....1.");
    }

    /// <summary>A cloud of wool on three legs, with a lantern between them.</summary>
    static void Tripod(HerdPen p)
    {
        // Legs, the lantern on its cord, and the wool.
        p.Leg((-3, 19, 1), foot: -6, early: .66f, wide: .7f, Dark, bend: -1);
        p.Leg((-7, 20, 1.4f), foot: -15, early: 0, wide: .9f, Dark, bend: -2);
        p.Leg((4, 19, 1.4f), foot: 11, early: .33f, wide: .9f, Dark, bend: 2.5f);
        p.Stroke(Organ, Tone.Base, (0, 17), (0, 12));
        p.Grow(Egg(.5f, 9, 3.4f).Melt(Limb((.5f, 10, 2), (.5f, 13, .6f)), over: 1), LitWithin);
        foreach (var (x, y, r) in ((int, float, float)[])[(-13, 27, 2.2f), (2, 20, 3.6f), (-4, 19.6f, 3.6f), (3, 28, 3.8f),
            (-2, 30, 3.8f), (-7, 28, 3.6f), (-8, 23, 3.8f)]) p.Soft(Egg(x, y, r), Coat(Wool, bright: .35f));
        p.Mark(Egg(-2, 24.5f, 5, 4), Coat(Wool, bright: .6f));
        // Neck, ears, face and curls.
        var head = p.Head(8, 24, down: 17, ahead: 5);
        p.Soft(Limb((5, 23, 3), p.NeckEnd(head, 2.6f, 2)), Coat(Wool, bright: .4f));
        head.Grow(Limb((3, 2, 1), (6, 2.5f, 1.5f), (8, 1.5f, .8f)), Coat(Peach, bright: 0));
        head.Grow(Egg(.4f, -.6f, 6, 5.4f), Coat(Peach, bright: .65f));
        head.Grow(Limb((-5, 2, 1), (-8, .5f, 1.9f), (-10, -1.5f, 1)), Coat(Peach));
        foreach (int x in (int[])[2, -2]) head.Soft(Egg(x, 5.4f, 2.8f, 2.3f), Coat(Wool, bright: .55f));
        head.Eye(-3, -2);
        head.Eye(3, -2, size: 2);
        head.Set(0, -4, Peach, "0..0", ".00.");
    }

    /// <summary>A tortoise whose shell has burst into crystals.</summary>
    static void Druse(HerdPen p)
    {
        Skin skin = Coat(Sage, bright: .3f);
        p.Leg((-6, 6, 2), foot: -6, early: 0, wide: 1.8f, skin.Far());
        p.Leg((5, 6, 2), foot: 5, early: .5f, wide: 1.8f, skin.Far());
        p.Grow(Limb((-11, 6, 1.8f), (-16, 5, .6f)), skin);
        p.Leg((-9, 6, 2.6f), foot: -9, early: .5f, wide: 2, skin);
        p.Leg((1, 6, 2.6f), foot: 1, early: 0, wide: 2, skin);
        // The shell and its crystals.
        p.Grow(Egg(-3, 6, 10.6f, 9.6f).Above(6), Coat(Slate, bright: .25f).Veins(step: 7));
        p.Soft(Limb((-13, 6.4f, 1.2f), (-3, 5.4f, 1.3f), (6, 6.6f, 1.2f)), Pale);
        p.Set(-14, 12, Organ,
            "..........!..........",
            ".........!!C.........",
            "........!!!Cc........",
            ".......!!!!Ccc.......",
            ".......C!CCcca.......",
            ".......!CCCcca....!!C",
            "!!C....!CCCcca...!!Cc",
            "!!!Cc..!CC!cca..!CCca",
            "C!CCcc.!C!Ccca.!CCcca",
            ".!CCcca!!CCcca!CCcca.",
            "..!CCca!CCCcaa!Ccca..",
            "...!Cca!CCa!CaCcca...",
            "....CcaCCca!Ccaca....",
            ".....++aaa+CCca+.....",
            "...........+++.......");
        var head = p.Head(11, 13, down: 8, ahead: 2);
        p.Grow(Limb((7, 7, 2.2f), p.NeckEnd(head, 2.4f, -1)), skin);
        head.Grow(Egg(0, 0, 4.8f, 4.6f).Melt(Egg(2.5f, -1.2f, 3.4f, 2.8f), over: 1), Coat(Sage, bright: .55f));
        head.Eye(-1, -1);
        head.Set(-3, -3, Sage, "bb..1....", ".....111.");
    }

    /// <summary>A climber, whose ringed tail curls around the organ as around a fruit.</summary>
    static void Climber(HerdPen p)
    {
        Skin fur = Coat(Fox, bright: .25f), ringed = new((s, light) => (s.Place.X % 6.4f > 3.8f ? Pale : fur).DabAt(s, light));
        p.Leg((-3, 7, 1.4f), foot: -6, early: 0, wide: .9f, Coat(Fox, bright: 0), toe: 0);
        p.Leg((5, 7, 1.4f), foot: 8, early: .5f, wide: .9f, Coat(Fox, bright: 0), toe: 0);
        p.Grow(Egg(-8, 17, 3.8f), LitWithin);
        // The tail goes around the organ; then the body.
        p.Grow(Limb((-5, 8, 1.6f), (-11, 10, 2), (-14.5f, 16, 2.4f), (-12, 23, 2.5f), (-6, 24, 2), (-3, 21, .9f)), ringed);
        p.Grow(Limb((-3, 8.5f, 3.6f), (5, 8.6f, 3.4f)), fur.Belly(Pale, side: -.5f));
        p.Leg((-4, 7, 2.8f), foot: -4, early: .5f, wide: 1, fur.Tip(Dark, 5), bend: 1, seamless: 3);
        p.Leg((5, 7, 2), foot: 6, early: 0, wide: 1, fur.Tip(Dark, 3), seamless: 3);
        var head = p.Head(8, 14, down: 8, ahead: 3);
        // Ears, face and mask.
        head.Grow(Shape((1, 4), (5, 9), (7, 6), (5, 2)), Pale);
        head.Grow(Shape((-5, 1), (-7, 6), (-5, 9), (0, 4)), Pale);
        head.Grow(Egg(0, 0, 6.4f, 5.2f), Coat(Fox, bright: .35f));
        head.Mark(Egg(-2, -1.4f, 4, 3.4f).Melt(Egg(4, -1.6f, 3.4f, 3.2f), over: 1), Coat(Cream, bright: .65f));
        head.Set(-5, 4, Cocoa, "2.", "22");
        head.Eye(-3, -2);
        head.Eye(4, -2, size: 2);
        head.Set(2, -4, Cream, "##", "1.");
    }

    /// <summary>A twig with one living leaf. The organ shines through a split in its bark.</summary>
    static void Stick(HerdPen p)
    {
        Skin wood = Coat(Hazel, bright: .3f);
        foreach (var (x, to, early) in ((int, int, float)[])[(-6, -12, .5f), (-1, -3, 0), (6, 11, .5f)])
        {
            var foot = p.Foot(to, early) - new Vector2(0, p.Y);
            p.Grow(Leg((x, 9, .9f), (to + (to - x) * .2f, 6 + foot.Y, 1), (foot.X, foot.Y + .5f, .6f)), Dark);
        }
        // A twig with its leaf, and the body with the split in it.
        p.Grow(Limb((-7, 11, 1.2f), (-6, 16, .9f), (-8, 19, .6f)), wood);
        p.Grow(Shape((-6, 16), (-5, 21), (1, 23), (-1, 18)), Coat(Moss, bright: .35f));
        var head = p.Head(11, 18, down: 12, ahead: 3);
        p.Grow(Leg((-17, 15, 1.2f), (-10, 10, 2.2f), (-3, 9, 2.6f), (6, 9.5f, 2.6f), p.NeckEnd(head, 1.8f, -2)), wood);
        p.Grow(Egg(1, 9, 5.6f, 3.8f), wood, seamless: 30);
        p.Set(-3, 7, Hazel, "..aaaa..", "acC!!Cca", "aCC!!Cca", ".accCca.");
        head.Stroke(Hazel, Tone.Base, (-2, 3), (-3, 7), (-5, 10));
        head.Stroke(Hazel, Tone.Base, (1, 3), (3, 7), (3, 10));
        head.Set(3, 7, Moss, "..44", ".433", "2.2.");
        head.Grow(Egg(.5f, 0, 6, 4.6f), Coat(Fawn, bright: .5f));
        head.Eye(-3, -1);
        head.Eye(3, -1, size: 2);
        head.Set(-4, -3, Fawn, "bb..1..1", ".....11.");
    }

    /// <summary>A mushroom on two feet. The organ is the frill around its stem.</summary>
    static void Shroom(HerdPen p)
    {
        p.Leg((2, 4, 2), foot: 2, early: 0, wide: 1.5f, Coat(Hazel, bright: 0), toe: 2);
        p.Leg((-3, 4, 2), foot: -3, early: .5f, wide: 1.5f, Coat(Hazel), toe: 2);
        p.Grow(Egg(0, 7, 6.4f, 4.4f), Pale);
        p.Set(-8, 8, Organ, "..cCCC!!!!CCCc..", ".cCC!!!!!!!CCCc.", "cCCcC!Cc!!CcCCcc", ".cc.cCc.cCc.cc..");
        var head = p.Head(0, 17, down: 1);
        head.Grow(Egg(-1, 5, 12.6f, 3, turn: .14f), Coat(Fawn, bright: 0));
        head.Mark(Egg(.5f, -.6f, 7.2f, 6.2f).Above(-6), Coat(Cream, bright: .6f));
        head.Grow(Shape((-15, 3), (-11, 10), (-3, 15), (6, 14), (13, 7), (6, 5.6f), (-4, 4.6f)), Coat(Poppy, bright: .15f));
        head.Set(-11, 6, Cream, "........www..........", ".......wwwww.........", "........vvv.....ww...",
            "..ww...........wwww..", ".wwww...........vv...", ".wwv......ww.........", "..........vv.........");
        head.Eye(-4, -2);
        head.Eye(3, -2, size: 3);
        head.Set(-6, -4, Cream, "bb....0..0.bb", ".......00....");
    }

    /// <summary>A grazer that wears the moss which it eats. The organ winds on its flank like a young fern.</summary>
    static void Mosser(HerdPen p)
    {
        Skin fur = Coat(Hazel, bright: .35f);
        p.Leg((-7, 6, 2), foot: -9, early: 0, wide: 1.3f, Coat(Hazel, bright: 0), toe: 0);
        p.Leg((2, 6, 2), foot: 5, early: .5f, wide: 1.3f, Coat(Hazel, bright: 0), toe: 0);
        p.Grow(Egg(-4, 10.6f, 11, 6.8f), fur);
        p.Leg((-10, 7, 3), foot: -8, early: .5f, wide: 1.6f, fur, seamless: 4);
        p.Leg((4, 6, 2.4f), foot: 2, early: 0, wide: 1.6f, fur, seamless: 4);
        // The organ, then moss with two flowers on the back.
        p.Set(-6, 5, Hazel, "..cCCc..", ".C!!!!C.", "c!caCC!c", "C!a!!a!c", "c!acC!C.", ".cCaac..");
        foreach (var (x, y, r) in ((int, int, float)[])[(-13, 12, 3), (3, 16, 3.4f), (-2, 17, 4.4f), (-9, 16, 4.4f)])
            p.Soft(Egg(x, y, r, r * .85f), Coat(Moss).Fur(length: 4, shag: 1.4f));
        p.Set(-11, 19, Honey, "..w...........", ".w3w..........", "..w...........", "..v...........");
        p.Set(-2, 20, Poppy, ".43.", "4w32", ".v..");
        var head = p.Head(9, 11, down: 4, ahead: 1);
        // The head: ear, skull, muzzle, and what it is eating.
        head.Grow(Egg(-2, 6, 2.2f), Coat(Fawn));
        head.Grow(Egg(-.5f, 0, 5, 5.2f).Melt(Egg(3.5f, -1, 4, 3.8f), over: 2), Coat(Fawn, bright: .2f));
        head.Mark(Egg(4.6f, -1.6f, 3, 3), Pale);
        head.Eye(-2, -1);
        head.Set(3, -4, Cream, "..###", "...#.", "...1.", "111..");
        head.Set(6, -7, Moss, "2...", ".334", ".43.");
    }
}
