namespace Tarnwel;

public static partial class RaidPlan
{
    public sealed partial class Night
    {
        public int Seed { get; private init; }
        public int Sol { get; private init; }
        public bool Blood { get; private init; }

        /// <summary>How many creatures come, on both sides together.</summary>
        public int Total { get; private init; }

        /// <summary>Seconds after dusk.</summary>
        public float CrowdAt { get; private init; }
        public int FirstSide { get; private init; }

        /// <summary>How many are still to be drawn, and how many have been.</summary>
        public int Left, Born;

        /// <summary>How many of each breed may still come.</summary>
        public int[] Quota = [];
        public readonly List<Exit> Exits = [];
    }

    /// <summary>One creature's coming out.</summary>
    public sealed class Exit
    {
        public Breed Breed;
        public AlienParts.Part Body, Chassis;
        public BeastParts.Gear Gear;
        public int Side;

        /// <summary>How far from the cave, towards the base.</summary>
        public float Spread;

        /// <summary>Seconds after dusk, below 0 before it.</summary>
        public float At;

        /// <summary>Its number among the night's draws.</summary>
        public int Order;

        /// <summary>The time before a lead moved it.</summary>
        public float Base;
    }
}
