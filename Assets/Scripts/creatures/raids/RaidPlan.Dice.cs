namespace Tarnwel;

public static partial class RaidPlan
{
    /// <summary>
    /// Where the draws for a raid and for its creatures' parts come from. In RaidPlan, "Dice" means this class, not the game's.
    /// </summary>
    public abstract class Dice
    {
        public static readonly Dice Game = new GameDice();

        /// <summary>Draws a number from 0 to 1.</summary>
        public abstract float Value();

        public abstract float Range(float min, float max);

        /// <summary>Draws a whole number from min to max − 1; min if max isn't above it.</summary>
        public abstract int Range(int min, int max);

        public static Dice Seeded(int seed) => new SeedDice(seed);

        /// <summary>Returns the dice, or the game's own for null.</summary>
        public static Dice Or(Dice dice) => dice ?? Game;
    }

    /// <summary>The gameplay's own dice, which get a new seed in every tick.</summary>
    public sealed class GameDice : Dice
    {
        public override float Value() => Tarnwel.Dice.value;
        public override float Range(float min, float max) => Tarnwel.Dice.Range(min, max);
        public override int Range(int min, int max) => Tarnwel.Dice.Range(min, max);
    }

    /// <summary>Dice whose numbers depend only on their seed.</summary>
    public sealed class SeedDice(int seed) : Dice
    {
        readonly Random rng = new(seed);

        public override float Value() => (float)rng.NextDouble();
        public override float Range(float min, float max) => (max - min) * Value() + min;
        public override int Range(int min, int max) => min < max ? rng.Next(min, max) : min;
    }
}
