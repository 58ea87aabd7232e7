namespace Tarnwel;

public static partial class RaidPlan
{
    /// <summary>A kind of creature that can raid, from either catalog.</summary>
    public sealed partial class Breed(RaidKind kind)
    {
        public string Name => kind.Title;
        public Func<Enemy> Make => kind.Make;
        public AlienParts.Kind Alien => kind as AlienParts.Kind;
        public BeastParts.Kind Beast => kind as BeastParts.Kind;

        /// <summary>How readily it is drawn; 0 for never.</summary>
        public float Weight => kind.Weight;
        public int FromSol => kind.FromSol;

        /// <summary>It lives in the current biome.</summary>
        public bool Here => kind.Here;
    }
}
