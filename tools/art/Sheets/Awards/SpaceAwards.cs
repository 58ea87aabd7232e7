/*
 * Composes the space icons from painters that Icon receives from back to front, so scenery comes
 * before the figures that stand in it. Rocket, Stamp and Sitter take parameters and serve several
 * icons, while the other painters have fixed places. Those places depend on each other across
 * methods: the bench and the sitters' boots stand on the floor from Window, the daredevil on the
 * deck from Brink, and the stains fit one position of the rocket.
 */
using static Tarnwel.Art.Award;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>Achievements of the rocket, the orbit and the planet.</summary>
static class SpaceAwards
{
    /// <summary>
    /// The two sitters at -5 and 5 have bodies 4.6 wide to each side, so they sit close without
    /// overlapping. In the last icon the planet's centre lies at y -22, and only its cap, up to y
    /// -6, rises behind the platform.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Icon("liftoff_first", NightBlue, Exhaust, c => Rocket(c, V(2, 2), turn: -MathF.PI / 4, Ramp.Enamel, Ramp.Red)),
        Icon("rocket_rejected", NightBlue, StainedRocket,
            c => Stamp(c, Red, "44...44", "444.444", ".44444.", "..444..", ".44444.", "444.444", "44...44")),
        Icon("rocket_cleared", NightBlue, c => Rocket(c, V(-4, 0), turn: 0, Ramp.Enamel, Ramp.Red),
            c => Stamp(c, Ramp.Leaf, ".......", ".....44", "....444", "44.444.", "44444..", ".444...", "..4....")),
        Icon("all_biomes", NightBlue, Planet, Flag),
        Icon("all_oxygen", NightBlue, LivingPlanet),
        Icon("bench", NightBlue, Window, Bench, c => Sitter(c, 0, Ramp.Glass)),
        Icon("bench_two", NightBlue, Window, Bench, c => Sitter(c, -5, Ramp.Glass), c => Sitter(c, 5, Pink)),
        Icon("wake_capsule", Teal, Capsule),
        Icon("brink", NightBlue, c => c.Paint(Ball(V(13, -22), 16), Blue), Brink, Daredevil),
    ];

    static void Rocket(Canvas c, Vector2 at, float turn, Ramp hull, Ramp fins)
    {
        // Parts are described upright around the origin, then turned, then moved. Moving first
        // would swing the rocket around the picture's middle. With a turn of -π/4 and a move by
        // (2, 2), the nose at (0, 15) lands near (12.6, 12.6).
        Form Put(Form upright) => upright.Turned(V(0, 0), turn).Moved(at.X, at.Y);
        var body = Ball(V(0, 0), 5.6f, 15).And(Box(-8, -9, 16, 30));
        c.Paint(Put(Box(-3, -11.5f, 6, 4)), Ramp.Steel);
        foreach (int side in new[] { -1, 1 })
            c.Paint(Put(Slab(V(side * 3, 0), V(side * 9, -6), V(side * 9, -13), V(side * 3, -8))), fins);
        c.Paint(Put(body), hull, Relief.Strong);
        // The nose is the hull's own shape cut off below y 8, so its outline follows the hull when
        // that changes.
        c.Paint(Put(body.And(Box(-8, 8, 16, 9))), fins, Relief.None);
        c.Paint(Put(Ball(V(0, 2), 3.2f)), Ramp.Steel, Relief.None);
        c.Paint(Put(Ball(V(0, 2), 2)), Ramp.Cyan, Relief.None);
    }

    static void Exhaust(Canvas c)
    {
        // The class has its own Capsule method, which hides the one from the static import, so the
        // shape must be called as Form.Capsule. The flame starts at the nozzle of the rocket
        // turned by -π/4 and is painted first, so the rocket covers its beginning.
        c.Paint(Form.Capsule(V(-7, -7), V(-15, -15), 4, 1.2f).Flat(), Ramp.WindowLight, Relief.None);
        c.Paint(Form.Capsule(V(-7, -7), V(-12, -12), 2.6f, .8f).Flat(), Ramp.Amber.Brighter(2), Relief.None);
    }

    static void StainedRocket(Canvas c)
    {
        Rocket(c, V(-4, 0), turn: 0, Ramp.Ivory, Ramp.Violet);
        // The stains are given in the picture's coordinates, not the rocket's, so they must be
        // shifted by hand if the rocket moves from (-4, 0).
        foreach (var (at, r) in new[] { (V(-8, -2), 3f), (V(-4, -6), 3.2f), (V(0, 6), 2.6f), (V(-9, 5), 1.6f) })
            c.Paint(Ball(at, r), Pink);
    }

    /// <summary>The inspection's verdict.</summary>
    static void Stamp(Canvas c, Ramp color, params string[] sign)
    {
        c.Paint(Ball(V(8.5f, -7.5f), 6.6f).Flat(), color);
        // A sign of 7 by 7 pixels has its middle at (8.5, -7.5), the disc's centre. Signs of
        // another size would sit off centre.
        c.ToneRows(V(5, -11), Ramp.Enamel, sign);
    }

    /// <summary>A belt for each biome, from the pole down, and a traveller's track across them.</summary>
    static void Planet(Canvas c)
    {
        var globe = Ball(V(0, -3), 12);
        Ramp[] lands = [Ramp.Enamel, Ramp.Copper, Gold, Blue, Ramp.Violet];
        // Gives the index into lands. With x 0 and noise .5, y 0 gives 8.5 / 4.7 = 1.8, so belt 1,
        // and y -3 gives 2.4, so belt 2. The slope in x and the noise bend the borders. Clamp
        // keeps the rims in the first and last belts; its 4 must stay the last index of lands.
        int Belt(Vector2 p) =>
            (int)Math.Clamp((8.5f - p.Y + p.X * .15f + 5 * (Noise.At(p.X * .3f + 9, p.Y * .2f + 9) - .5f)) / 4.7f, 0, 4);
        // Each pass paints a copy of the globe that yields null outside its belt, while the
        // shading comes from the whole globe, so the belts form one sphere. The lambda reads i
        // when it is called, so it counts on being used before the loop goes on.
        for (int i = 0; i < lands.Length; i++)
            c.Paint(globe with { NormalAt = p => Belt(p) == i ? globe.NormalAt(p) : null }, lands[i], Relief.None);
        c.ToneRows(V(-9, -9), Red, "........22..", "............", "...........2", "...........2", "............", ".......22...",
            "...22.......", "............", "2...........", "2...........");
    }

    static void Flag(Canvas c)
    {
        c.Paint(Box(-1, 2, 2, 13), Ramp.Enamel);
        c.Paint(Slab(V(1, 15), V(12, 12), V(1, 8.5f)), Red);
    }

    static void LivingPlanet(Canvas c)
    {
        var globe = Ball(V(0, 0), 12);
        c.Paint(Ring(V(0, 0), 15, 13.6f).Flat(), Ramp.Cyan, Relief.None);
        c.Paint(globe, Blue);
        // Land appears where the noise exceeds .5; elsewhere null lets the sea painted before show
        // through.
        c.Paint(globe with { NormalAt = p => Noise.At(p.X * .2f + 9, p.Y * .2f + 9, seed: 4) > .5f ? globe.NormalAt(p) : null },
            Ramp.Leaf.Brighter(1), Relief.None);
        c.ToneRows(V(-10, 3), Ramp.Enamel, "..444...", "44444433");
        c.ToneRows(V(2, -6), Ramp.Enamel, "...44..", "3344433");
    }

    /// <summary>What lies around the bench: a planet in the sky, and the floor.</summary>
    static void Window(Canvas c)
    {
        c.Paint(Ball(V(9, 10), 4.4f), Blue);
        c.Paint(Box(-16, -16, 32, 3), Ramp.Steel);
    }

    static void Bench(Canvas c)
    {
        foreach (int x in new[] { -12, 10 }) c.Paint(Box(x, -13, 2, 13), Ramp.SteelLight);
        foreach (int y in new[] { -8, -4, -1 }) c.Paint(Box(-14, y, 28, 2), Ramp.Bark.Brighter(1));
    }

    static void Sitter(Canvas c, int x, Ramp glass)
    {
        c.Paint(Pod(V(x, -3), 4.6f, 4.4f, boxy: 3), Orange);
        // Legs 3 wide at offsets -4 and 1 lie evenly about x. The boots begin at y -13, the top of
        // the floor.
        foreach (int leg in new[] { -4, 1 })
        {
            c.Paint(Box(x + leg, -11, 3, 6), Orange, Relief.Soft);
            c.Paint(Box(x + leg, -13, 3, 2), Ramp.Enamel, Relief.None);
        }
        Helmet(c, V(x, 4), 4.8f, glass);
    }

    static void Capsule(Canvas c)
    {
        foreach (int side in new[] { -1, 1 }) c.Paint(Ring(V(side * 9, -7), 6, 4), Ramp.Steel);
        c.Paint(Pod(V(0, 0), 10, 15, boxy: 3), Ramp.SteelLight.Brighter(1), Relief.Strong);
        c.Paint(Pod(V(0, 3), 7, 9.5f, boxy: 3).Flat(), Ramp.Cyan.Darker(1), Relief.Strong);
        // Uncut, the body would reach down to y -9, beyond the pane's lower edge at -6.5; the box
        // ends it at -6.
        c.Paint(Pod(V(0, -4), 5.4f, 5, boxy: 3).And(Box(-7, -6, 14, 8)), Orange);
        Helmet(c, V(0, 5), 5.2f, Ramp.Glass);
        // A display with the sleeper's pulse.
        c.Paint(Box(-6, -13, 12, 5).Flat(), Ramp.Rubber.Darker(1), Relief.None);
        c.ToneRows(V(-5, -13), Ramp.Green, "....3.....", "...3.3....", "222..3.222", "......3...");
    }

    /// <summary>The orbital platform's edge with its hazard stripes, on a strut.</summary>
    static void Brink(Canvas c)
    {
        c.Paint(Slab(V(-16, -7), V(-2, -7), V(-16, -16)).Less(Slab(V(-14, -9), V(-9, -9), V(-14, -12))), Ramp.Steel);
        c.Paint(Box(-16, -7, 18, 4), Ramp.Hazard, Relief.Strong);
        // Stripes start at x -15, -10 and -5. One more at 0 would be 4 wide and run past the
        // deck's end at x 2.
        for (int x = -15; x < 0; x += 5) c.ToneRows(V(x, -7), Ramp.Rubber, "..11", ".11.", "11..");
    }

    static void Daredevil(Canvas c)
    {
        c.Paint(Form.Capsule(V(0, 3), V(-1, -2), 1.8f), Orange);
        c.Paint(Form.Capsule(V(-1, 3), V(-6, 1), 1.6f), Orange);
        c.Paint(Form.Capsule(V(-5, 10), V(8, 3), 1.3f), Orange);
        c.Paint(Form.Capsule(V(0, 3), V(2, 6), 3), Orange, Relief.None);
        Helmet(c, V(5, 10.5f), 4.2f, Ramp.Glass);
        // The sole lies at y -3, directly on top of the deck, which fills -7 to -3.
        c.ToneRows(V(-3, -3), Ramp.Enamel, "3333");
    }
}
