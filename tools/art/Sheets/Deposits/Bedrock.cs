using static Tarnwel.Art.DepositRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>The stone of a biome's deposits.</summary>
/// <param name="BiomeSuffix">Ending that the game adds to the name of a sheet there.</param>
/// <param name="Cover">Colours of what settles on it.</param>
/// <param name="Covered">Share of the stone that is covered.</param>
sealed record Bedrock(string BiomeSuffix, Ramp Stone, Ramp Cover, float Covered)
{
    /// <summary>Whether the ground is frozen sea: then the rock stands on the sea bed.</summary>
    public bool OnSeaBed { get; init; }

    /// <summary>The ore that runs through it. Where the ground is red, rust would not be seen.</summary>
    public Ramp Seam { get; init; } = Oxide;

    /// <summary>The soil around the deposit.</summary>
    public Ramp Ground { get; init; } = WastesRamps.Marl;

    public static readonly Bedrock[] All =
    [
        new("", Ironstone, Ramp.Dust, Covered: .35f),
        new("_desert", Redstone, DesertRamps.Sand, Covered: .5f) { Seam = Basalt, Ground = DesertRamps.Umber },
        new("_winter", Basalt, WinterRamps.Snow.On(Basalt), Covered: 1) { OnSeaBed = true },
        new("_islands", IslandsRamps.Slate, IslandsRamps.Turf, Covered: .6f) { Ground = IslandsRamps.Slate },
        new("_megapolis", Clinker, MegapolisRamps.Concrete, Covered: .4f) { Ground = MegapolisRamps.Asphalt },
    ];

    /// <summary>Broken stone: each piece of it is a plane that looks its own way.</summary>
    public static Form Faceted(Form form, float size, int seed) => form with
    {
        NormalAt = p => form.NormalAt(p) is { } facing ? Vector3.Normalize(facing + Facet(p, size, seed)) : null,
    };

    static Vector3 Facet(Vector2 p, float size, int seed)
    {
        int cx = (int)MathF.Floor(p.X / size), cy = (int)MathF.Floor(p.Y / size);
        float least = float.MaxValue, turn = 0;
        for (int y = cy - 1; y <= cy + 1; y++)
            for (int x = cx - 1; x <= cx + 1; x++)
            {
                var middle = V(x + Noise.Hash(x, y, seed + 11), y + Noise.Hash(x, y, seed + 12)) * size;
                float far = Vector2.DistanceSquared(p, middle);
                if (far < least) (least, turn) = (far, Noise.Hash(x, y, seed + 13) * MathF.Tau);
            }
        return new(MathF.Cos(turn) * .6f, MathF.Sin(turn) * .5f, 0);
    }

    /// <summary>A crag that leans, with a lit flank, a dark one and a slanting top.</summary>
    /// <param name="lean">Pixels to the right for each pixel up.</param>
    public Form Crag(Piece p, float x, float half, float high, float lean)
    {
        Vector2 At(float across, float up) => V(x + across * half + lean * up * high, up * high);
        var crag = p.Add(Slab(At(-1, -.1f), At(-.9f, .6f), At(-.4f, .9f), At(.25f, 1), At(.8f, .62f), At(1, -.1f)),
            Stone.Brighter(.5f), relief: 2);
        p.Brighten(Slab(At(.25f, 1), At(.9f, .62f), At(1.1f, -.1f), At(.1f, -.1f), At(.2f, .55f)).And(crag), by: -1);
        var top = Slab(At(-.95f, .6f), At(-.4f, .92f), At(.25f, 1.02f), At(.2f, .66f), At(-.3f, .7f)).And(crag);
        // In winter (Covered is 1) only crags on the left get a drift, because players look for bare stone, ore and crystal in
        // the snow.
        if (Covered < 1 || x > -8) p.Brighten(top, by: .5f);
        else p.Coat(top.Or(crag.Less(crag.Moved(0, -2))), Cover.Brighter(.5f));
        return crag;
    }

    /// <summary>A broken lump of bare metal: a lit plane, a dark one and the sharp edge between them.</summary>
    public static void Nugget(Piece p, Vector2 at, float size, float brighter = .5f)
    {
        var lump = p.Add(Bite(at, size * 1.15f, size, seed: (int)(at.X * 3 + at.Y + 90)), Metal.Brighter(brighter), bevel: 0);
        float ridge = at.X + size * .2f;
        p.Brighten(Poly(ridge, at.Y + size * 2, ridge + size * .4f, at.Y, ridge - size * .8f, at.Y - size * 2, at.X + size * 2,
            at.Y - size * 2, at.X + size * 2, at.Y + size * 2).And(lump), -1.5f);
        p.Brighten(lump.Less(lump.Moved(1, -1)), .5f);
    }
}
