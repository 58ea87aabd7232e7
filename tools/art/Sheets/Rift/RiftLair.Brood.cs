using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.RiftRamps;

namespace Tarnwel.Art;

// What has grown out of the boss.
static partial class RiftLair
{
    /// <summary>The middles of the eggs, and half their widths.</summary>
    static readonly (int X, int Y, float Size)[] Eggs =
        [(295, 226, 4.4f), (288, 215, 3), (303, 217, 2.4f), (308, 150, 3.8f), (316, 156, 2.4f), (286, 143, 2.6f)];

    /// <summary>Roots that the creature inside has put out: through the sockets, and from under the bone.</summary>
    static void Roots(BossRelief relief)
    {
        Root(relief, V(247, 198), heading: -1.55f, thick: 2.6f, seed: 1, over: true);
        Root(relief, V(129, 207), heading: -1.7f, thick: 2, seed: 2, over: true);
        Root(relief, V(183, 286), heading: 1.7f, thick: 3, seed: 3, over: false);
        Root(relief, V(266, 232), heading: -.1f, thick: 5, seed: 4, over: false);
        Root(relief, V(266, 176), heading: -.55f, thick: 5.6f, seed: 5, over: false);
        Root(relief, V(280, 168), heading: -1.15f, thick: 4, seed: 11, over: false);
        Root(relief, V(92, 166), heading: 3.9f, thick: 3, seed: 7, over: false);
        // A cup of gum around each egg, which Spawn paints.
        foreach (var (x, y, size) in Eggs)
            relief.Swell(Egg(x, y - .5f, size + 2.4f, size * 1.2f + 2.6f), Gum, relief[x, y].Z + 3, grain: _ => (0, -.25f));
    }

    /// <summary>Paints a root that wanders, thins out and forks.</summary>
    /// <param name="heading">Its direction in radians: 0 to the right, above 0 upwards.</param>
    /// <param name="thick">Its radius in pixels at the start.</param>
    /// <param name="over">Whether it also grows over the bone, and not only over rock and gums.</param>
    static void Root(BossRelief relief, Vector2 at, float heading, float thick, int seed, bool over)
    {
        List<(float, float, float)> knots = [];
        List<(Vector2 At, float Heading, float Thick)> forks = [];
        for (int i = 0; thick > .3f; i++, thick -= over ? .42f : .3f)
        {
            knots.Add((at.X, at.Y, thick));
            float turn = heading + (Noise.Hash(i, seed) - .5f) * 1.25f;
            if (i % 3 == 2 && thick > 1.8f) forks.Add((at, heading + (i % 2 == 0 ? .9f : -.9f), thick * .62f));
            at = Vector2.Max(at + Toward(turn) * (6 + thick), V(-36, 1));
        }
        foreach (var (from, towards, thin) in forks) Root(relief, from, towards, thin, seed * 7 + (int)from.X, over);
        var (mass, part) = (Limb([.. knots]), relief.NewPart());
        bool GrowsOn(BossTones stuff) => stuff == Crag || stuff == Gum || stuff == Skull && over;
        relief.Each(mass.Min, mass.Max, (p, old) =>
        {
            if (mass.SpotAt(p) is not { Gap: <= 0 } s || old.Stuff == null || !GrowsOn(old.Stuff)) return old;
            // How far the round root stands out here, from 0 at its edge to its radius in the middle.
            float round = MathF.Sqrt(Math.Max(0, -s.Gap * (2 * s.Girth + s.Gap)));
            bool inCleft = old.Bias < -.7f;
            return new(Gum, old.Z + 1 + round, inCleft ? -.6f : -.24f, part);
        });
    }

    /// <summary>Paints an egg, with something curled up in it.</summary>
    static void Spawn(Canvas c, Vector2 at, float size)
    {
        for (int i = 0; i < 256; i++)
        {
            Vector2 off = V(i % 16 - 7.5f, i / 16 - 7.5f), d = off / V(size, size * 1.2f);
            if (d.Length() >= 1) continue;
            bool curled = (d - V(.15f, .15f)).Length() < .42f;
            Throat.Dot(c, at.X + off.X, at.Y + off.Y, curled ? 2 : d.Y < -.3f ? 4 : 3);
        }
        Throat.Dot(c, at.X - size * .5f, at.Y + size * .6f, step: 5);
    }

    /// <summary>What glows: the eyes of the brood in the dead sockets, the cleft in the skull, and the eggs.</summary>
    static void Embers(Canvas c)
    {
        foreach (var (x, y) in ((int, int)[])[(124, 218), (236, 217)])
            c.ToneRows(V(x, y), Ramp.Maw, "2.....2", "42...24", "21...12");
        foreach (var (x, y) in ((int, int)[])[(138, 214), (116, 227), (249, 227), (220, 214), (247, 207)])
            c.ToneRows(V(x, y), Ramp.Maw, "2..2", "1..1");
        foreach (var (x, y) in ((int, int)[])[(99, 193), (273, 189)]) c.ToneRows(V(x, y), Ramp.Maw, "2", "1");
        // The cleft in the skull, which is the darkest part of it, glows where it is wide.
        bool Cleft(int x, int y) => Whole.Value[x, y].Bias < -.9f;
        for (int y = 212; y < 276; y++)
            for (int x = 172; x < 192; x++)
                if (Cleft(x, y) && Cleft(x - 1, y) && Cleft(x + 1, y))
                    Throat.Dot(c, x, y, (int)(5.6f - MathF.Abs(y - 232) / 11f - MathF.Abs(x - 182) * .45f + Noise.At(y * .4f)));
        foreach (var (x, y, size) in Eggs) Spawn(c, V(x, y), size);
    }
}
