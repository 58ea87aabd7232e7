namespace Tarnwel;

public sealed partial class Flamethrower
{
    /// <summary>Settings of a kind of jet. Lengths are in pixels, rates are per second.</summary>
    public sealed class Profile
    {
        public float Reach = 90, Speed = 300, Gravity = 170, Drag = 0.5f;

        /// <summary>Lifetime of a node (a point of the jet), as a multiple of the time that the reach would take without drag.</summary>
        public float Over = 1.25f;

        /// <summary>
        /// WidthStart, WidthEnd: the flame's half width at the mouth and at its end. Taper: the power by which it widens between
        /// them. Lick: how many times as high as its half width its tongues rise at the end.
        /// </summary>
        public float WidthStart = 0.45f, WidthEnd = 3.2f, Taper = 0.6f, Lick = 3.2f;

        /// <summary>
        /// The burning ground: how fast it dies down, how high it burns, and the cells to each side that a node lights.
        /// </summary>
        public float PoolFade = 0.55f, PoolHeight = 11;
        public int PoolSpread = 3;

        /// <summary>Rates of drips from each node, and of embers and smoke from the whole jet (Rod) and from the ground (Pool).</summary>
        public float Drip = 1.6f, EmberRod = 22, EmberPool = 14, SmokeRod = 7, SmokePool = 5;

        /// <summary>Radius to which a puff of smoke grows, more or less.</summary>
        public float SmokeSize = 5;

        /// <summary>Strengths of the glow around the jet and of the flash at the mouth.</summary>
        public float Glow = 0.32f, Flash = 1.6f;

        /// <summary>
        /// The splats of fire where the jet is stopped: radius, seconds, speed upwards and greatest speed to the side.
        /// </summary>
        public float SplatSize = 2.6f, SplatLife = 0.4f, SplatRise = 14, SplatSpread = 10;

        /// <summary>Rates of embers and smoke that come off a creature in the flame, and the radius of that smoke.</summary>
        public float FleshEmbers = 14, FleshSmoke = 6, FleshSmokeSize = 3.2f;

        /// <summary>Seconds that a node lives.</summary>
        public float Life => Reach / Speed * Over;

        /// <summary>The jet of a pet that spits fire: the values above.</summary>
        public static Profile Pet() => new();
    }
}
