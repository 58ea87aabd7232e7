namespace Tarnwel;

// How loud a place of the world is at the ears, and on which side.
public sealed partial class Sfx
{
    /// <summary>Pan of a sound at the edge of the view or beyond; 1 would be one ear only.</summary>
    const float PAN = 0.6f;

    /// <summary>Half the width of the view in pixels, where there is no world to ask.</summary>
    const float VIEW_HALF = 320;

    /// <summary>Sounds of battle, which are heard from farther away.</summary>
    static readonly HashSet<string> LOUD =
    [
        "gun_mg", "gun_laser", "gun_rocket", "rocket_blast", "machine_die", "hero_blast", "die_boogie", "die_gorilla",
        "die_brooder", "die_digger", "die_frog", "die_glider", "die_grapple", "die_leech", "die_shaker", "die_spitter",
    ];

    /// <summary>Random numbers for sounds alone, on which machines in network play needn't agree.</summary>
    [Lasting("случай для слуха, а не для игры")] static readonly Random roll = new((int)Time.Ticks);

    /// <summary>Place of a sound in the world. Sounds of the interface and the sky have NaN as their X.</summary>
    /// <param name="Carry">Factor on the greatest distance at which the sound is heard.</param>
    readonly record struct Spot(float X, float Y, bool InOrbit, bool Loud, float Carry)
    {
        public static readonly Spot None = new(float.NaN, float.NaN, InOrbit: false, Loud: false, Carry: 1);
        public bool Placed => !float.IsNaN(X);
    }

    static Spot SpotOf(string id, float x, float y)
    {
        bool orbit = World.InOrbitScope;
        return new(x, SpotY(y, orbit), orbit, LOUD.Contains(id), Reach(id));
    }

    /// <summary>Returns a sound's height, or the ground's (in orbit the orbit's) if none was given.</summary>
    public static float SpotY(float y, bool orbit) => !float.IsNaN(y) ? y : orbit ? World.OrbitY : 0;

    /// <summary>Pixels between the heights of a sound and of the ear; infinite for one on the ground while EarthAway.</summary>
    /// <param name="y">Height of the sound; NaN for one without a place, for which 0 is returned.</param>
    /// <param name="earY">Height of the ear; NaN for that of the nearest one.</param>
    static float Dy(float y, bool orbit, float earY)
    {
        if (float.IsNaN(y)) return 0;
        if (!orbit && World.EarthAway) return float.PositiveInfinity;
        return Math.Abs(y - (float.IsNaN(earY) ? NearestEarY(y, orbit) : earY));
    }

    static float NearestEarY(float y, bool orbit)
    {
        if (World.I.Alive() is not { } world) return 0;
        float own = world.EarY(World.OwnSeat, orbit);
        if (!Seat.Two || World.NetSolo) return own;
        float other = world.EarY(seat: 1, orbit);
        return Math.Abs(y - other) < Math.Abs(y - own) ? other : own;
    }

    /// <summary>Returns how much of its volume a sound with a place keeps over the distance to the ear, 0 to 1.</summary>
    /// <param name="pan">From −PAN, left, to PAN, right.</param>
    static float Gain(in Spot spot, out float pan)
    {
        float dx = 0, earY = float.NaN, viewHalf = VIEW_HALF;
        if (World.I.Alive() is { } world)
        {
            viewHalf = world.ViewHalf;
            dx = spot.X - world.EarFor(spot.X, spot.Y, spot.InOrbit, out _, out earY);
        }
        pan = Math.Clamp(dx / viewHalf, -1, 1) * PAN;
        float dy = Dy(spot.Y, spot.InOrbit, earY);
        float reach = Math.Max(1, (spot.Loud ? Cfg.loudReach : Cfg.sfxReach) * spot.Carry);
        return Maths.Clamp01(1 - MathF.Sqrt(dx * dx + dy * dy) / reach);
    }

    /// <summary>Pixels from the ear at which a sound falls silent, unless it is one of battle (LOUD).</summary>
    public static float Hearing(string id) => Math.Max(1, Cfg.sfxReach * Reach(id));

    /// <summary>Volume that a sound in orbit would have now at a place.</summary>
    public static float HeardAt(float x, float y)
    {
        if (!On) return 0;
        using (World.Orbit(y)) return Volume * Gain(new(x, SpotY(y, orbit: true), InOrbit: true, Loud: false, Carry: 1), out _);
    }

    /// <summary>A random factor on the pitch, so that repeats of a sound differ a little.</summary>
    static float Jitter()
    {
        float spread = Math.Clamp(Cfg.pitchJitter, 0, 20) / 100;
        return spread <= 0 ? 1 : 1 + Roll(-spread, spread);
    }

    static float Roll(float min, float max) => min + (max - min) * roll.NextSingle();
}
