using static Tarnwel.Art.CaravanRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Palms around a pool, which a spring feeds. Camels fade out in the left oasis and appear in the right one.</summary>
static class Oases
{
    const int Wide = 260, High = 140, Frames = 8;

    /// <summary>The hole in the rock from which the spring falls: its pixels beside the sheet's middle, and its height.</summary>
    const int SpringX = 44, SpringY = 28;

    public static readonly Sheet Left =
        Of("oasis_left", side: 1, (X: -76, Tall: 92, Lean: -14), (-54, 60, 12), (22, 106, -14), (82, 72, 8));
    public static readonly Sheet Right =
        Of("oasis_right", side: -1, (X: -82, Tall: 66, Lean: -8), (-20, 84, 12), (52, 108, -8), (74, 70, 14));

    /// <param name="side">On which side of the water the rock lies: −1 left, 1 right.</param>
    /// <param name="palms">Their places, heights, and pixels by which the crown is to the right of the foot.</param>
    static Sheet Of(string name, int side, params (float X, float Tall, float Lean)[] palms)
    {
        var rock = new Lazy<Piece>(() => Rock(side));
        return new(name, Wide, High, Frames, foot: (Wide / 2, 0), (c, frame) =>
        {
            float phase = frame * MathF.Tau / Frames;
            foreach (var (x, tall, lean) in palms) Tree(c, x, tall, lean, phase + x);
            for (int i = 0; i < 7; i++)
                Fern(c, V(-96 + i * 32 + Noise.Hash(i, side + 2) * 12, 8), size: 14 + Noise.Hash(i, side + 7) * 10, phase + i);
            c.Paint(Pod(V(0, 0), 124, 15, boxy: 1.7f).And(Box(-Wide / 2, 0, Wide, 16)), DesertRamps.Sand, Relief.None);
            Pool(c, side, frame);
            rock.Value.Put(c);
            Spring(c, side * SpringX, frame);
            foreach (float x in (float[])[-76, -58, 72]) Reeds(c, side * x, phase);
            Fern(c, V(side * 96, 1), size: 15, phase);
            Fern(c, V(side * -102, 1), size: 12, phase + 2);
        });
    }

    static Piece Rock(int side)
    {
        var p = new Piece(-Wide / 2, 0, Wide, 60);
        Form Block(params float[] xy) =>
            Poly([.. xy.Select((v, i) => i % 2 == 0 ? v * side : v)])
                .Carved(at => Noise.At(at.X * .09f, at.Y * .3f, seed: 3) * 3);
        p.Add(Block(48, 30, 53, 46, 68, 48, 76, 40, 80, 20, 50, 20), DesertRamps.Clay.Brighter(1), relief: 2, bevel: 2);
        p.Add(Block(33, 7, 32, 24, 37, 34, 58, 35, 66, 28, 68, 4), DesertRamps.Clay.Brighter(.5f), relief: 3, bevel: 2);
        p.Add(Block(58, 0, 60, 20, 68, 26, 84, 23, 91, 10, 92, 0), DesertRamps.Clay.Brighter(1), relief: 3, bevel: 2);
        p.Recess(Pod(V(side * SpringX, SpringY), 6, 3, boxy: 2), DesertRamps.Umber);
        p.Rubble(side * 58 - 12, side * 58 + 12, size: 6, DesertRamps.Clay.Brighter(1));
        p.Rubble(side * -86 - 9, side * -86 + 9, size: 6, DesertRamps.Clay.Brighter(1));
        p.Dust(amount: .35f, Palm);
        return p;
    }

    /// <summary>The water: dark under the far bank, with glints that drift away from the spring, and the green along its edge.</summary>
    static void Pool(Canvas c, int side, int frame)
    {
        for (int y = 0; y < 14; y++)
            for (int x = -90; x < 90; x++)
            {
                // Distance from the pool's middle, 4 pixels away from the rock, as a share of that to the water's edge.
                float far = float.Hypot((x + side * 4) / 72f, (y - 6) / 5.2f)
                    + (Noise.At(x * .12f, y * .5f, seed: 5) - .5f) * .16f;
                bool glint = y % 2 == 0 && (x * side + frame * 2 + y * 37 + 320) % 16 < 4
                    && Noise.At(x * .07f, y, seed: 9) > .45f;
                if (far < 1) c.Dot(x, y, Water, glint ? Tone.High : y > 8 ? Tone.Shadow : y > 4 ? Tone.Base : Tone.Lit);
                else if (far < 1.25f && y > 5) c.Dot(x, y, Palm, y > 11 ? Tone.Lit : Tone.Base);
                else if (far < 1.12f) c.Dot(x, y, DesertRamps.Sand, Tone.Shadow);
            }
    }

    /// <summary>The water that falls from the rock, and its splashes.</summary>
    /// <param name="at">X of the fall, from the sheet's middle.</param>
    static void Spring(Canvas c, int at, int frame)
    {
        for (int x = -3; x < 3; x++)
            for (int y = 6; y < SpringY; y++)
                c.Dot(at + x, y, Water,
                    (y + frame * 2 + x * x * 3 + x + 8) % 8 < 3 ? Tone.High : x is -3 or 2 ? Tone.Base : Tone.Lit);
        for (int i = 0; i < 22; i++)
            c.Dot(at - 7 + Noise.Hash(i, frame) * 14, 5 + Noise.Hash(i, frame, seed: 3) * 4, Water, Tone.Edge);
    }

    static void Tree(Canvas c, float x, float tall, float lean, float phase)
    {
        var top = V(x + lean, tall);
        c.Grow(Mass.Limb((X: x, Y: 4, Radius: 4.6f), (x + lean * .2f, tall * .4f, 3.2f), (top.X, top.Y, 2.6f)),
            ((Skin)Hazel).Rings(step: 5));
        // Dark fronds behind, the dates, then the fronds in front.
        foreach (float angle in (float[])[-.45f, .5f, 1.55f, 2.65f, 3.6f])
            Frond(c, top, angle, length: 26, brighter: -1, phase + angle);
        foreach (int dates in (int[])[-3, 3]) c.Paint(Ball(top + V(dates, -4), 2.6f, 3.4f), Poppy, Relief.Strong);
        foreach (float angle in (float[])[1.05f, 2.1f, .3f, 2.9f])
            Frond(c, top, angle, length: 34 + lean * MathF.Cos(angle) / 4, brighter: 0, phase + angle * 2);
    }

    static void Fern(Canvas c, Vector2 at, float size, float phase)
    {
        foreach (float angle in (float[])[1.5f, 1.05f, 2.05f, .6f, 2.55f])
            Frond(c, at, angle, size, brighter: angle is > 1 and < 2.1f ? -1 : 0, phase);
    }

    /// <summary>A rib that bends under its weight, with leaflets hanging from it.</summary>
    static void Frond(Canvas c, Vector2 root, float angle, float length, int brighter, float phase)
    {
        Vector2 Rib(float t) =>
            root + Toward(angle) * (length * t) - V(0, t * t * (length * .5f + MathF.Sin(phase)));
        for (int i = 2; i <= length; i++)
        {
            float t = i / length, leaflet = length * .2f * MathF.Sin(MathF.Pow(t, .8f) * 2.9f) * (i % 4 < 2 ? .35f : 1);
            var ahead = Vector2.Normalize(Rib(t + .05f) - Rib(t));
            var aside = V(ahead.Y, -ahead.X) * (ahead.X < 0 ? -1 : 1);
            c.Line(Rib(t), Rib(t) + (aside + ahead * .5f) * leaflet, Palm, Tone.Base + brighter);
            c.Line(Rib(t), Rib(t) + (ahead - aside) * leaflet * .35f, Palm, Tone.Lit + brighter);
        }
        for (int i = 1; i <= length; i++) c.Line(Rib((i - 1) / length), Rib(i / length), Palm, Tone.High + brighter);
    }

    static void Reeds(Canvas c, float x, float phase)
    {
        for (int i = -3; i <= 3; i++)
        {
            var tip = V(x + i * 2.6f + MathF.Sin(phase + i) * .7f, 13 + Noise.Hash(i + 9, (int)x + 99) * 10);
            c.Line(V(x + i, 1), tip, Palm.NoOutline, i % 2 == 0 ? Tone.Shadow : Tone.Base);
            if (i % 2 == 0) c.ToneRows(tip, Cocoa.NoOutline, "3", "2", "2", "1");
        }
    }
}
