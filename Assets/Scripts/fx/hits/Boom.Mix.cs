namespace Tarnwel;

public sealed partial class Boom
{
    /// <summary>
    /// What a burst can be made of. Chunks are pieces of the body's pictures, Spores specks that rise, Pops small bursts that
    /// follow, Arcs flicker like lightning, Wave is dust that runs along the ground, and Flyer a part of the body that is flung off whole.
    /// </summary>
    [Flags]
    public enum Mix
    {
        None = 0, Chunks = 1, Drops = 2, Spores = 4, Ring = 8, Rays = 16, Pops = 32, Pool = 64, Smoke = 128, Arcs = 256,
        Wave = 512, Flyer = 1024,
    }

    /// <summary>Minimum and maximum number of effects in a burst that isn't tiny.</summary>
    const int MIX_MIN = 2, MIX_MAX = 5;

    /// <summary>Maximum number of random tries to reach these numbers.</summary>
    const int TRIES = 64;

    // How likely each effect is.
    static readonly (Mix Part, float Chance)[]
        CREATURE =
        [
            (Mix.Chunks, 0.55f), (Mix.Drops, 0.6f), (Mix.Spores, 0.5f), (Mix.Ring, 0.4f), (Mix.Rays, 0.35f), (Mix.Pops, 0.4f),
            (Mix.Pool, 0.45f), (Mix.Flyer, 0.22f),
        ],
        MACHINE =
        [
            (Mix.Chunks, 0.7f), (Mix.Drops, 0.6f), (Mix.Spores, 0.45f), (Mix.Smoke, 0.6f), (Mix.Arcs, 0.45f), (Mix.Pops, 0.5f),
            (Mix.Wave, 0.35f), (Mix.Pool, 0.35f), (Mix.Flyer, 0.25f), (Mix.Rays, 0.2f),
        ],
        TINY = [(Mix.Drops, 0.6f), (Mix.Spores, 0.5f), (Mix.Pool, 0.4f), (Mix.Ring, 0.3f)];

    /// <summary>Chooses the effects of this burst at random.</summary>
    /// <param name="parts">Number of the body's pictures.</param>
    Mix Choose(bool tiny, int parts, bool inTheAir)
    {
        var allowed = (Mix)~0;
        if (parts == 0) allowed &= ~Mix.Chunks;
        if (parts < 2) allowed &= ~Mix.Flyer;
        if (inTheAir) allowed &= ~Mix.Wave;
        return tiny ? Roll(TINY, allowed, min: 1, max: 2) : Roll(Machine ? MACHINE : CREATURE, allowed, MIX_MIN, MIX_MAX);
    }

    /// <summary>Chooses effects from a table at random, at least min and at most max of those that are allowed.</summary>
    static Mix Roll((Mix Part, float Chance)[] table, Mix allowed, int min, int max)
    {
        var taken = Mix.None;
        foreach (var (part, chance) in table)
            if ((allowed & part) != 0 && SharedRandom.Value < chance) taken |= part;
        for (int i = 0; i < TRIES && Effects(taken) < min; i++) taken |= Any() & allowed;
        for (int i = 0; i < TRIES && Effects(taken) > max; i++) taken &= ~Any();
        return taken;

        Mix Any() => table[SharedRandom.Range(0, table.Length)].Part;
    }

    /// <summary>Returns the number of effects in a mix.</summary>
    static int Effects(Mix mix) => BitOperations.PopCount((uint)mix);
}
