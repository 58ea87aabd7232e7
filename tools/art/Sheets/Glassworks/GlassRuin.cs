using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// A glassworks that was left in the middle of a shift: a kiln has run over, and the last bubble is still on its blowpipe.
/// </summary>
static partial class GlassRuin
{
    /// <summary>X of the great kiln and of the door in it.</summary>
    const int Door = -70;
    static readonly Ramp Soot = DesertRamps.Umber;

    /// <summary>Middles of the hall's rose window, and of the bubble on the blowpipe.</summary>
    static readonly Vector2 RoseWindow = V(232, 158), Bubble = V(642, 166);

    public static readonly Sheet Works = new("glassworks", 1500, 284, frames: 1, foot: (750, 2), (c, _) =>
    {
        foreach (var part in (Func<Piece>[])[Floats, Blowpipe, Hall, Yard, GreatKiln, Posts, Wares]) part().Put(c, relief: 4);
        Piece.Bury(c, DesertRamps.Sand, (Left: -748, Crest: -690, Right: -570, High: 26), (-400, -350, -296, 13),
            (20, 80, 170, 20), (320, 400, 500, 24), (640, 706, 748, 15));
        c.Lamps.Add(new(RoseWindow, Honey[Tone.Lit], Scale: 1.3f, Power: 1.4f));
        foreach (var at in (Vector2[])[V(-506, 110), V(-664, 70), V(Door, 96)])
            c.Lamps.Add(new(at, Honey[Tone.High], Scale: 1.3f, Power: .9f));
        c.Lamps.Add(new(Bubble, Aqua[Tone.High], Scale: 1.3f, Power: 1.2f));
    });

    /// <summary>
    /// What glows by night: the panes and floats, which still give the day's light, and what is lit by the rose window, the hot
    /// crucible, the door, the bubble and the fireflies in their bottle.
    /// </summary>
    public static readonly Sheet Lights = new("glassworks_lights", 1500, 284, frames: 1, foot: (750, 2), (c, _) =>
    {
        c.Take(Works[0], (_, _) => true);
        c.Repaint((_, _, ramp) => ramp.Kind == Kind.Lamp ? ramp : null);
        Firelight(c, Works[0],
        [
            (RoseWindow, V(116, 104), Warm), (V(-501, 124), V(84, 96), Warm),
            (V(Door, 95), V(64, 60), Chill), (Bubble, V(112, 106), Chill), (V(-664, 62), V(60, 84), Chill),
        ]);
    }, outlined: false);

    /// <summary>An empty piece, as high as the sheet, for what stands between two x.</summary>
    static Piece Blank(int from, int to, int seed) => new(from, 0, to - from, 282, seed);

    /// <summary>Builds a bottle-shaped kiln and returns its body.</summary>
    /// <param name="radius">Half its width at the foot.</param>
    /// <param name="brighter">Tones by which it is brighter than usual.</param>
    public static Spindle Kiln(Piece p, float x, float radius, float tall, float brighter)
    {
        var kiln = new Spindle(V(x, 0), tilt: Spindle.Upright, bow: .07f, (At: 0, Radius: radius), (tall * .3f, radius * .97f),
            (tall * .52f, radius * .72f), (tall * .72f, radius * .36f), (tall * .88f, radius * .25f), (tall, radius * .25f));
        var bricks = BricksOf(kiln, radius);
        p.Clad(p.AddSmooth(kiln.Body, Brick.Brighter(brighter), relief: 6), bricks, flat: 1, darkShare: .1f, jointTones: .5f);
        // Soot around the mouth, patches of pale stone, and black hoops.
        p.Coat(kiln.Body.Only(q => q.Y > tall * (.76f + .2f * Noise.At(q.X * .25f))), Brick.Stained(Soot));
        p.Coat(kiln.Patch(tall * .58f, tall * .78f).Only(q => bricks(q) is var (u, v) && Noise.At(u * .22f + x, v * .3f) > .42f),
            Stone, onlyOn: Brick);
        foreach (float u in (float[])[.3f, .66f, .8f])
            p.AddSmooth(kiln.Patch(tall * u, tall * u + 3), BlackTile.Brighter(1), relief: 2);
        Frieze(p, kiln, tall * .5f, tall * .075f, brighter);
        var crown = new Spindle(V(x, tall - 12), tilt: Spindle.Upright, bow: 0, (At: 0, Radius: radius * .26f), (7, radius * .31f),
            (12, radius * .31f));
        p.Clad(p.Add(crown.Body, Stone.Brighter(brighter), relief: 4), crown.Bricks(course: 6, round: 8), flat: 1);
        return kiln;
    }

    /// <summary>Finds the brick on which a point of a kiln lies.</summary>
    /// <param name="radius">Half the kiln's width at its foot.</param>
    static Func<Vector2, (int, int)> BricksOf(Spindle kiln, float radius) => kiln.Bricks(course: 5, radius / 4.4f);

    /// <summary>A band of glazed tiles with a row of diamonds.</summary>
    /// <param name="low">Pixels from the kiln's foot up to its lower edge.</param>
    static void Frieze(Piece p, Spindle kiln, float low, float tall, float brighter)
    {
        var band = p.AddSmooth(kiln.Patch(low, low + tall), Lapis.Brighter(brighter + .5f), relief: 2);
        float Diamond(Vector2 q) =>
            MathF.Abs((MathF.Asin(kiln.OnSkin(q).V) * 4.5f + 20) % 1 - .5f) + MathF.Abs((kiln.OnSkin(q).U - low) / tall - .5f);
        p.Coat(band.Only(q => Diamond(q) < .42f), Aqua);
        p.Coat(band.Only(q => Diamond(q) < .2f), Stone.Brighter(.5f));
        foreach (float edge in (float[])[low - 3, low + tall])
            p.AddSmooth(kiln.Patch(edge, edge + 3), Stone.Brighter(brighter), relief: 2);
    }

    /// <summary>Glass that ran down in ropes and set, each with a drop at its end.</summary>
    /// <param name="spread">How far the ropes fan out towards their ends; 0 for ropes that hang straight down.</param>
    public static Form Drips(float from, float to, float top, float longest, float spread = 0) => Union([..
        Enumerable.Range(0, (int)(to - from) / 6 + 1).SelectMany(i =>
        {
            float x = from + i * 6, drop = longest * (.12f + .88f * MathF.Pow(Noise.Hash(i, (int)top), 2));
            var end = V(x + (x - (from + to) / 2) * spread * drop / longest, top - drop);
            return (Form[])[Capsule(V(x, top), end, 4.5f, 2), Ball(end, 3, 4)];
        })]);

    /// <summary>A fan of splinters, each with a lit and a dark face.</summary>
    public static void Shards(Piece p, Vector2 at, int count, float tall, float apart = 5)
    {
        for (int k = 0; k < count; k++)
        {
            // i: its place, counted from the middle of the fan to both sides. The outermost come first and lie behind.
            float i = (k % 2 * 2 - 1) * ((count - k) / 2),
                high = tall * (.5f + .5f * Noise.Hash(k, (int)at.X) * k / count + .03f * k);
            Form Set(Form form) => form.Turned(default, -i * .17f).Moved(at.X + i * apart, at.Y);
            var glass = k % 3 == 0 ? Cobalt : Aqua;
            p.AddSmooth(Set(Poly(-3, -3, -4, high * .65f, 0, high, 4, high * .6f, 3, -3)), glass.Darker(.5f));
            p.Add(Set(Poly(-3, -3, -4, high * .65f, 0, high, 0, -3)), glass.Brighter(1), relief: 0);
        }
    }
}
