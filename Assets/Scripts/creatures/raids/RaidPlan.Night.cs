namespace Tarnwel;

public static partial class RaidPlan
{
    /// <summary>The raid of one night: how many creatures come, and which of them, when and from which side.</summary>
    public sealed class Night
    {
        public int Seed { get; }
        public int Sol { get; }

        /// <summary>True for a stronger raid, under a red sky.</summary>
        public bool Blood { get; }

        /// <summary>Maximum number of creatures that come, on both sides together.</summary>
        public int Total { get; }

        /// <summary>
        /// Seconds after dusk at which the first creature is due, unless a far cave or an early breed makes it earlier.
        /// </summary>
        public float CrowdAt { get; }

        /// <summary>Side from which the first creature comes: −1 left, 1 right.</summary>
        public int FirstSide { get; }

        /// <summary>
        /// Number of draws that are left, and that were made, even if no kind could come. Plan counts Left down.
        /// </summary>
        public int Left, Born;

        /// <summary>Number of creatures of each breed that may still come; int.MaxValue for any number.</summary>
        public readonly int[] Quota;
        public readonly List<Exit> Exits = [];

        /// <summary>Early breeds that were drawn, with their sides. Each of them comes only once on a side.</summary>
        readonly List<(int Breed, int Side)> early = [];

        internal Night(int seed, int sol, bool blood, int total, float crowdAt, int firstSide)
        {
            (Seed, Sol, Blood, CrowdAt) = (seed, sol, blood, crowdAt);
            Total = Left = Math.Max(0, total);
            FirstSide = Maths.Side(firstSide);
            Quota = [.. Breeds.Select(breed => breed.QuotaAt(sol))];
        }

        /// <summary>Draws the next creature; null if no kind may come. The two sides take turns.</summary>
        internal Exit Next()
        {
            int order = Born++;
            int side = order % 2 == 0 ? FirstSide : -FirstSide;
            var dice = Dice.Seeded(Mix(Seed, order + 1));
            int picked = Pick(dice, side);
            if (picked < 0) return null;
            var breed = Breeds[picked];
            if (Quota[picked] != int.MaxValue) Quota[picked]--;
            if (breed.Early) early.Add((picked, side));
            return new()
            {
                Breed = breed, Side = side, Order = order,
                Body = breed.Alien?.RollBody(dice), Chassis = breed.Alien?.RollChassis(dice), Gear = breed.Beast?.Roll(dice),
                Spread = dice.Range(0, Math.Max(0, GameConfig.I.rifts.crowdSpread)),
            };
        }

        int Pick(Dice dice, int side)
        {
            float sum = 0;
            for (int i = 0; i < Breeds.Count; i++)
                if (MayCome(i, side)) sum += Breeds[i].Weight;
            if (sum <= 0) return -1;
            float left = sum * dice.Value();
            for (int i = 0; i < Breeds.Count; i++)
            {
                if (!MayCome(i, side)) continue;
                left -= Breeds[i].Weight;
                if (left <= 0) return i;
            }
            return -1;
        }

        bool MayCome(int i, int side)
        {
            var breed = Breeds[i];
            return breed.Weight > 0 && Sol >= breed.FromSol && Quota[i] > 0 && breed.Here && !early.Contains((i, side));
        }
    }

    /// <summary>One creature's coming out.</summary>
    public sealed class Exit
    {
        public Breed Breed;
        public AlienParts.Part Body, Chassis;
        public BeastParts.Gear Gear;
        public int Side;

        /// <summary>Pixels from the cave, towards the base, at which the creature comes out.</summary>
        public float Spread;

        /// <summary>Seconds after dusk at which the creature comes out; below 0 before dusk.</summary>
        public float At;

        /// <summary>Number of this creature among the night's draws, from 0.</summary>
        public int Order;

        /// <summary>The value of At as it was drawn, before a far cave or an early breed made it earlier.</summary>
        public float Base;
    }
}
