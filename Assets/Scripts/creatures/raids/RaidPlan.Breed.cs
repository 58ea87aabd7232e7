namespace Tarnwel;

public static partial class RaidPlan
{
    /// <summary>A kind of creature that can raid, from either catalog.</summary>
    public sealed class Breed(RaidKind kind)
    {
        public string Name => kind.Title;
        public Func<Enemy> Make => kind.Make;
        public AlienParts.Kind Alien => kind as AlienParts.Kind;
        public BeastParts.Kind Beast => kind as BeastParts.Kind;

        /// <summary>How likely the kind is to be chosen, compared with the others; 0 for never.</summary>
        public float Weight => kind.Weight;

        /// <summary>The first night in a biome on which the kind may come, from 1; 0 when it never does by itself.</summary>
        public int FromSol => kind.FromSol;
        public bool LivesOn(BiomeCard biome) => kind.LivesOn(biome);

        /// <summary>Whether the kind lives in the current biome.</summary>
        public bool Here => kind.Here;

        /// <summary>Whether the kind leaves its cave in the morning before the night, to be in its place in time.</summary>
        public bool Early => Beast is { Early: true };

        /// <summary>The greatest number of this kind that comes on both sides in a night; int.MaxValue without a limit.</summary>
        public int QuotaAt(int sol)
        {
            int quota = kind.PerNight < 1 ? int.MaxValue : kind.PerNight;
            // On its first night a kind may have a lower limit, which is set for one side.
            return Beast is { FirstNight: > 0 and var each } && sol == FromSol ? Math.Min(quota, 2 * each) : quota;
        }
    }
}
