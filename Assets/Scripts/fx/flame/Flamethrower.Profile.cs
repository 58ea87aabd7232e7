namespace Tarnwel;

public sealed partial class Flamethrower
{
    /// <summary>Settings of a kind of jet. Lengths are in pixels, rates are per second.</summary>
    public sealed class Profile
    {
        public float Reach = 90, Speed = 300, Gravity = 170, Drag = 0.5f;

        /// <summary>Lifetime of a node, as a multiple of the time that it would need for the reach without drag.</summary>
        public float Over = 1.25f;

        /// <summary>
        /// The flame's half width at the mouth and at its end, the power by which it grows, and how high it licks.
        /// </summary>
        public float WidthStart = 0.45f, WidthEnd = 3.2f, Taper = 0.6f, Lick = 3.2f;

        /// <summary>
        /// The burning ground: how fast it dies down, how high it burns, and the cells to each side that a node lights.
        /// </summary>
        public float PoolFade = 0.55f, PoolHeight = 11;
        public int PoolSpread = 3;

        /// <summary>Rates of drips, and of embers and smoke from the jet and from the ground.</summary>
        public float Drip = 1.6f, EmberRod = 22, EmberPool = 14, SmokeRod = 7, SmokePool = 5;
        public float SmokeSize = 5, Glow = 0.32f, Flash = 1.6f;

        /// <summary>The blobs of fire where the jet is stopped.</summary>
        public float SplatSize = 2.6f, SplatLife = 0.4f, SplatRise = 14, SplatSpread = 10;

        /// <summary>What comes off a creature in the flame.</summary>
        public float FleshEmbers = 14, FleshSmoke = 6, FleshSmokeSize = 3.2f;

        /// <summary>Seconds that a node lives.</summary>
        public float Life => Reach / Speed * Over;

        public static Profile Pet() => new();
    }
}
