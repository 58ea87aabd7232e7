using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>A colony ship like a stranded whale: head, ribs around a heart that still burns, and a lifted tail.</summary>
static partial class DerelictHull
{
    /// <summary>The gate in the ship's head, which stands on the ground.</summary>
    const int GateLeft = -524, GateWide = 63, GateHigh = 76;

    /// <summary>Middle of the wheel behind the heart.</summary>
    static readonly Vector2 Hub = V(-4, 112);

    /// <summary>Place of the heart, high enough to be seen above the backpack workshop, which stands in front of it.</summary>
    static readonly Vector2 Heart = V(-4, 178);

    /// <summary>The ship's front and rear. "bow:" is how much their rings bend.</summary>
    static readonly Spindle
        Bow = new(V(-742, 26), tilt: .16f, bow: .2f, (At: 0, Radius: 2), (6, 20), (30, 44), (90, 72), (180, 95), (290, 104),
            (450, 100)),
        Stern = new(V(240, 40), tilt: .25f, bow: .24f, (At: 0, Radius: 84), (120, 92), (250, 90), (330, 78));

    /// <summary>
    /// Fires and cold lamps in the wreck: where they are, how far they light it to the side and upwards, and the colours of that
    /// light.
    /// </summary>
    static readonly (Vector2 At, Vector2 Reach, Ramp[] Films)[] Fires =
    [
        (Heart, V(130, 120), Warm), (V(-304, 6), V(74, 80), Warm), (V(-4, 6), V(80, 70), Warm), (V(307, 6), V(84, 90), Warm),
        (V(592, 6), V(74, 70), Warm), (V(610, 96), V(56, 56), Warm), (V(-492, 78), V(84, 84), Chill),
    ];

    public static readonly Sheet Wreck = new("derelict", 1500, 284, frames: 1, foot: (750, 2), (c, _) =>
    {
        foreach (var part in (Func<Piece>[])[Wheel, Reactor, Ribs, Head, Tail, Litter]) part().Put(c, relief: 3);
        Piece.Bury(c, Ramp.Soil.Stained(Ramp.Dust), (Left: -748, Crest: -716, Right: -610, High: 34), (-440, -380, -320, 14),
            (-200, -150, -60, 12), (160, 226, 284, 20), (332, 360, 420, 12), (622, 716, 748, 14));
    });

    /// <summary>The pixels of the wreck that shine, which the game lets flicker.</summary>
    public static readonly Sheet Embers = new("derelict_embers", 1500, 284, frames: 1, foot: (750, 2), (c, _) =>
    {
        c.Take(Wreck[0], (_, _) => true);
        c.Repaint((_, _, ramp) => ramp.Kind == Kind.Lamp ? ramp : null);
    }, outlined: false);

    /// <summary>The plates around its fires as the fires light them, so that they show in the gloom.</summary>
    public static readonly Sheet Glow = new("derelict_glow", 1500, 284, frames: 1, foot: (750, 2),
        (c, _) => Firelight(c, Wreck[0], Fires), outlined: false);

    /// <summary>An empty piece, as high as the sheet, for what stands between two x.</summary>
    static Piece Blank(int from, int to, int seed) => new(from, 0, to - from, 282, seed);

    static void Age(Piece p, float wear = .4f)
    {
        p.Chip(wear, Rust, Hull, Hull.Stained(ShipGrey));
        p.Chip(wear, Hull, RedPaint);
        p.Streak(amount: .33f, Rust, length: 30);
        p.DarkenFoot(64);
    }

    /// <summary>What shows where the skin is gone: decks with their cabins, and the hull's ribs in front of them.</summary>
    static void Decks(Piece p, Spindle body, float from, float to)
    {
        var inside = body.Patch(from, to + 30).Only(q => body.OnSkin(q).U < to + 40 * Noise.At(MathF.Floor(q.Y / 9), from) - 20);
        p.Recess(inside.Flat(), Gloom.Darker(.5f), () =>
        {
            for (float v = -.7f; v < .9f; v += .3f)
                for (float u = from; u < to + 30; u += 17)
                {
                    var at = Vector2.Round(body.At(u, v));
                    // High cabins, low ones, and gaps, some of which have a light.
                    float luck = Noise.Hash((int)u, (int)(v * 10));
                    if (luck < .7f)
                        p.Add(Chamfer(at.X, at.Y, 10, luck < .4f ? 20 : 10, cut: 2),
                            luck < .2f ? Frost : Gloom.Brighter(1));
                    if (luck > .85f) p.Mark(Box(at.X + 2, at.Y + 17, 5, 2), Ember);
                }
        });
        for (float v = -.7f; v < .9f; v += .3f)
            p.Add(Rod(body.At(from, v), body.At(to + 44 * Noise.Hash((int)(v * 10)), v), 2), Rust.Stained(BlackTile), relief: 4);
        for (float u = from + 20; u < to; u += 38) p.Add(body.Patch(u, u + 5), Rust, relief: 3);
    }

    /// <summary>Pale plates above, dark tiles below, a stripe between; plates are missing where the ship broke.</summary>
    /// <param name="waterline">Where the stripe lies across the body: −1 is the body's lower edge, 1 its upper one.</param>
    /// <param name="kept">Whether a plate is still there, by its number along the body and its row.</param>
    static void Skin(Piece p, Spindle body, float waterline, Func<int, int, bool> kept)
    {
        var plates = body.Plates(38, 13);
        var skin = p.Add(body.Body.Only(q => plates(q) is var (u, v) && kept(u, v)), Hull, relief: 5);
        var belly = skin.And(Stripe(-1, waterline));
        p.Clad(skin.Less(belly), plates, flat: .6f, darkShare: .22f);
        p.Brighten(skin.And(Stripe(waterline, .3f)), -.5f);
        p.Coat(belly, BlackTile.Brighter(.5f));
        p.Clad(belly, body.Plates(19, 26), flat: 1, darkShare: .12f, jointTones: .5f);
        p.Coat(Stripe(waterline, waterline + .15f), RedPaint.Brighter(.5f), onlyOn: Hull);
        p.Coat(Stripe(waterline + .19f, waterline + .22f), RedPaint.Brighter(.5f), onlyOn: Hull);
        p.Coat(skin.Only(q => plates(q) is var (u, v) && Noise.Hash(u, v, seed: 8) < .16f), Hull.Stained(ShipGrey), onlyOn: Hull);
        p.Add(skin.And(Stripe(waterline - .04f, waterline + .01f)), BlackTile.Brighter(1.5f), relief: 4);

        Form Stripe(float low, float high) => body.Patch(from: -99, Spindle.PastEnd, low, high);
    }
}
