using static Tarnwel.Art.HerdPen;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.GrazerRamps;

namespace Tarnwel.Art;

/// <summary>
/// The grazers of the desert: five of the pasture, four of the dunes. The organ of each is where it stores energy, and glows.
/// <see cref="HerdPen.Set"/> explains the letters in pictures that are set pixel by pixel.
/// </summary>
static class DesertHerd
{
    static readonly Skin Pale = Coat(Cream, bright: .45f), Dark = Coat(Cocoa, bright: .3f);

    /// <summary>
    /// All kinds. The game's FaunaKinds has to follow in width, Under and StoopFrames; only the stilt is narrower there.
    /// </summary>
    public static readonly HerdKind[] All =
    [
        new("keg", HalfWidth: 13, High: 42, Stride: 16, Keg),
        new("ray", HalfWidth: 21, High: 38, Stride: 8, Ray),
        new("armadillo", HalfWidth: 20, High: 32, Stride: 8, Armadillo),
        new("fennec", HalfWidth: 19, High: 42, Stride: 24, Fennec),
        new("millipede", HalfWidth: 31, High: 36, Stride: 8, Millipede),
        new("stinger", HalfWidth: 23, High: 44, Stride: 8, Stinger) { Trick = "sting" },
        new("sandfish", HalfWidth: 25, High: 40, Stride: 8, Sandfish) { Under = 14 },
        new("stilt", HalfWidth: 21, High: 52, Stride: 12, Stilt) { Trick = "crouch" },
        new("cactus", HalfWidth: 17, High: 52, Stride: 8, Cactus) { Under = 10, StoopFrames = 16 },
    ];

    /// <summary>The sheets of all kinds, which <see cref="Catalogue"/> finds here.</summary>
    static readonly Sheet[] Sheets = [.. All.SelectMany(kind => kind.Sheets())];

    /// <summary>A hamster grown into a barrel, with a porthole on what it has saved.</summary>
    static void Keg(HerdPen p)
    {
        p.Leg((2, 7, 2.4f), foot: 2, early: 0, wide: 1.3f, Coat(Peach, bright: 0), toe: 3);
        p.Leg((-3, 7, 2.4f), foot: -5, early: .5f, wide: 1.3f, Coat(Peach), toe: 3);
        // Its tail, which looks like the barrel's tap; then the barrel with staves, hoops and porthole.
        p.Grow(Limb((X: -9, Y: 10, Radius: 1.4f), (-13, 10, 1.2f), (-13.5f, 7.5f, 1.2f)), Coat(Honey));
        p.Grow(Egg(0, 15, 14, 11, MathF.PI / 2).Above(5).Less(Egg(0, 36, 30, 11)), Coat(Hazel, bright: .3f));
        foreach (int x in (int[])[-1, 1]) p.Stroke(Hazel, Tone.Shadow, (x * 5, 22), (x * 7.4f, 15), (x * 5, 7));
        foreach (int y in (int[])[6, 22])
            p.Soft(Limb((-8, y + 1, 1.1f), (0, y, 1.1f), (8, y + 1, 1.1f)), Coat(Slate, bright: .3f));
        p.Grow(Egg(0, 15.5f, 5.2f), Coat(Honey, bright: .3f));
        p.Set(-4, 12, Organ, "..aaaa..", ".a!aaaa.", "a!aaa!!C", "C!!!!CCc", "cCCCC!Cc", ".cCCCCc.", "..cccc..");
        var head = p.Head(2, 29, down: 3, ahead: 2);
        foreach (int x in (int[])[5, -5]) head.Grow(Egg(x, 5.4f, 2.7f), Coat(Fox));
        head.Set(-6, 5, Peach, "33", "23");
        head.Grow(Egg(0, 0, 6.6f, 5.6f).Melt(Egg(.5f, -2.4f, 8.4f, 3.4f), over: 1), Coat(Fox, bright: .35f));
        head.Mark(Egg(1.6f, -3, 7, 2.8f).Melt(Egg(2, 0, 1.2f, 3), over: 1), Coat(Cream, bright: .65f));
        head.Eye(-4, -1);
        head.Eye(4, -1, size: 2);
        head.Set(-5, -4, Cream, "bb....##...bb", ".....1..1....", "......11.....");
        // Its paws on the barrel's rim.
        foreach (int x in (int[])[-6, 9]) p.Grow(Egg(x, 23, 2, 1.7f), Coat(Peach, bright: .4f));
    }

    /// <summary>A gecko with a sunrise on its back. It fans the rays as it bends down to graze.</summary>
    static void Ray(HerdPen p)
    {
        Skin skin = Coat(Jade, bright: .25f);
        p.Leg((-8, 6, 1.8f), foot: -7, early: 0, wide: 1, skin.Far(), toe: 2);
        p.Leg((7, 6, 1.8f), foot: 9, early: .5f, wide: 1, skin.Far(), toe: 2);
        // The rays, fanned wider the lower it stoops, and the sun from which they come.
        foreach (int i in (int[])[-3, -1, 1, 3, -4, -2, 0, 2, 4])
            p.Soft(Limb((-5.5f, 20, 2), (-5.5f, 25, 2.6f), (-5.5f, i % 2 == 0 ? 32 : 29.5f, .5f))
                .Turned(-5.5f, 17, i * (.3f + .12f * p.Pose.Stoop + .02f * p.Pose.Sway) + .1f),
                Coat(i % 2 == 0 ? Honey : Poppy, bright: .45f));
        p.Soft(Egg(-5.5f, 16, 7, 7.4f), Coat(Honey, bright: .6f));
        p.Soft(Egg(-5.5f, 17, 4.8f), LitWithin);
        // Tail and trunk, near legs, head.
        p.Grow(Limb((-19, 8, .8f), (-21.5f, 6, 1.1f), (-19, 3.4f, 1.5f), (-12, 6, 3), (-3, 8, 4.6f), (8, 9, 3.6f)),
            skin.Belly(Pale, side: -.45f));
        p.Leg((-8, 7, 2.6f), foot: -9, early: .5f, wide: 1, skin, bend: 1.5f, toe: 3);
        p.Leg((4, 7, 2.2f), foot: 3, early: 0, wide: 1, skin, bend: -1, toe: 3);
        var head = p.Head(14, 12, down: 6);
        head.Grow(Egg(-.5f, 1.5f, 5.6f, 5.6f).Melt(Egg(2.5f, -1, 5.4f, 3.4f), over: 2), Coat(Jade, bright: .55f), seamless: 3);
        head.Mark(Egg(2, -3.2f, 5, 1.5f), Pale);
        head.Eye(-2, 0, size: 5);
        head.Set(-4, -3, Jade, "bb..1.......", ".....111111.", "............");
    }

    /// <summary>An armadillo with a row of gems along its shell. The largest is the organ.</summary>
    static void Armadillo(HerdPen p)
    {
        Skin skin = Coat(Peach, bright: .35f), shell = Coat(Clay, bright: .3f);
        p.Leg((-7, 6, 2), foot: -6, early: 0, wide: 1.4f, skin.Far());
        p.Leg((6, 6, 2), foot: 8, early: .5f, wide: 1.4f, skin.Far());
        // Tail and near legs.
        p.Grow(Limb((-12, 7, 2.6f), (-18, 4, 1.7f), (-22, 7, .7f)), shell.Rings(step: 3, deep: 0));
        p.Leg((-9, 6, 2.6f), foot: -9, early: .5f, wide: 1.5f, skin, toe: 2);
        p.Leg((3, 6, 2.4f), foot: 2, early: 0, wide: 1.5f, skin, toe: 2);
        // The banded shell, four gems on it, and its pale edge.
        p.Grow(Egg(-3, 7, 12.4f, 13).Above(6), shell.With((s, d) =>
        {
            // Five bands beside each other, with a groove between them.
            float band = MathF.Atan2(s.Facing.X, s.Facing.Y + .9f) / .27f;
            return d with { Patch = (int)Math.Clamp(band + 9.4f, 7, 11), Light = d.Light + .1f };
        }));
        p.Set(-4, 16, Organ, "...!...", "..!!C..", ".!!!Cc.", "C!!CCca", "CCCccca", ".Cccca.", "..+++..");
        p.Set(-11, 15, Organ, "..!..", ".!!C.", "C!Cca", ".Cca.", "..++.");
        p.Set(-16, 11, Organ, ".!C", "!Cc", ".ca");
        p.Set(4, 14, Organ, "..!.", ".!Cc", "!Cca", ".ca.");
        p.Soft(Limb((-14, 6, 1.1f), (-3, 5, 1.1f), (9, 6, 1.1f)), Pale);
        // The head: ears, long snout, a plate on its brow.
        var head = p.Head(13, 10, down: 5);
        head.Grow(Limb((1, 3, 1), (3, 8, 1.9f), (4, 11, .6f)), Coat(Peach, bright: 0));
        head.Grow(Limb((-2, 3, 1.2f), (-2.5f, 8, 2.2f), (-3, 12, .6f)), skin);
        head.Stroke(Peach, Tone.Shadow, (-3, 6), (-3, 8));
        head.Grow(Egg(0, 0, 5.2f, 4.8f).Melt(Limb((2, -1, 3), (8, -1.6f, 1.5f)), over: 2), Coat(Cream, bright: .4f));
        head.Soft(Limb((-3, 4, 1.6f), (1, 4.4f, 1.4f), (5, 2, .8f)), shell);
        head.Eye(-1, -2);
        head.Set(-3, -3, Peach, "...........##", "...........#.", "bb....111....");
    }

    /// <summary>A desert fox. The organ lines its ears.</summary>
    static void Fennec(HerdPen p)
    {
        Skin fur = Coat(Fawn, bright: .3f), sock = fur.Tip(Pale, 6);
        p.Leg((-5, 10, 2.2f), foot: -8, early: 0, wide: 1, fur.Far(), bend: -1);
        p.Leg((4, 10, 1.8f), foot: 9, early: .5f, wide: 1, fur.Far());
        // Tail, trunk and near legs.
        p.Grow(Limb((-6, 11, 1.4f), (-12, 11.5f, 3.4f), (-17, 15, 3.4f), (-19 + p.Pose.Sway * 2, 21, .6f)),
            fur.Tip(Coat(Fox), 13, ragged: 2));
        p.Grow(Limb((-4, 10.5f, 4), (5, 11, 4.2f)), fur.Belly(Pale, side: -.5f));
        p.Leg((-5, 10, 3), foot: -6, early: .5f, wide: 1, sock, bend: -1.5f, seamless: 3);
        p.Leg((4, 9, 2.2f), foot: 5, early: 0, wide: 1, sock, seamless: 3);
        p.Soft(Egg(7, 11, 3, 3.6f), Pale);
        var head = p.Head(9, 17, down: 10, ahead: 3);
        Ear(head, x: 3, y: 3, turn: -.3f + p.Pose.Sway * .08f, wide: .85f);
        Ear(head, x: -3, y: 2, turn: .66f + p.Pose.Sway * .05f, wide: 1);
        head.Grow(Egg(0, 0, 6, 5).Melt(Limb((2, -1.5f, 2.8f), (8, -1.6f, 1.2f)), over: 2)
            .Melt(Limb((-3, -2, 2), (-7, -2, .6f)), over: 1), Coat(Fawn, bright: .4f));
        head.Mark(Limb((-3, -2.6f, 1.6f), (2, -3, 1.9f), (7, -2, 1)), Coat(Cream, bright: .7f));
        head.Eye(-1, -1);
        head.Set(-3, -3, Cream, "...........##", "bb.........#.", "......111....");
    }

    static void Ear(HerdPen p, float x, float y, float turn, float wide)
    {
        p.Grow(Limb((x, y, 2.6f), (x, y + 8, 5 * wide), (x, y + 17, .6f)).Turned(x, y, turn), Coat(Fawn, bright: .5f));
        p.Mark(Limb((x, y + 3, 1), (x, y + 8, 3.1f * wide), (x, y + 13.5f, .6f)).Turned(x, y, turn), LitWithin);
    }

    /// <summary>A little train: a window in each carriage, the organ in the middle one, boots all along.</summary>
    static void Millipede(HerdPen p)
    {
        // The lantern at its end.
        p.Stroke(Cocoa, Tone.Base, (-29, 8), (-31, 11), (-31, 14));
        p.Set(-32, 14, Honey, "44", "32");
        float[] heights = [7.5f, 10, 11.5f, 10.5f, 9, 9, 10, 12.5f];
        for (int i = 0; i < 8; i++)
        {
            float x = -26.5f + i * 6.25f, r = 5.4f - MathF.Abs(i - 4.4f) * .35f, y = heights[i];
            var foot = p.Foot(MathF.Round(x), i * .0625f) - new Vector2(0, p.Y);
            p.Stroke(Cocoa, Tone.Base, (x, y - 3), (foot.X - 1, foot.Y));
            p.Set((int)foot.X - 1, (int)foot.Y, Cream, "4..", "432");
            p.Grow(Egg(x + 1, y + .5f, r * .95f, r), Coat(i % 2 == 0 ? Poppy : Honey, bright: .25f));
            if (i is not (0 or 4)) p.Set((int)MathF.Floor(x - 1), (int)y, Organ, "!C", "Cc");
        }
        // The organ.
        p.Set(-4, 6, Organ, ".cCc.", "c!!Cc", "C!!!c", "cC!Cc", ".ccc.");
        var head = p.Head(24, 17, down: 10, ahead: 2);
        head.Stroke(Cocoa, Tone.Base, (-2, 5), (-3, 9), (-5, 11));
        head.Stroke(Cocoa, Tone.Base, (2, 5), (3, 9), (5, 11));
        foreach (int x in (int[])[-7, 5]) head.Set(x, 11, Honey, ".44", "443", ".32");
        head.Grow(Egg(0, 0, 6.8f, 6.4f), Coat(Poppy));
        head.Mark(Egg(1.2f, -1, 5.6f, 5), Coat(Cream, bright: .6f));
        head.Eye(-3, -1);
        head.Eye(4, -1, size: 2);
        head.Set(-4, -4, Cream, "bb........", "....0..0..", ".....00...");
    }

    /// <summary>A scorpion in mittens that holds a lantern over its own head. Its trick raises the lantern.</summary>
    static void Stinger(HerdPen p)
    {
        Skin shell = Coat(Honey, bright: .2f), mitten = Coat(Poppy, bright: .25f);
        float up = p.Pose.Trick * 8;
        foreach (int i in (int[])[0, 1, 2])
            p.Leg((-10 + i * 6, 6, 1), foot: -14 + i * 7 + i % 2 * 4, early: i * .5f, wide: .6f, Dark, bend: -1.5f, toe: 1);
        // The tail, from its end down to the trunk. The end rises with the lantern, the root stays where it is.
        foreach (var (x, y, r) in ((float, float, float)[])[(-8, 28, 2), (-12, 28.6f, 2.4f), (-16.4f, 26, 2.6f),
            (-19, 21.5f, 2.9f), (-19, 16, 3.1f), (-16, 11, 3.4f)])
            p.Soft(Egg(x, y + up * (y - 11) / 17, r), shell);
        // The sting and the lantern.
        p.Set(-2, 19 + (int)up, Cream, "....w", "..wwv", "wwvv.");
        p.Grow(Egg(-4.8f, 22.6f + up, 4.2f), LitWithin);
        // Trunk, far claw, head and near claw.
        p.Grow(Limb((-11, 8.5f, 3.6f), (-4, 9, 5.2f), (4, 9, 5)), shell.Plates(step: 4.5f, lift: 1).Belly(Pale, side: -.55f));
        Claw(p.At(19, 19 + (int)(up / 3) - p.Pose.Bob), mitten, -6, -7 - up / 3);
        var head = p.Head(8, 11, down: 3);
        head.Grow(Egg(0, 0, 6.8f, 6.2f), shell);
        head.Mark(Egg(1.2f, -1, 5.6f, 4.6f), Coat(Cream, bright: .6f));
        head.Eye(-3, -1);
        head.Eye(4, -1, size: 2);
        head.Set(-4, -4, Cream, "bb........", ".....0.0..", "......0...");
        Claw(p.At(19, 5), mitten, -11, -1);
    }

    /// <summary>A claw at the pen's joint, and the arm to its shoulder, whose place counts from that joint.</summary>
    static void Claw(HerdPen p, Skin skin, float shoulderX, float shoulderY)
    {
        p.Grow(Limb((shoulderX, shoulderY, 1.3f), (shoulderX / 2 + 1, shoulderY / 2 - 2, 1), (0, -1, 1.4f)), skin);
        p.Set(-3, -3, Poppy, "..3443..", ".444333.", "3443..32", "333.....", "332.....", "2322..2.", ".222221.");
    }

    /// <summary>A fish that looks out of the sand. The organ is the fin that shows while it swims.</summary>
    static void Sandfish(HerdPen p)
    {
        Skin skin = Coat(Wool, bright: .55f), fin = Coat(Poppy, bright: .4f);
        // All of it rises by 6 pixels when it comes up to eat.
        p = p.Head(0, -6, down: -6);
        float wag = p.Pose.Sway * .16f;
        // Tail and back fin.
        p.Grow(Shape((-20, 5), (-25, 8), (-27, 15), (-21, 12), (-15, 16), (-16, 8)).Turned(-19, 6, wag), fin.Rays(.6f));
        p.Grow(Shape((3, 8), (-8, 3), (-8, 10), (-11, 16), (-3, 17), (4, 14)), LitWithin.Lightened(.15f));
        p.Stroke(Organ, Tone.Base, (-4, 8), (-6, 12));
        p.Stroke(Organ, Tone.Base, (0, 11), (-2, 14));
        // The trunk, spotted like a koi, with its near fin.
        Skin koi = new((s, light) =>
            (s.Place.X < 36 && s.Side > .2f + .6f * MathF.Sin(s.Place.X * .5f + 2) || s.Side > .8f ? fin : skin).DabAt(s, light));
        p.Grow(Limb((-20, 7, 1.8f), (-16, 0, 2.8f), (-6, -1, 5), (5, 4, 7.4f), (14, 10, 8)), koi);
        p.Grow(Shape((9, 6), (9, 2), (3, 0), (0, 4), (5, 6)), fin, seamless: 1);
        p.Eye(13, 10, size: 5);
        p.Set(11, 6, Wool, "bb.........", "bb...#....#", "......####.", "...........");
    }

    /// <summary>A wader whose wing is the organ. Its trick is a crouch.</summary>
    static void Stilt(HerdPen p)
    {
        Skin plumage = Coat(Wool, bright: .45f);
        p = p.At(0, (int)MathF.Round(-10 * p.Pose.Trick));
        foreach (var (x, early, tone) in ((int, float, int)[])[(2, 0, 2), (-3, .5f, 3)])
        {
            var foot = p.Foot(x, early) - new Vector2(0, p.Y);
            var knee = new Vector2((x + foot.X) / 2 - 2 - p.Pose.Trick * 5, (17 + foot.Y) / 2);
            p.Stroke(Poppy, tone, (x, 17), (knee.X, knee.Y));
            p.Stroke(Poppy, tone, (knee.X, knee.Y), (foot.X, foot.Y));
            p.Set((int)MathF.Round(knee.X) - 1, (int)knee.Y, Poppy, "43", "32");
            p.Set((int)foot.X - 1, (int)foot.Y, Poppy, "23332");
        }
        // Tail feathers.
        foreach (int i in (int[])[0, 1, 2])
            p.Grow(Limb((-7, 21, 1.6f), (-13, 21 + i * 2.4f, 1.9f), (-19 + i * 2, 20 + i * 5, .6f)),
                Coat(i == 1 ? Slate : Navy, bright: .4f));
        float bow = p.Pose.Stoop, duck = p.Pose.Trick;
        var head = p.Head(9 + (int)(3 * duck), 39 - (int)(9 * duck), down: 30, ahead: 6);
        // Trunk with the neck, then the wing.
        var neck = Limb((6, 21, 3), (9 + 2 * bow, 27 - 5 * bow - 4 * duck, 2),
            (7 + 7 * bow + duck, 32 - 14 * bow - 6 * duck, 1.7f), p.NeckEnd(head, 2, -2 + 4 * bow));
        p.Grow(Egg(0, 20, 9, 5.6f).Melt(neck, over: 2), plumage);
        p.Soft(Shape((4, 20), (2, 16), (-4, 16), (-10, 21), (-2, 22.4f)), LitWithin);
        p.Set(-6, 18, Organ, "cc....", "..c.c.", ".....c");
        // The head: a plume, the beak, the face.
        head.Stroke(Navy, Tone.Lit, (-1, 4), (-3, 7), (-6, 7));
        head.Set(-9, 5, Honey, ".44", "443", "32.");
        head.Grow(Limb((3, -1, 1.7f), (7, -1.6f, 1), (11, -1.5f, .5f)).Turned(0, 0, -.8f * bow), Coat(Poppy, bright: .4f));
        head.Mark(Egg(0, 0, 5.2f, 5), Coat(Wool, bright: .6f));
        head.Eye(-1, -1);
        head.Set(-3, -2, Wool, "bb");
    }

    /// <summary>
    /// A cactus that waddles on its roots: one is lifted, the trunk leans over the other, and the arms swing against both.
    /// The organ is its flower.
    /// </summary>
    static void Cactus(HerdPen p)
    {
        Skin skin = Coat(Moss, bright: .4f);
        p = p.At(0, (int)MathF.Round(-9 * p.Pose.Stoop));
        float pace = Math.Min(1, p.Pose.Stride / 8), lean = MathF.Sin(p.Pose.Phase * MathF.Tau) * pace;
        int aside = (int)MathF.Round(2 * lean), swing = (int)MathF.Round(3 * lean);
        foreach (int side in (int[])[1, -1])
        {
            float lift = MathF.Round(4 * Math.Max(0, -lean * side)), x = p.Foot(side * 4, side > 0 ? 0 : .5f).X;
            var knee = (side * (4 + lift * .6f) + aside * .5f, 5 + lift * .7f, 1.7f);
            p.Grow(Limb((side * 3 + aside, 10, 2.2f), knee, (x, 1.5f + lift, 1.2f)), Coat(Fawn, side > 0 ? .3f : .1f),
                seamless: 2);
            p.Set((int)x - 3, (int)lift - 1, Fawn, "..3443..", ".333222.", "32.2..32");
        }
        p = p.At(aside, Math.Abs(aside) / 2);
        // Two arms and the trunk.
        var hand = (14 + p.Pose.Sway, 25 + swing, 2.7f);
        p.Grow(Limb((5, 16, 2.4f), (11, 17 + swing / 2, 2.6f), (13.5f, 21 + swing, 2.7f), hand), skin);
        p.Grow(Limb((-5, 13, 2.4f), (-11, 13 - swing / 2, 2.6f), (-13.5f, 16 - swing, 2.7f), (-13.5f, 19 - swing, 2.6f)), skin);
        p.Grow(Limb((0, 13, 6.6f), (0, 21, 8)), skin);
        // Grooves, then thorns.
        p.Stroke(Moss, Tone.Base, (-5, 15), (-4, 9));
        foreach (int x in (int[])[-3, 2]) p.Stroke(Moss, Tone.Base, (x, 27), (x * 1.3f, 25));
        p.Stroke(Moss, Tone.Base, (0, 13), (0, 8));
        p.Stroke(Moss, Tone.Shadow, (4, 13), (3, 9));
        foreach (var (x, y) in ((int, int)[])[(-7, 23), (-6, 16), (-3, 11), (2, 12), (13, 25 + swing), (12, 19 + swing),
            (-15, 19 - swing), (-12, 14 - swing), (4, 26)])
            p.Set(x, y, Cream, "w");
        // Flower and face.
        p.Set(-6, 28, Organ, "......!......", "..!..C!C..!..", "..C!cC!Cc!C..", "!.cCCc!cCCc.!", "CCacC!!!CcaCC", ".cCCC!!!CCCc.",
            "...acccca....");
        p.Eye(-4, 19);
        p.Eye(3, 19);
        p.Set(-5, 16, Moss, "bb.........bb", ".....0..0....", "......00.....");
    }
}
