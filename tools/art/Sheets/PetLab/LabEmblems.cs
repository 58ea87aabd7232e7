/*
 * Paints what varies from pet to pet at the pedestals, kept apart from the pedestal itself, which
 * LabFittings.Stand paints. LabFittings.Decor calls Paint once per frame, and the frame number
 * picks a row of Trades. Signs are built around (0, 0) and shifted onto the badge, whereas things
 * are painted straight at an x that they are given. Adding a pet therefore takes a new row in the
 * right place and a higher frame count in Decor.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>The badge on each pedestal and the things at its foot, which tell its pet's trade.</summary>
static class LabEmblems
{
    /// <summary>
    /// Height at which the things stand: the top of the 4 pixel high base that LabFittings.Stand
    /// paints.
    /// </summary>
    const int Floor = 4;
    static readonly Vector2 Middle = V(0, 24);

    /// <summary>
    /// For each pet the colour and the sign of its badge, and the things at the pedestal's foot; in the order of
    /// <c>PetHall.Keys</c>, miner to flame. The signs are a pick, a wrench, a rocket, a coin, two wavy lines, a cross, sound
    /// waves and a flame.
    /// </summary>
    static readonly (Ramp Field, Func<Form> Sign, Action<Piece, int> Thing)[] Trades =
    [
        (Rust, Pick, Crystals),
        (Ramp.Teal, Wrench, (p, x) => Chest(p, x, Ramp.Teal)),
        (Ramp.Olive, Rocket, Shells),
        (Lapis, () => Ring(default, 6.5f, 4.5f).Or(Box(-1, -3, 2, 6)), Coins),
        (BluedMetal, () => Box(-7, -7, 14, 14).Only(q => MathF.Abs(MathF.Abs(q.Y - 1.6f * MathF.Sin(q.X * .7f)) - 2.6f) < 1.2f),
            Blooms),
        (Ramp.Red, () => Box(-2, -6, 4, 12).Or(Box(-6, -2, 12, 4)), Flasks),
        (Aqua, () => Ring(V(-5, 0), 12, 10).Or(Ring(V(-5, 0), 7, 5)).Only(q => q.X + 5 > MathF.Abs(q.Y) * 1.1f)
            .Or(Ball(V(-4, 0), 2)), (p, x) => Chest(p, x, Aqua)),
        (RedPaint, () => Ball(V(0, -2), 4.6f).Or(Poly(-4.5f, -1, -3, 4, -1, 2, 1, 8, 4.5f, -1))
            .Less(Ball(V(0, -4), 1.6f, 2.6f)), Fuel),
    ];

    /// <summary>
    /// The number must be an index of Trades, 0 to 7; any other throws.
    /// </summary>
    public static void Paint(Piece p, int pet)
    {
        var (field, sign, thing) = Trades[pet];
        p.Mark(Ring(Middle, 11.5f, 9), Brass.Brighter(.5f));
        // The disc's radius of 9.6 reaches past the ring's inner 9, so no gap shows between them.
        p.Mark(Ball(Middle, 9.6f).Flat(), field.Darker(.5f));
        SetTones(p, sign().Moved(Middle.X, Middle.Y), Ramp.Enamel, (q, _) => q.Y > Middle.Y - 2 ? 4 : 3);
        foreach (int x in (int[])[-34, 34]) thing(p, x);
    }

    /// <summary>
    /// Along the diagonal the ring's band runs from about 2.1 to 3.8, so the handle's end at 3
    /// meets the head.
    /// </summary>
    static Form Pick() => Rod(V(-5, -5), V(3, 3), 1.1f).Or(Ring(V(-3, -3), 9.6f, 7.2f).Only(q => q.X + q.Y > -.5f));
    static Form Wrench() => Rod(V(-5, -5), V(1, 1), 1.4f).Or(Ball(V(2.5f, 2.5f), 4).Less(Rod(V(2.5f, 2.5f), V(7, 7), 1.5f)));
    static Form Rocket() => Pod(V(0, 1), 2.6f, 7, boxy: 2).Or(Poly(-5, -6, 0, 1, 5, -6, 0, -3)).Less(Box(-1, 2, 2, 2));

    static void Crystals(Piece p, int x)
    {
        // Crystals lean away from the middle: with dx = −4 the foot is centred on −4 and the tip
        // lies at −6. The tallest comes last, to stand in front.
        foreach (var (dx, tall) in ((int, int)[])[(-4, 10), (4, 8), (0, 16)])
            SetTones(p, Poly(dx - 2, 0, dx * 1.4f - 3, tall - 4, dx * 1.5f, tall, dx * 1.4f + 3, tall - 4, dx + 2, 0)
                .Moved(x, Floor), ColdLight, (q, _) => q.X < x + dx * 1.3f ? 3 : 1.5f);
        p.Add(Ball(V(x, Floor), 8, 4).Only(q => q.Y > Floor), Ramp.Rock);
    }

    static void Chest(Piece p, int x, Ramp paint)
    {
        // The ring is centred on the chest's upper edge, and the chest then covers its lower half,
        // which leaves a handle.
        p.Add(Ring(V(x, Floor + 9), 4, 2.5f), Ramp.SteelLight);
        p.Ribs(p.Add(Chamfer(x - 8, Floor, 16, 9, cut: 1), paint.Brighter(.5f)), every: 6, lying: true);
    }

    static void Shells(Piece p, int x)
    {
        foreach (int dx in (int[])[-5, 0, 5])
        {
            p.Mark(Pod(V(x + dx, Floor + 10), 2, 4, boxy: 2), Ramp.Red.Brighter(.5f));
            p.AddSmooth(Drum(x + dx - 2, Floor, 4, 10), Hull.Brighter(.5f));
        }
    }

    static void Coins(Piece p, int x)
    {
        // Whole-number division makes i % 3 / 2 give 0, 0, 1, so every third coin sticks out by
        // one pixel.
        foreach (var (dx, count) in ((int, int)[])[(-7, 6), (0, 4)])
            for (int i = 0; i < count; i++) p.Mark(Drum(x + dx + i % 3 / 2, Floor + 2 * i, 7, 2), Brass.Brighter(i % 2 * .5f));
    }

    static void Blooms(Piece p, int x)
    {
        foreach (var (dx, tall) in ((int, int)[])[(-5, 12), (0, 17), (5, 13)])
        {
            // The stems start inside the pot, which is painted last and hides their lower ends.
            p.Wire(V(x, Floor + 4), V(x + dx, Floor + tall), Ramp.Leaf, Tone.Base);
            SetTones(p, Ball(V(x + dx, Floor + tall), 2.4f), dx == 0 ? Ramp.Lightning : Ramp.Green, (_, n) => 1.5f + n.Z);
        }
        p.Add(Chamfer(x - 5, Floor, 10, 6, cut: 0, cutBelow: 2), BluedMetal.Brighter(.5f));
    }

    static void Flasks(Piece p, int x)
    {
        BlownGlass(p, Ball(V(x - 3, Floor + 5), 5).Or(Drum(x - 5, Floor + 8, 4, 6)), x < 0 ? BottleGreen : Honey);
        p.Add(Box(x - 5, Floor + 14, 4, 2), Ramp.Bark.Brighter(.5f), relief: 0);
        p.Add(Capsule(V(x + 5, Floor + 2), V(x + 5, Floor + 7), 2.4f), Ramp.Enamel);
        // The box is wider than the capsule; onlyOn keeps the red to the enamel, from Floor + 5
        // upwards.
        p.Coat(Box(x + 2, Floor + 5, 6, 6), Ramp.Red.Brighter(.5f), onlyOn: Ramp.Enamel);
    }

    static void Fuel(Piece p, int x)
    {
        p.Add(Box(x - 2, Floor + 14, 4, 4), Brass.Brighter(.5f));
        p.Add(Pod(V(x, Floor + 8), 5.5f, 8, boxy: 3.5f), Ramp.Red);
        p.Coat(Box(x - 6, Floor + 6, 12, 3), Ramp.Hazard.Brighter(.5f), onlyOn: Ramp.Red);
    }
}
