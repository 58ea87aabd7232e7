using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>A hooded idol with one eye, which holds an hourglass in its hands. A shrine on each side holds another.</summary>
static partial class OracleIdol
{
    /// <summary>Height of the axles around which the glasses turn; the game has it as SandOracleKit.GlassAxle.</summary>
    const int Axle = 73;

    static readonly Vector2 Eye = V(0, 159.5f);

    public static readonly Sheet Body = new("sand_oracle", 288, 222, frames: 1, foot: (144, 2), (c, _) =>
    {
        var p = new Piece(-144, 0, 288, 220, seed: 21);
        foreach (int x in (int[])[-80, 80]) Shrine(p, x);
        Idol(p);
        Plinth(p);
        foreach (int side in (int[])[-1, 1]) Cat(p, side);
        p.Chip(amount: .4f, Basalt, Lapis, Brass);
        p.Streak(amount: .3f, Stone, length: 12);
        p.Dust(amount: .5f, DesertRamps.Sand);
        SetTones(p, Almond(14, 6), Iris, (q, _) => q.Y > Eye.Y + 3.5f || MathF.Abs(q.X) > 10 ? 3 : 4);
        for (int day = 1; day <= 3; day++)
        {
            int x = 80 * (day - 2);
            Suns(p, x, day);
            DayBoard(p, x);
        }
        p.Put(c);
        Piece.Bury(c, DesertRamps.Sand, (Left: -143, Crest: -122, Right: -84, High: 9), (70, 118, 143, 11));
    });

    /// <summary>
    /// A board with dark ticks. The game lights them, and has their places as SandOracleKit.TickX, TickY and TickH.
    /// </summary>
    static void DayBoard(Piece p, int x)
    {
        p.Mark(Chamfer(x - 13, 118, 27, 8, cut: 5), Gloom.Darker(1));
        for (int column = 0; column < 11; column++)
            for (int row = 0; row < 6 - Math.Abs(column - 5); row++) p.Dot(x - 10 + column * 2, 119 + row, Frost, Tone.Shadow);
    }

    static void Plinth(Piece p)
    {
        p.Masonry(p.Add(Chamfer(-136, 0, 272, 6, cut: 2), Basalt.Brighter(.5f)), new(TileWide: 26, TileHigh: 20));
        p.Masonry(p.Add(Box(-112, 6, 224, 8), Lapis, relief: 2), new(TileWide: 28, TileHigh: 20));
        for (int x = -108; x < 108; x += 8) p.Mark(Poly(x, 6, x + 3.5f, 12, x + 7, 6), Brass);
        p.Masonry(p.Add(Box(-116, 13, 232, 4), Basalt.Brighter(1), relief: 2), new(TileWide: 33, TileHigh: 20));
        // The steps in front.
        for (int i = 0; i < 4; i++) p.Add(Box(-24 + i * 2, i * 4, 48 - i * 4, 5), Basalt.Brighter(.5f));
    }

    /// <summary>The night sky in its three niches. It lies behind the sand, which lies behind the stone.</summary>
    public static readonly Sheet Back = new("sand_oracle_back", 288, 222, frames: 1, foot: (144, 2), (c, _) =>
    {
        var p = new Piece(-144, 0, 288, 220);
        foreach (var (x, half) in ((int, int)[])[(-80, 20), (0, 23), (80, 20)])
            p.Recess(Box(x - half, 15, 2 * half + 1, 102), Lapis.Darker(1), deep: 6, () =>
            {
                for (int i = 0; i < 26; i++)
                    p.Dot(x - half + Noise.Hash(i, x) * 2 * half, 20 + Noise.Hash(i, x, seed: 1) * 94, Lapis, i % 3 + 2);
            });
        p.Put(c, relief: 0);
    }, outlined: false);

    /// <summary>Cuts a niche through the stone, in which the sheet Back is seen.</summary>
    static void Niche(Piece p, int x, int half) => p.Break(RoundArch(x + .5f, 17, half, tall: 99));

    /// <summary>Below each glass stands the number of its day, in suns.</summary>
    static void Suns(Piece p, int x, int day)
    {
        p.Add(Chamfer(x - 15, 17, 31, 11, cut: 3), Basalt);
        for (int i = 0; i < day; i++) p.AddSmooth(Ball(V(x + .5f + i * 8 - (day - 1) * 4, 22.5f), 2.9f), Brass.Brighter(.5f));
    }

    static void Shrine(Piece p, int x)
    {
        p.Add(Box(x - 22, 17, 45, 100), Basalt.Darker(.5f));
        Niche(p, x, 18);
        // Two columns with the axle between them.
        foreach (float column in (float[])[x - 23, x + 18])
        {
            p.Masonry(p.AddSmooth(Drum(column, 17, 6, 94), Basalt.Brighter(.5f), relief: 2), new(TileWide: 99, TileHigh: 14));
            foreach (int y in (int[])[17, 102]) p.AddSmooth(Drum(column - 1, y, 8, 9), Lapis.Brighter(.5f));
            foreach (int y in (int[])[26, 100]) p.AddSmooth(Drum(column - 1, y, 8, 2), Brass.Brighter(.5f));
            p.AddSmooth(Ball(V(column + 3, Axle), 4.6f), Brass, relief: 2);
        }
        // The roof.
        p.Ribs(p.Add(Poly(x - 22, 111, x - 24, 118, x + 25, 118, x + 23, 111), Basalt, relief: 3), every: 3);
        p.Add(Poly(x - 21, 117, x - 9, 127, x + 10, 127, x + 22, 117), Brass);
        p.Crack(V(x - 12, 118), V(x - 20, 106));
    }

    /// <summary>A stone cat guards each end of the plinth. The right one has lost its head, which lies in front of it.</summary>
    static void Cat(Piece p, int side)
    {
        float x = side * 125;
        p.Masonry(p.Add(Box(x - 10, 5, 21, 7), Basalt.Brighter(.5f), relief: 2), new(TileWide: 21, TileHigh: 20));
        p.AddSmooth(Horn(V(x + side * 7, 14), V(x + side * 12, 13), V(x + side * 10, 24), 2, 1.2f), Basalt.Darker(.5f));
        var body = Union(Ball(V(x + side * 3, 18), 7, 7), Capsule(V(x, 20), V(x - side * 3, 30), 5.5f, 4));
        p.AddSmooth(body, Basalt, relief: 2);
        p.AddSmooth(Capsule(V(x - side * 5, 13), V(x - side * 4, 25), 2, 2.4f), Basalt.Brighter(.5f), relief: 2);
        p.AddSmooth(Ball(V(x - side * 2, 29), 6, 3).Only(q => q.Y < 30), Brass.Brighter(.5f));
        var head = side < 0 ? V(x + 3, 36) : V(x - 17, 9);
        var ears = Poly(head.X - 6, head.Y + 2, head.X - 5, head.Y + 10, head.X - 1, head.Y + 5, head.X + 1, head.Y + 5,
            head.X + 5, head.Y + 10, head.X + 6, head.Y + 2);
        p.Add(ears, Basalt.Brighter(side < 0 ? 0 : .5f));
        p.AddSmooth(Ball(head, 6, 5), Basalt.Brighter(.5f), relief: 2);
        foreach (int eye in (int[])[-2, 3])
            p.Dot(head.X + eye, head.Y + 1, side < 0 ? Iris : Gloom, side < 0 ? Tone.Lit : Tone.Shadow);
        p.Dot(head.X - 6, head.Y + 3, Brass, Tone.High);
    }

    static void Idol(Piece p)
    {
        p.Masonry(p.Add(Poly(-42, 17, -36, 120, 37, 120, 43, 17), Basalt.Darker(.5f), relief: 2),
            new(TileWide: 18, TileHigh: 12));
        Niche(p, 0, 21);
        foreach (int x in (int[])[-34, 30]) Glyphs(p, x);
        foreach (int side in (int[])[-1, 1]) Arm(p, side);
        // The hood, which falls over the shoulders, striped with blue.
        var hood = Poly(-8, 184, 8, 184, 21, 178, 32, 162, 42, 136, 41, 128, 30, 120, 28, 96, 19, 96, 17, 118, -17, 118, -19, 96,
            -28, 96, -30, 120, -41, 128, -42, 136, -32, 162, -21, 178);
        p.Add(hood.Carved(q => -q.X * q.X / 130), Brass.Brighter(.5f), relief: 4);
        p.Coat(hood.Only(q => (q.Y - MathF.Abs(q.X) * Math.Max(0, q.Y - 128) / 60) % 7 < 3.6f), Lapis);
        p.Add(Poly(-16, 116, -18, 130, 19, 130, 17, 116), Brass, relief: 2);
        p.Break(Bite(V(41, 141), 7, 9, seed: 3), Basalt);
        Face(p);
    }

    /// <summary>Four signs of five by five pixels, one above the other. The right half of each mirrors its left.</summary>
    static void Glyphs(Piece p, int x)
    {
        for (int row = 0; row < 28; row++)
            for (int column = 0; column < 5; column++)
                if (row % 7 < 5 && Noise.Hash(Math.Abs(column - 2), row, x) > .45f) p.Dot(x + column, 21 + row, Iris, Tone.Base);
    }

    static void Arm(Piece p, int side)
    {
        Vector2 shoulder = V(side * 34, 114), elbow = V(side * 37, 58), wrist = V(side * 27, 70);
        // Upper arm with a bracelet, forearm with a cuff, and the hand around the axle.
        p.AddSmooth(Union(Capsule(shoulder, elbow, 8.5f, 6), Ball(V(side * 35, 92), 8, 16)), Basalt.Brighter(.5f), relief: 3);
        p.AddSmooth(Drum(side * 35 - 8, 98, 16, 7), Brass.Brighter(.5f));
        p.Coat(Box(side * 35 - 8, 100, 16, 3), RedPaint);
        p.AddSmooth(Capsule(elbow, wrist, 6.5f, 5), Basalt.Brighter(.5f), relief: 3);
        p.AddSmooth(Rod(Vector2.Lerp(elbow, wrist, .35f), Vector2.Lerp(elbow, wrist, .7f), 7), Brass.Brighter(.5f));
        p.AddSmooth(Pod(V(side * 24, Axle), 6, 8, boxy: 3), Basalt.Brighter(.5f), relief: 2);
        for (int i = 0; i < 4; i++)
            p.AddSmooth(Capsule(V(side * 23, 67 + i * 4), V(side * 15, 68 + i * 3.4f), 1.9f), Basalt.Brighter(.5f));
    }

    static void Face(Piece p)
    {
        static float Bump(Vector2 q, float x, float y, float rx, float ry) =>
            MathF.Exp(-(V(MathF.Abs(q.X) - x, q.Y - y) / V(rx, ry)).LengthSquared());
        var face = Poly(-14, 175, 14, 175, 20, 168, 21, 148, 16, 136, 7, 128, -7, 128, -16, 136, -21, 148, -20, 168);
        p.Add(face.Carved(q => -q.X * q.X / 55 - 3 * Bump(q, 0, 160, 15, 8) + 2.6f * Bump(q, 12, 147, 6, 5)
            + 2 * Bump(q, 0, 131, 5, 3)), Basalt.Brighter(1), relief: 4);
        // The nose, lit on one side, and the mouth.
        p.Mark(Poly(-1, 152, -4, 143, 0, 141, 0, 152), Basalt.Brighter(1.5f));
        p.AddSmooth(Poly(0, 152, 0, 141, 4, 143, 1, 152), Basalt.Darker(.5f));
        p.AddSmooth(Ball(V(0, 135.5f), 5, 2), Basalt.Brighter(1));
        p.Mark(Ball(V(0, 137.5f), 7, 1.4f).Flat(), Basalt.Darker(1));
        // The band with its jewel, and chains beside the cheeks.
        p.Add(Chamfer(-19, 171, 38, 6, cut: 4), Brass.Brighter(.5f), relief: 2);
        p.Add(Poly(0, 170, -4, 176, 0, 182, 4, 176), RedPaint.Brighter(.5f));
        foreach (int side in (int[])[-1, 1])
            foreach (int x in (int[])[8, 12]) p.Wire(V(side * x - .5f, 150 + x / 8), V(side * x - .5f, 134 + x), Brass, Tone.Lit);
        p.Crack(V(14, 172), V(18, 140));
    }
}
