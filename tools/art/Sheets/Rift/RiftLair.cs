using static Tarnwel.Art.Form;
using static Tarnwel.Art.RiftRamps;

namespace Tarnwel.Art;

/// <summary>
/// The lair of the rift boss: the skull of something far larger, thrust up with the rock and split from chin to crown.
/// The eye lives in its throat. It is modelled in the boss's coordinates, with x running into the rock.
/// </summary>
static partial class RiftLair
{
    /// <summary>Size of the sheets.</summary>
    public const int Wide = RiftArt.BW, High = RiftArt.BH;

    /// <summary>Column of the sheets at which x is 0.</summary>
    public const int Origin = RiftArt.PAD;

    /// <summary>The x at which the middle of the sheets lies.</summary>
    const int Middle = Wide / 2 - Origin;

    public static readonly Form Opening = Slab(RiftArt.MAW);

    public static readonly Lazy<BossRelief> Whole = new(Model);

    public static readonly Sheet[] Sheets =
    [
        .. Layer("dark", Gullet),
        .. Layer("rock", Pylon, p => Opening.NormalAt(p) == null),
        .. Layer("front", Slaver, p => Opening.NormalAt(p) != null),
        .. Layer("embers", Embers),
    ];

    /// <param name="paint">Paints what is only mirrored for the map's left end.</param>
    /// <param name="part">The part of the model that is drawn over it, and lit separately for each end.</param>
    static Sheet[] Layer(string name, Action<Canvas> paint, Func<Vector2, bool>? part = null) =>
        RiftEnds.Both("rift_boss_" + name, Wide, High, frames: 1, (c, _, side) =>
        {
            var flat = new Canvas(Wide, High, Origin, footY: 0);
            paint(flat);
            RiftEnds.Copy(side < 0 ? flat.Mirrored() : flat, c, 0, 0);
            if (part != null) RiftEnds.Facing(Whole.Value, Middle, side, c).Paint(c, p => part(V(Middle + p.X * side, p.Y)));
        });

    static BossRelief Model()
    {
        var relief = new BossRelief(-Origin, Wide, High);
        Crags(relief);
        Horns(relief);
        Jaws(relief);
        Cranium(relief);
        Sockets(relief);
        Fractures(relief);
        Weather(relief);
        relief.Each(V(90, 0), V(250, 215), (p, old) => Opening.NormalAt(p) == null ? old : default);
        InnerRow(relief);
        Gums(relief);
        Fangs(relief);
        Overhang(relief);
        Roots(relief);
        Rubble(relief);
        Leavings(relief);
        return relief;
    }

    /// <summary>Ring after ring of throat runs down to the burrow. Little of it shows until the sack is gone.</summary>
    static void Gullet(Canvas c)
    {
        for (int y = 0; y < 212; y++)
            for (int x = 95; x < 243; x++)
            {
                if (Opening.NormalAt(V(x + .5f, y + .5f)) == null) continue;
                float far = float.Hypot((x - 160 - y * .08f) / 62, (y - 30) / 150f)
                    + Noise.At(x * .09f, y * .06f, seed: 3) * .09f;
                float ring = MathF.Log(far + .1f) * 5.5f + 20,
                    rib = ring % 1 * (.7f + Noise.At(x * .35f, y * .12f, (int)ring) * .5f);
                int burrow = (int)(3.4f - float.Hypot(x - 131, y * .7f) / 8 + Noise.At(x * .3f, y * .1f));
                if (burrow > 0) Abyss.Dot(c, x, y, burrow);
                else Throat.Dot(c, x, y, (int)(Math.Clamp(far * 3.6f - .5f, 0, 2.6f) * rib));
            }
    }
}
