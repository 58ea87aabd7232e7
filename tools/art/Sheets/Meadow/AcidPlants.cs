using static Tarnwel.Art.Form;
using static Tarnwel.Art.MeadowRamps;

namespace Tarnwel.Art;

/// <summary>
/// Three fleshy plants, ripe in the first frame and sagging in the others. Each has a stalk that ends where the game lays its
/// fruit (at x = FRUIT_AT of its AcidPlant). They grow in front of the heroes, so only one end of each is tall.
/// </summary>
static class AcidPlants
{
    const int Frames = 13;

    /// <summary>The height at which a stalk ends, just above its fruit, which lies on the ground.</summary>
    const float Neck = 12;

    public static readonly Sheet[] Sheets = [Plant("acid_plant_a", Agave), Plant("acid_plant_b", Pipes),
        Plant("acid_plant_c", Crook)];

    /// <param name="paint">Paints the plant. Its number is how far it sags: 0 ripe, 1 quite withered.</param>
    static Sheet Plant(string name, Action<Canvas, float> paint) => new(name, 96, 40, Frames, foot: (48, 0), (c, frame) =>
    {
        float sag = frame / (Frames - 1f);
        paint(c, sag);
        c.Repaint((x, y, ramp) => sag * 1.5f - .2f > Noise.At(x * .2f, y * .2f, seed: 3) ? Rotten
            : frame > 0 && ramp == Acid ? Rind : ramp);
    });

    /// <summary>A fan of thick leaves with sallow tips, and a flat rosette beside it.</summary>
    static void Agave(Canvas c, float sag)
    {
        Stalk(c, V(-3, 3), V(6, 18), V(16, Neck), sag);
        foreach (var (lean, length) in new[] { (-.1f, 26), (.3f, 18), (-.45f, 17), (.7f, 12), (-.9f, 9) })
            Leaf(c, V(-17 + lean * 3, 1), length, lean, curl: lean * .5f, half: 3, sag);
        foreach (var (lean, length) in new[] { (-.7f, 10), (.7f, 11), (-1.25f, 11), (1.2f, 12), (.1f, 8) })
            Leaf(c, V(-1 + lean * 3, 1), length, lean, curl: lean * .3f, half: 2.4f, sag);
    }

    /// <summary>Hollow pipes in which the acid stands to the brim.</summary>
    static void Pipes(Canvas c, float sag)
    {
        Stalk(c, V(3, 3), V(-5, 18), V(-13, Neck), sag);
        foreach (var (x, lean, length) in new[] { (18, .04f, 26), (23, .02f, 16), (13, -.1f, 10), (4, -.2f, 7), (8, .2f, 5) })
        {
            var way = Bent(V(x, 1), length, lean, curl: lean * .4f, sag);
            for (int i = 1; i < way.Length; i++)
                c.Paint(Capsule(way[i - 1], way[i], Girth(i - 1), Girth(i)), PlantGreen, i == 1 ? Relief.Strong : Relief.None);
            // Specks on the pipe, its rim, and the acid.
            for (int i = 2; i < way.Length - 2; i += 2) c.Dot(way[i].X + i % 4 - 1, way[i].Y, Rind, Tone.Lit);
            c.Paint(Ball(way[^1] + V(0, 1), 4 - sag, 2.2f), Rind, Relief.Soft);
            c.Paint(Ball(way[^1] + V(0, 1.6f), 2.4f - sag, 1), Acid, Relief.None);

            float Girth(int i) => (2.2f + 1.3f * MathF.Sin(i * 3.4f / way.Length + .3f)) * (1 - .3f * sag);
        }
        Leaf(c, V(0, 1), length: 9, lean: -1.1f, curl: -.3f, half: 2.2f, sag);
    }

    /// <summary>A tall crook with blisters that bows outwards, and a runner that lays the fruit on the ground.</summary>
    static void Crook(Canvas c, float sag)
    {
        Stalk(c, V(-12, 2), V(2, 19), V(12, Neck), sag);
        var way = Stalk(c, V(-16, 2), V(-17, 56), V(-26, 15), sag, thick: 3);
        for (int i = 3; i <= 9; i += 2) c.Paint(Ball(way[i] + V(i < 7 ? 2 : 0, i < 7 ? 0 : 2), 1.9f - sag), Acid, Relief.None);
        Leaf(c, V(-14, 1), length: 14, lean: .9f, curl: .5f, half: 2.6f, sag);
        Leaf(c, V(-18, 1), length: 9, lean: -1.1f, curl: -.3f, half: 2.4f, sag);
        Leaf(c, V(-3, 1), length: 9, lean: .9f, curl: .4f, half: 2.2f, sag);
        Leaf(c, V(-3, 1), length: 9, lean: -.9f, curl: -.4f, half: 2.2f, sag);
    }

    /// <summary>An arch from the root to the sepals that held the fruit.</summary>
    /// <param name="over">Control point of the curve, above the arch's top.</param>
    /// <param name="thick">Half the width at the root.</param>
    static Vector2[] Stalk(Canvas c, Vector2 root, Vector2 over, Vector2 end, float sag, float thick = 1.8f)
    {
        const int Steps = 16;
        (over.Y, end.Y) = (float.Lerp(over.Y, 8, sag), float.Lerp(end.Y, 2, Math.Min(1, sag * 1.6f)));
        Vector2[] way = [.. Enumerable.Range(0, Steps + 1).Select(i => i / (float)Steps)
            .Select(t => (1 - t) * (1 - t) * root + 2 * t * (1 - t) * over + t * t * end)];
        for (int i = 1; i <= Steps; i++)
            c.Paint(Capsule(way[i - 1], way[i], float.Lerp(thick, 1, i / (float)Steps)), PlantGreen, Relief.None);
        for (int side = -1; side <= 1; side += 2) c.Paint(Capsule(end, end + V(side * 4, -2), 1.5f, .7f), Rind, Relief.None);
        return way;
    }

    static void Leaf(Canvas c, Vector2 root, float length, float lean, float curl, float half, float sag)
    {
        var way = Bent(root, length, lean, curl, sag);
        float Girth(int i) => .5f + (half - .5f) * (1 - .3f * sag) * MathF.Sin(.8f + (MathF.PI - .8f) * i / (way.Length - 1));
        var body = Enumerable.Range(1, way.Length - 1).Select(i => Capsule(way[i - 1], way[i], Girth(i - 1), Girth(i)))
            .Aggregate((a, b) => a.Or(b));
        c.Paint(body, PlantGreen, Relief.Strong);
        c.Paint(body.And(Ball(way[^1], 4)), Rind, Relief.None);
    }

    /// <summary>Points two pixels apart along something that leans, curls, and falls over as it sags.</summary>
    /// <param name="lean">Radians from upright at the root, above 0 to the right.</param>
    /// <param name="curl">Radians by which the tip leans further than the root.</param>
    static Vector2[] Bent(Vector2 at, float length, float lean, float curl, float sag)
    {
        var way = new Vector2[(int)(length / 2) + 1];
        for (int i = 0; i < way.Length; i++)
        {
            float up = i / (way.Length - 1f), angle = lean + curl * up + sag * MathF.Sign(lean) * (.3f + 2.2f * up);
            way[i] = at;
            at = V(at.X + 2 * MathF.Sin(angle), Math.Max(1.5f, at.Y + 2 * MathF.Cos(angle)));
        }
        return way;
    }
}
