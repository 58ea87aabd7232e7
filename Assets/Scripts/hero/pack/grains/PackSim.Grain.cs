namespace Tarnwel;

public sealed partial class PackSim
{
    /// <summary>A gram of energy, or a "part": a thing that lies among the grams, such as a memory plank.</summary>
    public sealed class Grain
    {
        public const int NOWHERE = int.MinValue;

        /// <summary>
        /// P: middle, in pixels from the cavity's lower left corner. V: speed in pixels per second. Prev: P as the running step
        /// began. V0: V in that step before anything collided.
        /// </summary>
        public Vector2 P, V, Prev, V0;

        /// <summary>
        /// A: angle in radians. W: spin in radians per second. APrev, W0: like Prev and V0. Parts never turn, and grams only
        /// if <see cref="Tuning.Free"/>.
        /// </summary>
        public float A, W, APrev, W0;

        /// <summary>Place from which the grain must not stray for a while before all fall asleep.</summary>
        public Vector2 Rest;

        /// <summary>Like Rest, but the angle.</summary>
        public float RestA;

        /// <summary>Seconds since the gram fell into the backpack.</summary>
        public float Age;

        /// <summary>Number in the order in which grains and parts came in.</summary>
        public int Id;

        /// <summary>Tone of the grain's colour, from 0 to 1.</summary>
        public float Shade;

        /// <summary>Lower left pixel on which the grain was last drawn.</summary>
        public int DrawX = NOWHERE, DrawY = NOWHERE;

        /// <summary>Half the grain's width and height.</summary>
        public Vector2 Half = Vector2.One;

        /// <summary>How much of the part has appeared, 0 to 1.</summary>
        public float Reveal = 1;

        /// <summary>True while the part is on its way out of the backpack.</summary>
        public bool Leaving;

        /// <summary>Kind of part; −1 for a gram of energy.</summary>
        public int Part = -1;

        internal void Stop()
        {
            (V, W) = (default, 0);
            (Prev, APrev) = (P, A);
        }
    }

    /// <param name="Gravity">Pixels per second squared, downwards.</param>
    /// <param name="Friction">Friction between grains; WallFriction is that on the cavity's walls. 0 for none.</param>
    /// <param name="Bounce">Share of a blow's speed with which a grain springs back.</param>
    /// <param name="Drag">How quickly a grain loses speed, per second: at 1, a third is left after a second.</param>
    /// <param name="Scatter">Share of a landing's speed that turns sideways.</param>
    /// <param name="Round">Roundness of a grain: 0.5 is a square with blunt corners, 1 a disc.</param>
    /// <param name="Free">Whether the grains turn. They are sharp squares then, whatever Round says.</param>
    public readonly record struct Tuning(
        float Gravity, float Friction, float WallFriction, float Bounce, float Drag, float Scatter, float Round, bool Free);
}
