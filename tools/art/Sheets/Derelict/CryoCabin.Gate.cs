using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

// The gate, from the street and from within.
static partial class CryoCabin
{
    const int GateFrames = SecretKit.Frames;
    const float GateMiddle = (SecretKit.DoorL + SecretKit.DoorR) / 2;
    static Form Doorway => Chamfer(SecretKit.DoorL, 0, SecretKit.DoorR - SecretKit.DoorL, 76, cut: 8);

    public static readonly Sheet Street = new("secret_cabin", 96, 82, GateFrames, foot: (0, 0), (c, frame) =>
    {
        var p = new Piece(24, 0, 68, 78, seed: 5);
        p.Recess(Doorway, Gloom.Darker(1), deep: 4, () =>
        {
            Passage(p);
            Leaves(p, open: frame / (GateFrames - 1f), brighter: .5f);
        });
        p.Put(c, V(0, Sunk), relief: 0);
    }, outlined: false);

    /// <summary>The doorway as seen from within: a white area, which the game tints.</summary>
    public static readonly Sheet WayOut = new("secret_cabin_door", 96, 82, frames: 1, foot: (0, 0),
        (c, _) => RoomLight.Fill(c, Doorway.Moved(0, Sunk)), outlined: false);

    static void Door(Piece p)
    {
        p.Add(Chamfer(20, 0, 75, 81, cut: 11), Frost, relief: 3, bevel: 2);
        p.Coat(Chamfer(22, 0, 71, 79, cut: 10).Only(q => (q.X + q.Y) % 12 < 6), Brass.Stained(Frost).Darker(.5f));
        p.Recess(Doorway, BlackTile.Darker(.5f), deep: 4, () => Leaves(p, open: 0, brighter: 0));
    }

    /// <summary>The corridor behind the gate: door frames that shrink towards a cold light, and mist on the floor.</summary>
    static void Passage(Piece p)
    {
        for (int depth = 1; depth < 5; depth++)
            p.Add(Chamfer(26 + depth * 5, depth * 2, 63 - depth * 10, 76 - depth * 9, cut: 7), Frost.Brighter(depth * .5f - 2));
        SetTones(p, Chamfer(50, 10, 15, 33, cut: 4), ColdLight, (q, _) => 2.5f - q.Y / 30);
        SetTones(p, Box(26, 0, 63, 14).Only(q => q.Y < 4 + 9 * Noise.At(q.X * .12f)), Frost, (q, _) => 2 + q.Y / 9);
    }

    /// <summary>The gate's two leaves, with a snowflake that is split between them.</summary>
    /// <param name="open">From 0, shut, to 1.</param>
    /// <param name="brighter">Tones by which the leaves are lighter.</param>
    static void Leaves(Piece p, float open, float brighter)
    {
        foreach (int side in (int[])[-1, 1])
        {
            float edge = GateMiddle + side * (.5f + MathF.Round(open * 30)), left = side < 0 ? edge - 32 : edge;
            float spine = edge + side * .5f;
            p.Add(Box(left, 0, 32, 76), Frost.Brighter(brighter));
            foreach (int y in (int[])[5, 57]) p.Add(Box(left + 5, y, 22, 12), Frost.Brighter(brighter - .5f));
            p.Add(Ball(V(edge, 38), 14).Flat().And(Box(left, 0, 32, 76)), BlackTile);
            p.Wire(V(spine, 28), V(spine, 48), ColdLight, Tone.Lit);
            foreach (int up in (int[])[-1, 1])
            {
                var knot = V(spine + side * 5, 38 + up * 3);
                p.Wire(V(spine, 38), V(spine + side * 9, 38 + up * 5), ColdLight, Tone.Lit);
                p.Wire(knot, knot + V(side, up * 4), ColdLight, Tone.Base);
                p.Wire(V(spine, 38 + up * 6), V(spine + side * 2, 38 + up * 9), ColdLight, Tone.Base);
            }
        }
    }
}
