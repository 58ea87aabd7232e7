namespace Tarnwel;

public sealed partial class Blockade
{
    /// <summary>
    /// Random numbers for one collapse. The builder's work depends on where the cells fall, so both players' machines must draw
    /// equal numbers: the seed comes from <see cref="Dice"/>, which gives only this one number to each collapse.
    /// </summary>
    sealed class Luck(uint seed)
    {
        uint state = seed | 1;

        /// <summary>The next random number, from 0 to just below 1.</summary>
        public float Value
        {
            get
            {
                state ^= state << 13;
                state ^= state >> 17;
                state ^= state << 5;
                return (state >> 8) / 16777216f;
            }
        }

        public bool Chance(float odds) => Value < odds;
        public float Range(float from, float to) => from + (to - from) * Value;

        /// <summary>Returns a random whole number from 0 to just below the count.</summary>
        public int Below(int count) => (int)(Value * count);
    }
}
