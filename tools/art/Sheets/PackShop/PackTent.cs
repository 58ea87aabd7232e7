using static Tarnwel.Art.Form;
using static Tarnwel.Art.PackShopRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.Turnery;

namespace Tarnwel.Art;

/// <summary>
/// The backpack workshop's tent, which is itself a rucksack: a bedroll for a roof, and pockets for sheds. Its middle is x = −1.
/// </summary>
static class PackTent
{
    static Ramp Leather => Ramp.Copper;

    public static void Outside(Piece p)
    {
        foreach (int side in (int[])[-1, 1])
        {
            Pocket(p, side);
            Flank(p, side);
        }
        Bedroll(p);
        Beam(p);
        Sign(p);
    }

    /// <summary>The inner wall, dark and plain, so that the arm and the parts show against it.</summary>
    public static void Lining(Piece p)
    {
        // Lengths of cloth, 52 pixels wide, that sag between their seams.
        static float Swag(Vector2 q) => .7f * MathF.Sin((q.Y + 17 * MathF.Abs(MathF.Sin(q.X * MathF.PI / 52))) * .2f);
        var wall = Box(-106, 4, 210, 118);
        p.Mark(wall.Carved(Swag), TarpInside.Brighter(.5f));
        p.Masonry(wall, new(TileWide: 52, TileHigh: 200, Staggered: false));
        p.Brighten(wall.Only(q => q.Y > 98 + q.X * q.X / 900), -.5f);
        p.Patch(Box(40, 80, 15, 13).Turned(V(46, 86), .12f), TarpInside.Brighter(1.5f));
        p.Patch(Box(-36, 84, 11, 10).Turned(V(-30, 88), -.2f), TarpInside.Brighter(1));
    }

    /// <summary>The board over the entrance. The game lights its three squares as a backpack is being printed.</summary>
    public static void Board(Piece p)
    {
        p.Add(Chamfer(-17, 122, 33, 17, cut: 3, cutBelow: 3), Ramp.Ivory.Brighter(1), relief: 2);
        for (int i = 0; i < 3; i++) p.Recess(Chamfer(-12 + 8 * i, 127, 7, 7, cut: 1, cutBelow: 1), Ramp.Rubber, deep: 1);
        p.Rivets(V(-14, 130), V(13, 130), every: 27);
    }

    /// <summary>A dashed seam along the sides and the lower edge of a part, "inset" pixels within it.</summary>
    static void Stitch(Piece p, Form part, int inset)
    {
        Form Inside(int by) => part.And(part.Moved(by, 0)).And(part.Moved(-by, 0)).And(part.Moved(0, by));
        p.Brighten(Inside(inset).Less(Inside(inset + 1)).Only(q => (q.X + q.Y + 400) % 4 < 2), by: 1);
    }

    /// <summary>A leather strap. low, top, buckle: heights of its ends and of the buckle's lower edge.</summary>
    static void Strap(Piece p, int x, int low, int top, int buckle)
    {
        p.Add(Chamfer(x - 4, low, 8, top - low, cut: 0, cutBelow: 3), Leather, relief: 2);
        p.AddSmooth(Chamfer(x - 6, buckle, 12, 9, cut: 1.5f, cutBelow: 1.5f).Less(Box(x - 4, buckle + 2, 8, 5)),
            Brass.Brighter(1));
        p.AddSmooth(Box(x - 1, buckle + 3, 2, 5), Brass.Brighter(1.5f));
    }

    static void Pocket(Piece p, int side)
    {
        int x = side * 135 - 1, top = side < 0 ? 62 : 76;
        // A guy rope and its peg.
        p.Wire(V(side * 108, 118), V(side * 182, 6), Ramp.Bark, Tone.Base, sag: 5);
        p.AddSmooth(Rod(V(side * 179, 0), V(side * 184, 11), 1.5f), Ramp.Bark.Brighter(.5f));
        // What sticks out of the pocket, then the pocket and its flap.
        if (side < 0) Spanner(p, x, top);
        else Bottle(p, x + 8, top);
        var bag = p.AddSmooth(Pod(V(x, top / 2 - 2), 25, top / 2 + 2, boxy: 3.6f), Tarp, relief: 2);
        Stitch(p, bag, inset: 3);
        var flap = p.AddSmooth(Pod(V(x, top - 10), 26, 14, boxy: 3), Tarp.Brighter(1), relief: 4);
        Stitch(p, flap, inset: 2);
        p.Coat(bag.And(Box(x - 30, 0, 60, 13)), Leather.Darker(.5f));
        p.Patch(Box(x + side * 14 - 4, 17, 9, 9).Turned(V(x + side * 14, 20), .15f), Ramp.Dust);
        Strap(p, x + side * 3, top - 44, top + 4, buckle: top - 35);
    }

    static void Bottle(Piece p, int x, int top)
    {
        p.AddSmooth(Drum(x - 3, top + 16, 6, 7), Brass.Brighter(.5f));
        p.Coat(p.AddSmooth(Capsule(V(x, top), V(x, top + 11), 8), Ramp.Ivory.Brighter(.5f)).And(Box(x - 9, top + 7, 18, 4)),
            Ramp.RedCloth);
    }

    static void Spanner(Piece p, int x, int top)
    {
        var jaw = V(x - 8, top + 22);
        p.Add(Rod(V(x - 3, top), jaw, 2.5f).Flat().Or(Ball(jaw, 7).Flat())
            .Less(Box(jaw.X - 2.5f, jaw.Y - 1, 5, 10).Turned(jaw, .22f)), Ramp.SteelLight.Brighter(1));
    }

    /// <summary>The canvas of the side, gathered and tied back.</summary>
    static void Flank(Piece p, int side)
    {
        // Pixels from the tent's middle to the canvas's two edges, at a height.
        float Inner(float y) => 104 - (y > 66 ? 20 * MathF.Pow((y - 66) / 56, 2) : (66 - y) * .06f);
        float Outer(float y) => 119 - 12 * MathF.Pow(Math.Max(0, y - 70) / 54, 3) - 3 * MathF.Exp(-MathF.Abs(y - 66) / 8);
        // 0 at the inner edge, 1 at the outer one.
        float Across(Vector2 q) => (side * (q.X + 1) - Inner(q.Y)) / (Outer(q.Y) - Inner(q.Y));
        // The canvas lies in three folds.
        p.AddSmooth(new(V(-124, 4), V(124, 124), q => Across(q) is > 0 and < 1 and var t && q.Y is > 4 and < 124
            ? Leaning(side * (t * 2.99f % 1 - .5f) * 1.3f, .1f) : null), Tarp.Brighter(.5f), relief: 4);
        p.Add(Chamfer(side * 110 - 9, 64, 16, 5, cut: 1, cutBelow: 1), Leather.Brighter(.5f), relief: 2);
    }

    static void Bedroll(Piece p)
    {
        // The roll, pinched by two straps.
        var roll = new Form(V(-96, 121), V(92, 149), q =>
        {
            float pinch = MathF.Exp(-MathF.Abs(MathF.Abs(q.X + 1) - 54) / 7), t = (q.Y - 135) / (13 - 3 * pinch);
            float end = Math.Max(0, MathF.Abs(q.X + 2) - 84) / 8;
            return t * t + end * end < 1 ? Leaning(Math.Sign(q.X) * end * .7f, t * .8f) : null;
        });
        p.AddSmooth(roll, Tarp.Brighter(.5f), relief: 2);
        // Stripes, and folds that run from the straps.
        foreach (var (x, wide) in ((int, int)[])[(-77, 6), (-69, 2), (66, 2), (70, 6)])
            p.Coat(roll.Only(q => q.X - x - MathF.Sqrt(Math.Max(0, 170 - MathF.Pow(q.Y - 135, 2))) * .25f is > 0 and var d
                && d < wide), Ramp.Ivory);
        foreach (int x in (int[])[-55, 53])
            foreach (var to in (Vector2[])[V(-17, 4), V(-13, -6), V(16, 5), V(14, -5)])
                p.Brighten(Capsule(V(x, 135), V(x, 135) + to, 1.2f, .4f), -1);
        // The roll's left end, where the rolled-up cloth shows as a spiral.
        var end = Ball(V(-88, 135), 7, 12.5f).Flat();
        p.AddSmooth(end, Ramp.Ivory.Brighter(1));
        p.Coat(end.Only(q => (V((q.X + 88) * 1.8f, q.Y - 135).Length() / 4.6f + MathF.Atan2(q.Y - 135, q.X + 88) / MathF.Tau + 1)
            % 1 < .42f), Tarp.Darker(1.5f));
    }

    /// <summary>The roof beam, the rail below it on which the game's arm runs, and the bedroll's straps.</summary>
    static void Beam(Piece p)
    {
        static float Rail(float x) => 116 - Math.Max(0, 3 - MathF.Floor(MathF.Abs(x + 1) / 22));
        var beam = Box(-106, 110, 210, 18);
        p.Planks(p.Add(beam.Only(q => q.Y - Rail(q.X) is > 2 and < 11), Ramp.Bark.Darker(.5f), relief: 3),
            new(TileWide: 70, TileHigh: 40));
        p.AddSmooth(beam.Only(q => q.Y - Rail(q.X) is > -1 and < 2), Ramp.SteelLight.Brighter(.5f), relief: 3);
        foreach (int x in (int[])[-55, 53]) Strap(p, x, 124, 146, buckle: 130);
        foreach (int x in (int[])[-104, 98]) p.AddSmooth(Box(x - 2, 126, 5, 3), Ramp.SteelDark.Brighter(.5f));
    }

    /// <summary>A small sign with the picture of a rucksack.</summary>
    static void Sign(Piece p)
    {
        p.Add(Chamfer(-116, 37, 18, 21, cut: 3, cutBelow: 3), Ramp.Ivory.Brighter(1), relief: 3);
        p.Coat(Chamfer(-112, 40, 10, 12, cut: 2, cutBelow: 1).Or(Box(-113, 41, 12, 5)).Or(Ring(V(-107, 52), 3.2f, 1.6f)),
            Tarp.Darker(1.5f));
        p.Coat(Box(-112, 47, 10, 4), Tarp.Brighter(1));
        foreach (int x in (int[])[-110, -105]) p.Coat(Box(x, 44, 1, 7), Brass.Brighter(1));
    }
}
