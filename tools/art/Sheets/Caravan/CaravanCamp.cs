using static Tarnwel.Art.CaravanRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// A striped tent, jars of gold sand, and the post that the first camel is tied to. The game's
/// LightCore.Table also has the places of the lanterns.
/// </summary>
static class CaravanCamp
{
    const int Wide = CamelData.CAMP_W, High = CamelData.CAMP_H, Frames = 8;

    /// <summary>The tent: the height at which its roof begins, and its left and right end.</summary>
    const int Eave = 23, Left = -49, Right = 19;

    /// <summary>All that looks alike in every frame.</summary>
    static readonly Lazy<Piece> Still = new(Build);

    public static readonly Sheet Camp = new("caravan_camp", Wide, High, Frames, foot: (Wide / 2, 0), (c, frame) =>
    {
        // The tent's ropes, the tent and the post, and the ring on the post to which the camel is tied.
        c.Line(V(Left, Eave), V(-55, 0), Hazel.NoOutline, Tone.Base);
        c.Line(V(Right, Eave), V(30, 0), Hazel.NoOutline, Tone.Base);
        Still.Value.Put(c);
        c.ToneRows(CamelData.CampRing - V(2, 2), Brass, ".443.", "4...2", "3...2", "3...1", ".221.");
        Lantern(c, V(-12, 16), frame);
        Lantern(c, V(37, 23), frame + 3);
        // A pennant flies from the taller pole.
        for (int x = 0; x < 11; x++)
        {
            float wave = MathF.Round(MathF.Sin(x * .7f - frame * MathF.Tau / Frames) * x / 8);
            for (int y = x / 5; y < 4 - x / 8; y++) c.Dot(-8 + x, 42 + y + wave, Ramp.Teal, y > 1 ? Tone.High : Tone.Lit);
        }
    });

    /// <summary>The cloth hangs from two poles.</summary>
    static float Roof(float x) => Eave + Math.Max(Peak(x, at: -34, high: 11, reach: 17), Peak(x, at: -9.5f, high: 17, reach: 31));

    /// <summary>Pixels by which the cloth rises above the eave at x, around a pole that stands at "at".</summary>
    static float Peak(float x, float at, float high, float reach) =>
        2 + high * MathF.Pow(Math.Max(0, 1 - MathF.Abs(x - at) / reach), 1.5f);

    static Piece Build()
    {
        var p = new Piece(-Wide / 2, 0, Wide, High);
        Walls(p);
        // Poles that stand out of the roof.
        p.Add(Box(-10, 38, 1, 8), Hazel);
        p.Add(Box(-35, 32, 1, 6), Hazel);
        p.Add(Ball(V(-34.5f, 38.5f), 1.6f), Brass.Brighter(1));
        Awning(p);
        // The post with a lantern's hook.
        p.Add(Drum(47, 0, 4, 34), Hazel);
        p.Add(Ring(V(43, 30), 6, 4.4f).And(Box(36, 30, 12, 7)), Brass);
        p.Add(Ball(V(49, 35), 2.6f), Ramp.Teal.Brighter(1));
        p.Coat(Box(47, 18, 4, 2).Or(Box(47, 22, 4, 2)), Poppy);
        p.Add(Box(46, 12, 6, 2), Brass);
        // Three jars of gold sand.
        foreach (var (x, r, ramp) in new[] { (24f, 6f, DesertRamps.Clay), (33, 4.4f, Ramp.Teal), (-44, 4, DesertRamps.Clay) })
        {
            p.Add(Ball(V(x, r * 2 + 2), r * .6f, 2.4f), Brass.Brighter(1.5f));
            p.Add(Ball(V(x, r), r, r + .5f), ramp.Brighter(.5f), relief: 2);
            p.Coat(Box(x - r, r, 2 * r, 1).And(Ball(V(x, r), r)), Cream);
            p.Add(Box(MathF.Round(x - r * .7f), MathF.Round(r * 2), MathF.Round(r * 1.4f), 2), ramp.Brighter(1));
        }
        return p;
    }

    static void Walls(Piece p)
    {
        var cloth = Poly(Left + 3, Eave + 2, Right - 3, Eave + 2, Right - 1, 0, Left + 1, 0);
        p.Add(cloth.Carved(at => MathF.Sin(at.X * .8f + MathF.Sin(at.X * .23f) * 2) * (1 - at.Y / 40) * .7f), Cream.Darker(.5f));
        p.Coat(cloth.And(Box(Left, 3, 80, 3)), Ramp.Teal);
        for (int x = Left + 3; x < Right - 2; x += 4) p.Dot(x, 4, Cream, Tone.High);
        // The open front: a cushion, a chest and a carpet.
        p.Recess(Poly(-17, Eave, -4, Eave, 4, 0, -25, 0), DesertRamps.Umber, () =>
        {
            p.Add(Pod(V(-16, 4), 5, 3, boxy: 2.6f), Ramp.Teal);
            p.Add(Chamfer(-8, 2, 9, 7, cut: 2), Cocoa.Brighter(.5f));
            p.Add(Box(-5, 4, 3, 3), Brass);
            p.Add(Box(-24, 0, 28, 2), Poppy);
        });
        // Two curtains, tied back.
        p.Add(Poly(-22, Eave, -14, Eave, -24, 9, -23, 0, -28, 0, -27, 9), Poppy.Darker(.5f), relief: 2);
        p.Add(Poly(-7, Eave, 1, Eave, 6, 9, 7, 0, 2, 0, 3, 9), Poppy.Darker(.5f), relief: 2);
        p.Add(Box(-28, 8, 5, 2), Brass);
        p.Add(Box(2, 8, 5, 2), Brass);
    }

    /// <summary>An awning whose stripes run together towards the poles, and each of them ends in a round flap.</summary>
    static void Awning(Piece p)
    {
        const float Stripe = 6.8f;
        float Hem(float x) => Eave - 1 - 2.2f * MathF.Abs(MathF.Sin((x - Left) / Stripe * MathF.PI));
        var cloth =
            new Form(V(Left, Eave - 4), V(Right, 44), at => at.X > Left && at.X < Right && at.Y > Hem(at.X) && at.Y < Roof(at.X)
            ? at.Y < Eave ? Vector3.UnitZ : Vector3.Normalize(new((Roof(at.X - 1) - Roof(at.X + 1)) * .5f, .45f, .9f)) : null);
        p.Add(cloth, Cream.Brighter(.5f), relief: 3);
        bool Red(Vector2 at)
        {
            float pole = at.X < -25 ? -34 : -9.5f, spread = 1 + Math.Max(0, at.Y - Eave) * .05f;
            return (int)MathF.Floor((pole + (at.X - pole) * spread - Left) / Stripe) % 2 == 0;
        }
        p.Coat(cloth with { NormalAt = at => Red(at) ? cloth.NormalAt(at) : null }, Poppy.Darker(.5f));
        p.Coat(Box(Left, Eave, Right - Left, 1), Brass);
    }

    /// <summary>A lantern, placed by the lower left pixel of its flame, which is 3 by 4.</summary>
    static void Lantern(Canvas c, Vector2 at, int frame)
    {
        c.ToneRows(at - V(1, 1), Cocoa, "..2..", "..2..", ".332.", "33221", "2...1", "2...1", "2...1", "2...1", ".221.");
        c.ToneRows(at, Ramp.Amber, (frame % 4) switch
        {
            0 => ["232", "232", "343", "242"],
            2 => ["222", "322", "342", "343"],
            _ => ["222", "232", "243", "343"],
        });
    }
}
